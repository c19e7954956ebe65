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
    protected override Sprite DecorationOf(NWCellConfigVo cell) => cell.pCellBeautyData > 0 ? WorldPictures.Reef(cell.pCellBeautyData) : null;

    /// <summary>Shows how much room a home with so many plots takes on a cell. It is not saved.</summary>
    public void SetIslandCellCount(Vector2Int coord, int count)
    {
        var (plots, size) = (World.pHomeIslandCellPosList, World.pHomeIslandCellSize * EditorCanvas.CellSize / World.pCellSize);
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
