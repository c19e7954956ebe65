namespace Yunfan.Rules;

/// <summary>How a battle stands.</summary>
/// <param name="IsWon">Whether the player has won; null while the battle runs.</param>
/// <param name="Turns">Turns that the player has taken.</param>
/// <param name="Waves">Enemy waves that he has beaten.</param>
/// <param name="Damage">HP that he has taken from the enemies.</param>
/// <param name="Heroes">The heroes of the team that fought last, the fallen included.</param>
public sealed record BattleResult(bool? IsWon, int Turns, int Waves, long Damage, IReadOnlyList<FighterState> Heroes);

/// <summary>What is left of a fighter.</summary>
/// <param name="HpPercent">0 only for the fallen.</param>
public sealed record FighterState(FighterSetup Setup, int HpPercent, int Power);
