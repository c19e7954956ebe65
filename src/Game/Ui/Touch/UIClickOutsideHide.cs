namespace Yunfan.Game;

/// <summary>Hides a panel when another part of the interface is touched. Touches of the scene below leave it open.</summary>
public sealed class UIClickOutsideHide : Component
{
    /// <summary>What disappears; the node itself when none is named.</summary>
    public Node CtrlObject;

    protected override void OnFrame()
    {
        if (Pointer.TouchCount == 0) return;
        var touch = Pointer.TouchAt(0);
        if (touch.Phase != TouchPhase.Began || !Pointer.OverInterface(touch.Finger) || Camera.Of(Node) is not { } camera) return;
        if (!Box.Contains(Node.ToLocal(camera.ScreenToWorld(touch.Position)))) (CtrlObject ?? Node).Active = false;
    }
}
