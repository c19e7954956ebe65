using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

/// <summary>
/// Makes battles from the config tables. A dungeon's <c>monsterFightPower</c> is the power of a team that is equal to it; its monsters
/// share that strength by their weights.
/// </summary>
public static class BattleTables
{
    const double Percent = 0.01, Rate = 0.0001;

    /// <summary>What all monsters of a dungeon have together for each point of its power.</summary>
    const double HpOfPower = 3, AttackOfPower = 0.65;

    /// <summary>A battle of the player's heroes against a dungeon. Modes with rules of their own change it by <c>with</c>.</summary>
    public static BattleSetup Dungeon(int battleId, E_Fight_Type fightType, long charId, IReadOnlyList<arena_waiter_data> heroes, int seed) => new()
    {
        BattleId = battleId, FightType = fightType, Seed = seed, Numbers = Numbers(),
        Owner = new() { CharId = charId, HasBoard = true, Waves = [new(Heroes(heroes), FormationSetup.Heroes)] },
        Enemy = new() { Waves = Waves(battleId, Row<TableMTDungeon>(battleId).monsterFightPower) },
    };

    public static BattleNumbers Numbers() => new() { EdgeTo = TableDataManager.GetAll<TableMTElement>().ToDictionary(e => e.id, e => e.edgeToID) };

    /// <summary>The waves of a dungeon with this much power in all.</summary>
    public static IReadOnlyList<WaveSetup> Waves(int dungeonId, long power)
    {
        var waves = ListText.IntGroups(Row<TableMTNewDungeon>(dungeonId).monsterList);
        List<RuleMonster> all = [.. waves.SelectMany(wave => wave.Skip(1)).Select(Row<RuleMonster>)];
        double hp = power * HpOfPower / all.Sum(m => m.hp), attack = power * AttackOfPower / all.Sum(m => m.attack);
        return [.. waves.Select(wave => new WaveSetup([.. wave.Skip(1).Select(id => Monster(id, hp, attack))], Formation(wave[0])))];
    }

    static FighterSetup Monster(int id, double hp, double attack)
    {
        var (row, rule) = (Row<TableMTMonster>(id), Row<RuleMonster>(id));
        var rage = ListText.Ints(row.angerSkills).Where(skill => Row<TableMTSkill>(skill).isConsumeRage).Select(Skill);
        return new()
        {
            TemplateId = id, Element = row.elementTypeID,
            MaxHp = Math.Max(1, (long)(rule.hp * hp)), Attack = Math.Max(1, (long)(rule.attack * attack)),
            WaitRound = rule.waitRounds, Attacks = Skill(rule.skill), Skill = rage.FirstOrDefault(),
        };
    }

    /// <summary>Heroes as the server keeps them for fights, with what each adds to the whole team.</summary>
    public static IReadOnlyList<FighterSetup> Heroes(IReadOnlyList<arena_waiter_data> heroes)
    {
        double attack = 1 + heroes.Sum(h => h.FightData.UseTeamAttRate) * Rate, hp = 1 + heroes.Sum(h => h.FightData.UseTeamHpRate) * Rate;
        return [.. heroes.Select(h => Hero(h, attack, hp))];
    }

