namespace Yunfan.Game;

/// <summary>What a kind of battle offers and shows. A kind without a row answers no to every question.</summary>
public sealed class MTFightTypeConfig : Singleton_Object<MTFightTypeConfig>
{
    /// <summary>What the top of the battle page counts.</summary>
    public enum E_UITopScoreMode { mainRound, mainTurn, pvpRemainTime, turnNumber }

    static readonly TableMTFightType blank = new() { failTip = "" };

    E_Fight_Type _pvpRankReEnterType;

    public static TableMTFightType Of(E_Fight_Type fightType) => TableDataManager.GetById<TableMTFightType>((int)fightType, false) ?? blank;

    public void InitTableData()
    {
        var marked = TableDataManager.GetAll<TableMTFightType>().LastOrDefault(row => row.isPvpRankReEnterType);
        _pvpRankReEnterType = (E_Fight_Type)(marked?.id ?? 0);
        if (_pvpRankReEnterType == 0) ZOLogger.LogError(E_ZOLogType.MT, "三消战斗类型表 MTFightType, 未配置 跨服匹配重连模式");
    }

    /// <summary>The kind with which the ladder enters an unfinished battle again.</summary>
    public E_Fight_Type GetPvpRankReEnterType() => _pvpRankReEnterType;

    public bool IsPvpMode(E_Fight_Type fightType) => fightType == E_Fight_Type.FightFightPvp;

    /// <summary>The ladder's standing follows the result, so the result page must wait for it.</summary>
    public bool IsRanked(E_Fight_Type fightType) => IsVictoryPvpRank(fightType) || IsFailPvpRank(fightType);

    // ---- How the battle runs ----

    public bool IsUseSPAwardInfo(E_Fight_Type fightType) => Of(fightType).isUseSPAwardInfo;
    public bool IsCanGuide(E_Fight_Type fightType) => Of(fightType).isCanGuide;
    public bool IsCampBossCheck(E_Fight_Type fightType) => Of(fightType).isCampBossCheck;
    public bool IsMonsterMultiHP(E_Fight_Type fightType) => Of(fightType).isMonsterMultiHP;
    public bool IsBossGift(E_Fight_Type fightType) => Of(fightType).isBossGift;
    public bool IsShowMonsterAtkRemainTurn(E_Fight_Type fightType) => Of(fightType).isShowMonsterAtkRemainTurn;
    public bool IsHeroUseMonsterFormation(E_Fight_Type fightType) => Of(fightType).isHeroUseMonsterFormation;
    public bool IsHasEnemyTurn(E_Fight_Type fightType) => Of(fightType).isHasEnemyTurn;
    public bool IsSendUnlockProtocolWhenFree(E_Fight_Type fightType) => Of(fightType).isSendUnlockProtocolWhenFree;
    public bool IsResetTimeScaleWhenFree(E_Fight_Type fightType) => Of(fightType).isResetTimeScaleWhenFree;
    public bool IsAccWhenActionOverTime(E_Fight_Type fightType) => Of(fightType).isAccWhenActionOverTime;
    public bool IsHasEnemyStonePlate(E_Fight_Type fightType) => Of(fightType).isHasEnemyStonePlate;
    public bool IsClientMockTurnSwitch(E_Fight_Type fightType) => Of(fightType).isClientMockTurnSwitch;
    public bool IsReEnterWhenReceiveOprButNotInGame(E_Fight_Type fightType) => Of(fightType).isReEnterWhenReceiveOprButNotInGame;
    public bool IsReEnterWhenGameReconnect(E_Fight_Type fightType) => Of(fightType).isReEnterWhenGameReconnect;
    public bool IsServerAutoBattle(E_Fight_Type fightType) => Of(fightType).isServerAutoBattle;
    public bool IsSaveAutoState(E_Fight_Type fightType) => Of(fightType).isSaveAutoState;
    public bool IsSaveAccState(E_Fight_Type fightType) => Of(fightType).isSaveAccState;

    // ---- The battle page ----

