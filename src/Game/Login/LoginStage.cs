namespace Yunfan.Game;

/// <summary>The stage of the login page. Coming back to it from the game gives up the game's scene.</summary>
public class LoginStage(EGameState state) : FsmStateBase<EGameState>(state)
{
    const int Music = 62;

    public override void Enter(object[] args)
    {
        // A button acts a moment after its press, and news waits for a battle's end: what the last account has begun ends here.
        Routines.StopAll(null);
        AudioManager.Instance.PlaySound(Music);
        MainUI.ClearOpend();
        LoginModel.Instance.SetLoginGameState(LoginModel.E_LoginGameState.logout);
        if (GameStageManager.PreGameState is not (EGameState.Login or EGameState.SelectServer)) RemoveGamePages();
        if (GameStageManager.PreGameState != EGameState.Login)
        {
            EventManager.TriggerEvent(EventName.EVENT_GAME_STAGE_RESET);
            Assets.LoadSceneAsync("Start.scene");
        }
        UIManager.Instance.OpenPage(nameof(LoginNewUI));
    }

    /// <summary>Rewards outlast other changes of stage, and the main screen would come back with the last player's chat.</summary>
    static void RemoveGamePages()
    {
        UIManager.Instance.CloseAboveWorld();
        // Clouds that were closing over the sea would never open again: nobody arrives there any more.
        UIManager.Instance.ClosePage(nameof(CloudLoadingUI));
        UIManager.Instance.ClosePage(nameof(ReConnectUI));      // or it would try on, for nobody
        UIManager.Instance.FinishClosing();
        UIManager.Instance.DiscardKeptPages();
    }
}
