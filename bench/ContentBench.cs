using System.Diagnostics;
using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.Bench;

/// <summary>What a start pays for its content, and what it takes to build one page.</summary>
static class ContentBench
{
    public static void Run()
    {
        var root = Repository.Root;
        App.ContentPath = Path.Combine(root, "artifacts", "content");
        long start = Stopwatch.GetTimestamp();
        var manifest = Assets.Initialize();
        while (!manifest.isDone) Loop.Step(1 / 60f);
        if (manifest.error != null) throw new InvalidDataException("Build the content first: " + manifest.error);
        Assets.AddSearchPath("Assets/HotUpdateResources");
        double opened = Take();
        AssetSystem.LoadLayouts();
        double read = Take();
        long bytes = new DirectoryInfo(App.ContentPath).GetFiles("*.bundle").Sum(f => f.Length);
        Console.WriteLine($"content: {bytes / 1048576f:N0} MB open after {opened:N0} ms, "
            + $"{AssetSystem.Layouts.Templates.Count()} layouts and {Animator.Library.Clips.Count()} clips read in {read:N0} ms");

        foreach (var page in new[] { "LoginNewUI", "MsgBoxUI" })
            for (int i = 1; i <= 2; i++)
            {
                Take();
                var node = AssetSystem.Layouts.Build(page);
                Console.WriteLine(
                    $"content: {page} built, {(i == 1 ? "first" : "again")}: {Take():N1} ms, {node?.Branch().Count()} nodes");
            }

        double Take()
        {
            double ms = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            start = Stopwatch.GetTimestamp();
            return ms;
        }
    }
}
