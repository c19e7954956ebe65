using System.Numerics;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>Another island at sea: its cells, the shore around them, and the monster who keeps it.</summary>
public class LCModuleSeaNPCIsland() : LCModule<LCModuleSeaNPCIsland>(E_ModuleType.seaNPCIsland)
{
    readonly List<SeaIslandCellItem> _cellItemList = [];
    readonly List<LCCellBorderItem> _shoreList = [];
    readonly TileGridHelper _gridHelper = new();
    IslandKeeper _keeper;
    Vector2 _halfSize;

    static Vector2 CellSize => SeaConfig.Basic.pNPCIslandInfo.pBasicInfo.pCellSize;

    public IReadOnlyList<SeaIslandCellItem> GetCellItemList() => _cellItemList;
    public IReadOnlyList<LCCellBorderItem> GetShoreList() => _shoreList;

    /// <summary>(Left, right, bottom, top) around its middle.</summary>
    public Vector4 GetLocalPosRange() => new(-_halfSize.X, _halfSize.X, -_halfSize.Y, _halfSize.Y);

    protected override void Rebuild()
    {
        if (_cityVo.pSeaIslandVo is not { } island) return;
        Clear();
        pDataCtrlVersion++;
        pCityCtrl.SetLocalPos(island.pExpectLocalPos);
        _halfSize = island.pExpectSize / 2;
        LayCells(island);
        LayShore(island);
        pCityCtrl.AdjustCenter();
    }

    void LayCells(SeaIslandVo island)
    {
        var keeperCell = MiddleCell(island);
        foreach (var (coord, cell) in island.pCellDic)
        {
            var item = Pool.GetSeaIslandCellItemFromPool();
            item.Node.Name = $"cell_{coord.x},{coord.y}";
            item.LocalPos = SeaGridHelper.CellCoordToLocalPosXY(CellSize, coord);
            // Nothing may stand where it would hide the keeper.
            item.SetData(_cityVo, island, cell, bare: coord == keeperCell || coord == keeperCell - new Vector2Int(1, 1));
            pCityCtrl.AddCityCellFloorLocalPos(item.LocalPos);
            _cellItemList.Add(item);
        }
        if (_cellItemList.Find(item => item.pCellCoord == keeperCell) is not { } seat) return;
        _keeper = Pool.GetMiscObjFromPool<IslandKeeper>(SeaConfig.Basic.pResourcesInfo.pIslandKeeper);
        _keeper.Show(island, seat.LocalPos, _cellItemList.Min(static item => item.LocalPos.Y));
    }

    static Vector2Int MiddleCell(SeaIslandVo island)
    {
        Vector2 middle = default;
        foreach (var coord in island.pCellDic.Keys) middle += (Vector2)coord / island.pCellDic.Count;
        return island.pCellDic.Keys.DefaultIfEmpty().MinBy(coord => Vector2.DistanceSquared(coord, middle));
    }

    void LayShore(SeaIslandVo island)
    {
        _gridHelper.SetData(island.pCellDic.Keys);
        foreach (var (coord, shape) in _gridHelper.pBorderDic)
        {
            var piece = Pool.GetCellBorderFromPool();
            piece.SetData(_cityVo.pBasicSortingOrder, coord, CellSize, shape, island.pLandID);
            piece.LocalPos = SeaGridHelper.CellCoordToLocalPosXY(CellSize, coord);
            _shoreList.Add(piece);
        }
    }

    /// <summary>The island bursts: its shore is gone at once, its keeper falls, and only the cells are left to fly.</summary>
    public void Break()
    {
        ClearShore();
        if (_keeper) _keeper.Fall();
    }

    void ClearShore()
    {
        foreach (var piece in _shoreList) piece.Release();
        _shoreList.Clear();
    }

    public override void Clear()
    {
        ClearShore();
        foreach (var item in _cellItemList) item.Release();
        _cellItemList.Clear();
        pCityCtrl.ClearCityCellFloorLocalPos();
        if (_keeper) Pool.SaveObjToPool(_keeper.Hide());
        _keeper = null;
    }
}
