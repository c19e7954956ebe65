namespace Yunfan.Rules;

// Turns, and what monsters do in theirs.
sealed partial class Battle
{
    /// <summary>Ends the turn of a side. Monsters take theirs at once; another player gets the turn.</summary>
    void EndTurn(BattleSide side)
    {
        CloseTurn(side);
        if (Foe(side).Board != null)
        {
            TurnOf = Foe(side);
            return;
        }
        foreach (var unit in Foe(side).Living.ToList())
        {
            if (side.IsWaveBeaten) break;
            if (unit.IsAlive) CountDown(unit);
        }
        CloseTurn(Foe(side));
    }

    void CloseTurn(BattleSide side)
    {
        side.Turns++;
        if (side == Owner) _turnsInWave++;
        WriteTurn(side);
        if (!Owner.IsBeaten && !Enemy.IsBeaten) TickBuffs(side);
    }

    void WriteTurn(BattleSide side) =>
        _reply.FightRounds.Add(new fight_next_round { BaseRecord = Stamp(), FightRound = side.Turns, OprCharId = side.CharId });

    /// <summary>The client warns when one turn is left.</summary>
    void CountDown(BattleUnit monster)
    {
        if (monster.Setup.WaitRound < 1 || --monster.Countdown > 0) return;
        monster.Countdown = monster.Setup.WaitRound;
        if (MayCast(monster)) Cast(monster);
        else if (monster.Setup.Attacks != null)
        {
            monster.GainPower(_numbers.PowerPerAttack);
            Use(monster, monster.Setup.Attacks);
        }
        if (monster.Find(RuleBuffKind.Chameleon) != null) ChangeColor(monster);
    }
}
