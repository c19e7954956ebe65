using System.Net;

namespace Yunfan.Tests;

/// <summary>Serves a folder of updates, notes what is asked for, and misbehaves on demand.</summary>
sealed class UpdateServer : IDisposable
{
    readonly string folder;
    HttpListener listener;

    public string Address { get; private set; }

    /// <summary>"release/ver", or "181/big.bundle from 4096".</summary>
    public List<string> Requests { get; } = [];

    /// <summary>How often a file of this name still fails, and in what way.</summary>
    public Dictionary<string, (int Times, Fault Fault)> Faults { get; } = [];

    public enum Fault { Error500, CutInHalf, WrongByte, Silence }

    public UpdateServer(string folder)
    {
        this.folder = folder;
        Start();
    }

    public void Start()
    {
        var started = listener = LocalWeb.Listen(out string address, Address == null ? null : new Uri(Address).Port);
        Address = address;
        _ = Task.Run(async () =>
        {
            try
            {
                while (true) Answer(await started.GetContextAsync());
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException) { }
        });
    }

    public void Stop() => listener.Stop();
    public void Dispose() => listener.Close();

    void Answer(HttpListenerContext context)
    {
        var (request, response) = (context.Request, context.Response);
        var path = request.Url!.AbsolutePath.TrimStart('/');
        long from = request.Headers["Range"] is { } range ? long.Parse(range.Replace("bytes=", "").TrimEnd('-')) : 0;
        lock (Requests) Requests.Add(path[(path.IndexOf("Linux/", StringComparison.Ordinal) + 6)..] + (from > 0 ? $" from {from}" : ""));
        var file = Path.Combine(folder, path);
        try
        {
            Fault? fault = null;
            if (Faults.TryGetValue(Path.GetFileName(path), out var left) && left.Times > 0)
            {
                Faults[Path.GetFileName(path)] = (left.Times - 1, left.Fault);
                fault = left.Fault;
            }
            if (!File.Exists(file) || fault == Fault.Error500)
            {
                response.StatusCode = fault == Fault.Error500 ? 500 : 404;
                response.Close();
                return;
            }
            var bytes = File.ReadAllBytes(file)[(int)from..];
            if (from > 0) response.StatusCode = 206;
            if (fault == Fault.WrongByte) bytes[^1] ^= 1;
            response.ContentLength64 = bytes.Length;
            if (fault is Fault.CutInHalf or Fault.Silence)
            {
                response.OutputStream.Write(bytes, 0, bytes.Length / 2);
                response.OutputStream.Flush();
                if (fault == Fault.CutInHalf) response.Abort();
                return;
            }
            response.OutputStream.Write(bytes);
            response.Close();
        }
        catch (Exception e) when (e is HttpListenerException or IOException or ObjectDisposedException or InvalidOperationException) { }
    }

    /// <summary>How often a file was asked for, from its beginning or from where an earlier try had ended.</summary>
    public int CountRequests(string file)
    {
        lock (Requests) return Requests.Count(request => request.StartsWith(file, StringComparison.Ordinal));
    }

    public string TakeRequests()
    {
        lock (Requests)
        {
            var all = string.Join(", ", Requests.Order());
            Requests.Clear();
            return all;
        }
    }
}
