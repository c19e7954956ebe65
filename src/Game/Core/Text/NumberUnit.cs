namespace Yunfan.Game;

/// <summary>The units in which large numbers are shown. A number takes the first unit whose beginning it reaches.</summary>
readonly record struct NumberUnit(long From, long Divisor, string Name)
{
    // 兆 holds up to five digits before 京 begins.
    static readonly NumberUnit[] All =
    [
        new(100_000_000_000_000_000, 10_000_000_000_000_000, "京"),
        new(1_000_000_000_000, 1_000_000_000_000, "兆"),
        new(100_000_000, 100_000_000, "亿"),
        new(10_000, 10_000, "万"),
    ];

    /// <summary>False for a number that is shown in plain digits.</summary>
    public static bool TryFind(long number, out NumberUnit unit)
    {
        unit = Array.Find(All, u => number >= u.From);
        return unit.Divisor > 0;
    }

    /// <summary>
    /// The number in this unit. It goes through single precision, and as a decimal its digits are those that a player would expect to be
    /// rounded: 10.15 to one place is 10.2.
    /// </summary>
    public decimal Share(long number) => (decimal)(number / (float)Divisor);
}
