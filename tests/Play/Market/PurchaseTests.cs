namespace Yunfan.Tests;

/// <summary>What the client checks before a purchase, the dialogs that ask, and what the server checks again.</summary>
public sealed class PurchaseTests : MarketTest
{
    const int Timber = 511, BulkTickets = 601, Sweeps = 501, Wood = 101018, Stone = 101019, Hearts = MarketItemIds.Hearts;

    [Fact]
    public void The_first_cost_that_can_be_paid_lets_a_purchase_go_out()
    {
        Own(Diamonds, 100);
        Own(Coins, 100);
        Own(Wood, 3);
        Own(Stone, 0);
        (int[] Items, int[] Prices, int Count, string Outcome)[] cases =
        [
            ([], [], 1, "sent"),
            ([Diamonds], [50], 2, "sent"),
            ([Diamonds], [51], 2, "AccessUI"),
            ([Diamonds], [0], 5, "sent"),
            ([Coins, Wood], [101, 1], 1, "AccessUI"),
            ([Hearts, Wood], [1, 1], 1, "爱心不足"),
            ([Wood], [3], 5, "sent"),
            ([Stone, Diamonds], [1, 100], 1, "sent"),
            ([Stone, Diamonds], [1, 101], 1, "AccessUI"),
            ([Wood, Stone], [4, 1], 1, "石料不足"),
        ];
        var record = Model.GetMarketItemBuyInfoVo(Timber);
        TableDataManager.GetById<TableMarket>(Timber).costNum[0] = int.MaxValue;      // the server refuses, so that the purse stays as it is
        foreach (var (items, prices, count, outcome) in cases)
        {
            record.tableData = new() { id = Timber, costId = items, costNum = prices };
            Assert.Equal(outcome == "sent", Market.RequestMarketBuy(Timber, count));
            if (outcome == "AccessUI") game.Do("wait AccessUI\nclose AccessUI");
            else game.Do($"text ToastTipUI {(outcome == "sent" ? "购买失败" : outcome)}");
            game.Pass(4);
        }
    }

    [Fact]
    public void Stock_and_cooldown_hold_even_for_what_is_free()
    {
        var record = Model.GetMarketItemBuyInfoVo(Timber);
        foreach (var (left, total, count, isSent) in new[] { (-1, 5, 9, true), (0, 0, 1, false), (2, 5, 3, false), (2, 5, 2, true), (2, 0, 3, true) })
        {
            (record.SurplusCount, record.TotalCount) = (left, total);
            Assert.Equal(isSent, Market.RequestMarketBuy(Timber, count, free: true));
            game.Pass(.1f);
        }

        Lose<sm_market_buy>(GAME.G_SMMarketBuy);
        Assert.True(Market.RequestMarketBuy(Timber, 1, free: true));
        Assert.False(Market.RequestMarketBuy(Timber, 1, free: true));
        game.Do("text ToastTipUI 3秒后可操作\nsleep 3");
        Assert.True(Market.RequestMarketBuy(Timber, 1, free: true));
    }

    [Fact]
    public void The_server_answers_every_wrong_purchase_and_takes_nothing()
    {
        Own(Diamonds, 300);
        Own(Ticket, 9);
        Own(MoneyItems.ItemOf(MONEY_TYPE.SuperShop), 100);
        (int Row, int Count, int[] Picks)[] wrong =
        [
            (BulkTickets, 0, []), (BulkTickets, -3, []), (BulkTickets, int.MaxValue, []), (BulkTickets, 4, []), (Timber, 21, []), (777, 1, []),
            (MarketIds.OneDivination, 1, []), (MarketIds.HeroDraw, 5, []), (MarketIds.HeroDraw, 10, []), (MarketIds.TenHeroDraw, 1, []),
            (301, 2, []), (MarketIds.FavouriteBox, 1, [201001, 201005]), (MarketIds.FavouriteBox, 1, [201001, 201002, 201005]),
            (MarketIds.FavouriteBox, 1, [201001, 201005, 201012]), (MarketIds.LuckBox, 1, [120001, 120001, 120001]),
        ];
        int answers = 0, heroes = Heroes;
        EventManager.AddEventListener(EventName.EVENT_CLOSEOROPEN_MARKETUI_CLICK, _ => answers++);
        foreach (var (row, count, picks) in wrong)
            ProtocolHandler.GetInstance().SendMsg(GAME.G_CMMarketBuy, new cm_market_buy { MarketId = row, Num = count, Itemids = { picks } });
        game.Until(() => answers == wrong.Length, "each is answered");
        Assert.Equal((300, 9, heroes), (Owned(Diamonds), Owned(Ticket), Heroes));
        Assert.Empty(OnServer(player => player.State.Market.BoughtToday));
    }

