using System.Net;
using System.Net.Sockets;

namespace Yunfan.Tests;

/// <summary>What a player goes through when the connection breaks in the middle of the game.</summary>
public sealed class ReconnectTests : PlayTest
{
    readonly List<string> sent = [];

    static bool IsReconnecting => UIManager.Instance.isOpenPage(nameof(ReConnectUI));
    static ReConnectUI Page => UIManager.Instance.GetUIPage<ReConnectUI>();
    static bool IsConnected => NetManager.Instance.GetNetStatus() == NetStatus.NETSTATUS_CONNECTED;

    public ReconnectTests()
    {
        ZOLogger.Sink += (_, line) =>
        {
            if (line.Contains("1005 ( G_CMLoginReconnection )")) sent.Add(line);
        };
        game.EnterCity();
    }

    /// <summary>The next of the attempts, which are three seconds apart, once the one before it has failed.</summary>
    void Tick()
    {
        game.Until(() => NetManager.Instance.GetNetStatus() == NetStatus.NETSTATUS_ERROR, "the attempt fails", timeStands: true);
        game.Step(3);
    }

    [Fact]
    public void The_player_plays_on_after_a_broken_connection_and_after_a_restart_of_the_server()
    {
        long ServerTime() => game.Server.Realm.Clock.Now / 1000;
        game.Until(() => Math.Abs(GlobalModel.Instance.CurrentTimeSec - ServerTime()) < 60, "the server's clock arrives");

        game.Server.DropConnections();
        game.Until(() => IsReconnecting, "the reconnect page opens");
        game.Until(() => !IsReconnecting, "it closes again");
        Assert.True(IsConnected);
        Assert.Single(sent);

        long start = GlobalModel.Instance.StartServerTime;
        int port = game.Server.Port;
        game.StopServer();
        game.Until(() => IsReconnecting, "the page opens for the restart");
        Tick();
        Tick();
        Assert.Contains("第1轮", Page.view.Text_Tip.Text);
        game.StartServer(port);
        game.Pass(3);
        game.Until(() => !IsReconnecting, "the restarted server takes the player back");
        Assert.Equal(2, sent.Count);
        Assert.NotEqual(start, GlobalModel.Instance.StartServerTime);
        Assert.Equal(EGameState.MainCity, GameStageManager.GameState);

        sm_get_name answer = null;
        ProtocolHandler.GetInstance().SendMsg(GAME.G_CMSyncServerTime, new cm_sync_time(), GAME.G_SMSyncServerTime, false, _ => answer = new());
        game.Until(() => answer != null, "requests are answered on the new connection");
    }

    /// <summary>One that has fallen silent takes presses for seconds before anybody notices.</summary>
    [Fact]
    public void What_a_broken_connection_has_swallowed_is_done_when_it_is_back_and_only_once()
    {
        const int Timber = 511;
        game.Do("gm item plenty\nsleep .5");
        int item = MarketProxy.Instance.GetMarketItemBuyInfoVo(Timber).tableData.awardIdList[0];
        long before = Owned(item);
        MarketSystem.Instance.SendMarketBuyClientItem(Timber, 1);
        game.Step();
        long one = Owned(item) - before;

        game.Server.DropConnections();
        UIManager.Instance.OpenPage(nameof(FriendFindUI));
        for (int tap = 0; tap < 2; tap++) MarketSystem.Instance.SendMarketBuyClientItem(Timber, 1);
        game.Until(() => IsReconnecting, "the reconnect page opens");
        game.LoseAnswers(() => game.Until(static () => IsConnected, "it is back, and breaks again before the player is"));
        game.Do("gone ReConnectUI 60\nwait FriendFindUI/scrollWin/0");
        Assert.Equal((before + 2 * one, before + 2 * one), (Owned(item), ShownCount(item)));
    }

    [Fact]
    public void Of_choices_that_a_broken_connection_has_swallowed_the_last_one_holds_and_he_can_do_nothing_until_then()
    {
        int hero = PersonModel.Instance.personInfoDic.Keys.First();
        game.Server.DropConnections();
        foreach (bool locks in new[] { true, false, true }) PersonSystem.Instance.SendLockPerson(hero, locks);
        game.Until(() => IsReconnecting, "the reconnect page opens");

        var hear = NetManager.Instance.recvDelegate;
        Queue<byte[]> late = [];
        NetManager.Instance.recvDelegate = late.Enqueue;
        game.Until(() => late.Count > 1, "he is taken back, and told what is new");
        NetManager.Instance.recvDelegate = hear;
        while (late.TryDequeue(out var news)) hear(news);
        Assert.Equal((false, true), (IsReconnecting, IsOpen(nameof(LoadingUI))));
        game.Until(() => !IsOpen(nameof(LoadingUI)), "all is done");
        Assert.True(PersonModel.Instance.GetPerson(hero).isLock);
    }

    [Fact]
    public void Nobody_is_taken_into_a_battle_that_he_wanted_before_the_connection_broke()
    {
        game.Server.DropConnections();
        WorldBossSystem.Instance.cm_world_boss_challenge();
        game.Do("wait ReConnectUI\ngone ReConnectUI\nsleep 1");
        Assert.False(OnServer(static player => player.IsFighting()));
        WorldBossSystem.Instance.cm_world_boss_challenge();
        game.Do("wait MatchThreeUI 20");
    }

