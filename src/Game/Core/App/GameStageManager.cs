namespace Yunfan.Game;

/// <summary>Switches between the game stages. What a stage does on entering and leaving is its feature's business.</summary>
public static class GameStageManager
{
    const string LoginPage = nameof(LoginNewUI);
    static readonly Dictionary<EGameState, FsmStateBase<EGameState>> stages = [];

    public static EGameState GameState { get; private set; }

    /// <summary>Where the player came from. While a stage enters, this is the stage that was just left.</summary>
    public static EGameState PreGameState { get; private set; }

    /// <summary>Builds the stages and enters the login. Called once, when the start-up scene is gone.</summary>
    public static void Init() => Init(
        new LoginStage(EGameState.Login),
        new SelectServerStage(EGameState.SelectServer),
        new MainCityStage(EGameState.MainCity),
        new PersonStage(EGameState.Person),
        new MatchThreeStage(EGameState.MatchThree),
        new ChapterStage(EGameState.Chapter),
        new EnterRichManStage(EGameState.EnterRichMan),
        new MarketStage(EGameState.DrawCard),
        new RogerLikeMapStage(EGameState.RogerLikeMap),
        new FuBenStage(EGameState.FuBen),
        new CampStage(EGameState.Camp));

    /// <summary>Begins with the first of these stages.</summary>
    internal static void Init(params FsmStateBase<EGameState>[] all)
    {
        foreach (var stage in all) stages.Add(stage.StateType, stage);
        GameState = PreGameState = all[0].StateType;
        all[0].Enter([]);
    }

    public static FsmStateBase<EGameState> GetStage(EGameState state) => stages.GetValueOrDefault(state);
    public static bool CheckStage(EGameState state) => GameState == state;

    public static void ChangeStage(EGameState state, params object[] args)
    {
        if (state != GameState) ChangeStageForce(state, args);
    }

    /// <summary>Switches even to the current stage, which is then left and entered again.</summary>
    public static void ChangeStageForce(EGameState state, params object[] args)
    {
        var (from, to) = (stages[GameState], stages[state]);
        EventManager.TriggerEvent(EventName.EVENT_CHANGE_STAGE_PRE, GameState, state);
        from.Leave(args);
        UIManager.Instance.CloseStageUIs();
        PreGameState = GameState;
        to.Enter(args);
        GameState = state;
        EventManager.TriggerEvent(EventName.EVENT_CHANGE_STAGED, from.StateType, to.StateType);
        ZOLogger.Log(E_ZOLogType.gameStage, "从【{0}】切换到【{1}】", from.StateType, to.StateType);
    }

    /// <summary>The player signed out: back to the login page, with nothing of the old account on the screen.</summary>
    public static void ChangeAccount()
    {
        EventManager.TriggerEvent(EventName.EVENT_CHANGE_ACCOUNT);
        NetManager.Instance.Stop();
        foreach (var id in UIManager.Instance._pagesDic.Keys.ToArray())
            if (id != LoginPage) UIManager.Instance.ClosePage(id);
        ChangeStage(EGameState.Login);
    }

    internal static void Reset()
    {
        stages.Clear();
        GameState = PreGameState = EGameState.Login;
    }
}
