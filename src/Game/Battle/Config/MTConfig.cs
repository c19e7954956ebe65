/*
 * Loads the battle's tables and XML into dictionaries by id and hands out the records. OnInit does
 * this in a fixed order, because some records look up others through MTConfig while they are
 * built. Guides and element effects wait until they are first asked for. The lookups treat an
 * unknown id in three ways: a warning and null, a silent null, or an exception for monsters and
 * their types. Callers have to pick the one that suits them.
 */
namespace Yunfan.Game;

/// <summary>The battle's tables and XML files, as records by id. Of two rows with one id the first counts.</summary>
public partial class MTConfig : Proxy<MTConfig>
{
    /// <summary>
    /// Starts empty like the others, so a lookup before OnInit finds nothing instead of failing on
    /// a null dictionary.
    /// </summary>
    Dictionary<int, MTMonsterFormationConfigVo> _monsterFormationDic = [];
    Dictionary<int, MTMonsterTypeConfigVo> _monsterTypeConfigDic = [];
    Dictionary<int, MTMonsterConfigVo> _monsterConfigDic = [];
    Dictionary<int, MTDungeonConfigVo> _dungeonConfigDic = [];
    Dictionary<int, MTElementConfigVo> _elementConfigDic = [];
    Dictionary<int, MTInitGroundConfigVo> _initGroundDic = [];
    Dictionary<int, TableMTMultiKill> _multiKillDic = [];
    Dictionary<int, MTPassiveSkillConfigVo> _passiveSkillConfigDic = [];
    Dictionary<int, MTSpecialShowConfigVo> _spShowConfigDic = [];
    /// <summary>
    /// Filled on demand by GetElementEffectConfig, and holds null for ids that have no row.
    /// </summary>
    readonly Dictionary<int, MTElementEffectConfigVo> _elementEffectConfigDic = [];
    /// <summary>
    /// Null means not read yet, which differs from an empty list.
    /// </summary>
    List<MTGuideConfigVo> _guideConfigList;

    public MTBasicConfigVo pBasicConfig { get; } = new();

    /// <summary>The highest combo that has a row; -1 without any.</summary>
    public int pMaxCombo { get; private set; } = -1;
    /// <summary>
    /// Null while the multi-kill table has no rows, and then GetMultiKill can answer null too.
    /// </summary>
    public TableMTMultiKill pMaxMultiKillTableData { get; private set; }

    /// <summary>The lessons inside battles, read when they are first asked for.</summary>
    public IReadOnlyList<MTGuideConfigVo> pGuideConfigList => _guideConfigList ??= LoadGuides();

    public override void OnInit()
    {
        XmlConfigHelper.LoadXml(RES_ID_MT_BASIC_CONFIG, pBasicConfig);
        // Makes the next request for the guides read the file again.
        _guideConfigList = null;

        // A monster looks up its type, and a dungeon its monsters.
        _monsterFormationDic = Load((TableMTMonsterFormation row) => row.id, row => new MTMonsterFormationConfigVo(row), "阵型表, 编号 {0} 重复");
        _monsterTypeConfigDic = Load((TableMTMonsterType row) => row.id, row => new MTMonsterTypeConfigVo(row), "怪物类型, 编号 {0} 重复");
        _monsterConfigDic = Load((TableMTMonster row) => row.id, row => new MTMonsterConfigVo(row), "怪物表, 编号 {0} 重复");
        _dungeonConfigDic = Load((TableMTDungeon row) => row.id, ReadDungeon, "副本表, 编号 {0} 重复");
        _elementConfigDic = Load((TableMTElement row) => row.id, row => new MTElementConfigVo(row), "元素表, 编号 {0} 重复");
        // Rows that share an id belong together here, so they are grouped into one ground and not
        // reported as repeated.
        _initGroundDic = TableDataManager.GetAll<TableMTInitGround>().GroupBy(row => row.id).ToDictionary(rows => rows.Key, ReadGround);
        _multiKillDic = Load((TableMTMultiKill row) => row.id, row => row, "表【MTMultiKill】ID【{0}】重复");
        _passiveSkillConfigDic = Load(
            (TableMTPassiveSkill row) => row.id, row => new MTPassiveSkillConfigVo(row), "被动技能表 MTPassiveSkill, 编号 {0} 重复");
        _spShowConfigDic = Load(
            (TableMTBSpecialShow row) => row.id, row => new MTSpecialShowConfigVo(row), "特殊展示表 TableMTBSpecialShow, 编号 {0} 重复");

        // With rows 2, 3 and 5 this is row 5, which GetMultiKill then gives for 4 as well as for
        // 9.
        pMaxMultiKillTableData = _multiKillDic.Values.MaxBy(row => row.id);
        // Max throws on an empty sequence of ints, so -1 is put in when the table has no rows.
        pMaxCombo = TableDataManager.GetAll<TableMTCombo>().Select(row => row.id).DefaultIfEmpty(-1).Max();
        MTFightTypeConfig.Instance.InitTableData();
    }

