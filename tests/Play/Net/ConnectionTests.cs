using ProtocPacket;
using Yunfan.Game;
using Yunfan.Server;

namespace Yunfan.Tests;

[Collection("Client")]
public sealed class ConnectionTests : IDisposable
{
    readonly LocalServer server = new(new() { Port = 0, Seed = 1, Log = _ => { } });
    readonly NetManager net = NetManager.Instance;
    readonly List<string> news = [];

    public ConnectionTests()
    {
        net.Stop();
        net.openDelegate += OnOpen;
        net.errorDelegate += OnError;
        net.closeDelegate += OnClose;
    }

    public void Dispose()
    {
        net.openDelegate -= OnOpen;
        net.errorDelegate -= OnError;
        net.closeDelegate -= OnClose;
        net.Stop();
        server.Dispose();
    }

    void OnOpen() => news.Add($"open {net.GetNetStatus()}");
    void OnError() => news.Add($"error {net.GetNetStatus()}");
    void OnClose() => news.Add($"close {net.GetNetStatus()}");

    [Fact]
    public void A_request_waits_behind_its_page_until_the_reply_or_the_end_of_the_connection()
    {
        net.StartConn(server.LoginAddress);
        Frames.Until(() => net.GetNetStatus() == NetStatus.NETSTATUS_CONNECTED);
        Assert.Equal(["open NETSTATUS_SOCKCONNECTING"], news);

        sm_virify_login reply = null;
        void Ask() => ProtocolHandler.GetInstance().SendMsg(GAME.G_CMVirifyLogin, new cm_virify_login { Puid = "anna" }, GAME.G_SMVirifyLogin, true,
            envelope => reply = sm_virify_login.Parser.ParseFrom(envelope.Data));
        Ask();
        Frames.Until(() => reply != null);
        Assert.Equal("anna", reply.Accname);

        Ask();
        net.Stop();
        Ask();      // goes nowhere, and the next lost connection frees the screen again
        net.StartConn("ws://127.0.0.1:1");
        Frames.Until(() => news.Count == 3);
        Assert.Equal(["error NETSTATUS_ERROR", "close NETSTATUS_ERROR"], news[1..]);
    }

    [Fact]
    public void The_end_of_a_former_connection_is_no_news_but_that_of_the_current_one_is()
    {
        net.StartConn(server.LoginAddress);
        Frames.Until(() => net.IsHasConnect());
        net.Stop();
        net.StartConn(server.GameAddress);
        net.Reconn();      // still connecting: a second socket takes over, and the first one's end means nothing
        Frames.Until(() => net.GetNetStatus() == NetStatus.NETSTATUS_CONNECTED);
        Frames.Until(() => server.ConnectionCount == 1, "the former sockets are closed");
        Frames.Pass(0.2f);
        Assert.Equal(["open NETSTATUS_SOCKCONNECTING", "open NETSTATUS_SOCKCONNECTING"], news);
        Assert.Equal(NetStatus.NETSTATUS_CONNECTED, net.GetNetStatus());

        server.DropConnections();
        Frames.Until(() => news.Count > 2);
        Assert.EndsWith("NETSTATUS_ERROR", news[2]);
    }
}
