using System.Numerics;
using static Yunfan.Game.LCDefines;
using static Yunfan.Game.LCGridRoadItem;

namespace Yunfan.Game;

/// <summary>Paints roads with one finger. The server hears of them when the player has confirmed them all.</summary>
public class LCModuleRoadEdit() : LCModule<LCModuleRoadEdit>(E_ModuleType.roadEdit, enabledByDefault: false)
{
    const int Removed = -1;

    readonly Dictionary<Vector2Int, int> _editRoadDataDic = [];
    readonly Dictionary<Vector2Int, LCGridRoadItem> _editRoadItemDic = [];
    MapDragCtrl _mapDragCtrl;
    E_EditRoadMode _editRoadMode;
    int _editRoadID;

    /// <summary>The changes so far: a kind of road, or -1 for one that goes.</summary>
    public IReadOnlyDictionary<Vector2Int, int> GetEditRoadDataDic() => _editRoadDataDic;
    /// <summary>A new road will lie there.</summary>
    public bool IsHasSomething(Vector2Int gridCoord) => _editRoadDataDic.GetValueOrDefault(gridCoord) > 0;

    public void SetEditRoadMode(E_EditRoadMode mode) => _editRoadMode = mode;
    public void SetEditRoadID(int id) => _editRoadID = id;

    public void SetMapDragCtrl(MapDragCtrl mapDragCtrl)
    {
        Unsubscribe();
        _mapDragCtrl = mapDragCtrl;
        mapDragCtrl.onPointDown += OnDragImpl;
        mapDragCtrl.onDrag += OnDragImpl;
        // A release carries the last movement.
        mapDragCtrl.onPointUp += OnDragImpl;
    }

    void Unsubscribe()
    {
        if (_mapDragCtrl is null) return;
        _mapDragCtrl.onPointDown -= OnDragImpl;
        _mapDragCtrl.onDrag -= OnDragImpl;
        _mapDragCtrl.onPointUp -= OnDragImpl;
        _mapDragCtrl = null;
    }

    public override void Release()
    {
        Unsubscribe();
        base.Release();
    }

    protected override bool NeedsRebuild() => false;

    protected override void UpdateEnableState()
    {
        ClearEditRoadCache();
        Sibling<LCModuleBuildingBasic>()?.ShowBuilding(!pIsEnable, null);
        LCModuleBasic[] others = [Sibling<LCModuleBuildingTouchCtrl>(), Sibling<LCModuleBuildingCreate>(), Sibling<LCModuleBeautyStoneBasic>(),
            Sibling<LCModuleCellGrid>()];
        foreach (var module in others)
            if (pIsEnable) module?.AppendEnableSetting(E_SystemID.LCModule_roadEdit, module is LCModuleCellGrid);
            else module?.RemoveEnableSetting(E_SystemID.LCModule_roadEdit);
        Sibling<LCModuleCellGrid>()?.TryShowGrid();
    }

    /// <summary>Forgets all changes.</summary>
    public void ClearEditRoadCache()
    {
        _editRoadDataDic.Clear();
        foreach (var piece in _editRoadItemDic.Values) piece.Release();
        _editRoadItemDic.Clear();
        Sibling<LCModuleCellGrid>()?.ResetSPGridShow();
        Sibling<LCModuleRoadBasic>()?.ResetAllRoadColor();
    }

    public override void Clear()
    {
        if (pCityCtrl) ClearEditRoadCache();
    }

    void OnDragImpl(PointerEvent e, bool handled, MapDragCtrl.E_HandlerResType type)
    {
        // A press beside the city moves the map, and so do two fingers.
        if (!pIsEnable || Pointer.TouchCount != 1 || _mapDragCtrl.GetIgnoreForceOneTouch()) return;
        // A quick finger leaves out no grid on its way.
        Vector2 to = _mapDragCtrl.ScreenToGround(e.Position), from = e.Dragging ? _mapDragCtrl.ScreenToGround(e.Position - e.Delta) : to;
        int steps = 1 + (int)(Vector2.Distance(from, to) / _cityVo.GetCellSize().Y * 8);
        for (int i = 1; i <= steps; i++)
            if (pCityCtrl.GetGridCoordByWorldPos(Vector2.Lerp(from, to, (float)i / steps)) is var at
                && _cityVo.GetGridType(at) is E_GridType.empty or E_GridType.road)
                Paint(at);
    }

    void Paint(Vector2Int at)
    {
        bool hasRoad = _cityVo.JustGetRoadID(at) > 0, changed = _editRoadDataDic.TryGetValue(at, out int pending);
        switch (_editRoadMode)
        {
            case E_EditRoadMode.setRoad when !hasRoad && _editRoadID > 0 && pending != _editRoadID:
                _editRoadDataDic[at] = _editRoadID;
                ShowPlanned(at);
                break;
            case E_EditRoadMode.destoryRoad when hasRoad && pending != Removed:
                _editRoadDataDic[at] = Removed;
                Sibling<LCModuleRoadBasic>()?.SetRoadColor(at, E_ColorMode.red);
                break;
            case E_EditRoadMode.destoryRoad when changed && !hasRoad:
            case E_EditRoadMode.revertRoad when changed:
                _editRoadDataDic.Remove(at);
                if (hasRoad) Sibling<LCModuleRoadBasic>()?.SetRoadColor(at, E_ColorMode.normal);
                else HidePlanned(at);
                break;
        }
    }

    void ShowPlanned(Vector2Int at)
    {
        if (!_editRoadItemDic.ContainsKey(at))
        {
            _editRoadItemDic[at] = Pool.GetGridRoadFromPool();
            Sibling<LCModuleCellGrid>()?.AppendSPGridShow(at, E_SPGridShowState.hide);
        }
        JoinPlanned();
    }

    void HidePlanned(Vector2Int at)
    {
        Sibling<LCModuleCellGrid>()?.AppendSPGridShow(at, E_SPGridShowState.normal);
        if (_editRoadItemDic.Remove(at, out var piece)) piece.Release();
        JoinPlanned();
    }

    /// <summary>Planned roads run on as they will when they are saved.</summary>
    void JoinPlanned()
    {
        foreach (var (at, piece) in _editRoadItemDic)
        {
            piece.SetSimpleData(_cityVo, at, _editRoadDataDic[at], RoadToCome);
            piece.SetColorMode(E_ColorMode.green);
        }
    }

    int RoadToCome(Vector2Int at) => _editRoadDataDic.TryGetValue(at, out int planned) ? planned : _cityVo.JustGetRoadID(at);
}
