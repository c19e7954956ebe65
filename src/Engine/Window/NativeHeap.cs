using System.Runtime.InteropServices;

namespace Yunfan.Engine;

/// <summary>
/// Without a GPU Mesa draws on the processor and takes some 50 MB for each frame. Linux's heap gives that back to the system
/// every time, and taking it again costs twenty times as much as the drawing: here it may keep it,
/// in two arenas and not in one for each thread. The same holds for the megabytes into which a texture is decoded.
/// </summary>
static partial class NativeHeap
{
    const int TrimThreshold = -1, Kept = 128 << 20, MapThreshold = -3, Largest = 32 << 20, MostArenas = -8;

    public static void KeepFreed()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            mallopt(TrimThreshold, Kept);
            mallopt(MapThreshold, Largest);
            mallopt(MostArenas, 2);
        }
        catch (EntryPointNotFoundException) { }   // another C library, another heap
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int setting, int value);
}
