/*
 * Checks ages derived from birth dates embedded in 18- and 15-character card numbers.
 */
using Yunfan.Rules;

namespace Yunfan.Tests;

public sealed class IdentityCardTests
{
    /// <summary>
    /// A 29 February birthday falls on 1 March in common years; the impossible 30 February gives
    /// null.
    /// </summary>
    [Theory]
    [InlineData("11010520080615001X", "2026-06-14", 17), InlineData("11010520080615001X", "2026-06-15", 18)]
    [InlineData("11010520080229001X", "2026-02-28", 17), InlineData("11010520080229001X", "2026-03-01", 18)]
    [InlineData("110105800229001", "2028-02-29", 48), InlineData("11010520080230001X", "2026-03-01", null)]
    public void A_player_is_a_year_older_on_his_birthday(string number, string today, int? age) =>
        Assert.Equal(age, IdentityCard.BirthOf(number) is { } birth ? IdentityCard.AgeOn(DateOnly.Parse(today), birth) : null);
}
