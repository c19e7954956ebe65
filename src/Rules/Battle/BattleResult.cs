namespace Yunfan.Rules;

/// <summary>How a battle stands.</summary>
/// <param name="IsWon">Whether the player has won; none while the battle runs.</param>
/// <param name="Turns">Turns that the player has taken.</param>
/// <param name="Waves">Enemy waves that he has beaten.</param>
/// <param name="Damage">HP that he has taken from the enemies.</param>
/// <param name="Heroes">His current team.</param>
public sealed record BattleResult(bool? IsWon, int Turns, int Waves, long Damage, IReadOnlyList<FighterState> Heroes);

/// <summary>What is left of a fighter.</summary>
public sealed record FighterState(FighterSetup Setup, long Hp, int Power);
