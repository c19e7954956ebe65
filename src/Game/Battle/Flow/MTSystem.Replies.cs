using System.Collections;
using Google.Protobuf;

namespace Yunfan.Game;

// Takes the server's messages, and enters a battle or enters it again.
public partial class MTSystem
{
    const string SeaBattlePage = nameof(SeaBattleUI);
    const float NoHold = -1, BossHoldTime = 20, RestartDelay = .2f;
    const float ReEnterLoadingTime = .5f;

    /// <summary>The start of the next battle, and what followed it, while the last battle is still being taken down.</summary>
    readonly Queue<(GAME Command, IMessage Message)> early = [];

    TimerManager.Timer _pvpWaitingRankInfoTimer;
    string _fightControlPageID = "";

    /// <summary>Records wait until this time while a boss makes his entrance.</summary>
    float _tmpFightStartOprUnlockTIme;

    /// <summary>A ladder battle ended without a result record: the player's new standing tells who won.</summary>
    bool _fakePvpRankGameResult;

    public MTParam pMTParam { get; private set; } = new();
    public E_MTParamState pMTParamState => pMTParam.pState;
    public MTServerFullDataVo pServerActionFullDataVo { get; private set; } = new();
    public SeaBattleUIParam pSeaBattleUIParamCache { get; private set; }
    public MTTalentRecordVo pTalentRecordVo { get; set; }
    public bool pIsWaitingRankInfo => _pvpWaitingRankInfoTimer != null;

    public override void OnInit()
    {
        TimerManager.Instance.Every(1, OneSecLoop);

        Handle<sm_fight_start>(GAME.G_SMFightStart, TakeStart, "三消开始战斗返回");
        Handle<sm_fight_opr>(GAME.G_SMFightOpr, TakeRecords, "三消战斗操作返回");
        Handle<sm_fight_show_dialog>(GAME.G_SMFightShowDialog, TakeDialog, "三消显示战斗框");
        Handle<sm_fight_set_auto>(GAME.G_SMFightSetAuto, TakeAuto, "三消设置自动战斗返回");
        Handle<sm_fight_unlock_time>(GAME.G_SMFightUnlockTime, _ => Mgr.pTimeMgr.RecvTimeUnlock(), "三消解锁战斗时间返回");
        Handle<sm_fight_reEnter>(GAME.G_SMFightReEnter, TakeReEnter, "三消重连进入战斗返回");
        Handle<sm_fight_ready_ok>(GAME.G_SMFightReadyOk, _ => { }, "三消战斗准备完成返回");
        Handle<sm_fight_start_ok>(GAME.G_SMFightStartOk, TakeStartOk, "三消正式开始战斗");
        Handle<sm_fight_record_datas>(GAME.G_SMFightRecordList, LogRecordList, "三消请求战报数据");
        Handle<sm_fight_quick_finish>(GAME.G_SMFightQuickFinish, TakeSkip, "三消快速完成");
        Handle<sm_fight_get_history_info>(GAME.G_SMFightGetHistoryInfo, TakeStoredBattle, "三消查看历史战斗数据");

        listeners.On(EventName.EVENT_PVP_RANK_BASE_INFO_UPDATE, OnPvpRankBaseInfoUpdate)
            .On(EventName.EVENT_LOGIN_GAME_STATE_CHANGE, TryEnterGame)
            .On(EventName.EVENT_PROTO_RECONNECT_RESULT, OnReconnectGame);
        ResetData();
    }

    public override void OnReset()
    {
        _replayDataCacheDic.Clear();
        ResetData();
        (pMTParam, pServerActionFullDataVo, pTalentRecordVo) = (new(), new(), null);
        (pServerHintPos, pServerHintDir, pSeaBattleUIParamCache) = (default, E_DragDirection.None, default);
    }

    public override void OnDestroy()
    {
        base.OnDestroy();
        ResetData();
    }

    /// <summary>Forgets a battle that was announced and never entered.</summary>
    public void ResetData()
    {
        pMTParam.ChangeStateExitGame();
        _fightControlPageID = "";
        early.Clear();
        StopRankInfoWait();
        ResetRecords(1);
    }

    public override void OnRecvMsg(GAME cmd_, IMessage data_)
    {
        if (BattleLog.IsOn(E_SystemID.MatchThree_Action)) MTSystemHelper.Log(data_);
        bool isTooEarly = early.Count > 0 || (Mgr.pIsEnding && data_ is sm_fight_start);
        if (isTooEarly) early.Enqueue((cmd_, data_));
        else base.OnRecvMsg(cmd_, data_);
    }

    internal void OnBattleGone()
    {
        _replayFightOprList.Clear();
        while (early.TryDequeue(out var next)) base.OnRecvMsg(next.Command, next.Message);
    }

    // ---- Entering ----

    /// <summary>While this page is open it decides when the battle begins: by unregistering.</summary>
    public void RegisterFightControl(string pageID) => _fightControlPageID = pageID;

    public void UnRegisterFightControl()
    {
        _fightControlPageID = "";
        TryEnterGame();
    }

