using System.Diagnostics;
using System.Net;
using System.Net.WebSockets;
using Google.Protobuf;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.Logging;
using ProtocPacket;
using Yunfan.Server;

namespace Yunfan.Bench;

/// <summary>Requests and replies per second through the local server, beside a bare WebSocket echo on the same machine and run.</summary>
static class WireBench
{
    static readonly TimeSpan warmUp = TimeSpan.FromSeconds(1), measured = TimeSpan.FromSeconds(3);
    static readonly byte[] request = Envelope(GAME.G_CMSyncServerTime, new cm_sync_time { Servertime = 1_700_000_000_000 });

    public static void Run() => Compare().GetAwaiter().GetResult();

    static async Task Compare()
    {
        await using var echo = await StartEcho();
        using var server = new LocalServer(new() { Port = 0, Seed = 1, Log = _ => { } });
        foreach (int clients in new[] { 1, 200 })
        {
            double bare = 0, ours = 0;
            for (int round = 0; round < 3; round++)      // in turns, and the best of each: the machine has other work too
            {
                bare = Math.Max(bare, await Measure(clients, _ => Connect(echo.Urls.First().Replace("http", "ws"))));
                ours = Math.Max(ours, await Measure(clients, i => Enter(server, $"b{i}")));
            }
            Console.WriteLine($"{clients,4} client(s): {ours,9:N0} round trips/s, bare echo {bare,9:N0}, ratio {ours / bare:F2}");
        }
    }

    static async Task<double> Measure(int clients, Func<int, Task<ClientWebSocket>> connect)
    {
        var sockets = await Task.WhenAll(Enumerable.Range(0, clients).Select(connect));
        long count = 0;
        var watch = Stopwatch.StartNew();
        await Task.WhenAll(sockets.Select(socket => Task.Run(async () =>
        {
            var buffer = new byte[4096];
            while (watch.Elapsed < warmUp + measured)
            {
                await socket.SendAsync(request.AsMemory(), WebSocketMessageType.Binary, true, default);
                while (!(await socket.ReceiveAsync(buffer.AsMemory(), default)).EndOfMessage) { }
                if (watch.Elapsed > warmUp) Interlocked.Increment(ref count);
            }
        })));
        foreach (var socket in sockets) socket.Dispose();
        return count / measured.TotalSeconds;
    }

    static async Task<ClientWebSocket> Connect(string address)
    {
        var socket = new ClientWebSocket();
        await socket.ConnectAsync(new(address), default);
        return socket;
    }

    static async Task<ClientWebSocket> Enter(LocalServer server, string account)
    {
        using (var login = await Connect(server.LoginAddress))
        {
            await Send(login, GAME.G_CMVirifyLogin, new cm_virify_login { Puid = account });
            await Until(login, GAME.G_SMVirifyLogin);
        }
        var socket = await Connect(server.GameAddress);
        await Send(socket, GAME.G_CMUserLogin, new cm_user_login { Puid = account, Sid = 1 });
        var first = await Until(socket, GAME.G_SMUserGetFreeName, GAME.G_SMEnterGameSucc);
        if (first.Cmd == (int)GAME.G_SMUserGetFreeName)
            await Send(socket, GAME.G_CMCreatUser, new cm_creat_use { Name = account, Sex = 1 });
        await Until(socket, GAME.G_SMPlayerOnlineFinish);
        return socket;
    }

    static async Task<msg_rsp> Until(ClientWebSocket socket, params GAME[] commands)
    {
        var buffer = new byte[64 << 10];
        while (true)
        {
            int length = 0;
            while (true)
            {
                var part = await socket.ReceiveAsync(buffer.AsMemory(length), default);
                length += part.Count;
                if (part.EndOfMessage) break;
            }
            if (msg_rsp.Parser.ParseFrom(buffer, 0, length) is var message && commands.Contains((GAME)message.Cmd)) return message;
        }
    }

    static Task Send(ClientWebSocket socket, GAME command, IMessage message) =>
        socket.SendAsync(Envelope(command, message), WebSocketMessageType.Binary, true, default);

    static byte[] Envelope(GAME command, IMessage message) =>
        new msg_req { MsgId = 1, Cmd = (int)command, Data = message.ToByteString() }.ToByteArray();

    static async Task<WebApplication> StartEcho()
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        var web = builder.Build();
        web.UseWebSockets();
        web.MapGet("/", async context =>
        {
            using var socket = await context.WebSockets.AcceptWebSocketAsync();
            var buffer = new byte[4096];
            try
            {
                while (await socket.ReceiveAsync(buffer.AsMemory(), default) is { MessageType: not WebSocketMessageType.Close } part)
                    await socket.SendAsync(buffer.AsMemory(0, part.Count), part.MessageType, part.EndOfMessage, default);
            }
            catch (WebSocketException) { }
        });
        await web.StartAsync();
        return web;
    }
}
