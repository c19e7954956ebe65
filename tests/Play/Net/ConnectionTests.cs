using System.Net;
using System.Net.Sockets;

namespace Yunfan.Tests;

public sealed class ConnectionTests : PlayTest
{
    static NetManager net => NetManager.Instance;
    readonly List<string> news = [];

    public ConnectionTests()
    {
        game.Until(() => LoginSystem.Instance.pServerVerifyState == LoginSystem.E_ServerVerifyState.verifySuccess, "the login has done its part");
        EventManager.TriggerEvent(EventName.EVENT_CHANGE_ACCOUNT);
        net.Stop();
        net.openDelegate += () => news.Add($"open {net.GetNetStatus()}");
        net.errorDelegate += () => news.Add($"error {net.GetNetStatus()}");
        net.closeDelegate += () => news.Add($"close {net.GetNetStatus()}");
    }

    [Fact]
    public void A_request_waits_behind_its_page_until_the_reply_or_the_end_of_the_connection()
    {
        net.StartConn(game.Server.LoginAddress);
        game.Until(() => net.GetNetStatus() == NetStatus.NETSTATUS_CONNECTED, "connected");
        Assert.Equal(["open NETSTATUS_SOCKCONNECTING"], news);

        sm_virify_login reply = null;
        void Ask() => ProtocolHandler.GetInstance().SendMsg(GAME.G_CMVirifyLogin, new cm_virify_login { Puid = "anna" }, GAME.G_SMVirifyLogin, true,
            envelope => reply = sm_virify_login.Parser.ParseFrom(envelope.Data));
        Ask();
        Assert.True(IsOpen("LoadingUI"));
        game.Until(() => reply != null, "answered");
        Assert.Equal("anna", reply.Accname);
        Assert.False(IsOpen("LoadingUI"));

        // Also when the answer breaks the one who asked.
        game.Expect("cannot take it");
        ProtocolHandler.GetInstance().SendMsg(GAME.G_CMVirifyLogin, new cm_virify_login { Puid = "anna" }, GAME.G_SMVirifyLogin, true,
            _ => throw new InvalidOperationException("cannot take it"));
        game.Until(() => !IsOpen("LoadingUI"), "the page closes");

        Ask();
        net.Stop();
        Assert.False(IsOpen("LoadingUI"));
        Ask();      // goes nowhere
        Assert.False(IsOpen("LoadingUI"));
        net.StartConn("ws://127.0.0.1:1");
        game.Until(() => news.Count == 3, "told of the failure");
        Assert.Equal(["error NETSTATUS_ERROR", "close NETSTATUS_ERROR"], news[1..]);
        Assert.False(IsOpen("LoadingUI"));
    }

    [Fact]
    public void The_end_of_a_former_connection_is_no_news_but_that_of_the_current_one_is()
    {
        net.StartConn(game.Server.LoginAddress);
        game.Until(() => net.IsHasConnect(), "connected");
        net.Stop();
        net.StartConn(game.Server.GameAddress);
        net.Reconn();      // still connecting: a second socket takes over, and the first one's end means nothing
        game.Until(() => net.GetNetStatus() == NetStatus.NETSTATUS_CONNECTED, "connected again");
        game.Until(() => game.Server.ConnectionCount == 1, "the former sockets are closed");
        game.Pass(0.2f);
        Assert.Equal(["open NETSTATUS_SOCKCONNECTING", "open NETSTATUS_SOCKCONNECTING"], news);
        Assert.Equal(NetStatus.NETSTATUS_CONNECTED, net.GetNetStatus());

        game.Server.DropConnections();
        game.Until(() => news.Count > 2, "told of the broken connection");
        Assert.EndsWith("NETSTATUS_ERROR", news[2]);
    }

    [Fact]
    public void An_impatient_click_does_not_begin_the_login_s_connection_anew()
    {
        var login = LoginSystem.Instance;
        foreach (var click in (Action[])[login.CreateAuthConnect, () => login.CreateGameConnect(LoginModel.Instance.pSelectServerID)])
        {
            click();
            long first = net.GetWebSocketUUID();
            click();
            Assert.Equal(first, net.GetWebSocketUUID());
        }
    }

    [Fact]
    public void A_server_that_accepts_and_never_answers_has_failed()
    {
        var usual = GameSocket.OpeningTime;
        GameSocket.OpeningTime = TimeSpan.FromSeconds(.1);
        using var mute = new TcpListener(IPAddress.Loopback, 0);
        mute.Start();
        try
        {
            net.StartConn($"ws://{mute.LocalEndpoint}");
            game.Until(() => news.Count == 2, "told of the failure");
        }
        finally { GameSocket.OpeningTime = usual; }
        Assert.Equal(["error NETSTATUS_ERROR", "close NETSTATUS_ERROR"], news);
    }
}
