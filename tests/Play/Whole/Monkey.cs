using System.Numerics;
using System.Text.RegularExpressions;

namespace Yunfan.Tests;

/// <summary>
/// Plays by chance, with nothing but a finger and the keys. It is curious: the less often it has pressed a thing, the more it wants to.
/// In between, hours and days pass and the connection breaks.
/// </summary>
sealed partial class Monkey(GameRun game, int seed)
{
    const float Frame = .1f;
    const int Remembered = 14, DeedsToKnowAPage = 15, MostDeedsToGetHome = 600;

    static readonly string[] words = ["小满", "7", "-1", "99999999999", " ", "<color=red>", "{0}", "#PUZZLE{1}", new('帆', 80)];

    readonly Random random = new(seed);
    readonly Dictionary<string, int> pressed = [], deedsOnPage = [];
    readonly Dictionary<string, string> leadsTo = [];
    readonly Queue<string> trail = [];

    public int Presses { get; private set; }

    /// <summary>The pages that it has seen.</summary>
    public HashSet<string> Seen { get; } = [];

    /// <summary>Its last deeds, for whoever has to find a fault.</summary>
    public string Trail => string.Join("\n    ", trail.Prepend(""));

    static string Focused => UIManager.Instance.GetCurrentFocusPageName();
    static bool IsAtHome => GameStageManager.CheckStage(EGameState.MainCity) && Focused == nameof(MainUI);

    public void DoSomething()
    {
        switch (random.Next(1000))
        {
            case < 1: Do("cut", game.Cut); break;
            case < 3: Wait(TimeSpan.FromHours(random.Next(1, 30))); break;
            case < 8: Do("back", GoBack); break;
            case < 18: Do("wheel", () => Pointer.Turn(random.Next(-4, 5), Anywhere())); break;
            case < 40: Do("rest", () => game.Pass(2, Frame * 2)); break;
            case < 100: Drag(); break;
            case < 140: Press("anywhere", Anywhere()); break;
            case < 600 when Focus.Current is TextInput: Do("type", () => MainThread.Post(() => Keys.Type(Pick(words)))); break;
            default: PressWhatIsNew(Touchable.OnScreen()); break;
        }
    }

    /// <summary>Goes where the "go" button of some task or source would lead.</summary>
    public void FollowAHint()
    {
        int jump = Pick(TableDataManager.GetAll<TableJump>()).id;
        Do($"jump {jump}", () => JumpManager.Instance.Jump(jump));
    }

    /// <summary>Takes the ways out that pages offer, and whatever else there is where they offer none. False if it never gets there.</summary>
    public bool GoHome()
    {
        for (int i = 0; i < MostDeedsToGetHome; i++)
        {
            var all = Touchable.OnScreen();
            if (IsAtHome && all.Exists(thing => thing.Page == nameof(MainUI))) return true;
            var ways = all.FindAll(thing => WayOut().IsMatch(thing.Name));
            if (ways.Count > 0 && random.Next(5) > 0) Press(Pick(ways));
            else if (random.Next(4) == 0) Drag();
            else PressWhatIsNew(all);
            game.Pass(.4f, Frame * 2);
        }
        return false;
    }

    [GeneratedRegex("btn_?(close|return|back|exit|giveup|sure|confirm|ok)[^/]*$", RegexOptions.IgnoreCase)]
    private static partial Regex WayOut();

    void PressWhatIsNew(List<Touchable> things)
    {
        double lot = random.NextDouble() * things.Sum(Appeal);
        foreach (var thing in things)
            if ((lot -= Appeal(thing)) < 0)
            {
                Press(thing);
                return;
            }
        Press("anywhere", Anywhere());
    }

    /// <summary>A door is as dull as the page behind it is known.</summary>
    double Appeal(Touchable thing)
    {
        int known = leadsTo.TryGetValue(thing.Id, out var page) ? deedsOnPage.GetValueOrDefault(page) / DeedsToKnowAPage : 0;
        return (WayOut().IsMatch(thing.Name) ? .5 : 1) / (1 + Math.Sqrt(pressed.GetValueOrDefault(thing.Id)) + known);
    }

    void Press(Touchable thing)
    {
        var open = UIManager.Instance._pagesDic.Keys.ToHashSet();
        pressed[thing.Id] = pressed.GetValueOrDefault(thing.Id) + 1;
        Press(thing.Id, thing.Place);
        if (!open.Contains(Focused)) leadsTo[thing.Id] = Focused;
    }

    void Press(string what, Vector2 place) => Do("press " + what, () =>
    {
        Presses++;
        Pointer.Press(place);
        game.Pass(random.Next(50) == 0 ? 1.2f : Frame, Frame);
        Pointer.Release(place);
        if (random.Next(100) == 0)
        {
            // The click comes two frames later: its request is lost, or only the answer.
            game.Step(Frame / 4);
            if (random.Next(2) == 0) game.Cut();
            else game.LoseAnswers(() => game.Pass(Frame * 2, Frame));
        }
        if (random.Next(20) > 0) return;
        // A double click.
        game.Step(Frame / 4);
        Pointer.Press(place);
        game.Step(Frame / 4);
        Pointer.Release(place);
    });

    void Drag() => Do("drag", () =>
    {
        var place = random.Next(2) == 0 && Touchable.OnScreen() is [_, ..] things ? Pick(things).Place : Anywhere();
        var step = (Anywhere() - Screen.Size / 2) / random.Next(1, 10);
        if (random.Next(4) == 0) (place.X, step) = (Screen.Width * .15f, new(Screen.Width * .15f, 0));      // across, as a pack is torn
        Pointer.Press(place);
        for (int i = random.Next(2, 8); i > 0; i--)
        {
            game.Step(Frame);
            Pointer.Move(place += step);
        }
        Pointer.Release(place);
    });

    void Wait(TimeSpan time) => Do($"wait {time}", () =>
    {
        game.Skip(time);
        game.OnServer(GmCommands.GivePlenty);
    });

    /// <summary>Once only: a second press soon after would end the program.</summary>
    void GoBack()
    {
        MainThread.Post(() =>
        {
            Keys.Press(Key.Escape);
            Keys.Release(Key.Escape);
        });
        game.Pass(2.2f, Frame * 2);
    }

    /// <summary>Mostly it looks at what has happened; now and then it is too quick for the server's answer.</summary>
    void Do(string deed, Action action)
    {
        trail.Enqueue($"[{GameStageManager.GameState} {Focused}] {deed}");
        if (trail.Count > Remembered) trail.Dequeue();
        deedsOnPage[Focused] = deedsOnPage.GetValueOrDefault(Focused) + 1;
        action();
        for (int frames = random.Next(6) == 0 ? 3 : 5; frames > 0; frames--)
        {
            game.Step(Frame);
            Seen.UnionWith(UIManager.Instance._pagesDic.Keys);
        }
        bool isOutside = GameStageManager.GameState is EGameState.Login or EGameState.SelectServer;
        if (App.Quitting || isOutside && random.Next(20) == 0) EnterAgain();
    }

    /// <summary>It may have chosen another server or account on the login page, where it has nobody yet.</summary>
    void EnterAgain()
    {
        game.Restart();
        game.EnterCity($"旅人{Presses % 10_000}");
        if (UserDataModel.Instance.Level == 1) game.MakeVeteran();
    }

    Vector2 Anywhere() => Screen.Size * new Vector2(random.NextSingle(), random.NextSingle());

    T Pick<T>(IReadOnlyList<T> from) => from[random.Next(from.Count)];
}
