namespace Yunfan.Game;

/// <summary>The tables of heroes by their keys, and the teams' settings. Look-ups answer null for what has no row.</summary>
public partial class PersonConfig : Proxy<PersonConfig>
{
    public readonly PersonBasicConfigVo pBasicConfigVo = new();
    public float powerAttackCoefficient, powerHpCoefficient;

    readonly Dictionary<int, PersonUpStarPropsVo> _upStarPropsDic = [];
    readonly Dictionary<int, PersonUpLevelPropsVo> _upLevelPropsDic = [];
    readonly Dictionary<int, PersonUpReadPropsVo> _readBookDic = [];
    readonly Dictionary<int, PersonSurmountPropsVo> _sumountPropsDic = [];

    public override void OnInit()
    {
        XmlConfigHelper.LoadXml(RES_ID_PERSON_BASIC_CONFIG, pBasicConfigVo);
        (powerAttackCoefficient, powerHpCoefficient) = HeroRules.Weights;
        foreach (var row in TableDataManager.GetAll<TablePersonUpStarProps>()) (_upStarPropsDic[row.star] = new()).FullData(row);
        foreach (var row in TableDataManager.GetAll<TablePersonUpLevelProps>()) (_upLevelPropsDic[row.level] = new()).FullData(row);
        foreach (var row in GetPersonBookRead()) (_readBookDic[row.bookId] = new()).FullData(row);
        foreach (var row in TableDataManager.GetAll<TablePersonSurmountProps>()) _sumountPropsDic[row.level] = new(row);
        InitSkills();
    }

    // ---- Levels and stars ----

    public PersonUpStarPropsVo GetPersonUpStarPropsVo(int star) => _upStarPropsDic.GetValueOrDefault(star);

    /// <summary>Levels beyond the table take its last row.</summary>
    public PersonUpLevelPropsVo GetPersonUpLevelPropsVo(int level) => HeroRules.LevelRow(level) is { } row ? _upLevelPropsDic[row.level] : null;

    public PersonSurmountPropsVo GetPersonSurmountPropsVo(int level) => _sumountPropsDic.GetValueOrDefault(level);
    public int GetMaxLvBySurmount(int surmountLevel) => HeroCosts.Cap(surmountLevel);

    /// <summary>-1 after the last break.</summary>
    public int GetSurmountNextLv(int surmountLevel) => HeroCosts.NextBreak(surmountLevel)?.level ?? -1;

    // ---- Books ----

    public List<TablePersonRead> GetPersonBookRead() => TableDataManager.GetAll<TablePersonRead>();
    public int GetMaxReadBookCount() => GetPersonBookRead().Count;
    public PersonUpReadPropsVo GetPersonReadPropsVo(int bookId) => _readBookDic.GetValueOrDefault(bookId);

    /// <summary>What the readings that succeeded have cost a hero who has come so far.</summary>
    public long GetReadBookConsume(int bookLevel, int bookCount) => GetPersonBookRead().Where(book => book.bookId <= bookLevel)
        .Sum(book => (long)book.cunsumeNum * (book.bookId < bookLevel ? book.readCount : bookCount));

    // ---- Handbook ----

    /// <summary>An entry that is not activated stands at the hero's first star.</summary>
    public TablePersonMapProps GetPersonMapTable(int initStar, int mapStar) => HandbookRules.Row(initStar, mapStar < 1 ? initStar : mapStar);
}
