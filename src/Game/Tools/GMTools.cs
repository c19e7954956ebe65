namespace Yunfan.Game;

/// <summary>The root of the testers' tools.</summary>
public sealed class GMTools : Singleton_Object<GMTools>
{
    /// <summary>Lifts the limits of the game for a tester.</summary>
    public bool pGMDebug
    {
        get;
        set
        {
            field = value;
            EventManager.TriggerEvent(EventName.EVENT_GM_DEBUG_UPDATE);
        }
    }

    /// <summary>Only a server that was started for testers obeys. False for an empty text.</summary>
    public static bool SendGMString(string gmStr)
    {
        if (string.IsNullOrEmpty(gmStr)) return false;
        ProtocolHandler.GetInstance().SendMsg(GAME.G_CMGmCmd, new cm_gm_cmd { Cmd = gmStr });
        return true;
    }
}