    [Fact]
    public void Whose_battle_has_ended_with_the_server_is_told_so_in_his_city()
    {
        WorldBossSystem.Instance.cm_world_boss_challenge();
        game.Do("wait MatchThreeUI 20\nsleep 1");
        int port = game.Server.Port;
        game.StopServer();
        game.Until(() => IsReconnecting, "the page opens");
        game.StartServer(port);
        game.Do("wait MainUI 60\ntext ToastTipUI 战斗已经结束");
    }

    [Fact]
    public void A_day_that_begins_while_the_connection_is_broken_brings_its_counts_and_ends_what_was_asked_for_before()
    {
        OnServer(player => player.State.QuickIncomes = 1);
        game.LogInAgain();
        int left = SeaModel.Instance.QuickTaxesLeft, hero = PersonModel.Instance.personInfoDic.Keys.First();
        game.Cut();
        PersonSystem.Instance.SendLockPerson(hero, true);
        game.Skip(TimeSpan.FromDays(1));
        game.Until(() => SeaModel.Instance.QuickTaxesLeft == left + 1, "the quick incomes are back");
        game.Pass(1);
        Assert.False(PersonModel.Instance.GetPerson(hero).isLock);
    }

    [Fact]
    public void After_half_an_hour_in_vain_the_way_leads_back_to_the_login()
    {
        game.StopServer();
        game.Until(() => IsReconnecting, "the page opens");
        int ticks = 0;
        var texts = new HashSet<string>();
        while (!Page.view.Btn_Confirm.Node.Active)
        {
            Tick();
            texts.Add(Page.view.Text_Tip.Text.TrimEnd('.'));
            Assert.True(++ticks <= 700, "it never gives up");
        }
        game.StartServer();
        Assert.Equal(591, ticks);
        Assert.Contains("正在重新连接（第59轮）", texts);
        Page.view.Btn_Confirm.onClick();
        Assert.Equal((EGameState.Login, false), (GameStageManager.GameState, IsReconnecting));
    }

    [Fact]
    public void A_server_that_accepts_and_never_answers_holds_nobody()
    {
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        game.Cut();
        game.Until(() => IsReconnecting, "the page opens");
        NetManager.Instance.Stop();
        NetManager.Instance.StartConn($"ws://{silent.LocalEndpoint}");
        // Not by the run's own steps: they would wait until the opening fails.
        for (int seconds = 0; seconds < 60; seconds += 3) Loop.Step(3);
        game.Do("click ReConnectUI/Btn_Confirm\nwait LoginNewUI\ngone ReConnectUI\ntext LoginNewUI/ServerName 听潮港");
    }

    [Fact]
    public void A_player_whom_the_server_does_not_take_back_is_told_and_forgotten()
    {
        const int Wood = 101018;
        OnServer(player => player.Give(Wood, 7));
        game.Until(() => BagConfig.Instance.GetItemNum(Wood) >= 7, "the bag is filled");
        UserDataModel.Instance.Token = "stolen";
        StoryConfig.Instance.storyQueue.Enqueue(1002);      // a conversation must not take the touches
        GuideManager.Instance.storyCtrl.Show();
        game.Do("text Story/Line 有了家");
        game.Server.DropConnections();
        game.Until(() => IsReconnecting && Page.view.Btn_Confirm.Node.Active, "the refusal is shown");
        Assert.False(NetManager.Instance.IsHasConnect());

        game.Do("click ReConnectUI/Btn_Confirm\nwait LoginNewUI\ngone Story");
        Assert.Equal(0, BagConfig.Instance.GetItemNum(Wood));
    }

    [Theory]
    [InlineData(ABORT_REASON.ServerClose, "服务器正在维护，请稍后再试")]
    [InlineData(ABORT_REASON.KickPlayer, "您已被踢下线，请联系管理员！")]
    [InlineData(ABORT_REASON.RepeatOnline, "您的账号在别处登录，您已被迫下线")]
    [InlineData(ABORT_REASON.LimitAccountRangeout, null)]
    [InlineData(ABORT_REASON.HeartOut, null)]
    [InlineData(ABORT_REASON.TokenOvertime, null)]
    public void The_server_ends_the_session_and_may_say_why(ABORT_REASON reason, string text)
    {
        game.Server.Realm.Ask(realm =>
        {
            realm.Players.Values.Single().Kick(reason);
            return true;
        });
        game.Until(() => GameStageManager.GameState == EGameState.Login, "back at the login");
        Assert.False(NetManager.Instance.IsHasConnect());
        Assert.Equal(text != null, IsReconnecting);
        if (text == null) return;
        Assert.Equal(text, Page.view.failedContenct.Text);
        game.Do("click ReConnectUI/btnConfirm\ngone ReConnectUI");
        game.EnterCity();
    }

    [Fact]
    public void Clouds_that_close_over_the_sea_do_not_hide_why_the_session_ended()
    {
        game.Do("click MainUI/tabSea\nwait SeaMainUI\nsleep 4\ngm island tochapter 13105\nsleep 2");
        LCMgr.Instance.TryEntryNewSea();
        game.Pass(.3f);
        ThrowOut();
        game.Pass(2);
        game.Do("click ReConnectUI/btnConfirm\ngone ReConnectUI");
        game.EnterCity();
    }

    [Fact]
    public void A_page_that_was_covered_until_the_session_ended_no_longer_begins()
    {
        game.Do("click tabAlliance\nwait CampJoinUI\nsleep .5");
        ThrowOut();
        game.Until(() => IsReconnecting, "he is told");
        game.Pass(1);       // any error of the world map's page fails the test
    }

    void ThrowOut() => game.Server.Realm.Ask(static realm =>
    {
        realm.Players.Values.Single().Kick(ABORT_REASON.RepeatOnline);
        return true;
    });
}
