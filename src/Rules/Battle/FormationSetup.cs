namespace Yunfan.Rules;

/// <summary>
/// Places of a wave, each with the cells it covers: x is the row, 0 in front, y the board's column. A gem hits the first unit that
/// covers its column.
/// </summary>
/// <param name="Id">The row of the formation table; 0 for heroes, who stand in their panel.</param>
public sealed record FormationSetup(int Id, IReadOnlyList<IReadOnlyList<CellPos>> Places)
{
    /// <summary>Five heroes side by side over seven columns.</summary>
    public static readonly FormationSetup Heroes = new(0,
        [[new(0, 0), new(0, 1)], [new(0, 1), new(0, 2)], [new(0, 2), new(0, 3)], [new(0, 4), new(0, 5)], [new(0, 5), new(0, 6)]]);

    /// <summary>Places for units that are called into a running battle.</summary>
    public IReadOnlyList<IReadOnlyList<CellPos>> SummonPlaces { get; init; } = [];
}