    /// <summary>
    /// The caller's field is set after the whole table is read. A record under construction
    /// therefore can't find rows of its own table from this load, though it can find tables loaded
    /// earlier. Repeated rows are logged without being read.
    /// </summary>
    static Dictionary<int, TRecord> Load<TRow, TRecord>(Func<TRow, int> idOf, Func<TRow, TRecord> read, string repeated) where TRow : class
    {
        Dictionary<int, TRecord> records = [];
        foreach (var row in TableDataManager.GetAll<TRow>())
        {
            if (records.ContainsKey(idOf(row))) BattleLog.Warn(repeated, idOf(row));
            else records[idOf(row)] = read(row);
        }
        return records;
    }

    /// <summary>
    /// The waves come from a second table under the same id; without a row there the dungeon is
    /// built with null and has no waves.
    /// </summary>
    static MTDungeonConfigVo ReadDungeon(TableMTDungeon row) => new(row, TableDataManager.GetById<TableMTNewDungeon>(row.id, false));

    static MTInitGroundConfigVo ReadGround(IGrouping<int, TableMTInitGround> rows)
    {
        var ground = new MTInitGroundConfigVo();
        ground.FullData(rows.Key, [.. rows]);
        return ground;
    }

    /// <summary>
    /// If the file has no root the answer is an empty list, which pGuideConfigList keeps, so the
    /// file isn't tried again until OnInit. The Default element is read once, and the Guide
    /// elements are then read through the result. Its absence is logged but doesn't stop the
    /// loading.
    /// </summary>
    static List<MTGuideConfigVo> LoadGuides()
    {
        if (XmlConfigHelper.LoadRoot(RES_ID_MT_GUIDE_CONFIG) is not { } root) return [];
        if (root.Element("Default") == null) BattleLog.Warn("三消引导配置 MTGuide.xml, 未找到 默认Default配置");
        return [.. root.Elements("Guide").Select(new MTGuideConfigVo().FromXml(root.Element("Default")).FromXml)];
    }

    // ---- Records by id ----

    public MTElementConfigVo GetElementConfig(int id, bool bIgnoreError = false) => Find(_elementConfigDic, id, bIgnoreError, "未找到元素 {0}");
    public MTDungeonConfigVo GetDungeonConfig(int id, bool bIgnoreError = false) => Find(_dungeonConfigDic, id, bIgnoreError, "未找到副本 {0}");

    public MTMonsterFormationConfigVo GetMonsterFormationConfig(int id, bool bIgnoreError = false) =>
        Find(_monsterFormationDic, id, bIgnoreError, "未找到阵型 {0}");

    /// <summary>
    /// Gives null for a miss either way; the flag quietly only holds back the warning. IsEdge and
    /// IsAntiEdge use it so that attackers without an element row don't fill the log.
    /// </summary>
    static T Find<T>(Dictionary<int, T> records, int id, bool quietly, string missing)
    {
        if (!records.TryGetValue(id, out var record) && !quietly) BattleLog.Warn(missing, id);
        return record;
    }

    /// <summary>Null for an unknown monster, where <see cref="GetMonsterConfig"/> throws.</summary>
    public MTMonsterConfigVo FindMonsterConfig(int id) => _monsterConfigDic.GetValueOrDefault(id);
    public MTMonsterTypeConfigVo FindMonsterTypeConfig(int id) => _monsterTypeConfigDic.GetValueOrDefault(id);

    /// <summary>
    /// For callers that can't go on without the monster, so the id shows up in the exception and
    /// not as a null reference later.
    /// </summary>
    public MTMonsterConfigVo GetMonsterConfig(int id) => FindMonsterConfig(id) ?? throw new KeyNotFoundException($"[三消] 未找到怪物【{id}】");

    public MTMonsterTypeConfigVo GetMonsterTypeConfig(int id) =>
        FindMonsterTypeConfig(id) ?? throw new KeyNotFoundException($"[三消] 未找到怪物类型【{id}】");

    /// <summary>
    /// Null for an unknown id, without a log entry, so the caller has to check.
    /// </summary>
    public MTInitGroundConfigVo GetInitGroundConfig(int id) => _initGroundDic.GetValueOrDefault(id);
    public MTPassiveSkillConfigVo GetPassiveSkillConfig(int id) => _passiveSkillConfigDic.GetValueOrDefault(id);
    public MTSpecialShowConfigVo GetSPShowConfigVo(int id) => _spShowConfigDic.GetValueOrDefault(id);

    /// <summary>A count without a row of its own takes the highest row.</summary>
    public TableMTMultiKill GetMultiKill(int killCount) => _multiKillDic.GetValueOrDefault(killCount, pMaxMultiKillTableData);

    /// <summary>
    /// A miss is stored as null too, and TryGetValue then returns true with null, which spares
    /// asking the table again.
    /// </summary>
    public MTElementEffectConfigVo GetElementEffectConfig(int id)
    {
        if (_elementEffectConfigDic.TryGetValue(id, out var config)) return config;
        var row = TableDataManager.GetById<TableMTElementEffect>(id, false);
        return _elementEffectConfigDic[id] = row == null ? null : new(row);
    }
}
