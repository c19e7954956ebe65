using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The camera of a map, looking straight down. One finger moves it, two fingers zoom, the wheel zooms at the cursor; let go, it glides on.
/// It can be sent to a place or made to follow something, and systems can lock it without knowing of each other. It stands on the node that
/// takes the map's touches; things above the map hand on theirs.
/// </summary>
public partial class MapDragCtrl : Component, IMapDrag, IPointerDown, IPointerUp, IDrag, IWheel
{
    public enum E_HandlerResType { theDefault, otherDrag }

    public enum E_PosState
    {
        Stay, Drag, Inertia, PointTo, PointToForce, JumpToThenFollow, JumpToThenFollowForce, FollowTick, Follow, Control, ContinueMove,
    }

    public enum E_ScaleState { stay, twoFinger, anim, animLock }

    /// <summary>Told after the camera has dealt with an event, whether it took it or not.</summary>
    public delegate void Touched(PointerEvent e, bool handled, E_HandlerResType type);

    public Camera pCamera;

    /// <summary>The page under whose name testers find its tuning values.</summary>
    public string _uiName = "";

    /// <summary>Kept for the test pages of the maps; the camera itself does not read it.</summary>
    public bool _testMultiButton;

    public event Touched onPointDown, onPointUp, onDrag;

    // Gliding: how long, how fast at most, how much of the finger's speed; for how long not after a pinch; and after how long a drag, in
    // units of the design.
    public float _inertiaTime = 2, _maxInertiaSpeed = 50, _inertiaStrength = .3f, _inertiaBanTimeAfterTwoFinger = .2f, _inertiaNeedDis = 50;

    readonly SettingStackHelper _dragEnableHelper = new();
    bool _bDown, _dragThisFrame, _dontDragUntilOneTouch, _ignoreForceOneTouch;
    Vector2 _lastDragPixelPos, _lastDragScreenPoint, _beginDragPos, _inertiaDir;
    double _beginDragTime = -1, _lastTwoFingerEndTime = -1;
    float _baseTwoFingerDis_one, _baseZoom, _inertiaBeginSpeed, _inertiaLocalTime;

    /// <summary>The first finger belongs to a tool: only the second one moves the map.</summary>
    public bool _bForceOneTouch
    {
        get;
        set
        {
            field = value;
            // From now on other fingers count than those that have moved the map so far.
            if (IsFirstReserved) ForceDragEnd();
        }
    }

    public bool GetIgnoreForceOneTouch() => _ignoreForceOneTouch;

    public bool pIsEnableDrag => _dragEnableHelper.pVal;
    public void SetDragEnable(E_SystemID systemID, bool enable) => _dragEnableHelper.AppendSetting(systemID, enable);
    public void RemoveDragSetting(E_SystemID systemID) => _dragEnableHelper.RemoveSetting(systemID);

    /// <summary>Fingers that are down move the camera no more.</summary>
    public void ForceDragEnd()
    {
        _bDown = false;
        if (_scaleState == E_ScaleState.twoFinger) _scaleState = E_ScaleState.stay;
    }

    protected override void OnCreated()
    {
        _dragEnableHelper.SetDefaultSetting(true);
        _curBasePos = new(Node.Position.X, Node.Position.Y);
        ShowZoom();
        OfferTuning();
    }

    Action _posChanged, _zoomChanged;

    /// <summary>Its owner hears of every change of place and of zoom.</summary>
    public void Init(Action posChanged, Action zoomChanged) => (_posChanged, _zoomChanged, _bDown) = (posChanged, zoomChanged, false);

    // ---- Fingers ----

    public bool pDragThisFrame => _dragThisFrame;

    /// <summary>Fingers that are the camera's.</summary>
    public int GetTouchCount() => Pointer.TouchCount is var count && IsFirstReserved ? Math.Max(0, count - 1) : count;
    public Vector2 GetTouchPoint(int index) =>
        (uint)index < GetTouchCount() ? Pointer.TouchAt(IsFirstReserved ? index + 1 : index).Position : default;

    bool IsFirstReserved => _bForceOneTouch && !_ignoreForceOneTouch;

    /// <summary>How far apart two fingers are, in parts of the screen.</summary>
    float Spread() => Vector2.Distance(GetTouchPoint(0) / Screen.Size, GetTouchPoint(1) / Screen.Size);
    Vector2 Middle() => (GetTouchPoint(0) + GetTouchPoint(1)) / 2;

    /// <summary>From pixels to the units of the design.</summary>
    static Vector2 ToLogic(Vector2 pixel) => pixel / GlobalManager.OldWidthScale;

    void IPointerDown.OnPointerDown(PointerEvent e) => OnPointerDownImpl(e, E_HandlerResType.theDefault);
    void IPointerUp.OnPointerUp(PointerEvent e) => OnPointerUpImpl(e, E_HandlerResType.theDefault);
    void IDrag.OnDrag(PointerEvent e) => OnDragImpl(e, E_HandlerResType.theDefault);
    public void HandlerPointDown(PointerEvent e) => OnPointerDownImpl(e, E_HandlerResType.otherDrag);
    public void HandlerPointUp(PointerEvent e) => OnPointerUpImpl(e, E_HandlerResType.otherDrag);
    public void HandlerDrag(PointerEvent e) => OnDragImpl(e, E_HandlerResType.otherDrag);