    [Theory]
    [InlineData(7, 500, 0, 3, 5, 300)]
    [InlineData(7, 200, 0, 2, 2, 200)]
    [InlineData(12, 500, 0, 1, 5, 100)]
    [InlineData(6, 500, 3, 4, 6, 250)]
    [InlineData(0, 100, 3, 2, 2, 100)]
    public void The_bulk_dialog_tops_up_to_ten_at_the_price_that_the_server_takes(int held, int purse, int halfPriced, int start, int most, int price)
    {
        OnServer(player =>
        {
            player.State.Market.HalfPriceTickets = halfPriced;
            player.PushBonuses();
        });
        Own(Ticket, held);
        Own(Diamonds, purse);
        Model.OpenItemBuyData(Ticket, isTen: true);
        game.Do("wait MarketBatchBuyUI");
        Assert.Equal(($"{start}", $"{price}"), (TextOf("textCount"), TextOf("MarketBatchBuyUI/price")));
        game.Do("click btn_Max\nclick btn_Add");
        Assert.Equal($"{most}", TextOf("textCount"));
        for (int count = most; count > start; count--) game.Do("click btn_Minus");
        game.Do("click btn_Sure\ngone MarketBatchBuyUI");
        Assert.Equal((held + start, purse - price), (Owned(Ticket), Owned(Diamonds)));
        Assert.Equal(Math.Max(0, halfPriced - start), UserDataModel.Instance.serverHighData.DayHalfGoldResumeCount);
    }

    [Fact]
    public void Without_diamonds_the_bulk_dialog_stays_at_one_and_shows_where_to_get_them()
    {
        Own(Diamonds, 0);
        Model.OpenItemBuyData(Ticket, isTen: true);
        game.Do("click btn_Max\nclick btn_Minus\nclick btn_Sure\nwait AccessUI");
        Assert.Equal("1", UIManager.Instance.GetUIPage<MarketBatchBuyUI>().view.textCount.Text);
    }

    [Fact]
    public void A_daily_price_rises_with_each_purchase_and_falls_back_at_midnight()
    {
        Own(Diamonds, 300);
        var record = Model.GetMarketItemBuyInfoVo(Sweeps);
        foreach (int price in new[] { 20, 20, 40 })
        {
            UIManager.Instance.OpenPage(nameof(MarketBuyUI), record);
            game.Do($"text textConsumeNum {price}\nclick btnOk\ngone MarketBuyUI");
        }
        Assert.Equal((220, 7), (Owned(Diamonds), record.SurplusCount));
        UIManager.Instance.OpenPage(nameof(MarketBuyUI), record);
        game.Skip(TimeSpan.FromDays(1));
        game.Until(() => record.SurplusCount == 10, "a new day has begun");
        Assert.Equal(20, record.GetDailyGoldConsume());
        game.Do("text textConsumeNum 20\ntext textRemainCount 10次");
    }

    [Fact]
    public void A_price_turns_black_when_the_missing_diamonds_come()
    {
        Own(Diamonds, 0);
        UIManager.Instance.OpenPage(nameof(MarketBuyUI), Model.GetMarketItemBuyInfoVo(Sweeps));
        var price = UIManager.Instance.GetUIPage<MarketBuyUI>().view.textConsumeNum;
        Assert.Equal(UIColors.Loss, price.Color);
        Own(Diamonds, 300);
        Assert.Equal(UIColors.Text, price.Color);
    }

