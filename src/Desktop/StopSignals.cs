using System.Runtime.InteropServices;

namespace Yunfan.Desktop;

/// <summary>Ctrl+C, a closed terminal and a machine that shuts down ask the program to end. Asked a second time, it ends at once.</summary>
sealed class StopSignals : IDisposable
{
    static readonly PosixSignal[] signals = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
    readonly PosixSignalRegistration[] registrations;
    volatile bool asked;

    public StopSignals(Action stop) => registrations = Array.ConvertAll(signals, signal => PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = !asked;
        asked = true;
        stop();
    }));

    public void Dispose()
    {
        foreach (var registration in registrations) registration.Dispose();
    }
}
