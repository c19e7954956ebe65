using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Reads the finger on one gem. A drag keeps the axis on which it began and fires once, as soon as it has gone far enough; a release
/// without a drag is a click.
/// </summary>
public sealed class MTCellDragCtrl : Component, IPointerDown, IPointerUp, IPointerExit, IBeginDrag, IDrag, IEndDrag
{
    const float DOUBLE_CLICK_MAX_INTERVAL = 1;

    /// <summary>How far a drag must go: this part of the gem's size, but no more than the distance.</summary>
    public float _dragTriggerRatio = .6f;
    public Vector2 _dragTriggerMaxDis = new(45);

    /// <summary>Seconds that must lie between two clicks.</summary>
    public float _clickCD;

    public Action<E_DragDirection> onDragEnd;
    public Action<bool> onHighlight;
    public Action onClick, onDoubleClick;

    /// <summary>How far the finger has pulled along its axis while the drag has not fired; zero when it is over.</summary>
    public Action<Vector2> onPull;

    bool _bHighlighting, _bDraging, _bHorizontalDrag, _bDown;
    Vector2 _beginDragPos;
    double firstPressTime = double.MinValue, lastClickTime = double.MinValue;

    public void Init() => _bHighlighting = _bDraging = _bDown = false;

    public void OnPointerDown(PointerEvent e)
    {
        (_bDown, _bDraging, _beginDragPos) = (true, false, e.In(Node));
        bool isSecond = Clock.RealNow - firstPressTime < DOUBLE_CLICK_MAX_INTERVAL;
        firstPressTime = isSecond ? double.MinValue : Clock.RealNow;
        if (isSecond) onDoubleClick?.Invoke();
        Highlight(true);
    }

    public void OnPointerUp(PointerEvent e)
    {
        Highlight(false);
        bool isClick = _bDown && !e.IsStray && Clock.RealNow - lastClickTime >= _clickCD;
        _bDown = false;
        if (!isClick) return;
        lastClickTime = Clock.RealNow;
        onClick?.Invoke();
    }

    public void OnPointerExit(PointerEvent e) => Highlight(false);

    public void OnBeginDrag(PointerEvent e)
    {
        // A gem that was cleared and laid down again under the finger has seen no press.
        if (!_bDown) return;
        var way = e.In(Node) - _beginDragPos;
        (_bDown, _bDraging, _bHorizontalDrag) = (false, true, MathF.Abs(way.X) > MathF.Abs(way.Y));
        firstPressTime = double.MinValue;
    }

    public void OnDrag(PointerEvent e) => CheckDragEnd(e, isLast: false);
    public void OnEndDrag(PointerEvent e) => CheckDragEnd(e, isLast: true);

    void CheckDragEnd(PointerEvent e, bool isLast)
    {
        if (!_bDraging) return;
        var axis = _bHorizontalDrag ? Vector2.UnitX : Vector2.UnitY;
        float pulled = Vector2.Dot(e.In(Node) - _beginDragPos, axis);
        float threshold = Vector2.Dot(Vector2.Min(Box.Size * _dragTriggerRatio, _dragTriggerMaxDis), axis);
        bool fires = MathF.Abs(pulled) > threshold;
        _bDraging = !fires && !isLast;
        onPull?.Invoke(_bDraging ? axis * pulled : default);
        if (!fires) return;

        Highlight(false);
        var (forwards, backwards) = _bHorizontalDrag ? (E_DragDirection.Right, E_DragDirection.Left) : (E_DragDirection.Up, E_DragDirection.Down);
        onDragEnd?.Invoke(pulled > 0 ? forwards : backwards);
    }

    void Highlight(bool on)
    {
        if (_bHighlighting == on) return;
        _bHighlighting = on;
        onHighlight?.Invoke(on);
    }
}
