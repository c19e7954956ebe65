using System.Numerics;

namespace Yunfan.Engine;

public enum TouchPhase { Began, Moved, Held, Ended }

/// <summary>One finger on the screen; pixels from the lower left.</summary>
public record struct Touch(int Finger, TouchPhase Phase, Vector2 Position, Vector2 Delta);

/// <summary>
/// Takes the fingers' movements from the window, or from a test, and leads them to what lies under them: the topmost graphic of
/// the last picture, then its nearest ancestor that listens.
/// </summary>
public static class Pointer
{
    /// <summary>
    /// The mouse's second button. It counts as two fingers at one place: where one finger is taken by a tool, it still moves the map.
    /// It clicks nothing.
    /// </summary>
    public const int SecondButton = 100;

    /// <summary>How far a finger may slip, in design units, before its press becomes a drag.</summary>
    public const float DragThreshold = 10;

    enum Kind { Press, Move, Release, Cancel, Turn }
    readonly record struct Told(Kind Kind, int Finger, Vector2 Pixel, float Notches = 0);

    static readonly List<Told> told = [];
    static readonly List<Finger> fingers = [];
    static int ownPicture = -1;

    /// <summary>The picture that decides what lies under a finger.</summary>
    public static Picture Picture = new();

    /// <summary>Switched on, it logs who took each press, and why.</summary>
    public static bool Trace;

    /// <summary>Fingers on the screen. One that is being lifted still counts in this frame.</summary>
    public static int TouchCount
    {
        get
        {
            int count = 0;
            foreach (var f in fingers)
                if (f.Counts) count += f.Event.Finger == SecondButton ? 2 : 1;
            return count;
        }
    }

    /// <summary>In the order of the presses.</summary>
    public static Touch TouchAt(int i)
    {
        foreach (var f in fingers)
            if (f.Counts && (i -= f.Event.Finger == SecondButton ? 2 : 1) < 0) return new(f.Event.Finger, f.Phase, f.Event.Position, f.Event.Delta);
        return default;
    }

    public static bool IsDown(int finger) => fingers.Exists(f => f.Down && f.Event.Finger == finger);

    /// <summary>Whether a finger rests on something of the interface.</summary>
    public static bool OverInterface(int finger = 0)
    {
        foreach (var f in fingers)
            if (f.Event.Finger == finger) return f.Event.Hit is { Running: true, Box: not null };
        return false;
    }

    /// <summary>Where the mouse is, or the first finger was last.</summary>
    public static Vector2 Position => FingerOf(0).Event.Position;

    // ---- What the window or a test tells. The next frame takes it up. ----

    public static void Press(Vector2 pixel, int finger = 0) => told.Add(new(Kind.Press, finger, pixel));
    /// <summary>Takes effect one frame later than a press does, or with the release.</summary>
    public static void Move(Vector2 pixel, int finger = 0) => told.Add(new(Kind.Move, finger, pixel));
    public static void Release(Vector2 pixel, int finger = 0) => told.Add(new(Kind.Release, finger, pixel));
    /// <summary>Lets go where the finger is, and clicks nothing.</summary>
    public static void Cancel(int finger = 0) => told.Add(new(Kind.Cancel, finger, default));
    public static void Turn(float notches, Vector2 pixel) => told.Add(new(Kind.Turn, 0, pixel, notches));

    internal static void Step()
    {
        fingers.RemoveAll(static f => !f.Down && f.Event.Finger != 0);
        // A finger that is lifted in this frame keeps its last movement for the release.
        for (int i = 0; i < fingers.Count; i++)
            if (!IsLifted(fingers[i])) fingers[i].Move();
        for (int i = 0; i < told.Count; i++)
        {
            var (kind, id, pixel, notches) = told[i];
            var finger = FingerOf(id);
            if (kind != Kind.Cancel) finger.Place = pixel;
            switch (kind)
            {
                case Kind.Press:
                    fingers.Remove(finger);   // the list is in the order of the presses
                    fingers.Add(finger);
                    finger.Press();
                    break;
                case Kind.Release: finger.Release(); break;
                case Kind.Cancel: finger.Cancel(); break;
                case Kind.Turn: finger.Turn(notches); break;
            }
        }
        told.Clear();
    }

    static bool IsLifted(Finger finger)
    {
        foreach (var t in told)
            if (t.Kind is Kind.Release or Kind.Cancel && t.Finger == finger.Event.Finger) return true;
        return false;
    }

    static Finger FingerOf(int id)
    {
        foreach (var f in fingers)
            if (f.Event.Finger == id) return f;
        var finger = new Finger(id);
        fingers.Add(finger);
        return finger;
    }

    // ---- What lies under a finger ----

    internal static Graphic HitAt(Vector2 pixel)
    {
        // In a window the last frame's picture is there already. Without one nobody else takes pictures, and the scene has changed since ours.
        if (Picture.Frame < Clock.Frame - 1 || (Picture.Frame == ownPicture && ownPicture != Clock.Frame))
        {
            Picture.Take();
            ownPicture = Clock.Frame;
        }
        for (int place = Picture.Count; Picture.NextAt(pixel, ref place) is { } graphic;)
            if (RefusedBy(graphic, pixel) is null) return graphic;
        return null;
    }

    static Component RefusedBy(Graphic graphic, Vector2 pixel)
    {
        for (var n = graphic.Node; n is not null; n = n.Parent)
            for (int i = 0; i < n.Components.Count; i++)
                if (n.Components[i] is { Running: true } c && c is IRaycastFilter filter && !filter.TakesPointer(pixel)) return c;
        return null;
    }

    /// <summary>Who took a press, and why: for the log.</summary>
    internal static string Explain(PointerEvent e)
    {
        var text = new System.Text.StringBuilder($"press of finger {e.Finger} at {e.Position.X:0},{e.Position.Y:0}: ");
        foreach (var graphic in Picture.At(e.Position))
            if (RefusedBy(graphic, e.Position) is { } filter) text.Append($"{graphic.Node.Path} is refused by {filter.GetType().Name}; ");
            else break;
        if (e.Hit is null) return text.Append("nothing is there").ToString();
        text.Append($"{e.Hit.GetType().Name} {e.Hit.Node.Path} lies on top; ");
        text.Append(e.Pressed is null ? "nobody above it listens" : $"{e.Pressed.Path} takes the press");
        if (e.Dragged is not null && e.Dragged != e.Pressed) text.Append($", {e.Dragged.Path} would take a drag");
        return text.ToString();
    }

    internal static void Reset()
    {
        told.Clear();
        fingers.Clear();
        Focus.Take(null);
        (Picture, ownPicture, Trace) = (new(), -1, false);
    }
}
