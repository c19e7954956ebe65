using System.Numerics;

namespace Yunfan.Game;

/// <summary>A map as its author made it: loaded once and shared. Only an editor changes it.</summary>
public abstract class MapConfig<TCell> where TCell : MapCell, new()
{
    readonly List<FloorRangeData> _floorRangeDataList;
    readonly MapPosSet<TCell> _cellDataSet = new();

    public string pName { get; }
    public Vector2 pCellSize, pCellRange;
    public Vector2Int pCameraRangePoint1, pCameraRangePoint2;

    /// <summary>Of two cells on one place the first stays.</summary>
    protected MapConfig(string name, MapAsset asset)
    {
        (pName, pCellSize, pCellRange) = (name, new(asset.cellSize), new(asset.cellRange));
        (pCameraRangePoint1, pCameraRangePoint2) = (MapAsset.PairAt(asset.cameraRangePoint1), MapAsset.PairAt(asset.cameraRangePoint2));
        _floorRangeDataList = [.. asset.floorRanges.Select(FloorRangeData.From)];
        foreach (var numbers in asset.cells)
            Add(new()
            {
                pPos = new(MapAsset.PairAt(numbers)), pCellType = numbers.ElementAtOrDefault(2), pCellSubType = numbers.ElementAtOrDefault(3),
                pCellID = numbers.ElementAtOrDefault(4), pExtra = numbers.ElementAtOrDefault(5),
            });
    }

    /// <summary>Where the camera may go, in rect coordinates.</summary>
    public GridBox CameraRange =>
        GridBox.Between(SeaGridHelper.CellToRectCoord(pCameraRangePoint1), SeaGridHelper.CellToRectCoord(pCameraRangePoint2));

    public TCell GetCellConfigVo(MapPos pos) => _cellDataSet.TryGetValue(pos, out var cell) ? cell : null;
    public IReadOnlyList<TCell> GetCellConfigList() => _cellDataSet.ToList();

    /// <summary>Later ranges cover earlier ones. Null outside all of them.</summary>
    public FloorRangeData GetRangeDataByFloorRange(Vector2Int rect)
    {
        for (int i = _floorRangeDataList.Count - 1; i >= 0; i--)
            if (_floorRangeDataList[i].Covers(rect)) return _floorRangeDataList[i];
        return null;
    }

    public int GetFloorRangeCount() => _floorRangeDataList.Count;
    public FloorRangeData GetFloorRangeData(int index) => _floorRangeDataList.ElementAtOrDefault(index);

    // ---- Editing: what names a taken place or a range that does not exist is ignored ----

    void Add(TCell cell) => _cellDataSet.Add(cell.pPos, cell);
    public void AddCell(MapPos pos, int cellType, int cellID) => Add(new() { pPos = pos, pCellType = cellType, pCellID = cellID });
    public void RemoveCell(MapPos pos) => _cellDataSet.Remove(pos);

    public TCell GetOrAddCell(int x, int y)
    {
        AddCell(new(x, y), 0, 0);
        return GetCellConfigVo(new(x, y));
    }

    public void AddFloorRangeData() => _floorRangeDataList.Add(new());
    public void RemoveFloorRangeData(int index) => _floorRangeDataList.Remove(GetFloorRangeData(index));

    public void SortFloorRangeData(int index, bool bUp)
    {
        int first = bUp ? index - 1 : index;
        if (first >= 0 && first + 1 < _floorRangeDataList.Count) _floorRangeDataList.Reverse(first, 2);
    }

    public void RefreshCameraRangeByFloorRange()
    {
        var box = _floorRangeDataList.Select(static range => range.CheckMaxRange()).DefaultIfEmpty().Aggregate(static (a, b) => a.With(b));
        (pCameraRangePoint1, pCameraRangePoint2) = (SeaGridHelper.RectToCellCoord(box.Min), SeaGridHelper.RectToCellCoord(box.Max));
    }

    /// <summary>Replaces all cells by random ones that fill about this share of a range.</summary>
    public void CreateTestData(int rangeIndex, int idMin, int idMax, float percent)
    {
        if (GetFloorRangeData(rangeIndex) is not { } range) return;
        _cellDataSet.Clear();
        var (min, max) = range.Box;
        int attempts = (int)((max.x - min.x + 1) * (max.y - min.y + 1) * percent);
        for (int i = 0; i < attempts; i++)
        {
            var point = new Vector2Int(SharedRandom.Range(min.x, max.x), SharedRandom.Range(min.y, max.y));
            AddCell(range.pRangeType == E_FloorRangeType.rect ? MapPos.FromRectCoord(point) : new(point), 0, SharedRandom.Range(idMin, idMax));
        }
    }

    public virtual void ToSo(MapAsset asset)
    {
        (asset.cellSize, asset.cellRange) = ([pCellSize.X, pCellSize.Y], [pCellRange.X, pCellRange.Y]);
        asset.cameraRangePoint1 = [pCameraRangePoint1.x, pCameraRangePoint1.y];
        asset.cameraRangePoint2 = [pCameraRangePoint2.x, pCameraRangePoint2.y];
        asset.floorRanges = [.. _floorRangeDataList.Select(static range => range.ToNumbers())];
        asset.cells = [.. GetCellConfigList().Select(static cell => cell.ToNumbers())];
    }
}

/// <summary>The settings that both maps have in their XML files.</summary>
public class MapXml : XmlBasicConfigVo
{
    [XmlValue("Basic/ResID/cellItem")] public int pCellItemResID;
    [XmlValue("Sort/Cell")] public readonly SortCellInfo pSortCellInfo = new();
    [XmlValue("Camera/Scale")] public readonly CameraScaleInfo pCameraScaleInfo = new();
    [XmlValue("Camera/Move/speed")] public int pCameraMoveSpeed;

    public class SortCellInfo
    {
        [XmlValue("floor")] public int pFloor;
        [XmlValue("building")] public int pBuilding;
        [XmlValue("fight")] public int pFight;
        [XmlValue("ui")] public int pUI;
        [XmlValue("mist")] public int pMist;
    }

    public class CameraScaleInfo
    {
        [XmlValue("min")] public int pMin;
        [XmlValue("max")] public int pMax;
        [XmlValue("defaultScale")] public int pDefaultScale;
        [XmlValue("farmScale")] public int pFarmScale;
        [XmlValue("farmScaleTime")] public float pFarmScaleTime;
    }
}
