using System.Globalization;
using System.Net;
using System.Net.Http.Headers;

namespace Yunfan.Game;

/// <summary>
/// One file on its way here. It grows in a temporary file named by its hash, goes on where an earlier try ended, and stays there until
/// the whole batch is put in place. The transfer runs beside the game; its end is taken in <see cref="Update"/>.
/// </summary>
public sealed class Download
{
    static readonly HttpClient client = new(new SocketsHttpHandler
    {
        AutomaticDecompression = DecompressionMethods.None,
        ConnectTimeout = TimeSpan.FromSeconds(10)
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    /// <summary>A connection that stays open and silent for so long has failed.</summary>
    internal static TimeSpan silence = TimeSpan.FromSeconds(30);

    CancellationTokenSource stop;
    Task transfer;
    long written;

    public int id;
    public string error, hash, url, name, savePath;
    public long len;
    public Action<Download> completed;

    /// <summary>Bytes that are here.</summary>
    public long position => Interlocked.Read(ref written);

    public bool running => transfer != null;
    public bool finished { get; private set; }
    public string tempPath => $"{Path.GetDirectoryName(savePath)}/{hash}";
    public float GetProgress() => len == 0 ? 1 : (float)position / len;

    /// <summary>Looks how much an earlier try has left.</summary>
    public void Measure() => written = File.Exists(tempPath) ? new FileInfo(tempPath).Length : 0;

    public void Start()
    {
        if (running) return;
        (error, finished) = (null, false);
        stop = new();
        Measure();
        transfer = Task.Run(() => Fetch(stop.Token));
    }

    public void Stop()
    {
        if (!running) return;
        stop.Cancel();
        try { transfer.Wait(); }
        catch (AggregateException) { }
        Update();
    }

    /// <summary>Once a frame: takes the end of the transfer.</summary>
    public void Update()
    {
        if (transfer is not { IsCompleted: true }) return;
        error = transfer.Exception?.InnerException?.Message ?? (transfer.IsCanceled ? "timeout" : null);
        (transfer, finished) = (null, true);
        if (error != null) return;
        var call = completed;
        completed = null;
        call?.Invoke(this);
    }

    async Task Fetch(CancellationToken cancel)
    {
        // A broken connection leaves what has come; only a whole file can be wrong.
        if (written < len) await Transfer(cancel).ConfigureAwait(false);
        Verify();
    }

    async Task Transfer(CancellationToken cancel)
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, url);
        if (written > 0) request.Headers.Range = new RangeHeaderValue(written, null);
        using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancel).WaitAsync(silence, cancel)
            .ConfigureAwait(false);
        response.EnsureSuccessStatusCode();
        await using var file = new FileStream(tempPath, FileMode.OpenOrCreate, FileAccess.Write);
        // A server that ignores the range sends the whole file again.
        if (response.StatusCode != HttpStatusCode.PartialContent) Interlocked.Exchange(ref written, 0);
        file.SetLength(written);
        file.Position = written;
        await using var body = await response.Content.ReadAsStreamAsync(cancel).ConfigureAwait(false);
        var buffer = new byte[1 << 16];
        Task<int> Read() => body.ReadAsync(buffer, cancel).AsTask().WaitAsync(silence, cancel);
        for (int n; written < len && (n = await Read().ConfigureAwait(false)) > 0; Interlocked.Add(ref written, n))
            await file.WriteAsync(buffer.AsMemory(0, n), cancel).ConfigureAwait(false);
        if (written < len) throw new IOException("unknown error: downloadedBytes < len");
    }

    void Verify()
    {
        if (!File.Exists(tempPath)) throw new IOException("文件不存在");
        string problem = null;
        using (var file = File.OpenRead(tempPath))
        {
            if (file.Length != len) problem = "下载文件长度异常:" + file.Length.ToString(CultureInfo.InvariantCulture);
            if (!hash.Equals(Versions.GetCRC32Hash(file), StringComparison.OrdinalIgnoreCase)) problem = "下载文件哈希异常:" + hash;
        }
        if (problem == null) return;
        File.Delete(tempPath);
        throw new IOException(problem);
    }

    public override string ToString() => $"{url}, size:{len}, hash:{hash}";
}
