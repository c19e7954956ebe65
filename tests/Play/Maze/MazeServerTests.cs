using Google.Protobuf;
using static ProtocPacket.DUNGEON_EVENT;
using static ProtocPacket.GAME;

namespace Yunfan.Tests;

public sealed class MazeServerTests : PlayTest
{
    /// <summary>MAZE_RUNS=3000 plays as many.</summary>
    static readonly int runs = int.Parse(Environment.GetEnvironmentVariable("MAZE_RUNS") ?? "40");

    public MazeServerTests()
    {
        game.EnterCity();
        game.Do("gm hero all 30\nsleep 0.1");
    }

    static cm_dungeon_start Start(Player player, int heroes = 5) =>
        new() { WaiterObjIds = { player.State.Heroes.DistinctBy(hero => hero.Template).Take(heroes).Select(hero => hero.Id) } };

    [Fact]
    public void Every_talent_changes_a_battle()
    {
        // A boss who uses his skill, and heroes who have to be healed.
        const int Dungeon = 1016;
        var heroes = BattleTables.InventTeam(TableDataManager.GetById<TableMTDungeon>(Dungeon).monsterFightPower * 3 / 4, seed: 3);
        Assert.All(TableDataManager.GetAll<RuleTalent>(), talent =>
            Assert.Contains(Enumerable.Range(0, 10), seed => Play(seed) != Play(seed, BattleTables.Talent(talent.id))));

        string Play(int seed, params TalentSetup[] talents)
        {
            var setup = BattleTables.Dungeon(Dungeon, E_Fight_Type.FightDungeonFight, 1, heroes, seed);
            var session = new BattleSession(setup with { HeldTalents = talents });
            session.QuickFinish();
            return string.Join(' ', session.Result.Heroes.Select(static hero => (hero.HpPercent, hero.Power)));
        }
    }

    [Fact]
    public void Anger_that_gear_gives_comes_on_top_of_what_a_hero_has_left() => OnServer(player =>
    {
        const int RageSkill = 2, Rage = 20, Left = 30;
        using var client = new DirectClient(player);
        Assert.True(client.Ask(G_CMDungeonStart, Start(player)));
        var (run, gear) = (player.State.Maze, Outfit.DragonHat);
        player.Hero(run.Party[0].Id).Gear[ItemRows.Slot(gear)] =
            new() { Template = gear, Count = 1, Level = GearRules.RecastLevel, Gear = new() { Current = { Skill = RageSkill } } };
        run.Party[0].Energy = Left;
        Assert.Equal(Left + Rage, run.Fighter(player, run.Party[0]).OtherData.CurPower);
    });

    [Fact]
    public void No_mercenary_is_offered_whose_like_the_party_has_or_may_have_by_then() => OnServer(player =>
    {
        using var client = new DirectClient(player);
        Assert.True(client.Ask(G_CMDungeonStart, Start(player, MazeRules.PartySize)));
        var run = player.State.Maze;
        var offers = run.Plots.Where(static plot => plot.Kind == DungeonWaiterInvite).SelectMany(static plot => plot.Offers).ToList();
        Assert.NotEmpty(offers);
        Assert.Distinct(offers);
        Assert.Empty(offers.Intersect(run.Party.Select(static member => member.Template)));
    });

    [Fact]
    public void Whenever_the_game_is_ended_the_run_can_be_finished_and_pays_each_box_once() => OnServer(player =>
    {
        using var client = new DirectClient(player);
        for (int seed = 0; seed < runs; seed++)
        {
            var random = new Random(seed);
            player.State.Maze = null;
            long diamonds = player.Money(MONEY_TYPE.Gold);
            Assert.True(client.Ask(G_CMDungeonStart, Start(player)));
            for (int taps = 0; Look(client) is { DungeonBase.IsAllFinish: false } run; taps++)
            {
                Assert.True(taps < 500, $"run {seed} is stuck on plot {run.DungeonBase.PlotId}");
                foreach (var (command, request) in Tap(run, random))
                {
                    Assert.True(client.Ask(command, request), $"run {seed}: {command} is refused");
                    bool isLost = player.Battle != null && random.Next(5) == 0;
                    player.Battle?.Send(player.Battle.Session.Decide(!isLost));
                    if (isLost || random.Next(4) == 0) break;
                }
            }
            Assert.Equal(20 + 30 + 50, player.Money(MONEY_TYPE.Gold) - diamonds);
        }
    });

