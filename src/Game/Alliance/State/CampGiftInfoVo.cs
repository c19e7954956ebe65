namespace Yunfan.Game;

/// <summary>A gift of the alliance that waits to be taken.</summary>
public class CampGiftInfoVo(camp_gift_info data)
{
    public readonly long pGiftID = data.GiftId;
    public readonly Camp_Gift_Type pGiftType = data.GiftType;
    public readonly float pCreateTimeStamp = data.CreateTime / 1000f;
    public readonly CampGiftItemInfoVo campGiftItemInfoVo = new(data.ItemInfo);

    /// <summary>When it expires, by <see cref="TimeHelper.GetTime"/>.</summary>
    public readonly float pEndTime = TimeHelper.Instance.GetTime() + data.EndTime / 1000f;
}

/// <summary>What is in a gift, and the names and numbers of its description.</summary>
public class CampGiftItemInfoVo(camp_gift_item_info data)
{
    public readonly List<ItemInfo> pAwardList = data.Items.ToItemInfos();
    public readonly List<string> pNameList = [.. data.Names];
    public readonly List<int> pValueList = [.. data.Value];
}

/// <summary>The reward that comes with a report of a fight on the world map.</summary>
public class CampFightLogRewardVo
{
    public readonly List<ItemInfo> items = [];
    public bool is_get;

    public void FullData(camp_fight_log_reward data)
    {
        items.AddRange(data.Items.ToItemInfos());
        is_get = data.IsGet;
    }
}
