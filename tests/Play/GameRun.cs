using System.Diagnostics;
using Yunfan.Engine;
using Yunfan.Game;
using Yunfan.Server;

namespace Yunfan.Tests;

/// <summary>
/// The whole game for a play-through: real content, a local server of its own, no window, and nothing left of earlier runs.
/// Game time moves by hand; only sockets and disk take real time, and <see cref="Until"/> gives it to them.
/// </summary>
public sealed class GameRun : IDisposable
{
    const float Frame = 1 / 60f;
    static readonly TimeSpan patience = TimeSpan.FromSeconds(30);      // only ever spent when something is broken

    readonly string folder = Directory.CreateTempSubdirectory("yunfan").FullName;
    readonly ServerOptions options;
    DateTime now = DateTime.UtcNow;

    public LocalServer Server { get; private set; }

    /// <summary>Warnings and errors so far.</summary>
    public List<string> Problems { get; } = [];

    /// <summary>These options set the server up; port, folder, chance and log are the run's own.</summary>
    public GameRun(ServerOptions options = null)
    {
        this.options = options ?? new();
        Log.Written += Note;
        StartServer();
        StartClient();
    }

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
        App.DataPath = folder;
        App.ContentPath = ContentFixture.Folder;
        Clock.WallClock = () => now;
        InitScene.Show();
        Until(() => StartUp.Error != null || Scene.IsLoaded("Start"), "the start is over");
        Assert.Null(StartUp.Error);
        Pass(0.1f);
    }

    /// <summary>Takes a new player past the login and the opening into the city.</summary>
    public void EnterCity(string name = "云端旅人")
    {
        Until(() => LoginModel.Instance.GetSelectUrlVo() != null, "a server is chosen");
        GameStageManager.ChangeStage(EGameState.SelectServer);
        LoginSystem.Instance.CreateGameConnect(LoginModel.Instance.pSelectServerID);
        Until(() => UIManager.Instance.isOpenPage(nameof(CreateRoleUI)), "the opening begins");
        LoginSystem.Instance.SendCreateUser(name, 1);
        Until(() => GameStageManager.GameState == EGameState.MainCity, "the city is there");
    }

    public void StartServer(int port = 0)
    {
        Server = new(options with { Port = port, DataFolder = Path.Combine(folder, "server"), Seed = 1, Log = _ => { } });
        UrlConfig.LocalPort = Server.Port;
    }

    public void Step(float seconds = Frame)
    {
        now = now.AddSeconds(seconds);
        Loop.Step(seconds);
    }

    /// <summary>Lets game time pass without waiting for it.</summary>
    public void Pass(float seconds, float frame = Frame)
    {
        for (float t = 0; t < seconds; t += frame) Step(frame);
    }

    /// <summary>Runs frames until something real has happened. Game time goes as real time does, or stands still meanwhile.</summary>
    public void Until(Func<bool> condition, string what, bool timeStands = false)
    {
        var watch = Stopwatch.StartNew();
        for (double last = 0, next; !condition(); last = next)
        {
            if (watch.Elapsed > patience) Assert.Fail($"Waited in vain until {what}. {string.Join("\n", Problems)}");
            next = watch.Elapsed.TotalSeconds;
            Step(timeStands ? 0 : (float)(next - last));
            Thread.Yield();
        }
    }

    /// <summary>Plays a scripted tour to its end.</summary>
    public void Play(string name) => Do(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Tours", name + ".tour")));

    /// <summary>Plays these lines of a tour.</summary>
    public void Do(string script)
    {
        TourCommands.Add();
        var tour = new Tour(script).Start();
        while (!tour.Done)
        {
            Step();
            // Touches find what was painted last; the server and the disk need a moment of real time.
            Pointer.Picture.Take();
            Thread.Sleep(1);
        }
        if (tour.Problem != null) Assert.Fail(tour.Problem.Message + "\n" + string.Join("\n", Problems));
    }

    void Note(string message, string stack, LogLevel level)
    {
        if (level != LogLevel.Log) Problems.Add($"{message}\n{stack}");
    }

    public void Dispose()
    {
        Log.Written -= Note;
        App.Quit();
        GameMain.Reset();
        Loop.Reset();
        Server.Dispose();
        Directory.Delete(folder, true);
    }
}
