using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Yunfan.Desktop;

/// <summary>Ctrl+C, a closed terminal and a machine that shuts down ask the program to end. Asked again after a second, it ends at once.</summary>
sealed class StopSignals : IDisposable
{
    static readonly PosixSignal[] signals = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
    static readonly TimeSpan oneRequest = TimeSpan.FromSeconds(1);
    readonly PosixSignalRegistration[] registrations;
    readonly Stopwatch sinceAsked = new();
    readonly ManualResetEventSlim ended = new();

    public StopSignals(Action stop) => registrations = Array.ConvertAll(signals, signal => PosixSignalRegistration.Create(signal, context =>
    {
        // A closed terminal sends its signal twice: by the shell, and by the system when the shell ends.
        context.Cancel = sinceAsked.Elapsed < oneRequest;
        sinceAsked.Start();
        stop();
        // Windows ends a program whose console is closed as soon as this returns, and the last save is still to come.
        if (OperatingSystem.IsWindows() && signal != PosixSignal.SIGINT) ended.Wait();
    }));

    /// <summary>Called when all is saved.</summary>
    public void Dispose()
    {
        ended.Set();
        foreach (var registration in registrations) registration.Dispose();
    }
}