    static dungeon_all_data Look(DirectClient client)
    {
        client.Ask(G_CMDungeonInfo, new cm_dungeon_info());
        return client.Heard<sm_dungeon_info>(G_SMDungeonInfo).DungeonData;
    }

    /// <summary>What a client that was just started sends, one after the other, for a tap on a plot that its map offers.</summary>
    static IEnumerable<(GAME, IMessage)> Tap(dungeon_all_data run, Random random)
    {
        var floors = run.DungeonData.FloorPlots.Select(floor => floor.Plots.ToList()).ToList();
        int here = run.DungeonBase.PlotId, floor = Math.Max(0, floors.FindIndex(plots => plots.Exists(p => p.PlotId == here)));
        var next = floors[floor + 1];
        var ways = next.FindAll(p => MazeRules.Connects(here, Math.Max(1, floors[floor].Count), p.PlotId, next.Count));
        var plot = next.Find(p => p.IsLock) ?? ways[random.Next(ways.Count)];
        Assert.False(plot is { IsFinish: true, EventType: DungeonBox or DungeonNextChapter }, "a finished box or door takes no tap");

        int id = plot.PlotId;
        var use = new cm_dungeon_next_plot_opr { PlotId = id };
        if (!plot.IsLock) yield return (G_CMDungeonLockNextPlot, new cm_dungeon_lock_next_plot { PlotId = id });
        if (plot.EventType == DungeonRndMonster)
        {
            use.WaiterIds.Add(run.DungeonData.Waiters.Where(w => w.HpPercent > 0)
                .Select(w => new dungeon_waiter_select { WaiterObjId = w.WaiterObjId }));
            use.WaiterIds.Add(run.DungeonData.TempWaiter.Where(w => use.WaiterIds.Count == 0 && w.HpPercent > 0)
                .Select(w => new dungeon_waiter_select { TempWaiterIndex = w.Index }));
            if (!plot.IsFinish) yield return (G_CMDungeonNextPlotOpr, use);
            if (!plot.IsChoose) yield return (G_CMDungeonChooseTalent, new cm_dungeon_choose_talent { PlotId = id, Index = random.Next(3) });
        }
        else if (!plot.IsFinish)
        {
            if (plot.EventType is not (DungeonBusniss or DungeonRelife)) yield return (G_CMDungeonNextPlotOpr, use);
            if (plot.EventType != DungeonBox) yield return (G_CMDungeonFinishNextPlot, new cm_dungeon_finish_next_plot { PlotId = id });
        }
        yield return (G_CMDungeonGotoNextPlot, new cm_dungeon_goto_next_plot { PlotId = id });
    }

