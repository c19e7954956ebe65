namespace Yunfan.Game;

/// <summary>The stage of the challenges' islands.</summary>
public class FuBenStage(EGameState state) : FsmStateBase<EGameState>(state)
{
    public override void Enter(object[] args)
    {
        AudioManager.Instance.PlaySound(AudioBGID_MainCity);
        AudioManager.Instance.PlayBGMusic();
        UIManager.Instance.OpenPage(nameof(WaitanUI), args);
    }

    public override void Leave(object[] args) => AudioManager.Instance.StopBGMusic();
}
