using System.Net;
using System.Net.WebSockets;
using System.Threading.Channels;

namespace Yunfan.Game;

/// <summary>
/// One WebSocket, from its opening to its one end: closed in good order, or failed. What it has to say is heard on the main
/// thread, at the beginning of a frame and in the order in which it happened.
/// </summary>
public sealed class GameSocket(string url)
{
    const int MaxMessage = 16 << 20;
    static readonly TimeSpan farewellTime = TimeSpan.FromSeconds(2);

    /// <summary>A server that accepts the connection and does not answer the opening for so long has failed.</summary>
    internal static TimeSpan OpeningTime = TimeSpan.FromSeconds(10);

    static long lastUUID;

    readonly ClientWebSocket socket = new();
    readonly CancellationTokenSource cut = new();
    readonly Channel<byte[]> unsent = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    volatile bool isLeaving;
    volatile string handshake;
    Task running;
    volatile int sent, arrived;

    public long pUUID { get; } = Interlocked.Increment(ref lastUUID);

    public event Action<GameSocket> Opened;
    public event Action<GameSocket, byte[]> Received;
    public event Action<GameSocket, string> Closed;
    /// <summary>With the HTTP status when the server answered the opening, but not as a WebSocket; else 0.</summary>
    public event Action<GameSocket, string, int> Failed;

    public bool IsOpen { get; private set; }
    public bool HasEnded { get; private set; }

    /// <summary>The latest measured way to the server and back, in milliseconds.</summary>
    public int Latency { get; internal set; }

    /// <summary>How many messages were sent, and how many have arrived or wait for the next frame.</summary>
    internal (int Sent, int Arrived) Traffic => (sent, arrived);

    /// <summary>The server's answer to the opening, by which a test finds the other end. Null while the socket opens or closes.</summary>
    internal string Handshake => isLeaving ? null : handshake;

    /// <summary>All has been said, its end too, though the main thread may hear of it only in its next frame.</summary>
    internal bool IsOver => running.IsCompleted;

    internal string Url => url;

    public void Open(TimeSpan pingInterval)
    {
        socket.Options.KeepAliveInterval = pingInterval;
        if (pingInterval > TimeSpan.Zero) socket.Options.KeepAliveTimeout = pingInterval * 2;      // a dead peer would otherwise never be noticed
        socket.Options.CollectHttpResponseDetails = true;
        running = Task.Run(Run);
    }

    public void Send(byte[] message)
    {
        sent++;
        unsent.Writer.TryWrite(message);
    }

    /// <summary>Says goodbye after what is still to be sent. The end is reported as closed, however the server takes it.</summary>
    public void Close()
    {
        if (isLeaving || HasEnded) return;
        isLeaving = true;
        IsOpen = false;
        unsent.Writer.TryComplete();
        cut.CancelAfter(farewellTime);
    }

    async Task Run()
    {
        try
        {
            using (var opening = CancellationTokenSource.CreateLinkedTokenSource(cut.Token))
            {
                opening.CancelAfter(OpeningTime);
                await socket.ConnectAsync(new(url), opening.Token);
            }
            if (!isLeaving) Tell(() =>
            {
                if (isLeaving) return;
                IsOpen = true;
                Opened?.Invoke(this);
            });
            handshake = socket.HttpResponseHeaders["Sec-WebSocket-Accept"].First();
            var sending = SendAll();
            await ReceiveAll();
            unsent.Writer.TryComplete();
            await sending;
            End(() => Closed?.Invoke(this, socket.CloseStatusDescription ?? ""));
        }
        catch (Exception e)
        {
            var status = socket.HttpStatusCode is 0 or HttpStatusCode.SwitchingProtocols ? 0 : (int)socket.HttpStatusCode;
            End(() =>
            {
                if (isLeaving) Closed?.Invoke(this, "");
                else Failed?.Invoke(this, e.Message, status);
            });
        }
        finally
        {
            unsent.Writer.TryComplete();
            socket.Dispose();
        }
    }

    async Task SendAll()
    {
        await foreach (var message in unsent.Reader.ReadAllAsync())
            await socket.SendAsync(message, WebSocketMessageType.Binary, true, cut.Token);
        if (socket.State is WebSocketState.Open or WebSocketState.CloseReceived)
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", cut.Token);
    }

    async Task ReceiveAll()
    {
        var buffer = new byte[16 << 10];
        int length = 0;
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(length), cut.Token);
            if (part.MessageType == WebSocketMessageType.Close) return;
            length += part.Count;
            if (!part.EndOfMessage)
            {
                if (length < buffer.Length) continue;
                if (length >= MaxMessage) throw new WebSocketException($"a message above {MaxMessage} bytes");
                Array.Resize(ref buffer, buffer.Length * 2);
                continue;
            }
            var message = buffer.AsSpan(0, length).ToArray();
            length = 0;
            Tell(() => Received?.Invoke(this, message));
            arrived++;
        }
    }

    void End(Action report) => Tell(() =>
    {
        (IsOpen, HasEnded) = (false, true);
        report();
    });

    static void Tell(Action news) => MainThread.Post(news);
}
