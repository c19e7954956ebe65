using System.Collections;
using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.Bench;

/// <summary>Opens and closes all pages, each with its sample, for a player who stands in his city.</summary>
static class EveryPage
{
    const float Closing = .7f, SignsPass = 12;

    static UIManager UI => UIManager.Instance;

    /// <summary>Calls back with each page, and with what its opening took.</summary>
    public static IEnumerator Show(Action<string, Cost> shown)
    {
        var before = UI._pagesDic.Keys.ToHashSet();
        foreach (var area in PageSamples.OfEveryPage)
        {
            yield return area.SetUp();
            yield return new Seconds(SignsPass, real: true);
            foreach (var (page, sample) in area.Pages.Where(page => !before.Contains(page.Key)))
            {
                yield return PlayedGame.Open(page, sample(), cost => shown(page, cost));
                foreach (var open in UI._pagesDic.Keys.Except(before).ToArray()) UI.ClosePage(open);
                yield return new Seconds(Closing, real: true);
            }
        }
    }
}
