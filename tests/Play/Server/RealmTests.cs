namespace Yunfan.Tests;

public sealed class RealmTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    LocalServer server;

    public RealmTests() => Start(new DateTime(2026, 3, 1, 12, 0, 0));

    void Start(DateTime now, bool debug = false) => server = new(new()
    {
        Port = 0, DataFolder = folder, Seed = 1, Debug = debug, Clock = new(now), Log = _ => { },
        Servers = [new(1, "云帆湾"), new(3, "停航岛", IsOpen: false)],
    });

    public void Dispose()
    {
        server.Dispose();
        Directory.Delete(folder, true);
    }

    void With(WireClient client, Action<Player> action) => server.Realm.Ask(realm =>
    {
        action(realm.Players[client.Me.CharId]);
        return true;
    });

    static readonly List<(long Player, long Argument)> fired = [];
    static void OnTime(Player player, long argument)
    {
        lock (fired) fired.Add((player.State.Id, argument));
        player.Notify($"done {argument}");
    }

    [Fact]
    public async Task What_falls_due_while_server_or_player_are_away_is_not_lost()
    {
        Handlers.Timers.TryAdd("test.time", OnTime);
        await using var client = await WireClient.Enter(server, "anna");
        With(client, player =>
        {
            player.After(TimeSpan.FromHours(2), OnTime, 2);
            player.After(TimeSpan.FromHours(1), OnTime, 1);
            player.After(TimeSpan.FromHours(1), OnTime, 9);
            player.CancelTimer(OnTime, 9);
        });
        server.Realm.Advance(TimeSpan.FromMinutes(59));
        Assert.DoesNotContain(fired, f => f.Player == client.Me.CharId);
        server.Dispose();
        Start(new DateTime(2026, 3, 1, 15, 0, 0));
        server.Realm.Advance(TimeSpan.Zero);
        Assert.Equal([1, 2], fired.Where(f => f.Player == client.Me.CharId).Select(f => f.Argument));

        await using var back = await WireClient.Connect(server.GameAddress);
        var answer = await back.Ask<sm_reconnection_game>(GAME.G_CMLoginReconnection,
            new cm_reconnection_game { CharId = client.Me.CharId, Token = client.Me.Token });
        Assert.Equal(1, answer.ConnectResult);
        await back.Until(GAME.G_SMNotifyText);
        await back.Until(GAME.G_SMNotifyText);
        Assert.Equal("done 2", back.Last<sm_send_notify_text>(GAME.G_SMNotifyText).NotifyText);
    }

    [Theory]
    [InlineData(500, 1)]
    [InlineData(501, 0)]
    public async Task Who_has_missed_too_much_has_to_enter_anew(int missed, int result)
    {
        await using var client = await WireClient.Enter(server, "anna");
        await client.Ask<sm_sync_time>(GAME.G_CMSyncServerTime, new cm_sync_time());
        long last = client.Received.Max(message => message.Number);
        With(client, player =>
        {
            for (int i = 0; i < missed; i++) player.Notify("");
        });
        await using var back = await WireClient.Connect(server.GameAddress);
        var request = new cm_reconnection_game { CharId = client.Me.CharId, Token = client.Me.Token, LastNumber = last };
        Assert.Equal(result, (await back.Ask<sm_reconnection_game>(GAME.G_CMLoginReconnection, request)).ConnectResult);
    }

    [Fact]
    public async Task The_first_request_after_midnight_meets_the_new_day()
    {
        await using var client = await WireClient.Enter(server, "anna");
        With(client, player => player.State.Level = 5);
        Task<bool> TakeDayReward() => client.IsTaken(GAME.G_CMLevelDayReward, new cm_player_level_day_reward());
        Assert.Equal((true, false), (await TakeDayReward(), await TakeDayReward()));
        server.Realm.Clock.Advance(TimeSpan.FromDays(1));      // as when the machine wakes up, before the realm's next tick
        Assert.True(await TakeDayReward());
        server.Realm.Advance(TimeSpan.Zero);
        Assert.False(await TakeDayReward());
    }

    [Fact]
    public async Task Only_the_latest_login_of_a_verified_account_plays()
    {
        await using var first = await WireClient.Enter(server, "anna");
        await using var second = await WireClient.Enter(server, "anna");
        await first.Until(GAME.G_SMPlayerAbortConn);
        Assert.Equal(ABORT_REASON.RepeatOnline, first.Last<sm_abort_player_conn>(GAME.G_SMPlayerAbortConn).Reason);
        foreach (var (id, token) in new[] { (first.Me.CharId, first.Me.Token), (first.Me.CharId, ""), (0, "") })
        {
            var answer = await first.Ask<sm_reconnection_game>(GAME.G_CMLoginReconnection, new cm_reconnection_game { CharId = id, Token = token });
            Assert.Equal(0, answer.ConnectResult);
        }
        Assert.True((await second.Ask<sm_sync_time>(GAME.G_CMSyncServerTime, new cm_sync_time())).Servertime > 0);

        foreach (var (account, sid, reason) in new[]
        {
            ("somebody", 1, ABORT_REASON.TokenOvertime), ("anna", 3, ABORT_REASON.ServerClose), ("anna", 7, ABORT_REASON.ServerClose),
        })
        {
            await using var client = await WireClient.Connect(server.GameAddress);
            await client.Send(GAME.G_CMUserLogin, new cm_user_login { Puid = account, Sid = sid });
            await client.Until(GAME.G_SMPlayerAbortConn);
            Assert.Equal(reason, client.Last<sm_abort_player_conn>(GAME.G_SMPlayerAbortConn).Reason);
        }
    }

    [Fact]
    public async Task Who_is_thrown_out_plays_no_more_even_when_his_client_stays()
    {
        await using var client = await WireClient.Enter(server, "anna");
        With(client, player => player.Kick(ABORT_REASON.KickPlayer));
        client.Received.Clear();
        await client.Send(GAME.G_CMSyncServerTime, new cm_sync_time());
        await client.Ask<sm_server_info>(GAME.G_CMServerInfo, new cm_server_info());
        var sinceAbort = client.Received.Select(m => (GAME)m.Cmd).SkipWhile(command => command != GAME.G_SMPlayerAbortConn);
        Assert.Equal([GAME.G_SMPlayerAbortConn, GAME.G_SMServerInfo], sinceAbort);
    }

    [Fact]
    public async Task One_account_gets_one_role_whatever_its_clients_do()
    {
        List<WireClient> clients = [];
        for (int i = 0; i < 2; i++)
        {
            clients.Add(await WireClient.Connect(server.GameAddress));
            await clients[i].Ask<sm_virify_login>(GAME.G_CMVirifyLogin, new cm_virify_login { Puid = "anna" });
            await clients[i].Send(GAME.G_CMUserLogin, new cm_user_login { Puid = "anna", Sid = 1 });
            await clients[i].Until(GAME.G_SMUserGetFreeName);
        }
        for (int i = 0; i < 2; i++)
        {
            await clients[i].Send(GAME.G_CMCreatUser, new cm_creat_use { Name = $"anna{i}" });
            await clients[i].Until(GAME.G_SMEnterGameSucc);
            Assert.Equal("anna0", clients[i].Last<sm_enter_game>(GAME.G_SMEnterGameSucc).Name);
        }
        Assert.Single(server.Realm.Ask(realm => realm.Players));
        foreach (var client in clients) await client.DisposeAsync();
    }

    [Fact]
    public async Task A_role_needs_a_decent_name_that_is_free()
    {
        await using var anna = await WireClient.Enter(server, "anna", "云端旅人");
        await using var login = await WireClient.Connect(server.GameAddress);
        await login.Ask<sm_virify_login>(GAME.G_CMVirifyLogin, new cm_virify_login { Puid = "ben" });
        await login.Send(GAME.G_CMUserLogin, new cm_user_login { Puid = "ben", Sid = 1 });
        foreach (var (name, error) in new[] { ("云端旅人", 2), ("", 1), ("船长 一", 1), ("游戏管理员", 1), ("Admin01", 1), ("太长太长太长太长了", 1), ("Ben", 0) })
        {
            await login.Send(GAME.G_CMCreatUser, new cm_creat_use { Name = name });
            await login.Until(GAME.G_SMCreatUser);
            var answer = login.Last<sm_creat_use>(GAME.G_SMCreatUser);
            Assert.Equal((name, error), (name, answer.Error));
            Assert.Equal(error != 0, Names.IsAllowed(answer.NewName));
        }
    }

    [Fact]
    public async Task Purse_and_bag_take_all_or_nothing_and_are_pushed_before_what_follows()
    {
        const int Shell = 900_001, Rope = 900_002;
        await using var client = await WireClient.Enter(server, "anna");
        With(client, player =>
        {
            player.Give(Shell, 5);
            player.Give(MONEY_TYPE.Coin, long.MaxValue);
            Assert.Equal(long.MaxValue, player.Money(MONEY_TYPE.Coin));
            Assert.False(player.TryTake([(Shell, 3), (Rope, 1)]));
            Assert.False(player.TryTake([(Shell, 3), (Shell, 3)]));
            Assert.False(player.TryTake(Shell, -1));
            Assert.False(player.TryTake(MONEY_TYPE.Coin, 0));
            Assert.Equal(5, player.Count(Shell));
            Assert.True(player.TryTake([(Shell, 2), (Shell, 3)]));
            Assert.DoesNotContain(player.State.Items, item => item.Template == Shell);
            player.Notify("bought");
        });
        client.Received.Clear();
        await client.Until(GAME.G_SMNotifyText);
        var last = client.Received.TakeLast(3).Select(m => (GAME)m.Cmd);
        Assert.Equal([GAME.G_SMPlayerUpdataMoney, GAME.G_SMStorageUpdateItemList, GAME.G_SMNotifyText], last);
        var stack = client.Last<sm_storage_updata_object_list>(GAME.G_SMStorageUpdateItemList).Items.Single();
        Assert.Equal((Shell, 0), (stack.ObjectTemid, stack.ObjectNum));
    }

    [Fact]
    public async Task A_day_begins_at_midnight_of_the_players_and_once()
    {
        await using var client = await WireClient.Enter(server, "anna");
        int Days() => server.Realm.Ask(realm => realm.Players[client.Me.CharId].State.LoginDays);
        Assert.Equal(1, Days());
        server.Realm.Advance(TimeSpan.FromMinutes(239));       // 23:59 in Beijing
        Assert.Equal(1, Days());
        server.Realm.Advance(TimeSpan.FromMinutes(1));
        server.Realm.Advance(TimeSpan.FromHours(3));
        await using var again = await WireClient.Enter(server, "anna");
        Assert.Equal(2, Days());
    }

    [Fact]
    public async Task Test_commands_work_in_debug_mode_only()
    {
        long before;
        await using (var client = await WireClient.Enter(server, "anna"))
        {
            before = server.Realm.Ask(realm => realm.Players[client.Me.CharId].Money(MONEY_TYPE.Gold));
            await client.Send(GAME.G_CMGmCmd, new cm_gm_cmd { Cmd = "money add 0 500" });
            await client.Ask<sm_sync_time>(GAME.G_CMSyncServerTime, new cm_sync_time());
            Assert.Equal(before, server.Realm.Ask(realm => realm.Players[client.Me.CharId].Money(MONEY_TYPE.Gold)));
        }
        server.Dispose();
        Start(GameRun.Start, debug: true);
        await using var tester = await WireClient.Enter(server, "anna");
        await tester.Send(GAME.G_CMGmCmd, new cm_gm_cmd { Cmd = "money add 0 500" });
        await tester.Until(GAME.G_SMPlayerUpdataMoney);
        Assert.Equal(before + 500, tester.Last<sm_player_update_money>(GAME.G_SMPlayerUpdataMoney).MoneyInfo.Count);
    }
}
