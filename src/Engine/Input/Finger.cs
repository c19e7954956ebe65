using System.Numerics;

namespace Yunfan.Engine;

/// <summary>
/// One finger and what it is busy with. Movements are told one frame late: a mouse is nearly always still when its button goes up,
/// and so the release can carry the last movement, from which lists and maps take their swing.
/// </summary>
sealed class Finger(int id)
{
    /// <summary>The longest time between the presses of a double tap, and how far apart they may be.</summary>
    const double DoubleTap = .4;
    const float DoubleTapReach = 30;

    public readonly PointerEvent Event = new() { Finger = id };
    /// <summary>Where the finger really is; the event's position is the one already told.</summary>
    public Vector2 Place;
    public bool Down;
    /// <summary>Down, or lifted in this frame.</summary>
    public bool Counts;
    public TouchPhase Phase = TouchPhase.Ended;
    Node clicked, over, lastPressed;
    double lastPressAt = double.MinValue;

    public void Press()
    {
        var e = Event;
        // A press that met nothing has opened nothing: who missed a button by a hair means the next one.
        bool isDouble = (lastPressed is not null || e.IsStray) && Clock.RealNow - lastPressAt < DoubleTap
            && !IsFar(Place, e.PressPosition, DoubleTapReach);
        (Down, Counts, Phase) = (true, true, TouchPhase.Began);
        (e.Position, e.PressPosition, e.Delta, e.Dragging) = (Place, Place, default, false);
        Look();
        var hit = e.Hit?.Node;
        clicked = Listeners.Nearest<IPointerClick>(hit);
        e.Pressed = Listeners.Nearest<IPointerDown>(hit) ?? clicked;
        e.IsStray = isDouble && e.Pressed != lastPressed;
        e.IsAgain = e.Pressed == lastPressed;
        (lastPressed, lastPressAt) = (e.Pressed, Clock.RealNow);
        e.Dragged = Listeners.Nearest<IDrag>(hit);
        if (Pointer.Trace) Log.Info(Pointer.Explain(e));
        Focus.Pressed(hit);
        for (var n = hit; n is not null; n = n.Parent) Listeners.Tell<IPressWatch>(n, e, static (c, e) => c.OnPressBelow(e));
        Listeners.Tell<IPointerDown>(e.Pressed, e, static (c, e) => c.OnPointerDown(e));
    }

    /// <summary>Tells the movement that was held back.</summary>
    public void Move()
    {
        Counts = Down;
        Phase = Place == Event.Position ? TouchPhase.Held : TouchPhase.Moved;
        if (Place == Event.Position) Event.Delta = default;
        else GoOn();
        if (!Down || Phase == TouchPhase.Held) return;
        BeginDrag();
        if (Event.Dragging) Listeners.Tell<IDrag>(Event.Dragged, Event, static (c, e) => c.OnDrag(e));
    }

    public void Release()
    {
        if (!Down) return;
        var e = Event;
        Phase = TouchPhase.Ended;
        GoOn();
        // A flick that begins and ends between two frames is still a whole drag.
        if (BeginDrag()) Listeners.Tell<IDrag>(e.Dragged, e, static (c, e) => c.OnDrag(e));
        // What the release stands on must be known before listeners change the scene.
        var click = e.Dragging || Event.Finger == Pointer.SecondButton || Listeners.Nearest<IPointerClick>(e.Hit?.Node) != clicked ? null : clicked;
        Listeners.Tell<IPointerUp>(e.Pressed, e, static (c, e) => c.OnPointerUp(e));
        Listeners.Tell<IPointerClick>(click, e, static (c, e) => c.OnPointerClick(e));
        if (e.Dragging) Listeners.Tell<IEndDrag>(e.Dragged, e, static (c, e) => c.OnEndDrag(e));
        Down = false;
        (e.Pressed, e.Dragged, e.Dragging, clicked) = (null, null, false, null);
        if (Event.Finger != 0) Leave();
    }

    public void Cancel()
    {
        // A drag that nobody takes: where one ends, no button clicks.
        if (Down && !Event.Dragging) (Event.Dragging, Event.Dragged) = (true, null);
        Release();
    }

    public void Turn(float notches)
    {
        GoOn();
        Event.Wheel = notches;
        Listeners.Tell<IWheel>(Listeners.Nearest<IWheel>(Event.Hit?.Node), Event, static (c, e) => c.OnWheel(e));
        Event.Wheel = 0;
    }

    void GoOn()
    {
        Event.Delta = Place - Event.Position;
        Event.Position = Place;
        Look();
        // A list hides the cells that scroll out of sight, also the one on which the drag began. The list has to hear the rest of it.
        if (Event.Dragging && Event.Dragged is { ActiveInScene: false } hidden) Event.Dragged = Listeners.Nearest<IDrag>(hidden.Parent);
    }

    static bool IsFar(Vector2 one, Vector2 other, float units = Pointer.DragThreshold) =>
        Vector2.Distance(one, other) > units * Screen.Width / 720f;

    /// <summary>True when the drag begins now.</summary>
    bool BeginDrag()
    {
        var e = Event;
        if (e.Dragging || !IsFar(e.Position, e.PressPosition)) return false;
        e.Dragging = true;
        if (e.Dragged != e.Pressed && e.Dragged is not null)
        {
            // The drag belongs to another node, such as the list around a button: the button's press is over.
            Listeners.Tell<IPointerUp>(e.Pressed, e, static (c, e) => c.OnPointerUp(e));
            e.Pressed = null;
        }
        Listeners.Tell<IBeginDrag>(e.Dragged, e, static (c, e) => c.OnBeginDrag(e));
        return true;
    }

    /// <summary>Finds what lies under the finger, and tells who is entered and left.</summary>
    void Look()
    {
        Event.Hit = Pointer.HitAt(Event.Position);
        var now = Event.Hit?.Node;
        if (ReferenceEquals(now, over)) return;
        var before = over;
        over = now;
        for (var n = before; n is not null; n = n.Parent)
            if (!IsAbove(n, now)) Listeners.Tell<IPointerExit>(n, Event, static (c, e) => c.OnPointerExit(e));
        for (var n = now; n is not null; n = n.Parent)
            if (!IsAbove(n, before)) Listeners.Tell<IPointerEnter>(n, Event, static (c, e) => c.OnPointerEnter(e));
    }

    void Leave()
    {
        for (var n = over; n is not null; n = n.Parent) Listeners.Tell<IPointerExit>(n, Event, static (c, e) => c.OnPointerExit(e));
        (over, Event.Hit) = (null, null);
    }

    static bool IsAbove(Node node, Node of)
    {
        for (var n = of; n is not null; n = n.Parent)
            if (ReferenceEquals(n, node)) return true;
        return false;
    }
}
