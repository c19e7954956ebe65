using System.Numerics;

namespace Yunfan.Game;

/// <summary>The floating button: a click opens and closes the command panel, a long press shows the button that hides it.</summary>
public sealed class GMGeneralPanel : Component
{
    public enum E_GMFloatState { Hidden, Normal, Expand }

    public Node _objGMFloatPanel, _objGMFloatExpandPanel;
    public ButtonScaler _btnGMFloat, _btnGMFloatHidden;

    public E_GMFloatState _GMFloatState { get; private set; }

    protected override void OnCreated()
    {
        _btnGMFloat.onClick = GMTools.Instance.ToggleGMPanel;
        _btnGMFloat.onLongPress = () => ChangeGMFloatState(_GMFloatState == E_GMFloatState.Normal ? E_GMFloatState.Expand : E_GMFloatState.Normal);
        _btnGMFloatHidden.onClick = () => ChangeGMFloatState(E_GMFloatState.Hidden);
        ChangeGMFloatState(E_GMFloatState.Normal);
    }

    /// <summary>The log panel brings it back.</summary>
    public void ShowGMFloatPanel()
    {
        if (_GMFloatState == E_GMFloatState.Hidden) ChangeGMFloatState(E_GMFloatState.Normal);
    }

    public void ChangeGMFloatState(E_GMFloatState state) =>
        (_GMFloatState, _objGMFloatPanel.Active, _objGMFloatExpandPanel.Active) =
            (state, state != E_GMFloatState.Hidden, state == E_GMFloatState.Expand);
}

/// <summary>A handle by which a panel is dragged out of the way. The panel follows half of the way each frame.</summary>
public sealed class GMToolDragView : Component, IBeginDrag, IDrag, IEndDrag
{
    public Box Body;

    Vector2 targetPosition, offset;
    bool dragging;

    Vector2 PointOf(PointerEvent e) => Body.Node.Parent.ToLocal(e.In(Node));

    public void OnBeginDrag(PointerEvent e) => (offset, targetPosition, dragging) = (Body.AnchoredPosition - PointOf(e), Body.AnchoredPosition, true);
    public void OnDrag(PointerEvent e) => targetPosition = PointOf(e) + offset;
    public void OnEndDrag(PointerEvent e) => dragging = false;

    protected override void OnFrame()
    {
        if (dragging) Body.AnchoredPosition = Vector2.Lerp(Body.AnchoredPosition, targetPosition, .5f);
    }
}
