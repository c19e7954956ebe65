using System.Collections;

namespace Yunfan.Game;

/// <summary>A sub type of cells as the editor offers it. Its resource is the picture of a cell that has no row of its own.</summary>
public sealed record EditorClassifySubTypeVo(int Id, string Name, int ResID);

public sealed record EditorClassifyTypeVo(string Name, List<EditorClassifySubTypeVo> SubTypes);

/// <summary>A cell in the editor of the world or the chapters.</summary>
public sealed class EditorCellCtrl : Component
{
    public Image _spriteFloor, _spriteBuilding;
    public Label _textMesh;

    /// <summary>Its first child is the template of a home's plots.</summary>
    public Node _homeIsland;

    public void Show(string text, Color color, bool hasFloor, Sprite building)
    {
        (_textMesh.Text, _textMesh.Color, _spriteFloor.Node.Active) = (text, color, hasFloor);
        (_spriteBuilding.Sprite, _spriteBuilding.Node.Active) = (building, building != null);
    }
}

/// <summary>
/// What the editors of the world and of the chapters share: one map in work, a node for each of its cells, the search, and the floor ranges.
/// </summary>
public abstract class GridEditorCtrl<TCell> where TCell : MapCell, new()
{
    readonly Dictionary<Vector2Int, EditorCellCtrl> _cellSet = [];
    readonly Dictionary<int, Sprite> pictures = [];
    Routine createAll;

    public EditorCanvas Canvas { get; init; }
    public MapConfig<TCell> pData { get; private set; }

    /// <summary>From 0 to 1 while all cells are being made, and -1 otherwise.</summary>
    public float pCreateAllCellProgress { get; private set; } = -1;

    /// <summary>By cell type: the sub types that the map's point table has rows of.</summary>
    public List<EditorClassifyTypeVo> _classifyList =>
        field ??= [.. TypeNames.Select((name, type) => new EditorClassifyTypeVo(name, SubTypesOf(type)))];

    public EditorDecorations Decorations => field ??= new($"editorDecorations_{GameMapName}", UsualDecorations);

    // ---- What the two maps have of their own ----

    public abstract string GameMapName { get; }
    protected abstract string Folder { get; }
    protected abstract string[] TypeNames { get; }

    /// <summary>The rows of its point table, by the id that a cell's type, sub type and id make.</summary>
    protected abstract Dictionary<int, (string Name, int ResID)> Points { get; }

    /// <summary>Null for a map that does not exist yet.</summary>
    protected abstract MapConfig<TCell> Read(string source, string name);

    /// <summary>The fields of its file besides those of every map.</summary>
    protected virtual IEnumerable<(string, object)> OwnFields => [];

    protected abstract void GiveToGame(MapConfig<TCell> map);
    protected virtual string Describe(TCell cell) => $"{cell.pCellSubType},{cell.pCellID}";

    /// <summary>For a cell whose kind has no resource.</summary>
    protected virtual Sprite OwnPictureOf(TCell cell) => null;

    protected abstract IEnumerable<int> UsualDecorations { get; }

    /// <summary>Null for an id that the game has no picture for.</summary>
    public abstract Sprite GetDecorationSprite(int id);

    public abstract void Decorate(TCell cell, int id);

    // ---- Files ----

    /// <summary>A name that no map has yet begins with the measures and ranges of the game's map, and without cells.</summary>
    public void LoadSo(string name)
    {
        pData = Read(name, name) ?? CreateSo(name);
        CreateWorld();
    }

    MapConfig<TCell> CreateSo(string name)
    {
        var map = Read(GameMapName, name) ?? throw new IOException($"找不到地图{GameMapName}");
        foreach (var cell in map.GetCellConfigList().ToArray()) map.RemoveCell(cell.pPos);
        return map;
    }

    /// <summary>The running game takes its own map at once, and shows it when it next builds that scene.</summary>
    public void SaveSo(string name)
    {
        var asset = new MapAsset();
        pData.ToSo(asset);
        MapFiles.Write(Folder, name,
        [
            ("cellSize", asset.cellSize), ("cellRange", asset.cellRange), ("cameraRangePoint1", asset.cameraRangePoint1),
            ("cameraRangePoint2", asset.cameraRangePoint2), ("floorRanges", asset.floorRanges), .. OwnFields, ("cells", asset.cells),
        ]);
        if (name == GameMapName) GiveToGame(Read(name, name));
    }

    // ---- Cells ----

    /// <summary>Shows the cells that have a record, and no others.</summary>
    public void CreateWorld()
    {
        createAll?.Stop();
        pCreateAllCellProgress = -1;
        Canvas.cells.DestroyChildren();
        _cellSet.Clear();
        foreach (var cell in pData.GetCellConfigList()) ShowCell(cell.pPos.Cell);
    }

    /// <summary>Shows every cell that the camera can reach, a column a frame.</summary>
    public void CreateAllCell()
    {
        createAll?.Stop();
        createAll = Canvas.StartRoutine(Columns());

        IEnumerator Columns()
        {
            var box = pData.CameraRange;
            foreach (var column in box.Points().Where(SeaGridHelper.IsValidRectCoord).GroupBy(static rect => rect.x))
            {
                foreach (var rect in column) ShowCell(SeaGridHelper.RectToCellCoord(rect));
                pCreateAllCellProgress = (column.Key - box.Min.x + 1f) / (box.Max.x - box.Min.x + 1);
                yield return null;
            }
            pCreateAllCellProgress = -1;
        }
    }

