namespace Yunfan.Rules;

/// <summary>
/// Makes battles from the config tables. A dungeon's <c>monsterFightPower</c> is the power of a team that is equal to it; its monsters
/// share that strength by their weights.
/// </summary>
public static partial class BattleTables
{
    const double Percent = 0.01, Rate = 0.0001, UsualWait = 3, RageThreat = 1.25;

    /// <summary>For each point of a dungeon's power: the HP of all monsters of two waves, and the attack that stands on the field.</summary>
    const double HpOfPower = 3.2, AttackOfPower = 0.34;

    /// <summary>A battle of the player's heroes against a dungeon. Modes with rules of their own change it by <c>with</c>.</summary>
    public static BattleSetup Dungeon(int battleId, E_Fight_Type fightType, long charId, IReadOnlyList<arena_waiter_data> heroes, int seed) => new()
    {
        BattleId = battleId, FightType = fightType, Seed = seed, Numbers = Numbers(),
        Owner = new() { CharId = charId, HasBoard = true, Waves = [new(Heroes(heroes), FormationSetup.Heroes)] },
        Enemy = new() { Waves = Waves(Row<TableMTNewDungeon>(battleId).monsterList, Row<TableMTDungeon>(battleId).monsterFightPower) },
    };

    public static BattleNumbers Numbers() => new() { EdgeTo = TableDataManager.GetAll<TableMTElement>().ToDictionary(e => e.id, e => e.edgeToID) };

    /// <summary>Waves, written as in the dungeon table, with this much power in all.</summary>
    public static IReadOnlyList<WaveSetup> Waves(string monsterList, long power)
    {
        var waves = ListText.IntGroups(monsterList);
        var rules = waves.Select(wave => wave.Skip(1).Select(Row<RuleMonster>).ToList()).ToList();
        double hpWeight = rules.Sum(wave => wave.Sum(m => m.hp));

        // A wave attacks for as long as its HP last, and thins out meanwhile until its strongest is left.
        double attackWeight = rules.Sum(wave => (wave.Sum(Threat) + wave.Max(Threat)) / 2.0 * wave.Sum(m => m.hp) / hpWeight);

        // More waves make a battle longer, but not harder.
        double length = Math.Sqrt(Math.Max(1, waves.Count / 2.0));
        double hp = power * HpOfPower * length / hpWeight, attack = power * AttackOfPower / length / attackWeight;
        return [.. waves.Select(wave => new WaveSetup([.. wave.Skip(1).Select(id => Monster(id, hp, attack))], Formation(wave[0])))];
    }

    /// <summary>Who strikes twice as often counts twice, and a rage skill makes him count more.</summary>
    static double Threat(RuleMonster monster) => monster.attack * UsualWait / monster.waitRounds * (RageSkill(monster.id) == null ? 1 : RageThreat);

    static SkillSetup RageSkill(int monster) => ListText.Ints(Row<TableMTMonster>(monster).angerSkills)
        .Where(skill => Row<TableMTSkill>(skill).isConsumeRage).Select(Skill).FirstOrDefault();

    /// <param name="hp">HP for each point of its weight, as <paramref name="attack"/> is attack.</param>
    static FighterSetup Monster(int id, double hp, double attack)
    {
        var (row, rule) = (Row<TableMTMonster>(id), Row<RuleMonster>(id));
        var rage = RageSkill(id);
        return new()
        {
            TemplateId = id, Element = row.elementTypeID,
            MaxHp = Math.Max(1, (long)(rule.hp * hp)), Attack = Math.Max(1, (long)(rule.attack * attack)),
            WaitRound = rule.waitRounds, Attacks = Skill(rule.skill),
            Skill = rule.summons > 0 ? rage with { Summon = Monster(rule.summons, hp / 2, attack / 2) } : rage,
            Buffs = [.. ListText.Ints(row.passiveSkills).Select(LastingBuff)],
            NextForm = rule.becomes > 0 ? Monster(rule.becomes, hp, attack) with { Power = int.MaxValue } : null,
            Ally = rule.ally > 0 ? Heroes([PlainHero(Row<TablePerson>(rule.ally), 1)])[0] with { Power = int.MaxValue } : null,
        };
    }

    public static FormationSetup Formation(int id)
    {
        var row = Row<TableMTMonsterFormation>(id);
        return new(id, Places(row.occupyPosListList)) { SummonPlaces = Places(row.summonOccupyPosListList) };

        // Each place is a row and the columns it covers.
        static CellPos[][] Places(string text) =>
            [.. ListText.IntGroups(text).Select(place => place.Skip(1).Select(column => new CellPos(place[0], column)).ToArray())];
    }

    static T Row<T>(int id) where T : class =>
        TableDataManager.GetById<T>(id, false) ?? throw new InvalidDataException($"{typeof(T).Name} has no row {id}");
}
