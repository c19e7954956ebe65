using System.Collections;
using Table;
using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.Bench;

/// <summary>The list of a player with 300 heroes: opening it, first and again, and scrolling it from end to end.</summary>
static class HeroListBench
{
    const int Heroes = 300, Tries = 9, ScrollFrames = 600, MostToOpen = 10, MostToOpenFirst = 100;
    const double MostAFrame = 1000 / 60.0;

    static UIManager UI => UIManager.Instance;

    public static void Run()
    {
        PlayedGame.AddWord("heroes", Measure);
        PlayedGame.PlayAsVeteran("heroes");
    }

    static IEnumerator Measure()
    {
        var rows = TableDataManager.GetAll<TablePerson>();
        int owned = PersonModel.Instance.GetAllPersonCount();
        yield return GMTools.Ask([.. Enumerable.Range(owned, Heroes - owned).Select(i => $"hero add {rows[i % rows.Count].id} 0 {1 + i % 20}")]);
        yield return new Seconds(12, real: true);

        List<Cost> openings = [];
        for (int i = 0; i <= Tries; i++)
        {
            UI.ClosePage(nameof(PersonUI));
            yield return new Seconds(1, real: true);
            yield return PlayedGame.Open(nameof(PersonUI), [], openings.Add);
        }
        var again = openings.Skip(1).OrderBy(static cost => cost.Clock).ElementAt(Tries / 2);
        Aim.Check($"heroes: the list of {PersonModel.Instance.GetAllPersonCount()} opens, the first time", openings[0], MostToOpenFirst);
        Aim.Check("heroes: it opens again", again, MostToOpen);

        List<Cost> frames = [];
        PlayedGame.FrameDone += frames.Add;
        for (int i = 0; i < ScrollFrames; i++)
        {
            UI.GetUIPage<PersonUI>().view.PersonList.ScrollRectView.VerticalNormalizedPosition = 1 - (float)i / ScrollFrames;
            yield return null;
        }
        Aim.Check("heroes: the slowest frame of scrolling", frames.MaxBy(static cost => cost.Clock), MostAFrame);
    }
}
