using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Yunfan.Tests;

/// <summary>Where no screen is attached, a display in memory takes its place while the tests run.</summary>
static partial class Display
{
    /// <summary>Whether a window can be opened here.</summary>
    public static bool Ready { get; } = Start();

    static bool Start()
    {
        if (!OperatingSystem.IsLinux()) return OperatingSystem.IsWindows();
        if (Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 }) return true;
        try
        {
            // It picks a free number by itself and tells it.
            var server = Process.Start(new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 1280x1400x24")
            { RedirectStandardOutput = true, RedirectStandardError = true });
            AppDomain.CurrentDomain.ProcessExit += (_, _) => server.Kill();
            return SetVariable("DISPLAY", ":" + server.StandardOutput.ReadLine());
        }
        catch (System.ComponentModel.Win32Exception) { return false; }
    }

    /// <summary>The libraries of window and sound read the environment by themselves, and .NET changes only a copy of it.</summary>
    internal static bool SetVariable(string name, string value) => setenv(name, value, 1) == 0;

    [LibraryImport("libc", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int setenv(string name, string value, int overwrite);
}
