using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Yunfan.Engine;

/// <summary>
/// Files that must outlast a failing disk and a power cut. The client's settings and the server's saved game both need this, and neither
/// project knows the other: the server compiles this file, too.
/// </summary>
static class DiskFile
{
    /// <summary>Returns when the disk has all of it.</summary>
    /// <exception cref="IOException">It has not.</exception>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        using var file = File.OpenHandle(path, FileMode.Create, FileAccess.Write);
        RandomAccess.Write(file, content, 0);
        Flush(file);
    }

    /// <summary>Brings a file's new name to the disk after a move, which may otherwise be undone by a power cut half a minute later.</summary>
    public static void FlushName(string path)
    {
        using var file = File.OpenHandle(path, access: FileAccess.Write);
        Flush(file);
    }

    static void Flush(SafeFileHandle file)
    {
        // On Linux and macOS the runtime's own flush keeps silent about a disk that fails.
        if (!OperatingSystem.IsWindows() && fsync(file) != 0) throw new IOException(Marshal.GetLastPInvokeErrorMessage());
        RandomAccess.FlushToDisk(file);
    }

    [DllImport("libc", SetLastError = true)]
    static extern int fsync(SafeFileHandle file);
}
