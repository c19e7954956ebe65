using System.Numerics;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>
/// The home scene's director: it owns the player's island and what is around it, and switches all of it between its stages. Others ask it
/// for a stage and for places of the island.
/// </summary>
public partial class LCMgr : Manager<LCMgr>, IUpdate
{
    /// <summary>The scene of the player's city and of the sea around it.</summary>
    public const string HomeScene = "ChangjiangCS";
    const float OtherCityCheckInterval = 2;

    readonly AssetPoolHelper _assetPoolHelper = new();
    readonly SettingStackHelper _mainCityEnableStack = new();
    LCCityCtrl _mainCityCtrl;
    Node _curObjSeaWater;
    int _curSeaWaterResID;
    float untilCheck;

    /// <summary>Null before the city was made, and after its scene is gone.</summary>
    public LCCityCtrl pMainCityCtrl => _mainCityCtrl ? _mainCityCtrl : null;
    public bool pPreLoading { get; private set; }
    public bool pLoading { get; private set; }

    /// <summary>The home scene with the city's root and camera is there.</summary>
    public bool IsSceneReady => LCMainCtrl.Instance && Camera;
    public static bool IsValid() => LCMainCtrl.Instance;

    static LCBasicConfigVo Config => LCConfig.Instance.pBasicConfig;

    public override void OnSetup() => GameScenes.Add(HomeScene, static root => AssetSystem.Layouts.Build("CityRoot").SetParent(root));

    public override void OnInit()
    {
        _mainCityEnableStack.SetDefaultSetting(true);
        _npcIslandEnableStack.SetDefaultSetting(true);
        listeners
            .On(EventName.EVENT_LAKECITY_CLICK_BUILDING, OnLCBuildingClick)
            .On(EventName.EVENT_UIPAGE_FOCUS_CHANGE, EndPress)
            .On(EventName.EVENT_CLOSE_BUILDINGFUNCPAGE, OnCloseBuildingFuncPage)
            .On(EventName.EVENT_LAKECITY_REFRESH, OnPlayerCityRefresh)
            .On(EventName.EVENT_BAG_ITEM_UPDATE, OnBagItemUpdate)
            .On(EventName.EVENT_USERDATA_EXP, RoadSystem.Instance.UpdateCars);
        ListenToTheSea();
    }

    public override void OnReset()
    {
        (_curSeaWaterResID, _curObjSeaWater) = (0, null);
        _assetPoolHelper.Clear();
        _mainCityEnableStack.Clear();
        ForgetTheSea();
        carnival?.Kill();
        (_otherPlayerCity, pLCStage) = (null, E_LCStage.none);
        RoadSystem.Instance.OnReset();
    }

    public void OnUpdate(float deltaTime)
    {
        if (IsSeaStage(pLCStage) && GameStageManager.CheckStage(EGameState.MainCity)) Sail();
        if ((untilCheck -= deltaTime) >= 0) return;
        untilCheck = OtherCityCheckInterval;
        if (IsOtherCityStage(pLCStage) && GameStageManager.CheckStage(EGameState.MainCity)) CheckOtherCity();
    }

    // ---- Entering the game ----

    /// <summary>The island that can be shown before the server has said anything.</summary>
    public void PreInitialize()
    {
        pPreLoading = true;
        CreateMainCity();
        CreateWater(1);
        pPreLoading = false;
    }

    /// <summary>The city with its data.</summary>
    public void Initialize()
    {
        pLoading = true;
        CreateMainCity();
        LogModel.Instance.RecordGameLoadTime(LogModel.E_GameLoadTimeStage.loadSeaIslandBegin);
        if (Allowed.dontInitSea) CreateWater(SeaModel.Instance.pCurChapter);
        else CreateNPCIslandByChapter(SeaModel.Instance.pCurChapter);
        ChangeStage(E_LCStage.none, initialize: true);
        pLoading = false;
    }

    // ---- The player's island ----

    public void CreateMainCity()
    {
        RecycleMainCity();
        ZOLogger.Log(E_ZOLogType.City, "创建城市");
        pLCStage = E_LCStage.none;
        // Known before it is filled: its traffic asks for it.
        _mainCityCtrl = LCMainCtrl.Instance.GetCityCtrlFromPool();
        _mainCityCtrl.SetData(LCModel.Instance.pPlayerCityVo);
        _mainCityCtrl.Node.Name = "MainCity";
        _mainCityCtrl.AdjustCenter();
        foreach (var type in mainCityModules) _mainCityCtrl.AddModule(type);
        GetMainModule<LCModuleBuildingTouchCtrl>().SetMapDragCtrl(Camera);
        GetMainModule<LCModuleRoadEdit>().SetMapDragCtrl(Camera);
        Camera.UpdateCityScale();
    }

    /// <summary>What the player's own city has besides that which every city shows.</summary>
    static readonly E_ModuleType[] mainCityModules =
    [
        E_ModuleType.buildingEffect, E_ModuleType.buildingTouchCtrl, E_ModuleType.roadEdit, E_ModuleType.buildingUI, E_ModuleType.borderEffect,
        E_ModuleType.borderTail, E_ModuleType.moveEngine, E_ModuleType.cellFloorCollider, E_ModuleType.cellBounce, E_ModuleType.cellGrid,
        E_ModuleType.buildingCarnivalNpc, E_ModuleType.buildingCreate, E_ModuleType.buildingAnimator,
    ];

