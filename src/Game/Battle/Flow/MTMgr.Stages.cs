namespace Yunfan.Game;

// From the parameters to a running battle and back to the game, one stage a frame. Requests only say how far it shall go.
public partial class MTMgr
{
    public enum E_Stage { end, preloading, preloadDone, createUI, playUIAniming, waitingBeginSignal, running, releaseUIing }

    const string BattlePage = nameof(MatchThreeUI);
    const float _createUICheckTimeInterval = 3;
    const float DefaultPvpPlateScale = .35f;

    static readonly string[] battlePages =
    [
        BattlePage, MT_RESULT_PANEL_ID, nameof(MatchThreeBuffSkillUI), nameof(MatchThreeBossShowTimeUI), nameof(MatchThreePersonBuffSkillUI),
        nameof(MatchThreeElementEdgeUI),
    ];

    MTParam _param;
    MTInitContextBundle _contextBundle;
    bool _bWillEnd, _bWillLeaveStage;
    float _lastCreateUIWaitingTime, _loadedFor;
    long _serverValue;

    public E_Stage pStage { get; private set; }
    public E_Stage pWillStage { get; private set; }
    public bool pRunning => pStage == E_Stage.running;

    /// <summary>The battle has been told to end and is not quite gone yet.</summary>
    public bool pIsEnding => _bWillEnd && pStage != E_Stage.end;

    /// <summary>Another page lies over it. A finger that rests on a unit since before then asks for nothing.</summary>
    public static bool IsCovered => UIManager.Instance.GetCurrentFocusPage() is not MatchThreeUI;

    public static bool IsCanQuickEntryGame() => Instance.pStage == E_Stage.end && MTSystem.Instance.pMTParamState == E_MTParamState.none;

    // ---- Requests ----

    public void GameCreate(MTParam param) => Create(param, E_Stage.running);

    /// <summary>The ladder loads its battle step by step behind its search page, and starts it with <see cref="GameCreate"/>.</summary>
    public void GameCreatePreload(MTParam param)
    {
        if (pStage == E_Stage.end) Create(param, E_Stage.preloading);
    }

    public void GameCreateCreateUI() => AimAt(E_Stage.createUI);
    public void GameCreatePlayUIAnim() => AimAt(E_Stage.playUIAniming);
    public void GameCreateBegin() => AimAt(E_Stage.running);

    /// <summary>Ends the battle and goes back to where the player came from.</summary>
    public void GameEnd() => (pWillStage, _bWillEnd, _bWillLeaveStage) = (E_Stage.running, true, true);

    /// <summary>Ends the battle because the game has gone elsewhere.</summary>
    public void GameEndByLeaveStage() => (pWillStage, _bWillEnd, _bWillLeaveStage) = (E_Stage.running, true, false);

    /// <summary>When its player has logged out, a battle that is still loading must not come to the screen.</summary>
    void DropUnbegunBattle()
    {
        if (pStage == E_Stage.end) pWillStage = E_Stage.end;
        else if (pStage < E_Stage.running) ChangeStageImpl(E_Stage.releaseUIing);
    }

    void Create(MTParam param, E_Stage goal)
    {
        if (param?.pDungeonConfig != null) (_param, pWillStage, _bWillEnd) = (param, goal, false);
    }

    void AimAt(E_Stage goal)
    {
        if (pWillStage < goal) pWillStage = goal;
    }

    // ---- Stages ----

    void AdvanceStage()
    {
        bool isDone = pStage switch
        {
            E_Stage.end => _param is { pState: not E_MTParamState.none } && pWillStage >= E_Stage.preloading,
            E_Stage.preloading => StepLoading(),
            E_Stage.preloadDone => pWillStage >= E_Stage.createUI,
            E_Stage.createUI => pWillStage >= E_Stage.playUIAniming && TryBindPage(),
            E_Stage.waitingBeginSignal => pWillStage >= E_Stage.running,
            E_Stage.running => _bWillEnd,
            E_Stage.releaseUIing => false,
            _ => true,
        };
        if (isDone) ChangeStageImpl(pStage + 1);
        // An emptied battle is left in the same frame: no picture may show it.
        if (pStage == E_Stage.releaseUIing) ChangeStageImpl(E_Stage.end);
    }

    void ChangeStageImpl(E_Stage stage)
    {
        pStage = stage;
        EventManager.TriggerEvent(EventName.EVENT_MT_LOADING_STAGE_CHANGE, stage);
        switch (stage)
        {
            case E_Stage.preloading: BeginLoading(); break;
            case E_Stage.preloadDone: PrepareBattle(); break;
            case E_Stage.createUI: OpenBattlePage(); break;
            case E_Stage.running: BeginRunning(); break;
            case E_Stage.releaseUIing: ReleaseParts(); break;
            case E_Stage.end: LeaveBattle(); break;
        }
    }