    public void TryEnterGame()
    {
        if (UIManager.Instance.isOpenPage(_fightControlPageID) || pMTParamState != E_MTParamState.ready) return;
        if (pMTParam.pPhony || LoginModel.Instance.pLoginGameState == LoginModel.E_LoginGameState.enterGame) Mgr.GameCreate(pMTParam);
    }

    public void BossShowTimeDone()
    {
        _tmpFightStartOprUnlockTIme = NoHold;
        TryParseFightOprQueue();
    }

    void TakeDialog(sm_fight_show_dialog data)
    {
        if (Basic.pLogInfo.pBasicBasic) BattleLog.Info("战前准备中，类型【{0}】，战斗编号【{1}】", data.FightType, data.BattleId);
        switch (data.FightType)
        {
            case E_Fight_Type.FightRichBoss:
                EventManager.TriggerEvent(EventName.EVENT_FIGHT_SHOW_DIALOG);
                if (GameStageManager.CheckStage(EGameState.Chapter)) UIManager.Instance.OpenPage(nameof(RichManBossUI), data.BattleId);
                break;
            case E_Fight_Type.FightFightIsland:
                ShowSeaDialog(new(data.BattleId, data.OwnerWealth, data.EnemyWealth));
                break;
            case E_Fight_Type.FightFightCampFincaFight or E_Fight_Type.FightFightCampMass
                or E_Fight_Type.FightIslandFogBoss or E_Fight_Type.FightIslandFogRobber or E_Fight_Type.FightIslandFogNpcFight:
                // A mass attack calls the player away from the roads that he paints, and from the pages that would hold its battle back.
                LCPlayerSystem.Instance.SendCitySetRoad();
                UIManager.Instance.ClosePage(nameof(PvpRankSearchUI));
                UIManager.Instance.ClosePage(SeaBattlePage);
                Routines.Start(null, StartAfterReveal());
                break;
        }
    }

    /// <summary>Below the cards that the player has drawn, auto battle would fight unseen. The server's offer stands meanwhile.</summary>
    IEnumerator StartAfterReveal()
    {
        while (MarketProxy.IsRevealing) yield return null;
        SendFightStart();
    }

    void ShowSeaDialog(SeaBattleUIParam dialog)
    {
        var stage = LCMgr.Instance.pLCStage;
        bool isOpen = UIManager.Instance.isOpenPage(SeaBattlePage), isShown = isOpen && dialog == pSeaBattleUIParamCache;
        pSeaBattleUIParamCache = dialog;
        // Below another page, or on his way home, the player is only pushed off an island. A boss that he has called always fights.
        bool canFight = stage == LCMgr.E_LCStage.sea ? isOpen || SeaMainUI.IsInFront : LCMgr.IsSeaStage(stage);
        if (canFight && !isShown) UIManager.Instance.OpenPage(SeaBattlePage, dialog);
    }

    void TakeStart(sm_fight_start data)
    {
        if (MTServerMock.Instance.TakeOver(data)) return;
        Mgr.pIsQuickFinish = false;
        bool isRunning = pMTParamState == E_MTParamState.run;
        if (!pMTParam.FullData(data))
        {
            TipsUIManager.Instance.ShowWordsById(pMTParam.pDungeonIDError ? "MTCantFindDungeonID" : "MTFightStartDataError", data.BattleId);
            EventManager.TriggerEvent(EventName.EVENT_MT_FIGHT_START_DATA_ERROR);
            return;
        }
        BeginServerView(data);
        if (isRunning)
        {
            ResetGameData();
            return;
        }
        _tmpFightStartOprUnlockTIme = pMTParam.pActionRoundVo.HasBossShowTime() ? Now + BossHoldTime : NoHold;
        TryEnterGame();
        EventManager.TriggerEvent(EventName.EVENT_MT_FIGHT_START);
    }

    void BeginServerView(sm_fight_start data)
    {
        pServerActionFullDataVo.FullDataToNewGame(data);
        pServerActionFullDataVo.SetSelfIsOwner(pMTParam.pSelfIsOwner);
        ResetRecords(1);
    }

    /// <summary>Shows the battle of the parameters on the page that is open already.</summary>
    public void ResetGameData()
    {
        (_tmpFightStartOprUnlockTIme, _fakePvpRankGameResult) = (NoHold, false);
        // Making this action empties the queue, so it must be made before anything is pushed.
        var reEnter = new MTActionReEnterVo(0, pMTParam);
        Mgr.PushAction(new MTActionWaitingTimeVo(-1, RestartDelay));
        Mgr.PushAction(reEnter);
        Mgr.PushAction(pMTParam.pActionRoundVo);
    }

    // ---- Entering again ----

