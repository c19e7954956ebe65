using System.Numerics;

namespace Yunfan.Game;

/// <summary>The camera of the maze's map. It goes up and down with the finger, and stops when that is lifted.</summary>
public sealed class RLM_DragCtrl : Component, IDrag, IWheel
{
    const float DoorZoom = 4;

    public Camera pCamera;

    /// <summary>It fills the screen, wherever the camera is.</summary>
    public Node _backdrop;

    /// <summary>The lowest and the highest place of the camera.</summary>
    public float _minY = 5, _maxY = 15;

    /// <summary>Half of what is seen at least, whatever the shape of the window.</summary>
    public Vector2 _halfView = new(5.6f, 9.95f);

    /// <summary>Something else has the finger.</summary>
    public bool MapDraging;

    float zoom = 1;
    bool _bEnableMove = true;
    Tween _seqPosTween;

    public float Height
    {
        get => pCamera.Node.LocalPosition.Y;
        set => pCamera.Node.LocalPosition = new(0, Math.Clamp(value, _minY, _maxY), 0);
    }

    /// <summary>Whoever holds the city's map still, a lesson for instance, holds this one too.</summary>
    static bool IsHeld => MainCityDragCtrl.Instance && !MainCityDragCtrl.Instance.pIsEnableMainCityDrag;

    bool IsFree => _bEnableMove && !MapDraging && !IsHeld && RLM_Mgr.Instance is { pIsStartAnim: false, pRole.State: RichManRoleState.IDLE };

    public void EnableMove(bool enabled) => _bEnableMove = enabled;
    public void SetEnable(bool shown) => Node.Active = shown;
    public Vector3 CameraPos() => pCamera.Node.Position;
    public void SetCameraPos(Vector3 world) => pCamera.Node.Position = world with { Z = CameraPos().Z };

    /// <summary>Goes to this height in real time, and lets the player drag from there.</summary>
    public void SetPosTween(float height, float seconds)
    {
        _seqPosTween?.Kill();
        _seqPosTween = RiseTo(height, seconds).SetUnscaled().OnComplete(() => EnableMove(true)).SetOwner(this);
    }

    public Tween RiseTo(float height, float seconds) => Tween.To(() => Height, value => Height = value, Math.Clamp(height, _minY, _maxY), seconds);

    /// <summary>Flies at a place until it fills the screen.</summary>
    public Tween FlyInto(Vector3 place, float seconds) => Tween.Sequence()
        .Append(pCamera.Node.MoveToWorld(place, seconds, Ease.OutQuad))
        .Join(Tween.To(() => zoom, value => zoom = value, DoorZoom, seconds, Ease.InQuad));

    public void Rewind() => (Height, zoom) = (_minY, 1);

    public void OnDrag(PointerEvent e)
    {
        if (IsFree && Pointer.TouchCount <= 1) Height -= e.Delta.Y * pCamera.UnitsPerPixel;
    }

    public void OnWheel(PointerEvent e)
    {
        if (IsFree) Height += e.Wheel;
    }

    protected override void OnLateFrame()
    {
        float size = MathF.Max(_halfView.Y, _halfView.X * Screen.Height / Screen.Width) / zoom;
        pCamera.OrthographicSize = size;
        var cover = new Vector2(size * Screen.Width / Screen.Height, size) * 2 / _backdrop.Box.Size;
        _backdrop.LocalScale = new(MathF.Max(cover.X, cover.Y));
    }
}
