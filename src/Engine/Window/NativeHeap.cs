using System.Runtime.InteropServices;

namespace Yunfan.Engine;

/// <summary>
/// Without a GPU Mesa draws on the processor, keeps all textures in the program's heap, and takes some 50 MB more for each frame. The first touch
/// of a page of memory costs far more than copying it, in a virtual machine a hundred times as much. So Linux's heap is told to keep what is
/// freed, in two arenas and not in one for each thread, and it grows ahead of need.
/// </summary>
static unsafe partial class NativeHeap
{
    const int TrimThreshold = -1, Kept = 256 << 20, MapThreshold = -3, LargestKept = 3 << 20, MostArenas = -8;

    /// <summary>A block holds a usual page of an atlas, and so many hold the textures of one page of the game.</summary>
    const int Block = 1000 << 10, Blocks = 24;

    /// <summary>The last block that was touched: the heap grows upwards.</summary>
    static nint touched;
    static Task touching = Task.CompletedTask;

    /// <summary>Blocks that are being touched are not free yet: asking for room now would add as many again.</summary>
    public static bool IsGrowing => !touching.IsCompleted;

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

    /// <summary>Sees to it that the next textures find free blocks. Those that the heap has to add are touched on another thread.</summary>
    public static void KeepRoom()
    {
        if (!OperatingSystem.IsLinux()) return;
        // Taken on this thread, so that they go back into its arena.
        nint[] blocks = [.. Enumerable.Range(0, Blocks).Select(static _ => (nint)NativeMemory.Alloc(Block))];
        nint[] fresh = [.. blocks.Where(static block => block > touched)];
        foreach (nint block in blocks.Except(fresh)) NativeMemory.Free((void*)block);
        if (fresh.Length == 0) return;
        touched = fresh.Max();
        touching = Task.Run(() =>
        {
            foreach (nint block in fresh)
            {
                NativeMemory.Clear((void*)block, Block);
                NativeMemory.Free((void*)block);
            }
        });
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int setting, int value);
}
