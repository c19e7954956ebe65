namespace Yunfan.Rules;

/// <summary>Units that enter together; each takes the formation's place of its own number.</summary>
public sealed record WaveSetup(IReadOnlyList<FighterSetup> Fighters, FormationSetup Formation)
{
    /// <summary>For a player's team that follows an empty one; null for the wave's place in the order, counted from 1.</summary>
    public int? Number { get; init; }
}
