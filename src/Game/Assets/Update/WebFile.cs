namespace Yunfan.Game;

/// <summary>A small file that is fetched into a path. Routines wait for it.</summary>
public sealed class WebFile : IWait
{
    static readonly HttpClient client = new() { Timeout = TimeSpan.FromSeconds(15) };
    readonly Task task;

    public WebFile(string url, string path) => task = Task.Run(async () =>
    {
        var bytes = await client.GetByteArrayAsync(url).ConfigureAwait(false);
        await File.WriteAllBytesAsync(path, bytes).ConfigureAwait(false);
    });

    public bool Ready => task.IsCompleted;
    public string Error => task.Exception?.InnerException?.Message ?? (task.IsCanceled ? "timeout" : null);
}