    void OnReconnectGame(sm_reconnection_game result)
    {
        // A replay and a phony battle need no server, and a battle whose result has come has nothing left to ask for.
        bool needsServer = !Mgr.pReplayMode && !Mgr.pPhony && !pMTParam.pWillEnd && Mgr.GetWillResultType() == E_MTResultType.none;
        // One that he has left is asked for, too: the server may not have heard of that, and begins no other.
        bool mayGoOn = needsServer && MTFightTypeConfig.Of(Mgr.pFightType).isReEnterWhenGameReconnect;
        if (result.ConnectResult == 1 && mayGoOn) SendReEnter(Mgr.pFightType);
    }

    void TakeReEnter(sm_fight_reEnter data)
    {
        bool isOver = data.ErrorCode != 0 || data.FightState == BattleState.End;
        if (isOver || data.Owners == null || data.Enemys == null || !pMTParam.FullData(data))
        {
            EventManager.TriggerEvent(EventName.EVENT_PVP_RANK_MATCH_ENTER_FAIL);
            if (!isOver || !Mgr.pRunning || Mgr.GetWillResultType() != E_MTResultType.none) return;
            // The move whose reply was lost may have been the last one: sent again, it brings the result.
            if (pWaitingServer) SendAgain();
            else OnBattleLost();
            return;
        }
        pServerActionFullDataVo.FullDataToNewGame(data);
        pServerActionFullDataVo.SetSelfIsOwner(pMTParam.pSelfIsOwner);
        ResetRecords(data.TotalRoundId + 1);

        if (GameStageManager.CheckStage(EGameState.MatchThree)) ResetGameData();
        else if (UIManager.Instance.isOpenPage(nameof(PvpRankSearchUI))) pMTParam.SetAtkRemainSec((long)Ladder.pPvpInfo.pTurnTime);
        else
        {
            pMTParam.SetLoadingData(ReEnterLoadingTime);
            TryEnterGame();
        }
        EventManager.TriggerEvent(EventName.EVENT_MT_FIGHT_START);
    }

    /// <summary>The server no longer knows the battle that is on screen, and has not said how it ended.</summary>
    void OnBattleLost()
    {
        if (FightTypes.IsRanked(Mgr.pFightType))
        {
            _fakePvpRankGameResult = true;
            OnPvpWaitingRankInfoTimeUp();
        }
        else EventManager.TriggerEvent(EventName.EVENT_MT_DISCONNECT);
    }

    // ---- While it runs ----

    static void TakeAuto(sm_fight_set_auto data)
    {
        BattleLog.Info("服务器设置自动战斗状态【{0}】", data.IsAuto);
        Mgr.SetServerAutoMove(data.IsAuto);
        EventManager.TriggerEvent(EventName.EVENT_MT_SERVER_AUTO_MOVE_UPDATE);
    }

    static void TakeStartOk(sm_fight_start_ok data)
    {
        Mgr.pTimeMgr.TimeStart();
        EventManager.TriggerEvent(EventName.EVENT_MT_PVP_GAME_OK);
    }

    void TakeSkip(sm_fight_quick_finish data)
    {
        if (data.FightInfo?.FightResult is not { } result) return;
        Mgr.pIsQuickFinish = data.FightInfo.IsQuickFinish;
        JumpToResult(result);
        Mgr.TryFinish(true);
    }

    /// <summary>Drops the records that are still to be read, and reads the result in their place.</summary>
    void JumpToResult(fight_result_record result)
    {
        pMTParam.GameWillEnd();
        pServerHintDir = E_DragDirection.None;
        _tmpFightStartOprUnlockTIme = NoHold;
        Mgr.AbandonPlayback();      // its skills and bullets would seek units that have fallen
        _serverFightOprQueue.Clear();
        _serverFightOprQueue.Enqueue(new() { FightResult = result });
        TryParseFightOprQueue();
        if (Mgr.GetWillResultType() == E_MTResultType.victory) Mgr.pBattleMgr.DoForceAllMonsterDead();
    }

    // ---- The ladder's standing after a battle ----

    static PvpRankBasicConfigVo Ladder => PvpRankConfig.Instance.pBasicConfig;

    /// <summary>Asks for the player's standing now, and again after each delay until it has come.</summary>
    public void OnPvpWaitingRankInfoTimeUp(float? delay = null)
    {
        StopRankInfoWait();
        float wait = delay ?? Ladder.pResultServerInfo.pLoopWaitingTime;
        _pvpWaitingRankInfoTimer = TimerManager.Instance.After(wait, () => OnPvpWaitingRankInfoTimeUp());
        PvpRankSystem.Instance.RequestBaseInfo();
    }

    void StopRankInfoWait()
    {
        _pvpWaitingRankInfoTimer?.Stop();
        _pvpWaitingRankInfoTimer = null;
    }

    void OnPvpRankBaseInfoUpdate()
    {
        StopRankInfoWait();
        if (!_fakePvpRankGameResult) return;
        _fakePvpRankGameResult = false;
        if (pMTParam.pWillEnd) return;

        bool hasRisen = PvpRankModel.Instance.pBaseDataVo.Standing.Points > Mgr.pBeforePvpRank.Points;
        Mgr.PushAction(new MTActionGameResultVo(MTServerMock.PhonyGameResult(hasRisen, Mgr.pFightType)));
    }
}
