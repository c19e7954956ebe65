using System.Globalization;

namespace Yunfan.Server;

/// <summary>Reads the age out of an identity-card number: 18 characters with a check digit, or the older 15 digits.</summary>
static class IdentityCard
{
    static readonly int[] weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
    const string CheckDigits = "10X98765432";

    public static bool TryReadAge(string number, long now, out int age)
    {
        age = 0;
        number = number.Trim().ToUpperInvariant();
        var birth = number.Length == 15 ? "19" + number[6..12] : number.Length == 18 ? number[6..14] : "";
        if (!number[..Math.Min(number.Length, 17)].All(char.IsAsciiDigit)) return false;
        if (number.Length == 18 && CheckDigits[number.Take(17).Select((c, i) => (c - '0') * weights[i]).Sum() % 11] != number[17]) return false;
        if (!DateTime.TryParseExact(birth, "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var born)) return false;
        var today = DateTimeOffset.FromUnixTimeMilliseconds(now).AddHours(8).Date;
        age = today.Year - born.Year - (born.AddYears(today.Year - born.Year) > today ? 1 : 0);
        return age >= 0;
    }
}
