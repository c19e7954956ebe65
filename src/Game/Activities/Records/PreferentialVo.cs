namespace Yunfan.Game;

/// <summary>An activity that sells packs.</summary>
public class PreferentialVo(activity_onsale data) : ActivityRecord(data.MainId)
{
    /// <summary>How often each pack was bought, by its position.</summary>
    public readonly List<int> itemList = [.. data.ItemList];

    public List<GiftPack> Packs => field ??= GiftPacks.Of(Id);

    /// <summary>Where packs are offered one after another: the one after the last that was bought, at most the last one.</summary>
    public int curIndex => Math.Min(itemList.FindLastIndex(count => count > 0) + 1, Math.Max(0, itemList.Count - 1));

    /// <summary>A pack is free, and the server says that it is not yet taken.</summary>
    public override bool HasRedPoint => Packs.Exists(pack => pack.IsFree && pack.Position < itemList.Count && itemList[pack.Position] == 0);

    public int CountAt(int position) => itemList.ElementAtOrDefault(position);
    public bool IsSoldOut(GiftPack pack) => CountAt(pack.Position) >= pack.Limit;

    /// <summary>Any of its packs was bought.</summary>
    public bool isBuyPerDay() => itemList.Exists(count => count > 0);
}
