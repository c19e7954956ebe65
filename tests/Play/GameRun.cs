using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Yunfan.Desktop;

namespace Yunfan.Tests;

/// <summary>
/// The whole game for a play-through: real content, a local server of its own, no window, and nothing left of earlier runs.
/// Client and server share one clock, which starts at a fixed date and moves by hand. What the client sends in one frame is answered
/// before the next, so a play goes the same way on every machine and under any load.
/// A warning or error on either side fails the test at its end, unless the test <see cref="Expect"/>s it.
/// </summary>
public sealed class GameRun : IDisposable
{
    public const float Frame = 1 / 60f;

    /// <summary>A Wednesday, noon for the players.</summary>
    public static readonly DateTime Start = new(2027, 3, 3, 4, 0, 0, DateTimeKind.Utc);

    /// <summary>How long tests wait for what happens in real time. Only ever spent when something is broken.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    /// <summary>A slow machine must get as far in the game as a fast one before a test gives up.</summary>
    const int LeastFramesWaited = 10_000;

    readonly Sockets sockets = new();
    readonly ServerOptions options;
    readonly ServerClock clock = new(Start);
    readonly ConcurrentQueue<string> problems = [];
    readonly List<string> expected = [];
    Socket keptPort;

    public string Folder { get; } = Directory.CreateTempSubdirectory("yunfan").FullName;
    public LocalServer Server { get; private set; }

    /// <summary>These options set the server up; port, folder, clock, chance and log are the run's own. GM texts are taken by default.</summary>
    public GameRun(ServerOptions options = null)
    {
        this.options = options ?? new() { Debug = true };
        Log.Written += Note;
        ZOLogger.Sink += Note;
        Background.Started += Await;
        NetManager.PingInterval = Timeout.InfiniteTimeSpan;
        StartServer();
        StartClient();
    }

    // Starting

    /// <summary>The player closes the game and opens it again.</summary>
    public void Restart()
    {
        App.Quit();
        StartClient();
    }

    void StartClient()
    {
        GameMain.Reset();
        Loop.Reset();
        App.DataPath = Folder;
        App.ContentPath = ContentFixture.Folder;
        Clock.WallClock = () => DateTime.UnixEpoch.AddMilliseconds(clock.Now);
        SharedRandom.InitState(1);
        InitScene.Show();
        Until(() => StartUp.Error != null || Scene.IsLoaded("Start"), "the start is over");
        Assert.Null(StartUp.Error);
        Pass(0.1f);
    }

    public void StartServer(int port = 0)
    {
        keptPort?.Dispose();
        Server = new(options with
        {
            Port = port,
            DataFolder = Path.Combine(Folder, "server"),
            Clock = clock,
            Seed = 1,
            Log = _ => { },
            Fault = problems.Enqueue,
        });
        UrlConfig.LocalPort = Server.Port;
    }

    /// <summary>Nobody answers any more: the port is kept, or the server of another test process could come to listen there.</summary>
    public void StopServer()
    {
        Server.Dispose();
        keptPort = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        keptPort.Bind(new IPEndPoint(IPAddress.Loopback, Server.Port));
    }

    /// <summary>Logs in. The first time this makes a player who has all functions open and all lessons done.</summary>
    public void EnterCity(string name = "云端旅人") => Enter(name, isGrown: true);

    /// <summary>Logs in with a player who has everything still before him; the lessons only if he is to be taught.</summary>
    public void EnterAsNewPlayer(string name = "云端旅人", bool isTaught = false) => Enter(name, isGrown: false, isTaught);

    /// <summary>A fresh client, which knows only what the server has kept, enters the same player's city.</summary>
    public void LogInAgain()
    {
        Restart();
        EnterCity();
        Pass(1);
    }

    /// <summary>The player changes the account in the settings, without closing the game, and enters as somebody new.</summary>
    public void EnterAsAnother()
    {
        long first = UserDataModel.Instance.UID;
        Do("open SetUI\nclick SetUI/btn_Switch\nclick LocalAccountsUI/btnNew\ngone LocalAccountsUI\nsleep 1");
        EnterCity("后来者");
        Assert.NotEqual(first, UserDataModel.Instance.UID);
    }

    void Enter(string name, bool isGrown, bool isTaught = false)
    {
        static bool IsInCity() => GameStageManager.GameState == EGameState.MainCity;
        Server.Realm.GrowsNewPlayers = isGrown;
        Until(() => LoginModel.Instance.GetSelectUrlVo() != null, "a server is chosen");
        GameStageManager.ChangeStage(EGameState.SelectServer);
        LoginSystem.Instance.CreateGameConnect(LoginModel.Instance.pSelectServerID);
        Until(() => UIManager.Instance.isOpenPage(nameof(CreateRoleUI)) || IsInCity(), "the opening begins");
        if (IsInCity()) return;
        LoginSystem.Instance.SendCreateUser(name, 1);
        Until(IsInCity, "the city is there");
        if (!isTaught) GuideManager.Instance.SkipAll();
    }

    // The server's side

    /// <summary>Reads or changes the newest player on the server; what changed is pushed as after a request.</summary>
    public T OnServer<T>(Func<Player, T> ask)
    {
        Exchange();
        return Server.Realm.Ask(realm =>
        {
            var player = realm.Players.Values.MaxBy(p => p.State.Id);
            var answer = ask(player);
            player.Settle();
            return answer;
        });
    }

    public void OnServer(Action<Player> change) => OnServer(player =>
    {
        change(player);
        return true;
    });

    // Time

    public void Step(float seconds = Frame)
    {
        Skip(TimeSpan.FromSeconds(seconds));
        Loop.Step(seconds);
        Exchange();
    }