    [Fact]
    public void The_bulk_dialog_names_the_full_price_when_the_half_price_ends_at_midnight()
    {
        OnServer(static player =>
        {
            player.State.Market.HalfPriceTickets = 5;
            player.PushBonuses();
        });
        Own(Ticket, 5);
        Own(Diamonds, 500);
        Model.OpenItemBuyData(Ticket, isTen: true);
        game.Do("text MarketBatchBuyUI/price 250");
        game.Skip(TimeSpan.FromDays(1));
        game.Do("text MarketBatchBuyUI/price 500\nclick btn_Sure\ngone MarketBatchBuyUI");
        Assert.Equal((10, 0), (Owned(Ticket), Owned(Diamonds)));
    }

    [Theory]
    [InlineData(MONEY_TYPE.WorldBattlePower, 150, 180)]
    [InlineData(MONEY_TYPE.CampPower, 70, 60)]
    public void The_stamina_prompt_buys_what_it_names(MONEY_TYPE kind, int price, int gain)
    {
        Own(Diamonds, 300);
        int named = 0;
        for (int i = 0; i < 3; i++)
        {
            Own(MoneyItems.ItemOf(kind), 0);
            UIManager.Instance.OpenPage(nameof(PromptUI), kind, "购买提示");
            named += int.Parse(TextOf("connect1")[4..]);
            game.Do($"text connect2 {gain / 3}\nclick btnConfirm\ntext ToastTipUI 获得{gain / 3}点体力\ngone PromptUI");
            Assert.Equal(gain / 3, OnServer(player => player.Money(kind)));
            if (kind == MONEY_TYPE.WorldBattlePower) game.Until(() => Scene.Find<FlyItem>() != null, "the stamina flies");
        }
        Assert.Equal((price, 300 - price), (named, Owned(Diamonds)));
    }

    [Fact]
    public void A_refused_purchase_leaves_the_stamina_prompt_open_for_another()
    {
        Own(Diamonds, 300);
        Own(MoneyItems.ItemOf(MONEY_TYPE.CampPower), 0);
        UIManager.Instance.OpenPage(nameof(PromptUI), MONEY_TYPE.CampPower, "购买提示");
        OnServer(static player => player.State.Money[MONEY_TYPE.Gold] = 0);
        game.Do($"sleep 0.5\nclick btnConfirm\ntext ToastTipUI {WordConfig.GetText(MarketTips.BuyFailed)}");
        OnServer(static player => player.State.Money[MONEY_TYPE.Gold] = 300);
        game.Do("click PromptUI/btnConfirm\ngone PromptUI");
    }
}

public sealed class BeginnerPurchaseTests : PlayTest
{
    [Fact]
    public void What_is_not_open_yet_sells_nothing()
    {
        const int eggTicket = 130, arenaCoin = 117, eye = 144, arenaGold = 801, firstGem = 1301;
        game.EnterAsNewPlayer();
        int[] means = [eggTicket, arenaCoin, eye, MoneyItems.Diamonds];
        OnServer(player => player.Give(means.Select(item => (item, 1000L))));
        MarketSystem.Instance.SendMarketBuyClientItem(MarketIds.HeroDraw, 1);
        MarketSystem.Instance.SendMarketBuyClientItem(MarketIds.EggDraw, 1);
        MarketSystem.Instance.cm_market_type_buy(MarketTypeEnum.Pvp, arenaGold, 1);
        ActivitySystem.Instance.SendReceive(ActivityId.LimitTimePersonDraw, LimitedDraws.One);
        ActivitySystem.Instance.SendReceive((ActivityId)firstGem, ProphetDraws.Once);
        game.Do("text ToastTipUI 后开启");
        Assert.Equal((0, 0), OnServer(player => (Facts.Count(player, Fact.Draws), Facts.Count(player, Fact.GoodsBought))));
    }
}
