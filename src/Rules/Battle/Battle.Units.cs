namespace Yunfan.Rules;

// Units that enter, by waves or one by one, and monsters that change.
sealed partial class Battle
{
    /// <summary>The first wave of both sides. What it brings along is told by <see cref="WriteOpening"/>.</summary>
    public fighter_record Enter() => new()
    {
        BaseRecord = Stamp(), Owners = { EnterWave(Owner) }, Enemys = { EnterWave(Enemy) }, OwnerCharId = Owner.CharId,
        OwnerBatchCount = _setup.Owner.Waves.Count, EnmeyBatchCount = _setup.Enemy.Waves.Count, FixRound = _setup.TurnLimit,
    };

    fighter_team_batch EnterWave(BattleSide side)
    {
        side.WaveIndex++;
        side.Units.Clear();
        var able = side.Wave.Fighters.Where(f => f.Hp is null or > 0);
        foreach (var (fighter, place) in able.Zip(side.Wave.Formation.Places)) Enter(side, fighter, place);
        return new() { BatchId = side.WaveNumber, BatchFormationId = side.Wave.Formation.Id, Fighters = { side.Units.Select(u => u.ToBody()) } };
    }

    BattleUnit Enter(BattleSide side, FighterSetup fighter, IReadOnlyList<CellPos> place)
    {
        var unit = new BattleUnit(++_lastUnitId, side, fighter, place, _numbers.MaxPower);
        side.Units.Add(unit);
        side.Fought.Add(unit);
        return unit;
    }

    /// <summary>Only the side that changes is named: the other one stays as it stands.</summary>
    void WriteWave(BattleSide side)
    {
        var record = new fighter_record { BaseRecord = Stamp(), OwnerCharId = Owner.CharId };
        (side == Owner ? record.Owners : record.Enemys).Add(EnterWave(side));
        _reply.FightBodyRecord.Add(record);
        if (side == Enemy) _turnsInWave = 0;
        WriteArrival(side);
    }

    /// <summary>What comes with a wave: its buffs, and help against it.</summary>
    void WriteArrival(BattleSide side)
    {
        foreach (var unit in side.Units) WriteBroughtBuffs(unit);
        if (side == Enemy && side.Units.Find(u => u.Setup.Ally != null) is { } feared) CallAlly(feared.Setup.Ally);
    }

    /// <summary>An ally is as strong as the team is on average. He does not come to a team that is full, or that he is in.</summary>
    void CallAlly(FighterSetup ally)
    {
        var (team, places) = (Owner.Units, Owner.Wave.Formation.Places);
        if (team.Count >= places.Count || team.Exists(u => u.Setup.TemplateId == ally.TemplateId)) return;
        var equal = ally with { MaxHp = (long)team.Average(u => u.Setup.MaxHp), Attack = (long)team.Average(u => u.Setup.Attack) };
        Join(Enter(Owner, equal, places[team.Count]), 0);
    }

    /// <summary>Calls a monster onto the first free summon place; without one nobody comes.</summary>
    void Summon(BattleUnit caster, FighterSetup fighter)
    {
        var side = caster.Side;
        if (side.Wave.Formation.SummonPlaces.FirstOrDefault(place => !side.Living.Any(u => u.Place == place)) is { } free)
            Join(Enter(side, fighter, free), caster.Id);
    }

    void Join(BattleUnit unit, int summoner)
    {
        unit.IsSummoned = true;
        WriteSummon(unit, summoner);
        WriteBroughtBuffs(unit);
    }

    void WriteSummon(BattleUnit unit, int summoner)
    {
        var record = new fight_summon_fighter_record { BaseRecord = Stamp(), FighterId = summoner };
        var (entering, formation) = (new fighter_full_info { OwnerBaseBody = unit.ToBody() }, unit.Side.Wave.Formation);
        if (unit.Side == Owner) record.OwnerBaseBody = entering;
        else
        {
            entering.PosInfo.Add([formation.Id, formation.SummonPlaces.ToList().IndexOf(unit.Place)]);
            record.EnemyBaseBody = entering;
        }
        _reply.SummonFights.Add(record);
    }

    void ChangeColor(BattleUnit monster)
    {
        monster.Setup = monster.Setup with { Element = AnyOf(_numbers.Elements.Where(element => element != monster.Element)) };
        WriteChange(monster, Stamp());
    }

    /// <summary>At half of its HP a monster takes its next form. It shakes off every buff, and brings those of that form.</summary>
    void Transform(BattleUnit monster)
    {
        if (monster.Setup.NextForm is not { } form || monster.Hp > monster.MaxHp / 2) return;
        var head = Stamp();     // it changes first: a buff that speaks of the change must still be there
        foreach (var buff in monster.Buffs.ToList()) RemoveBuff(buff);
        monster.Setup = form with { MaxHp = monster.Setup.MaxHp };
        (monster.Countdown, monster.Power, monster.IsFullTold) = (form.WaitRound, Math.Min(form.Power, monster.MaxPower), false);
        WriteChange(monster, head);
        WriteBroughtBuffs(monster);
    }

    void WriteChange(BattleUnit monster, fight_record head) => _reply.RefreshFights.Add(new fight_summon_fighter_record
    {
        BaseRecord = head, FighterId = monster.Id, EnemyBaseBody = new() { OwnerBaseBody = monster.ToBody() },
    });
}
