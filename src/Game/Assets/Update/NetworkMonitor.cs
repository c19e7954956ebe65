using System.Net.NetworkInformation;

namespace Yunfan.Game;

/// <summary>Looks twice a second whether there is a network, and tells when that changes.</summary>
public sealed class NetworkMonitor : Component
{
    const float sampleTime = .5f;
    double lastSample;
    bool last;

    public Action<bool> listener;

    /// <summary>The server of this machine can be reached without any network.</summary>
    public static Func<bool> IsReachable = () => Uri.TryCreate(GlobalConfig.HotUpdateUrl, UriKind.Absolute, out var server) && server.IsLoopback
        || NetworkInterface.GetIsNetworkAvailable();

    protected override void OnActivated() => last = IsReachable();

    protected override void OnFrame()
    {
        if (Clock.RealNow - lastSample < sampleTime) return;
        lastSample = Clock.RealNow;
        bool now = IsReachable();
        if (now == last) return;
        last = now;
        listener?.Invoke(now);
    }
}
