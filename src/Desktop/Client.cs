using Yunfan.Engine;
using Yunfan.Game;
using Yunfan.Server;

namespace Yunfan.Desktop;

/// <summary>Runs the game in a window, or without one, by hand or by a script.</summary>
static class Client
{
    public const string Title = "云帆岛纪";
    const float SecondsAFrame = 1 / 60f;
    static readonly TimeSpan patience = TimeSpan.FromMinutes(2);      // only ever spent when something is broken
    static bool failed;

    /// <summary>Plays until the player or the script has enough. The local server, if any, is waited for when the game begins.</summary>
    public static int Run(Options options, Func<LocalServer> server)
    {
        TourCommands.Add(forTesters: options.Debug);
        var tour = options.Tours is [] ? null : new Tour(string.Join('\n', options.Tours.Select(File.ReadAllText)));
        if (tour != null) Directory.CreateDirectory(options.Shots);
        if (options.Headless) RunHeadless(options, tour, server);
        else RunWindow(options, tour, server);
        App.Quit();
        if (tour?.Problem != null) Console.Error.WriteLine("Tour: " + tour.Problem.Message);
        return failed || tour?.Problem != null ? 1 : 0;
    }

    /// <summary>Returns the local server, if there is one.</summary>
    static LocalServer Begin(Options options, Tour tour, Func<LocalServer> server)
    {
        LocalServer local = null;
        try
        {
            local = server();
            (UrlConfig.LocalPort, UrlConfig.IsGuest) = (local?.Port ?? options.Connect, options.Connect > 0);
            if (local != null) TourCommands.AddServers(local.DropConnections, local.Realm.Advance);
            if (local != null && options.Headless) Clock.WallClock = () => DateTime.UnixEpoch.AddMilliseconds(local.Realm.Clock.Now);
            if (local?.Realm.LoadNotice is { } notice)
            {
                Console.Error.WriteLine(notice);
                StartUp.Notice = (notice, EndsGame: false);
            }
        }
        catch (Exception e)
        {
            Program.SayWhy(e);
            failed = true;
            string why = e is SaveException ? e.Message
                : e is InvalidDataException ? $"{Program.Incomplete}\n{e.Message}"
                : Program.LacksLibrary(e) ? $"{Program.Incomplete}\n{Program.Reason(e)}"
                : LocalServer.IsPortTaken(e) ? $"端口{options.Port}已被占用。如果游戏已经在运行，请先关闭它；否则请用 --port 换一个端口。"
                : LocalServer.IsTaken(e) ? "游戏已经在运行，请先关闭它，再重新启动。"
                : $"本地服务器无法启动：{e.GetBaseException().Message}";
            StartUp.Notice = (why, EndsGame: true);
        }
        if (tour == null && !Label.HasWords)
        {
            const string NoFont = "Please install a Chinese font, such as fonts-noto-cjk.";
            Console.Error.WriteLine(NoFont);      // without any font the window cannot say it
            StartUp.Notice ??= (NoFont, EndsGame: false);
        }
        if (!failed && tour == null && options.Connect > 0 && !IsServer(options.Connect))
            StartUp.Notice = (LoginSystem.NoHost, EndsGame: false);
        // There is something to ask for only once an update was published, to its end.
        else if (!failed && options.Update && Directory.Exists(Program.UpdateFolder)
            && Directory.EnumerateFiles(Program.UpdateFolder, Versions.Filename, SearchOption.AllDirectories).Any())
            GlobalConfig.HotUpdateUrl = $"http://127.0.0.1:{UrlConfig.LocalPort}/update/";
        if (options.Debug) Config.Override(GameDefines.CONFIG_KEY_IS_SHOW_GM, "1");
        InitScene.Show();
        tour?.Start();
        return local;
    }

    /// <summary>A game's server has this port of the machine.</summary>
    static bool IsServer(int port)
    {
        using var client = new HttpClient { Timeout = TimeSpan.FromSeconds(5) };
        try { return client.Send(new(HttpMethod.Get, $"http://127.0.0.1:{port}/status")).IsSuccessStatusCode; }
        catch (Exception e) when (e is HttpRequestException or TaskCanceledException) { return false; }
    }

    static void RunWindow(Options options, Tour tour, Func<LocalServer> server)
    {
        Screen.Background = UIColors.DeepNavy;      // what a wide window shows beside the game
        var icon = Path.Combine(App.ContentPath, "icon.png");
        var window = new GameWindow(Title) { Icon = File.Exists(icon) ? Texture.Decode(File.ReadAllBytes(icon)) : null };
        window.FrameDone += _ =>
        {
            if (App.Quitting || tour is { Done: true }) window.Close();
        };
        if (tour != null) tour.Shoot = name => window.Shot(Path.Combine(options.Shots, name + ".png"));
        window.Run(() => Begin(options, tour, server));
    }

    /// <summary>
    /// The same game on a clock of its own: it runs as fast as it can, and still sees sixty frames a second. The local server's clock goes with
    /// its frames. With somebody else's server, which cannot be waited for, it keeps to real time.
    /// </summary>
    static void RunHeadless(Options options, Tour tour, Func<LocalServer> server)
    {
        if (tour != null) tour.Shoot = name => Pointer.Picture.Save(Path.Combine(options.Shots, name + ".png"));
        // Server and disk live in real time, and the game must not run away from them.
        Background.Started += static work => Task.WaitAny(work);
        var sockets = new Sockets();
        var local = Begin(options, tour, server);
        while (!App.Quitting && tour is not { Done: true })
        {
            Loop.Step(SecondsAFrame);
            Pointer.Picture.Take();
            local?.Realm.Advance(TimeSpan.FromSeconds(SecondsAFrame));
            if (local != null) sockets.WaitUntilQuiet(local, patience);
            Thread.Sleep(local != null ? 1 : 1000 / 60);
        }
    }
}