    void BeginLoading()
    {
        GlobalManager.SetTimeScale(1);
        _param.ChangeStateEnterGameSuccess();
        SeaModel.Instance.ClearWillGettedRefugeeNum();
        _loadedFor = 0;
        if (_param.pLoadingTime > 0) UIManager.Instance.OpenPage(Basic.pBasicInfo.pCommonLoadingUI);
    }

    /// <summary>True once the loading page has had its time.</summary>
    bool StepLoading()
    {
        if (_loadedFor >= _param.pLoadingTime) return true;
        EventManager.TriggerEvent(EventName.EVENT_MAP_LOADING_PROGRESS_UPDATE, _loadedFor / _param.pLoadingTime);
        _loadedFor += Clock.FullDelta;
        return false;
    }

    void PrepareBattle()
    {
        ResetData();
        SetDataByMTParam(_param);
        _contextBundle = pDungeonConfig.GetInitContextBundle();
        _contextBundle.NewGame();
        if (_param.pOwnerFullStoneData.IsValid()) _contextBundle.pOwnerFullStoneDataVo = _param.pOwnerFullStoneData;
        if (_param.pEnemyFullStoneData.IsValid()) _contextBundle.pEnemyFullStoneDataVo = _param.pEnemyFullStoneData;
        if (gmDebugSeed >= 1) pRandom.ResetSeed(gmDebugSeed);
        else if (_contextBundle.Seed >= 1) pRandom.ResetSeed(_contextBundle.Seed);
        else pRandom.ResetSeed();
        gmDebugSeed = 0;
        PushAction(_param.pActionRoundVo);
    }

    void OpenBattlePage()
    {
        if (_param.pLoadingTime > 0) UIManager.Instance.ClosePage(Basic.pBasicInfo.pCommonLoadingUI);
        GameStageManager.ChangeStage(EGameState.MatchThree);
        GlobalManager.SetTimeScale(1);
        _lastCreateUIWaitingTime = Now;
        UIManager.Instance.OpenPage(BattlePage);
    }

    /// <summary>Builds the battle on its page. A page that does not come is opened again every few seconds.</summary>
    bool TryBindPage()
    {
        if (MatchThreeUI.pUICtrl && MatchThreeUI.pUICtrl.IsValid())
        {
            TempInitUICtrl(MatchThreeUI.pUICtrl);
            return true;
        }
        if (Now - _lastCreateUIWaitingTime <= _createUICheckTimeInterval) return false;
        _lastCreateUIWaitingTime = Now;
        UIManager.Instance.ClosePage(BattlePage);
        UIManager.Instance.OpenPage(BattlePage);
        return false;
    }

    void TempInitUICtrl(MatchThreeUICtrl page)
    {
        (_uiCtrl, pBasicSortingOrder) = (page, MatchThreeUI.pBasicDepth);
        bool hasBothGrids = page._gridMatchBasic && page._gridPvpMatchBasic;
        pPvpPlateScale = hasBothGrids ? page._gridPvpMatchBasic.Box.Width / page._gridMatchBasic.Box.Width : DefaultPvpPlateScale;

        pAssetResourceCtrl.Init(page._tsfMonsterParent, page._tsfRecycleParent);
        pBattleAreaCtrl.Init(_contextBundle.GetRow(), _contextBundle.GetColumn(), page._gridMonsterBasic, pAssetResourceCtrl);
        _heroAreaCtrl.Init(page._tsfHeroPanel);
        _matchMgr.GameCreate(_contextBundle, new(page._gridMatchBasic, page._tsfCellParent, page._tsfAtkFlyItemParent), pBattleAreaCtrl);
        pBattleMgr.GameCreate(pBattleAreaCtrl);
        pHeroMgr.GameCreate(page.pMTUI, _heroAreaCtrl);
        pBulletMgr.GameCreate(pAssetResourceCtrl);
        pUIMiscCtrl.GameCreate();
        pSpecialShowMgr.GameCreate();
        if (!MTFightTypeConfig.Of(pFightType).isHasEnemyStonePlate) return;
        _matchPvpMgr.GameCreate(_contextBundle, new(page._gridPvpMatchBasic, page._tsfPvpCellParent, page._tsfPvpAtkFlyItemParent), pBattleAreaCtrl);
    }

    void BeginRunning()
    {
        PlayBGSound(pDungeonConfig.GetBGSoundIDByRound(0));
        _dungeonEntrySet.Add(pDungeonID);
        pMTUUID++;
    }

