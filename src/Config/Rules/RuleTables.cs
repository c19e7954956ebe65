namespace Table;

/// <summary>
/// What skills, buffs, monsters, tasks and talents do in numbers. Pages show texts and pictures from the other tables; only the rules
/// read these.
/// </summary>
public static class RuleTables
{
    public static readonly DaoBase<RuleSkill> Skills = new();
    public static readonly DaoBase<RuleBuff> Buffs = new();
    public static readonly DaoBase<RuleMonster> Monsters = new();
    public static readonly DaoBase<RuleTask> Tasks = new();
    public static readonly DaoBase<RuleActivity> Activities = new();
    public static readonly DaoBase<RuleFunction> Functions = new();
    public static readonly DaoBase<RuleWorldBoss> WorldBosses = new();
    public static readonly DaoBase<RuleTalent> Talents = new();
    public static readonly DaoBase<RuleMazeChapter> MazeChapters = new();
    public static readonly DaoBase<RuleMazeGoods> MazeGoods = new();
    public static readonly DaoBase<RuleDiceOffer> DiceOffers = new();
    public static readonly DaoBase<RuleVoyage> Voyages = new();
    public static readonly DaoBase<RuleSeaBuff> SeaBuffs = new();
    public static readonly DaoBase<RuleShopGoods> ShopGoods = new();
    public static readonly DaoBase<RuleDraw> Draws = new();
    public static readonly DaoBase<RuleGearSkill> GearSkills = new();
    public static readonly DaoBase<RuleKeepsake> Keepsakes = new();
    public static readonly DaoBase<RuleManualSkill> ManualSkills = new();

    /// <summary>All of the fields above.</summary>
    public static ITableDao[] All => [.. typeof(RuleTables).GetFields().Select(table => (ITableDao)table.GetValue(null))];
}
