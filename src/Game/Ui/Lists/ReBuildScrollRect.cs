namespace Yunfan.Game;

/// <summary>Beside a scroll rectangle: tells everybody when the player takes hold of the list (true) and lets it go.</summary>
public sealed class ReBuildScrollRect : Component, IBeginDrag, IEndDrag
{
    const string Event = "Event_REBUILD_END_DRAG";

    public void OnBeginDrag(PointerEvent e) => EventManager.TriggerEvent(Event, true);
    public void OnEndDrag(PointerEvent e) => EventManager.TriggerEvent(Event, false);
}
