using System.Diagnostics;
using System.Numerics;
using Raylib_cs;
using Rl = Raylib_cs.Raylib;

namespace Yunfan.Engine;

/// <summary>The game in a window of the desktop: input, one step of the loop, one picture, sixty times a second.</summary>
public sealed class GameWindow(string title)
{
    const int Width = 720, Height = 1280;
    readonly WindowInput input = new();
    CardPainter painter;
    Speaker speaker;
    string shot;
    bool closing, hidden, focused = true;
    int frameRate;

    /// <summary>What shows where nothing is drawn.</summary>
    public Color Background = Color.Black;

    /// <summary>Called after every picture, with the seconds that the frame took to compute.</summary>
    public event Action<double> Painted;

    /// <summary>How many draw calls the last picture took.</summary>
    public int BatchCount => painter.BatchCount;

    /// <summary>Opens the window, calls back once, and runs until the player closes it or <see cref="Close"/> is called.</summary>
    public void Run(Action onStart)
    {
        Open();
        try
        {
            Fit();
            Guard.Run("start", onStart);
            var pace = new Pace();
            while (!closing && !App.Quitting && !Rl.WindowShouldClose()) Frame(pace.Next());
            App.Quit();
        }
        finally
        {
            speaker.Close();
            painter.Close();
            (Clipboard.Read, Clipboard.Write) = (null, null);
            Rl.CloseWindow();
        }
    }

    public void Close() => closing = true;

    /// <summary>Writes what the next frame shows into a PNG file.</summary>
    public void Shot(string path) => shot = path;

    void Open()
    {
        // The window library does not outlive its own failure to find a display.
        if (OperatingSystem.IsLinux() && string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))) throw NoWindow();
        NativeHeap.KeepFreed();
        Rl.SetTraceLogLevel(TraceLogLevel.Warning);
        // Only macOS tells points from pixels; elsewhere a window is as large in one as in the other.
        var fine = OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0;
        Rl.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | fine);
        Rl.InitWindow(Width, Height, title);
        if (!Rl.IsWindowReady()) throw NoWindow();
        SetSize();
        Rl.SetWindowMinSize(Width / 2, Height / 2);
        Rl.SetExitKey(KeyboardKey.Null);
        (Clipboard.Read, Clipboard.Write) = (Rl.GetClipboardText_, Rl.SetClipboardText);
        (painter, speaker) = (new(), new());
    }

    static PlatformNotSupportedException NoWindow() => new("No window can be opened here: is there a display?");

    // As large as the screen's scale asks for, and as its height allows with the window's frame and the desktop's bars.
    static void SetSize()
    {
        int monitor = Rl.GetCurrentMonitor();
        float scale = OperatingSystem.IsMacOS() ? 1 : Rl.GetWindowScaleDPI().Y;
        float fit = MathF.Min(scale, (Rl.GetMonitorHeight(monitor) - 90 * scale) / Height);
        if (fit == 1) return;
        int width = (int)(Width * fit), height = (int)(Height * fit);
        Rl.SetWindowSize(width, height);
        var free = new Vector2(Rl.GetMonitorWidth(monitor) - width, Rl.GetMonitorHeight(monitor) - height) / 2 + Rl.GetMonitorPosition(monitor);
        Rl.SetWindowPosition((int)free.X, (int)free.Y);
    }

    /// <summary>
    /// The game fills the window as far as that has the shape of a phone, and stands in its middle. Gives the free pixels beside and below.
    /// </summary>
    static (int Left, int Bottom) Fit()
    {
        int width = Rl.GetRenderWidth(), height = Rl.GetRenderHeight();
        int usedHeight = Math.Min(height, width * 20 / 9), usedWidth = Math.Min(width, usedHeight * Width / Height);
        Screen.Resize(usedWidth, usedHeight);
        return ((width - usedWidth) / 2, (height - usedHeight) / 2);
    }

    // The platform's side of the program: whether it is seen, whether it has the keyboard, how fast it shall run.
    void Follow()
    {
        if (hidden != Rl.IsWindowMinimized()) App.Pause(hidden = !hidden);
        if (focused != Rl.IsWindowFocused()) App.Focus(focused = !focused);
        if (frameRate != App.TargetFrameRate) Rl.SetTargetFPS(frameRate = App.TargetFrameRate);
    }

    void Frame(float seconds)
    {
        Follow();
        long start = Stopwatch.GetTimestamp();
        var (left, bottom) = Fit();
        var mouse = Rl.GetMousePosition() * Rl.GetRenderWidth() / Math.Max(1, Rl.GetScreenWidth());
        input.Feed(new(mouse.X - left, Rl.GetRenderHeight() - bottom - mouse.Y));
        Loop.Step(seconds);
        speaker.Follow();
        Pointer.Picture.Take();
        Rl.BeginDrawing();
        Rl.ClearBackground(new(Background.R, Background.G, Background.B, (byte)255));
        painter.Paint(Pointer.Picture, left, bottom);
        if (shot is not null) WriteShot(left, bottom);
        Painted?.Invoke(Stopwatch.GetElapsedTime(start).TotalSeconds);
        Rl.EndDrawing();
    }

    unsafe void WriteShot(int left, int bottom)
    {
        var image = Rl.LoadImageFromScreen();
        var texture = new Texture(Screen.Width, Screen.Height);
        int top = image.Height - bottom - Screen.Height, row = Screen.Width * 4;
        for (int y = 0; y < Screen.Height; y++)
            new ReadOnlySpan<byte>((byte*)image.Data + ((top + y) * image.Width + left) * 4, row).CopyTo(texture.Pixels.AsSpan(y * row));
        Rl.UnloadImage(image);
        texture.Save(shot);
        shot = null;
    }
}
