namespace Yunfan.Rules;

// Heroes: the player's, a rival's, and invented ones.
public static partial class BattleTables
{
    /// <summary>The ordinary attack of a rival's hero who has no board, and how often it comes.</summary>
    const int RivalSkill = 50001, RivalWait = 3;

    /// <summary>Such an attack stands for the gems that he would clear meanwhile.</summary>
    const double RivalBlow = 8;

    /// <summary>Heroes have far fewer HP than monsters: with full hits a battle between two teams would be over before the first skill.</summary>
    const double DamageBetweenHeroes = 0.5;

    /// <summary>The formations of one to five rivals.</summary>
    static readonly int[] rivalFormations = [1, 2, 3, 4, 8];

    /// <summary>Heroes as the server keeps them for fights, with what each adds to the whole team.</summary>
    public static IReadOnlyList<FighterSetup> Heroes(IReadOnlyList<arena_waiter_data> heroes)
    {
        double attack = 1 + heroes.Sum(h => h.FightData.UseTeamAttRate) * Rate, hp = 1 + heroes.Sum(h => h.FightData.UseTeamHpRate) * Rate;
        return [.. heroes.Select(h => Hero(h, attack, hp))];
    }

    static FighterSetup Hero(arena_waiter_data hero, double attack, double hp)
    {
        var data = hero.FightData;
        long maxHp = Math.Max(1, (long)(data.MaxHp * hp));
        var skills = hero.WaiterSkills.Select(Row<RuleSkill>).ToLookup(skill => skill.kind == (int)RuleSkillKind.Passive);
        return new()
        {
            TemplateId = hero.Id, ObjId = hero.ObjId, Element = Row<TablePerson>(hero.Id).personType, Star = hero.Star, Level = hero.Level,
            MaxHp = maxHp, Attack = (long)(data.Attack * attack), Rates = Rates.Of(data),
            Hp = hero.OtherData == null ? null : (long)Math.Ceiling(maxHp * (hero.OtherData.HpPercent * Percent)),
            Power = hero.OtherData?.CurPower ?? (int)data.InitPower,
            Skill = skills[false].Select(skill => Skill(skill.id)).FirstOrDefault(),
            Buffs = [.. skills[true].Where(skill => skill.ownBuff > 0).Select(skill => LastingBuff(skill.ownBuff))],
        };
    }

    /// <summary>The same battle against another player. Without a board his heroes attack one after the other, as monsters do.</summary>
    public static BattleSetup Against(this BattleSetup setup, long charId, IReadOnlyList<arena_waiter_data> heroes, bool hasBoard)
    {
        List<FighterSetup> fighters = [.. Heroes(heroes).Where(f => f.Hp is null or > 0).Take(rivalFormations.Length)];
        if (!hasBoard) fighters = [.. fighters.Select(WithoutBoard)];
        return setup with
        {
            Enemy = new() { CharId = charId, HasBoard = hasBoard, Waves = [new(fighters, Formation(rivalFormations[fighters.Count - 1]))] },
            Numbers = setup.Numbers with { DamageRate = DamageBetweenHeroes },
        };
    }

    static FighterSetup WithoutBoard(FighterSetup hero, int place) => hero with
    {
        WaitRound = RivalWait - place % 2,
        Attacks = Skill(RivalSkill) with { Damage = RivalBlow * (RivalWait - place % 2) / RivalWait },
        Skill = hero.Skill?.Target == SkillTarget.Stones ? hero.Skill with { Target = SkillTarget.AllEnemies, Damage = 1.5 } : hero.Skill,
    };

    /// <summary>A team of one hero of each colour, with about this much power in all. The same seed gives the same heroes.</summary>
    public static IReadOnlyList<arena_waiter_data> InventTeam(long power, int seed)
    {
        var random = new Random(seed);
        var colors = TableDataManager.GetAll<TablePerson>().GroupBy(p => p.personType);
        return TeamOf([.. colors.Select(color => color.ElementAt(random.Next(color.Count())).id)], power);
    }

    /// <summary>These heroes, grown until they have about this much power in all.</summary>
    public static IReadOnlyList<arena_waiter_data> TeamOf(IReadOnlyList<int> heroes, long power)
    {
        List<TablePerson> rows = [.. heroes.Select(Row<TablePerson>)];
        double growth = (double)power / rows.Sum(row => PlainHero(row, 1).TotalPower);
        return [.. rows.Select(row => PlainHero(row, growth))];
    }

    /// <summary>A hero without gear, with the first level of each of his skills and so many times his first numbers.</summary>
    public static arena_waiter_data PlainHero(TablePerson row, double growth)
    {
        var weights = Row<TablePersonCombatCoefficient>(1);
        long attack = Math.Max(1, (long)(row.attack * growth)), hp = Math.Max(1, (long)(row.hp * growth));
        return new()
        {
            Id = row.id, ObjId = row.id, Star = row.starNum, FightData = new() { Attack = attack, MaxHp = hp },
            Level = (int)Math.Clamp(1 + (attack - row.attack) / row.PerLevelAttack, 1, row.level),
            TotalPower = (long)((attack * weights.attackCoefficient + hp * weights.hpCoefficient) * Rate),
            WaiterSkills = { HeroRules.FirstSkills(row).Select(skill => skill.Id) },
        };
    }
}
