using System.Numerics;

namespace Yunfan.Game;

/// <summary>A cell of a map that is being shown.</summary>
public class MapCellVo
{
    /// <summary>Null for a cell that has its kind from a floor range.</summary>
    public MapCell pConfig { get; private set; }
    public Vector2Int pCellCoord { get; private set; }
    public Vector2 pLocalPos { get; private set; }
    public int pCellType { get; private set; }
    public int pCellSubType { get; private set; }
    public int pCellID => pConfig?.pCellID ?? 0;

    /// <summary>The id of its row in the map's point table.</summary>
    public int pWorldPos => WorldRules.PointId(pCellType, pCellSubType, pCellID);

    /// <summary>What shows it now; null outside the view, and for a cell with nothing to show.</summary>
    public MapCellItem pCellItem { get; internal set; }

    public virtual bool IsNeedDraw() => true;

    internal void FullData(Vector2Int cell, Vector2 cellSize, MapCell config, FloorRangeData range)
    {
        (pConfig, pCellCoord, pLocalPos) = (config, cell, SeaGridHelper.CellCoordToLocalPosXY(cellSize, cell));
        (pCellType, pCellSubType) = config != null ? (config.pCellType, config.pCellSubType) : (range?.pCellType ?? 0, range?.pCellSubType ?? 0);
    }
}

/// <summary>The cells of a shown map. Each is made when it is first asked for, and every place has one.</summary>
public class MapData<TCell, TVo>(MapConfig<TCell> config) where TCell : MapCell, new() where TVo : MapCellVo, new()
{
    readonly MapPosSet<TVo> _dataSet = new();

    public MapConfig<TCell> pConfig => config;

    /// <summary>Those made so far.</summary>
    public IReadOnlyList<TVo> Cells => _dataSet.ToList();

    public TVo GetCellVoByRectCoord(Vector2Int rect) => GetCellVoByCellCoord(SeaGridHelper.RectToCellCoord(rect));

    public TVo GetCellVoByCellCoord(Vector2Int cell)
    {
        var pos = new MapPos(cell);
        if (_dataSet.TryGetValue(pos, out var vo)) return vo;
        vo = new();
        vo.FullData(cell, config.pCellSize, config.GetCellConfigVo(pos), config.GetRangeDataByFloorRange(pos.GetRectCoord()));
        _dataSet.Add(pos, vo);
        return vo;
    }
}
