namespace Yunfan.Rules;

// Operations, checked as if they came from a cheater.
public sealed partial class BattleSession
{
    /// <summary>A cast that is sent again has lost its target, so only the caster counts.</summary>
    static bool IsSame(cm_fight_opr one, cm_fight_opr other) =>
        one.SkillUser == other.SkillUser && one.TalentIndex == other.TalentIndex && Equals(one.MovePos, other.MovePos)
        && Equals(one.UseStone, other.UseStone);

    /// <summary>Carries an operation out, or says why not. The client waits for ever on some codes; those given here it knows to handle.</summary>
    E_fight_opr_error? Perform(BattleSide side, cm_fight_opr operation, out sm_fight_opr reply)
    {
        reply = null;
        var (error, action) = operation switch
        {
            { TalentIndex: > 0 } => CheckTalent(operation.TalentIndex),
            { SkillUser: not 0 } => CheckCast(side, operation),
            { MovePos: not null } => CheckDrag(side, operation.MovePos),
            { UseStone: not null } => CheckClick(side, operation.UseStone),
            _ => (E_fight_opr_error.ResErrorCantOpr, null),
        };
        if (error != null) return error;
        reply = Do(side, action);
        return null;
    }

    sm_fight_opr Do(BattleSide side, Action action)
    {
        var reply = _battle.BeginReply(side);
        action();
        _battle.EndReply();
        return reply;
    }

    (E_fight_opr_error?, Action) CheckTalent(int index)
    {
        if (_battle.Offer.Count == 0) return (E_fight_opr_error.ResErrorNoShowTalent, null);
        if (index > _battle.Offer.Count) return (E_fight_opr_error.ResErrorTalentIndex, null);
        return (null, () => _battle.ChooseTalent(index));
    }

    (E_fight_opr_error?, Action) CheckDrag(BattleSide side, stone_move_pos move)
    {
        var pos = ToCell(move.Position);
        if (side != _battle.TurnOf
            || !MTHelper.GetPosByDragDir(MTDefines.DEFAULT_MT_MAX_ROW, MTDefines.DEFAULT_MT_MAX_COL, pos,
                MTHelper.ServerMoveDirToClientDragDir(move.MoveDir), out var other)
            || !_battle.IsLegalMove(side, pos, other)) return (E_fight_opr_error.ResErrorCantMove, null);
        return (null, () => _battle.Move(new() { MovePos = move.Clone() }, pos, other));
    }

    (E_fight_opr_error?, Action) CheckClick(BattleSide side, stone_position position)
    {
        var pos = ToCell(position);
        if (side != _battle.TurnOf || side.Board.GetStoneType(pos) <= 0) return (E_fight_opr_error.ResErrorCantOpr, null);
        return (null, () => _battle.Move(new() { UseStone = position.Clone() }, pos, pos));
    }

    (E_fight_opr_error?, Action) CheckCast(BattleSide side, cm_fight_opr operation)
    {
        (E_fight_opr_error?, Action) banned = (E_fight_opr_error.ResErrorCantSkill, null);
        var caster = _battle.FindUnit(operation.SkillUser);
        if (caster?.Side != side || !caster.IsAlive || side != _battle.TurnOf) return banned;
        if (!caster.IsFull) return (E_fight_opr_error.ResErrorLessPower, null);
        if (!Battle.MayCast(caster)) return banned;

        var skill = caster.Setup.Skill;
        BattleUnit chosen = null;
        if (operation.LockObjId.Count > 0)
        {
            if (!_battle.HasEntered(operation.LockObjId[0])) return banned;
            chosen = _battle.FindUnit(operation.LockObjId[0]);      // null when his wave is gone: the skill finds another
            // A skill for friends passes a foe over: auto battle names the marked monster with every cast.
            if (skill.IsAimed && !skill.IsFriendly && chosen?.Side == side) return banned;
        }
        CellPos? aim = null;
        if (!operation.LockStoneInfo.IsEmpty)
        {
            aim = new(operation.LockStoneInfo[0] >> 4, operation.LockStoneInfo[0] & 15);
            if (!side.Board.IsPosValid(aim.Value)) return banned;
        }
        return (null, () => _battle.Cast(caster, chosen, aim));
    }

    static CellPos ToCell(stone_position position) => position == null ? CellPos.None : new(position.X, position.Y);
}
