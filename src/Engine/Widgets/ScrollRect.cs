using System.Numerics;

namespace Yunfan.Engine;

/// <summary>What happens at the content's ends: it gives way and springs back, or it stops.</summary>
public enum ScrollMovement { Elastic, Clamped }

/// <summary>
/// Moves its content by drags and the wheel. Its drag hooks can be called by whoever took the press, so that a drag that began on a
/// button moves the list. Code and tweens may move the content themselves at any time.
/// </summary>
public sealed class ScrollRect : Component, IBeginDrag, IDrag, IEndDrag, IWheel, IPressWatch
{
    const float SpringTime = .1f;
    /// <summary>Units a second: a slower list counts as still.</summary>
    const float Gliding = 200;

    public Box Content;
    /// <summary>What the content shows through; the node's own rectangle when not set.</summary>
    public Box Viewport;
    public bool Horizontal = true, Vertical = true;
    public ScrollMovement Movement = ScrollMovement.Elastic;
    /// <summary>Goes on after the release.</summary>
    public bool Inertia = true;
    /// <summary>The part of its speed that is left after a second.</summary>
    public float DecelerationRate = .135f;
    /// <summary>Units for a notch of the wheel.</summary>
    public float WheelStep = 100;
    public Scrollbar HorizontalBar, VerticalBar;

    /// <summary>Called with the normalised position whenever the content has moved or changed its size, whoever did it.</summary>
    public Action<Vector2> ValueChanged;

    Vector2 velocity, dragStart, contentStart, lastPlace;
    (Vector2, Vector2, Vector2) seen;
    Matrix3x2 viewPlace;
    int finger = -1;
    /// <summary>The view has moved since the finger was last heard: its window opens. That must not throw the content to its end.</summary>
    bool isCarried;
    bool released;
    // Takes this drag in its place: an outer list that goes the finger's way.
    ScrollRect outer;
    Tween leading;
    Action arrived;

