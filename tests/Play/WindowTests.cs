using System.Diagnostics;
using SkiaSharp;

namespace Yunfan.Tests;

/// <summary>The program itself, as people start it.</summary>
public sealed class WindowTests : IDisposable
{
    const int Blocks = 12;
    readonly string folder = Directory.CreateTempSubdirectory("window").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void The_window_shows_the_login_page_as_it_is_painted_without_one()
    {
        var window = Shot("window");
        var plain = Shot("plain", "--headless");
        var far = window.Zip(plain, (a, b) => Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue)).ToArray();
        // Water and clouds are never twice the same; a missing picture, mask or text layer is far beyond this.
        Assert.True(far.Average() < 24 && far.Max() < 150, $"The pictures differ by {far.Average():f0}, at most by {far.Max()}");
        Assert.True(window.Distinct().Count() > Blocks, "The window is empty");
    }

    /// <summary>Colours of the page, one for each block of the picture.</summary>
    SKColor[] Shot(string name, params string[] more)
    {
        string data = Path.Combine(folder, name), shots = data + "-shots";
        string tour = Path.Combine(AppContext.BaseDirectory, "Tours", "login-page.tour");
        var start = new ProcessStartInfo(Program(), ["--data", data, "--port", "0", "--no-update", "--tour", tour, "--shots", shots, .. more])
        {
            RedirectStandardError = true,
        };
        // Many players have a proxy, which cannot lead to the server on their own machine.
        start.Environment.Remove("no_proxy");
        start.Environment["http_proxy"] = "http://127.0.0.1:9";
        using var game = Process.Start(start)!;
        var problems = game.StandardError.ReadToEndAsync();
        if (!game.WaitForExit(GameRun.Patience)) game.Kill();
        game.WaitForExit();
        Assert.True(game.ExitCode == 0, $"{name}: {game.ExitCode}\n{problems.Result}");
        using var picture = SKBitmap.Decode(Path.Combine(shots, "login.png"));
        using var small = picture.Resize(new SKSizeI(Blocks, Blocks), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return small.Pixels;
    }

    static string Program()
    {
        string file = OperatingSystem.IsWindows() ? "Yunfan.exe" : "Yunfan";
        return Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "..", "..", "Desktop", "debug", file));
    }
}
