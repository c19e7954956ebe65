namespace Table;

public class TableMTFightTypeDao : DaoBase<TableMTFightType>;

/// <summary>The kinds of battles and what each of them shows and allows.</summary>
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