    Box View => Viewport ?? Box;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get => velocity; set => velocity = value; }
    public bool IsDragged => finger >= 0 && !outer;

    // ---- Position ----

    /// <summary>1 is the top, 0 the foot.</summary>
    public float VerticalNormalizedPosition { get => Normalized(1); set => Normalize(1, value); }
    /// <summary>0 is the left end, 1 the right one.</summary>
    public float HorizontalNormalizedPosition { get => Normalized(0); set => Normalize(0, value); }

    public Vector2 NormalizedPosition
    {
        get => new(Normalized(0), Normalized(1));
        set
        {
            Normalize(0, value.X);
            Normalize(1, value.Y);
        }
    }

    float Normalized(int axis)
    {
        if (Content is null || View is null) return 0;
        var (min, size) = Bounds();
        float hidden = (size - View.Size).Along(axis), before = (View.Min - min).Along(axis);
        return hidden <= .01f ? before > 0 ? 1 : 0 : before / hidden;
    }

    void Normalize(int axis, float value)
    {
        if (Content is null || View is null) return;
        var (min, size) = Bounds();
        float move = (View.Min - value * (size - View.Size) - min).Along(axis);
        if (MathF.Abs(move) < .01f) return;
        Content.AnchoredPosition += default(Vector2).With(axis, move);
        velocity = velocity.With(axis, 0);
    }

    /// <summary>
    /// The content's lower left corner and size in the view's units. Content that is smaller than the view counts as large as the view:
    /// its pivot says on which side the room is added.
    /// </summary>
    (Vector2 Min, Vector2 Size) Bounds()
    {
        Vector2 a = View.Node.ToLocal(Content.Node.ToWorld(Content.Min)), b = View.Node.ToLocal(Content.Node.ToWorld(Content.Max));
        Vector2 min = Vector2.Min(a, b), size = Vector2.Abs(b - a), missing = Vector2.Max(View.Size - size, default);
        return (min - missing * Content.Pivot, size + missing);
    }

    /// <summary>How far the content stands beyond its ends: what has to be added to bring it back.</summary>
    Vector2 Overshoot()
    {
        var (min, size) = Bounds();
        Vector2 low = View.Min - min, high = View.Max - min - size;
        return new(Horizontal ? Beyond(low.X, high.X) : 0, Vertical ? Beyond(low.Y, high.Y) : 0);

        // Less than this is what rounding leaves over.
        static float Beyond(float low, float high) => low < -.01f ? low : high > .01f ? high : 0;
    }

    // ---- Led by code ----

    public bool IsLed => leading is { Running: true };

    /// <summary>
    /// Brings the content to a place in this time, then calls back. Who drags the list or turns the wheel meanwhile has it: the way ends there.
    /// </summary>
    public void Lead(Vector2 to, float seconds, Action arrived = null, bool unscaled = false) =>
        Lead(() => to, seconds, Ease.Default, arrived, unscaled);

    /// <summary>The same to a place that moves on the way.</summary>
    public void Lead(Func<Vector2> to, float seconds, Ease ease, Action arrived = null, bool unscaled = false)
    {
        StopLeading();
        (velocity, this.arrived) = (default, arrived);
        if (seconds > 0)
        {
            leading = Tween.To(() => Content.AnchoredPosition, place => Content.AnchoredPosition = place, default, seconds, ease,
                (from, _, part) => Vector2.Lerp(from, to(), part)).SetOwner(Content.Node).SetUnscaled(unscaled).OnComplete(EndLeading);
            return;
        }
        Content.AnchoredPosition = to();
        EndLeading();
    }

    /// <summary>Leaves the content where it is and calls nobody back.</summary>
    public void StopLeading()
    {
        leading?.Kill();
        (leading, arrived) = (null, null);
    }

    void EndLeading()
    {
        var call = arrived;
        StopLeading();
        call?.Invoke();
    }

    // ---- Fingers ----

    /// <summary>Who stops a gliding list means the list, and no button that came by under his finger.</summary>
    public void OnPressBelow(PointerEvent e)
    {
        e.IsStray |= velocity.Length() > Gliding;
        velocity = default;
    }

    public void OnBeginDrag(PointerEvent e)
    {
        if (!Running || Content is null || finger >= 0) return;
        finger = e.Finger;
        outer = OuterFor(e.Position - e.PressPosition);
        if (outer)
        {
            outer.OnBeginDrag(e);
            return;
        }
        EndLeading();
        velocity = default;
        Grip(e.Position - e.Delta);
    }

    void Grip(Vector2 pixel) => (dragStart, contentStart) = (Cursor(pixel), Content.AnchoredPosition);

    /// <summary>The list around this one that goes this way, when this one does not or has nothing more to show.</summary>
    ScrollRect OuterFor(Vector2 way)
    {
        int axis = MathF.Abs(way.X) > MathF.Abs(way.Y) ? 0 : 1;
        if (way == default || (Goes(axis) && (Content.Size - View.Size).Along(axis) > 0)) return null;
        for (var n = Node.Parent; n is not null; n = n.Parent)
            if (n.Get<ScrollRect>() is { Running: true } list && list.Goes(axis)) return list;
        return null;
    }

    bool Goes(int axis) => axis == 0 ? Horizontal : Vertical;

    public void OnDrag(PointerEvent e)
    {
        if (!Running || Content is null || e.Finger != finger) return;
        if (outer)
        {
            outer.OnDrag(e);
            return;
        }
        if (isCarried) Grip(e.Position - e.Delta);
        isCarried = false;
        var to = contentStart + Cursor(e.Position) - dragStart;
        var now = Content.AnchoredPosition;
        if (!Horizontal) to.X = now.X;
        if (!Vertical) to.Y = now.Y;
        Content.AnchoredPosition = to;
        var over = Overshoot();
        if (over == default) return;
        var size = View.Size;
        Content.AnchoredPosition = to + over - (Movement == ScrollMovement.Clamped ? default : new(Give(over.X, size.X), Give(over.Y, size.Y)));
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (e.Finger != finger) return;
        if (outer) outer.OnEndDrag(e);
        else OnDrag(e);
        (finger, outer, released) = (-1, null, !outer);
    }

    public void OnWheel(PointerEvent e)
    {
        if (Content is null) return;
        if (OuterFor(Vector2.UnitY) is { } list)
        {
            list.OnWheel(e);
            return;
        }
        EndLeading();
        velocity = default;
        if (Vertical) Content.AnchoredPosition += new Vector2(0, -e.Wheel * WheelStep);
        else if (Horizontal) Content.AnchoredPosition += new Vector2(e.Wheel * WheelStep, 0);
        Content.AnchoredPosition += Overshoot();
    }

    Vector2 Cursor(Vector2 pixel) => View.Node.ToLocal(Camera.Of(Node)?.ScreenToWorld(pixel) ?? pixel);

    // The farther it is pulled beyond its end, the less it follows.
    static float Give(float over, float size) => size <= 0 ? 0 : (1 - 1 / (MathF.Abs(over) * .55f / size + 1)) * size * MathF.Sign(over);

    // ---- Frame ----

    protected override void OnDeactivated() => (finger, outer, velocity) = (-1, null, default);

    protected override void OnLateFrame()
    {
        // The end of a drag goes unheard when that began on what has been destroyed since.
        if (finger >= 0 && !Pointer.IsDown(finger)) (finger, outer) = (-1, null);
        if (Content is null || View is null) return;
        isCarried = View.Node.Matrix != viewPlace || isCarried && IsDragged;
        viewPlace = View.Node.Matrix;
        // While a list is folded to a line, nobody can tell where its content stands.
        if (!Matrix3x2.Invert(View.Node.Matrix, out _)) return;
        float dt = Clock.RealDelta;
        if (dt > 0 && !IsLed)
        {
            if (IsDragged || released) velocity += ((Content.AnchoredPosition - lastPlace) / dt - velocity) * MathF.Min(1, dt * 20);
            if (!IsDragged) Glide(dt);
        }
        released = false;
        lastPlace = Content.AnchoredPosition;
        Tell();
    }

    void Glide(float dt)
    {
        var over = Overshoot();
        // Code may put clamped content wherever it wants; a moving one stops at its ends.
        if (velocity == default && (over == default || Movement == ScrollMovement.Clamped)) return;
        var place = Content.AnchoredPosition;
        Glide(ref place.X, ref velocity.X, over.X, dt);
        Glide(ref place.Y, ref velocity.Y, over.Y, dt);
        Content.AnchoredPosition = place;
        if (Movement == ScrollMovement.Clamped && Overshoot() is var beyond && beyond != default) Content.AnchoredPosition += beyond;
    }

    void Glide(ref float place, ref float speed, float over, float dt)
    {
        if (Movement == ScrollMovement.Elastic && over != 0) Spring(ref place, ref speed, over, dt);
        else if (Inertia)
        {
            speed *= MathF.Pow(DecelerationRate, dt);
            if (MathF.Abs(speed) < 1) speed = 0;
            place += speed * dt;
        }
        else speed = 0;
    }

    // A spring that comes back without swinging.
    static void Spring(ref float place, ref float speed, float over, float dt)
    {
        float stiffness = 2 / SpringTime, fade = MathF.Exp(-stiffness * dt), away = -over;
        float push = (speed + stiffness * away) * dt;
        speed = (speed - stiffness * push) * fade;
        away = (away + push) * fade;
        if (MathF.Abs(away) < .1f && MathF.Abs(speed) < 1) (away, speed) = (0, 0);
        place += over + away;
    }

    void Tell()
    {
        var now = (Content.AnchoredPosition, Content.Size, View.Size);
        if (now == seen) return;
        seen = now;
        HorizontalBar?.Follow(HorizontalNormalizedPosition, View.Width / MathF.Max(Content.Width, 1));
        VerticalBar?.Follow(VerticalNormalizedPosition, View.Height / MathF.Max(Content.Height, 1));
        ValueChanged.Raise(this, NormalizedPosition);
    }
}
