using System.Net.WebSockets;
using Google.Protobuf;

namespace Yunfan.Tests;

/// <summary>Speaks to a local server over a real socket, without the game's client: one request, one look at what comes back.</summary>
public sealed class WireClient : IAsyncDisposable
{
    readonly ClientWebSocket socket = new();
    readonly byte[] buffer = new byte[1 << 20];
    long id;

    /// <summary>Everything received, in order.</summary>
    public readonly List<msg_rsp> Received = [];
    public ClientWebSocket Socket => socket;
    public sm_enter_game Me { get; private set; }

    public static async Task<WireClient> Connect(string address)
    {
        var client = new WireClient();
        await client.socket.ConnectAsync(new(address), default);
        return client;
    }

    /// <summary>As far as the login page.</summary>
    public static async Task<WireClient> LogIn(LocalServer server, string account)
    {
        var client = await Connect(server.LoginAddress);
        await client.Ask<sm_virify_login>(GAME.G_CMVirifyLogin, new cm_virify_login { Puid = account });
        return client;
    }

    /// <summary>The whole road into the game: verified at the login end, entered at the game's, with a new role if there is none.</summary>
    public static async Task<WireClient> Enter(LocalServer server, string account, string name = null, bool isGrown = true, int sid = 1)
    {
        server.Realm.GrowsNewPlayers = isGrown;
        await (await LogIn(server, account)).DisposeAsync();
        var client = await Connect(server.GameAddress);
        await client.Send(GAME.G_CMUserLogin, new cm_user_login { Puid = account, Sid = sid });
        var first = await client.Receive();
        if (first.Cmd == (int)GAME.G_SMUserGetFreeName)
        {
            name ??= sm_get_name.Parser.ParseFrom(first.Data).Name;
            await client.Send(GAME.G_CMCreatUser, new cm_creat_use { Name = name, Sex = 1 });
            first = await client.Until(GAME.G_SMEnterGameSucc);
        }
        client.Me = sm_enter_game.Parser.ParseFrom(first.Data);
        await client.Until(GAME.G_SMPlayerOnlineFinish);
        return client;
    }

    public Task Send(GAME command, IMessage message) =>
        Send(new msg_req { MsgId = ++id, Cmd = (int)command, Data = message.ToByteString() }.ToByteArray());

    public Task Send(byte[] bytes) => socket.SendAsync(bytes, WebSocketMessageType.Binary, true, default);

    public async Task<T> Ask<T>(GAME command, IMessage request) where T : IMessage<T>, new()
    {
        await Send(command, request);
        return new MessageParser<T>(() => new()).ParseFrom((await Until(command + 1)).Data);
    }

    /// <summary>Sends a request and says whether it got its reply: requests are answered in order, and another one follows it.</summary>
    public async Task<bool> IsTaken(GAME command, IMessage request)
    {
        int before = Received.Count;
        await Send(command, request);
        await Ask<sm_sync_time>(GAME.G_CMSyncServerTime, new cm_sync_time());
        return Received.Skip(before).Any(m => m.Cmd == (int)command + 1);
    }

    /// <summary>Sends a GM text and says whether the server took it.</summary>
    public Task<bool> Gm(string text) => IsTaken(GAME.G_CMGmCmd, new cm_gm_cmd { Cmd = text });

    public async Task<msg_rsp> Until(GAME command)
    {
        while (true)
            if (await Receive() is var message && message.Cmd == (int)command) return message;
    }

    public async Task<msg_rsp> Receive()
    {
        using var limit = new CancellationTokenSource(GameRun.Patience);
        int length = 0;
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(length), limit.Token);
            if (part.MessageType == WebSocketMessageType.Close) throw new WebSocketException("the server closed the connection");
            length += part.Count;
            if (!part.EndOfMessage) continue;
            Received.Add(msg_rsp.Parser.ParseFrom(buffer, 0, length));
            return Received[^1];
        }
    }

    /// <summary>The last message of a kind received so far, or none.</summary>
    public T Last<T>(GAME command) where T : class, IMessage<T>, new() =>
        Received.LastOrDefault(m => m.Cmd == (int)command) is { } message ? new MessageParser<T>(() => new()).ParseFrom(message.Data) : null;

    /// <summary>The player closes his game. Returns when the server has noticed: until then he seems to be there still.</summary>
    public void Leave(LocalServer server)
    {
        socket.Dispose();
        bool HasLeft() => server.Realm.Ask(realm => realm.Players[Me.CharId].Session == null);
        Assert.True(SpinWait.SpinUntil(HasLeft, GameRun.Patience), "the server does not notice that he is gone");
    }

    public ValueTask DisposeAsync()
    {
        socket.Dispose();
        return ValueTask.CompletedTask;
    }
}