    [Fact]
    public void What_is_out_of_reach_order_or_range_is_refused_and_a_repeated_request_gives_nothing() => OnServer(player =>
    {
        using var client = new DirectClient(player);
        bool Lock(int id) => client.Ask(G_CMDungeonLockNextPlot, new cm_dungeon_lock_next_plot { PlotId = id });
        bool Finish(int id) => client.Ask(G_CMDungeonFinishNextPlot, new cm_dungeon_finish_next_plot { PlotId = id });
        bool GoOn(int id) => client.Ask(G_CMDungeonGotoNextPlot, new cm_dungeon_goto_next_plot { PlotId = id });
        bool Talent(int id, int index) => client.Ask(G_CMDungeonChooseTalent, new cm_dungeon_choose_talent { PlotId = id, Index = index });
        bool Use(int id, long value = 0, params int[] heroes) => client.Ask(G_CMDungeonNextPlotOpr, new cm_dungeon_next_plot_opr
        {
            PlotId = id, Value1 = value, WaiterIds = { heroes.Select(hero => new dungeon_waiter_select { WaiterObjId = hero }) },
        });

        int own = Start(player).WaiterObjIds[0], outsider = Start(player, 6).WaiterObjIds[5];
        Assert.False(Lock(1));
        foreach (int[] party in new int[][] { [], [own, own], [-1], [.. Start(player, 11).WaiterObjIds] })
            Assert.False(client.Ask(G_CMDungeonStart, new cm_dungeon_start { WaiterObjIds = { party } }));
        Assert.True(client.Ask(G_CMDungeonStart, Start(player)));
        Assert.False(client.Ask(G_CMDungeonStart, Start(player)));
        var run = player.State.Maze;

        Assert.False(Lock(3) || Lock(-1) || Use(1, 0, own) || Finish(1) || GoOn(1));
        Assert.True(Lock(1) && Lock(1));
        Assert.False(Lock(2) || Finish(1) || GoOn(1) || Talent(1, 0) || Use(1) || Use(1, 0, outsider) || Use(1, 0, own, own));
        run.Party[0].HpPercent = 0;
        Assert.False(Use(1, 0, own));
        Assert.True(Use(1, 0, run.Party[1].Id));
        player.Battle.Send(player.Battle.Session.Decide(isWon: true));
        Assert.False(GoOn(1) || Talent(1, 3) || Talent(1, -1));
        Assert.True(Talent(1, 0) && Talent(1, 1) && GoOn(1) && GoOn(1));
        Assert.Equal([run.Plots[0].Talents[0]], run.Talents);

        // From the left one of two plots, the right one of three is out of reach.
        Assert.False(Lock(5));
        (run.Plots[2].Kind, run.Plots[2].Offers) = (DungeonBusniss, [4, 7]);
        player.State.Money[MONEY_TYPE.DungeonScore] = 200;
        player.State.Money[MONEY_TYPE.Gold] = 89;
        Assert.True(Lock(3));
        Assert.False(Use(3, 2) || Use(3, -1) || Use(3, 1L << 32) || Use(3, 1));
        long pages = player.Count(134);
        Assert.True(Use(3, 0) && Use(3, 0));
        Assert.Equal((140, pages + 40), (player.Count(135), player.Count(134)));
        Assert.True(Finish(3) && GoOn(3));
        Assert.False(GoOn(1));
    });

    [Fact]
    public void A_party_never_runs_out_of_fighters() => OnServer(player =>
    {
        using var client = new DirectClient(player);
        client.Ask(G_CMDungeonStart, new cm_dungeon_start { WaiterObjIds = { player.State.Heroes.TakeLast(2).Select(hero => hero.Id) } });
        var party = player.State.Maze.Party;
        party[1].HpPercent = 0;
        player.LetGo(player.Hero(party[0].Id));
        Assert.Equal(MazeRules.SecondWind, Assert.Single(party).HpPercent);
        player.LetGo(player.Hero(party[0].Id));
        Assert.Single(Look(client).DungeonData.TempWaiter);
    });

    [Fact]
    public void Ten_heroes_who_play_by_themselves_get_through_in_a_few_defeats() => OnServer(player =>
    {
        using var client = new DirectClient(player);
        var random = new Random(1);
        var best = player.State.Heroes.OrderByDescending(player.PowerOf).DistinctBy(hero => hero.Template).Take(MazeRules.PartySize);
        client.Ask(G_CMDungeonStart, new cm_dungeon_start { WaiterObjIds = { best.Select(hero => hero.Id) } });
        int defeats = 0;
        while (Look(client) is { DungeonBase.IsAllFinish: false } run)
            foreach (var (command, request) in Tap(run, random))
            {
                if (request is cm_dungeon_next_plot_opr use)
                    while (use.WaiterIds.Count > HeroRules.TeamSize) use.WaiterIds.RemoveAt(HeroRules.TeamSize);
                client.Ask(command, request);
                if (player.Battle is not { } battle) continue;
                battle.Session.QuickFinish();
                battle.End();
                if (battle.Session.Result.IsWon == true) continue;
                Assert.True(++defeats <= 3, $"beaten in chapter {run.DungeonBase.ChapterId}");
                break;
            }
        Assert.Contains(player.State.Maze.Party, member => member.HpPercent < 100);
    });
}
