namespace Yunfan.Tests;

/// <summary>The pages beside the hub, each entered by its button.</summary>
public sealed class OfferTests : ActivityTest
{
    const int LevelGiftItem = 101203;

    [Fact]
    public void The_first_charge_is_paid_once_and_gives_on_three_days()
    {
        Enter(BusinessActivityType.ActivityFirstCharge, nameof(FirstChargeActivity));
        game.Do("shot first-charge\nsleep 1");
        Assert.Equal(5, Tour.Find("stars").Get<MiscStars>().PersonStars.Count(static star => star.LocalScale.X < 1.01f));
        game.Do("click Day3\nclick btn_Charge");
        Pay(6);
        game.Do("text CostNum 首充第3天领取\nclick Day1\nsleep 1\nclick btn_Charge");
        GreetGreatHeroes();
        game.Do(TakeRewards + "text CostNum 已领取");
        Own(Diamonds, 0);
        foreach (int day in new[] { 2, 3 })
        {
            game.Skip(TimeSpan.FromDays(1));
            game.Do($"click Day{day}\nclick btn_Charge\n" + TakeRewards);
        }
        Assert.Equal(500, Owned(Diamonds));
        Assert.False(Activities.IsFirstChargeOffered);
        game.Skip(TimeSpan.FromDays(1));
        game.Do("text CostNum ￥30");
    }

    /// <summary>These buttons jump, which closes what is open.</summary>
    [Theory, InlineData("Shops"), InlineData("Levels")]
    public void It_is_offered_where_the_way_out_of_a_defeat_leads(string way)
    {
        OnServer(player => player.State.Level = 8);
        game.LogInAgain();
        game.Do("gm battle begin 1012 3 8\nfight\nwait MatchThreeResultUI 20\nsleep 2");
        game.Do($"click MatchThreeResultUI/{way}\nwait FirstChargeActivity\nsleep 1");
        Assert.True(IsOpen(nameof(FirstChargeActivity)));
    }

    [Fact]
    public void It_is_not_offered_again_at_home_when_a_defeat_has_just_brought_it_up()
    {
        game.Do("gm battle begin\nfree");
        OnServer(player =>
        {
            player.State.Level = GameDefines.FIRST_CHARGE_POP_LEVEL;
            player.GiveExperience(1);
        });
        game.Do("gm battle lose\nwait MatchThreeResultUI 20\nsleep 2\nclick MatchThreeResultUI/Levels\nwait FirstChargeActivity\nsleep 1");
        game.Do("click FirstChargeActivity/btn_close\nsleep 1\nclick PersonUI/tabCity\nwait MainUI\nsleep 2");
        Assert.False(IsOpen(nameof(FirstChargeActivity)));
    }

    [Fact]
    public void Entries_of_the_recharge_list_lead_to_cards_and_packs() => game.Do("""
        open ActivityGiftList2022 2
        sleep 0.6
        click rechargeScrollList/1/itemBtn
        wait PerDayArea
        sleep 0.3
        open ActivityGiftList2022 2
        sleep 0.6
        click rechargeScrollList/0/itemBtn
        wait CardArea
        """);

    [Fact]
    public void The_first_of_seven_days_brings_a_gift_that_opens_level_by_level()
    {
        Enter(BusinessActivityType.SevenLogin, nameof(SevenDaysMainUI));
        game.DoubleTap("btnReceive");
        game.Do("wait CommonItemRewardUI\nsleep 0.3");
        Assert.False(IsOpen(nameof(ToastTipUI)));
        game.Do(TakeRewards + "shot seven-days\nclick btnReceive\nclick btn_Close\nsleep 0.4");
        Assert.Equal(1, Owned(LevelGiftItem));
        Own(Ticket, 0);
        game.Do("click btnBag\nwait BagUI\nsleep 0.5");
        void Open() => game.Do($"click scrollItemList/{BagConfig.Instance.GetBagItemListByIndex(0).FindIndex(i => i.config.id == LevelGiftItem)}");
        for (int stage = 0; stage < 3; stage++)
        {
            Open();
            game.Do("sleep 0.5\nshot hundred-draws\nclick btnRequest\n" + TakeRewards);
        }
        Open();
        game.Do("sleep 0.5\nclick btnRequest\nsleep 0.3");
        Assert.Equal((30, 1), (Owned(Ticket), Owned(LevelGiftItem)));
    }

