namespace Yunfan.Game;

/// <summary>The market as a stage of the game. Its argument is the tab to show.</summary>
public class MarketStage(EGameState state) : FsmStateBase<EGameState>(state)
{
    public override void Enter(object[] args)
    {
        AudioManager.Instance.PlaySound(AudioBGID_MainCity);
        AudioManager.Instance.PlayBGMusic();
        UIManager.Instance.OpenPage(nameof(MarketUI), args);
    }

    public override void Leave(object[] args)
    {
        AudioManager.Instance.StopBGMusic();
        UIManager.Instance.ClosePage(nameof(MarketUI));
    }
}
