namespace Yunfan.Game;

/// <summary>The layout's settings, and the maps by their number.</summary>
public class LCConfig : Proxy<LCConfig>
{
    // Missing ones too: a number is looked for once.
    readonly Dictionary<int, LCMapSo> _mapSoDic = [];

    public LCBasicConfigVo pBasicConfig { get; } = new();

    public override void OnInit() => XmlConfigHelper.LoadXml(RES_ID_LAKECITY_BASIC_CONFIG, pBasicConfig);

    public static LCMapSo GetLCMapSo(int mapID)
    {
        var maps = Instance._mapSoDic;
        if (maps.TryGetValue(mapID, out var map)) return map;
        var path = $"{LCDefines.CITY_MAP_PATH}/{mapID}.asset";
        return maps[mapID] = Assets.Has(path) && AssetSystem.Instance.LoadAsset<TextAsset>(path) is { } file
            ? new(PackageJson.Read<LCMapSo.Data>(file.bytes)) : null;
    }

    /// <summary>The editor has saved this map: cities that are built from now on stand on it.</summary>
    public void Replace(LCMapSo map) => _mapSoDic[map.GetMapID()] = map;

    /// <summary>Whether one building can take the other's place: their types belong to the same group.</summary>
    public static bool IsShowBuildingWhenCreate(TableBuilding a, TableBuilding b) => GroupOf(a) is > 0 and var group && group == GroupOf(b);
    public static bool IsShowBuildingWhenCreate(LCCityBuildingVo a, LCCityBuildingVo b) =>
        IsShowBuildingWhenCreate(a?.GetBuildingTableData(), b?.GetBuildingTableData());

    static int GroupOf(TableBuilding row) => row == null ? 0 : TableDataManager.GetById<TableBuildingType>(row.buildingType, false)?.switchGroup ?? 0;
}
