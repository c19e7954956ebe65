namespace Yunfan.Game;

/// <summary>A short text that is fetched over HTTP, or what a server answers to a report. Routines wait for it.</summary>
public sealed class WebText(string url, bool report = false) : IWait
{
    const int Largest = 1 << 20;
    static readonly HttpClient client = new() { Timeout = TimeSpan.FromSeconds(10), MaxResponseContentBufferSize = Largest };
    readonly Task<string> task = Background.Run(async () =>
    {
        using var request = new HttpRequestMessage(report ? HttpMethod.Post : HttpMethod.Get, url);
        using var response = await client.SendAsync(request);
        return await response.EnsureSuccessStatusCode().Content.ReadAsStringAsync();
    });

    public bool Ready => task.IsCompleted;
    public string Text => Error == null ? task.Result : "";
    public string Error => task.IsCanceled ? "timeout" : task.Exception?.InnerException?.Message;
}
