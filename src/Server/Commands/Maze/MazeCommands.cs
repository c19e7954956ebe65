using static ProtocPacket.DUNGEON_EVENT;

namespace Yunfan.Server;

/// <summary>
/// The daily run through the maze. A plot is locked, used, finished and walked onto, each by a request of its own. The game may be ended
/// between any two of them, so every step can be repeated and has its effect only once.
/// </summary>
static class MazeCommands
{
    const int TalentsOffered = 3;

    [On(Moment.Enter), On(Moment.Restart)]
    static void PushRun(Player player) => player.Push(GAME.G_SMDungeonInfo, Tell(player, new()));

    [On(Moment.NewDay)]
    static void Reset(Player player)
    {
        player.State.Maze = null;
        PushRun(player);
    }

    [Command(GAME.G_CMDungeonInfo)]
    static sm_dungeon_info Tell(Player player, cm_dungeon_info request)
    {
        // Who has opened the door is in the next chapter, even if his client never asked to go on. One that opens by itself takes no tap.
        if (player.State.Maze is { IsAllFinished: false, Plots: [.., var box, var door] } run
            && (door.IsFinished || (box.IsFinished && run.DoorOpensByItself()))) PassDoor(player, run, door);
        return new() { DungeonData = player.MazeRecord() };
    }

    [Command(GAME.G_CMDungeonStart, Needs = TableOpenFuncEnum.PersonTalent)]
    static sm_dungeon_start Start(Player player, cm_dungeon_start request)
    {
        if (player.State.Maze != null) throw player.Refuse("今天已经进入过迷宫了");
        if (request.WaiterObjIds.Count is < 1 or > MazeRules.PartySize) throw player.Refuse($"请选择1到{MazeRules.PartySize}位勇士");
        List<MazeMember> party = [.. request.WaiterObjIds.Select(player.NamedHero).Select(h => new MazeMember { Id = h.Id, Template = h.Template })];
        RefuseTwins(player, party);

        player.State.Maze = new() { Created = player.Realm.Clock.Now, Yardstick = MazeParty.Measure(player), Party = party };
        player.State.Maze.Begin(chapter: 0, player.Realm.Random);
        return new() { DungeonType = DUNGEON_TYPE_EVENT.TypeCommon, WaiterObjIds = { request.WaiterObjIds }, DungeonData = player.MazeRecord() };
    }

    static void RefuseTwins(Player player, List<MazeMember> members)
    {
        if (members.DistinctBy(member => member.Template).Count() < members.Count) throw player.Refuse("同一位勇士只能上阵一次");
    }

    static (MazeRun Run, MazePlot Plot) Find(Player player, int plotId)
    {
        var run = player.State.Maze is { IsAllFinished: false } running ? running : throw player.Refuse("今天的迷宫已经关闭");
        return (run, run.Plot(plotId) ?? throw player.Refuse("没有这个地块"));
    }

    static (MazeRun Run, MazePlot Plot) FindLocked(Player player, int plotId) =>
        Find(player, plotId) is { Plot.IsLocked: true } found ? found : throw player.Refuse("还没有走到这个地块");

    // ---- The walk ----

    [Command(GAME.G_CMDungeonLockNextPlot)]
    static sm_dungeon_lock_next_plot Lock(Player player, cm_dungeon_lock_next_plot request)
    {
        var (run, plot) = Find(player, request.PlotId);
        if (!plot.IsLocked && !run.CanReach(plot)) throw player.Refuse("现在去不了这个地块");
        plot.IsLocked = true;
        return new() { PlotId = plot.Id };
    }

    /// <summary>Also how a plot is given up. A fight has to be won.</summary>
    [Command(GAME.G_CMDungeonFinishNextPlot)]
    static sm_dungeon_finish_next_plot GiveUp(Player player, cm_dungeon_finish_next_plot request)
    {
        var (run, plot) = FindLocked(player, request.PlotId);
        if (plot is { Kind: DungeonRndMonster, IsFinished: false }) throw player.Refuse("请先打败这里的敌人");
        Finish(player, run, plot);
        return new() { PlotId = plot.Id };
    }

    static void Finish(Player player, MazeRun run, MazePlot plot)
    {
        if (plot.IsFinished) return;
        plot.IsFinished = true;
        // A finished box answers no tap, so the party is past it at once.
        if (plot.Kind == DungeonBox) run.PlotId = plot.Id;
        player.Report(Fact.DungeonFields);
    }

