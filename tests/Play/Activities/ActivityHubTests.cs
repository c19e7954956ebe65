using static Yunfan.Rules.ActivityId;

namespace Yunfan.Tests;

public sealed class ActivityHubTests : ActivityTest
{
    void EnterHub() => Enter(BusinessActivityType.ActivityListOne, nameof(ActivityListNew));

    [Fact]
    public void Signing_in_making_up_collecting_twice_and_a_box()
    {
        OnServer(player => TryClaim(player, DaySignInOne, SignInRules.Today));
        game.Do(TakeRewards);
        SkipDays(4);
        Own(Diamonds, 120);
        Own(Coins, 0);
        EnterHub();
        game.Do("shot hub-sign-in\nclick _btn_signIn\nwait ActivitySignBuyUI\nsleep 0.4\nshot sign-vip\nclick btnOk\n" + TakeRewards);
        Assert.Equal(3000, Owned(Coins));

        game.Do("click _btn_signInTwo\nwait ActivitySecondSignTip\nsleep 0.4\nshot sign-second\nclick btnCancel\ngm charge 6\nsleep 1.1\n"
            + "click _btn_signInTwo\n" + TakeRewards + "gone _btn_signInTwo");
        Assert.Equal(9000, Owned(Coins));      // doubled, now that he is a VIP

        for (int day = 2; day <= 4; day++)
            game.Do("click _btn_busign\nwait ActivityOriSignUI\nsleep 0.4\nshot sign-make-up\nclick btnOk\n" + TakeRewards);
        Assert.Equal(120 - 20 - 40 - 60 + 50, Owned(Diamonds));      // the fourth day brings 50
        game.Do("text SignInDayNum 5天\nshot hub-signed\nclick boxes/Reward\n" + TakeRewards);
        Assert.False(Activities.isHaveSignInRedPoint());

        game.LogInAgain();
        var signed = Activities._SignInVo;
        Assert.Equal((5, 3, true), (signed.SignInDayNum, signed.fill_check_count, signed.IsGetRewardProgress(5)));
    }

    [Fact]
    public void A_calendar_that_begins_at_midnight_shows_its_first_day()
    {
        SkipDays(29);
        EnterHub();
        SkipDays(1);
        game.Do("click _btn_signIn\n" + TakeRewards + "text SignInDayNum 1天");
    }

    [Fact]
    public void A_pass_that_begins_again_at_midnight_shows_its_first_step_and_ends_the_last_round_s_offer()
    {
        SkipDays(29);
        StopListening();
        OnServer(player => Enumerable.Range(0, 30).All(step => TryClaim(player, HaveFunGift1, step)));
        EnterHub();
        game.Do("click tabGrowth\nclick Btn_zhaomuLing\nsleep 0.3\nclick PersonLingArea/btnBuy\nwait ActivityBuyHaveFun\nsleep 0.5");
        SkipDays(1);
        game.Do("gone ActivityBuyHaveFun 1\nclick PersonLingArea/btnGet");
    }

    [Fact]
    public void The_other_calendar_too_gives_a_second_time_after_a_payment()
    {
        OnServer(player => TryClaim(player, DaySignInOne, SignInRules.Today));
        game.Do(TakeRewards + "gm charge 6\nsleep 1.1\nopen ActivityListOne 3\nsleep 0.5\nshot calendar-again\nclick btn_SignInTwo\n" + TakeRewards
            + "gone btn_SignInTwo\nshot calendar-done");
        Assert.False(Activities.isHaveSignInRedPoint());
    }

    [Fact]
    public void Opened_on_a_later_tab_the_hub_logs_that_one_alone()
    {
        List<string> log = [];
        ZOLogger.Sink += (_, line) => log.Add(line);      // GameRun takes it off again
        game.Do("open ActivityListNew 1 1\nsleep 0.5");
        Assert.Contains("GrowthFund", Assert.Single(log, line => line.Contains("_Icon_Operate")));
    }

    [Fact]
    public void A_tab_that_was_covered_by_a_full_page_still_hears_of_its_reward()
    {
        EnterHub();
        game.Do("open BagUI\nsleep 0.5\nclick BagUI/btn_close\ngone BagUI\nclick _btn_signIn\n" + TakeRewards + "text SignInDayNum 1天");
    }

