namespace Yunfan.Game;

/// <summary>The choice of a server happens over the start scene.</summary>
public class SelectServerStage(EGameState state) : FsmStateBase<EGameState>(state)
{
    const string StartScene = "Start";

    public override void Enter(object[] args)
    {
        if (Scene.Active != StartScene) Assets.LoadSceneAsync(StartScene + ".scene");
    }
}
