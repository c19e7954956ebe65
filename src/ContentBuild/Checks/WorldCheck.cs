using Table;
using Yunfan.Game;

namespace Yunfan.ContentBuild;

/// <summary>What the world of the alliances relies on.</summary>
static class WorldCheck
{
    const int Alliances = 3, Homes = 21, MinesInAList = 10, SeedsInTheBag = 5;

    [Rule]
    public static void Run(TableSet set)
    {
        set.RunsOn<TableNWTeamBossInfo>(r => r.id);
        set.RunsOn<TableNWorldEnergyBuy>(r => r.id);

        foreach (var place in set.Rows<TableNWPoint>().GroupBy(r => r.cellCoord).Where(g => g.Count() > 1))
            set.Report(place.Last(), "stands on another place");
        for (int camp = 1; camp <= Alliances; camp++)
            for (int home = 1; home <= Homes; home++)
                if (!set.Has<TableNWPoint>(100000 + 1000 * camp + home)) set.Report<TableNWPoint>($"alliance {camp} has no home {home}");

        // A march names its target by id alone.
        object[] targets = [.. set.Rows<TableNWTradeWarInfo>(), .. set.Rows<TableNWResPointInfo>(), .. set.Rows<TableNWTeamBossInfo>()];
        foreach (var same in targets.GroupBy(Id).Where(g => g.Count() > 1)) set.Report(same.Last(), $"{same.Key} is another target's id, too");

        foreach (var level in set.Rows<TableNWTradeWarInfo>().GroupBy(r => r.level))
            if (level.Select(r => r.campId).Distinct().Count() != Alliances)
                set.Report(level.First(), $"level {level.Key} is missing for an alliance");
        if (set.Rows<TableNWTradeWarInfo>() is [.., var last] && set.Rows<TableNWTradeWarInfo>().Any(r => r.level > last.level))
            set.Report(last, "the last row has to have the highest level");

        foreach (var list in set.Rows<TableNWResPointInfo>().Where(r => r.quality == 1).GroupBy(r => (r.type, r.campId)))
            if (list.Count() < MinesInAList) set.Report(list.First(), $"the page lists {MinesInAList} of them");
        set.Refuse<TableNWResPointInfo>(r => r.totleTime <= 0, "needs a time");
        set.Refuse<TableNWResPointInfo>(r => Yield(r) <= 0, "yields nothing");
        var mines = set.Rows<TableNWResPointInfo>().OrderBy(r => r.type).ThenBy(r => r.level).ToList();
        foreach (var (lower, higher) in mines.Zip(mines.Skip(1)))
            if (lower.type == higher.type && lower.level < higher.level && Yield(lower) >= Yield(higher))
                set.Report(higher, "yields no more than a mine of a lower level");

        var crops = set.Rows<TableNWCrops>();
        if (crops.Count(r => r.isShowBag) < SeedsInTheBag) set.Report<TableNWCrops>($"the bag shows {SeedsInTheBag} at once");
        foreach (var crop in crops.Where(r => r.MatureTime * 60 != r.TotalCycleCount * r.PerCycleTime))
            set.Report(crop, "bears longer or shorter than its cycles take");

        int danger = int.MaxValue;
        foreach (var grade in set.Rows<TableNWFarmWarDangerous>())
        {
            if (grade.dangerous >= danger) set.Report(grade, "grades begin with the worst");
            danger = grade.dangerous;
        }
        set.Refuse<TableNWorldBossInfo>(r => r.campGifts?.Length != Alliances, "needs gifts for three alliances");
    }

    /// <summary>Cells are drawn where a map's file has them, and looked for where its table has them.</summary>
    [Rule]
    public static void MapsAgreeWithTheirPoints(Content content)
    {
        var set = new TableSet(content.Tables.Tables, content.Problems);
        Compare<TableNWPoint>("NWorld/testMap.asset", static row => (row.id, row.cellCoord));
        Compare<TableSCPoint>("SeaChapter/chapterMap.asset", static row => (row.id, row.cellCoord));

        void Compare<T>(string map, Func<T, (int Id, string Place)> pointOf)
        {
            var file = PackageJson.Read<MapAsset>(content.Files.SelectMany(static bundle => bundle.Files).First(f => f.Path.EndsWith(map)).Bytes);
            var cells = new SCMapConfigVo(map, file).GetCellConfigList()
                .Select(static cell => (Id: cell.GetCombineExportID(), Place: $"{cell.pPos.Cell.x}|{cell.pPos.Cell.y}")).ToHashSet();
            set.Refuse<T>(row => !cells.Contains(pointOf(row)), $"maps/{map} has no such cell there");
        }
    }

    static int Yield(TableNWResPointInfo mine) => int.Parse(mine.giftsSpeed.Split('|')[1]);

    static int Id(object target) => target switch
    {
        TableNWTradeWarInfo row => row.id,
        TableNWResPointInfo row => row.id,
        TableNWTeamBossInfo row => row.id,
        _ => 0,
    };
}
