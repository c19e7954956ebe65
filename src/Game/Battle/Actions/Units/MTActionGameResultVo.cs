namespace Yunfan.Game;

/// <summary>The end of the battle. The battle knows it from the moment the record is read; playing it opens the result page.</summary>
public sealed class MTActionGameResultVo : MTActionBasicVo
{
    readonly fight_result_record _record;

    public bool pVictory { get; }
    public E_Fight_Type pFightType => _record.FightType;

    /// <summary>By falling id, and the special award's item last.</summary>
    public List<ItemInfo> pRewardList { get; }

    /// <summary>The part of a reward that flies in by itself; null for none.</summary>
    public ItemInfo pSPAwardItemInfo { get; }

    public MTActionGameResultVo(fight_result_record record) : base(record.BaseRecord)
    {
        _record = record;
        pVictory = record.Victory == (record.ResultId == UserDataModel.Instance.UID);
        var rewards = record.Rewards.ToItemInfos();
        if (MTFightTypeConfig.Of(pFightType).isUseSPAwardInfo) pSPAwardItemInfo = TakeSpecialAward(rewards);
        pRewardList = [.. rewards.OrderBy(item => item.id == pSPAwardItemInfo?.id).ThenByDescending(static item => item.id)];
        EventManager.TriggerEvent(EventName.EVENT_MT_FIGHT_DONE_AWARD, pRewardList);
        Mgr.SetWillResult(pVictory ? E_MTResultType.victory : E_MTResultType.fail, this);
    }

    static ItemInfo TakeSpecialAward(List<ItemInfo> rewards)
    {
        var sea = SeaModel.Instance;
        var award = new ItemInfo(sea.pLastSPAwardInfo.id, sea.pLastSPAwardInfo.num);
        if (rewards.Find(item => item.id == award.id && item.num >= award.num) is not { } whole) return null;
        whole.num -= award.num;
        sea.SetLastSPAwardInfo(0, 0);
        return award;
    }

    public override string GetTitle() => "游戏结果";

    public MatchThreeResultUIParam MakePageParam(E_MTResultType shown)
    {
        var param = new MatchThreeResultUIParam { pRetType = shown, pFightType = pFightType, pFightRecordID = _record.FightRecordId };
        param.ParseMVPData(_record.MvpData);
        if (shown != E_MTResultType.victory) return param;
        param.CopyFromRewardList(pRewardList);
        param.pSPAwardInfo = pSPAwardItemInfo;
        return param;
    }

    public override void Play()
    {
        base.Play();
        bool isAlwaysWon = MTFightTypeConfig.Of(pFightType).isForceOpenSuccessUI;
        if (pVictory && !isAlwaysWon && _record.EscapeId > 0) TipsUIManager.Instance.ShowWordsById("MatchThreeUISuccessButShame");
        MatchThreeResultUI.TryOpenMTRetUI(MakePageParam(pVictory || isAlwaysWon ? E_MTResultType.victory : E_MTResultType.fail));
    }
}
