using System.Text.RegularExpressions;

namespace Yunfan.Tests;

/// <summary>
/// Takes a picture of every page and each of its tabs, as a grown player sees them on a short and on a tall screen. It judges nothing, and
/// runs only when <c>scripts/sheets</c> asks for it. A page's area is the folder of its layout.
/// </summary>
public sealed class PageAlbum
{
    const float Glance = .75f, Rest = 4, Frame = 1 / 20f;

    static readonly int[] heights = [1280, 1600];
    static readonly string folder = Path.Combine(ContentFixture.Folder, "..", "pages");

    /// <summary>The environment variable SHEET holds one area, or names of pages.</summary>
    [Fact(Explicit = true)]
    public void Make_contact_sheets()
    {
        var words = Environment.GetEnvironmentVariable("SHEET").Split(' ');
        var areas = AreasOfPages();
        bool IsWanted(string page) => words.Contains(page) || words.Contains(areas.GetValueOrDefault(page));

        var pictures = heights.ToDictionary(height => height, _ => new List<string>());
        foreach (var samples in PageAreas.All.Where(samples => samples.Pages.Keys.Any(IsWanted)))
        {
            using var game = new GameRun();
            game.EnterAsVeteran();
            game.SetUp(samples);
            foreach (var (page, arguments) in samples.Pages.Where(page => IsWanted(page.Key)))
                foreach (int height in heights)
                {
                    Screen.Resize(720, height);
                    pictures[height].AddRange(Visit(game, page, arguments()));
                }
            foreach (var problem in game.TakeProblems().Distinct()) Console.WriteLine(problem);
        }

        string name = areas.ContainsValue(words[0]) ? words[0] : "chosen";
        foreach (var old in Directory.GetFiles(folder, name + "-*.jpg")) File.Delete(old);
        foreach (var (height, files) in pictures) ContactSheet.Write(files, Path.Combine(folder, $"{name}-{height}"));
    }

    static Dictionary<string, string> AreasOfPages()
    {
        var layouts = Directory.GetDirectories(Path.Combine(ContentFixture.Folder, "..", "..", "content", "layouts"));
        var pages = from area in layouts
                    from file in Directory.GetFiles(area, "*.layout", SearchOption.AllDirectories)
                    from line in Regex.Matches(File.ReadAllText(file), @"^page (\w+)", RegexOptions.Multiline)
                    select (line.Groups[1].Value, Path.GetFileName(area));
        return pages.ToDictionary();
    }

    /// <summary>Opens the page, goes through its tabs, and leaves the game as it was. Returns the files of the pictures.</summary>
    static List<string> Visit(GameRun game, string page, object[] arguments)
    {
        var ui = UIManager.Instance;
        var before = ui._pagesDic.Keys.ToArray();
        if (!before.Contains(page)) ui.OpenPage(page, arguments);
        // In play the main screen has made way for another screen, and for a sheet at its foot.
        var main = ui.GetUIPage(nameof(MainUI))?.sceneNode.GetOrAdd<CanvasGroup>();
        if (main) main.Alpha = page == nameof(MainUI) || ui.GetCurrentFocusPage() is not { IsDimmingPopUp: false } top || top.ID != page ? 1 : 0;
        game.Pass(Rest, Frame);
        if (PageTabs.WordsOf(page) == "")
        {
            // A sign that leaves by itself is caught while it stands.
            ui.OpenPage(page, arguments);
            game.Pass(Glance, Frame);
        }
        List<string> files = [.. PageTabs.Walk(game, page, Rest, Frame).Select(Shoot)];
        foreach (var open in ui._pagesDic.Keys.Except(before).ToArray()) ui.ClosePage(open);
        if (main) main.Alpha = 1;
        game.Pass(.7f, frame: .1f);
        return files;
    }

    static string Shoot(string name)
    {
        string file = Path.Combine(folder, $"{Screen.Height}", name + ".jpg");
        ScreenShot.Save(file, Screen.Width, quality: 92);
        return file;
    }
}
