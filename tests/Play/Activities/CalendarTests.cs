using static Yunfan.Rules.ActivityId;

namespace Yunfan.Tests;

public sealed class CalendarTests : ActivityTest
{
    [Fact]
    public void In_thirty_days_every_kind_opens_gives_what_it_has_once_and_closes()
    {
        HashSet<ActivityId> opened = [], closed = [], gave = [];
        for (int day = 1; day <= 30; day++)
        {
            StopListening();
            var running = OnServer(player => Calendar.FindAll(id => ActivityCommands.Running(player, (int)id) != null));
            Assert.Equal(running, Calendar.FindAll(Activities.isOpenActivity));
            closed.UnionWith(opened.Except(running));
            opened.UnionWith(running);

            OnServer(Advance);
            gave.UnionWith(TakeAll());
            Assert.Empty(Calendar.FindAll(id => Activities.HasRedPoint(id)));

            game.Skip(TimeSpan.FromDays(1));
            AccountSystem.Instance.OnLogout(isInGame: true);
            game.Pass(1, frame: .1f);
            game.EnterCity();
            game.Pass(.1f);
        }

        Assert.Equal([DaySignInTwo, DaySignInThree], Calendar.Except(opened));
        ActivityId[] withoutClaims = [KaifuBossSL, RankMakeMoneyActivity, RankGuanKaActivity, KaifuRankGuanka, KaifuRankZhanLi, KaifuRankMoney];
        Assert.Equal(withoutClaims.Order(), opened.Except(gave).Order());
        Assert.All([SevenDaya, FirstRechargeSix, FirstRechargeThirty, KaifuTotalCharge, KaifuOneDay, DiamondReturn],
            id => Assert.Contains(id, closed));
        Assert.Equal((DaySignInTwo, 1), (Activities._SignInVo.Id, Activities._SignInVo.curDayNum));
        Assert.False(Activities.Find<StepRecord>(HaveFunGift2).isBuy);
        Assert.Equal(6, OnServer(player => player.State.Mails.Count(mail => mail.Title.EndsWith("排名奖励"))));

        foreach (var calendar in new[] { DaySignInThree, DaySignInOne })
        {
            SkipDays(30);
            Assert.Equal((calendar, 0), (Activities._SignInVo.Id, Activities._SignInVo.SignInDayNum));
        }
    }

    [Fact]
    public void What_was_reached_paid_for_and_not_fetched_comes_by_mail_when_its_round_is_over()
    {
        StopListening();
        OnServer(player =>
        {
            TryClaim(player, HaveFunGift2, 0);
            Advance(player);
            FeastBoxesActivity.AddPoints(player, 10);
            player.Settle();
        });
        AccountSystem.Instance.OnLogout(isInGame: true);
        game.Skip(TimeSpan.FromDays(30));
        game.Pass(1, frame: .1f);
        game.EnterCity();
        SkipDays(1);

        var letters = OnServer(player => player.State.Mails.FindAll(mail => mail.Text.StartsWith("活动结束了")))
            .ToDictionary(mail => mail.Title, mail => mail.Items);
        Assert.Equal(["七日充值奖励", "每日累充奖励", "累计充值奖励", "招募令奖励", "精英战令奖励", "开服庆典奖励", "开服竞赛奖励"], letters.Keys);
        Assert.Equal((117_000, 3375), (letters["招募令奖励"][Coins], letters["招募令奖励"][Diamonds]));
        Assert.Equal([Coins], letters["精英战令奖励"].Keys);
        // One for the day's last task, and two from the box that its five tasks fill.
        Assert.Equal(3, letters["开服庆典奖励"][Ticket]);
    }

