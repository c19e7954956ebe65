using System.Numerics;

namespace Yunfan.Game;

/// <summary>The world map's file: besides the map, the small grid of a home's farm.</summary>
public class NWMapSo : MapAsset
{
    public float[] homeIslandCellSize = [0, 0];
    public float homeIslandCellCenterOffset;

    /// <summary>The plots, in the order in which a farm gets them.</summary>
    public int[][] homeIslandCells = [];
}

public class NWMapConfigVo(string name, NWMapSo asset) : MapConfig<NWCellConfigVo>(name, asset)
{
    public Vector2 pHomeIslandCellSize { get; } = new(asset.homeIslandCellSize);
    public float pHomeIslandCellCenterOffset { get; } = asset.homeIslandCellCenterOffset;
    public List<Vector2Int> pHomeIslandCellPosList { get; } = [.. asset.homeIslandCells.Select(static pair => MapAsset.PairAt(pair))];

    public override void ToSo(MapAsset asset)
    {
        base.ToSo(asset);
        if (asset is not NWMapSo world) return;
        world.homeIslandCellSize = [pHomeIslandCellSize.X, pHomeIslandCellSize.Y];
        world.homeIslandCellCenterOffset = pHomeIslandCellCenterOffset;
        world.homeIslandCells = [.. pHomeIslandCellPosList.Select(static cell => new[] { cell.x, cell.y })];
    }
}

public class NWCellConfigVo : MapCell
{
    TableNWTradeWarInfo _tableNWTradeWarInfo;
    TableNWTeamBossInfo _tableNWTeamBossInfo;

    /// <summary>Which picture lies on the water here; below 0 for none.</summary>
    public int pCellBeautyData => pExtra;

    public TableNWTradeWarInfo GetNWTradeWarInfo() =>
        _tableNWTradeWarInfo ??= TableDataManager.GetAll<TableNWTradeWarInfo>().Find(row => row.pointId == GetCombineExportID());

    public TableNWTeamBossInfo GetNWTeamBossInfo() =>
        _tableNWTeamBossInfo ??= TableDataManager.GetAll<TableNWTeamBossInfo>().Find(row => row.pointId == GetCombineExportID());
}

/// <summary>Loads world maps. Each call reads the file anew; null for a file that is missing.</summary>
public partial class NWEditorCtrl
{
    public const string DATA_PATH = "ScriptableObject/NWorld/";

    public static NWMapSo LoadMapSo(string name) => MapAsset.Load<NWMapSo>($"{DATA_PATH}{name}.asset");
    public static NWMapConfigVo LoadMap(string name) => LoadMap(name, LoadMapSo(name));
    public static NWMapConfigVo LoadMap(string name, NWMapSo asset) => asset == null ? null : new(name, asset);
}
