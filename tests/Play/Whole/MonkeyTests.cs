namespace Yunfan.Tests;

/// <summary>
/// A long run by hand: <c>MONKEY="7 50000 1600" ./test Play Monkey</c> (seed, presses and, if wanted, the screen's height).
/// It tells each fault as it finds it.
/// </summary>
public sealed class MonkeyTests : PlayTest
{
    const int DeedsOfAnOuting = 120, OutingsOfALogin = 25, LeastPagesSeen = 70;

    static readonly string[] waitingPages = ["WaitanUI", "WaitanPvpUI", "ReloadBattleUI", "ReConnectUI", "LoadingUI", "MapLoadingUI",
        "CloudLoadingUI"];

    readonly Dictionary<string, string> faults = [];

    [Fact]
    public void Whatever_is_pressed_nothing_fails_nothing_waits_for_ever_and_the_way_home_is_open()
    {
        var wish = (Environment.GetEnvironmentVariable("MONKEY") ?? "1 2000").Split(' ');
        if (wish is [_, _, var height]) Screen.Resize(720, int.Parse(height));
        var monkey = new Monkey(game, seed: int.Parse(wish[0]));
        var leftovers = new Leftovers();
        game.EnterAsVeteran();
        for (int outing = 1; monkey.Presses < int.Parse(wish[1]); outing++)
        {
            if (outing % 3 > 0) monkey.FollowAHint();
            for (int i = 0; i < DeedsOfAnOuting; i++)
            {
                monkey.DoSomething();
                NoteProblems(monkey);
            }
            if (outing % OutingsOfALogin == 0)
            {
                leftovers.AfterLogOut(game).ForEach(value => Note($"left behind: {value}", monkey));
                game.EnterCity();
            }
            if (!monkey.GoHome()) StartAnew($"no way home from {UIManager.Instance.GetCurrentFocusPageName()}", monkey);
            else if (StillWaiting() is { } page) StartAnew($"{page} stays", monkey);
            else if (IsBattleForgotten()) Note("the server still waits for a battle that the client has left", monkey);
            foreach (var count in WrongCounts()) Note(count, monkey);
            NoteProblems(monkey);
        }
        var unseen = TableDataManager.GetAll<TablePage>().Select(row => row.id).Except(monkey.Seen);
        Console.Error.WriteLine($"{monkey.Presses} presses, {monkey.Seen.Count} pages. Not seen: {string.Join(' ', unseen)}");
        Assert.True(faults.Count == 0, string.Join("\n\n", faults.Values));
        Assert.True(monkey.Seen.Count >= LeastPagesSeen, "a monkey that gets nowhere finds nothing");
    }

    string StillWaiting()
    {
        for (int second = 0; second < 60 && Array.Exists(waitingPages, UIManager.Instance.isOpenPage); second++) game.Pass(1, frame: .1f);
        return Array.Find(waitingPages, UIManager.Instance.isOpenPage);
    }

    bool IsBattleForgotten()
    {
        if (OfShownPlayer(Fights.IsFighting)) game.Pass(5, frame: .1f);
        return OfShownPlayer(Fights.IsFighting) && GameStageManager.CheckStage(EGameState.MainCity);
    }

    /// <summary>The monkey may have gone back to an older account.</summary>
    T OfShownPlayer<T>(Func<Player, T> ask) => OnServer(newest => ask(newest.Realm.Players[UserDataModel.Instance.UID]));

    /// <summary>Money and things of which the player is shown another count than he has.</summary>
    IEnumerable<string> WrongCounts()
    {
        game.Pass(1, frame: .1f);
        var items = TableDataManager.GetAll<TableItems>();
        var counts = OfShownPlayer(player => items.ConvertAll(row => player.Count(row.id)));
        return from item in items.Zip(counts)
               let shown = BagConfig.Instance.GetItemNum(item.First.id)
               where shown != item.Second
               select $"{item.First.itemName}: {shown} are shown, {item.Second} are there";
    }

    void StartAnew(string fault, Monkey monkey)
    {
        game.Shoot("monkey " + fault);
        Note($"{fault}\nopen: {string.Join(' ', UIManager.Instance._pagesDic.Keys)}", monkey);
        game.LogInAgain();
    }

    void NoteProblems(Monkey monkey) => game.TakeProblems().ForEach(problem => Note(problem, monkey));

    /// <summary>Faults that differ only in their numbers are one.</summary>
    void Note(string fault, Monkey monkey)
    {
        string kind = string.Concat(fault.Split('\n')[0].Where(c => !char.IsDigit(c)));
        if (faults.TryAdd(kind, $"{fault}\n  after {monkey.Presses} presses:{monkey.Trail}")) Console.Error.WriteLine(faults[kind] + "\n");
    }
}
