using Table;
using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.Tests;

/// <summary>Every page of the game, by areas, for <see cref="EveryPageTests"/> and <see cref="PageAlbum"/>.</summary>
static class PageAreas
{
    public static IEnumerable<PageSamples> All => PageSamples.All.Append(new PlainPageSamples());

    public static void SetUp(this GameRun game, PageSamples samples)
    {
        var setUp = Routines.Start(null, samples.SetUp());
        game.Until(() => setUp.Done, "the player has what the pages show");
        game.Pass(12, frame: .2f);      // the signs that the set-up has caused go by
    }

    /// <summary>The pages that no area has samples for are opened without arguments.</summary>
    sealed class PlainPageSamples : PageSamples
    {
        public override Dictionary<string, Func<object[]>> Pages
        {
            get
            {
                var named = PageSamples.All.SelectMany(area => area.Pages.Keys).ToHashSet();
                return TableDataManager.GetAll<TablePage>()
                    .Where(row => !named.Contains(row.id) && PageClasses.Create(row.ObjectCtrl) != null)
                    .ToDictionary(row => row.id, Func<object[]> (_) => () => []);
            }
        }
    }
}
