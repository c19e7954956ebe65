using static Yunfan.Game.LCDefines;

namespace Yunfan.Game;

/// <summary>
/// Between cells and their four small grids. Cells are numbered from 1, grids from 0, both in the order in which the city gets them.
/// </summary>
public static class LCHelper
{
    static readonly Vector2Int[] places = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];

    public static int GridIDToCellID(int gridID, out E_GridPosInCell place)
    {
        place = (E_GridPosInCell)(gridID % CityPlan.GridsOfACell);
        return gridID / CityPlan.GridsOfACell + 1;
    }

    public static int CellIDToGridID(int cellID, E_GridPosInCell place) => (cellID - 1) * CityPlan.GridsOfACell + (int)place;

    public static Vector2Int CellCoordToGridCoord(Vector2Int cellCoord, E_GridPosInCell place) => cellCoord * 2 + places[(int)place];

    public static Vector2Int GridCoordToCellCoord(Vector2Int gridCoord, out E_GridPosInCell place)
    {
        place = (E_GridPosInCell)Array.IndexOf(places, new(gridCoord.x & 1, gridCoord.y & 1));
        return new(gridCoord.x >> 1, gridCoord.y >> 1);
    }

    /// <summary>The neighbour in this direction; diagonals share an edge with the grid.</summary>
    public static Vector2Int Next(this Vector2Int gridCoord, E_Dir dir)
    {
        HandleCoordByDir(ref gridCoord, dir);
        return gridCoord;
    }
}
