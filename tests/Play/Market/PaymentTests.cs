namespace Yunfan.Tests;

/// <summary>What costs money comes exactly once for each order that was paid.</summary>
public sealed class PaymentTests : MarketTest
{
    /// <summary>The smallest pack of diamonds, behind the entries to other offers.</summary>
    const string Pack = "rechargeScrollList/2/itemBtn";
    const string TakeRewards = "wait CommonItemRewardUI\nsleep 2\ndrag 360,1200 0,0 0.05\ngone CommonItemRewardUI\n";

    /// <summary>Orders the smallest pack of diamonds, and gives the order's secret.</summary>
    string Order()
    {
        var listener = new OrderListener();
        ProtocolHandler.GetInstance().RemoveCallback(GAME.G_SMPlayerShowCharge);
        ProtocolHandler.GetInstance().SetCallback(GAME.G_SMPlayerShowCharge, listener, sm_player_show_charge.Parser, "order");
        Market.RequestMarketBuyDiamond(301, 1);
        game.Until(() => listener.Secret != null, "the server asks for the payment");
        return listener.Secret;
    }

    sealed class OrderListener : IMsgCallback
    {
        public string Secret;
        public void OnRecvMsg(GAME cmd_, Google.Protobuf.IMessage data_) => Secret = ((sm_player_show_charge)data_).ChargeUrl.Split('|')[0];
    }

    /// <summary>The publisher reports over HTTP and the server saves, which both take real time.</summary>
    void Pay()
    {
        game.Do("wait MsgBoxUI\nsleep 0.4\nclick MsgBoxUI/btnYes");
        game.Until(() => IsOpen(nameof(PaySuccessBoxUI)), "the payment is made");
        game.Step();      // the publisher's word may be a frame ahead of the server's
    }

    bool Report(string secret) => game.Server.Realm.Ask(realm => Payments.ReportPaid(realm, secret));

    [Fact]
    public void A_cancelled_payment_brings_nothing_and_a_made_one_its_diamonds_and_vip_points()
    {
        Own(Diamonds, 0);
        game.Do($"open ActivityGiftList2022 2\nsleep 0.5\nshot recharge\nclick {Pack}");
        game.Do("text MsgBoxUI ￥6\nsleep 0.4\nshot pay-or-cancel\nclick MsgBoxUI/btnNo\nsleep 1");
        Assert.Equal((0, 0), (Owned(Diamonds), VipSystem.Instance.vipExp));

        game.Do($"click {Pack}");
        Pay();
        game.Do("click PaySuccessBoxUI/btnClose\ntext vipNum VIP 1\nsleep 1");
        Assert.Equal(120, UserDataModel.Instance.Gold);
        Assert.False(Tour.Find(Pack).Find("firstRecharge").Active);
        game.Do($"click {Pack}");
        Pay();
        game.Do("click PaySuccessBoxUI/btnClose\ntext vipProgressTips 120/300");
        Assert.Equal(180, Owned(Diamonds));

        MLSDK.Instance.Pay("made up|月卡");
        game.Do("wait MsgBoxUI\nsleep 0.4\nclick MsgBoxUI/btnYes");
        game.Until(() => Tour.Find("ToastTipUI")?.GetAllInChildren<Label>().Exists(l => l.Text == "支付没有完成") == true, "it fails");
    }

    [Fact]
    public void Only_the_latest_order_can_be_paid_and_only_once_and_it_is_on_the_disk_at_once()
    {
        Own(Diamonds, 0);
        string replaced = Order(), latest = Order();
        Assert.Equal([false, true, false], [Report(replaced), Report(latest), Report(latest)]);
        string saved = File.ReadAllText(Path.Combine(game.Folder, "server", "realm.json"));
        Assert.Matches("\"Recharged\": ?60", saved);
        Assert.Equal(120, Owned(Diamonds));
    }

    [Fact]
    public void A_payment_made_while_the_connection_is_cut_arrives_with_the_return()
    {
        Own(Diamonds, 0);
        string secret = Order();
        OnServer(player =>
        {
            player.Session.Connection.Abort();
            Assert.True(Payments.ReportPaid(player.Realm, secret));
        });
        game.Expect("连接");
        game.Until(() => UserDataModel.Instance.Gold > 0, "the client is back");
        game.Pass(1);
        Assert.False(Report(secret));
        Assert.Equal((120, 120, 60), (Owned(Diamonds), UserDataModel.Instance.Gold, VipSystem.Instance.vipExp));
        Assert.Equal(1, Model.GetMarketItemBuyInfoVo(301).TotalCount);
    }

    [Fact]
    public void An_order_outlasts_a_restart_of_the_server()
    {
        Own(Diamonds, 0);
        string secret = Order();
        App.Quit();
        game.StopServer();
        game.StartServer();
        Assert.True(Report(secret));
        Assert.Equal(120, Owned(Diamonds));
    }

    [Fact]
    public void A_card_gives_its_gift_once_a_day_until_it_runs_out()
    {
        const int weekCard = 101;
        Own(Diamonds, 0);
        Market.RequestMarketReward(weekCard);
        game.Do("open MarketOldTabsUI\nclick Buy");
        Pay();
        game.Do("close PaySuccessBoxUI\nclose CommonItemRewardUI");
        game.Do($"text Renew_timer 6天后过期\nclick cards/=领取\n{TakeRewards}wait Rewared\nshot cards\nclick Goods\nsleep 0.4\nshot old-goods");
        for (int day = 0; day < 9; day++)
        {
            Market.RequestMarketReward(weekCard);
            game.Pass(.1f);
            game.Skip(TimeSpan.FromDays(1));
        }
        Assert.Equal(280 + 7 * 80, Owned(Diamonds));
    }

    [Fact]
    public void Gift_packs_are_taken_or_paid_once_and_come_anew()
    {
        Own(Diamonds, 0);
        Own(Coins, 0);
        game.Do("open ActivityGiftList2022\nsleep 0.5\nshot gifts-day\nclick Month");
        game.Do("sleep 0.3\nshot gifts-month\nwait WeekRedPoint\nclick Week\nclick btnBuy");
        game.Do($"{TakeRewards}gone WeekRedPoint\nshot gifts-week\nclick Supply\nsleep 0.3\nshot gifts-supply\nclick btnBuy");
        Pay();
        game.Do($"sleep 1\nshot gifts-paid\nclose PaySuccessBoxUI\n{TakeRewards}wait img_ylq");
        Assert.Equal((20, 32_000), (Owned(Diamonds), Owned(Coins)));

        foreach (var (id, position) in new[] { (715, 0), (716, 0), (716, -1), (715, -1), (720, 9), (722, -1) })
            ActivitySystem.Instance.SendReceive((ActivityId)id, position);
        game.Pass(.1f);
        Assert.Null(OnServer(player => player.State.Order));
        Assert.Equal(20, Owned(Diamonds));

        game.Skip(TimeSpan.FromDays(1));
        game.Do("gone img_ylq\nclick btnOneBuy\ntext MsgBoxUI ￥36");
        Pay();
        Assert.Equal([1, 1, 1, 1], ActivityModel.Instance.Find<PreferentialVo>(ActivityId.ResourceSupplyGift).itemList);
        Assert.False(ActivityModel.Instance.isHave2022WeekGiftRedPoint());
    }
}
