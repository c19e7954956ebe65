using Table;
using Yunfan.Rules;

namespace Yunfan.ContentBuild;

/// <summary>What gear, keepsakes and briefcases rely on.</summary>
static class GearCheck
{
    const int Gear = 23, Keepsake = 1;

    [Rule]
    public static void Run(TableSet set)
    {
        set.RunsOn<TablePersonEquipItemType>(r => r.id, first: 0);
        set.Refuse<TableItems>(r => r.itemType == Gear && !set.Has<TablePersonEquip>(r.id), "is gear without a row in TablePersonEquip");
        foreach (var gear in set.Rows<TablePersonEquip>())
        {
            var levels = set.Rows<TablePersonEquipLevel>().Where(r => r.id == gear.UpLevelType).Select(r => r.level).ToList();
            var attributes = set.Rows<TablePersonEquipMainAttribute>().Where(r => r.id == gear.id).Select(r => r.level).ToHashSet();
            if (!levels.SequenceEqual(Enumerable.Range(0, levels.Count))) set.Report(gear, "its levels run on from 0");
            if (levels.Any(l => !attributes.Contains(l))) set.Report(gear, "lacks main attributes for some of its levels");
        }
        // Or a piece could be strengthened and taken apart for a profit.
        set.Refuse<TablePersonEquipLevel>(r => r.CostMoneyNum < GearReturn.CoinsForAPoint, "costs fewer coins than come back");
        const int mostPoints = GearReturn.PointsForAStone;
        set.Refuse<TableItems>(r => r.id == GearReturn.Whetstone && r.AdddEquipExp > mostPoints, "gives more experience than it takes");
        Stars(set, set.Rows<TableEquipUpStarProps>(), r => r.rank, r => r.star, r => r.UpStarType, r => r.rankStarMaxExp);
        Stars(set, set.Rows<TableOfficialUpLevelProps>(), r => r.rank, r => r.level, r => r.UpStarType, r => r.rankStarMaxExp);
        foreach (var item in set.Rows<TableItems>().Where(r => r.itemType == Keepsake))
            if (!set.Rows<TableEquipDesc>().Any(r => r.itemId == item.id && r.rank == item.rank))
                set.Report(item, "is a keepsake without a row in TableEquipDesc");
    }

    /// <summary>Previews run from star to star until the one marked as the last.</summary>
    static void Stars<T>(TableSet set, List<T> rows, Func<T, int> rank, Func<T, int> star, Func<T, int> mark, Func<T, int> experience)
    {
        foreach (var line in rows.GroupBy(rank))
        {
            int next = 0;
            foreach (var row in line)
            {
                bool isLast = ReferenceEquals(row, line.Last());
                if (star(row) != next++ || next > 16) set.Report(row, "stars run on from 0 to at most 15");
                if (mark(row) == 1 != isLast) set.Report(row, "UpStarType 1 marks the last star, and only it");
                if (!isLast && experience(row) <= 0) set.Report(row, "needs experience above 0 for the next star");
            }
        }
    }
}
