namespace Yunfan.Rules;

// What hits and heals do, and whom they fell.
sealed partial class Battle
{
    /// <summary>A hit with everything that luck, elements and guards make of it.</summary>
    fight_be_damage Strike(BattleUnit target, double amount, double extraCritical, int element)
    {
        bool isCritical = _random.NextDouble() < _numbers.CriticalChance + extraCritical;
        if (isCritical) amount *= _numbers.CriticalRate;
        amount *= EdgeRate(element, target.Setup.Element) * target.Exposure;
        var type = isCritical ? DamageType.DamageCritical : DamageType.DamageNormal;
        return new() { Id = target.Id, DamageList = { Hurt(target, Math.Max(1, (long)amount), type) } };
    }

    double EdgeRate(int element, int other) =>
        _numbers.EdgeTo.GetValueOrDefault(element) == other ? _numbers.EdgeRate
        : _numbers.EdgeTo.GetValueOrDefault(other) == element ? _numbers.AntiEdgeRate : 1;

    /// <summary>Takes HP and tells the full hit, also beyond what was left. Shields take their part first.</summary>
    IEnumerable<damage_number> Hurt(BattleUnit target, long damage, DamageType type)
    {
        if (target.IsInvincible) damage = 0;
        long shielded = target.TakeByShields(damage), through = damage - shielded;
        long lost = Math.Min(through, target.Hp);
        target.Hp -= lost;
        target.Taken += lost;
        target.Side.Lost += lost;
        damage_number hp = new() { DamageType = type, Damage = through };
        return shielded == 0 ? [hp] : [hp, new() { DamageType = type, ValueType = EDamageValueType.ValueShield, Damage = shielded }];
    }

    /// <summary>Gives HP back; the client reads a gain as a negative damage.</summary>
    static damage_number Heal(BattleUnit target, long amount, BattleUnit healer)
    {
        long healed = Math.Min(amount, target.Setup.MaxHp - target.Hp);
        target.Hp += healed;
        healer.Healed += healed;
        return new() { DamageType = DamageType.DamageNormal, Damage = -amount };
    }

    /// <summary>Tells once what the last record has done to units: shields broken, deaths, and full power.</summary>
    void WriteAftermath()
    {
        foreach (var unit in Owner.Units.Concat(Enemy.Units))
        {
            if (!unit.IsAlive && !unit.IsDeathTold)
            {
                unit.IsDeathTold = true;
                _reply.Dies.Add(new fight_die_record { BaseRecord = Stamp(unit.Id), CurPower = unit.Power });
            }
            if (!unit.IsAlive) continue;
            foreach (var buff in unit.Buffs.FindAll(b => b.Setup.Shield > 0 && b.Shield <= 0)) RemoveBuff(unit, buff);
            if (unit.IsFull && !unit.IsFullTold) _reply.EnegyRecord.Add(new fight_enegy_full_record { BaseRecord = Stamp(unit.Id) });
            unit.IsFullTold = unit.IsFull;
        }
    }
}
