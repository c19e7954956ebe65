namespace Yunfan.Rules;

/// <summary>A hit before it meets its target.</summary>
/// <param name="Critical">Added to the common chance of a critical hit.</param>
/// <param name="CriticalDamage">Added to the common factor of a critical hit.</param>
readonly record struct Blow(double Amount, int Element, bool IsGem, double Critical = 0, double CriticalDamage = 0);
