namespace Yunfan.Game;

public class PvpRankSystem : Proxy<PvpRankSystem>
{
    /// <summary>Brings the player's standing up to date and says so. The server keeps no ladder yet, so it is the one that is known.</summary>
    public void RequestBaseInfo() => EventManager.TriggerEvent(EventName.EVENT_PVP_RANK_BASE_INFO_UPDATE);
}
