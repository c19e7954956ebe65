using System.Numerics;

namespace Yunfan.Game;

// How high the camera is.
public partial class MapDragCtrl
{
    const float WheelStep = .6f, WheelPace = 14;

    /// <summary>The camera sees so much: half of its angle of view, as a slope.</summary>
    static readonly float slope = MathF.Tan(MathF.PI / 6);
    /// <summary>At zoom 0 the design's width shows this much of the map.</summary>
    const float SeenWidth = 5.6f;
    protected static readonly float DefaultHeight = SeenWidth * GlobalManager.DesignHeight / GlobalManager.DesignWidth / 2 / slope;

    float _zoom, _scaleBeginY, _scaleDstY, _scaleLocalTime, _scaleTotalTime;
    Action _scaleAnimDoneCb;
    (float Zoom, Vector2 Pixel)? wheel;

    /// <summary>(Lowest, highest); the first above the second is no limit.</summary>
    Vector2 _zoomRange;
    public float _zoomStrength = 300;
    /// <summary>Neither fingers nor wheel change the zoom.</summary>
    public bool _disableScale { get; set; }

    protected E_ScaleState _scaleState { get; private set; }
    public E_ScaleState GetScaleState() => _scaleState;
    public bool IsZooming() => _scaleState != E_ScaleState.stay;
    /// <summary>At the end of the zoom that is under way, this will be called.</summary>
    protected bool IsZoomingFor(Action done) => done != null && _scaleAnimDoneCb == done && _scaleState is E_ScaleState.anim or E_ScaleState.animLock;

    protected virtual void OnZooming() { }
    protected virtual void OnWheelTurned() { }

    /// <summary>0 is the usual height; more is farther away.</summary>
    public float GetZoom() => _zoom;
    public void SetZoom(float zoom) => SetZoomExceptLimit(_zoomRange.X > _zoomRange.Y ? zoom : Math.Clamp(zoom, _zoomRange.X, _zoomRange.Y));

    public void SetZoomExceptLimit(float zoom)
    {
        _zoom = zoom;
        ShowZoom();
        OnZooming();
        _zoomChanged?.Invoke();
    }

    /// <summary>Leads a zoom that is under way to another end. Without one it is there at once.</summary>
    public void ChangeZoomTarget(float zoom)
    {
        if (IsZooming()) _scaleDstY = zoom;
        else SetZoomExceptLimit(zoom);
    }

    /// <summary>How many design heights of the map the screen shows. With 1, a tall screen shows the same height and less width.</summary>
    protected virtual float HeightsInView => 1;

    void ShowZoom()
    {
        FitView();
        TraceRatio();
    }

    /// <summary>In every frame too: the window may have got another shape.</summary>
    void FitView() => pCamera.OrthographicSize = GetCameraToPlaneDistance() * slope * HeightsInView;

    void LimitZoom(float min, float max, string trace)
    {
        _zoomRange = new(min, max);
        Trace(E_SystemID.MapDragCtrl_zoom, trace);
    }

    public void SetZoomRange(float min, float max) => LimitZoom(min, max, $"verbose, set zoom range: {new Vector2(min, max)}");
    public void SetZoomRangeMin(float min) => LimitZoom(min, _zoomRange.Y, $"verbose, set zoom range min: {min}");
    public void SetZoomRangeMax(float max) => LimitZoom(_zoomRange.X, max, $"verbose, set zoom range max: {max}");
    public void ClearZoomRange() => LimitZoom(1, 0, "verbose, clear zoom range.");
    public Vector2 GetZoomRange() => _zoomRange;

    public void SetZoomStrength(float strength)
    {
        _zoomStrength = strength;
        OfferTuning();
    }

    /// <summary>Zooms over a time, whatever the limits. A touch breaks it off, unless it is forced. Below 0 it is there at once.</summary>
    public void CameraScale(float target, float time, Action done = null, bool force = false)
    {
        wheel = null;
        Trace(E_SystemID.MapDragCtrl_zoom, $"verbose. camera scale: dst: {target}, totalTime: {time}");
        if (time < 0)
        {
            _scaleState = E_ScaleState.stay;
            done?.Invoke();
            SetZoomExceptLimit(target);
            return;
        }
        _scaleBeginY = _zoom;
        _scaleDstY = target;
        _scaleLocalTime = 0;
        _scaleTotalTime = time;
        _scaleAnimDoneCb = done;
        _scaleState = force ? E_ScaleState.animLock : E_ScaleState.anim;
    }

    void IWheel.OnWheel(PointerEvent e)
    {
        if (_disableScale || !pIsEnableDrag || _scaleState == E_ScaleState.animLock) return;
        _scaleState = E_ScaleState.stay;
        OnWheelTurned();
        float zoom = (wheel?.Zoom ?? _zoom) - e.Wheel * WheelStep;
        wheel = (_zoomRange.X > _zoomRange.Y ? zoom : Math.Clamp(zoom, _zoomRange.X, _zoomRange.Y), e.Position);
    }

    void StepZoom(float dt)
    {
        if (wheel is var (aim, pixel)) StepWheel(aim, pixel, dt);
        if (_scaleState is not (E_ScaleState.anim or E_ScaleState.animLock)) return;
        _scaleLocalTime += dt;
        bool done = _scaleLocalTime >= _scaleTotalTime;
        SetZoomExceptLimit(done ? _scaleDstY : _scaleBeginY + EaseOut(_scaleLocalTime / _scaleTotalTime) * (_scaleDstY - _scaleBeginY));
        if (!done) return;
        _scaleState = E_ScaleState.stay;
        _scaleAnimDoneCb?.Invoke();
    }

    /// <summary>The wheel turns in notches, the camera glides: and what lies under the cursor stays there.</summary>
    void StepWheel(float aim, Vector2 pixel, float dt)
    {
        var under = ScreenToGround(pixel);
        bool there = MathF.Abs(aim - _zoom) < .005f;
        SetZoom(there ? aim : _zoom + (aim - _zoom) * (1 - MathF.Exp(-WheelPace * dt)));
        if (_posState is E_PosState.Stay or E_PosState.Drag or E_PosState.Inertia) AddPos(under - ScreenToGround(pixel));
        if (there) wheel = null;
    }

    // ---- What it sees ----

    public float GetCameraToPlaneDistance() => DefaultHeight + _zoom;
    public Vector2 GetCurrentBorderWorldSize() => Screen.Size * pCamera.UnitsPerPixel;
    public Vector2 ScreenToGround(Vector2 pixel) => pCamera.ScreenToWorld(pixel);
    public Vector2 ViewportToGround(Vector2 part) => pCamera.ViewportToWorld(part);
}
