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
    /// <summary>The picture that decides what lies under a finger.</summary>
    public static Picture Picture = new();

    /// <summary>Switched on, it logs who took each press, and why.</summary>
    public static bool Trace;

    public static int TouchCount => 0;
    public static Touch TouchAt(int i) => default;

    /// <summary>Whether a finger rests on something of the interface.</summary>
    public static bool OverInterface(int finger = 0) => false;

    // ---- What the window or a test tells ----

    public static void Press(Vector2 pixel, int finger = 0) { }
    public static void Move(Vector2 pixel, int finger = 0) { }
    public static void Release(Vector2 pixel, int finger = 0) { }
    public static void Turn(float notches, Vector2 pixel) { }

    internal static void Step() { }
    internal static void Reset() { }
}
