using System.Collections;
using Yunfan.Desktop;
using Yunfan.Engine;
using Yunfan.Game;
using Yunfan.Server;

namespace Yunfan.Bench;

/// <summary>The whole game with its server, played by a tour in a window that hurries. The server's clock goes with the frames.</summary>
static class PlayedGame
{
    const float SecondsAFrame = 1 / 60f, SecondsToRest = .7f;

    /// <summary>Milliseconds by which frames differ anyway.</summary>
    const double Jitter = 1;

    static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    /// <summary>Called after every frame with what it took, short of the GPU's work.</summary>
    public static event Action<Cost> FrameDone;

    /// <summary>Adds a word to the tours.</summary>
    public static void AddWord(string word, Func<IEnumerator> steps) => Tour.Commands[word] = _ => steps();

    /// <summary>The script begins in the city of a grown player, who has just started the game and logged in.</summary>
    public static void PlayAsVeteran(string script)
    {
        RealProgram.SaveVeteran();
        Play($"{Places.Tours("login-page")}click LoginNewUI/Button_Login\nwait MainUI 30\nsleep 12\n{script}", DateTime.UtcNow);
    }

    /// <summary>The same date brings the same luck.</summary>
    public static void Play(string script, DateTime date)
    {
        (App.DataPath, App.ContentPath) = (Places.Scratch, Repository.PackagedContent);
        WarmUp.Start();
        TableFiles.LoadPackaged();
        var clock = new ServerClock(standingAt: date);
        using var server = new LocalServer(new()
        {
            Port = 0, DataFolder = Path.Combine(App.DataPath, "server"), Debug = true, Clock = clock, Seed = 1, Log = static _ => { },
        });
        UrlConfig.LocalPort = server.Port;
        Clock.WallClock = () => DateTime.UnixEpoch.AddMilliseconds(clock.Now);
        SharedRandom.InitState(1);
        TourCommands.Add();

        var (tour, sockets) = (new Tour(script), new Sockets());
        List<Task> beside = [];
        Background.Started += beside.Add;
        var window = new GameWindow("bench") { Hurries = true };
        double coreBefore = 0;
        window.FrameBegins += () => coreBefore = Cost.CoreNow();
        window.FrameDone += seconds =>
        {
            FrameDone?.Invoke(new(seconds * 1000, Cost.CoreNow() - coreBefore));
            if (tour.Done) window.Close();
            server.Realm.Advance(TimeSpan.FromSeconds(SecondsAFrame));
            // These live in real time, and the game must not run away from them.
            sockets.WaitUntilQuiet(server, patience);
            foreach (var work in beside) Task.WaitAny([work], patience);
            beside.Clear();
        };
        window.Run(() =>
        {
            InitScene.Show();
            tour.Start();
        });
        if (tour.Problem != null) throw tour.Problem;
    }

    /// <summary>
    /// Opens a page, and calls back with what that took: its first frame, and whatever the following ones take beyond the usual until the page
    /// is at rest. So its layout, its letters, its textures and the server's answers all count.
    /// </summary>
    public static IEnumerator Open(string page, object[] arguments, Action<Cost> opened)
    {
        yield return null;
        List<Cost> frames = [];
        FrameDone += frames.Add;
        UIManager.Instance.OpenPage(page, arguments);
        yield return new Seconds(SecondsToRest, real: true);
        FrameDone -= frames.Add;
        opened(new(Extra([.. frames.Select(static frame => frame.Clock)]), Extra([.. frames.Select(static frame => frame.Core)])));
    }

    static double Extra(double[] times)
    {
        double usual = times.Order().ElementAt(times.Length / 2);
        return times[0] + times.Skip(1).Where(time => time > usual + Jitter).Sum(time => time - usual);
    }
}
