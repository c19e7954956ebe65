using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

// Being at sea: the joystick, what the island touches, and where the next goal lies.
public partial class LCMgr
{
    /// <summary>The interface is blocked for at most so many seconds by those who mean to release it themselves.</summary>
    public const float BlockTime = 10;
    const float SeaFollowTime = 1;

    readonly IslandContacts _contacts = new();
    UIJoy _uiJoy;

    public LCCityCtrl pNearestNPCIsland { get; private set; }
    /// <summary>Points from the player's island to the next goal.</summary>
    public GuideDragHintVo pDragHintVo { get; } = new();

    /// <summary>Where the player should sail: to the nearest island, or to the portal. Null on an empty sea.</summary>
    public Node pSeaGoal => pNearestNPCIsland ? pNearestNPCIsland.Node : pPortal;

    void ListenToTheSea() => listeners
        .On(EventName.EVENT_SEA_ISLAND_COLLISION, OnIslandEngineCollision)
        .On(EventName.EVENT_SEA_ENTRY_CHAPTER_PORTAL, OnSeaEntryChapterPortal)
        .On(EventName.EVENT_SEA_CHAPTER_UPDATE, OnSeaChapterDataUpdate)
        .On(EventName.EVENT_SEA_ISLAND_CUR_CHAPTER_UPDATE, _ => RefillSea())
        .On(EventName.EVENT_LOOT_ALL_DONE, OnLootAllDone)
        .On(EventName.EVENT_CLOSE_COMMON_REWARDUI, OnCommonAwardClose)
        .On(EventName.EVENT_LAKECITY_BEGIN_ABSORB, OnLCBeginAbsorb);

    /// <summary>The islands are gone with their scene; nothing that was under way may reach the next account.</summary>
    void ForgetTheSea()
    {
        KillSeaShow();
        StopRequestChapterDataTimer();
        _bossTimeout?.Kill();
        _portalEntry?.Kill();
        HideUIJoy();
        ForgetIslands();
        _npcIslandEnableStack.Clear();
        (_curRequestChapter, pCurNPCIslandChapter, pCurChapterBossDungeonConfigVo) = (NoChapter, NoChapter, null);
        (pPortal, _portalEntry, _changeStageToSeaWhenCommonRewardPageClose) = (null, null, false);
    }

    // ---- Coming and going ----

    void EnterTheSea()
    {
        pMainCityCtrl.BindUIJoy(GetUIJoy());
        LCModel.Instance.UpdateDynamicSeaZoomRange();
        LCMainCtrl.Instance.SetSkyEnable(true);
        RevertNPCIslandEnable(E_SystemID.SeaIsland);
        Switch(E_ModuleType.cellFloorCollider, E_SystemID.SeaIsland, null);
        Switch(E_ModuleType.buildingTouchCtrl, E_SystemID.LCMgr, false);
    }

    void LeaveTheSea()
    {
        HideUIJoy();
        pMainCityCtrl.BindUIJoy(null);
        pMainCityCtrl.pMoveEngine.ResetEngine();
        LCMainCtrl.Instance.SetSkyEnable(false);
        AppendNPCIslandEnable(E_SystemID.SeaIsland, false);
        ReGenerateAllNPCIslandPos(false, false);
        Switch(E_ModuleType.cellFloorCollider, E_SystemID.SeaIsland, false);
        Switch(E_ModuleType.buildingTouchCtrl, E_SystemID.LCMgr, null);
        UIManager.Instance.ClosePage(nameof(Battle_BOSSWarning_UI));
        // A jump may leave while the view is still on its way to the island.
        Camera.SetPosXZExceptLimit(GetMainCityPos());
    }

    void EnterFreeSailing()
    {
        LootSystem.Instance.SendIslandGetAllDropItem();
        GetUIJoy();
        SetMainCityMoveEngineEnableSetting(E_SystemID.SeaIsland, true);
        RefillSea();
        Camera.JumpToThenFollow(pMainCityCtrl.Node, SeaFollowTime);
        Camera.CameraScale(LCModel.Instance.pDynamicSeaZoomRange.X, SeaFollowTime);
        GuideManager.Instance.ReTryStep();
    }

    /// <summary>Brings what comes next: more islands, the boss, or the portal.</summary>
    void RefillSea()
    {
        if (pLCStage != E_LCStage.sea) return;
        TryCreateONENPCIsland();
        TryCreateOneNPCBossIsland();
        if (!pPortal && _curRequestChapter == NoChapter) TryCreatePortal(GetNearestPosByMainCity());
        // No island is left to burst, so no drop is left to wait for.
        if (!HasIslandToBurst) LootModel.Instance.FinishAll();
    }

    void Sail()
    {
        if (!pMainCityCtrl) return;
        _contacts.Check(pMainCityCtrl, _seaNPCIslandCtrlList, LCMainCtrl.Instance._tsfSky);
        pNearestNPCIsland = GetNearestNPCIsland();
        if (pSeaGoal) pDragHintVo.pDragOffset = (pSeaGoal.ToWorld(default) - GetMainCityPos()).Unit() * Config.pBasicInfo.pSeaHintDragLen;
    }

    // ---- Steering ----

    public bool IsMainCityMoving() => pMainCityCtrl?.pMoveEngine.IsMoving() == true;

    public void SetMainCityMoveEngineEnableSetting(E_SystemID systemID, bool bEnable) => pMainCityCtrl?.SetMoveEngineEnableSetting(systemID, bEnable);
    public void RemoveMainCityMoveEngineEnableSetting(E_SystemID systemID) => pMainCityCtrl?.RemoveMoveEngineEnableSetting(systemID);

    /// <summary>Shows the joystick. It takes every touch that no page takes.</summary>
    public UIJoy GetUIJoy()
    {
        if (!_uiJoy)
        {
            var node = AssetSystem.Instance.LoadAndInstanceAsset<Node>(Config.pResourcesInfo.pUIJoy);
            node.SetParent(UIManager.Instance.mPageRoot);
            _uiJoy = node.Get<UIJoy>();
            _uiJoy.SetCurve(AnimationCurveConfig.Instance.GetAnimationCurve(Sea.pUIJoyInfo.pCurveID));
        }
        _uiJoy.Node.Active = true;
        return _uiJoy;
    }

    public void HideUIJoy()
    {
        if (_uiJoy) _uiJoy.Node.Active = false;
    }
}
