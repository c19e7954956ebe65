using System.Runtime.InteropServices;

namespace Yunfan.Engine;

/// <summary>
/// Without a GPU Mesa draws on the processor and takes some 50 MB for each frame. Linux's heap gives that back to the system
/// every time, and taking it again costs twenty times as much as the drawing: here it may keep it,
/// in two arenas and not in one for each thread. So it does with the memory of ordinary textures. The few large ones get theirs
/// from the system: in the heap they would leave holes that nothing else fills.
/// </summary>
static partial class NativeHeap
{
    const int TrimThreshold = -1, Kept = 128 << 20, MapThreshold = -3, LargestKept = 3 << 20, MostArenas = -8;

    public static void KeepFreed()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            mallopt(TrimThreshold, Kept);
            mallopt(MapThreshold, LargestKept);
            mallopt(MostArenas, 2);
        }
        catch (EntryPointNotFoundException) { }   // another C library, another heap
    }

    /// <summary>
    /// Has the system hand over memory for later, on another thread. The first touch of a page of memory costs far more than copying it, in a
    /// virtual machine a hundred times as much, and would else fall into the frame that uploads a texture.
    /// </summary>
    public static unsafe void Reserve(long bytes)
    {
        if (!OperatingSystem.IsLinux()) return;
        const int Block = 1 << 20;
        // Taken on this thread, so that they go back into its arena.
        nint[] blocks = [.. Enumerable.Range(0, (int)(bytes / Block)).Select(static _ => (nint)NativeMemory.Alloc(Block))];
        Task.Run(() =>
        {
            foreach (nint block in blocks)
            {
                NativeMemory.Clear((void*)block, Block);
                NativeMemory.Free((void*)block);
            }
        });
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int setting, int value);
}
