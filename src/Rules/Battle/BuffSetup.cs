namespace Yunfan.Rules;

/// <summary>What a buff does.</summary>
/// <param name="Id">The row of the buff table, from which the client takes icon and text.</param>
/// <param name="Turns">Turns of the carrier's side; negative for a buff without an end.</param>
/// <param name="Power">How strong it is; <see cref="RuleBuffKind"/> says of what. 0.3 is 30 %.</param>
public sealed record BuffSetup(int Id, int Turns, RuleBuffKind Kind, double Power = 0)
{
    /// <summary>What each stack adds to the carrier.</summary>
    public Rates Rates { get; init; } = Rates.None;
    public int MaxCount { get; init; } = 1;

    /// <summary>Its carrier would be rid of it; a skill that dispels takes these from friends and the others from foes.</summary>
    public bool IsHarmful { get; init; }

    /// <summary>It lies on the giver's board, counts for his whole side and outlives him.</summary>
    public bool IsOnBoard { get; init; }

    /// <summary>It loses a turn when its side's turn begins instead of when it ends: so a guard lasts through the foe's turn.</summary>
    public bool TicksAtTurnStart { get; init; }

    /// <summary>How often a buff that gems set off does act.</summary>
    public double Chance { get; init; } = 1;

    /// <summary>Each gem of this colour that the carrier's side clears adds a stack; 0 for none.</summary>
    public int StacksByClearing { get; init; }

    /// <summary>Each gem of this colour that hits the carrier adds a stack; 0 for none.</summary>
    public int StacksByHit { get; init; }
}
