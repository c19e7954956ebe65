using System.Numerics;
using static Yunfan.Game.NWDefines;

namespace Yunfan.Game;

/// <summary>
/// What pages and things of the world map call. It outlives the map: while none is shown, its operations do nothing and its questions get
/// empty answers.
/// </summary>
public class NWMgr : Singleton_Object<NWMgr>
{
    /// <summary>The farm's view lies a little below the home, for the sheet at the foot.</summary>
    static readonly Vector2 farmOffset = new(0, -1);

    readonly EventListeners listeners = new();
    readonly SettingStackHelper _autoRequestServerSetting = new(), _lineShowSetting = new();
    NWMainCtrl _mainCtrl;
    bool _refreshActiveCellOnNextTick;

    /// <summary>Null while no map is shown.</summary>
    public NWMapHelper pMapHelper { get; private set; }
    public bool pValid => _mainCtrl;
    public NWIslandMgr pIslandMgr { get; } = new();

    /// <summary>For testers: homes show their owners' cities in place of their farms.</summary>
    public bool pCityTestMode { get; set; }
    public bool pDebug => pMapHelper is { pDebug: true };
    public E_FarmMode pFarmMode { get; private set; }
    public E_PlunderMode pPlunderMode { get; private set; }
    public bool pCanAutoRequestServerSetting => _autoRequestServerSetting.pVal;

    /// <summary>While it is set, every cell keeps the member that it shows.</summary>
    public bool pPlayerStayPos
    {
        get;
        set => (field, _refreshActiveCellOnNextTick) = (value, true);
    }

    // ---- Life ----

    public void SetMainCtrl(NWMainCtrl root)
    {
        _mainCtrl = root;
        listeners.On(EventName.EVENT_NWORLD_REFRESH_WORLD, () => _refreshActiveCellOnNextTick = true)
            .On(EventName.EVENT_NWORLD_MAP_REQUEST_SERVER_DATA, () => pMapHelper?.CheckScreenData());
        if (NWConfig.Instance.pWorldMapConfig is { } config) CreateWorld(config);
    }

    internal void OnRootDestroyed(NWMainCtrl root)
    {
        if (ReferenceEquals(root, _mainCtrl)) RemoveMainCtrl();
    }

    /// <summary>Ends the map at once; its nodes go at the end of the frame.</summary>
    public void RemoveMainCtrl()
    {
        var root = _mainCtrl;
        listeners.Clear();
        pIslandMgr.Forget();
        pMapHelper?.Clear();
        (_mainCtrl, pMapHelper) = (null, null);
        if (root) root.Node.Destroy();
    }

    void CreateWorld(NWMapConfigVo config)
    {
        (pFarmMode, pPlunderMode, pPlayerStayPos) = (E_FarmMode.turnOff, E_PlunderMode.nomal, false);
        // Pages that closed after the last map had gone have left their settings behind.
        foreach (var stack in (SettingStackHelper[])[_autoRequestServerSetting, _lineShowSetting])
        {
            stack.Clear();
            stack.SetDefaultSetting(true);
        }
        pMapHelper = new(_mainCtrl, config);
        if (pMapHelper.GetHomeCellCoord(out var home)) Drag.SetPosXZExceptLimit(pMapHelper.LocalPosOf(home));
        pMapHelper.Start(static () => EventManager.TriggerEvent(EventName.EVENT_NWORLD_MAP_CAMREA_MOVE));
    }

    public void OnTick()
    {
        if (pMapHelper == null) return;
        pMapHelper.Tick(Deadline.Now);
        if (_refreshActiveCellOnNextTick) pMapHelper.RefreshActiveCell();
        _refreshActiveCellOnNextTick = false;
    }

    // ---- Camera ----

    MapDragCtrl Drag => pValid ? _mainCtrl.pMapDragCtrl : null;

    /// <summary>Null while no map is shown.</summary>
    public MapDragCtrl GetMapDragCtrl() => Drag;
    public Camera GetCamera() => Drag?.pCamera;

    /// <summary>The zoom.</summary>
    public float GetCameraPosY() => Drag?.GetZoom() ?? 0;

    public bool GetCellCoordByWorldPointID(int worldPointId, out Vector2Int cell)
    {
        cell = default;
        return pMapHelper != null && pMapHelper.GetCellCoordByWorldPointID(worldPointId, out cell);
    }

