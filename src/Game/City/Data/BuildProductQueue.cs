namespace Yunfan.Game;

/// <summary>Some pieces of one thing that a building makes, and when they are done on the clock of <see cref="TimeHelper.GetTime"/>.</summary>
public class BuildProductItemVo(int item, long remainingMilliseconds, int count)
{
    public readonly int item_id = item;
    public float over_time = EndOf(remainingMilliseconds);
    public int num = count;

    /// <summary>Whole seconds: the server's fractions are dropped.</summary>
    internal static float EndOf(long remainingMilliseconds) => TimeHelper.Instance.GetTime() + remainingMilliseconds / 1000;
}

/// <summary>What the garage is making: one kind of mount at a time, up to a number that its level allows.</summary>
public class BuildProductQueue : List<BuildProductItemVo>
{
    public void Fill(IEnumerable<build_product_item> items)
    {
        Clear();
        AddRange(items.Select(static i => new BuildProductItemVo(i.ItemId, i.OverTime, i.Num)));
    }

    public BuildProductItemVo Of(int rideID) => Find(i => i.item_id == rideID);

    /// <summary>One more was ordered; all of them are done after this time.</summary>
    public void Order(int rideID, long remainingMilliseconds)
    {
        if (Of(rideID) is not { } item) Add(new(rideID, remainingMilliseconds, 1));
        else (item.num, item.over_time) = (item.num + 1, BuildProductItemVo.EndOf(remainingMilliseconds));
    }

    /// <summary>Why no more of this can be ordered; null when it can.</summary>
    public string Refusal(int rideID, int most) =>
        Exists(i => i.item_id != rideID) ? "不能同时生产两种及以上的座驾"
        : Of(rideID) is { } item && item.num >= most ? "座驾同时生产数目已达上限" : null;
}
