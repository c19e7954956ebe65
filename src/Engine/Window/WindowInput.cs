using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Yunfan.Engine;

/// <summary>
/// Tells the game what the player does, in the order in which he did it. The mouse is presented as touches. A frame takes events up to the
/// next button or key and leaves the rest in the system's queue: so even a click of no length is down in one frame and up in the next.
/// </summary>
sealed unsafe class WindowInput(Func<Vector2, Vector2> toScreen)
{
    static readonly Dictionary<SDL_Keycode, Key> keys = new()
    {
        [SDL_Keycode.SDLK_ESCAPE] = Key.Escape, [SDL_Keycode.SDLK_GRAVE] = Key.BackQuote, [SDL_Keycode.SDLK_TAB] = Key.Tab,
        [SDL_Keycode.SDLK_RETURN] = Key.Enter, [SDL_Keycode.SDLK_KP_ENTER] = Key.Enter,
        [SDL_Keycode.SDLK_BACKSPACE] = Key.Backspace, [SDL_Keycode.SDLK_DELETE] = Key.Delete,
        [SDL_Keycode.SDLK_LEFT] = Key.Left, [SDL_Keycode.SDLK_RIGHT] = Key.Right, [SDL_Keycode.SDLK_UP] = Key.Up, [SDL_Keycode.SDLK_DOWN] = Key.Down,
        [SDL_Keycode.SDLK_HOME] = Key.Home, [SDL_Keycode.SDLK_END] = Key.End,
        [SDL_Keycode.SDLK_A] = Key.A, [SDL_Keycode.SDLK_C] = Key.C, [SDL_Keycode.SDLK_V] = Key.V, [SDL_Keycode.SDLK_X] = Key.X,
        [SDL_Keycode.SDLK_W] = Key.W, [SDL_Keycode.SDLK_S] = Key.S, [SDL_Keycode.SDLK_D] = Key.D, [SDL_Keycode.SDLK_M] = Key.M,
        [SDL_Keycode.SDLK_F1] = Key.F1, [SDL_Keycode.SDLK_F2] = Key.F2, [SDL_Keycode.SDLK_F3] = Key.F3, [SDL_Keycode.SDLK_F4] = Key.F4,
        [SDL_Keycode.SDLK_F5] = Key.F5, [SDL_Keycode.SDLK_F11] = Key.F11, [SDL_Keycode.SDLK_F12] = Key.F12,
    };

    /// <summary>The fingers on a touch screen; 0 is a free place. SDL presents the first one as the mouse.</summary>
    readonly SDL_FingerID[] fingers = new SDL_FingerID[10];

    SDL_MouseButtonEvent? waitingButton;
    bool pressIsMissing;

    public bool CloseAsked { get; private set; }

    /// <summary>The system has lost what the window showed.</summary>
    public bool Exposed { get; private set; }

    public void Feed()
    {
        Exposed = false;
        if (waitingButton is { } button)
        {
            waitingButton = null;
            Tell(button);
            return;
        }
        SDL_Event e;
        while (SDL_PollEvent(&e))
            if (Take(e)) return;
    }

    /// <summary>True when the frame has had its share.</summary>
    bool Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                // A press may take the keyboard from the field that has yet to read this frame's text.
                if (Keys.Typed != "") waitingButton = e.button;
                else Tell(e.button);
                return true;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP: return Tell(e.key);
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_ENTER: return FindMissingPress();
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: return Tell(e.motion);
            case SDL_EventType.SDL_EVENT_FINGER_DOWN or SDL_EventType.SDL_EVENT_FINGER_MOTION
                or SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                return Tell(e.tfinger);
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: Pointer.Turn(e.wheel.y, toScreen(new(e.wheel.mouse_x, e.wheel.mouse_y))); break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: Keys.Type(e.text.GetText()); break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING: Keys.Composing = e.edit.GetText() ?? ""; break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: Pause(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED: Pause(false); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: Focus(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: Focus(false); break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED or SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED: Exposed = true; break;
            case SDL_EventType.SDL_EVENT_QUIT: CloseAsked = true; break;
        }
        return false;
    }