    [Command(GAME.G_CMDungeonGotoNextPlot)]
    static void GoOn(Player player, cm_dungeon_goto_next_plot request)
    {
        var (run, plot) = FindLocked(player, request.PlotId);
        if (!plot.IsFinished || plot is { Kind: DungeonRndMonster, IsTalentChosen: false }) throw player.Refuse("这个地块的事情还没有办完");
        if (plot.Id < run.PlotId) throw player.Refuse("迷宫里不能走回头路");
        run.PlotId = plot.Id;
        player.Push(GAME.G_SMDungeonGotoNextPlot, new sm_dungeon_goto_next_plot { PlotId = plot.Id });
        if (plot.Kind != DungeonNextChapter) return;
        PassDoor(player, run, plot);
        player.Push(GAME.G_SMDungeonUpdateChapter, new sm_dungeon_update_chapter { DungeonData = player.MazeRecord() });
    }

    static void PassDoor(Player player, MazeRun run, MazePlot door)
    {
        if (run.Chapter + 1 < MazeChapters.Count) run.Begin(run.Chapter + 1, player.Realm.Random);
        else (run.PlotId, run.IsAllFinished) = (door.Id, true);
    }

    // ---- What plots do ----

    [Command(GAME.G_CMDungeonNextPlotOpr)]
    static sm_dungeon_next_plot_opr Use(Player player, cm_dungeon_next_plot_opr request)
    {
        var (run, plot) = FindLocked(player, request.PlotId);
        if (plot is { Kind: DungeonRndMonster, IsFinished: false })
        {
            Attack(player, run, plot, run.Named(player, request.WaiterIds));
            return null;
        }
        var gains = plot.IsFinished ? [] : TakeEffect(player, run, plot, request);
        player.Give(gains);
        if (plot.Kind != DungeonBusniss) Finish(player, run, plot);
        return new()
        {
            PlotId = plot.Id, PlotData = run.Record(plot), WaiterDatas = { run.OwnRecords() }, TempWaiters = { run.HiredRecords() },
            Items = { gains.Select(gain => new dungeon_item { ItemId = gain.Item, Num = (int)gain.Count }) },
        };
    }

    /// <summary>Answers the items that the plot gives.</summary>
    static List<(int Item, long Count)> TakeEffect(Player player, MazeRun run, MazePlot plot, cm_dungeon_next_plot_opr request)
    {
        switch (plot.Kind)
        {
            case DungeonBox: return ItemList.Parse(run.Rule().box);
            case DungeonBusniss: return Buy(player, plot, Offer(player, plot, request.Value1));
            case DungeonWaiterInvite:
                run.Hire(plot.Offers[Offer(player, plot, request.Value1)]);
                break;
            case DungeonDoctor:
                foreach (var member in run.Party.Where(MazeParty.IsAlive)) member.HpPercent = Math.Min(100, member.HpPercent + MazeRules.Healing);
                break;
            case DungeonRelife:
                if (run.Named(player, request.WaiterIds) is not [{ HpPercent: 0 } fallen]) throw player.Refuse("请选择一位倒下的勇士");
                fallen.HpPercent = 100;
                break;
        }
        return [];
    }

    static int Offer(Player player, MazePlot plot, long place) =>
        place >= 0 && place < plot.Offers.Count ? (int)place : throw player.Refuse("没有这个选项");

    static List<(int Item, long Count)> Buy(Player player, MazePlot plot, int place)
    {
        if (plot.Sold.Contains(place)) return [];
        var (goods, price) = plot.Ware(place);
        player.Pay([price]);
        plot.Sold.Add(place);
        return [goods];
    }

    // ---- Fights and talents ----

    static void Attack(Player player, MazeRun run, MazePlot plot, List<MazeMember> lineup)
    {
        if (player.IsFighting()) return;
        if (lineup.Count is < 1 or > HeroRules.TeamSize || !lineup.TrueForAll(MazeParty.IsAlive)) throw player.Refuse("请选择出战的勇士");
        RefuseTwins(player, lineup);
        run.Lineup = lineup.ConvertAll(member => member.Id);
        player.BeginFight(new(E_Fight_Type.FightDungeonFight, plot.Dungeon)
        {
            About = plot, Heroes = lineup.ConvertAll(member => run.Fighter(player, member)), Talents = [.. run.Talents],
            Power = MazeRules.FoePower(MazeRules.PlotIcon(plot.Wave()[1..]), plot.Power), MaySkip = false,
        });
    }

