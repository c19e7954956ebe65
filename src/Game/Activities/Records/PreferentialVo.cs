namespace Yunfan.Game;

/// <summary>An activity that sells packs.</summary>
public class PreferentialVo(activity_onsale data)
{
    public readonly int main_id = data.MainId, team_id = data.TeamId;

    /// <summary>How often each pack was bought, by its position.</summary>
    public readonly List<int> itemList = [.. data.ItemList];

    /// <summary>The second of <see cref="TimeHelper.GetTime"/> at which the offer ends.</summary>
    public readonly float end_time = TimeHelper.Instance.GetTime() + data.EndTime / 1000;

    /// <summary>For the packs of the day: the one after the last that was bought, at most the last one.</summary>
    public int curIndex => (ActivityId)main_id is ActivityId.PerDayGift1 or ActivityId.PerDayGift2 or ActivityId.PerDayGift3
        ? Math.Min(itemList.FindLastIndex(count => count > 0) + 1, itemList.Count - 1)
        : 0;

    public int CountAt(int position) => itemList.ElementAtOrDefault(position);

    /// <summary>Any of its packs was bought.</summary>
    public bool isBuyPerDay() => itemList.Exists(count => count > 0);
}
