using System.Collections;
using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.Bench;

/// <summary>Opens and closes all pages, each with its sample, for a player who stands in his city.</summary>
static class EveryPage
{
    const float Look = .7f, SignsPass = 12;

    static UIManager UI => UIManager.Instance;

    /// <summary>Calls back with each page, and with the frames from its opening until it is at rest.</summary>
    public static IEnumerator Show(Action<string, List<Cost>> shown)
    {
        var before = UI._pagesDic.Keys.ToHashSet();
        foreach (var area in PageSamples.All.Prepend(new PlainPages()))
        {
            yield return area.SetUp();
            yield return new Seconds(SignsPass, real: true);
            foreach (var (page, sample) in area.Pages.Where(page => !before.Contains(page.Key)))
            {
                var arguments = sample();
                yield return null;
                List<Cost> frames = [];
                UI.OpenPage(page, arguments);
                yield return PlayedGame.Record(Look, frames);
                shown(page, frames);
                foreach (var open in UI._pagesDic.Keys.Except(before).ToArray()) UI.ClosePage(open);
                yield return new Seconds(Look, real: true);
            }
        }
    }

    sealed class PlainPages : PageSamples
    {
        public override Dictionary<string, Func<object[]>> Pages => Table.TableDataManager.GetAll<Table.TablePage>()
            .Where(static row => PageClasses.Has(row.ObjectCtrl) && Of(row.id) == null)
            .ToDictionary(static row => row.id, static Func<object[]> (_) => static () => []);
    }
}
