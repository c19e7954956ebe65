using static Yunfan.Rules.ActivityId;

namespace Yunfan.Tests;

/// <summary>The rows of all pages in each of their states, and with records that lack what they expect.</summary>
public sealed class RowStateTests : ActivityTest
{
    static IEnumerable<string> Tabs(string page, params int[] numbers) => numbers.Select(number => $"{page} {number}");

    [Fact]
    public void The_tabs_of_the_first_week_stamp_what_is_taken_or_sold_out() => PlayThrough(day: 3,
    [
        .. Tabs("ActivityListNew 0", 0, 1, 2, 3), .. Tabs("ActivityListNew 1", 0, 1, 2, 3, 4), .. Tabs("ActivityListNew 2", 0),
        .. Tabs("ActivityListOne", 0, 1, 3, 5, 10), .. Tabs("ActivityMarket", 0, 1), .. Tabs("ActivityGiftList2022 0", 0, 1, 2, 3),
        .. Tabs("ActivityGiftList", 0, 1), "ActivityKaifuHappyNew", "ActivityKaifuRank", "ActivityDayFirstCharge", "ActivityGiftList2",
    ], withOwnMarks: ["ActivityListNew 0 0", "ActivityListNew 0 1", "ActivityListNew 1 0", "ActivityListOne 3", "ActivityListOne 10"]);

    [Fact]
    public void So_do_those_of_the_points_activity() => PlayThrough(day: 8, [.. Tabs("ActivityIntegral", 0, 1, 2)], withOwnMarks: []);

    void PlayThrough(int day, string[] tabs, string[] withOwnMarks)
    {
        SkipDays(day - 1);
        StopListening();
        Assert.Empty(Stamped(tabs, "1-open"));

        OnServer(player =>
        {
            Advance(player);
            player.AddCharge(68);
            player.Give(GiftPacks.PointsItem, 9000);
        });
        Assert.Empty(Stamped(tabs, "2-reached"));

        TakeAll();
        Assert.Equal(withOwnMarks, tabs.Except(Stamped(tabs, "3-taken")));
    }

    /// <summary>Opens each of these tabs, and gives those on which a stamp shows.</summary>
    List<string> Stamped(string[] tabs, string state) => [.. tabs.Where(tab =>
    {
        game.Do($"open {tab}");
        game.Pass(.8f, frame: .2f);
        game.Shoot($"rows-{tab.Replace(' ', '-')}-{state}");
        bool isStamped = Shows("img_ylq");
        UIManager.Instance.ClosePage(tab.Split(' ')[0]);
        game.Pass(.4f, frame: .2f);
        return isStamped;
    })];

    [Fact]
    public void Records_with_too_few_counts_and_updates_without_a_tab_break_nothing()
    {
        static void Sell(ActivityId id) => ActivitySystem.TakeRecord(new() { OnSaleBuy = new() { MainId = (int)id } });
        foreach (var id in new[] { PerDayGift1, PerWeekGift, PerMonthGift, PerDayFirstCharge1 }) Sell(id);
        foreach (string tab in new[] { "ActivityGiftList2022 0 0", "ActivityGiftList2022 0 1", "ActivityGiftList2022 0 2", "ActivityGiftList 0" })
            game.Do($"open {tab}\nsleep 0.3\nwait btnBuy\ngone img_ylq\nclose {tab.Split(' ')[0]}");
        game.Do("open ActivityDayFirstCharge\nwait btn_buy\nclose ActivityDayFirstCharge");

        ActivitySystem.TakeRecord(new() { DelayBuy = new() { MainId = (int)DiamondReturn } });
        game.Do("open ActivityDiamondReturn\nwait nothing");
        ActivitySystem.TakeRecord(new() { DelayBuy = new() { MainId = (int)DiamondReturn } });
        game.Do("sleep 0.1\nwait nothing");
    }

    [Fact]
    public void The_chosen_single_pack_keeps_its_mark_through_scrolling_and_gives_way_when_it_ends()
    {
        static void Run(int id, long end) => Activities.UpdateActicityOpenDic(new() { MainId = id, EndTime = end });
        static void Send(int id) => ActivitySystem.TakeRecord(new() { OnSaleBuy = new() { MainId = id, ItemList = { 0 } } });
        static string Marked() => Tour.Find("ItemsScrollist/OnText").Get<Label>().Text;
        game.Do("open ActivityGiftList2\nsleep 0.4");
        for (int id = 902; id <= 904; id++)
        {
            Activities.GiftList2IdLis.Add((ActivityId)id);
            Run(id, long.MaxValue);
            Send(id);
        }
        game.Do("gone btn_left\nclick btn_Right\nsleep 0.4\ngone btn_Right\nclick ItemsScrollist/3\nsleep 0.5\nshot single-packs-scrolled");
        Assert.Equal((GiftPacks.Of((ActivityId)904)[0].Name, Marked()), (TextOf("giftName"), TextOf("giftName")));

        Run(904, 0);
        Send(904);
        game.Do("text giftName 扬帆礼包\ngone btn_left");
        Assert.Equal("扬帆礼包", Marked());
    }

