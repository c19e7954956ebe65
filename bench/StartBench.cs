using System.Diagnostics;

namespace Yunfan.Bench;

/// <summary>
/// What people wait for: the content build in a fresh clone and after nothing has changed, and the program until its login page can be seen.
/// Both run as programs of their own, built for release: "dotnet build -c Release src/Desktop" makes them.
/// </summary>
static class StartBench
{
    public static void Run()
    {
        string root = EffectBench.Root(), programs = Path.Combine(root, "artifacts", "bin");
        var folder = Directory.CreateTempSubdirectory("start").FullName;
        try
        {
            var sources = Path.Combine(folder, "sources");
            foreach (var part in new[] { "Yunfan.slnx", "content", Path.Combine("src", "Game") })
                Copy(Path.Combine(root, part), Path.Combine(sources, part));
            var build = new ProcessStartInfo("dotnet", [Path.Combine(programs, "ContentBuild", "release", "Yunfan.ContentBuild.dll")])
            {
                WorkingDirectory = sources,
            };
            Console.WriteLine($"start: content build, cold {Seconds(build):0.0} s, warm {Seconds(build):0.0} s");

            var tour = Path.Combine(folder, "page.tour");
            File.WriteAllText(tour, "wait LoginNewUI 30");
            var game = Game(folder, tour);
            double first = Seconds(game);
            Console.WriteLine(
                $"start: from the program's start to the login page {first:0.0} s, again {Math.Min(Seconds(game), Seconds(game)):0.0} s");
        }
        finally { Directory.Delete(folder, true); }
    }

    /// <summary>The program on this tour, with its data and pictures in this folder.</summary>
    public static ProcessStartInfo Game(string folder, string tour) => new(
        Path.Combine(EffectBench.Root(), "artifacts", "bin", "Desktop", "release", "Yunfan.Desktop"),
        ["--data", Path.Combine(folder, "data"), "--port", "0", "--no-update", "--tour", tour, "--shots", folder]);

    static double Seconds(ProcessStartInfo what)
    {
        what.RedirectStandardOutput = true;
        long start = Stopwatch.GetTimestamp();
        using var process = Process.Start(what)!;
        process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0) throw new InvalidOperationException($"{what.FileName} ended with {process.ExitCode}");
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    static void Copy(string from, string to)
    {
        if (File.Exists(from))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(to)!);
            File.Copy(from, to);
            return;
        }
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
            Copy(file, Path.Combine(to, Path.GetRelativePath(from, file)));
    }
}
