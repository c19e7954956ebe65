namespace Yunfan.Game;

/// <summary>Hands everything that happens to a node's pointer to whoever sets the callbacks, and every frame with it.</summary>
public sealed class DragCtrl : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    public Action<float> onUpdate;
    public Action<PointerEvent> onBeginDrag, onEndDrag, onDrag, onPointerDown, onPointerUp;

    protected override void OnFrame() => onUpdate?.Invoke(Clock.Delta);

    public void OnPointerDown(PointerEvent e) => onPointerDown?.Invoke(e);
    public void OnPointerUp(PointerEvent e) => onPointerUp?.Invoke(e);
    public void OnBeginDrag(PointerEvent e) => onBeginDrag?.Invoke(e);
    public void OnDrag(PointerEvent e) => onDrag?.Invoke(e);
    public void OnEndDrag(PointerEvent e) => onEndDrag?.Invoke(e);
}
