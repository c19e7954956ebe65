using System.Numerics;

namespace Yunfan.Game;

/// <summary>The city's tables and settings: levels and stars of buildings, their pictures, walkers and effects.</summary>
public class CityMapConfig : Proxy<CityMapConfig>
{
    readonly BuildingSteps<TableBuildingLevel> levels = new(static r => (r.id, r.buildLevel),
        "BuildingLevel 城市建筑升级表配置异常，id【{0}】等级【{1}】重复",
        "BuildingLevel 未找到建筑【{0}】等级【{1}】的升级配置. 使用默认升级配置",
        "BuildingLevel 未找到建筑【{0}】的升级配置");

    readonly BuildingSteps<TableBuildingStarNew> stars = new(static r => (r.id, r.buildStar),
        "BuildingStar 城市建筑升星表配置异常，id【{0}】星级【{1}】重复",
        "BuildingStar 未找到建筑【{0}】星级【{1}】的升星配置. 使用建筑升星配置",
        "BuildingStar 未找到建筑【{0}】的升星配置");

    readonly Dictionary<int, CityNPCConfigVo> cityNPCConfigDic = [];
    readonly Dictionary<int, BuildingEffectConfigVo> buildingEffectConfigDic = [];
    readonly Dictionary<long, BuildingLevelConfigVo> buildingLevelConfigDic = [];

    /// <summary>The same object for good: a reload fills it anew.</summary>
    public CityBasicConfigVo pBasicConfigVo { get; } = new();

    public override void OnInit()
    {
        OnReloadConfig();
        levels.Load(TableDataManager.GetAll<TableBuildingLevel>() ?? []);
        stars.Load(TableDataManager.GetAll<TableBuildingStarNew>() ?? []);
        Index(cityNPCConfigDic, TableDataManager.GetAll<TableCityNpc>(), static r => r.id, static r => new(r), "NPC表, npcID【{0}】重置");
        Index(buildingEffectConfigDic, TableDataManager.GetAll<TableBuildingEffect>(), static r => r.id, static r => new(r),
            "建筑特效表 BuildingEffect id【{0}】重复");
    }

    public override void OnReloadConfig() => XmlConfigHelper.LoadXml(RES_ID_CITY_BASIC_CONFIG, pBasicConfigVo);

    static void Index<TRow, T>(Dictionary<int, T> index, List<TRow> rows, Func<TRow, int> idOf, Func<TRow, T> make, string twice)
    {
        index.Clear();
        foreach (var row in rows ?? [])
            if (!index.TryAdd(idOf(row), make(row))) ZOLogger.LogError(E_ZOLogType.City, twice, idOf(row));
    }

    // ---- Levels and stars ----

    public TableBuildingLevel GetBuildingLevelTableData(int id, int level) => levels.Get(id, level);
    public int GetBuildingMinLevel(int id) => levels.RangeOf(id).Min;
    public int GetBuildingMaxLevel(int id) => levels.RangeOf(id).Max;

    public TableBuildingStarNew GetBuildingStarTableData(int id, int star) => stars.Get(id, star);
    public int GetBuildingMinStar(int id) => stars.RangeOf(id).Min;
    public int GetBuildingMaxStar(int id) => stars.RangeOf(id).Max;

    /// <summary>A level with its pictures, made once.</summary>
    public BuildingLevelConfigVo GetBuildingLevelConfig(int id, int level)
    {
        long key = MiscHelper.CombineInteger(id, level);
        if (buildingLevelConfigDic.TryGetValue(key, out var config)) return config;
        return levels.Get(id, level) is { } row ? buildingLevelConfigDic[key] = new(row) : null;
    }

    // ---- Pictures ----

    public Sprite GetBuildingSkin(int id, int level, int version) => GetBuildingLevelConfig(id, level)?.GetBuildingSprite(version, -1);
    public DayNightSwitchMgr.DayNightSpriteInfo GetBuildingSkinDayNightInfo(int id, int level, int version) =>
        new(GetBuildingSkin(id, level, version));
    public Sprite GetShadowSprite(int id, int level, int version) => GetBuildingLevelConfig(id, level)?.GetShadowSprite(version, -1);

    // ---- Walkers and effects ----

    public CityNPCConfigVo GetCityNPCConfig(int id) =>
        cityNPCConfigDic.GetValueOrDefault(id) ?? throw new KeyNotFoundException($"[城市] 未找到 npc 【{id}】");

    public BuildingEffectConfigVo GetBuildingEffectConfigVo(int id) => buildingEffectConfigDic.GetValueOrDefault(id);

    /// <summary>Where a walker looks who moves this way on the map: one of the four diagonals.</summary>
    public static E_Dir GetSimpleDir(Vector2 way) => (way.X < 0, way.Y < 0) switch
    {
        (true, false) => E_Dir.upLeft,
        (true, true) => E_Dir.downLeft,
        (false, true) => E_Dir.downRight,
        _ => E_Dir.upRight,
    };
}