    [Fact]
    public void Minutes_on_the_island_add_up_over_the_days_and_bring_each_reward_once()
    {
        Own(Diamonds, 0);
        game.Do("gm online add 1\nclick btnMainUIOnLine\nwait OnLineRewardUI\nsleep 0.5");
        Assert.False(Shows("btnGet"));
        game.Pass(60, frame: 2);
        game.Do("click btnGet\n" + TakeRewards + "gm online add 12\nsleep 0.2\nshot online");
        OnLineRewardSystem.Instance.SendOnLineGetReward(1);
        OnLineRewardSystem.Instance.SendOnLineGetReward(4);
        game.Do("gm online add 50\ndrag ScrollListNew 0,300 0.2\nsleep 1\nclick ScrollListNew/5/btnGet\n" + TakeRewards);
        Assert.Equal(120, Owned(Diamonds));
        SkipDays(1);
        Assert.True(OnLineRewardSystem.Instance.Seconds > 3600);
        Assert.Equal([1, 6], OnLineRewardSystem.Stages.Where(OnLineRewardSystem.Instance.GetIsReward).Select(stage => stage.id));
    }

    [Fact]
    public void Gold_at_a_touch_gets_dearer_and_ends_after_twenty()
    {
        Own(Diamonds, 1000);
        Own(Coins, 0);
        AccessUI.Open(Coins);
        game.Do("wait AccessUI\nsleep 0.5\nshot gold-sources\nclick AccessItemScrollList/3/Go\nwait PointGoldUI");
        game.Do("sleep 0.5\nclick DiamondPoint/btnBuy\ntext DiamondPoint/Left 19\nsleep 0.3\nshot gold");
        for (int touch = 0; touch < 21; touch++) PointGoldSystem.Instance.SendPointGold(PointGoldType.DiamondPoint);
        game.Do("text DiamondPoint/Left 剩0次");
        Assert.Equal((400, 100_000), (Owned(Diamonds), Owned(Coins)));
        SkipDays(1);
        game.Do("text DiamondPoint/Left 20");
    }

    [Fact]
    public void Diamonds_come_back_after_their_delay_and_by_mail_when_they_were_forgotten()
    {
        SkipDays(2);
        Own(Diamonds, 700);
        Enter(BusinessActivityType.DiamondReturn, nameof(ActivityDiamondReturn));
        game.Do("shot return\nclick btn_Buy\n" + TakeRewards + "wait RemainTime2\nshot return-waiting");
        Assert.False(OnServer(player => TryClaim(player, ActivityId.DiamondReturn, 0) || TryClaim(player, ActivityId.DiamondReturn, 1)));
        OnServer(player => player.AddCharge(6));
        Assert.True(OnServer(player => TryClaim(player, ActivityId.DiamondReturn, 1)));
        game.Do(TakeRewards);
        game.Skip(TimeSpan.FromHours(47));
        game.Pass(1.2f, frame: .2f);
        var door = ButtonOf(BusinessActivityType.DiamondReturn).Get<MainUIBusinessActivityBtn>();
        Assert.False(door.isShowRedPoint);
        game.Skip(TimeSpan.FromHours(1));
        game.Do("click btn_close\nsleep 1.5");
        Assert.True(door.isShowRedPoint);
        Enter(BusinessActivityType.DiamondReturn, nameof(ActivityDiamondReturn));
        game.Do("click Content/Emblem#3\nshot return-due\nclick btn_Get\n" + TakeRewards);
        Assert.Equal(240, Owned(Diamonds));
        SkipDays(5);
        SkipDays(1);
        Assert.Single(OnServer(player => player.State.Mails.FindAll(mail => mail.Title == "钻石返利奖励")));
    }

