using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.Desktop;

/// <summary>Runs the game in a window, or without one, by hand or by a script.</summary>
static class Client
{
    public static int Run(Options options, int port)
    {
        UrlConfig.LocalPort = port;
        // There is something to ask for only once an update was published.
        if (options.Update && Directory.Exists(Program.UpdateFolder) && Directory.EnumerateDirectories(Program.UpdateFolder).Any()) GlobalConfig.HotUpdateUrl = $"http://127.0.0.1:{port}/update/";
        TourCommands.Add();
        var tour = options.Tour == null ? null : new Tour(File.ReadAllText(options.Tour));
        if (tour != null) Directory.CreateDirectory(options.Shots);
        if (options.Headless) RunHeadless(options, tour);
        else RunWindow(options, tour);
        App.Quit();
        if (tour?.Problem == null) return 0;
        Console.Error.WriteLine("Tour: " + tour.Problem.Message);
        return 1;
    }

    static void RunWindow(Options options, Tour tour)
    {
        var window = new GameWindow("云帆岛纪");
        window.Painted += _ =>
        {
            if (App.Quitting || tour is { Done: true }) window.Close();
        };
        if (tour != null) tour.Shoot = name => window.Shot(Path.Combine(options.Shots, name + ".png"));
        window.Run(() =>
        {
            InitScene.Show();
            tour?.Start();
        });
    }

    /// <summary>The same game on a clock of its own: it runs as fast as it can, and still sees sixty frames a second.</summary>
    static void RunHeadless(Options options, Tour tour)
    {
        if (tour != null) tour.Shoot = name => Pointer.Picture.Save(Path.Combine(options.Shots, name + ".png"));
        InitScene.Show();
        tour?.Start();
        while (!App.Quitting && tour is not { Done: true })
        {
            Loop.Step(1 / 60f);
            Pointer.Picture.Take();
            // The local server and the disk live in real time: leave them a moment.
            Thread.Sleep(1);
        }
    }
}
