using static ProtocPacket.DUNGEON_EVENT;

namespace Yunfan.Server;

/// <summary>Builds a chapter of the maze: floors to choose on, then the boss, the box and the door, each alone on its floor.</summary>
static class MazeChapters
{
    const int FirstDungeon = 7000, DungeonsPerChapter = 10, OrdinaryFoes = 5, AllFoes = 8, Boss = 9, Mercenaries = 3, Goods = 4;

    static readonly DUNGEON_EVENT[] rests = [DungeonWaiterInvite, DungeonDoctor, DungeonRelife, DungeonBusniss];

    public static int Count => TableDataManager.GetAll<RuleMazeChapter>().Count;

    public static RuleMazeChapter Rule(this MazeRun run) => TableDataManager.GetById<RuleMazeChapter>(run.Chapter);
    public static bool DoorOpensByItself(this MazeRun run) => run.Rule().doors == 0;

    public static void Begin(this MazeRun run, int chapter, Random random)
    {
        (run.Chapter, run.PlotId, run.Plots) = (chapter, 0, []);
        var rule = run.Rule();
        int bossFloor = rule.widths.Length + 1;
        // Rests are dealt from a deck, so that each kind turns up before any comes again.
        var deck = new Queue<DUNGEON_EVENT>(Enumerable.Range(0, rule.widths.Sum()).SelectMany(_ => random.Pick(rests, rests.Length)));

        for (int floor = 1; floor < bossFloor; floor++)
        {
            int width = rule.widths[floor - 1];
            var fights = random.Pick(Enumerable.Range(0, width), rule.fights[floor - 1]);
            for (int place = 0; place < width; place++)
            {
                if (fights.Contains(place)) AddFight(floor, 1 + random.Next(floor == 1 ? OrdinaryFoes : AllFoes));
                else run.Stock(Add(floor, deck.Dequeue()), random);
            }
        }
        AddFight(bossFloor, Boss);
        Add(bossFloor + 1, DungeonBox);
        Add(bossFloor + 2, DungeonNextChapter);

        MazePlot Add(int floor, DUNGEON_EVENT kind)
        {
            run.Plots.Add(new() { Id = run.Plots.Count + 1, Floor = floor, Kind = kind });
            return run.Plots[^1];
        }

        void AddFight(int floor, int foe)
        {
            var plot = Add(floor, DungeonRndMonster);
            double percent = double.Lerp(rule.firstPower, rule.lastPower, (floor - 1.0) / (bossFloor - 1));
            plot.Dungeon = FirstDungeon + DungeonsPerChapter * chapter + foe;
            plot.Power = (long)(run.Yardstick.TeamPower * percent / 100);
        }
    }

    public static void Stock(this MazeRun run, MazePlot plot, Random random) => plot.Offers = plot.Kind switch
    {
        DungeonWaiterInvite => run.Strangers(random),
        DungeonBusniss => random.Pick(TableDataManager.GetAll<RuleMazeGoods>().Select(row => row.id), Goods),
        _ => [],
    };

    /// <summary>Two of one template cannot fight side by side, so whom the party has, or may hire at another camp, comes last.</summary>
    static List<int> Strangers(this MazeRun run, Random random)
    {
        var all = TableDataManager.GetAll<TablePerson>().ConvertAll(static row => row.id);
        return [.. random.Pick(all, all.Count).OrderBy(id => run.Party.Exists(member => member.Template == id))
            .ThenBy(id => run.Plots.Exists(plot => plot.Offers.Contains(id))).Take(Mercenaries)];
    }

    // ---- Finding the way ----

    public static MazePlot Plot(this MazeRun run, int id) => run.Plots.Find(plot => plot.Id == id);

    /// <summary>The plot lies on the next floor, touches the party's, and no other of that floor is chosen.</summary>
    public static bool CanReach(this MazeRun run, MazePlot plot)
    {
        int floor = run.Plot(run.PlotId)?.Floor ?? 0;
        int width = Math.Max(1, run.Plots.Count(p => p.Floor == floor));
        var next = run.Plots.FindAll(p => p.Floor == floor + 1);
        return next.Contains(plot) && !next.Exists(p => p.IsLocked) && MazeRules.Connects(run.PlotId, width, plot.Id, next.Count);
    }

    // ---- What a plot holds ----

    /// <summary>A fight's formation, then its monsters.</summary>
    public static int[] Wave(this MazePlot plot) => [.. ListText.IntGroups(TableDataManager.GetById<TableMTNewDungeon>(plot.Dungeon).monsterList)[0]];

    public static List<(int Item, long Count)> Spoils(this MazePlot plot) =>
        ItemList.Parse(TableDataManager.GetById<TableMTDungeon>(plot.Dungeon).awardIds);

    public static ((int Item, long Count) Goods, (int Item, long Count) Price) Ware(this MazePlot plot, int place)
    {
        var row = TableDataManager.GetById<RuleMazeGoods>(plot.Offers[place]);
        return (ItemList.Parse(row.goods)[0], ItemList.Parse(row.price)[0]);
    }
}
