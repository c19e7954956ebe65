using static Yunfan.Rules.MTDefines;

namespace Yunfan.Rules;

/// <summary>Directions and targets, as both ends of a battle read them.</summary>
public static class MTHelper
{
    /// <summary>The cells of a board, row by row.</summary>
    public static readonly IReadOnlyList<CellPos> AllCells =
        [.. Enumerable.Range(0, MTFullStoneDataVo.CellCount).Select(cell => new CellPos(cell / DEFAULT_MT_MAX_COL, cell % DEFAULT_MT_MAX_COL))];

    public static bool IsOnBoard(CellPos pos) => CellSet.IsOnBoard(pos);

    /// <summary>One of the four directions, not a click or a skill.</summary>
    public static bool IsSwap(E_DragDirection dir) => dir is >= E_DragDirection.Begin and < E_DragDirection.End;

    /// <summary>The cell that a drag reaches; false when it leaves the board. A click needs no second cell and is always possible.</summary>
    public static bool GetPosByDragDir(int maxRow, int maxCol, CellPos pos, E_DragDirection dir, out CellPos reached)
    {
        reached = CellPos.None;
        if (!OnBoard(pos)) return false;
        if (dir == E_DragDirection.SpecClick) return true;
        if (!IsSwap(dir)) return false;
        reached = Step(pos, dir);
        return OnBoard(reached);

        bool OnBoard(CellPos p) => p.x >= 0 && p.x < maxRow && p.y >= 0 && p.y < maxCol;
    }

    /// <summary>One step in a direction, on the board or off it; any value that is no direction stays.</summary>
    public static CellPos Step(CellPos pos, E_DragDirection dir) => dir switch
    {
        E_DragDirection.Up => new(pos.x - 1, pos.y),
        E_DragDirection.Down => new(pos.x + 1, pos.y),
        E_DragDirection.Left => new(pos.x, pos.y - 1),
        E_DragDirection.Right => new(pos.x, pos.y + 1),
        _ => pos,
    };

    public static E_Stone_Move_Dir ClientDragDirToServerMoveDir(E_DragDirection dir) => dir switch
    {
        E_DragDirection.Up => E_Stone_Move_Dir.UpFlag,
        E_DragDirection.Down => E_Stone_Move_Dir.DownFlag,
        E_DragDirection.Left => E_Stone_Move_Dir.LeftFlag,
        E_DragDirection.Right => E_Stone_Move_Dir.RightFlag,
        _ => E_Stone_Move_Dir.NoneFlag,
    };

    public static E_DragDirection ServerMoveDirToClientDragDir(E_Stone_Move_Dir dir) => dir switch
    {
        E_Stone_Move_Dir.UpFlag => E_DragDirection.Up,
        E_Stone_Move_Dir.DownFlag => E_DragDirection.Down,
        E_Stone_Move_Dir.LeftFlag => E_DragDirection.Left,
        E_Stone_Move_Dir.RightFlag => E_DragDirection.Right,
        _ => E_DragDirection.None,
    };

    public static E_SkillCastTargetType EntityType2SkillCastTargetType(bool isStone, E_EntityType type) =>
        isStone ? E_SkillCastTargetType.stone
        : type == E_EntityType.hero ? E_SkillCastTargetType.hero
        : type == E_EntityType.enemy ? E_SkillCastTargetType.monster
        : E_SkillCastTargetType.none;
}
