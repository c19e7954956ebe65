using static Table.TablePersonPropTypeEnum;

namespace Yunfan.Rules;

/// <summary>What a hero is worth: attack, life, skills and power. Pages, server and battles all ask here.</summary>
public static class HeroRules
{
    public const int Teams = 4, TeamSize = 5;

    /// <summary>So many teams fight one after the other for an island; the last team only sails the world map.</summary>
    public const int TeamsInBattle = 3;

    /// <summary>What the bonus of a hero's type counts as where there is none.</summary>
    public const int NoTypeBonus = -1;

    const int Percent = 100, PerTenThousand = 10_000;

    // ---- Attack and life ----

    /// <summary>By level, stars and reading, with what the player gives to all his heroes.</summary>
    public static (float Attack, float Hp) Base(HeroGrowth hero, save_fight_data player)
    {
        var (row, level) = (hero.Row, hero.Level);
        float attack = row.attack, hp = row.hp;
        if (TableDataManager.GetById<TablePersonUpStarProps>(hero.Star, false) is { } star)
        {
            attack += (int)(row.PerLevelAttack * level * star.GetAttackRate(row.starNum) / Percent);
            hp += (int)(row.PerLevelHp * level * star.GetHpRate(row.starNum) / Percent);
        }
        attack += row.PerLevelAttack * level;
        hp += row.PerLevelHp * level;

        attack += (int)(attack * (TypeBonus(row.personType, player) + (int)row.bonus + player.AttRate) / PerTenThousand);
        hp += (int)(hp * (NoTypeBonus + (int)row.bonus + player.HpRate) / PerTenThousand);

        var read = Reading(hero.BookLevel, hero.BookExp);
        return (attack + NoTypeBonus + read.Attack + player.Attack, hp + NoTypeBonus + read.Hp + player.MaxHp);
    }

    /// <summary>The rate that the player adds to the attack of his heroes of one colour.</summary>
    public static long TypeBonus(int type, save_fight_data player) => (TablePersonTypeEnum)type switch
    {
        TablePersonTypeEnum.money => player.StoneDmgGreenRate,
        TablePersonTypeEnum.manager => player.StoneDmgBlueRate,
        TablePersonTypeEnum.charm => player.StoneDmgPurpleRate,
        TablePersonTypeEnum.strategy => player.StoneDmgOrangeRate,
        TablePersonTypeEnum.complex => player.StoneDmgRedRate,
        _ => NoTypeBonus,
    };

    /// <summary>What the finished books and the readings of the current one add.</summary>
    public static (int Attack, int Hp) Reading(int bookLevel, int bookExp)
    {
        var books = TableDataManager.GetAll<TablePersonRead>();
        int current = Math.Min(bookLevel, books.Count - 1), attack = 0, hp = 0;
        foreach (var book in books)
        {
            int readings = (book.bookId < bookLevel ? book.readCount : 0) + (book.bookId == current ? bookExp : 0);
            attack += book.attack * readings;
            hp += book.hp * readings;
        }
        return (attack, hp);
    }

    /// <summary>All attributes of a hero who wears nothing: the base, his passive skills, and the player's other bonuses.</summary>
    public static HeroProps Props(HeroGrowth hero, save_fight_data player)
    {
        var props = new HeroProps();
        props.Add(player);
        foreach (var counted in countedInBase) props[counted] = 0;
        var (baseAttack, baseHp) = Base(hero, player);
        props.Add((long)baseAttack, (long)baseHp);
        foreach (var skill in Skills(hero.Row, hero.Level).Where(static s => s.IsOpen))
        {
            var rule = TableDataManager.GetById<RuleSkill>(skill.Id, false);
            if (rule?.kind == (int)RuleSkillKind.Passive) props[(TablePersonPropTypeEnum)rule.attribute] += rule.power * Percent;
        }
        return props;
    }

    static readonly TablePersonPropTypeEnum[] countedInBase =
        [attack, hp, AttRate, HpRate, StoneDmgGreenRate, StoneDmgBlueRate, StoneDmgPurpleRate, StoneDmgOrangeRate, StoneDmgRedRate];

    // ---- Power ----

    /// <summary>How attack and life weigh in the power.</summary>
    public static (float Attack, float Hp) Weights => TableDataManager.GetById<TablePersonCombatCoefficient>(1) is { } row
        ? (row.attackCoefficient / (float)PerTenThousand, row.hpCoefficient / (float)PerTenThousand) : default;

    /// <summary>Rounded to the nearest number; the hundredth that is added first lets halves go up.</summary>
    public static int Power(float attack, float hp)
    {
        var weights = Weights;
        float sum = weights.Attack * attack + weights.Hp * hp;
        return int.CreateSaturating(MathF.Round((sum * 10 + .1f) / 10, MidpointRounding.ToEven));
    }

    // ---- Skills ----

    /// <summary>The row of a level; levels beyond the table take its last one.</summary>
    public static TablePersonUpLevelProps LevelRow(int level)
    {
        var rows = TableDataManager.GetAll<TablePersonUpLevelProps>();
        return TableDataManager.GetById<TablePersonUpLevelProps>(level, false) ?? (level > rows.Count ? rows[^1] : null);
    }

    /// <summary>A hero's skill places, each with the skill of its first level. The ids of the next levels follow it.</summary>
    public static IEnumerable<(int Place, int Id)> FirstSkills(TablePerson hero) =>
        from entry in (hero.personSkill ?? "").Split(';', StringSplitOptions.RemoveEmptyEntries)
        let numbers = Array.ConvertAll(entry.Split('-'), int.Parse)
        select (numbers[0], numbers[1]);

    /// <summary>All skill places of a hero at a level, open or not.</summary>
    public static List<HeroSkill> Skills(TablePerson hero, int level)
    {
        List<HeroSkill> skills = [];
        if (LevelRow(level) is not { } row) return skills;
        var (levels, limits, open) = (ItemList.Parse(row.skillPosCurLevel), ItemList.Parse(row.skillPosMaxLevel), OpenPlaces(row));
        foreach (var (place, firstId) in FirstSkills(hero))
        {
            int reached = Of(levels, place);
            skills.Add(new(place, firstId + reached - 1, reached, Of(limits, place), open.Contains(place)));
        }
        return skills;

        static int Of(List<(int Place, long Level)> pairs, int place) => (int)pairs.Find(p => p.Place == place).Level;
    }

    public static int[] OpenPlaces(TablePersonUpLevelProps level) =>
        Array.ConvertAll((level.openSkillPos ?? "").Split('|', StringSplitOptions.RemoveEmptyEntries), int.Parse);

    // ---- Into battle ----

    /// <summary>A hero as <see cref="BattleTables.Heroes"/> takes him, and as others see him. His own rates begin to count in the battle.</summary>
    public static arena_waiter_data Fighter(HeroGrowth hero, HeroProps props) => new()
    {
        Id = hero.Row.id, Level = hero.Level, Star = hero.Star, FightData = props.ToMessage(), TotalPower = props.Power,
        WaiterSkills = { Skills(hero.Row, hero.Level).Where(static s => s.IsOpen).Select(static s => s.Id) },
    };

    /// <summary>A hero who belongs to no real player: a rival's, or one that is lent. Without a star he has his first ones.</summary>
    public static arena_waiter_data Fighter(int template, int level, int star = 0)
    {
        var row = TableDataManager.GetById<TablePerson>(template);
        var hero = new HeroGrowth(row, level, Math.Max(star, row.starNum));
        return Fighter(hero, Props(hero, new()));
    }
}
