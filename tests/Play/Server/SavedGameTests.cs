using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Yunfan.Tests;

/// <summary>Whatever happens to the file, the folder or the clock, a player keeps his city or is told what became of it.</summary>
public sealed class SavedGameTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly List<string> faults = [];
    LocalServer server;

    string Saved => Path.Combine(folder, "realm.json");

    public void Dispose()
    {
        server?.Dispose();
        Directory.Delete(folder, true);
        Assert.Empty(faults);
    }

    void Start(double days = 0)
    {
        server?.Dispose();
        server = null;
        server = new(new() { Port = 0, DataFolder = folder, Clock = new(GameRun.Start.AddDays(days)), Log = _ => { }, Fault = faults.Add });
    }

    T Ask<T>(Func<Player, T> question) => server.Realm.Ask(realm => question(realm.Players.Values.Single()));

    /// <summary>Makes a role, stops the server and returns what it saved, without the checksum: as earlier builds wrote it.</summary>
    async Task<string> SaveOnePlayer()
    {
        Start();
        await using (await WireClient.Enter(server, "anna", "云端旅人")) { }
        server.Dispose();
        server = null;
        return Regex.Replace(File.ReadAllText(Saved), "\"Checksum\":\"[0-9a-f]+\",", "");
    }

    /// <summary>Writes the file with one piece of text replaced; "*" is all of it.</summary>
    string Spoil(string good, string piece, string by)
    {
        string bad = piece == "*" ? by : good.Replace(piece, by);
        Assert.NotEqual(good, bad);
        File.WriteAllText(Saved, bad);
        return bad;
    }

    [Fact]
    public async Task A_game_of_the_first_version_goes_on_with_all_that_came_since()
    {
        File.Copy(Path.Combine(AppContext.BaseDirectory, "Server", "Saves", "version-0.json"), Saved);
        Start();
        Assert.Null(server.Realm.LoadNotice);
        await using var client = await WireClient.Enter(server, "anna");
        server.Realm.Advance(TimeSpan.Zero);
        Assert.Equal("陆岚", client.Me.Name);
        Assert.Equal(18_300, Ask(p => p.Money(MONEY_TYPE.Coin)));      // its set-ups do not run again
        Assert.True(Ask(p => p.IsOpen(Table.TableOpenFuncEnum.Person)));      // later ones do
        Assert.Equal(0, Ask(p => p.State.City.Buildings[1].Done));      // and its timer has finished the house
        Assert.Equal(3, Ask(p => p.State.Heroes.Count));
    }

    [Theory]
    [InlineData(1030, "顺风满帆", 61)]
    [InlineData(1034, "骰子一掷", 56)]
    [InlineData(1044, "驶入迷雾", 42)]
    [InlineData(1049, "星星的回答", 36)]
    [InlineData(1053, "雾中灯火", 32)]
    [InlineData(1082, "群岛的名字", 1)]
    public async Task A_save_of_the_shorter_main_line_repeats_no_task_and_misses_none(int done, string next, int left)
    {
        var old = JsonNode.Parse(await SaveOnePlayer());
        (old["Version"], old["Players"][0]["DoneTask"], old["Players"][0]["Settings"]["1"]) = (1, done, "1030,2,1034,2,1049,1,3001,2");
        File.WriteAllText(Saved, old.ToJsonString());
        Start();
        Assert.Equal("1030,2,1035,2,1061,1,3001,2", Ask(p => p.State.Settings[1]));

        List<string> tasks = [];
        while (Ask(Goals.MainRow) is { } task)
        {
            tasks.Add(task.taskName);
            Ask(p => p.State.DoneTask = task.id);
        }
        Assert.Equal((next, left), (tasks[0], tasks.Count));
    }

    [Fact]
    public async Task Time_for_which_an_older_save_rewards_the_player_counts_on()
    {
        var old = JsonNode.Parse(await SaveOnePlayer());
        (old["Version"], old["Players"][0]["OnlineToday"]) = (3, 90_000);
        old["Players"][0].AsObject().Remove("OnlineTime");
        File.WriteAllText(Saved, old.ToJsonString());
        Start();
        Assert.Equal(90_000, Ask(p => p.State.OnlineTime));
    }

    [Fact]
    public async Task Gear_of_an_older_save_has_come_as_far_to_its_next_level()
    {
        var old = JsonNode.Parse(await SaveOnePlayer());
        old["Version"] = 2;
        var (gear, keepsake, worn) = (Piece(230003), Piece(120001), Piece(230013));
        (old["Players"][0]["Items"], old["Players"][0]["Heroes"][0]["Gear"]) = (new JsonArray(gear, keepsake), new JsonObject { ["1"] = worn });
        File.WriteAllText(Saved, old.ToJsonString());
        Start();
        Assert.Equal([17, 170, 17], Ask(p => p.State.Items.Concat(p.State.Heroes[0].Gear.Values).Select(piece => piece.Exp).ToArray()));

        static JsonObject Piece(int template) => new() { ["Template"] = template, ["Exp"] = 170 };
    }

    [Theory]
    [InlineData("*", ""), InlineData("*", "{}"), InlineData("*", "\0\u0001garbled"), InlineData("*", "{\"Version\":1,\"Realm\":{\"Acc")]
    [InlineData("\"Money\":{", "\"Money\":{\"NewCoin\":5,"), InlineData("\"Exp\":0", "\"Exp\":3000000000")]
    [InlineData("\"Sea\":{\"Chapter\":1", "\"Sea\":{\"Chapter\":11"), InlineData("\"DoneTask\"", "\"DoneTosk\"")]
    [InlineData("\"Roads\":{", "\"Roads\":{\"9999\":1,"), InlineData("\"Settings\":{\"1\":\"0,0\"}", "\"Settings\":null")]
    public async Task A_damaged_file_is_kept_and_the_backup_plays(string piece, string by)
    {
        string bad = Spoil(await SaveOnePlayer(), piece, by);
        Start();
        Assert.Equal("云端旅人", Ask(p => p.State.Name));
        string aside = Directory.GetFiles(folder, "*.unreadable").Single();
        Assert.Equal(bad, File.ReadAllText(aside));
        Assert.Contains("备份恢复", server.Realm.LoadNotice);
        Assert.Contains(aside, server.Realm.LoadNotice);
    }

    [Fact]
    public async Task A_missing_file_comes_back_and_a_new_game_begins_only_when_nothing_is_left()
    {
        await SaveOnePlayer();
        File.Delete(Saved);
        File.WriteAllText(Saved + ".new", "{\"Vers");      // killed in the middle of writing
        Start();
        Assert.Equal("云端旅人", Ask(p => p.State.Name));
        server.Dispose();
        server = null;

        foreach (var file in new[] { Saved, Saved + ".backup" }) File.WriteAllText(file, "{");
        Start();
        Assert.Empty(server.Realm.Ask(realm => realm.Players));
        Assert.Contains("新的游戏", server.Realm.LoadNotice);
        Assert.Equal(2, Directory.GetFiles(folder, "*.unreadable").Length);
    }

    [Theory]
    [InlineData("{\"Version\":", "{\"Version\":900"), InlineData("\"Account\":", "\"Dragons\":[{\"Id\":7}],\"Account\":")]
    [InlineData("\"Timers\":[", "\"Timers\":[{\"Method\":\"dragon.hatch\"},")]
    public async Task The_game_of_a_newer_build_is_left_as_it_is(string piece, string by)
    {
        string newer = Spoil(await SaveOnePlayer(), piece, by).Replace("},]", "}]");
        File.WriteAllBytes(Saved, SavedGame.Seal(Encoding.UTF8.GetBytes(newer[1..])));
        newer = File.ReadAllText(Saved);
        Assert.Contains("更新的游戏版本", Assert.Throws<SaveException>(() => Start()).Message);
        Assert.Equal(newer, File.ReadAllText(Saved));
    }

    [Fact]
    public void A_folder_that_cannot_be_written_is_named()
    {
        File.WriteAllText(Saved, "");
        var refusal = Assert.Throws<SaveException>(() => new LocalServer(new() { Port = 0, DataFolder = Path.Combine(Saved, "below a file") }));
        Assert.Contains("below a file", refusal.Message);
    }

    [Fact]
    public async Task A_new_role_takes_nobodys_id_and_is_on_the_disk_at_once()
    {
        Spoil(await SaveOnePlayer(), "\"LastPlayerId\":1001,", "");
        Start();
        await using var ben = await WireClient.Enter(server, "ben");
        Assert.Equal(["anna", "ben"], SavedGame.Read(File.ReadAllBytes(Saved)).Players.Select(p => p.Account));
    }

    void EarnAndSave()
    {
        Ask(player =>
        {
            player.Give(MONEY_TYPE.Gold, 100);
            player.Realm.SaveNow();
            return true;
        });
        server.Realm.Advance(TimeSpan.Zero);
    }

    [Fact]
    public async Task The_player_hears_every_minute_that_saving_fails_and_it_goes_on_when_it_can()
    {
        Start();
        await using var client = await WireClient.Enter(server, "anna");
        EarnAndSave();
        Directory.CreateDirectory(Saved + ".new");
        EarnAndSave();
        EarnAndSave();
        foreach (int warnings in new[] { 1, 2 })
        {
            await client.Ask<sm_sync_time>(GAME.G_CMSyncServerTime, new cm_sync_time());
            Assert.Equal(warnings, client.Received.Count(m => m.Cmd == (int)GAME.G_SMNotifyText));
            server.Realm.Advance(TimeSpan.FromMinutes(1));
        }
        Assert.NotNull(server.Realm.SaveFailure);

        Directory.Delete(folder, true);      // a folder that is gone is made again
        long diamonds = Ask(p => p.Money(MONEY_TYPE.Gold));
        Start();
        Assert.Equal(diamonds, Ask(p => p.Money(MONEY_TYPE.Gold)));
    }

    [Theory]
    [InlineData("realm.json.new", "/dev/full")]
    [InlineData("realm.json.new", "/dev/null")]      // takes everything, and fails only when it is flushed
    [InlineData("realm.json", "/proc/self/mem")]      // opens, but cannot be read, like a lost sector
    public async Task A_failing_disk_costs_at_most_the_last_save_and_the_player_is_told(string name, string fault)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "there are no such files");
        string file = Path.Combine(folder, name), backup = Saved + ".backup";
        Start();
        await using var client = await WireClient.Enter(server, "anna");
        EarnAndSave();
        long diamonds = Ask(p => p.Money(MONEY_TYPE.Gold));
        EarnAndSave();
        if (file != Saved)
        {
            File.CreateSymbolicLink(file, fault);
            EarnAndSave();
            Assert.NotNull(server.Realm.SaveFailure);
            await client.Ask<sm_sync_time>(GAME.G_CMSyncServerTime, new cm_sync_time());
        }
        // The program is killed: its last save, which comes with a good end, is taken back.
        var (saved, older) = (File.ReadAllBytes(Saved), File.ReadAllBytes(backup));
        server.Dispose();
        File.Delete(file);
        File.WriteAllBytes(Saved, saved);
        File.WriteAllBytes(backup, older);
        if (file == Saved)
        {
            File.Delete(Saved);
            File.CreateSymbolicLink(Saved, fault);
        }

        Start();
        Assert.InRange(Ask(p => p.Money(MONEY_TYPE.Gold)), diamonds, diamonds + 100);
        Assert.True(server.Realm.LoadNotice != null || client.Received.Exists(m => m.Cmd == (int)GAME.G_SMNotifyText));
    }

    [Fact]
    public async Task A_flipped_bit_anywhere_in_the_file_is_damage_and_the_backup_plays()
    {
        Start();
        await using (await WireClient.Enter(server, "anna")) EarnAndSave();
        server.Dispose();
        byte[] saved = File.ReadAllBytes(Saved);
        for (int i = 0; i < saved.Length; i += 1 + i / 20)      // all of the beginning, less and less of the rest
        {
            byte[] damaged = [.. saved];
            damaged[i] ^= (byte)(1 << i % 8);
            Assert.False(SavedGame.IsWhole(damaged));
            Assert.ThrowsAny<JsonException>(() => SavedGame.Read(damaged));
            File.WriteAllBytes(Saved, damaged);
        }
        Start();
        Assert.NotNull(server.Realm.LoadNotice);
        Assert.Single(server.Realm.Players);
    }

    [Theory]
    [InlineData(new[] { 0, -1, 0, -1, 0 }, 1), InlineData(new[] { 0, -1, 0, 1 }, 2)]
    [InlineData(new[] { 0, 365, 0, 1, 2 }, 4)]      // a year ahead, then corrected: the days go on from there
    public async Task A_clock_that_is_set_back_pays_no_day_twice_and_freezes_nothing(int[] days, int expected)
    {
        foreach (int day in days)
        {
            Start(day);
            await using (await WireClient.Enter(server, "anna")) { }
        }
        Assert.Equal(expected, Ask(p => p.State.LoginDays));
    }

    [Fact]
    public void Hours_under_a_wrong_clock_count_once()
    {
        var state = new ClockState();
        foreach (var (machine, game) in new[] { (12, 12), (11, 12), (11.5, 12.5), (12.5, 12.5), (4, 12.5), (5, 13.5), (14, 14), (15, 15) })
        {
            var clock = new ServerClock(GameRun.Start.Date.AddHours(machine)) { State = state };
            Assert.Equal(GameRun.Start.Date.AddHours(game), DateTime.UnixEpoch.AddMilliseconds(clock.Now));
            state = clock.State;
        }
    }

    [Fact]
    public async Task Income_is_paid_at_the_rate_of_its_time()
    {
        Start();
        await using var client = await WireClient.Enter(server, "anna");
        long before = Ask(p => p.Income());
        server.Realm.Advance(TimeSpan.FromMinutes(100));
        Assert.True(await client.IsTaken(GAME.G_CMGovDepeartmentSetWaiter,
            new cm_gov_depeartment_set_waiter { DepeartmentId = 6, WaiterId = { 1005 } }));
        long after = Ask(p => p.Income());
        Assert.True(after > before);
        server.Realm.Advance(TimeSpan.FromMinutes(10));
        var paid = await client.Ask<sm_tower_box_reward>(GAME.G_CMTowerBoxReward, new cm_tower_box_reward());
        Assert.InRange(paid.Items.Single(i => i.ItemId == MoneyItems.SeaCoins).Num - (100 * before + 10 * after), 0, 110);
    }

    [Fact]
    public async Task Web_pages_answer_under_this_machines_names_only()
    {
        Start();
        using var web = new HttpClient();
        Assert.True((await web.GetAsync(server.WebAddress + "/accounts")).IsSuccessStatusCode);
        web.DefaultRequestHeaders.Host = "evil.example";
        Assert.False((await web.GetAsync(server.WebAddress + "/accounts")).IsSuccessStatusCode);
    }
}
