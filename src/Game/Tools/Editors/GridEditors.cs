namespace Yunfan.Game;

public partial class SCEditorCtrl : GridEditorCtrl<SCCellConfigVo>
{
    public override string GameMapName => SCDefines.WORLD_MAP_NAME;
    protected override string Folder => DATA_PATH;
    protected override string[] TypeNames => SCDefines.MAP_CELL_TYPE_NAME_LIST;

    protected override Dictionary<int, (string Name, int ResID)> Points =>
        field ??= TableDataManager.GetAll<TableSCPoint>().ToDictionary(static row => row.id, static row => (row.name, row.resId));

    protected override MapConfig<SCCellConfigVo> Read(string source, string name) => LoadMap(name, MapFiles.Read<MapAsset>(Folder, source));
    protected override void GiveToGame(MapConfig<SCCellConfigVo> map) => SCConfig.Instance.pWorldMapConfig = (SCMapConfigVo)map;

    // A decoration is a cell of its own, and has a row in the point table.
    const int Decoration = (int)SCDefines.E_MapCellType.decorate;

    protected override IEnumerable<int> UsualDecorations => Enumerable.Range(1, 999).Where(id => Points.ContainsKey(PointOf(id)));
    static int PointOf(int decoration) => WorldRules.PointId(Decoration, 0, decoration);

    public override Sprite GetDecorationSprite(int id) => PictureOf(Points.GetValueOrDefault(PointOf(id)).ResID);
    public override void Decorate(SCCellConfigVo cell, int id) => (cell.pCellType, cell.pCellSubType, cell.pCellID) = (Decoration, 0, id);
}

public partial class NWEditorCtrl : GridEditorCtrl<NWCellConfigVo>
{
    public override string GameMapName => NWDefines.WORLD_MAP_NAME;
    protected override string Folder => DATA_PATH;
    protected override string[] TypeNames => NWDefines.MAP_CELL_TYPE_NAME_LIST;

    NWMapConfigVo World => (NWMapConfigVo)pData;

    protected override Dictionary<int, (string Name, int ResID)> Points =>
        field ??= TableDataManager.GetAll<TableNWPoint>().ToDictionary(static row => row.id, static row => (row.name, row.resID));

    protected override IEnumerable<(string, object)> OwnFields
    {
        get
        {
            var asset = new NWMapSo();
            pData.ToSo(asset);
            yield return ("homeIslandCellSize", asset.homeIslandCellSize);
            yield return ("homeIslandCellCenterOffset", asset.homeIslandCellCenterOffset);
            yield return ("homeIslandCells", asset.homeIslandCells);
        }
    }

    protected override MapConfig<NWCellConfigVo> Read(string source, string name) => LoadMap(name, MapFiles.Read<NWMapSo>(Folder, source));
    protected override void GiveToGame(MapConfig<NWCellConfigVo> map) => NWConfig.Instance.pWorldMapConfig = (NWMapConfigVo)map;
    protected override string Describe(NWCellConfigVo cell) => $"{base.Describe(cell)},{cell.pCellBeautyData}";

    protected override Sprite OwnPictureOf(NWCellConfigVo cell) => cell is { pCellType: (int)NWDefines.E_MapCellType.campBuilding, pCellID: > 0 }
        ? WorldPictures.City(TableDataManager.GetAll<TableRoleCityAppearance>()[0])
        : GetDecorationSprite(cell.pCellBeautyData);

    // A decoration is a reef in the water of any cell.
    protected override IEnumerable<int> UsualDecorations => Enumerable.Range(1, WorldPictures.Reefs);

    public override Sprite GetDecorationSprite(int id) => id is >= 1 and <= WorldPictures.Reefs ? WorldPictures.Reef(id) : null;
    public override void Decorate(NWCellConfigVo cell, int id) => cell.pExtra = id;

    /// <summary>Shows how much room a home with so many plots takes on a cell. It is not saved.</summary>
    public void SetIslandCellCount(Vector2Int coord, int count)
    {
        var (plots, size) = (World.pHomeIslandCellPosList, World.pHomeIslandCellSize * Canvas.CellSize / World.pCellSize);
        ShowCell(coord)._homeIsland.ShowCopies<Image>(Math.Clamp(count, 0, plots.Count), (plot, i) =>
            (plot.Box.Size, plot.Box.AnchoredPosition) = (size, SeaGridHelper.CellCoordToLocalPosXY(size, plots[i])));
    }
}

public class SCEditorUI : GridEditorUI<SCEditorCtrl, SCCellConfigVo>;

public class NWEditorUI : GridEditorUI<NWEditorCtrl, NWCellConfigVo>
{
    public override void OnShow(object[] args)
    {
        base.OnShow(args);
        view.inputPlots.TakeNumber(count => Editor.SetIslandCellCount(view.canvas.Selected, (int)count));
    }
}
