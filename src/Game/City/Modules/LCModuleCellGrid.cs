using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>The grid that shows while buildings are placed and roads are laid: every open grid with what lies on it.</summary>
public class LCModuleCellGrid() : LCModule<LCModuleCellGrid>(E_ModuleType.cellGrid, enabledByDefault: false)
{
    readonly Dictionary<Vector2Int, LCCellGridItem> _gridItemDic = [];
    readonly List<LCCellGridItem> _curSPShowGridItemList = [];
    long _cellFloorVersion;

    protected override bool NeedsRebuild() => true;
    protected override bool ClearsOwnFlag => pIsEnable;
    protected override void Rebuild() => TryShowGrid();

    protected override void UpdateEnableState()
    {
        if (pIsEnable) return;
        foreach (var grid in _gridItemDic.Values) grid.SetNeedShow(false);
    }

    /// <summary>Makes the grids that the floor has, once for each floor.</summary>
    void TryRefreshGrid()
    {
        if (Sibling<LCModuleCellFloor>() is not { } floor || _cellFloorVersion == floor.pDataCtrlVersion) return;
        Clear();
        _cellFloorVersion = floor.pDataCtrlVersion;
        foreach (var tile in floor.GetCellFloorList())
            for (var place = E_GridPosInCell.BEGIN; place < E_GridPosInCell.COUNT; place++)
            {
                var coord = LCHelper.CellCoordToGridCoord(tile.pCellCoord, place);
                if (_cityVo.GetGridType(coord) == E_GridType.none) continue;
                (_gridItemDic[coord] = Pool.GetCellGridItemFromPool()).SetData(_cityVo.pBasicSortingOrder, _cityVo, coord);
            }
    }

    public void TryShowGrid()
    {
        if (!pIsEnable) return;
        TryRefreshGrid();
        _curSPShowGridItemList.Clear();
        bool roads = Sibling<LCModuleRoadBasic>() is { pIsEnable: true };
        var buildings = Sibling<LCModuleBuildingBasic>();
        var painter = Sibling<LCModuleRoadEdit>() is { pIsEnable: true } edit ? edit : null;
        var moved = Sibling<LCModuleBuildingCreate>() is { } create && create.GetEditMode() == E_BuildingEditMode.buildingMove
            ? create.GetCurEditBuildingVo() : null;
        foreach (var (coord, grid) in _gridItemDic)
        {
            grid.SetGridType(_cityVo.GetGridType(coord));
            bool show = grid.GetGridType() switch
            {
                E_GridType.road => !roads,
                E_GridType.building => buildings?.GetBuildingItemByGridCoord(coord) is not { pIsActive: true },
                _ => true,
            };
            if (moved != null && _cityVo.GetBuidlingVoByGridCoord(coord) == moved) grid.SetMoveBuildingOri(true);
            grid.SetNeedShow(show);
            if (painter?.IsHasSomething(coord) == true) AppendSPGridShow(coord, E_SPGridShowState.hide);
        }
        EventManager.TriggerEvent(EventName.EVENT_LAKECITY_CELL_GRID_UPDATE);
    }

    // ---- Marks for a while ----

    /// <summary>False where there is no grid.</summary>
    public bool AppendSPGridShow(Vector2Int gridCoord, E_SPGridShowState state)
    {
        if (!_gridItemDic.TryGetValue(gridCoord, out var grid)) return false;
        grid.SetSPGridShow(true, state);
        _curSPShowGridItemList.Add(grid);
        return true;
    }

    public void ResetSPGridShow()
    {
        foreach (var grid in _curSPShowGridItemList) grid.SetSPGridShow(false, E_SPGridShowState.normal);
        _curSPShowGridItemList.Clear();
    }

    public override void Clear()
    {
        _cellFloorVersion = 0;
        _curSPShowGridItemList.Clear();
        foreach (var grid in _gridItemDic.Values) grid.Release();
        _gridItemDic.Clear();
    }
}
