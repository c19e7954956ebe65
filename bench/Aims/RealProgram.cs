using System.Diagnostics;

namespace Yunfan.Bench;

/// <summary>The program that players start, in a process of its own, with its saved game in the bench's folder.</summary>
static class RealProgram
{
    /// <summary>Leaves the saved game of a player who has all functions open and something of everything.</summary>
    public static void SaveVeteran() => Play(Places.Tours("new-account", "veteran") + "sleep 30", "--headless", "--debug");

    /// <summary>The lines that the script prints, with the milliseconds since the program was started.</summary>
    public static Dictionary<string, double> Play(string script, params string[] options)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Yunfan"), tour = Path.Combine(Places.Scratch, "tour");
        File.WriteAllText(tour, script);
        string[] arguments = ["--data", Places.Scratch, "--shots", Places.Scratch, "--port", "0", "--no-update", "--tour", tour, .. options];
        Dictionary<string, double> printed = [];
        long start = Stopwatch.GetTimestamp();
        using var game = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true });
        while (game.StandardOutput.ReadLine() is { } line) printed[line] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        game.WaitForExit();
        if (game.ExitCode != 0) throw new InvalidOperationException($"The game ended with {game.ExitCode}");
        return printed;
    }
}
