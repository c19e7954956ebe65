using Table;

namespace Yunfan.ContentBuild;

/// <summary>What the sea's chapters rely on.</summary>
static class SeaCheck
{
    [Rule]
    public static void Run(TableSet set)
    {
        set.RunsOn<TableSeaChapter>(r => r.id);
        set.RunsOn<TableSCTarget>(r => r.id);
        set.RunsOn<TableSeaChapterQuickFightRevenue>(r => r.id);

        int big = 0;
        foreach (var chapter in set.Rows<TableSeaChapter>())
        {
            if (chapter.bigChapterID < 1) set.Report(chapter, "needs a big chapter");
            else if (chapter.bigChapterID < big || chapter.bigChapterID > big + 1) set.Report(chapter, "big chapters run on from 1 without a gap");
            big = chapter.bigChapterID;
            if (chapter.revenueAward == null) set.Report(chapter, "needs a tax");

            var islands = set.Rows<TableSeaIslandChapterMainEvent>().Where(r => r.chapterID == chapter.id).ToList();
            if (islands.Count is < 6 or > 12) set.Report(chapter, "the progress strip has room for 6 to 12 islands");
            if (islands.Count(r => r.isBossIsland) != 1) set.Report(chapter, "needs one island of its master");
            if (chapter.id == 1 && islands.Exists(r => r.isBossIsland && r.unlockLevel > 1)) set.Report(chapter, "is open at every level");
            var chests = set.Rows<TableSeaChapterChest>().Where(r => r.chapter == chapter.id).ToList();
            if (chests.Where((chest, place) => chest.chestIndex != place).FirstOrDefault() is { } chest)
                set.Report(chest, "a chapter's chests count from 0 without a gap");
            if (chests.LastOrDefault()?.doneTimes != islands.Count)
                set.Report(chapter, $"the last chest has to open with all {islands.Count} islands");
        }
        var targets = set.Rows<TableSCTarget>();
        if (!targets.Select(r => r.targetNed).SequenceEqual(targets.Select(r => r.targetNed).Order())) set.Report<TableSCTarget>("targets rise");
    }
}