    [Fact]
    public void Packs_tier_by_tier_single_and_limited_and_the_gift_of_a_vip()
    {
        game.Do("click _btnShow\nsleep 0.4\nshot main-folder");
        Enter(BusinessActivityType.DayFirstCharge, nameof(ActivityDayFirstCharge));
        Assert.False(Shows("btnItem2"));
        game.Do("click btn_buy");
        Pay(1);
        game.Do(TakeRewards + "click btnItem2\ntext buyPrice ￥3\nsleep 0.4\nshot day-first\nclick btn_Close");

        game.Skip(TimeSpan.FromDays(2));
        game.Do("wait ActivityGiftList2\nsleep 0.5\nshot single-packs\nclick btn_buy");
        Pay(6);
        game.Do(TakeRewards + "text giftName 扬帆礼包\nwait img_ylq\nclick btn_close");

        Enter(BusinessActivityType.LimitedGifts, nameof(ActivityListOne));
        game.Do("shot panel-limited\nclick btnBuy\n" + TakeRewards + "click OneYuanObj\nsleep 0.3\nshot panel-one-yuan\n"
            + "click TotalChargeObj\nsleep 0.3\n"
            + "shot panel-total\nclick SignInObj\nsleep 0.3\nshot panel-sign-in\nclick Btn_HaveFun\nsleep 0.3\nshot panel-pass\nclick item1/Reward\n"
            + "wait ActivityGetLingReturn\nsleep 0.4\nclick BtnSure\nsleep 0.3\nclick btn_close");

        Own(Diamonds, 0);
        Enter(BusinessActivityType.Vip, nameof(ActivityVIP));
        game.Do("shot vip\nclick btn_Get\n" + TakeRewards + "click Btn_Next\nclick Btn_Next\nsleep 0.3\nshot vip-3\nclick btn_Get\nclick Btn_Next\n"
            + "click Btn_Next\nsleep 0.3\nshot vip-5\nclick ActivityVIP/TabSelection/TabIcon#2\ntext GiftTip VIP5\n"
            + "click ActivityVIP/TabSelection/TabIcon\ntext titleName VIP经验+60\nshot vip-charge");
        Assert.Equal(100, Owned(Diamonds));
    }

    [Fact]
    public void Without_an_island_the_own_row_of_the_sea_s_contest_tells_of_none()
    {
        game.Do("open ActivityKaifuRankDetail 1101\nsleep 1\nshot contest-own");
        var own = TextsOf(Tour.Find("MyRankingItem"));
        Assert.Contains("未上榜", own);
        Assert.DoesNotContain(own, text => text.Contains('关'));
    }

    [Fact]
    public void A_task_of_the_opening_week_may_ask_for_a_place_in_the_arena()
    {
        const int SixthDay = 606, Place = 3;
        SkipDays(5);
        bool[] taken = [.. new[] { 0, 31, 30 }.Select(place => OnServer(player =>
        {
            if (place > 0) player.ReachPlace(Fact.ArenaPlace, place);
            return TryClaim(player, (ActivityId)SixthDay, Place);
        }))];
        Assert.Equal([false, false, true], taken);
    }

    [Fact]
    public void The_contest_s_task_about_income_follows_a_shop_at_once()
    {
        const int ThirdContest = 6, IncomeChain = 1207;
        game.Do($"gm activity day {ThirdContest}\ngm build add 101\ngm money add {(int)MONEY_TYPE.Coin} 100000\nsleep 1.2");
        LCPlayerSystem.Instance.SendBuildUpLevel(OnServer(player => player.State.City.Buildings[^1].Id));
        game.Pass(.5f, frame: .1f);
        var chain = Activities.Find<ActivityCollectVo>((ActivityId)IncomeChain);
        Assert.Equal(OnServer(player => player.Income()), chain.ValueOf(chain.CurrentTask));
    }

