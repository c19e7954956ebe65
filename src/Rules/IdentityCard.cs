using System.Globalization;

namespace Yunfan.Rules;

/// <summary>The number of an identity card: 18 characters with a check digit, or the older 15 digits with a year of two.</summary>
public static class IdentityCard
{
    static readonly int[] weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
    const string CheckDigits = "10X98765432";

    /// <summary>The day of birth. Null when the number holds none.</summary>
    public static DateOnly? BirthOf(string number)
    {
        var date = number.Length switch { 18 => number[6..14], 15 => "19" + number[6..12], _ => "" };
        return DateOnly.TryParseExact(date, "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var birth) ? birth : null;
    }

    /// <summary>Whether there are digits in all places, and the right check digit.</summary>
    public static bool IsWellFormed(string number)
    {
        if (!number.Take(weights.Length).All(char.IsAsciiDigit)) return false;
        if (number.Length != weights.Length + 1) return number.Length == 15;
        int sum = weights.Select((weight, i) => (number[i] - '0') * weight).Sum();
        return char.ToUpperInvariant(number[^1]) == CheckDigits[sum % CheckDigits.Length];
    }

    /// <summary>In full years. Whoever was born on a 29 February is a year older on 1 March, if there is no such day in that year.</summary>
    public static int AgeOn(DateOnly today, DateOnly birth)
    {
        int years = today.Year - birth.Year;
        return today.AddYears(-years) < birth ? years - 1 : years;
    }
}
