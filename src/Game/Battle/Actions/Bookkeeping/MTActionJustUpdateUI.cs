namespace Yunfan.Game;

/// <summary>Closes a reply: the units show the state that it has left.</summary>
public sealed class MTActionJustUpdateUI(float happenTime) : MTActionBasicVo(happenTime)
{
    public override void Play()
    {
        foreach (var unit in Mgr.GetAllEntityList().ToArray())
            if (!unit.IsDead()) unit.UpdateUI();
        EventManager.TriggerEvent(EventName.EVENT_MT_BOARD_BUFF_LIST_UPDATE);
    }
}
