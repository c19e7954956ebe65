using System.Diagnostics;
using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.Bench;

/// <summary>
/// The memory and the cores that the program takes in its window, as the system counts them, and whether textures are given back. The program
/// is the release build: "dotnet build -c Release src/Desktop" makes it.
/// </summary>
static class MemoryBench
{
    const int RestSeconds = 3, MB = 1 << 20;

    public static void Run()
    {
        string opening = Tour("new-account");
        Measure("the login page", Tour("login-page"));
        Measure("the city after the first day", opening + Tour("first-day"));
        Measure("a still page over the city", opening + "open RoleInfoNewUI\nsleep 2\n");
        ShowEveryPicture();
    }

    static string Tour(string name) => File.ReadAllText(Path.Combine(EffectBench.Root(), "tests", "Play", "Tours", name + ".tour"));

    static void Measure(string name, string script)
    {
        var folder = Directory.CreateTempSubdirectory("memory").FullName;
        var tour = Path.Combine(folder, "tour");
        File.WriteAllText(tour, $"{script}\nshot rest\nsleep {RestSeconds + 2}");
        using var game = Process.Start(StartBench.Game(folder, tour));
        while (!game.HasExited && !File.Exists(Path.Combine(folder, "rest.png"))) Thread.Sleep(100);
        if (game.HasExited) throw new InvalidOperationException($"The tour to {name} ended with {game.ExitCode}");
        var busy = game.TotalProcessorTime;
        Thread.Sleep(RestSeconds * 1000);
        game.Refresh();
        double cores = (game.TotalProcessorTime - busy).TotalSeconds / RestSeconds;
        Console.WriteLine($"memory: {name}: {game.WorkingSet64 / MB} MB, at most {game.PeakWorkingSet64 / MB} MB; {cores:F2} cores");
        game.WaitForExit();
        Directory.Delete(folder, true);
    }

    /// <summary>More than all modes together could ask for: every page of every atlas, one in each frame.</summary>
    static void ShowEveryPicture()
    {
        BenchGame.Start();
        var pages = Assets.GetAllAssetPaths().Where(static path => path.Contains("/Atlas/") && path.EndsWith(".png"))
            .Select(static path => AssetSystem.Instance.LoadAsset<Texture>(path)).ToList();
        var node = new Node("Picture", UIManager.Instance.mPageRoot);
        node.AddBox().Size = new(400);
        node.Add<Canvas>().OverrideSorting = true;
        node.Get<Canvas>().SortingOrder = short.MaxValue;
        var image = node.Add<RawImage>();
        var window = new GameWindow("memory");
        int shown = 0;
        long most = 0;
        window.FrameDone += _ =>
        {
            most = Math.Max(most, window.TextureBytes);
            if (shown < pages.Count) image.Texture = pages[shown++];
            else window.Close();
        };
        window.Run(static () => { });
        using var self = Process.GetCurrentProcess();
        Console.WriteLine($"memory: all {pages.Count} atlas pages, {pages.Sum(static t => t.Width * t.Height * 4L) / MB:N0} MB of pixels, in turn: "
            + $"at most {most / MB} MB on the GPU and {self.PeakWorkingSet64 / MB} MB in all, without the server");
    }
}
