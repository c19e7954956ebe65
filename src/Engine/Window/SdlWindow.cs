using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SDL;
using static SDL.SDL3;

namespace Yunfan.Engine;

/// <summary>A window of the system with an OpenGL context in it, ready for <see cref="Rlgl"/> to draw.</summary>
sealed unsafe class SdlWindow : IDisposable
{
    /// <summary>What the window's frame and the desktop's bars take of the screen's height.</summary>
    const int Bars = 90;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    SDL_Rect? textField;

    public SdlWindow(string title, int width, int height)
    {
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");
        // Without a display SDL would settle for a window that nobody sees.
        if (OperatingSystem.IsLinux()) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11,wayland");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw Failure();
        AskForOpenGL33();
        float scale = ScaleFor(height);
        window = SDL_CreateWindow(title, (int)(width * scale), (int)(height * scale),
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (window is null || (context = SDL_GL_CreateContext(window)) is null || !HasOpenGL33()) throw Failure();
        float least = MathF.Min(scale, .5f);      // a small screen of a large scale has no room for half
        SDL_SetWindowMinimumSize(window, (int)(width * least), (int)(height * least));
        SDL_GL_SetSwapInterval(1);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Rlgl.LoadExtensions((delegate* unmanaged<byte*, nint>)&FindGLFunction);
        Rlgl.GlInit(width, height);
        GpuInfo.Current = AskGpu();
    }

    static PlatformNotSupportedException Failure()
    {
        var failure = new PlatformNotSupportedException($"No window with OpenGL 3.3 can be opened here: is there a display? ({SDL_GetError()})");
        SDL_Quit();
        return failure;
    }

    static void AskForOpenGL33()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
    }

    /// <summary>Where Windows has no driver for the graphics card, SDL settles for a context of OpenGL 1.1.</summary>
    static bool HasOpenGL33()
    {
        const uint MajorVersion = 0x821B, MinorVersion = 0x821C;
        return (Number(MajorVersion), Number(MinorVersion)).CompareTo((3, 3)) >= 0;
    }

    static int Number(uint name)
    {
        int number = 0;
        ((delegate* unmanaged<uint, int*, void>)SDL_GL_GetProcAddress("glGetIntegerv"))(name, &number);
        return number;
    }

    [UnmanagedCallersOnly]
    static nint FindGLFunction(byte* name) => SDL_GL_GetProcAddress(name);

    static GpuInfo AskGpu()
    {
        const uint Vendor = 0x1F00, Renderer = 0x1F01, Version = 0x1F02, MaxDrawBuffers = 0x8824, VideoMemoryKB = 0x9047;
        int? memory = SDL_GL_ExtensionSupported("GL_NVX_gpu_memory_info") ? Number(VideoMemoryKB) >> 10 : null;
        return new(Text(Renderer), Text(Vendor), Text(Version), memory, Number(MaxDrawBuffers), SDL_GL_ExtensionSupported("GL_ARB_copy_image"));

        static string Text(uint name) => Marshal.PtrToStringUTF8(((delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString"))(name));
    }

    // As large as the screen's scale asks for, and as its height allows.
    static float ScaleFor(int height)
    {
        var display = SDL_GetPrimaryDisplay();
        float scale = MathF.Max(1, SDL_GetDisplayContentScale(display));
        SDL_Rect screen;
        return SDL_GetDisplayBounds(display, &screen) ? MathF.Min(scale, (screen.h - Bars * scale) / height) : scale;
    }

    public (int Width, int Height) Pixels
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return (width, height);
        }
    }

    /// <summary>Pixels for each of the points in which the system tells places.</summary>
    public float Density => SDL_GetWindowPixelDensity(window);

    /// <summary>Fills the whole screen, or becomes a window again.</summary>
    public void SwitchFullScreen() =>
        SDL_SetWindowFullscreen(window, !SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));

    public void SetIcon(Texture icon)
    {
        using var pixels = icon.Open();
        fixed (byte* first = pixels.Span)
        {
            var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PIXELFORMAT_RGBA32, (nint)first, icon.Width * 4);
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
    }

    /// <summary>Wakes the system's input method and puts its candidates beside the caret, given in points from the upper left.</summary>
    public void TypeAt(Vector2 top, float height)
    {
        var field = new SDL_Rect { x = (int)top.X, y = (int)top.Y, w = 1, h = (int)height };
        if (textField is { } told && (told.x, told.y, told.h) == (field.x, field.y, field.h)) return;
        SDL_SetTextInputArea(window, &field, 0);
        if (textField is null) SDL_StartTextInput(window);
        textField = field;
    }

    public void StopTyping()
    {
        if (textField is null) return;
        textField = null;
        SDL_StopTextInput(window);
    }

    /// <summary>Shows what was painted.</summary>
    public void Swap() => SDL_GL_SwapWindow(window);

    /// <summary>
    /// SDL itself ends with the process. When a console is closed on Windows, SDL_Quit would wait for the handler of that, and the handler waits
    /// for the last save.
    /// </summary>
    public void Dispose()
    {
        Rlgl.GlClose();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
    }
}
