namespace Yunfan.Game;

/// <summary>The end of one pass: every gem is on its cell. This is also the moment for the lesson about a boss's full rage.</summary>
public sealed class MTActionMatchOnceDoneVo(bool bSelfTurn, fight_one_bat_stone_end data) : MTActionBasicVo(data.BaseRecord)
{
    const float GuideTime = 30;

    bool _waitingGuide;

    public override string GetTitle() => "消除结束";
    public override bool IsEnd() => _waitingGuide ? MTGuideMgr.Instance.pActiveGuide == null : _isEnd;
    public override float GetMaxActionRunningTime() => _waitingGuide ? GuideTime : base.GetMaxActionRunningTime();

    public override void Play()
    {
        base.Play();
        _isEnd = false;
        Mgr.MTMatchCheckAndResetCellPos(bSelfTurn, DoEnd);
    }

    public override void DoEnd()
    {
        base.DoEnd();
        var guide = MTGuideModel.Instance.GetGuideVo(TEMP_MONSTER_BOSS_FULL_RAGE_GUIDE_ID);
        if (Mgr.pReplayMode || guide == null || guide.pConfig.pExpectDungeonID != Mgr.pDungeonID || !guide.IsCanGuide()) return;
        _waitingGuide = Mgr.pBattleMgr.HasSurviveWillSkillBoss(true);
        if (_waitingGuide) MTGuideMgr.Instance.ForcePlayGuide(guide);
    }

    public override void OnEnd()
    {
        base.OnEnd();
        if (_waitingGuide) MTGuideMgr.Instance.ForcePlayGuide(null);
    }
}
