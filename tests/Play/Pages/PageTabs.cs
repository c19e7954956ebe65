using System.Text.RegularExpressions;

namespace Yunfan.Tests;

/// <summary>Goes through an open page as a player does who wants to see all of it.</summary>
static class PageTabs
{
    /// <summary>Yields once for the page as it stands, and again after each tab that shows other words.</summary>
    /// <param name="rest">The seconds in which what a tab brings comes to rest.</param>
    public static IEnumerable<string> Walk(GameRun game, string page, float rest, float frame)
    {
        HashSet<string> seen = [WordsOf(page)];
        yield return page;
        // A tab may bring tabs of its own into sight.
        HashSet<Node> pressed = [];
        while (TabsOf(page).Find(tab => !pressed.Contains(tab)) is { } tab)
        {
            pressed.Add(tab);
            var place = Camera.PixelOf(tab);
            Pointer.Press(place);
            game.Step();
            Pointer.Release(place);
            game.Pass(rest, frame);
            if (seen.Add(WordsOf(page))) yield return $"{page}.{seen.Count}";
        }
    }

    static List<Node> TabsOf(string page)
    {
        var root = UIManager.Instance.GetUIPage(page)?.sceneNode;
        if (!root) return [];
        var swiped = root.GetAllInChildren<TabSwipeSelection>().SelectMany(bar => bar.tabList);
        return [.. root.GetAllInChildren<TabHelper>().Select(tab => tab.Node), .. swiped.Select(tab => tab.Node)];
    }

    /// <summary>The page's texts and where they stand. Digits are left out: clocks never rest.</summary>
    public static string WordsOf(string page)
    {
        Pointer.Picture.Take();
        var items = Enumerable.Range(0, Pointer.Picture.Count).Select(i => Pointer.Picture[i]);
        var words = from item in items
                    where item.Graphic is Label && item.Quads > 0 && item.Graphic.Node.Path.Contains(page)
                    select $"{Regex.Replace(((Label)item.Graphic).Text, @"\d", "")} {item.Bounds.Left / 8:0} {item.Bounds.Top / 8:0}";
        return string.Join('\n', words);
    }
}