    public E_UITopScoreMode GetUITopScoreMode(E_Fight_Type fightType) => (E_UITopScoreMode)Of(fightType).uiTopScoreMode;
    public bool IsShowScoreLv(E_Fight_Type fightType) => Of(fightType).uiTopScoreLv;
    public bool IsShowAccButton(E_Fight_Type fightType) => Of(fightType).isShowAccButton;
    public bool IsShowSkipButton(E_Fight_Type fightType) => Of(fightType).isShowSkipButton;
    public bool IsShowTalentButton(E_Fight_Type fightType) => Of(fightType).isShowTalentButton;
    public bool IsShowElementEdgeTipsPanel(E_Fight_Type fightType) => Of(fightType).isShowElementEdgeTipsPanel;
    public bool IsShowPassiveSkillOnMTBuffSkillUI(E_Fight_Type fightType) => Of(fightType).isShowPassiveSkillOnMTBuffSkillUI;
    public bool IsEnableMultiTeamBattle(E_Fight_Type fightType) => Of(fightType).isEnableMultiTeamBattle;
    public bool IsConfirmWhenExit(E_Fight_Type fightType) => Of(fightType).isConfirmWhenExit;
    public bool IsSuccessTimeScale(E_Fight_Type fightType) => Of(fightType).isSuccessTimeScale;

    // ---- The result page ----

    /// <summary>0 no button, 1 the tower's next layer.</summary>
    public int IsShowNextButton(E_Fight_Type fightType) => Of(fightType).isShowNextButton;
    public string GetFailTipe(E_Fight_Type fightType) => Of(fightType).failTip;
    public bool IsForceOpenSuccessUI(E_Fight_Type fightType) => Of(fightType).isForceOpenSuccessUI;
    public bool IsShowReplayButton(E_Fight_Type fightType) => Of(fightType).isShowReplayButton;
    public bool IsShowCountDownTimer(E_Fight_Type fightType) => Of(fightType).isShowCountDownTimer;
    public bool IsVictoryMVP(E_Fight_Type fightType) => Of(fightType).victoryMVP;
    public bool IsVictoryDmgSum(E_Fight_Type fightType) => Of(fightType).victoryDmgSum;
    public bool IsVictoryAwardList(E_Fight_Type fightType) => Of(fightType).victoryAwardList;
    public bool IsVictoryPvpRank(E_Fight_Type fightType) => Of(fightType).victoryPvpRank;
    public bool IsVictoryWill(E_Fight_Type fightType) => Of(fightType).victoryWill;
    public bool IsFailStrongTip(E_Fight_Type fightType) => Of(fightType).failStrongTip;
    public bool IsFailPvpRank(E_Fight_Type fightType) => Of(fightType).failPvpRank;

    public bool IsPanelEnable(MatchThreeResultUIParam param, E_MTRetPanelType panelType)
    {
        bool victory = param.pRetType == E_MTResultType.victory;
        var fightType = param.pFightType;
        return panelType switch
        {
            E_MTRetPanelType.bgVictory or E_MTRetPanelType.controlVictory => victory,
            E_MTRetPanelType.bgFail or E_MTRetPanelType.controlFail or E_MTRetPanelType.panelFailTitle => !victory,
            E_MTRetPanelType.panelMvp => victory && IsVictoryMVP(fightType),
            E_MTRetPanelType.panelDmgSum => victory && IsVictoryDmgSum(fightType),
            E_MTRetPanelType.panelAward => victory && IsVictoryAwardList(fightType),
            E_MTRetPanelType.panelPvpRank => victory ? IsVictoryPvpRank(fightType) : IsFailPvpRank(fightType),
            E_MTRetPanelType.panelWill => victory && IsVictoryWill(fightType),
            E_MTRetPanelType.panelStrongTip => !victory && IsFailStrongTip(fightType),
            E_MTRetPanelType.panelExp => param.pExp > 0,
            E_MTRetPanelType.panelScoreLv => victory && MTMgr.Instance.pScoreLvNeedTurnDic.Count > 0,
            _ => false,
        };
    }
}
