namespace Yunfan.Game;

/// <summary>Hands its drags to whoever sets the callbacks.</summary>
public sealed class CommonTouchCtrl : Component, IBeginDrag, IDrag, IEndDrag
{
    public Action<PointerEvent> onBeginDrag, onDrag, onEndDrag;

    public void OnBeginDrag(PointerEvent e) => onBeginDrag?.Invoke(e);
    public void OnDrag(PointerEvent e) => onDrag?.Invoke(e);
    public void OnEndDrag(PointerEvent e) => onEndDrag?.Invoke(e);
}
