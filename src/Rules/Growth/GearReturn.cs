namespace Yunfan.Rules;

/// <summary>What comes back of the experience in a piece of gear when it is taken apart.</summary>
public static class GearReturn
{
    /// <summary>The coins for each point of experience, and the points that make a whetstone. A check holds that strengthening takes more.</summary>
    public const int CoinsForAPoint = 10, PointsForAStone = 100;

    public static int Whetstone => Strengthening.Stones[0];

    /// <summary>Experience put in so far: that of the levels reached, and what has gathered since.</summary>
    public static long Experience(int gear, int level, int exp)
    {
        int curve = TableDataManager.GetById<TablePersonEquip>(gear, false)?.UpLevelType ?? 0;
        var reached = level > 0 ? TableDataManager.GetAll<TablePersonEquipLevel>().Find(r => r.id == curve && r.level == level - 1) : null;
        return exp + (reached?.totalMaxExp ?? 0);
    }

    public static IEnumerable<(int Item, long Count)> Of(int gear, int level, int exp)
    {
        long total = Experience(gear, level, exp);
        return new[] { (MoneyItems.Gold, total * CoinsForAPoint), (Whetstone, total / PointsForAStone) }.Where(r => r.Item2 > 0);
    }
}