    [Fact]
    public void A_card_is_bought_gives_once_a_day_raises_the_island_and_runs_out()
    {
        Own(Diamonds, 0);
        Enter(BusinessActivityType.MonthCard, nameof(ActivityListNew));
        game.Do("shot hub-cards\nclick WeekCardArea/_BtnBuy");
        Pay(12);
        game.Do(TakeRewards + "click WeekCardArea/_BtnGet\n" + TakeRewards + "text DiamondIsland/level LV1\ntext efficiency 2.8");
        Assert.Equal(340, Owned(Diamonds));

        game.Skip(TimeSpan.FromHours(3.5));
        game.Do("text diamonds 8\nshot hub-island\nclick btnCollect\ntext diamonds 0\ntext DiamondIsland/time 00:30");
        Assert.Equal(348, Owned(Diamonds));
        Assert.False(Activities.isMonthCardRedPoint());

        game.Do("click Btn_DayCharge\nsleep 0.3\nshot hub-day-charge\nclick btnGet\n" + TakeRewards);
        game.Do("click Btn_sevenDayCharge\nsleep 0.3\nshot hub-charge-days\nclick btnGet\n" + TakeRewards + "click Btn_Card");

        game.Skip(TimeSpan.FromDays(30));
        game.Do("text diamonds 22\ntext efficiency 2\ntext DiamondIsland/time 08:00:00\nclick WeekCardArea/_BtnBuy");
        Pay(30);
    }

    [Fact]
    public void The_day_s_last_quick_taxes_are_for_players_with_the_card()
    {
        const string TakeTax = "open SeaChapterRevenueQuickFightUI\nsleep 0.5\nclick btnQuickFight\nsleep 0.5\n";
        Own(Diamonds, 1000);
        OnServer(static player => player.State.QuickIncomes = 4);
        SeaModel.Instance.SetTowerAlreadyUseQuickFightCount(4);
        game.Do(TakeTax + "shot quick-tax-without-card\nclose SeaChapterRevenueQuickFightUI");
        Assert.Equal(4, OnServer(static player => player.State.QuickIncomes));

        OnServer(static player => TryClaim(player, WeekCard, 0));
        game.Do(TakeRewards + TakeTax + "wait CommonItemRewardUI\nclose CommonItemRewardUI");
        Assert.Equal(5, OnServer(static player => player.State.QuickIncomes));
    }

    [Fact]
    public void Privilege_cards_and_the_fund()
    {
        EnterHub();
        game.Do("click tabGrowth\nsleep 0.3\nclick SpecialFreeCard/_BtnGet\n" + TakeRewards + "click PersonDevelopCard/_BtnBuy");
        Pay(68);
        game.Do(TakeRewards + "text PersonDevelopCard/_RemainDate 30天\nshot hub-privileges");
        Assert.Equal(5, UserDataModel.Instance.serverHighData.DayHalfGoldResumeCount);

        // Whoever has used them up reads why the next ticket costs twice as much.
        Own(Diamonds, 500);
        Model.OpenItemBuyData(Ticket, isTen: false);
        game.Do("text JianLliTip 今日半价剩余：5\nclick btn_Max\nclick btn_Sure\ngone MarketBatchBuyUI\nsleep 0.5");
        Model.OpenItemBuyData(Ticket, isTen: false);
        game.Do("text JianLliTip 今日半价剩余：0\nclick btn_Cancel\ngone MarketBatchBuyUI");

        Own(Diamonds, 0);
        game.Do("click Btn_Growth\nsleep 0.3\nshot hub-fund\nclick btnGet\ntext ActivityBuyUI/priceNum 1800\nsleep 0.4\n"
            + "shot fund-offer\nclick btnOk");
        Pay(98);
        game.Do("gone btnBuy\nsleep 1\nclick btnGet\n" + TakeRewards);
        Assert.Equal(300, Owned(Diamonds));

        OnServer(player => player.State.Market.HalfPriceTickets = 1);
        SkipDays(1);
        Assert.Equal(5, OnServer(player => player.State.Market.HalfPriceTickets));
    }

    [Fact]
    public void A_card_opens_the_fourth_team_for_good()
    {
        EnterHub();
        Assert.False(PersonModel.Instance.IsTeamUnlock(3));
        game.Do("click tabGrowth\nsleep 0.3\nclick OverValueCard/_BtnBuy");
        Pay(30);
        game.Do(TakeRewards + "shot hub-fourth-team");
        Assert.True(PersonModel.Instance.IsTeamUnlock(3));
        SkipDays(30);
        game.LogInAgain();
        Assert.True(PersonModel.Instance.IsTeamUnlock(3));
    }

