namespace Yunfan.Rules;

/// <summary>The two cards that pay the city's income of a minute or an hour at once.</summary>
public static class IncomeCards
{
    public const int MinuteCard = 101015, HourCard = 101016;

    /// <summary>Their rows in the table of uses.</summary>
    public const int MinuteUse = 64, HourUse = 65;

    /// <summary>How many minutes a use pays; 0 for the use of any other item.</summary>
    public static int MinutesOf(int useId) => useId switch { MinuteUse => 1, HourUse => 60, _ => 0 };
}
