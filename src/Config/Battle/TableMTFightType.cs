namespace Table;

public class TableMTFightTypeDao : DaoBase<TableMTFightType>;

/// <summary>One row per fight type (the kind of battle the server names when a battle starts).</summary>
public class TableMTFightType
{
    public int id;
    public string enumName, strName;
    public int uiTopScoreMode;
    public bool uiTopScoreLv, victoryMVP, victoryDmgSum, victoryAwardList, victoryPvpRank, victoryWill, victoryScoreLv;
    public bool failStrongTip, failPvpRank;
    public string failTip;
    public bool isUseSPAwardInfo, isPvpRankReEnterType, isCanGuide, isCampBossCheck, isMonsterMultiHP, isBossGift;
    public bool isShowMonsterAtkRemainTurn, isHeroUseMonsterFormation, isHasEnemyTurn, isSendUnlockProtocolWhenFree;
    public bool isResetTimeScaleWhenFree, isShowAccButton, isShowSkipButton, isShowTalentButton, isShowReplayButton;
    public int isShowNextButton;
    public bool isShowCountDownTimer, isSuccessTimeScale, isAccWhenActionOverTime, isHasEnemyStonePlate;
    public bool isShowElementEdgeTipsPanel, isForceOpenSuccessUI, isShowPassiveSkillOnMTBuffSkillUI, isClientMockTurnSwitch;
    public bool isReEnterWhenReceiveOprButNotInGame, isReEnterWhenGameReconnect, isServerAutoBattle, isSaveAutoState;
    public bool isSaveAccState, isEnableMultiTeamBattle, isConfirmWhenExit;
}
