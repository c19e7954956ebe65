global using Rl = Raylib_cs.Raylib;
using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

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
        NativeHeap.KeepFreed();
        Rl.SetTraceLogLevel(TraceLogLevel.Warning);
        Rl.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.HighDpiWindow);
        Rl.InitWindow(Width, Height, title);
        if (!Rl.IsWindowReady()) throw new InvalidOperationException("no window can be opened here: is there a display?");
        // Room for the window's frame and the desktop's own bars.
        float fit = MathF.Min(1, (Rl.GetMonitorHeight(Rl.GetCurrentMonitor()) - 90f) / Height);
        if (fit < 1) Rl.SetWindowSize((int)(Width * fit), (int)(Height * fit));
        Rl.SetWindowMinSize(Width / 2, Height / 2);
        Rl.SetExitKey(KeyboardKey.Null);
        (Clipboard.Read, Clipboard.Write) = (Rl.GetClipboardText_, Rl.SetClipboardText);
        (painter, speaker) = (new(), new());
    }

    /// <summary>The game fills the window unless that is wider than a phone: then it stands in the middle. Gives the free pixels at its left.</summary>
    static int Fit()
    {
        int width = Rl.GetRenderWidth(), height = Rl.GetRenderHeight(), used = Math.Min(width, height * Width / Height);
        Screen.Resize(used, height);
        return (width - used) / 2;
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
        int left = Fit();
        var mouse = Rl.GetMousePosition() * Rl.GetRenderWidth() / Math.Max(1, Rl.GetScreenWidth());
        input.Feed(new(mouse.X - left, Screen.Height - mouse.Y));
        Loop.Step(seconds);
        speaker.Follow();
        Pointer.Picture.Take();
        Rl.BeginDrawing();
        Rl.ClearBackground(new(Background.R, Background.G, Background.B, (byte)255));
        painter.Paint(Pointer.Picture, left, 0);
        if (shot is not null) WriteShot(left);
        Painted?.Invoke(Stopwatch.GetElapsedTime(start).TotalSeconds);
        Rl.EndDrawing();
    }

    unsafe void WriteShot(int left)
    {
        var image = Rl.LoadImageFromScreen();
        var texture = new Texture(Screen.Width, Screen.Height);
        for (int y = 0; y < Screen.Height; y++)
            new ReadOnlySpan<byte>((byte*)image.Data + (y * image.Width + left) * 4, Screen.Width * 4).CopyTo(texture.Pixels.AsSpan(y * Screen.Width * 4));
        Rl.UnloadImage(image);
        texture.Save(shot);
        shot = null;
    }
}
