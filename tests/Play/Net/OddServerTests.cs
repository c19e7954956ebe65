using System.Net;
using System.Net.WebSockets;
using Google.Protobuf;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.Logging;

namespace Yunfan.Tests;

public class OddServerTests
{
    [Fact]
    public async Task The_client_lives_through_a_server_that_talks_nonsense()
    {
        const int Messages = 100_000;
        await using var server = await Start(async socket =>
        {
            var random = new Random(6);
            var messages = new RandomMessages(random);
            for (int i = 0; i < Messages; i++)
            {
                byte[] nonsense = (i % 3) switch
                {
                    0 => messages.Bytes(random.Next(100)).ToByteArray(),
                    1 => [0x08, 0xEA, 0x07, 0x12, 0xFF, 0xFF, 0xFF, 0xFF, 0x07],
                    _ => new msg_rsp { Cmd = random.Next(3000, 60_000), Data = messages.Bytes(30) }.ToByteArray(),
                };
                await socket.SendAsync(nonsense, WebSocketMessageType.Binary, true, default);
            }
            var last = new msg_rsp { Cmd = (int)GAME.G_SMUserGetFreeName, Data = new sm_get_name { Name = "云帆" }.ToByteString() };
            await socket.SendAsync(last.ToByteArray(), WebSocketMessageType.Binary, true, default);
        });
        using var game = new GameRun();
        game.Until(() => LoginModel.Instance.GetSelectUrlVo() != null, "the game's own login is over");
        NetManager.Instance.Stop();
        game.Expect(nameof(InvalidProtocolBufferException));
        var names = new List<string>();
        NetManager.Instance.StartConn(server.Urls.First().Replace("http", "ws"));
        ProtocolHandler.GetInstance().RegisterListener(new Listener { Names = names });
        game.Until(() => names.Count > 0, "the one good message arrives");
        Assert.Equal("云帆", names[^1]);
        Assert.True(NetManager.Instance.IsHasConnect());
    }

    [Fact]
    public async Task A_server_that_says_goodbye_is_heard_although_the_client_once_left_another()
    {
        await using var server = await Start(socket => socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "night", default));
        using var game = new GameRun();
        var net = NetManager.Instance;
        game.Until(() => LoginModel.Instance.GetSelectUrlVo() != null, "the game's own login is over");
        net.StartConn(game.Server.LoginAddress);
        game.Until(() => net.IsHasConnect(), "connected");
        net.Stop();
        var seen = new List<NetStatus>();
        net.closeDelegate += () => seen.Add(net.GetNetStatus());
        net.StartConn(server.Urls.First().Replace("http", "ws"));
        game.Until(() => seen.Count > 0, "told of the end");
        Assert.Equal([NetStatus.NETSTATUS_CLOSED], seen);
    }

    class Listener : IMsgCallback
    {
        public List<string> Names;
        public void OnRecvMsg(GAME cmd_, IMessage data_) { }
        [PacketHandler(GAME.G_SMUserGetFreeName, typeof(sm_get_name))] public void OnName(sm_get_name message) => Names.Add(message.Name);
    }

    static async Task<WebApplication> Start(Func<WebSocket, Task> talk)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        var web = builder.Build();
        web.UseWebSockets();
        web.MapGet("/", async context =>
        {
            using var socket = await context.WebSockets.AcceptWebSocketAsync();
            await talk(socket);
            while ((await socket.ReceiveAsync(new byte[4096], default)).MessageType != WebSocketMessageType.Close) { }
        });
        await web.StartAsync();
        return web;
    }
}
