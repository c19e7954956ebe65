using System.Text.Json;
using Google.Protobuf;

namespace Yunfan.Tests;

/// <summary>The server's side of heroes, asked by a client that keeps no rules.</summary>
public sealed class HeroServerTests : IAsyncLifetime
{
    const int Archer = 1001, Forester = 1002, Farmer = 1003, Scholar = 1004, Sailor = 1006, GreenSoul3 = 110103, BlueSoul3 = 110203;

    readonly LocalServer server = new(new() { Port = 0, Seed = 1, Clock = new(GameRun.Start), Log = _ => { } });
    WireClient client;

    public async ValueTask InitializeAsync()
    {
        client = await WireClient.Enter(server, "anna");
        OnServer(static player =>
        {
            player.Give([(102, 5000), (103, 5_000_000), (136, 5_000_000), (102121, 500), (GreenSoul3, 9), (BlueSoul3, 9), (110104, 9)]);
            return true;
        });
    }

    public async ValueTask DisposeAsync()
    {
        await client.DisposeAsync();
        server.Dispose();
    }

    T OnServer<T>(Func<Player, T> ask) => server.Realm.Ask(realm => ask(realm.Players.Values.Single()));

    int Give(int template, int star = 0, int level = 1) => OnServer(player => player.GiveHero(template, star, level).Id);

    string Holdings() => OnServer(static player => JsonSerializer.Serialize(
        new { player.State.Heroes, player.State.Teams, player.State.Handbook, player.State.Invitations, player.State.Money, player.State.Items },
        new JsonSerializerOptions { IncludeFields = true }));

    static cm_waiter_up_star Star(int hero, int[] copies, int[] others, int item = 0, int count = 1) => new()
    {
        ObjId = hero, SelfIds = { copies }, WaiterIds = { others },
        ObjectIds = { item == 0 ? [] : new[] { new use_item { ItemId = item, Num = count } } },
    };

    [Fact]
    public async Task What_breaks_a_rule_is_refused_with_a_text_and_changes_nothing()
    {
        var (hero, copy, locked, farmer, stranger) = (Give(Forester), Give(Forester), Give(Forester), Give(Farmer), Give(Sailor));
        var (atCap, tooFewStars, twin, unread) = (Give(Scholar, level: 20), Give(Farmer, level: 40), Give(Archer), Give(Scholar));
        OnServer(player => player.Hero(locked).Locked = true);
        OnServer(player => player.Hero(unread).BookLevel = 1);
        const int InTeam = 3, Nobody = 99;

        (GAME Command, IMessage Request)[] wrong =
        [
            (GAME.G_CMWaiterUpLevel, new cm_waiter_up_level { ObjId = Nobody, AddLevel = 1 }),
            (GAME.G_CMWaiterUpLevel, new cm_waiter_up_level { ObjId = hero, AddLevel = -3 }),
            (GAME.G_CMWaiterUpLevel, new cm_waiter_up_level { ObjId = atCap, AddLevel = 1 }),
            (GAME.G_CMWaiterUpLevelBroken, new cm_waiter_up_level_broken { WaiterObjId = hero }),
            (GAME.G_CMWaiterUpLevelBroken, new cm_waiter_up_level_broken { WaiterObjId = tooFewStars }),
            (GAME.G_CMWaiterUpStar, Star(hero, [], [farmer])),
            (GAME.G_CMWaiterUpStar, Star(hero, [hero], [farmer])),
            (GAME.G_CMWaiterUpStar, Star(hero, [locked], [farmer])),
            (GAME.G_CMWaiterUpStar, Star(hero, [stranger], [farmer])),
            (GAME.G_CMWaiterUpStar, Star(hero, [copy], [copy])),
            (GAME.G_CMWaiterUpStar, Star(hero, [copy], [atCap])),
            (GAME.G_CMWaiterUpStar, Star(hero, [copy], [], BlueSoul3)),
            (GAME.G_CMWaiterUpStar, Star(hero, [copy], [farmer, tooFewStars], GreenSoul3, -1)),
            (GAME.G_CMWaiterSetOneFight, new cm_waiter_one_fight { ObjId = twin, WaiterPos = 4 }),
            (GAME.G_CMWaiterSetOneFight, new cm_waiter_one_fight { ObjId = InTeam, WaiterPos = 4 }),
            (GAME.G_CMWaiterSetOneFight, new cm_waiter_one_fight { ObjId = hero, WaiterPos = 5 }),
            (GAME.G_CMWaiterSetOneFight, new cm_waiter_one_fight { ObjId = hero, TeamId = 3 }),
            (GAME.G_CMWaiterFree, new cm_waiter_free { WaiterObjId = { farmer, InTeam } }),
            (GAME.G_CMWaiterFree, new cm_waiter_free { WaiterObjId = { farmer, farmer } }),
            (GAME.G_CMWaiterFree, new cm_waiter_free { WaiterObjId = { hero } }),
            (GAME.G_CMWaiterReset, new cm_waiter_reset { WaiterObjId = hero }),
            (GAME.G_CMWaiterUpBookLevel, new cm_waiter_up_book_level { WaiterObjId = unread }),
            (GAME.G_CMWaiterMapActive, new cm_waiter_map_Active { PersonId = 1020 }),
            (GAME.G_CMWaiterCenterHireStart, new cm_waiter_center_hire_start { HireId = 3 }),
            (GAME.G_CMWaiterCenterGetReward, new cm_waiter_center_get_reward { HireId = 1 }),
            (GAME.G_CMWaiterCenterQuickTime, new cm_waiter_center_quick_time { HireId = 1 }),
        ];
        string before = Holdings();
        foreach (var (command, request) in wrong)
        {
            client.Received.Clear();
            Assert.False(await client.IsTaken(command, request), $"{command} {request}");
            Assert.NotNull(client.Last<sm_send_notify_text>(GAME.G_SMNotifyText));
            Assert.Equal(before, Holdings());
        }
        Assert.True(await client.IsTaken(GAME.G_CMWaiterUpStar, Star(hero, [copy], [], GreenSoul3)));
    }