    // With the right button a player can move the map while the left one holds a tool.
    void Tell(in SDL_MouseButtonEvent e)
    {
        if (e.Button is not (SDLButton.SDL_BUTTON_LEFT or SDLButton.SDL_BUTTON_RIGHT)) return;
        int finger = e.Button == SDLButton.SDL_BUTTON_LEFT ? 0 : Pointer.SecondButton;
        var place = toScreen(new(e.x, e.y));
        if (e.down) Pointer.Press(place, finger);
        else if (finger == 0 && pressIsMissing)
        {
            Pointer.Press(place);
            waitingButton = e;
        }
        else Pointer.Release(place, finger);
        // A touch, too, may look like a button that only seems held; but its press is told.
        if (finger == 0) pressIsMissing = false;
    }

    /// <summary>
    /// On Linux SDL does not notice a button that goes up over another window after the focus was lost. It then takes the button for held, and of
    /// the next press it tells only the release. The press is found when the pointer moves, or else with its release. True when it was.
    /// </summary>
    bool FindMissingPress()
    {
        float x, y;
        bool seemsHeld = SDL_GetMouseState(&x, &y).HasFlag(SDL_MouseButtonFlags.SDL_BUTTON_LMASK) && Pointer.TouchCount == 0;
        bool isHeld = seemsHeld && SDL_GetGlobalMouseState(null, null).HasFlag(SDL_MouseButtonFlags.SDL_BUTTON_LMASK);
        bool found = pressIsMissing && isHeld;
        if (found) Pointer.Press(toScreen(new(x, y)));
        pressIsMissing = seemsHeld && !isHeld;
        return found;
    }

    /// <summary>True when it brought a press to light, which ends the frame.</summary>
    bool Tell(in SDL_MouseMotionEvent e)
    {
        // The window may come back under the pointer, and then nothing enters it.
        bool found = focused && e.state.HasFlag(SDL_MouseButtonFlags.SDL_BUTTON_LMASK) && Pointer.TouchCount == 0 && FindMissingPress();
        var place = toScreen(new(e.x, e.y));
        Pointer.Move(place);
        if (e.state.HasFlag(SDL_MouseButtonFlags.SDL_BUTTON_RMASK)) Pointer.Move(place, Pointer.SecondButton);
        return found;
    }

    /// <summary>True when a further finger was put down or lifted.</summary>
    bool Tell(in SDL_TouchFingerEvent e)
    {
        bool isNew = e.type == SDL_EventType.SDL_EVENT_FINGER_DOWN, moves = e.type == SDL_EventType.SDL_EVENT_FINGER_MOTION;
        int finger = Array.IndexOf(fingers, isNew ? default : e.fingerID);
        if (finger < 0 || IsTouchPad(e.touchID)) return false;
        if (!moves) fingers[finger] = isNew ? e.fingerID : default;
        if (finger == 0) return false;

        int width, height;
        SDL_GetWindowSize(SDL_GetWindowFromID(e.windowID), &width, &height);
        var place = toScreen(new(e.x * width, e.y * height));
        if (isNew) Pointer.Press(place, finger);
        else if (moves) Pointer.Move(place, finger);
        else if (e.type == SDL_EventType.SDL_EVENT_FINGER_UP) Pointer.Release(place, finger);
        else Pointer.Cancel(finger);
        return !moves;
    }

    static bool IsTouchPad(SDL_TouchID device) => SDL_GetTouchDeviceType(device)
        is SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_ABSOLUTE or SDL_TouchDeviceType.SDL_TOUCH_DEVICE_INDIRECT_RELATIVE;

    /// <summary>True for a real press. Repeats end no frame, or a slow machine would go on deleting after the key is let go.</summary>
    static bool Tell(in SDL_KeyboardEvent e)
    {
        Keys.Control = (e.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0;
        if (!keys.TryGetValue(e.key, out var key)) return false;
        if (!e.down) Keys.Release(key);
        else if (e.repeat) Keys.Repeat(key);
        else Keys.Press(key);
        return e.down && !e.repeat;
    }

    // ---- The window's state ----

    bool focused = true;

    public bool Minimized { get; private set; }

    /// <summary>While the game is seen, SDL keeps the system from dimming the screen: a battle may play itself for long.</summary>
    void Pause(bool minimized)
    {
        if (minimized == Minimized) return;
        if (minimized) SDL_EnableScreenSaver();
        else SDL_DisableScreenSaver();
        App.Pause(Minimized = minimized);
    }

    void Focus(bool has)
    {
        if (has == focused) return;
        App.Focus(focused = has);
        if (has) return;
        // A button that goes up over another window is not told to this one.
        Pointer.Cancel();
        Pointer.Cancel(Pointer.SecondButton);
    }
}
