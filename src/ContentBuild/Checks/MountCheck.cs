using Table;

namespace Yunfan.ContentBuild;

/// <summary>What the garage relies on.</summary>
static class MountCheck
{
    [Rule]
    public static void Run(TableSet set)
    {
        for (int quality = 1; quality <= 5; quality++)
            if (!set.Rows<TableRide>().Any(r => r.quality == quality))
                set.Report<TableRide>($"the page has a tab for quality {quality} and opens its first mount");
        if (set.Rows<TableRideFerfectGoldBouns>().Count != 2) set.Report<TableRideFerfectGoldBouns>("two rows: perfect parts, then the highest rank");

        var levels = set.Rows<TableRideLevel>();
        for (int i = 0; i < levels.Count; i++)
        {
            bool isFirst = i == 0 || levels[i - 1].id != levels[i].id;
            if (levels[i].level != (isFirst ? 1 : levels[i - 1].level + 1))
                set.Report(levels[i], "the levels of a mount stand together and run on from 1");
        }
        set.Refuse<TableRide>(m => !levels.Any(l => l.id == m.id), "has no levels");
        set.Refuse<TableRidePart>(r => r.pos is < 1 or > 4 || r.partRank is < 1 or > 5, "parts 1 to 4 have ranks 1 to 5");
    }
}
