using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// The view of the board. It follows the figure at a distance, rises over the town for a rain of diamonds, and lets the player look around
/// while nothing happens.
/// </summary>
public class RichManCamera : Component, IDrag, IWheel
{
    const float StartTime = 2, RiseTime = 1, ShakeTime = .3f, ShakeStrength = .5f, Briskness = 7, LookAtSpeed = .6f;
    const float LongestPan = 22, Nearest = .7f, Farthest = 1.7f, ZoomPerNotch = .1f;

    /// <summary>The flat camera that shows what is projected.</summary>
    public Camera screen;
    public Vector3 initialPos = new(-35, 15, 20), overview = new(-38, 52, 0);

    /// <summary>The least and the largest distance from the figure along each axis.</summary>
    public Vector3 disMin = new(5, 20, 5), disMax = new(30, 30, 30);

    Vector3 m_CameraPosition, eye, gaze, pan, watched;
    float rise, shake, zoom = 1, durationTime;
    bool isLookAt;
    Tween initSeq;

    public static RichManCamera Instance { get; private set; }

    public Lens Lens { get; private set; }
    public BoardPiece Target { get; private set; }
    public bool isFollowPlayer { get; private set; } = true;

    static RichManModel Model => RichManModel.Instance;

    Vector3 Focus => GazeAt(Target.Place);
    bool TakesTouches => !isFollowPlayer && !Model.EventActivatIng;

    protected override void OnCreated()
    {
        Instance = this;
        eye = m_CameraPosition = Model.cameraSignPos ?? initialPos;
        Lens = new(eye, gaze);
        initSeq = Tween.Call(StartTime, () => isFollowPlayer = false).SetOwner(this);
    }

    public void Follow(BoardPiece target) => Target = target;

    /// <param name="force">The camera is there at once.</param>
    public void SetFollowPlayer(bool follow, bool force = false)
    {
        isFollowPlayer = follow;
        initSeq.Kill();
        if (force) Jump();
    }

    public void Jump()
    {
        m_CameraPosition = KeepDistance(m_CameraPosition, Focus, disMin, disMax);
        (eye, gaze) = (m_CameraPosition, Focus);
    }

    /// <summary>The nearest place from which the target is neither too near nor too far on any axis.</summary>
    public static Vector3 KeepDistance(Vector3 camera, Vector3 target, Vector3 least, Vector3 most) =>
        target + Vector3.CopySign(Vector3.Clamp(Vector3.Abs(camera - target), least, most), camera - target);

    /// <summary>Remembers the view for the next time that the board is shown.</summary>
    public void Sign() => Model.cameraSignPos = m_CameraPosition;

    /// <summary>Rises over the town, and looks down at the figure.</summary>
    public Tween GoldEventTemp()
    {
        Watch(Target.Place);
        return RiseTo(1);
    }

    /// <summary>From above it turns to this place.</summary>
    public void Watch(Vector3 place) => watched = GazeAt(place);

    /// <summary>A little nearer to the middle than the place, so that more of the town is seen than of the sea.</summary>
    static Vector3 GazeAt(Vector3 place) => place * .82f;

    /// <summary>Comes down again.</summary>
    public Tween UseSign() => RiseTo(0);

    Tween RiseTo(float height) => Tween.To(() => rise, value => rise = value, height, RiseTime, Ease.InOutQuad);

    public void Shake() => shake = ShakeTime;

    /// <summary>Turns back to the figure from wherever the player has been looking, slowly at first.</summary>
    public void StartLookAtTarget() => (durationTime, isLookAt) = (0, true);

    void UpdateLookAtTarget()
    {
        durationTime += Clock.Delta;
        float turned = MathF.Min(1, durationTime * LookAtSpeed);
        (pan, isLookAt) = (pan * (1 - turned), turned < 1);
    }

    protected override void OnLateFrame()
    {
        screen.OrthographicSize = MathF.Max(640, 360f * Screen.Height / Screen.Width);
        if (!Target) return;
        if (isFollowPlayer) (m_CameraPosition, pan, zoom) = (KeepDistance(m_CameraPosition, Focus, disMin, disMax), default, 1);
        if (isLookAt) UpdateLookAtTarget();

        var wantedEye = Vector3.Lerp(Focus + pan + (m_CameraPosition - Focus) * zoom, overview, rise);
        var wantedGaze = Vector3.Lerp(Focus + pan, watched, rise);
        float step = 1 - MathF.Exp(-Briskness * Clock.Delta);
        (eye, gaze) = (Vector3.Lerp(eye, wantedEye, step), Vector3.Lerp(gaze, wantedGaze, step));

        shake = MathF.Max(0, shake - Clock.Delta);
        var shift = new Vector3(MathF.Sin(shake * 70), 0, MathF.Sin(shake * 53)) * (ShakeStrength * shake / ShakeTime);
        Lens = new(eye + shift, gaze + shift);
    }

    // ---- Looking around ----

    public void OnDrag(PointerEvent e)
    {
        if (!TakesTouches) return;
        if (Pointer.TouchCount > 1)
        {
            Pinch(Pointer.TouchAt(0), Pointer.TouchAt(1));
            return;
        }
        // The ground under the finger goes with it. It is seen at a slant, so a step up the screen is a longer one on the board.
        var moved = e.Delta * screen.UnitsPerPixel / Lens.ScaleAt(gaze);
        var ahead = Vector3.Cross(Lens.Right, Vector3.UnitY) / -Lens.Forward.Y;
        var looked = Focus + pan - Lens.Right * moved.X - ahead * moved.Y;
        pan = Vector3.Clamp(looked, new(-LongestPan), new(LongestPan)) - Focus;
    }

    void Pinch(Touch first, Touch second)
    {
        float now = Vector2.Distance(first.Position, second.Position);
        if (now > 0) Zoom(Vector2.Distance(first.Position - first.Delta, second.Position - second.Delta) / now);
    }

    public void OnWheel(PointerEvent e)
    {
        if (TakesTouches) Zoom(1 - e.Wheel * ZoomPerNotch);
    }

    void Zoom(float factor) => zoom = Math.Clamp(zoom * factor, Nearest, Farthest);
}
