namespace Yunfan.Game.Tests;

public sealed class GameStageTests : IDisposable
{
    static readonly List<string> calls = [];
    readonly UiFixture ui;

    sealed class TracedStage(EGameState state) : FsmStateBase<EGameState>(state)
    {
        public override void Enter(object[] args) => Note($"enter {StateType}", args);
        public override void Leave(object[] args) => Note($"leave {StateType}", args);

        static void Note(string what, object[] args) =>
            calls.Add($"{what}({string.Join(",", args)}) in {GameStageManager.GameState} from {GameStageManager.PreGameState}");
    }

    public GameStageTests()
    {
        GameMain.Reset();
        ui = new();
        calls.Clear();
        EventManager.AddEventListener<EGameState, EGameState>(EventName.EVENT_CHANGE_STAGE_PRE, (from, to) => calls.Add($"before {from}-{to}"));
        EventManager.AddEventListener<EGameState, EGameState>(EventName.EVENT_CHANGE_STAGED, (from, to) => calls.Add($"after {from}-{to}"));
        GameStageManager.Init(new TracedStage(EGameState.Login), new TracedStage(EGameState.MainCity));
    }

    public void Dispose()
    {
        ui.Dispose();
        GameMain.Reset();
    }

    [Fact]
    public void A_switch_leaves_then_enters_and_ignores_the_current_stage()
    {
        GameStageManager.ChangeStage(EGameState.Login);
        GameStageManager.ChangeStage(EGameState.MainCity, 7);
        Assert.Equal(
            [
                "enter Login() in Login from Login", "before Login-MainCity", "leave Login(7) in Login from Login",
                "enter MainCity(7) in Login from Login", "after Login-MainCity",
            ], calls);
        Assert.Equal((EGameState.MainCity, EGameState.Login), (GameStageManager.GameState, GameStageManager.PreGameState));
        Assert.EndsWith("从【Login】切换到【MainCity】\r\n", ZOLogger.GetLogQueue());
    }

    [Fact]
    public void Changing_the_account_leaves_only_the_login_page()
    {
        GameStageManager.ChangeStage(EGameState.MainCity);
        foreach (var id in (string[])["LoginNewUI", "A", "B"])
        {
            ui.Row(id, nameof(UIManagerTests.SampleUI));
            UIManager.Instance.OpenPage(id);
        }
        GameStageManager.ChangeAccount();
        Assert.True(GameStageManager.CheckStage(EGameState.Login));
        Assert.Equal(["LoginNewUI"], UIManager.Instance._pagesDic.Keys);
    }
}
