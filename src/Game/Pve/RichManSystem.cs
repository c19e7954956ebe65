namespace Yunfan.Game;

public class RichManSystem : Proxy<RichManSystem>
{
    public void SendOprEvent(int eventId, int value) =>
        Send(GAME.G_CMRichManOprEventData, new cm_rich_man_opr_event_data { EventId = eventId, Value = value });
}
