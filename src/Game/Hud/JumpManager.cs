using static Yunfan.Game.LCMgr;

namespace Yunfan.Game;

/// <summary>
/// Leads from anywhere to a page, a building or the sea: tables, tasks and hints only name a number. What may not be reached yet says why.
/// </summary>
public partial class JumpManager : Proxy<JumpManager>
{
    const float Delay = .01f, FocusTime = 1;

    readonly List<LCCityBuildingVo> _BuildLis = [];
    Tween _seq;

    static UIManager UI => UIManager.Instance;
    static CityBasicConfigVo.ZoomInfo Zooms => CityMapConfig.Instance.pBasicConfigVo.pZoomInfo;

    public override void OnInit() => listeners.On(EventName.EVENT_JUMP_BY_STRING, OnJumpByString);

    public override void OnReset()
    {
        _BuildLis.Clear();
        _seq?.Kill();
    }

    public void OnJumpByString(string id)
    {
        if (int.TryParse(id, out int type)) Jump(type, 0);
    }

    /// <summary>False when the way is closed. Of two jumps at once only the second is made.</summary>
    public bool Jump(int jumpType, int param = 0)
    {
        if (!JumpCheck(jumpType)) return false;
        bool stays = TableDataManager.GetById<TableJump>(jumpType, false) is { dontClearUIAndStage: true }
            || (E_JumpType)jumpType is >= E_JumpType.NWorld_TradeWar and <= E_JumpType.NWorld_WorldBoss;
        if (!stays)
        {
            GameStageManager.ChangeStage(EGameState.MainCity);
            UI.Clear();
            GoHome();
        }
        _seq?.Kill();
        _seq = Tween.Call(Delay, () => JumpPageImpl(jumpType, param), unscaled: true);
        return true;
    }

    // ---- Kinds of jumps ----

    static bool IsBuildMenu(int type) =>
        (E_JumpType)type is E_JumpType.MainUIBuildingType_All or >= E_JumpType.MainUIBuildingType_BEGIN and <= E_JumpType.MainUIBuildingType_END;
    static bool IsBuilding(int type) => (E_JumpType)type is > E_JumpType.BuildingStart and < E_JumpType.BuildingEnd;
    static bool IsBuildingType(int type) => (E_JumpType)type is > E_JumpType.BuildTypeStart and < E_JumpType.BuildTypeEnd;

    /// <summary>Most jumps to buildings have no name in <see cref="E_JumpType"/>, and some names there only mark a range.</summary>
    public static bool Exists(int type) => IsBuildMenu(type) || IsBuilding(type) || IsBuildingType(type) || ways.ContainsKey((E_JumpType)type);

    static int ModelOf(int type) => type % 1000;
    static int BuildTypeOf(int type) => type % 10;
    static int SortOf(int type) => type / 1000 % 10;

    /// <summary>Whether the way is open. A closed one says why.</summary>
    public bool JumpCheck(int type)
    {
        string why = WhyClosed(type);
        if (!string.IsNullOrEmpty(why)) TipsUIManager.Instance.Show(why);
        return why == null;
    }

    /// <summary>The same for pages that only show it.</summary>
    public bool IsOpen(int type) => WhyClosed(type) == null;

    /// <summary>Null for an open way, and empty where there is nothing to say.</summary>
    string WhyClosed(int type) => IsBuildMenu(type) ? Unless(!UI.isOpenPage(nameof(MainUIBuildingUI)), "")
        : IsBuilding(type) || IsBuildingType(type) ? FindBuildings(type)
        : ways.GetValueOrDefault((E_JumpType)type)?.Check?.Invoke();

    void JumpPageImpl(int type, int param)
    {
        if (IsBuildMenu(type))
            OpenBuildMenu(type == (int)E_JumpType.MainUIBuildingType_All ? MainUI.AnyTab : type - (int)E_JumpType.MainUIBuildingType_BEGIN, param);
        else if (IsBuilding(type) || IsBuildingType(type)) FocusBuilding(type, param);
        else if (ways.TryGetValue((E_JumpType)type, out var way)) way.Go(param);
        else GameStageManager.ChangeStage(EGameState.MainCity);
    }

    // ---- The build menu ----