    [Fact]
    public void The_server_refuses_what_is_closed_unknown_unreached_or_unpaid()
    {
        (ActivityId, int)[] claims =
        [
            (DiamondReturn, 0), (IntegralCheap3, 0), (KaifuOneDay + 1, 0), ((ActivityId)777, 0),
            (KaifuOneDay, 9), (KaifuOneDay, -1), (DaySignInOne, 7), (WeekCard, 1), (SevenDaya, 2), (KaifuRankGuanka, 0), (HaveFunGift1, int.MaxValue),
            (KaifuOneDay, 3), (HaveFunGift1, 1), (DayTotalCharge, 0), (KaifuTotalCharge, 1), (CollectReward, 1),
            (ActivityId.SevenDayConstantCharge, 1),
            (DaySignInOne, 5), (DaySignInOne, SignInRules.MakeUp), (DaySignInOne, SignInRules.Second), (FirstRankTask, 0),
            (GrowthFund, 1), (FirstRechargeSix, 1), (PerDayFirstCharge1, 1),
        ];
        Assert.All(claims, claim => Assert.False(OnServer(player => TryClaim(player, claim.Item1, claim.Item2))));
    }

    [Fact]
    public void A_pack_that_is_paid_after_its_activity_has_ended_is_delivered()
    {
        ActivitySystem.Instance.SendReceive(PerDayFirstCharge1, 0);
        SkipDays(1);
        long before = Owned(Diamonds);
        Pay(1);
        Assert.Equal(before + 10, Owned(Diamonds));
    }

    [Fact]
    public void Buttons_come_and_go_with_their_activities_and_open_pages_outlive_them()
    {
        static bool[] Shown() => Array.ConvertAll([BusinessActivityType.KaifuHappy, BusinessActivityType.KaiFuRank, BusinessActivityType.Integral,
            BusinessActivityType.DiamondReturn], type => ButtonOf(type).Active);
        Assert.Equal([true, true, false, false], Shown());
        SkipDays(7);
        Assert.Equal([true, true, true, true], Shown());

        (string Page, int Days)[] visits =
        [
            ("ActivityKaifuHappyNew", 1), ("ActivityListNew 2 1", 3), ("ActivityIntegral 2", 4), ("ActivityListOne 8", 5),
            ("ActivityDiamondReturn", 4), ("ActivityGiftList2", 4), ("ActivityDayFirstCharge", 1), ("ActivityListNew 0 0", 3),
        ];
        foreach (var (index, (page, days)) in visits.Index())
        {
            game.Do($"open {page}\nsleep 0.3");
            game.Skip(TimeSpan.FromDays(days));
            game.Do($"sleep 1.1\nshot ended-{index}");
            if (index < 4) Assert.True(Shows("Nothing"), page);
            Activities.isTanGiftList2 = false;
            game.Do($"close {page.Split(' ')[0]}\nsleep 0.3");
        }
        game.Do("gm activity day 16\nsleep 1.2");
        Assert.Equal([false, false, false, false], Shown());
    }

    [Fact]
    public void The_buttons_of_packs_and_of_the_day_lead_to_their_pages()
    {
        Enter(BusinessActivityType.GiftList, nameof(ActivityGiftList2022));
        game.Do("click btn_close\nsleep 0.4");
        Enter(BusinessActivityType.GiftList2, nameof(ActivityGiftList2));
        game.Do("click btn_close\nsleep 0.4");
        Enter(BusinessActivityType.PerDayFirstCharge, "DayTotalChargeArea");
    }

    [Fact]
    public void A_log_out_forgets_the_records_and_the_next_login_asks_for_them()
    {
        OnServer(player => TryClaim(player, WeekCard, 0));
        game.Pass(.1f);
        Assert.True(Activities._WeekCard.isBuy);

        AccountSystem.Instance.OnLogout(isInGame: true);
        Assert.Null(Activities._WeekCard);
        game.Pass(1);
        OnServer(player => player.State.Activities.Clear());
        game.EnterCity();
        game.Pass(.5f);
        Assert.False(Activities._WeekCard.isBuy);
    }

