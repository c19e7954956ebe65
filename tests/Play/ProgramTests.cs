using System.Diagnostics;

namespace Yunfan.Tests;

/// <summary>The program as a process of its own.</summary>
public sealed class ProgramTests : IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(20);      // never waited for unless something is broken
    readonly string folder = Directory.CreateTempSubdirectory("program").FullName;
    readonly List<Process> started = [];

    public void Dispose()
    {
        foreach (var program in started)
        {
            program.Kill();
            program.Dispose();
        }
        Directory.Delete(folder, true);
    }

    Process StartServer()
    {
        var program = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Yunfan.Desktop"), ["--server", "--port", "0", "--data", folder])
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        });
        started.Add(program);
        return program;
    }

    [Fact]
    public async Task It_runs_once_and_ends_in_good_order_when_the_system_asks_it_to()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "there are no such signals");
        var program = StartServer();
        Assert.Contains("listens on port", await program.StandardOutput.ReadLineAsync());

        var second = StartServer();
        Assert.Contains("Does the game run already?", await second.StandardError.ReadToEndAsync());
        await second.WaitForExitAsync().WaitAsync(patience);
        Assert.Equal(1, second.ExitCode);

        Process.Start("kill", ["-TERM", $"{program.Id}"]).Dispose();
        await program.WaitForExitAsync().WaitAsync(patience);
        Assert.Equal(0, program.ExitCode);
        Assert.True(File.Exists(Path.Combine(folder, "server", "realm.json")));
    }
}
