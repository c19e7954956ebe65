using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

// The stages of the home scene: what is switched on, and where the camera looks.
public partial class LCMgr
{
    public enum E_LCStage
    {
        none = 0,
        CITY_BEGIN = 100, mainCity, buildingBag, roadEdit, buildingMove, CITY_END = 199,
        SEA_BEGIN = 200, sea, seaShowTime, bomb, waitingAbsorb, absorb, seaBossIncoming, seaEntryChapterPortal, SEA_END = 299,
        OTHER_CITY_BEGIN = 300, otherCity, OTHER_CITY_END = 399,
    }

    /// <summary>A zoom that is still under way ends here.</summary>
    const float AtOnce = -1;

    static MainCityDragCtrl Camera => MainCityDragCtrl.Instance;

    public E_LCStage pLCStage { get; private set; }

    public static bool IsMainCityStage(E_LCStage stage) => stage is > E_LCStage.CITY_BEGIN and < E_LCStage.CITY_END;
    public static bool IsSeaStage(E_LCStage stage) => stage is > E_LCStage.SEA_BEGIN and < E_LCStage.SEA_END;
    public static bool IsOtherCityStage(E_LCStage stage) => stage is > E_LCStage.OTHER_CITY_BEGIN and < E_LCStage.OTHER_CITY_END;

    /// <summary>The only way from one stage to another. When the game is entered, it leaves whatever there was and enters nothing.</summary>
    public void ChangeStage(E_LCStage stage, bool initialize = false)
    {
        if (stage == pLCStage && !initialize || pMainCityCtrl == null || !Camera) return;
        if (initialize) LeaveAll();
        else
        {
            var old = pLCStage;
            pLCStage = stage;
            if (GMVerboseLog.IsVerboseLog(E_SystemID.LCStage)) ZOLogger.Log(E_ZOLogType.City, "verbose LCMgr changeStage {0} -> {1}", old, stage);
            bool otherPlace = PlaceOf(old) != PlaceOf(stage);
            if (otherPlace) LeavePlace(PlaceOf(old));
            if (otherPlace) EnterPlace(PlaceOf(stage));
            LeaveStage(old);
            EnterStage(stage);
        }
        GetMainModule<LCModuleBuildingEffect>()?.TryRefreshBuildingEffectShowState();
        EventManager.TriggerEvent(EventName.EVENT_LAKECITY_CHANGE_STAGE);
    }

    void LeaveAll()
    {
        LeavePlace(E_LCStage.CITY_BEGIN);
        LeavePlace(E_LCStage.SEA_BEGIN);
        for (var stage = E_LCStage.CITY_BEGIN + 1; stage < E_LCStage.SEA_END; stage++) LeaveStage(stage);
    }

    /// <summary>City, sea or another's city: the first number of its stages.</summary>
    static E_LCStage PlaceOf(E_LCStage stage) => (E_LCStage)((int)stage / 100 * 100);

    // ---- Places ----

    void LeavePlace(E_LCStage place)
    {
        switch (place)
        {
            case E_LCStage.CITY_BEGIN:
                LCModel.Instance.RecordMainCityCameraData();
                Camera.ClearRange();
                Switch(E_ModuleType.buildingEffect, E_SystemID.LCMgr, false);
                break;
            case E_LCStage.SEA_BEGIN:
                LeaveTheSea();
                break;
            case E_LCStage.OTHER_CITY_BEGIN:
                Camera.RemoveDragSetting(E_SystemID.LCStage_OtherCity);
                Camera.CameraScale(LCModel.Instance.pMainCityLastZoom, AtOnce);
                Camera.SetPosXZExceptLimit(GetMainCityPos() + LCModel.Instance.pMainCityLastCameraPos);
                RevertMainCityEnable(E_SystemID.LCStage_OtherCity);
                Switch(E_ModuleType.buildingTouchCtrl, E_SystemID.LCStage_OtherCity, null);
                ShowOtherCity(false);
                break;
        }
    }

