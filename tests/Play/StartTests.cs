namespace Yunfan.Tests;

/// <summary>The whole way from the start screen to the login, with the real content and without a window.</summary>
public sealed class StartTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("start").FullName;
    readonly List<string> errors = [];

    public StartTests()
    {
        GameMain.Reset();
        Loop.Reset();
        App.DataPath = folder;
        App.ContentPath = ContentFixture.Folder;
        Log.Written += Note;
        Background.Started += GameRun.Await;
    }

    public void Dispose()
    {
        Log.Written -= Note;
        Background.Started -= GameRun.Await;
        App.Quit();
        GameMain.Reset();
        Loop.Reset();
        Directory.Delete(folder, true);
    }

    void Note(string message, string stack, LogLevel level)
    {
        if (level != LogLevel.Log) errors.Add(message + "\n" + stack);
    }

    /// <summary>Runs until the start is over, one way or the other, and answers the progress that was seen on the way.</summary>
    static List<float> Start()
    {
        InitScene.Show();
        List<float> seen = [];
        for (int frame = 0; frame < 3000 && StartUp.Error == null && !Scene.IsLoaded("Start"); frame++)
        {
            Loop.Step(1 / 60f);
            if (Scene.Find<GameMain>() is { } root && (seen.Count == 0 || seen[^1] != root.loadProgress)) seen.Add(root.loadProgress);
        }
        for (int i = 0; i < 5; i++) Loop.Step(1 / 60f);
        return seen;
    }

    [Fact]
    public void The_start_screen_fills_a_window_that_becomes_narrower()
    {
        InitScene.Show();
        Loop.Step(1 / 60f);
        Screen.Resize(640, 1280);
        var corner = InitScene.Screen.Get<Camera>().WorldToScreen(InitScene.Screen.Find("Back").Box.Corners()[2]);
        Screen.Resize(720, 1280);
        Assert.Equal(new(640, 1280), corner);
    }

    [Fact]
    public void The_game_starts_without_an_error_and_enters_the_login()
    {
        var progress = Start();
        Assert.Equal([], errors);
        Assert.Equal([.95f, 1], progress.Where(p => p > 0));
        var logic = GameLogic.Instance;
        Assert.True(logic.pGameRunning);
        Assert.False(Scene.IsLoaded(GlobalConfig.InitSceneName));
        Assert.True(GameStageManager.CheckStage(EGameState.Login));

        // A logout leaves the engine-wide services alone.
        var reset = logic.ManagerLogic.All.Where(m => m.logicWeight <= LogicWeight.ACCOUNT).Select(m => m.GetType().Name);
        Assert.Equal([nameof(MTMgr), nameof(LCMgr), nameof(LootMgr)], reset);
        Assert.All(logic.ProxyLogic.All, p => Assert.Equal(LogicWeight.GAME, p.logicWeight));
        logic.OnReset(LogicWeight.ACCOUNT);
        Assert.Equal([], errors);
    }

    /// <summary>A new system that <see cref="RegisterProxyHelper"/> does not list sends its requests, and hears no answer.</summary>
    [Fact]
    public void Every_proxy_is_listed_whose_start_matters()
    {
        Start();
        var unlisted = typeof(IProxy).Assembly.GetTypes()
            .Where(type => type.IsAssignableTo(typeof(IProxy)) && !type.IsAbstract && type.GetMethod(nameof(ILogic.OnInit)).DeclaringType == type)
            .Except(GameLogic.Instance.ProxyLogic.All.Select(proxy => proxy.GetType()));
        Assert.Equal([typeof(ProtocolConfig)], unlisted);      // names groups of commands, for nobody
    }

    [Fact]
    public void The_back_key_ends_the_game_when_it_is_pressed_twice_and_not_before()
    {
        Start();
        GlobalManager.SetTimeScale(2.6f);       // as in a fast battle
        bool EndsIt()
        {
            Keys.Press(Key.Escape);
            Loop.Step(1 / 60f);
            Keys.Release(Key.Escape);
            Loop.Step(1.5f);
            return App.Quitting;
        }
        Assert.Equal((false, true), (EndsIt(), EndsIt()));
    }

    [Fact]
    public void A_quick_scene_still_shows_its_bar_for_a_moment()
    {
        Start();
        GameScenes.Add("Reef", static root => _ = new Node("Rock", root));
        List<string> calls = [];
        int frame = 0;
        string Where() => $"{frame} {Scene.Active} {UIManager.Instance.isOpenPage(GameStageUtils.DEFAULT_LOADING_UI)}";
        var request = GameStageUtils.LoadSceneAsync("Reef", true, .2f, () => calls.Add("there " + Where()), () => calls.Add("full " + Where()));
        for (; frame < 30; frame++) Loop.Step(1 / 60f);
        Assert.Equal(2, calls.Count);
        Assert.StartsWith("there ", calls[0]);
        // Thirteen steps fill the bar, and a frame or two pass before the scene reports its progress.
        Assert.InRange(int.Parse(calls[1].Split(' ')[1]), 12, 15);
        Assert.EndsWith("Start True", calls[1]);
        Assert.Equal("30 Reef False", Where());

        GameStageUtils.LeaveSceneAsync("Reef", request, 0, () => calls.Add("left"));
        for (int i = 0; i < 5; i++) Loop.Step(1 / 60f);
        Assert.Equal((false, "left", false), (Scene.IsLoaded("Reef"), calls[^1], UIManager.Instance.isOpenPage(GameStageUtils.DEFAULT_LOADING_UI)));
        Assert.Equal([], errors);
    }

    [Fact]
    public void A_failed_step_says_which_one_and_ends_the_start()
    {
        Store.Set(GlobalConfig.JUST_ONCE_SPECIFIC_OPERATION_KEY, 16);
        Assert.Equal(.2f, Start()[^1]);
        Assert.StartsWith("服务器地址: The Url table has no row 16", StartUp.Error);
        Assert.NotNull(Scene.Find<Updater>());
    }
}
