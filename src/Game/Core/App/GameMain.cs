using System.Collections;

namespace Yunfan.Game;

/// <summary>
/// The game's root in the scene. It lives on across all scenes, starts the game and passes the engine's calls on to
/// <see cref="GameLogic"/>.
/// </summary>
public sealed class GameMain : Component
{
    const string RootTag = "GameMain";

    /// <summary>Covers the screen until the login page is there.</summary>
    public Node imgBeforeLogin;

    /// <summary>How far the start is, from 0 to 1.</summary>
    public float loadProgress { get; private set; }

    protected override void OnCreated()
    {
        ZOLogger.Log(E_ZOLogType.gameLoading, "初始化GameMain");
        Node.Tag = RootTag;
        if (Scene.FindByTag(RootTag).Any(other => other != Node))
        {
            Node.Destroy();
            return;
        }
        App.TargetFrameRate = GetTargetFrameRate();
        Scene.Unloaded += OnSceneUnloaded;
        App.Paused += OnPause;
        App.Focused += OnFocus;
        App.Quitted += OnQuit;
    }

    protected override void OnDisposed()
    {
        Scene.Unloaded -= OnSceneUnloaded;
        App.Paused -= OnPause;
        App.Focused -= OnFocus;
        App.Quitted -= OnQuit;
        if (GameLogic.Instance.root == this) GameLogic.Instance.OnDestroy();
    }

    protected override void OnFirstFrame()
    {
        var logic = GameLogic.Instance;
        logic.SetRoot(this);
        logic.OnSetup();
        StartRoutine(GameStart());
    }

    protected override void OnFrame()
    {
        GameLogic.Instance.OnUpdate();
        if (loadProgress == 1) LogManager.ReceiveInput();
        TimeHelper.Tick(Clock.Delta);
    }

    protected override void OnLateFrame() => GameLogic.Instance.OnLateUpdate();
    protected override void OnFixedFrame() => GameLogic.Instance.OnFixedUpdate();

    static void OnPause(bool paused) => GameLogic.Instance.OnPause(paused);
    static void OnFocus(bool focus) => GameLogic.Instance.OnFocus(focus);
    static void OnQuit() => GameLogic.Instance.OnApplicationQuit();

    /// <summary>When the start screen is gone the first game stage begins.</summary>
    void OnSceneUnloaded(string scene)
    {
        if (scene != GlobalConfig.InitSceneName) return;
        GameStageManager.Init();
        if (imgBeforeLogin) imgBeforeLogin.Active = false;
    }

    /// <summary>Nearly all is done in one go, within the first frame. A step that fails ends the start; see <see cref="StartUp"/>.</summary>
    IEnumerator GameStart()
    {
        ZOLogger.Log(E_ZOLogType.gameLoading, "初始游戏配置");
        StartUp.Step("文本表", static () => WordConfig.Load(AssetSystem.Instance.LoadAsset<TextAsset>("TextAsset/WordConfig.txt").text));
        Reached(.1f, "文本表加载完成");
        StartUp.Step("数据表", TableFiles.Load);
        Reached(.2f, "数据表加载完成");
        StartUp.Step("服务器地址", static () => UrlConfig.Init(GlobalConfig.operationType));
        StartUp.Step("游戏模块", static () => GameLogic.Instance.OnInit(LogicWeight.ALL));
        Reached(.8f, "管理器初始化完成");
        StartUp.Step("音效", AudioManager.LoadShortSounds);
        StartUp.Step("日志开关", GMVerboseLog.InitVerboseSaveData);
        StartUp.Step("界面", UIManager.Instance.InitAsset);
        StartUp.Step("测试工具", GMTools.Instance.Start);
        Reached(.95f, "游戏模块初始化完成");
        if (StartUp.Error != null) yield break;
        yield return null;

        Reached(1, "游戏初始化完成");
        DebugPointMgr.Instance.Point(DebugPointMgr.E_Point.LoadFristSceneEnd);
    }

    void Reached(float progress, string message)
    {
        if (StartUp.Error != null) return;
        loadProgress = progress;
        ZOLogger.Log(E_ZOLogType.gameLoading, message);
    }

    /// <summary>Forgets the whole game, so that a test can start one of its own.</summary>
    internal static void Reset()
    {
        LogModel.Instance.Dispose();
        Singletons.Reset();
        EventManager.ClearListener();
        GameStageManager.Reset();
        StartUp.Reset();
        WordConfig.Clear();
        TimeHelper.Reset();
    }
}
