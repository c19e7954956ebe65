namespace Yunfan.Rules;

/// <summary>What a buff does to the unit that carries it. Rates add up over buffs and stacks: 0.3 is 30 % more.</summary>
/// <param name="Id">The row of the buff table, from which the client takes icon and text.</param>
/// <param name="Turns">Turns of the carrier's side; negative for a buff without an end.</param>
public sealed record BuffSetup(int Id, int Turns)
{
    public double Attack { get; init; }

    /// <summary>Damage that is kept off.</summary>
    public double Guard { get; init; }

    /// <summary>Power gained from gems.</summary>
    public double Power { get; init; }

    /// <summary>Damage at the end of each turn, in parts of the giver's attack; negative heals.</summary>
    public double TurnDamage { get; init; }

    /// <summary>Damage that the shield takes before it breaks, in parts of the giver's attack.</summary>
    public double Shield { get; init; }

    public bool BansCasting { get; init; }
    public bool Invincible { get; init; }
    public int MaxCount { get; init; } = 1;
}
