namespace Yunfan.Game;

/// <summary>A button whose drags move a thing.</summary>
public sealed class ButtonScalerUIItemDrag : ButtonScaler
{
    public UIItemDragCtrl _itemDragCtrl;

    protected override bool DragsSomething => true;

    protected override void OnBeginDragImpl(PointerEvent e)
    {
        if (_itemDragCtrl) _itemDragCtrl.OnBeginDrag(e);
    }

    protected override void OnDragImpl(PointerEvent e)
    {
        if (_itemDragCtrl) _itemDragCtrl.OnDrag(e);
    }

    protected override void OnEndDragImpl(PointerEvent e)
    {
        if (_itemDragCtrl) _itemDragCtrl.OnEndDrag(e);
    }
}
