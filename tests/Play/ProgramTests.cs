using System.Diagnostics;

namespace Yunfan.Tests;

/// <summary>The program as a process of its own.</summary>
public class ProgramTests
{
    [Fact]
    public async Task It_ends_in_good_order_when_the_system_asks_it_to()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "there are no such signals");
        var folder = Directory.CreateTempSubdirectory("program").FullName;
        using var program = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Yunfan.Desktop"), ["--server", "--port", "0", "--data", folder])
        {
            RedirectStandardOutput = true,
        });
        try
        {
            Assert.Contains("listens on port", await program.StandardOutput.ReadLineAsync());
            Process.Start("kill", ["-TERM", $"{program.Id}"]).Dispose();
            using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(20));
            await program.WaitForExitAsync(patience.Token);
            Assert.Equal(0, program.ExitCode);
            Assert.True(File.Exists(Path.Combine(folder, "server", "realm.json")));
        }
        finally
        {
            program.Kill();
            Directory.Delete(folder, true);
        }
    }
}
