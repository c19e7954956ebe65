namespace Yunfan.Game;

/// <summary>The stage of a city's dice board.</summary>
public class ChapterStage(EGameState state) : FsmStateBase<EGameState>(state)
{
    public const int DiceSound = 85, Music = 78;
    const float LoadTime = .5f;

    readonly StageScene scene = new();

    public override void Enter(object[] args)
    {
        AudioManager.Instance.PlaySound(DiceSound);
        if (RichManModel.Instance is { ChapterId: > 0, TableRichManScene: { } board }) scene.Load(board.scene, LoadTime, Music, ShowBoard);
        else Tween.Call(0, LeaveForCities);
    }

    /// <summary>The answer to the city's last throw may have come while the board was loading.</summary>
    static void ShowBoard()
    {
        if (RichManModel.Instance.ChapterId > 0) UIManager.Instance.OpenPage(nameof(RichManUI));
        else LeaveForCities();
    }

    static void LeaveForCities() => GameStageManager.ChangeStage(EGameState.EnterRichMan);

    public override void Leave(object[] args)
    {
        EventManager.TriggerEvent(EventName.EVENT_RICHMAN_CLOSE);
        scene.Leave();
    }
}