    /// <summary>Moves the date on without a frame. The server does what falls due, and the client hears of it in its next frame.</summary>
    public void Skip(TimeSpan time)
    {
        Exchange();
        if (Server.Realm.IsClosed) clock.Advance(time);
        else Server.Realm.Advance(time);
        Exchange();
    }

    /// <summary>Lets game time pass without waiting for it.</summary>
    public void Pass(float seconds, float frame = Frame)
    {
        for (float t = 0; t < seconds; t += frame) Step(frame);
    }

    /// <summary>Runs frames until something has happened. Game time goes on meanwhile, or stands still.</summary>
    public void Until(Func<bool> condition, string what, bool timeStands = false)
    {
        var watch = Stopwatch.StartNew();
        for (int frames = 0; !condition(); frames++)
        {
            if (frames > LeastFramesWaited && watch.Elapsed > Patience) Assert.Fail($"Waited in vain until {what}.\n{Told()}");
            Step(timeStands ? 0 : Frame);
        }
    }

    void Exchange() => sockets.WaitUntilQuiet(Server, Patience);

    /// <summary>For <see cref="Background.Started"/>: the frame goes on when its work is done.</summary>
    public static void Await(Task work) => Task.WaitAny([work], Patience);

    /// <summary>Breaks the connection, between two messages.</summary>
    public void Cut()
    {
        Exchange();
        Server.DropConnections();
    }

    /// <summary>The server does what it is asked for, but the connection breaks before the client hears of it.</summary>
    public void LoseAnswers(Action requests)
    {
        var hear = NetManager.Instance.recvDelegate;
        NetManager.Instance.recvDelegate = null;
        requests();
        Cut();
        Until(() => !NetManager.Instance.IsHasConnect(), "the client notices");
        NetManager.Instance.recvDelegate = hear;
    }

    // Tours

    public static string Tours => Path.Combine(AppContext.BaseDirectory, "Tours");

    /// <summary>Plays a scripted tour to its end. Its pictures go to <see cref="Shoot"/>, unless the test takes them.</summary>
    public void Play(string name, float frame = Frame, Action<string> shoot = null) =>
        Do(File.ReadAllText(Path.Combine(Tours, name + ".tour")), frame, shoot);

    /// <summary>Plays these lines of a tour.</summary>
    public void Do(string script, float frame = Frame, Action<string> shoot = null)
    {
        TourCommands.Add();
        TourCommands.AddServers(Cut, Skip);
        var tour = new Tour(script) { Shoot = shoot ?? Shoot }.Start();
        while (!tour.Done)
        {
            Step(frame);
            // Touches find what was painted last.
            Pointer.Picture.Take();
        }
        if (tour.Problem != null) Assert.Fail(tour.Problem.Message + "\n" + Told());
    }

    /// <summary>Taps a button twice, where a tour's click would wait. Beside its middle another button may lie by the second time.</summary>
    public void DoubleTap(string button, int aside = 0)
    {
        var place = Camera.PixelOf(Tour.Find(button)) + new System.Numerics.Vector2(aside, 0);
        string tap = $"drag {place.X:0},{place.Y:0} 0,0 0.05\nsleep 0.1\n";
        Do(tap + tap + "sleep 1");
    }

    /// <summary>Saves a picture of the game in artifacts/pictures, if the environment variable SHOTS is set: painting takes its time.</summary>
    public void Shoot(string name)
    {
        if (Environment.GetEnvironmentVariable("SHOTS") == null) return;
        Pointer.Picture.Take();
        var pictures = Directory.CreateDirectory(Path.Combine(ContentFixture.Folder, "..", "pictures"));
        Pointer.Picture.Save(Path.Combine(pictures.FullName, name + ".png"));
    }

    // Problems

    /// <summary>The test provokes warnings or errors that hold this text.</summary>
    public void Expect(string text) => expected.Add(text);

    /// <summary>Hands over the unexpected warnings and errors so far, which the test then answers for.</summary>
    public List<string> TakeProblems()
    {
        List<string> found = [];
        while (problems.TryDequeue(out var problem))
            if (!expected.Exists(problem.Contains)) found.Add(problem);
        return found;
    }

    string Told() => string.Join('\n', TakeProblems().Distinct());

    void Note(string message, string stack, LogLevel level)
    {
        if (level != LogLevel.Log) problems.Enqueue($"{message}\n{stack}");
    }

    /// <summary>A connection that fails is no fault of the game, nor is an older step of the funnel, which has no label.</summary>
    void Note(ZOLogger.LogType level, string line)
    {
        bool IsAbout(E_ZOLogType type) => line.StartsWith(ZOLogType.pZOLogTypeNameList[(int)type]);
        if (level == ZOLogger.LogType.Log || IsAbout(E_ZOLogType.debugPoint)) return;
        if (!IsAbout(E_ZOLogType.network) && !IsAbout(E_ZOLogType.gameLogin)) problems.Enqueue(line);
    }

    public void Dispose()
    {
        Log.Written -= Note;
        Background.Started -= Await;
        Screen.Resize(720, 1280);      // a test may have tried another
        ZOLogger.Sink = null;
        App.Quit();
        GameMain.Reset();
        Loop.Reset();
        Server.Dispose();
        keptPort?.Dispose();
        var saved = Path.Combine(Folder, "server", "realm.json");
        var bytes = File.Exists(saved) ? File.ReadAllBytes(saved) : null;
        Directory.Delete(Folder, true);

        var left = Told();
        Assert.True(left == "", left);
        // Whatever a test has played, the next start must be able to load it.
        if (bytes != null) Assert.NotNull(SavedGame.Read(bytes));
    }
}
