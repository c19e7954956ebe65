using System.Collections;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

// The city: its camera, its buildings and its walkers.
public sealed partial class DebugCommands
{
    const string NoCity = "城市还没有创建";
    const int AllGround = 1200, HighestLevel = 999;

    bool cityCameraFarNearSwitchToggle;
    Routine walkersRoutine;

    static LCMgr Cities => LCMgr.Instance;
    static LCCityVo City => LCModel.Instance.pPlayerCityVo;
    static MainCityDragCtrl CityCamera => Need(MainCityDragCtrl.Instance, NoCity);

    static void RequireCity() => Need(Cities.pMainCityCtrl, NoCity);
    static TableBuilding BuildingRow(int id) => Need(TableDataManager.GetById<TableBuilding>(id, false), "没有这种建筑");
    static LCCityBuildingVo Building(int objId) => Need(LCModel.Instance.GetPlayerBuildingVoByObjID(objId), "没有这座建筑");

    // ---- What is seen ----

    [DebugCommand] static void CityFocusMainCityCenter() => CityCamera.JumpToMainCityCenter(0);
    [DebugCommand] static void CityFocusBuilding(int objId) => CityCamera.FocusBuildingThenOpenPage(new(Building(objId)), 1);
    [DebugCommand] static void CityDayModeSwitch() => CityMapModel.Instance.TestToggleDayMode();
    [DebugCommand] static void TestReturnShowCity() => Cities.RevertMainCityEnable(E_SystemID.GM);
    [DebugCommand] static void TestReturnHideCity() => Cities.AppendMainCityEnable(E_SystemID.GM, false);
    [DebugCommand] static void TestReturnShowWaterRoot() => Need(LCMainCtrl.Instance, NoCity).SetWaterEnable(true);
    [DebugCommand] static void TestReturnHideWaterRoot() => Need(LCMainCtrl.Instance, NoCity).SetWaterEnable(false);

    [DebugCommand]
    void CityCameraFarNearSwitch(float time = 0)
    {
        var zooms = CityMapConfig.Instance.pBasicConfigVo.pZoomInfo;
        CityCamera.CameraScale(cityCameraFarNearSwitchToggle ? zooms.pCityMaxZoom : zooms.pCityMinZoom, time);
        cityCameraFarNearSwitchToggle = !cityCameraFarNearSwitchToggle;
    }

    [DebugCommand]
    static void CityTestUpdateMainCity()
    {
        RequireCity();
        City.SetDirtyAllTrue();
        Cities.TestUpdateMainCity();
    }

    /// <summary>Without a number, maps 0 and 1 take turns.</summary>
    [DebugCommand]
    static void CitySpecificVersion(int? version = null)
    {
        RequireCity();
        int map = version ?? (City.GetMapVersion() < 1 ? 1 : 0);
        Need(LCConfig.GetLCMapSo(map), $"没有城市地图{map}");
        Cities.ShowMainCityOn(map);
    }

    [DebugCommand]
    static void CityCreateOtherCity(long playerId)
    {
        RequireCity();
        RequirePositive(playerId);
        Cities.CreateOtherPlayerCity(playerId);
        Cities.ChangeStage(LCMgr.E_LCStage.otherCity);
    }

    [DebugCommand]
    static void CityBlockSystem(bool on = false) => LCWorldSystem.Instance.pTestMissServerProtoc = LCPlayerSystem.Instance.pTestMissServerProtoc = on;

    // ---- Questions ----

    /// <summary>The player's city, module by module: whether it is on, and what it tells of itself.</summary>
    [DebugCommand]
    static string CityPrintAll()
    {
        RequireCity();
        return string.Concat(Cities.pMainCityCtrl.GetModuleList().Select(static module =>
            $"---{module.pModuleType}（{(module.pIsEnable ? "开" : "关")}）---\n{module.GetDebugInfo()}\n"));
    }

    [DebugCommand]
    static string CityBuildingCount(int buildingId)
    {
        List<LCCityBuildingVo> standing = [];
        LCModel.Instance.GetPlayerBuildingListByBuildingID(BuildingRow(buildingId).id, standing, bIncludeCreating: false);
        return $"建筑数量：{standing.Count}";
    }

