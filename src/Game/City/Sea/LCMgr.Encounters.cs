namespace Yunfan.Game;

// From striking an island to its drops' arrival: sea, (battle,) bomb, waitingAbsorb, absorb, and sea again.
public partial class LCMgr
{
    /// <summary>A boss that has not reached the player after so many seconds gives up.</summary>
    const float BossPatience = 15;

    bool _changeStageToSeaWhenCommonRewardPageClose;
    Tween _bossTimeout;

    /// <summary>The island that the player struck last, and the pieces of shore that touched.</summary>
    public LCCityCtrl pCollisionIsland { get; private set; }
    public Node pTsfCollisionMainCitySide { get; private set; }
    public Node pTsfCollisionNPCSide { get; private set; }

    void ForgetCollision() => (pCollisionIsland, pTsfCollisionMainCitySide, pTsfCollisionNPCSide) = (null, null, null);

    /// <summary>The server says that this island is beaten.</summary>
    public void SetCollisionIsland(int islandID)
    {
        if (GetNPCIslandByID(islandID) is not { } island || island == pCollisionIsland) return;
        ForgetCollision();
        pCollisionIsland = island;
    }

    // ---- Striking ----

    void OnIslandEngineCollision(SeaIslandEngine.CollisionInfo info)
    {
        var (city, island) = (info.pObjA.Get<LCCityCtrl>(), info.pObjB.Get<LCCityCtrl>());
        if (pLCStage is not (E_LCStage.sea or E_LCStage.seaBossIncoming)) return;
        if (city != pMainCityCtrl || !_seaNPCIslandCtrlList.Contains(island) || island.IsBombPlayed()) return;

        city.PlayBounce(info.pAverageNormalDir);
        // Islands that drift together again while the player chooses begin nothing new.
        if (UIManager.Instance.isOpenPage(MainCityStage.SeaBattlePage)) return;
        city.GetNearBorderPos(island.GetWorldPos(), out _, out var ownSide);
        island.GetNearBorderPos(city.GetWorldPos(), out _, out var otherSide);
        if (island.pSeaIslandVo.pIsFinish)
        {
            island.PlayBomb(otherSide);
            ForgetCollision();
            return;
        }
        (pCollisionIsland, pTsfCollisionMainCitySide, pTsfCollisionNPCSide) = (island, ownSide, otherSide);
        island.PlayBounce(-info.pAverageNormalDir);
        island.pMoveEngine.MoveToStop();
        if (island.pSeaIslandVo.pEventVo.pEventType == IslandEventType.IslandMainOrder) RequestIslandEvent(island.pSeaIslandVo);
        if (pLCStage == E_LCStage.seaBossIncoming) EndBossStageAfter(Sea.pBounceInfo.pWaitingServerTime);
    }

    public static void RequestIslandEvent(SeaIslandVo islandVo)
    {
        MTMgr.Instance.pGuideGameCtx.SetChapter(SeaModel.Instance.pCurChapter, SeaModel.Instance.GetCurrentFloorInChapter() + 1);
        EventManager.TriggerEvent(EventName.EVENT_SEA_REQUEST_ISLAND_EVENT);
        SeaSystem.Instance.SendIslandEventOpr(islandVo.pID, 0);
    }

    void EnterBossIncoming()
    {
        GuideManager.Instance.TryNextGuide();
        SetMainCityMoveEngineEnableSetting(E_SystemID.SeaIsland_bossIncoming, false);
        if (pCurNPCIslandChapter < Sea.pSeaBossInfo.pShowBossInComingChapter) PlayBossWarningUI();
        if (BossNPCIslandMoveToMainCity()) EndBossStageAfter(BossPatience);
        else ChangeStage(E_LCStage.sea);
    }

    void LeaveBossIncoming()
    {
        _bossTimeout?.Kill();
        RemoveMainCityMoveEngineEnableSetting(E_SystemID.SeaIsland_bossIncoming);
        BossIsland?.pMoveEngine.MoveToStop();
    }

    /// <summary>The player cannot move while the boss comes. The battle's page leads on from there; without it he is set free.</summary>
    void EndBossStageAfter(float seconds)
    {
        _bossTimeout?.Kill();
        _bossTimeout = Tween.Call(seconds, () =>
        {
            if (!UIManager.Instance.isOpenPage(MainCityStage.SeaBattlePage)) ChangeStage(E_LCStage.sea);
        }, unscaled: true);
    }

