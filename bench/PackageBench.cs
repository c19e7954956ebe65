using System.Diagnostics;

namespace Yunfan.Bench;

/// <summary>The content build in a fresh clone, and after nothing has changed.</summary>
static class PackageBench
{
    public static void Run()
    {
        foreach (var part in new[] { "Yunfan.slnx", "content", Path.Combine("src", "Game") })
            Copy(Path.Combine(Repository.Root, part), Path.Combine(Places.Scratch, part));
        Console.WriteLine($"package: content build, cold {Build():0.0} s, warm {Build():0.0} s");
    }

    static double Build()
    {
        string program = Path.Combine(Repository.Root, "artifacts", "bin", "ContentBuild", "release", "Yunfan.ContentBuild.dll");
        long start = Stopwatch.GetTimestamp();
        var command = new ProcessStartInfo("dotnet", [program]) { WorkingDirectory = Places.Scratch, RedirectStandardOutput = true };
        using var build = Process.Start(command);
        build.StandardOutput.ReadToEnd();
        build.WaitForExit();
        if (build.ExitCode != 0) throw new InvalidOperationException($"The content build ended with {build.ExitCode}");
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