    [FightOver(E_Fight_Type.FightDungeonFight)]
    static void Fought(Player player, FightEnd end)
    {
        if (end.Fight.About is not MazePlot plot) return;
        if (end.IsWon) end.Reward(plot.Spoils());
        // The maze may have been built anew during the battle.
        if (player.State.Maze is not { } run || !run.Plots.Contains(plot)) return;
        foreach (var hero in end.Result.Heroes)
        {
            if (run.Party.Find(member => member.Id == hero.Setup.ObjId) is not { } member) continue;
            (member.HpPercent, member.Energy) = (hero.HpPercent, hero.HpPercent > 0 ? hero.Power : 0);
        }
        run.GetUpIfBeaten();
        if (end.IsWon)
        {
            Finish(player, run, plot);
            // After the last boss there is nobody left to use them on.
            bool isLast = run.Plots.FindLast(static other => other.Kind == DungeonRndMonster) == plot;
            plot.IsTalentChosen = isLast && run.Chapter + 1 == MazeChapters.Count;
            if (!plot.IsTalentChosen) plot.Talents = OfferTalents(player.Realm.Random, MazeRules.PlotIcon(plot.Wave()[1..]));
        }
        player.Push(GAME.G_SMDungeonUpdateWaiters, run.PartyUpdate(end.IsWon ? plot : null));
    }

    /// <summary>Stronger foes leave better talents: of their own grade or the next.</summary>
    static List<int> OfferTalents(Random random, int grade)
    {
        var fitting = TableDataManager.GetAll<TableRogerLikeTalent>().Where(talent => talent.tQuality - grade is 0 or 1);
        return random.Pick(fitting.Select(talent => talent.id), TalentsOffered);
    }

    [Command(GAME.G_CMDungeonChooseTalent)]
    static sm_dungeon_choose_talent ChooseTalent(Player player, cm_dungeon_choose_talent request)
    {
        var (run, plot) = FindLocked(player, request.PlotId);
        if (plot.IsTalentChosen) return null;
        if ((uint)request.Index >= plot.Talents.Count) throw player.Refuse("没有这种天赋");
        plot.IsTalentChosen = true;
        run.Talents.Add(plot.Talents[request.Index]);
        return new() { PlotId = plot.Id, Index = request.Index, TalentId = run.Talents[^1] };
    }

    /// <summary>No chapter of ours offers talents before it begins.</summary>
    [Command(GAME.G_CMDungeonChooseBeforTalent)]
    static void ChooseOpeningTalent(Player player, cm_dungeon_choose_befor_talent request) => throw player.Refuse("没有这种天赋");

    // ---- For testers ----

    [Gm("maze reset"), Gm("dungeon reset")]
    static void ResetNow(Player player, GmText text) => Reset(player);

    /// <summary>
    /// "maze to chapter floor [kind]": the running party stands in the middle of this floor of a fresh chapter. Both count from 0.
    /// With a kind (3 tavern, 4 doctor, 5 spring, 6 merchant), the whole next floor is of it.
    /// </summary>
    [Gm("maze to")]
    static void Jump(Player player, GmText text)
    {
        var run = RunOf(player);
        run.IsAllFinished = false;
        run.Begin((int)Math.Clamp(text.Number(2), 0, MazeChapters.Count - 1), player.Realm.Random);
        foreach (var floor in run.Plots.Where(plot => plot.Floor <= text.Number(3)).GroupBy(plot => plot.Floor))
        {
            var middle = floor.ElementAt(floor.Count() / 2);
            (middle.IsLocked, middle.IsFinished, middle.IsTalentChosen, run.PlotId) = (true, true, middle.Kind == DungeonRndMonster, middle.Id);
        }
        if ((DUNGEON_EVENT)text.Number(4) is >= DungeonWaiterInvite and <= DungeonBusniss and var kind)
            foreach (var plot in run.Plots.Where(plot => plot.Floor == text.Number(3) + 1))
            {
                plot.Kind = kind;
                run.Stock(plot, player.Realm.Random);
            }
        PushRun(player);
    }

    static MazeRun RunOf(Player player) => player.State.Maze ?? throw player.Refuse("请先进入迷宫");

    [Gm("dungeon addtalent", Needs = 1)]
    static void AddTalent(Player player, GmText text)
    {
        var talent = TableDataManager.GetById<TableRogerLikeTalent>((int)text.Number(2), false) ?? throw player.Refuse("没有这种天赋");
        RunOf(player).Talents.Add(talent.id);
        PushRun(player);
    }

    [Gm("dungeon cleartalent")]
    static void ForgetTalents(Player player, GmText text)
    {
        RunOf(player).Talents.Clear();
        PushRun(player);
    }

    /// <summary>The first team sets out, and the client stays where it is.</summary>
    [Gm("maze start")]
    static void StartWithTeam(Player player, GmText text)
    {
        Start(player, new() { WaiterObjIds = { player.Team(0).Select(static hero => hero.Id) } });
        PushRun(player);
    }
}
