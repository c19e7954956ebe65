using System.Numerics;

namespace Yunfan.Game;

/// <summary>The outline of the gems that an aimed skill will hit. Near the board's edge it is cut off by the board's frame.</summary>
public sealed class MTStoneSkillAreaCtrl : Component
{
    public Node _tsfRectRange, _objCrossRange;

    /// <summary>Places the outline and adds the cells in it that lie on the board.</summary>
    public void SetDataAndSetOutline(CellPos center, E_SkillStoneDragRangeType rangeType, HashSet<CellPos> cells)
    {
        var battle = MTMgr.Instance;
        var (first, last) = BoundsOf(center, rangeType);
        bool isCross = rangeType == E_SkillStoneDragRangeType.Cross;
        for (int row = Math.Max(first.x, 0); row <= Math.Min(last.x, DEFAULT_MT_MAX_ROW - 1); row++)
            for (int column = Math.Max(first.y, 0); column <= Math.Min(last.y, DEFAULT_MT_MAX_COL - 1); column++)
                if (!isCross || row == center.x || column == center.y) cells.Add(new(row, column));

        var cellSize = battle.MTMatchGetGridSize(true);
        var middle = cellSize * new Vector2(first.y + last.y, -(first.x + last.x)) / 2;
        _tsfRectRange.Position = _objCrossRange.Position = battle.MTMatchGetWorldPosByCellCoord(true, default) + new Vector3(middle, 0);
        _tsfRectRange.Box.Size = cellSize * new Vector2(last.y - first.y + 1, last.x - first.x + 1);
        (_tsfRectRange.Active, _objCrossRange.Active) = (!isCross, isCross);
    }

    static (CellPos First, CellPos Last) BoundsOf(CellPos center, E_SkillStoneDragRangeType rangeType)
    {
        return rangeType switch
        {
            E_SkillStoneDragRangeType.RectThree or E_SkillStoneDragRangeType.Cross => Around(1, 1),
            E_SkillStoneDragRangeType.RectFour => Around(1, 2),
            E_SkillStoneDragRangeType.RectFive => Around(2, 2),
            E_SkillStoneDragRangeType.Col => (center with { x = 0 }, center with { x = DEFAULT_MT_MAX_ROW - 1 }),
            E_SkillStoneDragRangeType.Row => (center with { y = 0 }, center with { y = DEFAULT_MT_MAX_COL - 1 }),
            _ => Around(0, -1),
        };

        (CellPos, CellPos) Around(int before, int after) => (new(center.x - before, center.y - before), new(center.x + after, center.y + after));
    }
}
