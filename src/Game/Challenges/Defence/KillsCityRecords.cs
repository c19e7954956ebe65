namespace Yunfan.Game;

/// <summary>The numbers of KillsCity.xml.</summary>
public sealed class KillsCityBasicConfigVo : XmlBasicConfigVo
{
    public sealed class KillsCitySingleConfig
    {
        [XmlValue("sweepMaxNum")] public int pSweepMaxNum;
    }

    /// <summary>Seconds after which a talent is taken for the player: with his switch on, and without.</summary>
    public sealed class KillsCityTalentUIConfig
    {
        [XmlValue("autoChooseTimer")] public float pAutoChooseTimer;
        [XmlValue("totleTimer")] public float pTotleTimer;
    }

    [XmlValue("Single")] public readonly KillsCitySingleConfig pSingle = new();
    [XmlValue("TalentUI")] public readonly KillsCityTalentUIConfig pTalentUI = new();
}

/// <summary>The defence by teams, as the server last told it.</summary>
public sealed class InstanceMultipleDataVo(sm_instance_multiple_data data)
{
    /// <summary>Only the kinds that were fought have a record.</summary>
    public readonly List<InstanceMultipleStageVo> stage_data = [.. data.StageData.Select(static stage => new InstanceMultipleStageVo(stage))];

    public readonly int instance_type = data.InstanceType, next_instance_type = data.NextInstanceType;

    /// <summary>When the next kind begins, by <see cref="TimeHelper.GetTime"/>.</summary>
    public readonly float next_instance_interval = TimeHelper.Instance.GetTime() + data.NextInstanceInterval / 1000f;

    public int quick_challenge_times = (int)data.QuickChallengeTimes;

    /// <summary>The object id of the hero whom the player lends today; 0 for none.</summary>
    public int support_waiter = data.SupportData?.SupportWaiter?.ObjId ?? 0;

    /// <summary>The hero whom he has hired; null for none.</summary>
    public FriendSupportVo friend_support_waiter = data.SupportData?.FriendSupportWaiter is { } hired ? new(hired) : null;
}

/// <summary>How far the player has come with one kind of the defence by teams.</summary>
public sealed class InstanceMultipleStageVo(sm_instance_multiple_data.Types.Stage data)
{
    const int BitsOfAWord = 64;

    readonly HashSet<int> rewarded = [.. SetBits(data.StageRewardIds)];

    public readonly int type = data.Type;

    /// <summary>The current round, and the waves of it that were held.</summary>
    public int id = (int)data.Id, stage = (int)data.Stage_;

    /// <summary>The id of a reward that is taken is the number of a bit in these words.</summary>
    static IEnumerable<int> SetBits(IList<ulong> words) =>
        Enumerable.Range(0, words.Count * BitsOfAWord).Where(bit => (words[bit / BitsOfAWord] >> (bit % BitsOfAWord) & 1) != 0);

    public bool GetIsRewarded(int rewardId) => rewarded.Contains(rewardId);
    public void SetRewarded(int rewardId) => rewarded.Add(rewardId);
}

/// <summary>A hero whom a friend lends.</summary>
public sealed class FriendSupportVo(sm_instance_multiple_get_support data)
{
    public readonly long friend_char_id = data.FriendCharId;
    public readonly string friend_char_name = data.FriendCharName;

    /// <summary>The record that cards show and line-ups hold.</summary>
    public readonly PersonVo support_waiter =
        new(TableDataManager.GetById<TablePerson>(data.SupportWaiter.Id), data.SupportWaiter.Level, data.SupportWaiter.Star)
        {
            SupportFriendId = data.FriendCharId, personPower = int.CreateSaturating(data.SupportWaiter.TotalPower),
        };
}
