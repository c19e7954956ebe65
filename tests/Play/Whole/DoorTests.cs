namespace Yunfan.Tests;

/// <summary>
/// Every page that has a door is reached from the main screen by the pointer alone, in one of the tours "doors-...".
/// <see cref="PagesOffTheTours"/> says of every other page why not.
/// In a window: <c>./play --debug --data NEW</c> with a <c>--tour</c> each for first-login, veteran, log-in-again, and the tours to be seen.
/// </summary>
public sealed class DoorTests : PlayTest
{
    const float Frame = .1f;

    /// <summary>Tour words that get somewhere without the pointer.</summary>
    static readonly string[] shortcuts = ["open", "close", "building", "sea3d", "tester"];

    static IEnumerable<string> TourFiles => Directory.GetFiles(GameRun.Tours, "doors-*.tour").Order();

    public static TheoryData<string> Tours => [.. TourFiles.Select(Path.GetFileNameWithoutExtension)];

    [Theory]
    [MemberData(nameof(Tours))]
    public void A_tour_leaves_the_main_screen_and_comes_back(string tour)
    {
        var leftovers = new Leftovers();
        game.EnterAsVeteran();
        game.Server.Realm.GrowsNewPlayers = false;      // one tour begins a new life
        game.Play(tour, Frame);
        game.Pass(1, Frame);
        Assert.Equal((EGameState.MainCity, nameof(MainUI)), (GameStageManager.GameState, UIManager.Instance.GetCurrentFocusPageName()));

        // Many models are filled only when their page opens.
        Assert.Equal([], leftovers.AfterLogOut(game));
    }

    [Fact]
    public void Every_page_is_on_a_tour_or_has_its_reason()
    {
        var commands = TourFiles.SelectMany(File.ReadLines).Select(line => line.Trim().Split(' ', '/')).Where(words => words[0] != "#").ToList();
        Assert.DoesNotContain(commands, words => shortcuts.Contains(words[0]) || words is ["gm", "client", ..]);

        // All commands but "gone" fail unless the page that they name is on the screen.
        var toured = commands.Where(words => words[0] != "gone").SelectMany(words => words).ToHashSet();
        var explained = PagesOffTheTours.All.ToList();
        var pages = TableDataManager.GetAll<TablePage>().ConvertAll(row => row.id);

        var forgotten = pages.Where(page => !toured.Contains(page)).Except(explained).ToList();
        Assert.True(forgotten.Count == 0, $"Add to a tour, or to {nameof(PagesOffTheTours)}: {string.Join(' ', forgotten)}");
        var stale = explained.FindAll(page => toured.Contains(page) || !pages.Contains(page));
        Assert.True(stale.Count == 0, $"Take out of {nameof(PagesOffTheTours)}: {string.Join(' ', stale)}");
    }
}
