namespace Yunfan.Game;

/// <summary>A small file that is fetched into a path. Routines wait for it.</summary>
public sealed class WebFile(string url, string path, int largest = int.MaxValue) : IWait
{
    public Task Ended { get; } = Task.Run(async () =>
    {
        var bytes = await WebSource.Read(url, seconds: 15, largest).ConfigureAwait(false);
        await File.WriteAllBytesAsync(path, bytes).ConfigureAwait(false);
    });

    public bool Ready => Ended.IsCompleted;
    public string Error => Ended.Exception?.InnerException?.Message ?? (Ended.IsCanceled ? "timeout" : null);

    /// <summary>Anybody on the way could replace what comes over plain http, a list of hashes too: only this machine may serve content so.</summary>
    public static bool IsTrusted(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.IsLoopback);
}
