using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Yunfan.Engine;

/// <summary>The few calls of OpenGL that raylib does not offer. They need an open window.</summary>
static unsafe class Gl
{
    const int Texture2D = 0x0DE1, Rgba = 0x1908, Rgba8 = 0x8058, UnsignedByte = 0x1401, Renderer = 0x1F01;

    /// <summary>Whether Mesa draws on the processor, and so keeps all textures in the program's own memory.</summary>
    public static bool DrawsInSoftware =>
        Marshal.PtrToStringUTF8(((delegate* unmanaged<int, nint>)SDL_GL_GetProcAddress("glGetString"))(Renderer))?.StartsWith("llvmpipe") == true;

    /// <summary>A texture without pixels yet.</summary>
    public static uint NewTexture()
    {
        uint name;
        ((delegate* unmanaged<int, uint*, void>)SDL_GL_GetProcAddress("glGenTextures"))(1, &name);
        return name;
    }

    /// <summary>Gives the bound texture the pixels of one of its levels.</summary>
    public static void SetLevel(int level, int width, int height, uint* pixels) =>
        ((delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)SDL_GL_GetProcAddress("glTexImage2D"))(
            Texture2D, level, Rgba8, width, height, 0, Rgba, UnsignedByte, pixels);
}