    void EnterPlace(E_LCStage place)
    {
        switch (place)
        {
            case E_LCStage.CITY_BEGIN:
                LootSystem.Instance.SendIslandGetAllDropItem();
                LootModel.Instance.FinishAll();
                GetMainModule<LCModuleCellBounce>().ResetAllToNormal();
                ResetMainCityCameraRange();
                Switch(E_ModuleType.buildingEffect, E_SystemID.LCMgr, null);
                Camera.FollowEnd();
                break;
            case E_LCStage.SEA_BEGIN:
                EnterTheSea();
                break;
            case E_LCStage.OTHER_CITY_BEGIN:
                Camera.SetDragEnable(E_SystemID.LCStage_OtherCity, true);
                Camera.FollowEnd();
                AppendMainCityEnable(E_SystemID.LCStage_OtherCity, false);
                ResetOtherCityCameraRange();
                Camera.SetPosXZExceptLimit(default);
                Camera.CameraScale(0, AtOnce);
                ShowOtherCity(true);
                Switch(E_ModuleType.buildingTouchCtrl, E_SystemID.LCStage_OtherCity, false);
                JumpToOtherCityGov();
                break;
        }
    }

    // ---- Single stages ----

    void LeaveStage(E_LCStage stage)
    {
        switch (stage)
        {
            case E_LCStage.mainCity:
                Switch(E_ModuleType.buildingUI, E_SystemID.LCMgr, false);
                Switch(E_ModuleType.buildingEffect, E_SystemID.LCMgr, false);
                pMainCityCtrl.pTsfNPCRoot.Active = false;
                break;
            case E_LCStage.buildingBag or E_LCStage.buildingMove:
                Camera._disableScale = false;
                break;
            case E_LCStage.roadEdit:
                Switch(E_ModuleType.roadEdit, E_SystemID.LCMgr, null);
                break;
            case E_LCStage.sea:
                HideUIJoy();
                RemoveMainCityMoveEngineEnableSetting(E_SystemID.SeaIsland);
                break;
            case E_LCStage.seaShowTime:
                KillSeaShow();
                RemoveMainCityMoveEngineEnableSetting(E_SystemID.SeaIsland_showTime);
                break;
            case E_LCStage.seaBossIncoming:
                LeaveBossIncoming();
                break;
            case E_LCStage.seaEntryChapterPortal:
                LeavePortal();
                break;
        }
    }

    void EnterStage(E_LCStage stage)
    {
        switch (stage)
        {
            case E_LCStage.mainCity:
                Switch(E_ModuleType.buildingUI, E_SystemID.LCMgr, null);
                Switch(E_ModuleType.buildingEffect, E_SystemID.LCMgr, null);
                pMainCityCtrl.pTsfNPCRoot.Active = true;
                break;
            case E_LCStage.buildingBag:
                Camera._disableScale = true;
                GrowToRealSize();
                break;
            case E_LCStage.roadEdit:
                Switch(E_ModuleType.roadEdit, E_SystemID.LCMgr, true);
                break;
            case E_LCStage.buildingMove:
                Camera._disableScale = true;
                break;
            case E_LCStage.sea:
                EnterFreeSailing();
                break;
            case E_LCStage.seaShowTime:
                PlaySeaShow();
                break;
            case E_LCStage.bomb:
                EnterBomb();
                break;
            case E_LCStage.waitingAbsorb:
                GuideManager.Instance.TryNextGuide();
                if (!Allowed.needClickLoot) ChangeStage(E_LCStage.absorb);
                break;
            case E_LCStage.absorb:
                EnterAbsorb();
                break;
            case E_LCStage.seaBossIncoming:
                EnterBossIncoming();
                break;
            case E_LCStage.seaEntryChapterPortal:
                EnterPortal();
                break;
        }
    }

    /// <summary>Switches a part of the main city for a system; without a value the system has no say any more.</summary>
    void Switch(E_ModuleType type, E_SystemID systemID, bool? enable)
    {
        if (enable is { } on) pMainCityCtrl.AppendModuleEnableSetting(type, systemID, on);
        else pMainCityCtrl.RemoveModuleEnableSetting(type, systemID);
    }

    /// <summary>The island may have grown at sea or in a battle without having shown it yet.</summary>
    public void GrowToRealSize()
    {
        if (LCModel.Instance.pPlayerCityVo is not { } city || city.pGridNum == LootModel.Instance.pRealPlayerGridNum) return;
        city.SetGridNum(LootModel.Instance.pRealPlayerGridNum);
        TestUpdateMainCity();
    }
}