    public void RecycleMainCity()
    {
        ZOLogger.Log(E_ZOLogType.City, "回收城市");
        pMainCityCtrl?.Release();
        _mainCityCtrl = null;
    }

    public void MainCityJustUpdateData() => pMainCityCtrl?.UpdateData(LCModel.Instance.pPlayerCityVo);

    /// <summary>For testers: numbers and places on the floor.</summary>
    public void SetDebugInfoCellCoord(bool bEnable) =>
        pMainCityCtrl?.AddModule<LCModuleCellFloorDebug>(E_ModuleType.cellFloorDebug).SetCellDebugInfoEnable(bEnable);
    public void SetDebugInfoGridCoord(bool bEnable) =>
        pMainCityCtrl?.AddModule<LCModuleCellFloorDebug>(E_ModuleType.cellFloorDebug).SetGridDebugInfoEnable(bEnable);

    /// <summary>Builds the player's city anew, on the map of this number.</summary>
    public void ShowMainCityOn(int mapVersion)
    {
        var city = LCModel.Instance.pPlayerCityVo;
        city.SetCityMapVersion(mapVersion);
        city.SetDirtyAllTrue();
        RecycleMainCity();
        CreateMainCity();
    }

    /// <summary>The city's data has changed.</summary>
    public void TestUpdateMainCity()
    {
        if (pMainCityCtrl is not { } city) return;
        if (GetMainModule<LCModuleCellBounce>() is { pBouncePlaying: true } wave)
        {
            wave.WillUpdateCity();
            return;
        }
        city.UpdateData(LCModel.Instance.pPlayerCityVo);
        city.AdjustCenter();
        ResetMainCityCameraRange();
        Camera?.UpdateCityScale();
    }

    public T GetMainModule<T>() where T : LCModuleBasic => pMainCityCtrl?.GetModule<T>();

    public void AppendMainCityEnable(E_SystemID systemID, bool bEnable) => ShowMainCity(() => _mainCityEnableStack.AppendSetting(systemID, bEnable));
    public void RevertMainCityEnable(E_SystemID systemID) => ShowMainCity(() => _mainCityEnableStack.RemoveSetting(systemID));

    void ShowMainCity(Action change)
    {
        change();
        if (pMainCityCtrl is { } city) city.Node.Active = _mainCityEnableStack.pVal;
    }

    public void SetAllCityScale(float scale)
    {
        if (float.IsNaN(scale)) return;
        pMainCityCtrl?.SetLocalScale(scale);
        foreach (var island in _seaNPCIslandCtrlList) island.SetLocalScale(scale);
    }

    // ---- Places ----

    public Vector2 GetMainCityPos() => pMainCityCtrl?.GetWorldPos() ?? default;
    public Vector2 GetMainCitySize() => pMainCityCtrl?.GetCitySize() ?? default;
    public Vector3 GetMainCityLocalScale() => pMainCityCtrl?.GetLocalScale() ?? Vector3.One;
    public Vector2 GetMainCityFloorWorldPosByGridCoord(Vector2Int gridCoord) => pMainCityCtrl?.GetFloorWorldPosByGridCoord(gridCoord) ?? default;
    public Node GetMainCityNPCRoot() => pMainCityCtrl?.pTsfNPCRoot;
    public Vector2 GetMainCityCellParentPos() => pMainCityCtrl?.pTsfParentCell.ToWorld(default) ?? default;

    public bool GetMainCityNearBorderPos(Vector2 pos, out Vector2Int nearCellCoord, out Node nearTsf)
    {
        (nearCellCoord, nearTsf) = (default, null);
        return pMainCityCtrl?.GetNearBorderPos(pos, out nearCellCoord, out nearTsf) == true;
    }

    public void MainCityOneShake(Vector2 dir, float dis, float time) => pMainCityCtrl?.OneShake(dir, dis, time);

    /// <summary>The camera stays over the city, as long as that is what it shows.</summary>
    public void ResetMainCityCameraRange()
    {
        if (IsMainCityStage(pLCStage)) SetCameraRange(pMainCityCtrl);
    }

    static void SetCameraRange(LCCityCtrl city)
    {
        if (!city || Camera is not { } camera) return;
        var (middle, range) = (city.GetWorldPos(), city.GetLocalPosRange());
        camera.SetRange(middle.X + range.X, middle.X + range.Y, middle.Y + range.Z, middle.Y + range.W);
    }

    // ---- Water ----

    /// <summary>The water of a chapter's weather. It lies around the city too.</summary>
    public void CreateWater(int chapter)
    {
        int resID = SeaRules.Weather(chapter)?.waterResID is > 0 and int own ? own : Config.pResourcesInfo.pDefaultWaterResID;
        if (resID == _curSeaWaterResID && _curObjSeaWater) return;
        _assetPoolHelper.SaveObjToPool(_curObjSeaWater);
        _curSeaWaterResID = resID;
        var root = LCMainCtrl.Instance.GetTsfWater();
        _assetPoolHelper.GetObjFromPool(resID, root, root, out _curObjSeaWater);
    }
}