    /// <summary>Shows the records and the cells of all floor ranges.</summary>
    public void RefreshRangeCell()
    {
        CreateWorld();
        foreach (var range in Enumerable.Range(0, pData.GetFloorRangeCount()).Select(pData.GetFloorRangeData))
            foreach (var rect in range.CheckMaxRange().Points().Where(SeaGridHelper.IsValidRectCoord).Where(range.Covers))
                ShowCell(SeaGridHelper.RectToCellCoord(rect));
    }

    /// <summary>Makes the cell's node if it has none, and shows what the map has there now.</summary>
    public EditorCellCtrl ShowCell(Vector2Int coord)
    {
        if (!_cellSet.TryGetValue(coord, out var shown)) shown = _cellSet[coord] = Canvas.Add<EditorCellCtrl>(nameof(EditorCellCtrl), coord);
        var place = $"{coord.x}, {coord.y}";
        if (pData.GetCellConfigVo(new(coord)) is { } cell)
            shown.Show($"{place} ({cell.pCellType})\n{Describe(cell)}", Color.White, cell.pExtra >= 0, BuildingOf(cell) ?? OwnPictureOf(cell));
        else if (pData.GetRangeDataByFloorRange(SeaGridHelper.CellToRectCoord(coord)) is { } range)
            shown.Show($"{place} ({range.pCellType})\n{range.pCellSubType}", UIColors.GainLight, hasFloor: false, null);
        else shown.Show(place, Color.White, hasFloor: false, null);
        return shown;
    }

    Sprite BuildingOf(TCell cell)
    {
        int own = Points.GetValueOrDefault(cell.GetCombineExportID()).ResID;
        int resID = own > 0 ? own : SubTypes(cell.pCellType).Find(kind => kind.Id == cell.pCellSubType)?.ResID ?? 0;
        return cell.pCellID < 1 ? null : PictureOf(resID);
    }

    /// <summary>The topmost picture of a thing on the map: a chapter's route lies below its island.</summary>
    protected Sprite PictureOf(int resID)
    {
        if (resID < 1) return null;
        if (pictures.TryGetValue(resID, out var picture)) return picture;
        new AssetPoolHelper().GetObjFromPool(resID, null, null, out Node thing);
        pictures[resID] = thing?.GetAllInChildren<SpriteRenderer>(inactive: true).LastOrDefault()?.Sprite;
        thing?.Destroy();
        return pictures[resID];
    }

    // ---- Kinds and the search ----

    List<EditorClassifySubTypeVo> SubTypesOf(int type) =>
    [
        .. Points.Where(point => point.Key / 100_000 == type).GroupBy(static point => point.Key / 1000 % 100, static point => point.Value)
            .OrderBy(static kind => kind.Key).Select(static kind => new EditorClassifySubTypeVo(kind.Key, NameOf(kind), kind.First().ResID))
            .DefaultIfEmpty(new(0, "", 0)),
    ];

    static string NameOf(IEnumerable<(string Name, int ResID)> kind) =>
        kind.First().Name + (kind.DistinctBy(static point => point.Name).Count() > 1 ? "等" : "");

    /// <summary>Empty for a type that the map does not know.</summary>
    public List<EditorClassifySubTypeVo> SubTypes(int type) => _classifyList.ElementAtOrDefault(type)?.SubTypes ?? [];

    /// <summary>In the order of their ids. A type or sub type below 0 finds the cells whose type or sub type is unknown.</summary>
    public List<TCell> SearchByCellTypeSubTypeAndID(int type, int subType, int minID, int maxID)
    {
        bool IsOfKind(TCell cell) => type < 0 ? (uint)cell.pCellType >= TypeNames.Length
            : cell.pCellType == type && (subType < 0 ? !SubTypes(type).Exists(kind => kind.Id == cell.pCellSubType) : cell.pCellSubType == subType);

        return [.. pData.GetCellConfigList().Where(cell => IsOfKind(cell) && cell.pCellID >= minID && cell.pCellID <= maxID)
            .OrderBy(static cell => cell.pCellID)];
    }

    /// <summary>Cells whose id lies outside the range, or is taken by an earlier one, get the lowest free ids from its beginning on.</summary>
    public void AutoResetIDFromSearchRet(List<TCell> found, int minID, int maxID)
    {
        HashSet<int> used = [];
        List<TCell> queued = [];
        foreach (var cell in found)
            if (cell.pCellID < minID || cell.pCellID > maxID || !used.Add(cell.pCellID)) queued.Add(cell);
        int next = minID;
        foreach (var cell in queued)
        {
            while (!used.Add(next)) next++;
            cell.pCellID = next;
            ShowCell(cell.pPos.Cell);
        }
        found.Sort(static (a, b) => a.pCellID.CompareTo(b.pCellID));
    }
}
