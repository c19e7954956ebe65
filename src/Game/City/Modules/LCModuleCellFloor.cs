using System.Numerics;
using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>The floor: one tile for each open cell. It knows how far the city reaches.</summary>
public class LCModuleCellFloor() : LCModule<LCModuleCellFloor>(E_ModuleType.cellFloor)
{
    readonly List<LCCellFloorItem> _cellFloorList = [];
    Vector2 _minLocalPos, _maxLocalPos;
    bool measured;
    int _savedMapVersion;

    /// <summary>Tile i lies on cell i + 1.</summary>
    public IReadOnlyList<LCCellFloorItem> GetCellFloorList() => _cellFloorList;

    protected override void Rebuild()
    {
        measured = false;
        int before = _cellFloorList.Count;
        bool otherMap = _savedMapVersion != _cityVo.GetMapVersion();
        if (otherMap) Clear();
        _savedMapVersion = _cityVo.GetMapVersion();
        while (_cellFloorList.Count < _cityVo.pCellNum)
        {
            var coord = _cityVo.GetCellCoordByCellID(_cellFloorList.Count + 1);
            var tile = Pool.GetCellFloorFromPool();
            tile.SetData(_cityVo.pBasicSortingOrder, coord, _cityVo.GetCellSize());
            tile.LocalPos = SeaGridHelper.CellCoordToLocalPosXY(tile.pCellSize, coord);
            pCityCtrl.AddCityCellFloorLocalPos(tile.LocalPos);
            _cellFloorList.Add(tile);
        }
        while (_cellFloorList.Count > _cityVo.pCellNum) RemoveLast();
        if (otherMap || _cellFloorList.Count != before) pDataCtrlVersion++;
    }

    void RemoveLast()
    {
        var tile = _cellFloorList[^1];
        _cellFloorList.RemoveAt(_cellFloorList.Count - 1);
        pCityCtrl.RemoveCityCellFloorLocalPos(tile.LocalPos);
        tile.Release();
    }

    public override void Clear()
    {
        while (_cellFloorList.Count > 0) RemoveLast();
        measured = false;
    }

    // ---- How far it reaches ----

    public Vector2 GetMinLocalPos() => Measured()._minLocalPos;
    public Vector2 GetMaxLocalPos() => Measured()._maxLocalPos;

    /// <summary>(Left, right, bottom, top) around its middle.</summary>
    public Vector4 GetLocalPosRange()
    {
        var half = (GetMaxLocalPos() - _minLocalPos) / 2;
        return new(-half.X, half.X, -half.Y, half.Y);
    }

    public float GetDiagonalLen() => (GetMaxLocalPos() - _minLocalPos).Length() / 2;

    LCModuleCellFloor Measured()
    {
        if (measured) return this;
        measured = true;
        (_minLocalPos, _maxLocalPos) = _cellFloorList.Count == 0 ? (Vector2.Zero, Vector2.Zero) : (new(float.MaxValue), new(float.MinValue));
        foreach (var tile in _cellFloorList)
            (_minLocalPos, _maxLocalPos) = (Vector2.Min(_minLocalPos, tile.LocalPos), Vector2.Max(_maxLocalPos, tile.LocalPos));
        (_minLocalPos, _maxLocalPos) = (_minLocalPos - _cityVo.GetCellSize(), _maxLocalPos + _cityVo.GetCellSize());
        return this;
    }

    public override string GetDebugInfo() => $"minLocalPos: {GetMinLocalPos()}\nmaxLocalPos: {GetMaxLocalPos()}\nlocalPosRange: {GetLocalPosRange()}";
}
