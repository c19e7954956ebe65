using System.Collections;
using System.Diagnostics;
using Yunfan.Engine;

namespace Yunfan.Bench;

/// <summary>
/// The memory of client and server in a window, as the system counts it: in a grown player's city, and over five rounds through all modes and
/// all pages. What is never given back shows in the last two: up to the third, the heap still makes some room for good.
/// </summary>
static class MemoryBench
{
    const int MostInCity = 500, MostInAll = 700, MostGrowthPerCent = 2;
    const double MB = 1 << 20;

    /// <summary>Long enough for the textures of what was left to be given back.</summary>
    const float RestSeconds = 30;

    public static void Run()
    {
        List<(double Now, double Peak)> stops = [];
        PlayedGame.AddWord("pages", static () => EveryPage.Show(static (_, _) => { }));
        PlayedGame.AddWord("weigh", () => Weigh(stops));
        string round = Places.Tours("all-modes") + "pages\nweigh\n";
        PlayedGame.PlayAsVeteran("weigh\n" + string.Concat(Enumerable.Repeat(round, 5)));

        var (city, first, third, fifth) = (stops[0], stops[1], stops[3], stops[5]);
        Aim.Check("memory: in the city, at most", city.Peak, MostInCity, "MB", $"{city.Now:0} MB at rest");
        Aim.Check("memory: first round through all modes, at most", first.Peak, MostInAll, "MB", $"{first.Now:0} MB back in the city");
        Aim.Check("memory: third round, at most", third.Peak, MostInAll, "MB", $"{third.Now:0} MB back in the city");
        Aim.Check("memory: each round after it adds", (fifth.Peak / third.Peak - 1) * 100 / 2, MostGrowthPerCent, "%");
    }

    static IEnumerator Weigh(List<(double Now, double Peak)> stops)
    {
        yield return new Seconds(RestSeconds, real: true);
        using var self = Process.GetCurrentProcess();
        stops.Add((self.WorkingSet64 / MB, self.PeakWorkingSet64 / MB));
    }
}
