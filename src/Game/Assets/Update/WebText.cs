namespace Yunfan.Game;

/// <summary>A short text that is fetched over HTTP. Routines wait for it.</summary>
public sealed class WebText(string url) : IWait
{
    const int Largest = 1 << 20;
    static readonly HttpClient client = new() { Timeout = TimeSpan.FromSeconds(10), MaxResponseContentBufferSize = Largest };
    readonly Task<string> task = Task.Run(() => client.GetStringAsync(url));

    public bool Ready => task.IsCompleted;
    public string Text => Error == null ? task.Result : "";
    public string Error => task.IsCanceled ? "timeout" : task.Exception?.InnerException?.Message;
}