    /// <summary>Whether a press here leaves the first finger to the camera although a tool wants it.</summary>
    protected virtual bool PointDownPosCheckIgnoreForceOneTouch(Vector2 worldPos) => false;

    protected virtual bool OnPointerDownImpl(PointerEvent e, E_HandlerResType type)
    {
        if (Pointer.TouchCount == 1) _ignoreForceOneTouch = PointDownPosCheckIgnoreForceOneTouch(ScreenToGround(e.Position));
        int count = GetTouchCount();
        bool taken = count > 0 && pIsEnableDrag && _posState is not (E_PosState.PointToForce or E_PosState.JumpToThenFollowForce);
        if (taken)
        {
            (_bDown, _dontDragUntilOneTouch, wheel) = (true, false, null);
            SetPosState(E_PosState.Drag);
            if (count == 2 && _scaleState != E_ScaleState.animLock)
            {
                _scaleState = E_ScaleState.twoFinger;
                (_lastDragPixelPos, _baseTwoFingerDis_one, _baseZoom) = (Middle(), Spread(), GetZoom());
            }
            else if (count == 1)
            {
                _lastDragPixelPos = GetTouchPoint(0);
                if (_scaleState != E_ScaleState.animLock) _scaleState = E_ScaleState.stay;
            }
        }
        onPointDown?.Invoke(e, taken, type);
        return taken;
    }

    protected virtual bool OnDragImpl(PointerEvent e, E_HandlerResType type)
    {
        bool taken = _bDown;
        if (taken)
        {
            _dragThisFrame = true;
            int count = GetTouchCount();
            var point = GetTouchPoint(0);
            // A third finger that rests on the screen changes nothing.
            if (count >= 2 && _scaleState == E_ScaleState.twoFinger)
            {
                if (!_disableScale) SetZoom((_baseTwoFingerDis_one - Spread()) * _zoomStrength + _baseZoom);
                TracePinch();
                point = Middle();
            }
            else if (count == 1 && _dontDragUntilOneTouch) (_lastDragPixelPos, _dontDragUntilOneTouch) = (point, false);
            if (!_dontDragUntilOneTouch) AddPos((_lastDragPixelPos - point) * pCamera.UnitsPerPixel);
            (_lastDragScreenPoint, _lastDragPixelPos) = (ToLogic(e.Position), point);
        }
        onDrag?.Invoke(e, taken, type);
        return taken;
    }

    protected virtual bool OnPointerUpImpl(PointerEvent e, E_HandlerResType type)
    {
        bool taken = _bDown;
        int count = GetTouchCount();
        TraceRelease(e, count);
        if (taken && count == 1)
        {
            _bDown = false;
            if (!TryGlide(e)) SetPosState(E_PosState.Stay);
        }
        else if (taken && count == 2 && _scaleState != E_ScaleState.animLock)
        {
            // The other finger goes on from where it is.
            (_scaleState, _dontDragUntilOneTouch, _lastTwoFingerEndTime) = (E_ScaleState.stay, true, Clock.RealNow);
            // The mouse's second button is both fingers at once.
            if (e.Finger == Pointer.SecondButton) _bDown = false;
        }
        onPointUp?.Invoke(e, taken, type);
        return taken;
    }

    bool TryGlide(PointerEvent e)
    {
        var up = ToLogic(e.Position);
        float way = Vector2.Distance(up, _beginDragPos);
        if (_beginDragTime < 0 || up == _lastDragScreenPoint || e.Delta == default || way < _inertiaNeedDis) return false;
        if (Clock.RealNow - _lastTwoFingerEndTime <= _inertiaBanTimeAfterTwoFinger) return false;
        float speed = way * GlobalManager.OldWidthScale * pCamera.UnitsPerPixel / (float)Math.Max(Clock.RealNow - _beginDragTime, Clock.RealDelta);
        (_inertiaDir, _inertiaLocalTime, _inertiaBeginSpeed) =
            (-Vector2.Normalize(e.Delta), 0, MathF.Min(speed * _inertiaStrength, _maxInertiaSpeed));
        SetPosState(E_PosState.Inertia);
        return true;
    }

    /// <summary>A run of movement begins anew after every frame in which the finger rested.</summary>
    void StepRun()
    {
        if (!_dragThisFrame) _beginDragTime = -1;
        else if (_beginDragTime < 0) (_beginDragTime, _beginDragPos) = (Clock.RealNow, _lastDragScreenPoint);
        _dragThisFrame = false;
    }

    // After everybody else, so that what it follows has moved.
    protected override void OnLateFrame()
    {
        StepRun();
        StepPos(Clock.Delta);
        StepZoom(Clock.Delta);
        FitView();
        if (_seqShake is { Running: true }) UpdatePos();
    }
}
