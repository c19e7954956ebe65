namespace Yunfan.Rules;

/// <summary>How many gifts a player may leave in other cities in a day, and how many of those left in his own he may collect.</summary>
public static class VisitRules
{
    public const int GiftsADay = 10, CollectsADay = 20;
}
