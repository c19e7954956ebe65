namespace Yunfan.Rules;

/// <summary>A cell of the board: x is the row and y the column, both from 0. Row 0 is the top row of the player's own board.</summary>
public readonly record struct CellPos(int x, int y)
{
    /// <summary>No cell.</summary>
    public static readonly CellPos None = new(-1, -1);

    public override string ToString() => $"{x}, {y}";
}
