namespace Yunfan.Game;

/// <summary>The stage of the maze's map.</summary>
public class RogerLikeMapStage(EGameState state) : FsmStateBase<EGameState>(state)
{
    public const string SCENE_NAME = "RogerLikeMap_test";
    const int Music = 90;
    const float LoadTime = .2f;

    readonly StageScene scene = new();

    public override void Enter(object[] args)
    {
        GlobalSystem.Instance.SetStage((int)ESystemStage.TalentTest);
        scene.Load(SCENE_NAME, LoadTime, Music, static () =>
        {
            UIManager.Instance.OpenPage(nameof(RLM_MainUI));
            EventManager.TriggerEvent(EventName.EVENT_RLM_UPDATE_ALLDATA, false);
        });
    }

    public override void Leave(object[] args) => scene.Leave();

    public static void LeaveForHub()
    {
        GlobalSystem.Instance.SetStage((int)ESystemStage.Other);
        GameStageManager.ChangeStage(EGameState.FuBen);
    }
}
