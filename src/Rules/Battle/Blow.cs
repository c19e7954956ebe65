namespace Yunfan.Rules;

/// <summary>A hit before it meets its target.</summary>
/// <param name="Critical">Added to the common chance of a critical hit.</param>
/// <param name="CriticalDamage">Added to the common factor of a critical hit.</param>
readonly record struct Blow(double Amount, int Element, bool IsGem, double Critical = 0, double CriticalDamage = 0)
{
    /// <summary>Both in one hit, with their luck on average.</summary>
    public Blow Plus(Blow other)
    {
        double sum = Amount + other.Amount, weight = other.Amount / Math.Max(1, sum);
        return this with
        {
            Amount = sum,
            Critical = double.Lerp(Critical, other.Critical, weight),
            CriticalDamage = double.Lerp(CriticalDamage, other.CriticalDamage, weight),
        };
    }
}
