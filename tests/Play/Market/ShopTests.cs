namespace Yunfan.Tests;

/// <summary>Shops sell, sell out and refresh.</summary>
public sealed class ShopTests : MarketTest
{
    static int Luck => MoneyItems.ItemOf(MONEY_TYPE.LuckyValue);

    MarketTypeShopVo Ask(MarketTypeEnum type)
    {
        Market.RequestMarketTypeList(type);
        game.Pass(.1f);
        return Model.GetTypeShopVo(type);
    }

    [Fact]
    public void Goods_sell_out_and_a_refresh_is_free_then_paid_then_refused()
    {
        Own(Coins, 100_000);
        Own(Diamonds, 0);
        game.Do("open ActivityGiftList2022 1 0\nsleep 0.5\nshot shop-mystery\nclick ShenMiShop/btn\nclick MarketBuyUI/btnOk\ngone MarketBuyUI");
        var first = Model.GetTypeShopVo(MarketTypeEnum.Mystica).pShopItemList[0];
        Assert.Equal((100_000 - first.price, first.num), (Owned(Coins), Owned(first.itemid)));
        game.Do("text ShenMiShop/count 0/1\nsleep 3\nshot shop-sold-out\nclick ShenMiShop/btn\ntext ToastTipUI 购买次数已达上限");

        const string refresh = "click ShenMiShop/refash\nsleep 1\n";
        Own(Diamonds, 0);
        game.Do($"{refresh}text ShenMiShop/FreeText 刷新(1/2)\ntext ShenMiShop/count 1/1\n{refresh}{refresh}wait AccessUI\nclose AccessUI");
        Own(Diamonds, 300);
        foreach (int price in new[] { 10, 10, 20, 20, 40, 40, 60, 60 }) game.Do($"text ShenMiShop/priceNum {price}\n{refresh}");
        game.Do($"text ShenMiShop/FreeText 已达上限\n{refresh}text ToastTipUI 刷新次数已用完");
        Market.RequestMarketTypeRefresh(MarketTypeEnum.Mystica);
        game.Pass(.1f);
        Assert.Equal(40, Owned(Diamonds));

        // Midnight brings new goods to the open page.
        game.Skip(TimeSpan.FromHours(12));
        game.Do("text ShenMiShop/FreeText 刷新(2/2)\ntext ShenMiShop/timer 23:59");
    }

    [Fact]
    public void What_can_be_bought_only_once_leaves_the_shelf()
    {
        const int Once = 1409;
        const MarketTypeEnum maze = MarketTypeEnum.RLM;
        Own(MoneyItems.ItemOf(MONEY_TYPE.SkillFolderCoin), 6000);
        Assert.NotNull(Ask(maze).GetMarketItemVo(Once));
        Market.cm_market_type_buy(maze, Once, 1);
        game.Pass(.1f);
        Assert.Null(Model.GetTypeShopMarketItemVo(maze, Once));
        Assert.Null(Ask(maze).GetMarketItemVo(Once));
    }

    [Fact]
    public void The_top_bars_lead_to_more_of_what_they_count()
    {
        OpenMarket(tab: 2);
        game.Do("""
            click ExcusiveTop/ItemIcon
            text MarketBatchBuyUI 信物招募令
            click btn_Cancel
            click ExcusiveTop/TopMoneyShortCutBar_Item_EggCoin
            text MarketBatchBuyUI 扭蛋币
            click btn_Cancel
            click ExcusiveTop/TopMoneyShortCutBar_Item_Gold
            wait RechargePanel
            click btn_close
            click MarketUI/BtnReturn
            wait MainUI
            open ActivityGiftList2022 1
            sleep 0.5
            click CommonShopMoneyShortcutBar/TopMoneyShortCutBar_Item_Gold
            wait RechargePanel
            gone ShopArea
            """);
    }

    [Fact]
    public void Every_tab_shows_its_own_shop()
    {
        game.Do("open ActivityGiftList2022 1");
        foreach (var (tab, type) in new[]
        {
            ("ShiLian", MarketTypeEnum.RLM), ("Items", MarketTypeEnum.Items), ("JingJi", MarketTypeEnum.Pvp), ("Camp", MarketTypeEnum.Union),
            ("Equip", MarketTypeEnum.EquipShop), ("Person", MarketTypeEnum.PersonShop),
        })
        {
            game.Do($"click Btn_{tab}\nsleep 0.4\nshot shop-{tab}");
            var names = Model.GetTypeShopVo(type).pShopItemList.Select(goods => BagConfig.Instance.GetConfig(goods.itemid).name);
            Assert.Contains(TextOf("ActivityGiftList2022/ScrollList/name"), names);
        }
        game.Do("click btn_close\nopen MarketUI 7\ntext SeaRover 体力便当\nsleep 0.4\nshot shop-rover\nclick BtnReturn\ngone MarketUI\nwait MainUI");
    }

    [Fact]
    public void A_tap_on_a_price_in_materials_buys() => game.Do("""
        open ActivityGiftList2022 1 2
        sleep 0.5
        drag ActivityGiftList2022/ScrollList 0,500 0.3
        sleep 1
        click ActivityGiftList2022/=金色麦田/../btn
        wait MarketBuyUI
        """);

