using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.Bench;

/// <summary>The slowest frames of a beginner's tour through his first hour of tasks, but for those behind a loading page.</summary>
static class FirstHourBench
{
    const int MostMs = 50, Named = 5;

    static bool hasSeenCity;

    static UIManager UI => UIManager.Instance;

    /// <summary>
    /// The start screen, the way from the login to the main screen, or a loading page. <see cref="LoadingUI"/> is none: it hides nothing, and
    /// the answer that ends it often opens a page.
    /// </summary>
    static bool IsLoading()
    {
        if (Scene.IsLoaded(GlobalConfig.InitSceneName)) return true;
        hasSeenCity |= UI.isOpenPage(nameof(MainUI));
        return UserDataModel.Instance.UID != 0 && !hasSeenCity || UI.isOpenPage(nameof(MapLoadingUI))
            || UI.GetUIPage<CloudLoadingUI>() is { _state: CloudLoadingUI.E_State.Clouding };
    }

    public static void Run()
    {
        List<(Cost Cost, string Page)> frames = [];
        bool wasLoading = true;
        PlayedGame.FrameDone += cost =>
        {
            bool isLoading = IsLoading();
            if (!wasLoading && !isLoading) frames.Add((cost, UI.GetCurrentFocusPageName()));
            wasLoading = isLoading;
        };
        PlayedGame.Play(Places.Tours("new-account", "beginner", "beginner-goes-on"), new DateTime(2027, 3, 3, 4, 0, 0, DateTimeKind.Utc));

        frames.Sort(static (a, b) => b.Cost.Clock.CompareTo(a.Cost.Clock));
        Console.WriteLine($"hour: {frames.Count:N0} of {Clock.Frame:N0} frames, {Clock.RealNow / 60:0} minutes of play; half of them in "
            + $"{frames[frames.Count / 2].Cost.Clock:0.0} ms or less, 99 of 100 in {frames[frames.Count / 100].Cost.Clock:0.0} ms; the slowest:");
        foreach (var (cost, page) in frames.Take(Named)) Aim.Check($"hour: a frame of {page}", cost, MostMs);
    }
}