    // ---- Bursting ----

    public bool HasIslandToBurst => _seaNPCIslandCtrlList.Exists(static ctrl => ctrl.pSeaIslandVo.pIsFinish);

    /// <summary>Blows up the islands that were beaten while the player was away from the sea.</summary>
    public void CheckNPCIslandBomb()
    {
        if (!IsSeaStage(pLCStage)) return;
        bool isVerbose = GMVerboseLog.IsVerboseLog(E_SystemID.LCStage);
        if (isVerbose) ZOLogger.Log(E_ZOLogType.City, "verbose LCMgr check npc islandBomb.");
        foreach (var island in _seaNPCIslandCtrlList.FindAll(static ctrl => ctrl.pSeaIslandVo.pIsFinish && !ctrl.IsBombPlayed()))
        {
            if (isVerbose) ZOLogger.Log(E_ZOLogType.City, "verbose LCMgr check npc islandBomb gotted.");
            if (island == pCollisionIsland) ChangeStage(E_LCStage.bomb);
            island.PlayBomb(island == pCollisionIsland ? pTsfCollisionNPCSide : null);
        }
    }

    void EnterBomb()
    {
        var zooms = CityMapConfig.Instance.pBasicConfigVo.pZoomInfo;
        if (pCollisionIsland) Camera.JumpToThenFollow(pCollisionIsland.Node, 0);
        LCModel.Instance.UpdateDynamicSeaZoomRange();      // the window may have got another shape during the battle
        float far = LCModel.Instance.pDynamicSeaZoomRange.Y;
        Camera.SetZoomExceptLimit(far);
        Camera.CameraScale(far + zooms.pBombZoomUp, zooms.pBombZoomTime);
    }

    /// <summary>An island has burst. What it left lying on the water flies home next.</summary>
    public void RemoveFromSeaNPCIslandList(LCCityCtrl cityCtrl)
    {
        if (!_seaNPCIslandCtrlList.Remove(cityCtrl)) return;
        if (cityCtrl == pNearestNPCIsland) pNearestNPCIsland = null;
        if (cityCtrl == pCollisionIsland) ForgetCollision();
        LootMgr.Instance.TryCreateLootItem(cityCtrl.GetWorldPos(), justOne: false);
        if (LootMgr.Instance.IsHasNormalLootItem())
        {
            LootSystem.Instance.SendIslandGetAllDropItem();
            ChangeStage(E_LCStage.waitingAbsorb);
        }
        else if (pLCStage == E_LCStage.sea) RefillSea();
        else if (pLCStage == E_LCStage.bomb && !pCollisionIsland) ChangeStage(E_LCStage.sea);
    }

    // ---- Taking the drops in ----

    void OnLCBeginAbsorb()
    {
        if (pLCStage == E_LCStage.waitingAbsorb) ChangeStage(E_LCStage.absorb);
    }

    void EnterAbsorb()
    {
        pMainCityCtrl.RecordBeforeAbosrbPos();
        Camera.JumpToThenFollow(pMainCityCtrl.Node, 2 * LootConfig.Instance.pBasicConfig.pFlyData.pTotalTime);
        LootMgr.Instance.LootAllItem();
        GuideManager.Instance.TryNextGuide();
    }

    void OnLootAllDone()
    {
        // Drops that were fetched during the login wait for the city.
        if (!GameStageManager.CheckStage(EGameState.MainCity) || pLCStage == E_LCStage.none) return;
        var items = LootModel.Instance.TakeLootNotShown().FindAll(static item => item.id != LCDefines.GRID_EXTEND_ITEM_ID);
        GrowToRealSize();
        TestUpdateMainCity();
        LCModel.Instance.UpdateDynamicSeaZoomRange();
        _changeStageToSeaWhenCommonRewardPageClose = true;
        if (items.Count > 0) TipsUIManager.Instance.ShowAwardPageUI(items);
        else if (!UIManager.Instance.isOpenPage(nameof(CommonItemRewardUI))) OnCommonAwardClose();
    }

    void OnCommonAwardClose()
    {
        bool waited = _changeStageToSeaWhenCommonRewardPageClose;
        _changeStageToSeaWhenCommonRewardPageClose = false;
        if (waited && pLCStage is (E_LCStage.waitingAbsorb or E_LCStage.absorb)) ChangeStage(E_LCStage.sea);
    }
}
