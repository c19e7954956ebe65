using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>The shore: a piece on every cell of water beside the city.</summary>
public class LCModuleCellBorder() : LCModule<LCModuleCellBorder>(E_ModuleType.cellBorder)
{
    readonly Dictionary<Vector2Int, LCCellBorderItem> _borderItemDic = [];
    readonly TileGridHelper _gridHelper = new();
    (int Map, int Grids) built = (-1, 0);

    public IReadOnlyDictionary<Vector2Int, LCCellBorderItem> GetBorderItemDic() => _borderItemDic;
    public TileGridHelper GetTileGridHelper() => _gridHelper;

    protected override void Rebuild()
    {
        if (built == (_cityVo.GetMapVersion(), _cityVo.pGridNum)) return;
        Clear();
        built = (_cityVo.GetMapVersion(), _cityVo.pGridNum);
        _gridHelper.SetData(Enumerable.Range(1, _cityVo.pCellNum).Select(_cityVo.GetCellCoordByCellID));
        foreach (var (coord, shape) in _gridHelper.pBorderDic)
        {
            var piece = Pool.GetCellBorderFromPool();
            piece.SetData(_cityVo.pBasicSortingOrder, coord, _cityVo.GetCellSize(), shape);
            piece.LocalPos = SeaGridHelper.CellCoordToLocalPosXY(piece.pCellSize, coord);
            _borderItemDic.Add(coord, piece);
        }
        pDataCtrlVersion++;
    }

    public override void Clear()
    {
        built = (-1, 0);
        foreach (var piece in _borderItemDic.Values) piece.Release();
        _borderItemDic.Clear();
    }
}
