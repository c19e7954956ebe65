using System.Numerics;

namespace Yunfan.Game;

/// <summary>A joystick that stands where the finger comes down. Within its radius the strength grows along a curve.</summary>
public sealed class UIJoy : Component, IPointerDown, IPointerUp, IBeginDrag, IDrag, IEndDrag
{
    public sealed class JoyData
    {
        /// <summary>From the place of the press to the finger, of length 1, or zero.</summary>
        public Vector2 pDirection;
        public float pStrength;
    }

    public float _radius = 100;
    /// <summary>Shows only while it is touched.</summary>
    public bool _bAutoHide;
    public Node _tsfCenterPoint, _tsfPanel;
    /// <summary>The strength by the finger's share of the radius.</summary>
    public Curve _strengthCurve = new(new(0, 0, 1, 1), new(1, 1, 1, 1));

    Vector2 _beginPoint;
    Vector3 _defaultPanelPos;
    bool _bDown;
    int finger;

    public Action<JoyData> onTouchBegin, onTouching, onTouchEnd;

    public JoyData pJoyData { get; } = new();
    public bool IsHeld => _bDown;

    public void SetCurve(Curve curve) => _strengthCurve = curve ?? _strengthCurve;

    protected override void OnCreated()
    {
        if (!_tsfPanel) return;
        _defaultPanelPos = _tsfPanel.LocalPosition;
        Rest();
    }

    void Rest()
    {
        _tsfPanel.LocalPosition = _defaultPanelPos;
        _tsfPanel.Active = !_bAutoHide;
        if (_tsfCenterPoint) _tsfCenterPoint.Box.AnchoredPosition = default;
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (_bDown) return;      // by another finger, which goes on steering
        (_bDown, finger) = (true, e.Finger);
        (pJoyData.pDirection, pJoyData.pStrength) = (default, 0);
        onTouchBegin?.Invoke(pJoyData);
        _beginPoint = e.In(Node);
        if (!_tsfPanel) return;
        _tsfPanel.Active = true;
        _tsfPanel.Position = new(_beginPoint, _tsfPanel.Position.Z);
        if (_tsfCenterPoint) _tsfCenterPoint.Box.AnchoredPosition = default;
    }

    public void OnBeginDrag(PointerEvent e) { }
    public void OnEndDrag(PointerEvent e) { }

    public void OnDrag(PointerEvent e)
    {
        if (!_bDown || e.Finger != finger) return;
        var way = e.In(Node) - _beginPoint;
        float length = way.Length();
        pJoyData.pStrength = _strengthCurve.At(MathF.Min(length, _radius) / _radius);
        pJoyData.pDirection = length == 0 ? default : way / length;
        onTouching?.Invoke(pJoyData);
        if (_tsfCenterPoint) _tsfCenterPoint.Box.AnchoredPosition = pJoyData.pDirection * MathF.Min(length, _radius);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (e.Finger == finger) ForceEnd();
    }

    public void ForceEnd()
    {
        if (!_bDown) return;
        _bDown = false;
        onTouchEnd?.Invoke(pJoyData);
        if (_tsfPanel) Rest();
    }

    protected override void OnDeactivated() => ForceEnd();
}