    static void OpenBuildMenu(int tab, int building)
    {
        if (!GameStageManager.CheckStage(EGameState.MainCity))
        {
            var entry = new MainCityStage.MainCityStageParam(MainCityStage.E_EntryType.buildingBag, tab, building);
            GameStageManager.ChangeStage(EGameState.MainCity, entry);
            return;
        }
        if (UI.GetCurrentFocusPage() is not MainUI) UI.Clear();
        if (UI.isOpenPage(nameof(MainUI))) EventManager.TriggerEvent(EventName.EVENT_OPEN_BUILDING_PLATE, tab, building);
        else
        {
            MainCityDragCtrl.Instance.pIsAutoCameraScale = true;
            UI.OpenPage(nameof(MainUIBuildingUI), tab, building);
        }
    }

    // ---- Buildings ----

    /// <summary>What opens the building of a model that has a feature of its own.</summary>
    static readonly Dictionary<int, TableOpenFuncEnum> openedBy = new()
    {
        [BuildingID_201] = TableOpenFuncEnum.GovBuild, [BuildingID_202] = TableOpenFuncEnum.ChouKa_Tab, [BuildingID_203] = TableOpenFuncEnum.Market,
        [BuildingID_204] = TableOpenFuncEnum.HofSlot, [BuildingID_205] = TableOpenFuncEnum.CityClimbTower,
        [BuildingID_206] = TableOpenFuncEnum.Carbarn,
    };

    /// <summary>Looks up what the player has built of a model or type, in the order that the jump asks for. Says why when there is none.</summary>
    string FindBuildings(int type)
    {
        if (IsBuilding(type)) LCModel.Instance.GetPlayerBuildingListByBuildingID(ModelOf(type), _BuildLis, false);
        else LCModel.Instance.GetPlayerBuildingListByBuildingType((BuildType)BuildTypeOf(type), _BuildLis, false);
        int sort = SortOf(type);
        if (_BuildLis.Count == 0)
        {
            if (IsBuildingType(type)) return "未建造" + (TableDataManager.GetById<TableBuildingType>(BuildTypeOf(type), false)?.name ?? "建筑");
            string closed = openedBy.TryGetValue(ModelOf(type), out var function) ? UnlessOpen(function) : null;
            return closed ?? Missing(ModelOf(type));
        }
        Func<LCCityBuildingVo, int> key = sort switch { 1 => b => b.pLevel, 2 => b => -b.pLevel, 3 => b => b.pStar, 4 => b => -b.pStar, _ => null };
        if (key != null) _BuildLis.Sort((a, b) => key(a).CompareTo(key(b)));
        return null;
    }

    void FocusBuilding(int type, int tab)
    {
        // It may have been sold since the check.
        if (!JumpCheck(type)) return;
        GameStageManager.ChangeStage(EGameState.MainCity);
        MainCityDragCtrl.Instance.FocusBuildingThenOpenPage(new(_BuildLis[0], false, tab), FocusTime);
    }

    // ---- The sea ----

    /// <summary>From the island out to sea, whatever the player looks at.</summary>
    public void JumpToSea()
    {
        if (!GameStageManager.CheckStage(EGameState.MainCity))
        {
            GameStageManager.ChangeStage(EGameState.MainCity, new MainCityStage.MainCityStageParam(MainCityStage.E_EntryType.sea));
            return;
        }
        UI.CloseAboveWorld();
        UI.ClosePage(nameof(OtherPlayerMainUI));
        if (UI.isOpenPage(nameof(MainUI)))
        {
            EventManager.TriggerEvent(EventName.EVENT_MAINUI_SWITCH_WORLD, true);
            return;
        }
        SailOut();
        UI.OpenPage(MainCityStage.SeaPage);
    }

    /// <summary>To the own city as the main screen shows it: from the sea, a neighbour's city, or a building that was near.</summary>
    public static void GoHome()
    {
        LCMgr.Instance.ChangeStage(E_LCStage.mainCity);
        MainCityDragCtrl.Instance?.CameraScale(0, Zooms.pSeaMainUIOutTime);
    }

    /// <summary>The view rises from the island until the sea around it can be seen.</summary>
    public static void SailOut()
    {
        var camera = MainCityDragCtrl.Instance;
        LCMgr.Instance.ChangeStage(E_LCStage.sea);
        camera.CameraScale(LCModel.Instance.pDynamicSeaZoomRange.X, Zooms.pSeaMainUIEntryTime,
            static () => EventManager.TriggerEvent(EventName.EVENT_SEA_MAIN_CITY_CAMERA_SCALE_DONE));
        if (LCMgr.Instance.pMainCityCtrl is { } city) camera.JumpToThenFollow(city.Node, Zooms.pSeaMainUIEntryTime);
    }
}
