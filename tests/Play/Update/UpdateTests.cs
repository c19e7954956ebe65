using System.Diagnostics;

namespace Yunfan.Tests;

/// <summary>
/// What a player lives through when there is new content: the question, the download, and everything that can go wrong on the way.
/// The package is a small one of its own: the start ends where the game would open it.
/// </summary>
public sealed class UpdateTests : IDisposable
{
    const string StoreKey = "APP_STORE_URL", Store = "https://store.invalid/yunfan";

    readonly string root = Directory.CreateTempSubdirectory("update").FullName;
    readonly UpdateServer server;
    readonly TimeSpan usualSilence = Download.silence;
    readonly Dictionary<string, byte[]> files = new()
    {
        ["art.bundle"] = Bytes(5000, 1), ["big.bundle"] = Bytes(8 << 20, 2), ["manifest.bundle"] = Bytes(700, 3),
    };

    string Packaged => Path.Combine(root, "packaged");
    string Downloaded => Path.Combine(root, "data", "DLC");
    string Offered => Path.Combine(root, "server", "2", "DLC", App.Platform);

    public UpdateTests()
    {
        Write(Packaged, 180);
        server = new(Path.Combine(root, "server"));
        Offer(180);
        App.ContentPath = Packaged;
        App.DataPath = Path.Combine(root, "data");
    }

    public void Dispose()
    {
        Download.silence = usualSilence;
        End();
        GlobalConfig.HotUpdateUrl = "";
        Game.Config.Override(StoreKey, "");
        server.Dispose();
        Directory.Delete(root, true);
    }

    static byte[] Bytes(int count, int seed)
    {
        var bytes = new byte[count];
        new Random(seed).NextBytes(bytes);
        return bytes;
    }

    void Write(string folder, int version)
    {
        Directory.CreateDirectory(folder);
        foreach (var (name, bytes) in files) File.WriteAllBytes(Path.Combine(folder, name), bytes);
        Versions.BuildVersions(folder, [.. files.Keys], version);
    }

    void Offer(int version)
    {
        Write(Path.Combine(Offered, $"{version}"), version);
        Directory.CreateDirectory(Path.Combine(Offered, "release"));
        File.Copy(Path.Combine(Offered, $"{version}", "ver"), Path.Combine(Offered, "release", "ver"), true);
    }

    /// <summary>New art, a new large file, and the list of both.</summary>
    void OfferNew()
    {
        foreach (var name in files.Keys.ToArray()) files[name] = Bytes(files[name].Length + 100, files[name].Length);
        Offer(181);
    }

    // ---- The player's side ----

    static void End()
    {
        App.Quit();
        GameMain.Reset();
        Loop.Reset();
        Versions.LoadDisk("");
    }

    void Begin(bool disk = false, string address = null, bool unpacks = false)
    {
        End();
        GlobalConfig.HotUpdateUrl = address ?? server.Address;
        GlobalConfig.ResVersion = 0;
        InitScene.Show();
        Until(() => Scene.Find<Updater>() is { } updater && ((updater.enableVFS, updater.unpacksContent) = (disk, unpacks)) == (disk, unpacks));
    }

    static void Until(Func<bool> condition)
    {
        var watch = Stopwatch.StartNew();
        while (!condition())
        {
            if (watch.Elapsed > GameRun.Patience) Assert.Fail("Waited in vain; the screen says: " + string.Join(" | ", Texts()));
            Loop.Step(1 / 60f);
            Thread.Yield();
        }
    }

    static IEnumerable<string> Texts() => Scene.Roots.SelectMany(r => r.GetAllInChildren<Label>()).Select(l => l.Text);

    /// <summary>Waits for a dialog, reads it and presses a button.</summary>
    static string Answer(string button, Action before = null)
    {
        Node box = null;
        Until(() => (box = Scene.Find<UpdateScreen>()?.Node.Children.LastOrDefault(child => child.Name == "MessageBox")) != null);
        var question = box.Find("Panel/Content").Get<Label>().Text;
        before?.Invoke();
        box.Find("Panel/" + button).Get<Button>().Clicked();
        Loop.Step(1 / 60f);
        return question;
    }