    static FighterSetup Hero(arena_waiter_data hero, double attack, double hp)
    {
        var data = hero.FightData;
        int element = Row<TablePerson>(hero.Id).personType;
        double OfColor(params ReadOnlySpan<long> rates) => rates[element - 1] * Rate;
        long maxHp = Math.Max(1, (long)(data.MaxHp * hp));
        return new()
        {
            TemplateId = hero.Id, Element = element, Star = hero.Star, Level = hero.Level, MaxHp = maxHp, Attack = (long)(data.Attack * attack),
            Hp = hero.OtherData == null ? null : maxHp * hero.OtherData.HpPercent / 100, Power = hero.OtherData?.CurPower ?? (int)data.InitPower,
            Skill = hero.WaiterSkills.Where(id => Row<RuleSkill>(id).kind != (int)RuleSkillKind.Passive).Select(Skill).FirstOrDefault(),
            GemDamage = (data.StoneDmgRate + data.FinalDmgRate) * Rate + OfColor(
                data.StoneDmgGreenRate, data.StoneDmgBlueRate, data.StoneDmgPurpleRate, data.StoneDmgOrangeRate, data.StoneDmgRedRate),
            GemCritical = data.StoneCriticalRate * Rate + OfColor(
                data.StoneCriticalGreen, data.StoneCriticalBlue, data.StoneCriticalPurple, data.StoneCriticalOrange, data.StoneCriticalRed),
            SkillDamage = (data.SkillDamageRate + data.FinalDmgRate) * Rate + OfColor(
                data.SkillGreenDmgRate, data.SkillBlueDmgRate, data.SkillPurpleDmgRate, data.SkillOrangeDmgRate, data.SkillRedDmgRate),
            SkillCritical = data.SkillCritical * Rate + OfColor(
                data.SkillGreenCritical, data.SkillBlueCritical, data.SkillPurpleCritical, data.SkillOrangeCritical, data.SkillRedCritical),
            Healing = data.UseRecoverHpRate * Rate, PowerGain = data.RecoverPowerRate * Rate, Guard = data.FinalSubDmgRate * Rate,
        };
    }

    public static SkillSetup Skill(int id)
    {
        var (row, rule) = (Row<TableMTSkill>(id), Row<RuleSkill>(id));
        var kind = (RuleSkillKind)rule.kind;
        var buff = rule.buff > 0 ? Buff(rule.buff, rule.buffTurns) : null;
        bool isFriendly = kind == RuleSkillKind.Heal || kind == RuleSkillKind.Buff && Row<TableMTBuff>(rule.buff).buffType == (int)E_BuffType.buff;
        var target = kind == RuleSkillKind.Gems ? SkillTarget.Stones
            : isFriendly ? rule.all ? SkillTarget.AllFriends : SkillTarget.Friend
            : rule.all ? SkillTarget.AllEnemies : SkillTarget.Enemy;
        var ranges = ListText.IntGroups(row.castStoneRangeType);
        return new(id, target)
        {
            Damage = kind is RuleSkillKind.Strike or RuleSkillKind.Gems or RuleSkillKind.Drain ? rule.power * Percent : 0,
            Heal = kind == RuleSkillKind.Heal ? rule.power * Percent : 0, Drain = kind == RuleSkillKind.Drain ? 0.5 : 0, Buff = buff,
            StoneRange = ranges.Count > 0 ? (E_SkillStoneDragRangeType)ranges[0][0] : E_SkillStoneDragRangeType.RectThree,
            IsAimed = row.castType == (int)E_SkillCastType.drag,
            Limits = [.. ListText.IntGroups(row.castLimit).Where(l => l is [> 0, _, _]).Select(l => new CastLimit(l[0], l[1], l[2]))],
        };
    }

    public static BuffSetup Buff(int id, int turns)
    {
        var rule = Row<RuleBuff>(id);
        double power = rule.power * Percent;
        return (RuleBuffKind)rule.kind switch
        {
            RuleBuffKind.Attack => new(id, turns) { Attack = power },
            RuleBuffKind.Armour => new(id, turns) { Guard = power },
            RuleBuffKind.Poison => new(id, turns) { TurnDamage = power },
            RuleBuffKind.Regrowth => new(id, turns) { TurnDamage = -power },
            RuleBuffKind.Shield => new(id, turns) { Shield = power },
            RuleBuffKind.Silence => new(id, turns) { BansCasting = true },
            RuleBuffKind.Invincible => new(id, turns) { Invincible = true },
            _ => throw new InvalidDataException($"RuleBuff {id} has an unknown kind {rule.kind}"),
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
