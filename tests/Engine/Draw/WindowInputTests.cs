using System.Numerics;
using SDL;
using Yunfan.Engine;

namespace Yunfan.Tests;

/// <summary>Events go into the system's queue all at once, as they do when a frame takes long.</summary>
public sealed unsafe class WindowInputTests : IDisposable
{
    sealed class Counter : Component, IPointerClick, IDrag
    {
        public int Clicks, Drags, Escapes, Repeats, Pastes;
        public readonly List<Vector2> SecondFinger = [];

        public void OnPointerClick(PointerEvent e) => Clicks++;
        public void OnDrag(PointerEvent e) => Drags++;

        protected override void OnFrame()
        {
            if (Keys.Down(Key.Escape)) Escapes++;
            else if (Keys.Struck(Key.Escape)) Repeats++;
            if (Keys.Down(Key.V) && Keys.Control) Pastes++;
            if (Pointer.TouchCount == 2) SecondFinger.Add(Pointer.TouchAt(1).Position / Screen.Size);
        }
    }

    public void Dispose() => Loop.Reset();

    static Counter Play(int frames, Action events)
    {
        Assert.SkipUnless(Display.Ready, "no display, and no Xvfb to stand in for it");
        var window = new GameWindow("test");
        Counter counter = null;
        int frame = 0;
        window.FrameDone += _ =>
        {
            if (++frame == 5) events();
            if (frame == 10 + frames) window.Close();
        };
        window.Run(() =>
        {
            var node = new Node("pad", new Stage().Root);
            node.AddBox().Size = new(4000);
            node.Add<Image>();
            counter = node.Add<Counter>();
        });
        return counter;
    }

    static void Push(SDL_Event e) => SDL3.SDL_PushEvent(&e);

    static void Button(bool down, float x) => Push(new()
    {
        button = new()
        {
            type = down ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP,
            button = 1, down = down, x = x, y = 200,
        },
    });

    static void Touch(SDL_EventType type, ulong finger, float x)
    {
        using var windows = SDL3.SDL_GetWindows();
        var window = SDL3.SDL_GetWindowID(windows![0]);
        Push(new() { tfinger = new() { type = type, fingerID = (SDL_FingerID)finger, x = x, y = .25f, windowID = window } });
    }

    static void Strike(SDL_Keycode key, bool down, bool repeat = false, SDL_Keymod mod = default) => Push(new()
    {
        key = new()
        {
            type = down ? SDL_EventType.SDL_EVENT_KEY_DOWN : SDL_EventType.SDL_EVENT_KEY_UP,
            key = key, down = down, repeat = repeat, mod = mod,
        },
    });

    [Fact]
    public void Clicks_and_drags_of_no_length_all_arrive()
    {
        var counter = Play(40, () =>
        {
            for (int i = 0; i < 20; i++)
            {
                Button(true, 100);
                Button(false, i % 2 == 0 ? 100 : 200);
            }
        });
        Assert.Equal((10, 10), (counter.Clicks, counter.Drags));
    }

    [Fact]
    public void A_held_key_goes_down_once_and_a_quick_one_keeps_its_modifier()
    {
        var counter = Play(5, () =>
        {
            Strike(SDL_Keycode.SDLK_ESCAPE, true);
            Strike(SDL_Keycode.SDLK_ESCAPE, true, repeat: true);
            Strike(SDL_Keycode.SDLK_ESCAPE, false);
            Strike(SDL_Keycode.SDLK_V, true, mod: SDL_Keymod.SDL_KMOD_LCTRL);
            Strike(SDL_Keycode.SDLK_V, false);
        });
        Assert.Equal((1, 1, 1), (counter.Escapes, counter.Repeats, counter.Pastes));
    }

    [Fact]
    public void Of_two_fingers_on_a_touch_screen_the_first_is_the_mouse_and_the_second_one_of_its_own()
    {
        var counter = Play(10, () =>
        {
            Button(true, 100);
            Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, finger: 7, .1f);
            Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, finger: 8, .5f);
            Touch(SDL_EventType.SDL_EVENT_FINGER_MOTION, finger: 8, .75f);
            Touch(SDL_EventType.SDL_EVENT_FINGER_UP, finger: 8, .75f);
            Button(false, 100);
            Touch(SDL_EventType.SDL_EVENT_FINGER_UP, finger: 7, .1f);
        });
        Assert.Equal([new(.5f, .75f), new(.75f, .75f)], counter.SecondFinger);
        Assert.Equal((1, 1), (counter.Clicks, counter.Drags));
    }

    [Fact]
    public void The_system_may_dim_the_screen_only_while_the_window_is_minimised()
    {
        bool seenDims = true;
        Play(5, () =>
        {
            seenDims = SDL3.SDL_ScreenSaverEnabled();
            Push(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED } });
        });
        Assert.Equal((false, true), (seenDims, (bool)SDL3.SDL_ScreenSaverEnabled()));
    }
}
