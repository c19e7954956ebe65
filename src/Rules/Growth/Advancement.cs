namespace Yunfan.Rules;

/// <summary>Keepsakes and briefcases rise by swallowing others of their kind. These are the levels of one rank of them.</summary>
public sealed class Advancement
{
    /// <param name="Need">The experience to the next level.</param>
    /// <param name="Cost">The price of the step to the next level.</param>
    /// <param name="SameRankExp">What a piece of this level gives as material to one of its own rank.</param>
    public record Step(int Need, int CostItem, int Cost, int SameRankExp, int OtherRankExp, bool IsTop);

    /// <param name="Need">What <paramref name="Exp"/> must reach for one more level; 0 at the top.</param>
    public readonly record struct Outcome(int Level, int Exp, int Need, int CostItem, long Cost, bool IsTop);

    const int TopMark = 1;

    readonly int rank;
    readonly List<Step> steps;

    Advancement(int rank, IEnumerable<Step> steps) => (this.rank, this.steps) = (rank, [.. steps]);

    public static Advancement OfKeepsakes(int rank) => new(rank,
        from row in TableDataManager.GetAll<TableEquipUpStarProps>()
        where row.rank == rank
        select new Step(
            row.rankStarMaxExp, row.cousumeItemId, row.cousumeNum, row.sameConversionExp, row.notSameConversionExp, row.UpStarType == TopMark));

    public static Advancement OfBriefcases(int rank) => new(rank,
        from row in TableDataManager.GetAll<TableOfficialUpLevelProps>()
        where row.rank == rank
        select new Step(
            row.rankStarMaxExp, row.cousumeItemId, row.cousumeNum, row.sameConversionExp, row.notSameConversionExp, row.UpStarType == TopMark));

    public Step At(int level) => steps[Math.Min(level, steps.Count - 1)];

    /// <summary>What a piece of this rank and the given level is worth to a target of some rank.</summary>
    public int ExpAsMaterial(int level, int targetRank) => targetRank == rank ? At(level).SameRankExp : At(level).OtherRankExp;

    /// <summary>Every level that is crossed has its price. Material that crosses none costs the price of the current level.</summary>
    public Outcome With(int level, int exp, int added)
    {
        var first = At(level);
        long cost = 0;
        for (exp += added; !At(level).IsTop && exp >= At(level).Need; level++)
        {
            exp -= At(level).Need;
            cost += At(level).Cost;
        }
        if (At(level).IsTop) return new(level, 0, 0, first.CostItem, cost, IsTop: true);
        return new(level, exp, At(level).Need, first.CostItem, cost > 0 ? cost : first.Cost, IsTop: false);
    }
}
