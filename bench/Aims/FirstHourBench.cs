using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.Bench;

/// <summary>The slowest frames of a beginner's tour, from the login page through the first sea, but for those behind a loading page.</summary>
static class FirstHourBench
{
    const int MostMs = 50, Named = 5;
    static readonly string[] loadingPages = [nameof(LoadingUI), nameof(MapLoadingUI), nameof(CloudLoadingUI)];

    static bool IsLoading => Scene.IsLoaded(GlobalConfig.InitSceneName) || LoginSystem.Instance.State == LoginState.LoadRes
        && UIManager.Instance.isOpenPage(nameof(LoginNewUI)) || loadingPages.Any(UIManager.Instance.isOpenPage);

    public static void Run()
    {
        List<(Cost Cost, string Page)> frames = [];
        double pause = 0; //TEMP
        bool wasLoading = true;
        PlayedGame.FrameDone += cost =>
        {
            // A frame that ends the loading is computed while the loading page is still on the screen.
            bool isLoading = IsLoading;
            if (!wasLoading) frames.Add((cost, UIManager.Instance.GetCurrentFocusPageName()));
            if (!wasLoading && cost.Core > 22 && Environment.GetEnvironmentVariable("CORE") != null) Console.WriteLine($"  {Clock.Frame} {cost.Core:0} {cost.Clock:0} {frames[^1].Page} pause={GC.GetTotalPauseDuration().TotalMilliseconds - pause:0} gc={GC.CollectionCount(0)}/{GC.CollectionCount(2)} t={System.Diagnostics.Stopwatch.GetTimestamp() / 1e9:0.000}"); //TEMP
            pause = GC.GetTotalPauseDuration().TotalMilliseconds; //TEMP
            wasLoading = isLoading;
        };
        PlayedGame.Play(Places.Tours("new-account", "beginner"));

        frames.Sort(static (a, b) => b.Cost.Clock.CompareTo(a.Cost.Clock));
        Console.WriteLine($"hour: {frames.Count:N0} frames, {Clock.RealNow / 60:0} minutes of play; half of them in "
            + $"{frames[frames.Count / 2].Cost.Clock:0.0} ms or less, 99 of 100 in {frames[frames.Count / 100].Cost.Clock:0.0} ms; the slowest:");
        foreach (var (cost, page) in frames.Take(Named)) Aim.Check($"hour: a frame of {page}", cost, MostMs);
    }
}