    void ReleaseParts()
    {
        DropAllActions();
        _matchMgr.GameEnd();
        _matchPvpMgr.GameEnd();
        pBattleMgr.GameEnd();
        pHeroMgr.GameEnd();
        pSkillMgr.GameEnd();
        pMagicMgr.GameEnd();
        pBulletMgr.GameEnd();
        pBuffMgr.GameEnd();
        pUIMiscCtrl.GameEnd();
        pTimeMgr.GameEnd();
        pSpecialShowMgr.GameEnd();
        pBattleAreaCtrl.DeInit();
        _heroAreaCtrl.DeInit();
        pAssetResourceCtrl.DeInit();
        _uiCtrl = null;
        if (Basic.pLogInfo.pOprEnd) LogOperations();
        _oprList.Clear();
        _param.ChangeStateExitGame();
    }

    void LeaveBattle()
    {
        GlobalManager.SetTimeScale(1);
        // A stage that the game has gone to meanwhile plays its own music.
        bool isOnScreen = GameStageManager.CheckStage(EGameState.MatchThree);
        if (isOnScreen) AudioManager.Instance.StopBGMusic();
        foreach (var page in battlePages) UIManager.Instance.ClosePage(page);
        MTSystem.Instance.pServerActionFullDataVo.Clear();
        MTDamageMgr.Instance.Clear();
        if (_bWillLeaveStage && isOnScreen) MatchThreeStage.Return(this);
        pWillStage = E_Stage.end;
        MTSystem.Instance.OnBattleGone();
    }

    // ---- The state of one battle ----

    /// <summary>Takes all that is under way off the screen, so that none of it lands in a battle that starts anew.</summary>
    internal void StopPlayback()
    {
        GetBoard(true)?.StopPlayback();
        GetBoard(false)?.StopPlayback();
        pSkillMgr.Clear();
        pMagicMgr.Clear();
        pBulletMgr.Clear();
    }

    internal void AbandonPlayback()
    {
        StopPlayback();
        DropAllActions();
        MTDamageMgr.Instance.Clear();
    }

    /// <summary>Forgets the last battle. Only a new battle and a re-entry may call it: it closes the result page and unbinds all units.</summary>
    public void ResetData()
    {
        DropAllActions();
        MTDamageMgr.Instance.Clear();
        pControlContext.Clear();
        pBossCastedRageSkill = pLastStrike = bUsedGM = _hasPauseMTActionStory = false;
        pSpecialGuidePos = _curBgSoundID = 0;
        _lastUpdateTime = pLastActionTime = 0;
        _oprList.Clear();
        _itemLevelUpDic.Clear();
        pScoreLvNeedTurnDic.Clear();
        ResetTurns();
        ResetUnits();
        UIManager.Instance.ClosePage(MT_RESULT_PANEL_ID);
        pBeforePvpRank = PvpRankModel.Instance.pBaseDataVo.Standing;
    }

    public void SetDataByMTParam(MTParam param)
    {
        (pFightType, pDungeonConfig, _serverValue) = (param.pFightType, param.pDungeonConfig, param.pServerVal);
        (pPhony, pReplayMode, pSelfIsOwner, pServerAutoMove) = (param.pPhony, param.pReplayMode, param.pSelfIsOwner, param.pServerAutoMove);
        (pFixRound, pMaxRound, pMaxHeroRound) = (param.pFixRound, param.pMaxRound, param.pTeamCount);
        // The page shows them before the units come. A battle that goes on finds out by them whether a wave has begun meanwhile.
        if (!param.pResumed) (pRound, pHeroRound) = (param.pActionRoundVo.pMonsterRound, param.pActionRoundVo.pHeroRound);

        bool isOwnTurn = param.pAtkCharID == UserDataModel.Instance.UID;
        pPvpFightTurn = isOwnTurn ? E_PvpFightTurn.self : E_PvpFightTurn.enemy;

        // The page may be that of a match, whose clock and second board are not for the battle that follows. Nor does a replay await a move.
        if (FightTypes.IsPvpMode(pFightType) && !pReplayMode) pTimeMgr.TimeWillReady(param.pAtkRemainSec, isOwnTurn);
        else pTimeMgr.GameEnd();
        if (!MTFightTypeConfig.Of(pFightType).isHasEnemyStonePlate) _matchPvpMgr.GameEnd();

        if (!MTFightTypeConfig.Of(pFightType).uiTopScoreLv) return;
        foreach (var grade in TableDataManager.GetAll<TablePersonalBoss>())
            if (grade.Id == pPersonalBossCurId && grade.campId == pPersonalBossCampId) pScoreLvNeedTurnDic[grade.scoreLvId] = grade.roundNum;
    }
}