    /// <summary>The update is done when the new version is in use.</summary>
    static void UntilVersion(int version) => Until(() => GlobalConfig.ResVersion == version);

    void AssertNew()
    {
        foreach (var (name, bytes) in files) Assert.Equal(bytes, File.ReadAllBytes(Path.Combine(Downloaded, name)));
        Assert.Equal(files.Keys.Append("ver").Order(), Directory.GetFiles(Downloaded).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void Nothing_new_costs_one_request()
    {
        Begin();
        UntilVersion(180);
        Assert.Equal("release/ver", server.TakeRequests());
    }

    [Theory]
    [InlineData(null)]
    [InlineData("20210620")]
    public void A_program_from_a_store_goes_on_unless_a_newer_one_is_offered(string newest)
    {
        Game.Config.Override(StoreKey, Store);
        if (newest != null) File.WriteAllText(Path.Combine(Offered, "release", "bigver.txt"), newest);
        Begin();
        UntilVersion(180);
        Assert.Equal("release/bigver.txt, release/ver", server.TakeRequests());
    }

    [Fact]
    public void An_outdated_program_leads_to_its_store_and_ends()
    {
        var (opened, browser) = (default(Uri), App.OpenPage);
        Game.Config.Override(StoreKey, Store);
        File.WriteAllText(Path.Combine(Offered, "release", "bigver.txt"), "99990101\n");
        Begin();
        App.OpenPage = page => opened = page;
        try { Assert.Equal("请您前往APP Store下载最新版本!", Answer("Ok")); }
        finally { App.OpenPage = browser; }
        Assert.Equal((Store, true, "release/bigver.txt"), (opened?.AbsoluteUri, App.Quitting, server.TakeRequests()));
    }

    [Fact]
    public void A_build_that_unpacks_its_content_has_all_of_it_before_it_asks_for_more()
    {
        Begin(unpacks: true);
        UntilVersion(180);
        Assert.Equal("release/ver", server.TakeRequests());
        foreach (var (name, bytes) in files) Assert.Equal(bytes, File.ReadAllBytes(Path.Combine(Downloaded, name)));
    }

    [Fact]
    public void Only_what_has_changed_is_fetched_and_only_after_a_yes()
    {
        files["art.bundle"] = Bytes(6000, 9);
        files["manifest.bundle"] = Bytes(720, 9);
        Offer(181);
        Begin();
        Assert.Equal("发现内容更新，总计需要下载 6.00KB 内容", Answer("Ok"));
        UntilVersion(181);
        Assert.Equal("181/art.bundle, 181/manifest.bundle, release/ver", server.TakeRequests());
        Assert.Equal(files["art.bundle"], File.ReadAllBytes(Path.Combine(Downloaded, "art.bundle")));
        Assert.False(File.Exists(Path.Combine(Downloaded, "big.bundle")));
        // The next start finds nothing more to do.
        Begin();
        Until(() => Texts().Contains("正在初始化"));
        Assert.Equal("release/ver", server.TakeRequests());
    }

    /// <summary>Only what differs from the package is on offer.</summary>
    [Fact]
    public void An_update_that_is_taken_back_leads_to_the_packaged_files()
    {
        byte[] packaged = files["art.bundle"];
        files["art.bundle"] = Bytes(6000, 9);
        Offer(181);
        Begin();
        Answer("Ok");
        UntilVersion(181);
        files["art.bundle"] = packaged;
        Offer(182);
        File.Delete(Path.Combine(Offered, "182", "art.bundle"));
        Begin();
        UntilVersion(182);
        Assert.Equal(packaged, File.ReadAllBytes(Path.Combine(Downloaded, "art.bundle")));
    }

    [Theory]
    [InlineData(181, true)]
    [InlineData(180, false)]
    public void Another_program_does_not_use_what_the_former_one_downloaded(int itsVersion, bool asksForUpdates)
    {
        OfferNew();
        Begin();
        Answer("Ok");
        UntilVersion(181);

        files["art.bundle"] = Bytes(6000, 9);
        Write(Packaged, itsVersion);
        Begin(address: asksForUpdates ? server.Address : "");
        Until(() => Texts().Contains("正在初始化"));
        Assert.False(File.Exists(Path.Combine(Downloaded, "art.bundle")));
    }

    [Fact]
    public void A_program_that_was_killed_goes_on_where_it_was()
    {
        OfferNew();
        server.Faults["big.bundle"] = (100, UpdateServer.Fault.CutInHalf);
        Begin();
        Answer("Ok");
        var half = Path.Combine(Downloaded, Versions.GetCRC32Hash(files["big.bundle"]));
        var whole = Path.Combine(Downloaded, Versions.GetCRC32Hash(files["art.bundle"]));
        long SizeOf(string file) => File.Exists(file) ? new FileInfo(file).Length : 0;
        Until(() => SizeOf(half) > 1 << 20 && SizeOf(whole) == files["art.bundle"].Length);
        End();
        Assert.Empty(Directory.GetFiles(Downloaded, "*.bundle"));      // half an update would play beside the old content
        long size = new FileInfo(half).Length;
        server.Faults.Clear();
        server.TakeRequests();
        Begin();
        Answer("Ok");
        UntilVersion(181);
        Assert.Contains($"181/big.bundle from {size}", server.TakeRequests());
        AssertNew();
        Assert.Equal(Path.GetFullPath(Downloaded), Path.GetFullPath(Assets.updatePath).TrimEnd('/'));

        File.Delete(Path.Combine(Downloaded, "ver"));      // killed while the files were put in place
        Begin(address: "");
        Until(() => Texts().Contains("正在初始化"));
        Assert.Null(Assets.updatePath);
    }

    [Theory]
    [InlineData(UpdateServer.Fault.Error500)]
    [InlineData(UpdateServer.Fault.CutInHalf)]
    [InlineData(UpdateServer.Fault.WrongByte)]
    public void A_fault_is_tried_again_and_a_lasting_one_asks(object fault)
    {
        OfferNew();
        server.Faults["art.bundle"] = (2, (UpdateServer.Fault)fault);
        server.Faults["manifest.bundle"] = (4, (UpdateServer.Fault)fault);
        Begin();
        Answer("Ok");
        Assert.StartsWith("下载失败：", Answer("Ok"));
        UntilVersion(181);
        AssertNew();
    }

    [Fact]
    public void A_download_that_falls_silent_is_tried_again()
    {
        Download.silence = TimeSpan.FromSeconds(.5);
        files["art.bundle"] = Bytes(6000, 9);
        Offer(181);
        server.Faults["art.bundle"] = (1, UpdateServer.Fault.Silence);
        Begin();
        Answer("Ok");
        Until(() => server.CountRequests("181/art.bundle") > 1);
        Download.silence = usualSilence;      // a slow machine's answer is no silence
        UntilVersion(181);
    }

    [Fact]
    public void Plain_http_from_another_machine_is_not_even_asked()
    {
        Begin(address: "http://updates.invalid/");
        Until(() => Texts().Contains("正在初始化"));
    }

    [Fact]
    public void Damaged_downloads_can_be_thrown_away_and_fetched_anew()
    {
        OfferNew();
        Begin();
        Answer("Ok");
        UntilVersion(181);
        File.WriteAllText(Path.Combine(Downloaded, "manifest.bundle"), "damaged");

        server.Stop();
        Begin();
        Until(() => Texts().Contains("重试"));
        var screen = Scene.Find<UpdateScreen>();
        screen.buttonClear.Clicked();
        Assert.Equal("清除数据后所有数据需要重新下载，请确认！", Answer("Ok"));
        Assert.False(Directory.Exists(Downloaded));
        Assert.Contains("数据清除完毕", Texts());
        Until(() => int.Parse(screen.Percent.Text.TrimEnd('%')) >= 40);

        server.Start();
        screen.buttonStart.Clicked();
        Assert.StartsWith("发现内容更新", Answer("Ok"));
        UntilVersion(181);
        AssertNew();
    }

    [Fact]
    public void Without_a_server_the_player_can_try_again()
    {
        server.Stop();
        Begin();
        Assert.StartsWith("获取服务器版本失败：", Answer("Ok"));
        Assert.StartsWith("获取服务器版本失败：", Answer("Ok", server.Start));
        UntilVersion(180);
    }

    [Fact]
    public void A_folder_that_cannot_be_written_is_said_and_tried_again()
    {
        Directory.CreateDirectory(App.DataPath);
        File.WriteAllText(Downloaded, "in the way");
        Begin();
        Assert.StartsWith("更新失败：", Answer("Ok", () => File.Delete(Downloaded)));
        UntilVersion(180);
    }

    [Fact]
    public void A_version_with_a_file_that_could_not_be_put_in_place_is_not_taken_into_use()
    {
        OfferNew();
        string inTheWay = Path.Combine(Downloaded, "art.bundle");
        Begin();
        Answer("Ok", () => Directory.CreateDirectory(inTheWay));
        Assert.StartsWith("下载失败：", Answer("Ok", () => Directory.Delete(inTheWay)));
        UntilVersion(181);
        AssertNew();
    }

    [Fact]
    public void A_program_without_content_fetches_all_of_it()
    {
        foreach (var file in Directory.GetFiles(Packaged)) File.Delete(file);
        Begin();
        Assert.StartsWith("发现内容更新", Answer("Ok"));
        UntilVersion(180);
        Assert.Equal("180/art.bundle, 180/big.bundle, 180/manifest.bundle, release/ver", server.TakeRequests());
        AssertNew();
    }

    [Fact]
    public void The_resource_disk_comes_in_one_piece_and_later_only_what_has_changed()
    {
        foreach (var file in Directory.GetFiles(Packaged)) File.Delete(file);
        Begin(disk: true);
        Answer("Ok");
        UntilVersion(180);
        Assert.Equal("180/res, release/ver", server.TakeRequests());
        files["art.bundle"] = Bytes(6000, 9);
        Offer(181);
        Begin(disk: true);
        Answer("Ok");
        UntilVersion(181);
        Assert.Equal("181/art.bundle, release/ver", server.TakeRequests());
    }

    [Theory]
    [InlineData("../x.bundle", "0011aabb")]
    [InlineData("/etc/x", "0011aabb")]
    [InlineData("x.bundle", "../../x")]
    public void A_version_file_that_leads_elsewhere_is_refused(string name, string hash)
    {
        using (var writer = new BinaryWriter(File.Create(Path.Combine(Offered, "release", "ver"))))
        {
            writer.Write(999);
            writer.Write(2);
            new VFile { name = "res", len = 1, hash = "0011aabb" }.Serialize(writer);
            new VFile { name = name, len = 5, hash = hash }.Serialize(writer);
        }
        Begin();
        Assert.Equal("版本文件加载失败", Answer("No"));
        Assert.True(App.Quitting);
        Assert.Equal("release/ver", server.TakeRequests());
    }

    [Fact]
    public void The_local_server_offers_updates_with_resume()
    {
        OfferNew();
        string city = Path.Combine(root, "city"), updates = Path.Combine(root, "server");
        using var real = new LocalServer(new() { Port = 0, DataFolder = city, UpdateFolder = updates, Log = _ => { } });
        server.Stop();
        Begin();
        Answer("Ok");
        File.WriteAllBytes(Path.Combine(Downloaded, Versions.GetCRC32Hash(files["big.bundle"])), files["big.bundle"][..5000000]);
        GlobalConfig.HotUpdateUrl = $"http://127.0.0.1:{real.Port}/update/";
        Answer("Ok");
        Assert.StartsWith("发现内容更新", Answer("Ok"));
        UntilVersion(181);
        AssertNew();
    }
}