    [DebugCommand]
    static string CityBuildingCreateSuggestGridID(int buildingId)
    {
        RequireCity();
        int id = BuildingRow(buildingId).id;
        var trial = LCCityBuildingVo.Get();
        trial.FullData(id);
        int grid = trial.pGridID;
        trial.Release();
        return $"建筑位置gridID：{grid}";
    }

    [DebugCommand]
    static string CityBuildingIsCanBuilding(int buildingId) =>
        $"建筑能否建造【{(LCModel.Instance.IsCanBuildById(BuildingRow(buildingId).id) ? "可建造" : "<color=#FF0000>不能建造</color>")}】";

    // ---- Building and clearing ----

    [DebugCommand(InGame = true)] static void CityRemoveAllRoad() => CityMapSystem.Instance.SendRemoveAllRoad();
    [DebugCommand(InGame = true)] static void CityGetAllFloor() => GMTools.SendGMString($"city grow {AllGround}");

    /// <summary>The hall stays.</summary>
    [DebugCommand(InGame = true)]
    static void CityRemoveAllBuilding()
    {
        var placed = City.pBuildings.Where(static b => b.pServerState is E_CityBuildingServerState.creating or E_CityBuildingServerState.inScene);
        foreach (var building in placed.Where(static b => b.pConfigID != BuildingID_201))
            GMTools.SendGMString($"build buildremove {building.pObjID}");
    }

    /// <summary>Of each material that would not pay for its dearest level so many times, he gets enough for the target's number of times.</summary>
    [DebugCommand(InGame = true)]
    static void CityGetAllBuildMaterial(int safeMultiple = 50, int targetMultiple = 100)
    {
        var levels = TableDataManager.GetAll<TableBuildingLevel>().Where(static row => row.buildItemId > 0);
        foreach (var material in levels.GroupBy(static row => row.buildItemId))
        {
            long price = material.Max(static row => row.buildItemNum), owned = BagConfig.Instance.GetItemNum(material.Key);
            long missing = price * targetMultiple - owned;
            if (owned < price * safeMultiple && missing > 0) GMTools.SendGMString($"item add {material.Key} {missing}");
        }
    }

    /// <summary>1 builds one of each kind that is missing, 2 one of each that he may have another of, 3 as many as there is room for.</summary>
    [DebugCommand]
    static void CityCreateAllBuilding(int mode = 1)
    {
        RequireCity();
        Require(mode is >= 1 and <= 3, "参数应为1到3");
        if (mode == 3)
        {
            GMTools.SendGMString($"city fill {User.Level} {HighestLevel}");
            return;
        }
        foreach (var row in TableDataManager.GetAll<TableBuilding>())
            if (City.GetBuildingVoListByConfigID(row.id).Count < (mode == 1 ? 1 : row.HaveMaxNum)) GMTools.SendGMString($"build add {row.id}");
    }

    [DebugCommand]
    static void CityDOIT()
    {
        RequireCity();
        CityRemoveAllRoad();
        CityGetAllBuildMaterial();
        CityCreateAllBuilding(3);
    }

    // ---- Walkers ----

    [DebugCommand]
    static void BuildingOneRefugee(int x1 = 0, int y1 = 0, int x2 = 0, int y2 = 0)
    {
        RequireCity();
        Cities.PlayNPCFromToImpl(new(x1, y1), new(x2, y2));
    }

    /// <summary>They come from the newest ground of the island.</summary>
    [DebugCommand]
    void BuildingRefugee(int objId, int times = 1, float interval = 1)
    {
        RequireCity();
        RequireCount(times, MostShown);
        City.GetMapSo().TryGetGridCoordByGridID(Building(objId).pGridID, out var to);
        City.GetMapSo().TryGetGridCoordByGridID(City.pGridNum - 1, out var from);
        Restart(ref walkersRoutine, Walk());

        IEnumerator Walk()
        {
            for (int i = 0; i < times && Cities.pMainCityCtrl; i++)
            {
                Cities.PlayNPCFromToImpl(from, to);
                yield return new Seconds(interval);
            }
        }
    }
}
