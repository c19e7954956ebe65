using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

// What a side does that plays by itself.
sealed partial class Battle
{
    /// <summary>The next operation: a skill that is ready, else the move that hurts most. A careless player just makes the first move.</summary>
    public cm_fight_opr Suggest(BattleSide side, int round, bool isCareless = false)
    {
        var operation = new cm_fight_opr { TotalRoundId = round, FightType = _setup.FightType };
        if (side == Owner && Offer.Count > 0)
        {
            operation.TalentIndex = 1;
            return operation;
        }
        if (!isCareless && side.Living.FirstOrDefault(MayCast) is { } caster)
        {
            operation.SkillUser = caster.Id;
            return operation;
        }
        (operation.MovePos, operation.UseStone) = isCareless ? FirstMove(side) : BestMove(side);
        return operation;
    }

    /// <summary>A drag or a click; the other one is null.</summary>
    public (stone_move_pos Drag, stone_position Click) BestMove(BattleSide side)
    {
        Dictionary<int, long> attack = [], hp = [];
        foreach (var unit in side.Living) attack[unit.Element] = attack.GetValueOrDefault(unit.Element) + unit.Attack;
        for (int column = 0; column < DEFAULT_MT_MAX_COL; column++)
            if (Foe(side).FirstIn(side.ColumnAcross(column)) is { } target) hp[column] = target.Hp;
        RulesOf(side).CheckNextMoveIntelligence(side.Board, attack, hp, out var pos, out var dir);
        return ToMove(pos, dir);
    }

    (stone_move_pos Drag, stone_position Click) FirstMove(BattleSide side) =>
        MTMatchHelper.CheckNextMove(side.Board, out var pos, out var dir) ? ToMove(pos, dir) : BestMove(side);

    static (stone_move_pos Drag, stone_position Click) ToMove(CellPos pos, E_DragDirection dir)
    {
        stone_position position = new() { X = pos.x, Y = pos.y };
        if (dir == E_DragDirection.SpecClick) return (null, position);
        return (new() { Position = position, MoveDir = MTHelper.ClientDragDirToServerMoveDir(dir) }, null);
    }
}
