namespace Yunfan.Rules;

/// <summary>One side of a battle.</summary>
public sealed record TeamSetup
{
    /// <summary>The player that the side belongs to; 0 for monsters.</summary>
    public long CharId { get; init; }

    /// <summary>The groups that fight one after the other.</summary>
    public required IReadOnlyList<WaveSetup> Waves { get; init; }

    /// <summary>The side moves gems on a board of its own. Monsters have none: they attack when their countdown ends.</summary>
    public bool HasBoard { get; init; }
}
