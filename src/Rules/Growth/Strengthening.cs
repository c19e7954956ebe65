namespace Yunfan.Rules;

/// <summary>What whetstones do to a piece of gear: the page previews it, the server carries it out.</summary>
public sealed class Strengthening
{
    /// <summary>The smallest first. Experience beyond the top level comes back in that one.</summary>
    public static readonly int[] Stones = [102101, 102102, 102103];

    readonly List<TablePersonEquipLevel> curve;
    readonly int startLevel, startTotal;

    public Strengthening(int gear, int level, int exp)
    {
        curve = GearRules.Curve(GearRules.Row(gear).UpLevelType);
        startLevel = Math.Min(level, MaxLevel);
        startTotal = TotalAt(startLevel) + exp;
    }

    public int MaxLevel => curve.Count - 1;
    public bool IsAtTop => startLevel >= MaxLevel;

    public static int ExpOf(int stone) => TableDataManager.GetById<TableItems>(stone).AdddEquipExp;

    /// <summary>The experience that leads from this level to the next.</summary>
    public int ExpOfLevel(int level) => curve[level].maxExp;

    /// <summary>The experience that the piece still lacks for a level.</summary>
    public int ExpTo(int level) => Math.Max(0, TotalAt(level) - startTotal);

    public Outcome With(long exp)
    {
        int added = (int)Math.Min(exp, ExpTo(MaxLevel));
        int total = startTotal + added;
        int level = startLevel;
        while (level < MaxLevel && total >= TotalAt(level + 1)) level++;
        return new(level, total - TotalAt(level), added, exp - added, (long)(curve[startLevel].CostMoneyNum * added));
    }

    int TotalAt(int level) => level > 0 ? curve[level - 1].totalMaxExp : 0;

    /// <param name="Exp">Within the new level.</param>
    /// <param name="Added">What went into the piece; the coins are paid for this.</param>
    /// <param name="Overflow">What was too much for the top level.</param>
    public readonly record struct Outcome(int Level, int Exp, int Added, long Overflow, long Cost)
    {
        public long StonesBack => Overflow / ExpOf(Stones[0]);
    }
}
