namespace Yunfan.Rules;

// What hits and heals do, and whom they fell.
sealed partial class Battle
{
    bool Happens(double chance) => chance >= 1 || chance > 0 && _random.NextDouble() < chance;

    T AnyOf<T>(IEnumerable<T> all) => all.ToList() is { Count: > 0 } list ? list[_random.Next(list.Count)] : default;

    /// <summary>A hit with everything that luck, elements and guards make of it.</summary>
    fight_be_damage Strike(BattleUnit target, Blow blow)
    {
        if (target.Side.Cheats.HasFlag(Cheats.SkillMiss) || target.Find(RuleBuffKind.Dodge) is { } dodge && Happens(dodge.Setup.Power))
            return On(target, new damage_number { DamageType = DamageType.DamageDodge });
        blow = target.Ward(blow);
        double amount = blow.Amount * _numbers.DamageRate * EdgeRate(blow.Element, target.Element);
        bool isCritical = Happens(_numbers.CriticalChance + blow.Critical);
        if (isCritical) amount *= Math.Max(1, _numbers.CriticalRate + blow.CriticalDamage);
        return On(target, Hurt(target, Math.Max(1, (long)amount), isCritical ? DamageType.DamageCritical : DamageType.DamageNormal));
    }

    /// <summary>A hit that counts for the fighter who deals it.</summary>
    fight_be_damage Strike(BattleUnit target, Blow blow, BattleUnit dealer)
    {
        long before = target.Hp;
        var hit = dealer.Side.Cheats.HasFlag(Cheats.SkillKill) ? On(target, Hurt(target, before + target.Shield)) : Strike(target, blow);
        dealer.Dealt += before - target.Hp;
        return hit;
    }

    static fight_be_damage On(BattleUnit target, params damage_number[] numbers) => new() { Id = target.Id, DamageList = { numbers } };

    double EdgeRate(int element, int other) =>
        _numbers.EdgeTo.GetValueOrDefault(element) == other ? _numbers.EdgeRate
        : _numbers.EdgeTo.GetValueOrDefault(other) == element ? _numbers.AntiEdgeRate : 1;

    /// <summary>Takes HP and tells the full hit, also beyond what was left. Shields take their part first.</summary>
    static damage_number[] Hurt(BattleUnit target, long damage, DamageType type = DamageType.DamageNormal)
    {
        if (target.Find(RuleBuffKind.Invincible) != null) damage = 0;
        long shielded = target.TakeByShields(damage), through = damage - shielded;
        if (through >= target.Hp && target.Find(RuleBuffKind.LastStand) is { } lastStand)
        {
            lastStand.IsSpent = true;
            through = target.Hp - 1;
        }
        Lose(target, Math.Min(through, target.Hp));
        damage_number hp = new() { DamageType = type, Damage = through };
        return shielded == 0 ? [hp] : [hp, new() { DamageType = type, ValueType = EDamageValueType.ValueShield, Damage = shielded }];
    }

    /// <summary>What a buff takes from its carrier.</summary>
    static damage_number[] Hurt(BattleBuff buff)
    {
        long before = buff.Carrier.Hp;
        var numbers = Hurt(buff.Carrier, buff.Amount);
        buff.Giver.Dealt += before - buff.Carrier.Hp;
        return numbers;
    }

    static void Lose(BattleUnit target, long hp)
    {
        target.Hp -= hp;
        target.Taken += hp;
        target.Side.Lost += hp;
    }

    /// <summary>Gives HP back; the client reads a gain as a negative damage.</summary>
    static damage_number Heal(BattleUnit target, double amount, BattleUnit healer)
    {
        double welcome = 1 + target.Rates[Prop.RecoverHpUpRate] - target.Rates[Prop.RecoverSubHpRate];
        long told = Math.Max(1, (long)(amount * welcome)), healed = Math.Min(told, target.MaxHp - target.Hp);
        target.Hp += healed;
        healer.Healed += healed;
        return new() { DamageType = DamageType.DamageNormal, Damage = -told };
    }

    static damage_number PowerGain(int gain) => new() { ValueType = EDamageValueType.ValuePower, Damage = -gain };

    /// <summary>Tells once what the last record has done to units: deaths, buffs used up, and full power.</summary>
    void WriteAftermath()
    {
        foreach (var unit in Owner.Units) WriteAftermath(unit);
        foreach (var unit in Enemy.Units) WriteAftermath(unit);
    }

    void WriteAftermath(BattleUnit unit)
    {
        if (!unit.IsAlive)
        {
            if (unit.IsDeathTold) return;
            unit.IsDeathTold = true;
            unit.Buffs.Clear();      // the client takes them off by itself
            _reply.Dies.Add(new fight_die_record { BaseRecord = Stamp(unit.Id), CurPower = unit.Power });
            return;
        }
        while (unit.Buffs.Find(static b => b.IsSpent) is { } spent)
        {
            if (spent.Kind == RuleBuffKind.LastStand) WriteAct(spent, Heal(unit, unit.MaxHp * spent.Setup.Power, spent.Giver));
            RemoveBuff(spent);
        }
        if (unit.IsFull && !unit.IsFullTold) _reply.EnegyRecord.Add(new fight_enegy_full_record { BaseRecord = Stamp(unit.Id) });
        unit.IsFullTold = unit.IsFull;
    }
}
