using System.Net.WebSockets;
using Google.Protobuf;

namespace Yunfan.Server;

/// <summary>A client's WebSocket. Requests are read and parsed here, and answered in the realm in their order.</summary>
sealed class Connection(WebSocket socket, bool isGame, Realm realm) : IConnection
{
    const int MaxMessage = 128 * 1024, MaxWaiting = 64, MaxUnsentBytes = 8 << 20, MaxComplaints = 5;
    static readonly TimeSpan leaveTime = TimeSpan.FromSeconds(5);
    readonly SemaphoreSlim room = new(MaxWaiting);
    readonly Queue<byte[]> unsent = [];
    bool isSending;
    int complaints, unsentBytes;
    volatile int handled, sent;

    /// <summary>The client's last request that was taken up. Every message names it: what is still unanswered then was asked later.</summary>
    long taken;

    public bool IsGame => isGame;
    public (int Handled, int Sent) Traffic => (handled, sent);
    public bool IsOpen => socket.State == WebSocketState.Open;

    public async Task Run()
    {
        var session = new Session(realm, this);
        realm.Post(() => realm.Opened(session));
        var buffer = new byte[4096];
        try
        {
            while (true)
            {
                var (length, type) = await Receive();
                if (type == WebSocketMessageType.Close) break;
                if (length < 0) Complain($"a message above {MaxMessage} bytes");
                else await Read(session, buffer.AsMemory(0, length));
            }
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default);
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or IOException or ObjectDisposedException)
        {
            // The client is gone; it comes back on a new connection if it wants to.
        }
        finally
        {
            realm.Post(() => realm.Closed(session));
        }

        async ValueTask<(int Length, WebSocketMessageType Type)> Receive()
        {
            int length = 0;
            bool isTooLong = false;
            while (true)
            {
                var part = await socket.ReceiveAsync(buffer.AsMemory(length), default);
                length += part.Count;
                if (part.EndOfMessage || part.MessageType == WebSocketMessageType.Close) return (isTooLong ? -1 : length, part.MessageType);
                if (length < buffer.Length) continue;
                if (buffer.Length < MaxMessage) Array.Resize(ref buffer, buffer.Length * 2);
                else (length, isTooLong) = (0, true);      // read the rest away
            }
        }
    }

    async ValueTask Read(Session session, ReadOnlyMemory<byte> bytes)
    {
        msg_req envelope;
        GAME id;
        Handlers.Command command;
        IMessage request;
        try
        {
            envelope = msg_req.Parser.ParseFrom(bytes.Span);
            id = (GAME)envelope.Cmd;
            command = Handlers.Commands.GetValueOrDefault(id);
            request = command?.Parser.ParseFrom(envelope.Data);
        }
        catch (InvalidProtocolBufferException e)
        {
            Complain(e.Message);
            return;
        }
        await room.WaitAsync();
        realm.Post(() =>
        {
            room.Release();
            taken = envelope.MsgId;
            realm.Handle(session, id, command, request);
            // That he is back does not say that all before it has come.
            if (id != GAME.G_CMLoginReconnection) session.Player?.LastRequest = (taken, realm.Clock.Today);
            handled++;
        });
    }

    void Complain(string what)
    {
        if (complaints++ < MaxComplaints) realm.Log($"ignored what a client sent: {what}");
    }

    public void Send(msg_rsp envelope)
    {
        lock (unsent)
        {
            if (unsentBytes >= MaxUnsentBytes)      // it does not read any more
            {
                socket.Abort();
                return;
            }
            envelope.Taken = taken;
            var bytes = envelope.ToByteArray();
            unsent.Enqueue(bytes);
            unsentBytes += bytes.Length;
            sent++;
            if (isSending) return;
            isSending = true;
        }
        _ = SendAll();
    }

    async Task SendAll()
    {
        try
        {
            while (true)
            {
                byte[] next;
                lock (unsent)
                {
                    if (!unsent.TryDequeue(out next))
                    {
                        isSending = false;
                        return;
                    }
                    unsentBytes -= next.Length;
                }
                await socket.SendAsync(next, WebSocketMessageType.Binary, true, default);
            }
        }
        catch (Exception e) when (e is WebSocketException or OperationCanceledException or IOException or InvalidOperationException)
        {
            socket.Abort();      // the reading side notices and ends the session; what is unsent is lost with it
        }
    }

    /// <summary>Where the clock is moved by hand, nobody is cut off for a slow machine.</summary>
    public void CloseSoon()
    {
        if (!realm.Clock.Stands) _ = Task.Delay(leaveTime).ContinueWith(_ => Abort());
    }

    public void Abort()
    {
        try { socket.Abort(); }
        catch (ObjectDisposedException) { }
    }
}