    [Fact]
    public void Days_in_a_row_count_from_a_gap_anew_and_keep_what_was_reached()
    {
        game.Do("gm activity day 8");
        foreach (var (yuan, days) in new[] { (6, 1), (6, 2), (1, 2), (6, 2), (6, 2), (6, 3) })
        {
            game.Do($"gm charge {yuan}\ngm charge 1\nsleep 0.1");
            Assert.Equal(days, Activities.Find<ConstantChargeVo>(CycleConstantCharge).Progress);
            SkipDays(1);
        }
        game.Do("open ActivityMarket\nsleep 0.5\nclick ConstantChargeObj\nsleep 1\nclick ConstantChargeArea/list/0/btnGet\n" + TakeRewards
            + "shot constant-charge\ngone ConstantChargeArea/list/0/btnGet\nwait ConstantChargeArea/list/2/btnGet\n"
            + "gone ConstantChargeArea/list/3/btnGet");
    }

    [Fact]
    public void Lucky_bags_cheap_gifts_and_bargains_sell_what_their_rows_show()
    {
        Own(Diamonds, 20);
        game.Do("open ActivityListOne 6\nsleep 0.5\nclick PerDayArea/list/3/btnBuy");
        Pay(12);
        game.Do(TakeRewards + "wait PerDayArea/list/3/img_ylq\nshot lucky-bags\nopen ActivitySpareRowsUI\nsleep 0.5\n"
            + "click ActivitySpareRowsUI/list/0/btnBuy");
        Pay(1);
        game.Do(TakeRewards + "text ActivitySpareRowsUI/list/0 剩余购买次数：0\nclick ActivitySpareRowsUI/list/3/btnBuy\n" + TakeRewards
            + "text ActivitySpareRowsUI/list/3 剩余购买次数：0\nclick ActivitySpareRowsUI/list/3/btnBuy\nsleep 0.5\nshot bargains");
        Assert.Equal(20 + 120 + 10 - 30, Owned(Diamonds));
    }

    [Fact]
    public void A_bought_pack_of_the_older_page_makes_way_for_the_next()
    {
        Own(Diamonds, 20);
        game.Do("open ActivityGiftList 0\nsleep 0.5\nshot older-packs\nclick ActivityGiftList/list/2/btnBuy");
        Pay(68);
        game.Do(TakeRewards + "text ActivityGiftList/list/2 舰队包");
        Assert.Equal(20 + 680, Owned(Diamonds));
    }

    [Fact]
    public void The_rows_of_the_testers_page_buy_and_claim()
    {
        game.Do("gm online add 3\nopen ActivitySpareRowsUI\nsleep 0.5\nshot spare-packs\nclick Tasks\nsleep 0.3\nshot spare-tasks\n"
            + "click btnGet\n" + TakeRewards + "click Cards\nclick btnBuy");
        Pay(12);
        game.Do(TakeRewards + "text price 领取\nshot spare-cards\nclick btnBuy\n" + TakeRewards + "text price 已领取\n"
            + "click Online\nclick list/1/itemBtn\ntext ToastTipUI 领取时间未到\nclick list/0/itemBtn\n" + TakeRewards + "wait select\nshot spare-online\n"
            + "click Goods\nsleep 0.5\nshot spare-goods\nclick IconBg\nwait ItemTipPanel\nclose ItemTipPanel\nsleep 0.4\n"
            + "click ScrollList/0/btn\nwait MarketBuyUI");
    }

    [Fact]
    public void The_hype_market_sells_for_diamonds()
    {
        Own(Diamonds, 5000);
        game.Do("open ActivityListOne 7\nsleep 0.6\nshot hype-market\ngone NoShop");
        var goods = Model.GetTypeShopVo(MarketTypeEnum.HypeMarket).pShopItemList;
        int row = goods.FindIndex(offer => offer.priceType == (int)MONEY_TYPE.Gold);
        game.Do($"click ScrollList/{row}/btnBuy\n" + TakeRewards);
        Assert.Equal(5000 - goods[row].price, Owned(Diamonds));
    }
}