    [Fact]
    public void The_opening_week_unlocks_day_by_day_and_its_rankings_are_settled()
    {
        SkipDays(2);
        OnServer(player =>
        {
            player.State.Sea.Chapter = 2;
            player.Report(Fact.BattlesWon, 0, 15);
            player.Report(Fact.GearLevelsGained, 0, 2);
            FeastBoxesActivity.AddPoints(player, 50);
        });
        Enter(BusinessActivityType.KaifuHappy, nameof(ActivityKaifuHappyNew));
        game.Do("click Day4\ntext ToastTipUI 开服第4天开启\ntext Des 赢得15场战斗\nclick btnGet\n" + TakeRewards
            + "text ProgressValue 60\nshot feast\nclick boxes/Closed\n" + TakeRewards + "click btn_close");

        Enter(BusinessActivityType.KaiFuRank, nameof(ActivityKaifuRank));
        game.Do("click Team\ntext ToastTipUI 开服第4天开启\nclick btnGet\n" + TakeRewards + "shot contest\nclick btnWatch\nwait Podium\nsleep 0.5\n"
            + "shot contest-list\nclick ActivityKaifuRankDetail/btn_close");
        static List<(string, long)> Ranking() =>
            Activities.GetRankListDataByMainId(ActivityId.KaifuRankGuanka).Rows.ConvertAll(row => (row.Name, row.value));
        var lastEvening = Ranking();
        SkipDays(1);
        game.Do("text ActivityRemainTime 活动剩余时间:00:00:00\nshot contest-over\nclick Team\nsleep 0.4\nshot contest-team");
        Assert.Equal(lastEvening, Ranking());
        Assert.Single(OnServer(player => player.State.Mails.FindAll(mail => mail.Title == "航海先锋排名奖励")));

        // What was reached in time can still be taken; what comes later does not count.
        OnServer(player => player.Report(Fact.BattlesWon, 0, 100));
        Assert.Equal((true, false), OnServer(player => (TryClaim(player, (ActivityId)1202, 1), TryClaim(player, (ActivityId)1202, 2))));
    }

    [Fact]
    public void A_day_of_the_opening_week_has_the_tasks_that_its_row_names()
    {
        TableDataManager.GetById<TableActivityKaifuHappyDay>(1).ActivityIdLis = [603];
        var task = ActivityTask.Of(ActivityId.KaifuOneDay)[4];
        Assert.Equal((ActivityId.KaifuOneDay, "赢得15场战斗", 60304), (task.Activity, task.Text, task.RuleId));
    }

    [Fact]
    public void Points_come_from_the_tasks_of_their_round_and_buy_rewards()
    {
        OnServer(player => player.Report(Fact.Draws, 0, 50));
        SkipDays(8);
        OnServer(player => player.Report(Fact.BattlesWon, 0, 10));
        Own(Coins, 0);
        Enter(BusinessActivityType.Integral, nameof(ActivityIntegral));
        game.Do("shot points-tasks\nclick btnGet\n" + TakeRewards + "gone btnGet\nwait list/1/img_ylq\nclick Gifts\nsleep 0.3\nshot points-gifts\n"
            + "click Exchange\nsleep 0.3\n"
            + "click btnBuy\n" + TakeRewards + "shot points-exchange\nclick list/3/btnBuy\ntext ToastTipUI 积分不足\nclick btn_close");
        Assert.Equal((30, 8000), (Activities._IntegralExchange.ScoreNum, Owned(Coins)));

        game.Do("open ActivityListOne 8\nsleep 0.5\nshot panel-ranking\nclick btn_Rank\nwait RankListUI");
    }
}
