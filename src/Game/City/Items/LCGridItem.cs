using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>Something that stands on a small grid.</summary>
public abstract class LCGridItem : LCItem
{
    public Vector2Int pCellCoord { get; private set; }
    public Vector2Int pGridCoord { get; private set; }
    public E_GridPosInCell pGridPosInCell { get; private set; }

    protected void SetGrid(Vector2Int gridCoord)
    {
        pGridCoord = gridCoord;
        pCellCoord = LCHelper.GridCoordToCellCoord(gridCoord, out var place);
        pGridPosInCell = place;
    }
}