    [Fact]
    public void Each_kind_of_record_goes_to_its_place_and_another_account_finds_none_of_them()
    {
        const int FirstTaken = 1;
        (ActivityId Place, sm_activity_info Info, bool Waits)[] cases =
        [
            (SevenDaya, new() { SevenData = new() { CurValue = 3, RewardFlag = 0b101 } }, true),
            (FirstRechargeSix, new() { FirstCharge = new() { MainId = 54, BuyTime = 1, FinishDay = 1, RewardFlag = FirstTaken } }, false),
            (CycleTotalCharge, new() { CostGold = new() { MainId = 11, CurValue = 6, RewardFlag = FirstTaken } }, true),
            (GrowthFund, new() { InvestInfo = new() { MainId = 14 } }, false),
            (GrowthFund, new() { InvestInfo = new() { MainId = 14, IsBuyOpen = true } }, true),
            (MonthCard, new() { MorthCard = new() { MainId = 402, BuyFlag = 1 } }, true),
            (FreeCard, new() { MorthCard = new() { MainId = 403, RewardFlag = 1 } }, false),
            (DaySignInOne, new() { SignIn = new() { MainId = 52, CurDay = 1, SignInFlag = 1, TodayRechargeFlag = true } }, true),
            (KaifuOneDay + 2, new() { Collect = new() { MainId = 603, Datas = { new collect_data { Value = 3, MaxValue = 3 } } } }, true),
            (IntegralTarget3, new() { Collect = new() { MainId = 67 } }, false),
            (CollectReward, new() { CollectReward = new() { MainId = 615, CurValue = 60 } }, true),
            (IntegralExchange3, new() { CollectReward = new() { MainId = 66, CollectMoney = 9 } }, false),
            (IntegralCheap3, new() { OnSaleBuy = new() { MainId = 65 } }, false),
            (PerDayFirstCharge1, new() { OnSaleBuy = new() { MainId = 805 } }, false),
            (LimitTimeGift1, new() { OnSaleBuy = new() { MainId = 301, ItemList = { 0 } } }, true),
            (DiamondReturn, new() { DelayBuy = new() { MainId = 55, Infos = { new delay_buy_info() } } }, true),
            (HaveFunGift2, new() { RecruitCommandInfo = new() { MainId = 57, CurDay = 2 } }, false),
            (GuanKaLingFree, new() { RecruitCommandMainInfo = new() { MainId = 59, IslandChapter = 1 } }, true),
            (ZhanLing3Free, new() { RecruitCommandTaskInfo = new() { MainId = 63, CurValue = 99 } }, false),
            (DayTotalCharge, new() { DailyRechargeInfo = new() { MainId = 58, CurValue = 6 } }, true),
            (ActivityId.SevenDayConstantCharge, new() { WeeklyRechargeInfo = new() { RechargeDays = 7, RewardDays = 5 } }, false),
            (KaifuBossSL, new() { BossChallengeInfo = new() { MainId = 61 } }, false),
        ];
        int events = 0;
        var listeners = new EventListeners().On(EventName.EVNET_UPDATE_ACTIVITY_INFO, _ => events++)
            .On(EventName.EVENT_UPDATE_SEVENDAYSDATA, () => events++).On(EventName.EVENT_UPDATE_DAYACTIVITY_INFO, () => events++)
            .On(EventName.EVENT_UPDATE_NEW_LIMITACTIVITY, () => events++);
        foreach (var (place, info, waits) in cases)
        {
            var before = Activities.Find<ActivityRecord>(place);
            ActivitySystem.TakeRecord(info);
            Assert.NotSame(before, Activities.Find<ActivityRecord>(place));
            Assert.True(waits == Activities.Find<ActivityRecord>(place).HasRedPoint, $"{place}");
        }
        ActivitySystem.TakeRecord(new() { OnSaleBuy = new() { MainId = 401 }, DailyRechargeInfo = new() { MainId = 59 } });
        Assert.Equal(cases.Length, events);
        listeners.Clear();

        ActivitySystem.Instance.OnReset();
        Assert.All(cases, known => Assert.Null(Activities.Find<ActivityRecord>(known.Place)));
        Assert.Null(Activities._DiamondIsLandVo);

        // Without any record the pages that are always within reach still open, and every tab may be touched.
        game.Expect("未找到活动时间");
        game.Do("open ActivityListNew 0 0\nsleep 0.5\nshot hub-without-records\nclick WeekCardArea/_BtnBuy\n"
            + "click btnCollect\nsleep 0.2\nclick tabGrowth\n"
            + "wait Nothing\nclick tabLimited\nclick btn_close\nsleep 0.4\nopen ActivityGiftList2022\nsleep 0.4\nclick Week\n"
            + "click Month\nclick Supply");
    }
}
