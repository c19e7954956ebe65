namespace Yunfan.Game;

/// <summary>Ends a session: clears the game side for the next account, and signs out of the publisher's SDK.</summary>
public class AccountSystem : Proxy<AccountSystem>
{
    /// <summary>The account name that the login server gave.</summary>
    public string Accname { get; set; } = "";
    /// <summary>The server that the player entered last.</summary>
    public int SeverId { get; set; }

    public void Logout(bool isInGame)
    {
        ClearData(isInGame);
        MLSDK.Instance.SdkSignOut(isInGame);
    }

    /// <summary>Forgets the account. From within the game this also leads back to the login page.</summary>
    public void ClearData(bool isInGame)
    {
        if (isInGame)
        {
            EventManager.TriggerEvent(EventName.EVENT_CHANGE_ACCOUNT);
            NetManager.Instance.Stop();
            GameStageManager.ChangeStage(EGameState.Login);
            UIManager.Instance.FinishClosing();
        }
        GameLogic.Instance.OnReset(LogicWeight.ACCOUNT);
    }

    public void OnLogout(bool isInGame)
    {
        if (isInGame) ClearData(true);
    }

    /// <summary>For pages of the login that are opened from within the game.</summary>
    public void LeaveGame() => OnLogout(isInGame: GameStageManager.GameState is not (EGameState.Login or EGameState.SelectServer));
}
