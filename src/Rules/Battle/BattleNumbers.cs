namespace Yunfan.Rules;

/// <summary>The numbers that balance a battle.</summary>
public sealed record BattleNumbers
{
    /// <summary>For each element the one it is strong against; 0 for none.</summary>
    public IReadOnlyDictionary<int, int> EdgeTo { get; init; } = new Dictionary<int, int>();
    public double EdgeRate { get; init; } = 1.3;
    public double AntiEdgeRate { get; init; } = 0.75;
    public double CriticalChance { get; init; } = 0.1;
    public double CriticalRate { get; init; } = 1.5;

    /// <summary>A factor on every hit of a gem or a skill.</summary>
    public double DamageRate { get; init; } = 1;

    /// <summary>How much of the whole team's attack a gem carries when nobody of its colour lives.</summary>
    public double NoColorRate { get; init; } = 0.1;

    public int MaxPower { get; init; } = 100;
    public int PowerPerGem { get; init; } = 15;

    /// <summary>Power that a monster gains from each gem that hits it.</summary>
    public int PowerPerHit { get; init; } = 3;

    /// <summary>Power that a monster gains from each of its ordinary attacks.</summary>
    public int PowerPerAttack { get; init; } = 35;

    /// <summary>The colours of the gems.</summary>
    public IReadOnlyList<int> Elements { get; init; } = MTMatchHelper.AllElements;

    /// <summary>How long a client gets to play what it was told before a side that plays by itself goes on.</summary>
    public double PlaybackSeconds { get; init; } = 8;

    /// <summary>What is left of that time once the client says that it is done.</summary>
    public double ThinkSeconds { get; init; } = 1;

    /// <summary>A rival on his own board plays like a person: he thinks up to so much longer.</summary>
    public double RivalPonderSeconds { get; init; }

    /// <summary>How often he forgets his skills and takes the first move he sees.</summary>
    public double RivalSlipChance { get; init; }

    /// <summary>How likely he leaves in a turn in which he has as good as lost.</summary>
    public double RivalFleeChance { get; init; }
}