    [Fact]
    public void A_weekly_limit_outlasts_refresh_and_midnight_and_the_server_refuses_what_the_page_would()
    {
        const int weeklyTicket = 804, forTheRanked = 807, arenaCoin = 117;
        Own(arenaCoin, 5000);
        Own(Ticket, 0);
        Ask(MarketTypeEnum.Pvp);
        (int Goods, int Count)[] purchases =
            [(weeklyTicket, 0), (weeklyTicket, -1), (weeklyTicket, int.MaxValue), (weeklyTicket, 3), (weeklyTicket, 3), (forTheRanked, 1), (907, 1)];
        foreach (var (goods, count) in purchases) Market.cm_market_type_buy(MarketTypeEnum.Pvp, goods, count);
        Market.RequestMarketTypeRefresh(MarketTypeEnum.Pvp);
        game.Pass(.1f);
        Assert.Equal((3, 4100), (Owned(Ticket), Owned(arenaCoin)));

        game.Skip(TimeSpan.FromDays(1));
        Assert.Equal("每周限购:2/5", Ask(MarketTypeEnum.Pvp).GetMarketItemVo(weeklyTicket).LimitText);
        game.Skip(TimeSpan.FromDays(4));
        Assert.Equal("每周限购:5/5", Ask(MarketTypeEnum.Pvp).GetMarketItemVo(weeklyTicket).LimitText);
    }

    [Fact]
    public void A_shelf_follows_a_drag_to_its_end_although_the_pressed_cell_scrolls_out_of_sight()
    {
        OpenMarket(tab: 1);
        game.Do("drag mystical/frameBg 0,640 0.6\nsleep 2\nshot market-bazaar-end");
        var shelf = Tour.Find("mystical/ScrollList").Get<ScrollRect>();
        Assert.False(shelf.IsDragged);
        Assert.Equal(0, shelf.VerticalNormalizedPosition, .02f);
    }

    [Fact]
    public void Goods_may_cost_items()
    {
        const int field = 160304, wood = 101018, design = 101023;
        Own(wood, 300);
        Own(design, 1);
        OpenMarket(tab: 1);
        game.Shoot("market-bazaar");
        UIManager.Instance.OpenPage(nameof(MarketBuyUI), Model.GetTypeShopVo(MarketTypeEnum.Items).GetMarkdtItemVoByItemId(field));
        game.Do("click btnOk\nwait AccessUI\nclose AccessUI\nsleep 1");
        Own(design, 2);
        game.Do("click btnOk\ngone MarketBuyUI");
        Assert.Equal((1, 0, 0), (Owned(field), Owned(wood), Owned(design)));
    }

    [Fact]
    public void Floor_is_sold_only_while_the_island_can_grow()
    {
        const int floor = 1008, price = 240;
        Own(Diamonds, 1000);
        OnServer(player =>
        {
            player.State.Level = 8;
            player.Grow(player.CellsLeft() - 1);
        });
        Ask(MarketTypeEnum.Items);
        foreach (int count in new[] { 2, 1, 1 }) Market.cm_market_type_buy(MarketTypeEnum.Items, floor, count);
        game.Pass(.1f);
        Assert.Equal((1000 - price, 0), (Owned(Diamonds), OnServer(player => player.CellsLeft())));
    }

    [Fact]
    public void The_half_price_zone_costs_its_luck_once_and_closes_after_its_time()
    {
        Own(Diamonds, 1000);
        Own(Luck, 499);
        OpenMarket(tab: 1);
        game.Do("text discount/luckScore 499/500\nclick Discount/discount/btn\ntext ToastTipUI 幸运值不足\nsleep 3");
        Assert.Null(Model.GetTypeShopVo(MarketTypeEnum.Discount));

        Own(Luck, 1000);
        game.Do("click Discount/discount/btn");
        Market.RequestMarketTypeOpen(MarketTypeEnum.Discount);
        game.Do("text MarketDiscountUI/discount 5折\ntext refreshCount 3/3\nsleep 0.5\nshot half-price");
        Assert.Equal(500, Owned(Luck));
        var goods = Model.GetTypeShopVo(MarketTypeEnum.Discount).pShopItemList;
        Assert.All(goods, offer => Assert.Equal(0, offer.personMaxLevelLimit));
        game.Do("click MarketDiscountUI/btn\nclick btnOk\ngone MarketBuyUI\nwait MarketDiscountUI/ScrollList/Mask");
        Assert.Equal((1000 - goods[0].price, 500 + goods[0].price), (Owned(Diamonds), Owned(Luck)));

        game.Do("sleep 1\nclick MarketDiscountUI/ScrollList/1/btn\nwait MarketBuyUI\nsleep 0.5");
        game.Skip(TimeSpan.FromHours(2));
        game.Do("gone MarketBuyUI\ntext ToastTipUI 五折专区已关门");
        long diamonds = Owned(Diamonds);
        Market.cm_market_type_buy(MarketTypeEnum.Discount, goods[1].pMarketID, 1);
        game.Do("text ToastTipUI 商店没有开门\ntext MarketDiscountUI/timer 已关门\nshot half-price-closed");
        game.Do("click btn_Close\ntext discount/btnText 开启5折专区");
        Assert.Equal(diamonds, Owned(Diamonds));
    }
}
