namespace Yunfan.Game;

/// <summary>A gift that was left in a city: by the player in another's, or by another in his.</summary>
public class VisitDataVo(sm_visit_data.Types.visit_data data)
{
    /// <summary>The record's id, the other player's, and the gift's time in seconds.</summary>
    public readonly long id = data.Id, char_id = data.CharId, time = data.Time / 1000;
    public readonly sm_visit_data.Types.visit_data.Types.other_data other = data.Data ?? new();
    public bool isGetReward = data.RewardFlag;

    /// <summary>When the next gift for this player is possible, on the clock that began with the game.</summary>
    public readonly float _GiveGiftTimer = TimeHelper.Instance.GetTime() + data.NextTime / 1000;
}

/// <summary>The gifts of visits: given, received, and the chests for giving many.</summary>
public class PlayerVisitModel : Singleton_Object<PlayerVisitModel>
{
    public readonly Dictionary<long, VisitDataVo> _giveGiftDic = [], _getGiftDic = [];

    /// <summary>Gifts given and collected today, and a bit for each chest that is taken.</summary>
    public int GiveGiftNum, GetGiftNum, reward_collect_flag;

    public bool isGetCollectNumReward(int rowId) => (reward_collect_flag >> rowId - 1 & 1) != 0;

    public ProgressStage StageOf(TablePlayerVisitProgress chest) =>
        isGetCollectNumReward(chest.id) ? ProgressStage.YlqGet : GiveGiftNum >= chest.NeedNum ? ProgressStage.CanGet : ProgressStage.NotGet;

    /// <summary>A chest or a gift waits.</summary>
    public bool isShowCityHallIcon() =>
        GetgetGiftNotRewardNum() > 0 || TableDataManager.GetAll<TablePlayerVisitProgress>().Exists(chest => StageOf(chest) == ProgressStage.CanGet);

    public int GetgetGiftNotRewardNum() => _getGiftDic.Values.Count(gift => !gift.isGetReward);
    public bool isGetGiftByCharId(long charId) => _getGiftDic.Values.Any(gift => gift.char_id == charId);

    /// <summary>The received gifts: waiting ones first, and among equals the newer one.</summary>
    public List<VisitDataVo> GetgetGiftLis() => [.. _getGiftDic.Values.OrderBy(gift => gift.isGetReward).ThenByDescending(gift => gift.time)];

    /// <summary>The latest gift to this player; null when there was none.</summary>
    public VisitDataVo GetGiveGiftVoByCharId(long charId) => _giveGiftDic.Values.Where(gift => gift.char_id == charId).MaxBy(gift => gift.time);

    public float SecondsUntilNextGift(long charId) => (GetGiveGiftVoByCharId(charId)?._GiveGiftTimer ?? 0) - TimeHelper.Instance.GetTime();
}