    /// <summary>Levels and breaks only turn coins and experience into what a dismissal or rebirth gives back.</summary>
    [Fact]
    public async Task Random_requests_neither_make_nor_lose_anything()
    {
        const int Experience = 136, Medals = 102121;
        foreach (int template in new[] { Forester, Farmer, Scholar })
            for (int i = 0; i < 6; i++) Give(template, level: 18);
        var random = new Random(21);
        int Any() => random.Next(1, 24);
        int[] Some() => [.. Enumerable.Range(0, random.Next(2)).Select(_ => Any())];
        long Worth(int item) => OnServer(player => player.Count(item)
            + player.State.Heroes.Sum(hero => HeroCosts.SpentOnLevels(hero.Level).Find(cost => cost.Item == item).Count));

        var worth = (Worth(Experience), Worth(Medals));
        HashSet<GAME> taken = [];
        for (int i = 0; i < 600; i++)
        {
            (GAME command, IMessage request) = random.Next(12) switch
            {
                0 => (GAME.G_CMWaiterFree, new cm_waiter_free { WaiterObjId = { Some() } }),
                1 => (GAME.G_CMWaiterReset, new cm_waiter_reset { WaiterObjId = Any() }),
                2 => (GAME.G_CMWaiterLock, new CMWaiterLock { Id = Any(), Item = random.Next(1, 4) }),
                3 => (GAME.G_CMWaiterSetOneFight, new cm_waiter_one_fight { ObjId = Any() * random.Next(2), WaiterPos = random.Next(6) }),
                4 or 5 => (GAME.G_CMWaiterUpLevelBroken, new cm_waiter_up_level_broken { WaiterObjId = Any() }),
                6 or 7 => (GAME.G_CMWaiterUpLevel, new cm_waiter_up_level { ObjId = Any(), AddLevel = random.Next(-1, 9) }),
                _ => (GAME.G_CMWaiterUpStar, (IMessage)Star(Any(), Some(), [], GreenSoul3 * random.Next(2))),
            };
            string before = Holdings();
            if (await client.IsTaken(command, request)) taken.Add(command);
            else Assert.Equal(before, Holdings());
            Assert.Equal(worth, (Worth(Experience), Worth(Medals)));
            var team = OnServer(static player => player.Team(0));
            Assert.Equal(team.Count, team.DistinctBy(static hero => hero.Template).Count());
        }
        Assert.Equal(7, taken.Count);
    }

    [Theory]
    [InlineData(.5f, 3.334f, 3)]      // 2.5 goes up
    [InlineData(.5f, 3.133f, 2)]
    [InlineData(1e9f, 1e9f, int.MaxValue)]
    public void Power_is_rounded_and_never_negative(float attack, float hp, int power) => Assert.Equal(power, HeroRules.Power(attack, hp));

    [Fact]
    public void Stars_books_and_the_players_bonuses_add_up()
    {
        var archer = new HeroGrowth(TableDataManager.GetById<TablePerson>(Archer), Level: 21, Star: 6, BookLevel: 1, BookExp: 2);
        var player = new save_fight_data { Attack = 7, AttRate = 500, StoneDmgGreenRate = 500, StoneDmgBlueRate = 9000, SkillCritical = 300 };
        var props = HeroRules.Props(archer, player);

        // (115 + 84 for the star + 210 for the levels) and a tenth more, less 1, 34 from books, 7 from the player.
        Assert.Equal(409 + 40 - 1 + 34 + 7, props.Attack);
        Assert.Equal(300, props[TablePersonPropTypeEnum.SkillCritical]);
    }

    [Fact]
    public void A_rebirth_counts_what_the_copies_own_stars_took()
    {
        // From 3 to 6 stars: a copy of 3, one of 4 (itself and one more), one of 5 (itself and three more).
        var spent = HeroCosts.SpentOnStars(TableDataManager.GetById<TablePerson>(Farmer), 6);
        Assert.Equal(7, spent.Copies);
        Assert.Equal([(GreenSoul3, 2L), (110104, 1L)], spent.StarItems);

        // The last star takes two copies of 5 stars, each made of two.
        spent = HeroCosts.SpentOnStars(TableDataManager.GetById<TablePerson>(Forester), 10);
        Assert.Equal((13, 7L), (spent.Copies, spent.StarItems.Find(static soul => soul.Item == GreenSoul3).Count));
    }
}
