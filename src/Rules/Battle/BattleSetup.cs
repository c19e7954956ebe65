namespace Yunfan.Rules;

/// <summary>Everything a battle starts from. Two battles with equal setups and equal operations are equal.</summary>
public sealed record BattleSetup
{
    /// <summary>The row of the dungeon table, from which the client takes background, music and wave names.</summary>
    public required int BattleId { get; init; }
    public required E_Fight_Type FightType { get; init; }

    /// <summary>The player, who owns the battle and moves first.</summary>
    public required TeamSetup Owner { get; init; }
    public required TeamSetup Enemy { get; init; }

    public int Seed { get; init; }

    /// <summary>Turns that the player may take in each wave; 0 for no limit.</summary>
    public int TurnLimit { get; init; }

    /// <summary>Running out of turns ends the battle as won: such battles are about the damage done.</summary>
    public bool WinsAtTurnLimit { get; init; }

    /// <summary>Seconds that a player has for a turn against another player; then his side plays by itself. 0 for no limit.</summary>
    public double TurnSeconds { get; init; }

    /// <summary>Talents of which three are offered between two waves; empty for no offers.</summary>
    public IReadOnlyList<TalentSetup> Talents { get; init; } = [];

    /// <summary>Talents that the player holds from the start.</summary>
    public IReadOnlyList<TalentSetup> HeldTalents { get; init; } = [];

    public BattleNumbers Numbers { get; init; } = new();
}
