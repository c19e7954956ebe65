namespace Yunfan.Rules;

/// <summary>What comes back of the experience in a piece of gear when it is taken apart.</summary>
public static class GearReturn
{
    const int Whetstones = 102101;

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
        return new[] { (MoneyItems.Gold, total * 10), (Whetstones, total / 100) }.Where(r => r.Item2 > 0);
    }
}
