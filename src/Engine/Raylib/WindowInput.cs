using System.Numerics;
using Raylib_cs;
using Rl = Raylib_cs.Raylib;

namespace Yunfan.Engine;

/// <summary>Tells the game what the player does: the mouse is presented as touches, keys and typed text go to the keyboard.</summary>
sealed class WindowInput
{
    // With the right button a player can move the map while the left one holds a tool.
    static readonly (MouseButton Button, int Finger)[] fingers = [(MouseButton.Left, 0), (MouseButton.Right, Pointer.SecondButton)];

    static readonly (KeyboardKey From, Key To)[] keys =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Grave, Key.BackQuote), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter),
        (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right),
        (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End), (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down),
        (KeyboardKey.Tab, Key.Tab), (KeyboardKey.A, Key.A), (KeyboardKey.C, Key.C), (KeyboardKey.V, Key.V), (KeyboardKey.X, Key.X),
        (KeyboardKey.W, Key.W), (KeyboardKey.S, Key.S), (KeyboardKey.D, Key.D), (KeyboardKey.F1, Key.F1), (KeyboardKey.F2, Key.F2),
        (KeyboardKey.F3, Key.F3), (KeyboardKey.F4, Key.F4), (KeyboardKey.F5, Key.F5), (KeyboardKey.F12, Key.F12),
    ];

    Vector2 last = new(float.NaN);

    /// <summary>Takes what happened since the last frame. Pixels count from the lower left of the screen's part of the window.</summary>
    public void Feed(Vector2 mouse)
    {
        if (mouse != last)
        {
            last = mouse;
            foreach (var (button, finger) in fingers)
                if (finger == 0 || Rl.IsMouseButtonDown(button)) Pointer.Move(mouse, finger);
        }
        foreach (var (button, finger) in fingers)
        {
            if (Rl.IsMouseButtonPressed(button)) Pointer.Press(mouse, finger);
            if (Rl.IsMouseButtonReleased(button)) Pointer.Release(mouse, finger);
        }
        float wheel = Rl.GetMouseWheelMove();
        if (wheel != 0) Pointer.Turn(wheel, mouse);

        Keys.Control = Held(KeyboardKey.LeftControl) || Held(KeyboardKey.RightControl) || Held(KeyboardKey.LeftSuper) || Held(KeyboardKey.RightSuper);
        foreach (var (from, to) in keys)
        {
            // A key that is held types again and again.
            if (Rl.IsKeyPressed(from) || Rl.IsKeyPressedRepeat(from)) Keys.Press(to);
            if (Rl.IsKeyReleased(from)) Keys.Release(to);
        }
        for (int c = Rl.GetCharPressed(); c != 0; c = Rl.GetCharPressed()) Keys.Type(char.ConvertFromUtf32(c));
    }

    static bool Held(KeyboardKey key) => Rl.IsKeyDown(key);
}
