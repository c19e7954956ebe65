namespace Yunfan.Rules;

public static class LadderRules
{
    /// <summary>The rows of TableMTMonsterFormation in which a team may stand. Ladder.xml names the same for the editor.</summary>
    public static readonly IReadOnlyList<int> Formations = [11, 12, 13];

    /// <summary>The time for a move. Ladder.xml names the same for the battle's clock.</summary>
    public const int TurnSeconds = 30;

    /// <summary>Each place of the team on the place of the formation with the same number.</summary>
    public static int[] PlainOrder() => [.. Enumerable.Range(0, HeroRules.TeamSize)];

    /// <summary>Every place of the team stands on exactly one place of the formation.</summary>
    public static bool IsOrder(IEnumerable<int> places) => places.Order().SequenceEqual(PlainOrder());
}