    [Fact]
    public void A_pass_gives_its_free_track_offers_the_paid_one_and_then_gives_that()
    {
        OnServer(player =>
        {
            player.Report(Fact.TaskPoints, 0, 250);
            player.State.Sea.Chapter = 3;
            player.Report(Fact.IslandsCleared);
        });
        Own(Diamonds, 0);
        EnterHub();
        game.Do("click tabGrowth\nclick Btn_IslandLing\ntext Progress 已占领海域:2\nshot hub-island-pass\nclick Btn_zhaomuLing\n"
            + "sleep 0.2\nshot hub-recruit-pass\n"
            + "click Btn_Ling3\ntext Progress 250\nclick btnGet\nwait ActivityGetLingReturn\nsleep 0.4\nshot pass-more\nclick BtnBuy\n"
            + "wait ActivityBuyHaveFun\nsleep 0.5\nshot pass-offer\nclick ActivityBuyHaveFun/BtnBuy");
        Pay(128);
        game.Do("gone btnBuy\nsleep 0.3\nclick btnSecondGet\n" + TakeRewards + "shot hub-elite-pass\nclick NotCanGet\nwait TaskUI");
        Assert.Equal(50, Owned(Diamonds));
    }

    [Fact]
    public void A_boss_is_fought_when_the_team_is_strong_enough_and_pays_once()
    {
        EnterHub();
        game.Do("click tabLimited\nsleep 0.3\nshot hub-charge-total\nclick btnGet\n" + TakeRewards);
        Assert.False(Shows("Btn_Boss"));
        game.Do("click btnGo\nwait RechargePanel\nsleep 0.3\nclick ActivityGiftList2022/btn_close\nsleep 0.3");
        EnterHub();
        game.Do("click tabLimited");
        SkipDays(1);
        game.Do("click Btn_Boss\nsleep 0.5\nclick _btnChallenge\nsleep 0.3");
        Assert.False(OnServer(player => player.IsFighting() || TryClaim(player, KaifuBossSL, 0)));

        Own(Diamonds, 0);
        game.Do("gm hero team 20\nsleep 2\nclick _tabSelection/Boss#3\nsleep 0.3\nshot hub-boss\nclick _btnChallenge\n"
            + "wait MatchThreeUI 30\nfree\nshot boss-fight\n"
            + "gm battle win\nwait MatchThreeResultUI 30\nsleep 3\nclick btnConfirm\nwait _killed 30\nsleep 1\nshot hub-boss-beaten");
        Assert.Equal(30, Owned(Diamonds));
        Assert.False(OnServer(player => TryClaim(player, KaifuBossSL, 2)));
    }

    /// <summary>The power that it asks for is that of all of them.</summary>
    [Fact]
    public void Every_team_fights_the_boss()
    {
        game.Do("gm hero team 20");
        SkipDays(1);
        int teams = OnServer(player =>
        {
            player.State.Functions.Add((int)TableOpenFuncEnum.PersonTeamTwo);
            player.State.Teams[1][0] = player.GiveHero(player.Team(0)[0].Template).Id;
            TryClaim(player, KaifuBossSL, 2);
            return player.Battle.Session.Start.StartFight.OwnerBatchCount;
        });
        Assert.Equal(2, teams);
    }

    [Fact]
    public void The_second_cycle_of_bosses_asks_more_than_the_first_even_in_a_realm_of_beginners()
    {
        SkipDays(8);
        var layers = OnServer(player => RankCommands.Layers(player, new()));
        int[] second = [.. new[] { layers.Power100, layers.Power80, layers.Power20 }.Select(BossChallengeRules.PowerFor)];
        Assert.All(TableDataManager.GetById<TableActivityKaifuBossSL>(1).fightNum, (first, boss) => Assert.InRange(first, 1, second[boss] - 1));
    }

    [Fact]
    public void Later_bosses_follow_the_power_of_the_realm_and_their_cycles_come_round_again()
    {
        game.Do("gm hero team 40");
        SkipDays(8);
        EnterHub();
        game.Do("click tabLimited\nclick Btn_Boss\ntext _title 第2轮\nsleep 0.3\nshot hub-boss-later");
        var layers = OnServer(player => RankCommands.Layers(player, new()));
        Assert.Equal($"{BossChallengeRules.PowerFor(layers.Power100)}", TextOf("_fightNum"));
        game.Do($"click _tabSelection/Boss#3\ntext _fightNum {BossChallengeRules.PowerFor(layers.Power20)}\nclick _btnChallenge\n"
            + "wait MatchThreeUI 30\nfree\ngm battle win\nwait MatchThreeResultUI 30\nsleep 3\nclick btnConfirm\nwait _killed 30");

        foreach (int cycle in new[] { 3, 4, 2 })
        {
            SkipDays(7);
            game.Do($"text _title 第{cycle}轮\ngone _killed\nsleep 0.3\nshot hub-boss-{cycle}");
        }
    }
}
