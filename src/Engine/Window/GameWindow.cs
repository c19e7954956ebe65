using System.Diagnostics;
using System.Numerics;
using SDL;

namespace Yunfan.Engine;

/// <summary>
/// The game in a window of the desktop: input, one step of the loop, one picture, sixty times a second. SDL gives window and input, raylib
/// draws and sounds; neither is known outside this folder.
/// </summary>
public sealed class GameWindow(string title)
{
    const int Width = 720, Height = 1280, HurriedRate = 60, HurriedFramesAPaint = 240;

    readonly IdleCollector collector = new();
    SdlWindow window;
    WindowInput input;
    GpuPainter painter;
    Speaker speaker;
    Component typingInto;
    /// <summary>The free pixels beside and below the game.</summary>
    (int Left, int Bottom) margin;
    string shot;
    bool closing;

    public Texture Icon { get; init; }

    /// <summary>Also those that equal the last: for measuring what painting costs.</summary>
    public bool PaintsEveryFrame { get; init; }

    /// <summary>
    /// For measuring long tours: each frame counts a sixtieth of a second and follows the last at once. All are made ready for the GPU, with
    /// their letters and textures, but only one in some hundred is painted, after <see cref="FrameDone"/>.
    /// </summary>
    public bool Hurries { get; init; }

    public event Action FrameBegins;

    /// <summary>Called after every frame, with the seconds that it took to compute.</summary>
    public event Action<double> FrameDone;

    /// <summary>How many frames were painted: one that equals the last is not.</summary>
    public int PaintedFrames { get; private set; }

    /// <summary>How many draw calls the last picture took.</summary>
    public int BatchCount => painter.BatchCount;

    /// <summary>The bytes of all textures on the GPU.</summary>
    public long TextureBytes => painter.TextureBytes;

    /// <summary>Opens the window, calls back once, and runs until the player closes it or <see cref="Close"/> is called.</summary>
    public void Run(Action onStart)
    {
        Open();
        try
        {
            Fit();
            onStart();      // unguarded: a start that fails must not leave an empty window
            var pace = new Pace();
            while (!closing && !App.Quitting && !input.CloseAsked)
            {
                if (Hurries) Hurry();
                else Frame(pace.Next(App.TargetFrameRate));
            }
            App.Quit();
        }
        finally
        {
            speaker.Close();
            painter.Close();
            (Clipboard.Read, Clipboard.Write) = (null, null);
            window.Dispose();
        }
    }

    public void Close() => closing = true;

    /// <summary>Writes what the next frame shows into a PNG file.</summary>
    public void Shot(string path) => shot = path;

    void Open()
    {
        NativeHeap.KeepFreed();
        window = new(title, Width, Height);
        if (Icon) window.SetIcon(Icon);
        (Clipboard.Read, Clipboard.Write) = (SDL3.SDL_GetClipboardText, static text => SDL3.SDL_SetClipboardText(text));
        (input, painter, speaker) = (new(ToScreen), new(), new());
    }

    void Frame((float Counted, float LeftOut) seconds)
    {
        FrameBegins?.Invoke();
        long start = Stopwatch.GetTimestamp();
        input.Feed();
        if (Keys.Down(Key.F11)) window.SwitchFullScreen();
        Fit();
        Loop.Step(seconds.Counted, seconds.LeftOut);
        speaker.Follow(input.Minimized);
        FollowCaret();
        Pointer.Picture.Take();
        bool changed = painter.Take(Pointer.Picture) && !input.Minimized;
        bool paints = changed && !Hurries || PaintsEveryFrame || input.Exposed || shot is not null;
        collector.After(Stopwatch.GetElapsedTime(start));
        if (paints) Paint();
        FrameDone?.Invoke(Stopwatch.GetElapsedTime(start).TotalSeconds);
        if (paints) window.Swap();
    }

    void Hurry()
    {
        Frame((1f / HurriedRate, 0));
        if (Clock.Frame % HurriedFramesAPaint != 0) return;
        Paint();
        window.Swap();
        // The driver holds on to the textures of its last picture until it gets the next: an empty one follows.
        GpuPainter.Clear();
        window.Swap();
    }

    void Paint()
    {
        PaintedFrames++;
        painter.Paint(margin.Left, margin.Bottom);
        if (shot is not null) GpuPainter.ReadBack(margin.Left, margin.Bottom).Save(shot);
        shot = null;
    }

    /// <summary>The game fills the window as far as that has the shape of a phone, and stands in its middle.</summary>
    void Fit()
    {
        var (width, height) = window.Pixels;
        int usedHeight = Math.Min(height, width * 20 / 9), usedWidth = Math.Min(width, usedHeight * Width / Height);
        Screen.Resize(usedWidth, usedHeight);
        margin = ((width - usedWidth) / 2, (height - usedHeight) / 2);
    }

    void FollowCaret()
    {
        // What the input method composes stays with the field in which it began.
        if (!ReferenceEquals(typingInto, Focus.Current)) window.StopTyping();
        typingInto = Focus.Current;
        if (Focus.Current is TextInput { CaretOnScreen: var (foot, height) })
            window.TypeAt(ToWindow(foot + new Vector2(0, height)), height / window.Density);
        else window.StopTyping();
    }

    // The window counts points from its upper left, the game pixels from its own lower left.
    Vector2 ToScreen(Vector2 point) => new(point.X * window.Density - margin.Left, window.Pixels.Height - margin.Bottom - point.Y * window.Density);
    Vector2 ToWindow(Vector2 pixel) => new Vector2(pixel.X + margin.Left, window.Pixels.Height - margin.Bottom - pixel.Y) / window.Density;
}
