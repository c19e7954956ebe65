using Google.Protobuf;

namespace Yunfan.Game;

public class UserSystem : Proxy<UserSystem>
{
    public override void OnInit()
    {
        base.OnInit();
        ProtocolHandler.GetInstance().SetCallback(GAME.G_SMPlayerAbortConn, this, sm_abort_player_conn.Parser, "中断玩家连接");
    }

    public override void OnDestroy()
    {
        base.OnDestroy();
        ProtocolHandler.GetInstance().RemoveCallback(GAME.G_SMPlayerAbortConn);
    }

    public override void OnRecvMsg(GAME cmd_, IMessage data_)
    {
        if (data_ is sm_abort_player_conn abort) OnAbort(abort.Reason);
    }

    /// <summary>The server has ended the session. The player learns why only where it is not his own doing.</summary>
    static void OnAbort(ABORT_REASON reason)
    {
        NetManager.Instance.Stop();
        GameStageManager.ChangeStage(EGameState.Login);
        // As after a logout: whoever signs in next must find nothing of this player.
        GameLogic.Instance.OnReset(LogicWeight.ACCOUNT);
        if (reason is ABORT_REASON.ServerClose or ABORT_REASON.KickPlayer or ABORT_REASON.RepeatOnline && !UIManager.Instance.isOpenPage(nameof(ReConnectUI)))
            UIManager.Instance.OpenPage(nameof(ReConnectUI), reason);
    }

    /// <summary>The values that arrive next are no gain or loss to be shown: the connection was broken meanwhile.</summary>
    public void OnReconnResetTmpData() { }
}
