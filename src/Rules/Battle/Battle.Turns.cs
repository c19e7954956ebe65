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
            CountDown(unit);
        }
        CloseTurn(Foe(side));
    }

    void CloseTurn(BattleSide side)
    {
        side.Turns++;
        if (side == Owner) _turnsInWave++;
        _reply.FightRounds.Add(new fight_next_round { BaseRecord = Stamp(), FightRound = side.Turns, OprCharId = side.CharId });
        if (!Owner.IsBeaten && !Enemy.IsBeaten) TickBuffs(side);
    }

    /// <summary>The client warns when one turn is left.</summary>
    void CountDown(BattleUnit monster)
    {
        if (monster.Setup.WaitRound < 1 || --monster.Countdown > 0) return;
        monster.Countdown = monster.Setup.WaitRound;
        var skill = monster.IsFull && !monster.IsCastingBanned ? monster.Setup.Skill : monster.Setup.Attacks;
        if (skill != null) Cast(monster, skill, null, null);
    }

    /// <summary>What a side that plays by itself does next: a skill that is ready, else the move that hurts most.</summary>
    public cm_fight_opr Suggest(BattleSide side, int round)
    {
        var operation = new cm_fight_opr { TotalRoundId = round, FightType = _setup.FightType };
        if (side == Owner && Offer.Count > 0)
        {
            operation.TalentIndex = 1;
            return operation;
        }
        if (side.Living.FirstOrDefault(u => u.IsFull && !u.IsCastingBanned && MeetsLimits(u)) is { } caster)
        {
            operation.SkillUser = caster.Id;
            return operation;
        }
        Dictionary<int, long> attack = [], hp = [];
        foreach (var unit in side.Living) attack[unit.Setup.Element] = attack.GetValueOrDefault(unit.Setup.Element) + unit.Attack;
        for (int column = 0; column < MTDefines.DEFAULT_MT_MAX_COL; column++)
            if (Foe(side).FirstIn(side.ColumnAcross(column)) is { } target) hp[column] = target.Hp;
        _rules.CheckNextMoveIntelligence(side.Board, attack, hp, out var pos, out var dir);
        stone_position position = new() { X = pos.x, Y = pos.y };
        if (dir == MTDefines.E_DragDirection.SpecClick) operation.UseStone = position;
        else operation.MovePos = new() { Position = position, MoveDir = MTHelper.ClientDragDirToServerMoveDir(dir) };
        return operation;
    }
}