    /// <summary>False when nothing moves: then the callback never comes.</summary>
    public bool JumpByID(int worldPointId, float maxTime, Action callback = null, bool bForce = false, Vector2 offset = default)
    {
        if (!GetCellCoordByWorldPointID(worldPointId, out var cell)) return false;
        Drag.JumpToPos(pMapHelper.LocalPosOf(cell) + offset, maxTime, callback, bForce);
        return true;
    }

    public bool JumpToHome(float maxTime, Action callback = null, bool bForce = false) =>
        JumpByID(NWorldModel.Instance.GetSelfWorldPos(), maxTime, callback, bForce);

    public bool JumpToFarm(float maxTime, Action callback = null, bool bForce = false) =>
        JumpByID(NWorldModel.Instance.GetSelfWorldPos(), maxTime, callback, bForce, farmOffset);

    public void CameraScale(float dstZoom, float totalTime, Action done = null, bool bForce = false) =>
        Drag?.CameraScale(dstZoom, totalTime, done, bForce);

    public void ResetCameraRange() => pMapHelper?.ResetCameraRange();
    public void SetFarmCameraRange(float left, float right, float top, float bottom) => pMapHelper?.SetFarmCameraRange(left, right, top, bottom);

    /// <summary>Catches up with one of the player's own ships, and stays with it.</summary>
    public void FollowLineShip(long lineID, float beginSpeed, float acceleration)
    {
        if (Drag is not { } drag || NWModel.Instance.GetSelfLineByLineID(lineID) is not { } line) return;
        drag.BeginFollowTick(beginSpeed, acceleration, () => drag.SetFollowTickTargetPos(line.CalShipPos(Deadline.Now)),
            () => drag.FollowTarget(line.pShipItem?.Node));
    }

    /// <summary>False while no map is shown.</summary>
    public bool IsNearerHome(int worldPointId1, int worldPointId2)
    {
        if (pMapHelper == null || !pMapHelper.GetHomeCellCoord(out var home)) return false;
        float DistanceOf(int point) => GetCellCoordByWorldPointID(point, out var cell) ? Vector2.DistanceSquared(cell, home) : float.MaxValue;
        return DistanceOf(worldPointId1) < DistanceOf(worldPointId2);
    }

    // ---- What pages switch while they are open ----

    public bool IsWorldMapShow() => pMapHelper is { pObj.Active: true };

    public void SetWorldMapShow()
    {
        pMapHelper?.pObj.Active = true;
        Drag?.RemoveDragSetting(E_SystemID.NWorld);
    }

    /// <summary>Hides the cells, but not the marches, and stops all dragging.</summary>
    public void SetWorldMapHide()
    {
        pMapHelper?.pObj.Active = false;
        Drag?.SetDragEnable(E_SystemID.NWorld, false);
    }

    public void SetLineShow(E_SystemID systemId, bool show)
    {
        _lineShowSetting.AppendSetting(systemId, show);
        pMapHelper?.pLineRoot.Active = _lineShowSetting.pVal;
    }

    public void RevertLineShowSetting(E_SystemID systemId)
    {
        _lineShowSetting.RemoveSetting(systemId);
        pMapHelper?.pLineRoot.Active = _lineShowSetting.pVal;
    }

    public void SetAutoRequestSeverCampMember(E_SystemID systemId, bool enable) => _autoRequestServerSetting.AppendSetting(systemId, enable);
    public void RevertAutoRequestServerCampMmeber(E_SystemID systemId) => _autoRequestServerSetting.RemoveSetting(systemId);

    public void SetFarmMode(E_FarmMode mode)
    {
        if (GMVerboseLog.IsVerboseLog(E_SystemID.NWorld_Farm)) ZOLogger.Log(E_ZOLogType.NWorld, "verbose. farm mode: {0} -> {1}", pFarmMode, mode);
        pFarmMode = mode;
    }

    public void SetPlunderMode(E_PlunderMode mode) => pPlunderMode = mode;
    public void SetDebugMode(bool debug) => pMapHelper?.SetDebugMode(debug);

    /// <summary>For testers: makes the records of so many random buildings, as a long voyage would.</summary>
    public void CreateTempLine(int count)
    {
        if (pMapHelper is not { pData: var data }) return;
        var buildings = data.pConfig.GetCellConfigList().Where(static cell => cell.pCellID > 0);
        foreach (var cell in buildings.OrderBy(static _ => SharedRandom.Value).Take(count)) data.GetCellVoByCellCoord(cell.pPos.Cell);
        pMapHelper.UpdateMapForceRefresh();
    }
}
