namespace Yunfan.Game;

/// <summary>Beside a scroll rectangle: tells everybody when the player takes hold of the list (true) and lets it go.</summary>
public sealed class ReBuildScrollRect : Component, IBeginDrag, IEndDrag
{
    public void OnBeginDrag(PointerEvent e) => EventManager.TriggerEvent(EventName.Event_REBUILD_END_DRAG, true);
    public void OnEndDrag(PointerEvent e) => EventManager.TriggerEvent(EventName.Event_REBUILD_END_DRAG, false);
}
