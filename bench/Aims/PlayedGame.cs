using System.Collections;
using Yunfan.Engine;
using Yunfan.Game;
using Yunfan.Server;

namespace Yunfan.Bench;

/// <summary>The whole game with its server, played by a tour in a window that hurries. The server's clock goes with the frames.</summary>
static class PlayedGame
{
    const float SecondsAFrame = 1 / 60f;
    static readonly DateTime start = new(2027, 3, 3, 4, 0, 0, DateTimeKind.Utc);

    public static LocalServer Server { get; private set; }

    /// <summary>Called after every frame with what it took, short of the GPU's work.</summary>
    public static event Action<Cost> FrameDone;

    /// <summary>Adds a word to the tours.</summary>
    public static void AddWord(string word, Func<IEnumerator> steps) => Tour.Commands[word] = _ => steps();

    public static void Play(string script)
    {
        (App.DataPath, App.ContentPath) = (Places.Scratch, Places.Content);
        TableFiles.LoadPackaged();
        var clock = new ServerClock(start);
        using var server = Server = new LocalServer(new()
        {
            Port = 0, DataFolder = Path.Combine(App.DataPath, "server"), Debug = true, Clock = clock, Seed = 1, Log = static _ => { },
        });
        UrlConfig.LocalPort = server.Port;
        Clock.WallClock = () => DateTime.UnixEpoch.AddMilliseconds(clock.Now);
        SharedRandom.InitState(1);
        TourCommands.Add();

        var tour = new Tour(script);
        var window = new GameWindow("bench") { Hurries = true };
        double coreBefore = 0;
        window.FrameBegins += () => coreBefore = Cost.CoreNow();
        window.FrameDone += seconds =>
        {
            FrameDone?.Invoke(new(seconds * 1000, Cost.CoreNow() - coreBefore));
            if (tour.Done) window.Close();
            server.Realm.Advance(TimeSpan.FromSeconds(SecondsAFrame));
            // Sockets and the disk live in real time: leave them a moment.
            Thread.Sleep(1);
        };
        window.Run(() =>
        {
            InitScene.Show();
            tour.Start();
        });
        if (tour.Problem != null) throw tour.Problem;
    }

    /// <summary>What the frames take from now until so many seconds have passed.</summary>
    public static IEnumerator Record(float seconds, List<Cost> frames)
    {
        FrameDone += frames.Add;
        yield return new Seconds(seconds, real: true);
        FrameDone -= frames.Add;
    }

    /// <summary>What these frames took beyond as many usual ones.</summary>
    public static Cost Extra(List<Cost> frames) => new(Extra(frames.Select(static f => f.Clock)), Extra(frames.Select(static f => f.Core)));

    static double Extra(IEnumerable<double> times)
    {
        double[] sorted = [.. times.Order()];
        return sorted.Sum() - sorted[sorted.Length / 2] * (sorted.Length - 1);
    }
}
