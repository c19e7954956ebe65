namespace Yunfan.Tests;

public sealed class GivingTests : AlliancePlayTest
{
    const int Stone = 101019;

    public GivingTests()
    {
        OnServer(static player => player.Give([(Diamonds, 2000), (Coins, 1_000_000)]));
        Join();
    }

    [Fact]
    public void Donations_open_a_box_that_pays_once_and_all_begins_anew_the_next_day()
    {
        OnServer(static player =>
        {
            player.Alliance().DayFund = 0;
            player.Alliance().NextDeed += TimeSpan.MillisecondsPerHour;
        });
        Open("btn_donate", "CampDonateUI");
        AssertRefused(() => Requests.SendCampGetDonateReward(0), "还不够");
        game.Do("click boxes/box\nwait CommonItemListUI\nsleep .4\nclose CommonItemListUI\nsleep .3");

        long diamonds = ShownCount(Diamonds);
        for (int i = 0; i < 3; i++) game.Do("click CampDonateUI/ScrollList/2/btn_donate\nsleep .4");
        game.Do("text CampDonateUI/ExpRate 1500/5000\ntext LogScrollList/0 云端旅人进行了高级捐献\nwait boxes/RedPoint 0.1\nshot alliance-donated");
        Assert.Equal((diamonds - 600, 3000), (ShownCount(Diamonds), ShownCount(Contribution)));
        Assert.Equal(3, OnServer(static player => Facts.Count(player, Fact.Donations)));
        AssertRefused(() => Requests.SendCampDoate(3), "今日捐献次数已用完");

        game.Do("click boxes/box\n" + CloseReward + "\ngone boxes/RedPoint 0.1");
        Assert.Equal(3100, ShownCount(Contribution));
        AssertRefused(() => Requests.SendCampGetDonateReward(0), "已领取");
        AssertRefused(() => Requests.SendCampGetDonateReward(32), "没有这个宝箱");

        game.Skip(TimeSpan.FromHours(12.1));
        game.Do("text CampDonateUI/ScrollList/2/txt_count 3/3");
        Assert.False(Model.CampUserInfo.GetBoxStage(0));
        Assert.InRange(Model.CampInfo.pDayGuildExp, 0, 500);
    }

    /// <summary>
    /// He sees nothing happen yet, and taps again, now at the button's edge. What the client asks by itself meanwhile is no answer, and holds
    /// nobody up.
    /// </summary>
    [Fact]
    public void Who_taps_again_before_a_slow_server_has_answered_donates_once()
    {
        Open("btn_donate", "CampDonateUI");
        const string Donate = "click CampDonateUI/ScrollList/2/btn_donate\nsleep .6\n";
        var edge = Camera.PixelOf(Tour.Find("CampDonateUI/ScrollList/2/btn_donate")) + new System.Numerics.Vector2(50, 0);
        var hear = NetManager.Instance.recvDelegate;
        Queue<byte[]> late = [];
        NetManager.Instance.recvDelegate = late.Enqueue;
        GlobalSystem.Instance.SendSyncServerTime();
        game.Do(Donate);
        hear(late.Dequeue());
        game.Do($"drag {edge.X:0},{edge.Y:0} 0,0 .05\nsleep .6");
        Assert.Equal(1, OnServer(static player => Facts.Count(player, Fact.Donations)));
        while (late.TryDequeue(out var answer)) hear(answer);
        GlobalSystem.Instance.SendSyncServerTime();
        game.Do(Donate);
        Assert.Equal(2, OnServer(static player => Facts.Count(player, Fact.Donations)));
        NetManager.Instance.recvDelegate = hear;
    }

    [Fact]
    public void A_donation_says_before_and_after_what_the_days_fund_still_takes_of_it()
    {
        OnServer(static player =>
        {
            player.Alliance().DayFund = TableUnionConfig.ZiJinDayLimit - 30;
            player.Alliance().NextDeed += TimeSpan.MillisecondsPerHour;
        });
        Open("btn_donate", "CampDonateUI");
        const string Plain = "CampDonateUI/ScrollList/0/";
        game.Do($"text {Plain}txt_getUnionScore 30\nclick {Plain}btn_donate\nsleep .4\ntext LogScrollList/0 联盟资金+30，贡献+100");
        game.Do($"text {Plain}txt_getUnionScore 0\nclick {Plain}btn_donate\nsleep .4\ntext LogScrollList/0 联盟资金+0，贡献+100");
    }

    [Fact]
    public void A_request_is_granted_after_a_minute_by_a_named_member_and_pays_once()
    {
        long stone = ShownCount(Stone);
        const string Ask = "click CampSupportUI/btnRequest\nwait CampSupportItemUI\nsleep .4\nclick CampSupportItemUI/ScrollList/1/bg\n"
            + "click CampSupportItemUI/btnRequest\nwait requesting\nsleep .4";
        Open("btn_support", "CampSupportUI");
        game.Do(Ask + "\ntext dayRequestCount 2\nclick CampSupportUI/btnCancel\ntext dayRequestCount 3\n" + Ask);
        int request = Model.CampUserInfo.helpInfoList[0].request_id;
        AssertRefused(() => Requests.SendCampRequestHelp(Stone), "还没有结束");
        AssertRefused(() => Requests.SendCampSupport(request), "不能帮助自己");
        AssertRefused(() => Requests.SendCampGetSupport(request), "没有可以领取");

        game.Skip(TimeSpan.FromMinutes(1));
        string helper = OnServer(player => player.Alliance().Requests.Single(open => open.Id == request).Helper);
        game.Do($"text helperName {helper}\nwait redP_support 0.1\nsleep .1\nshot alliance-helped");
        AssertRefused(Requests.SendCampCancelHelp, "没有可以取消");
        game.Do("click btnReward\n" + CloseReward + "\nwait CampSupportUI/btnRequest\ntext dayRequestCount 2");
        Assert.Equal(stone + 200, ShownCount(Stone));
        AssertRefused(() => Requests.SendCampGetSupport(request), "没有可以领取");
    }

    [Fact]
    public void Three_helps_a_day_are_free_and_two_more_cost_diamonds()
    {
        const string Help = "click other_ScrollList/0/btn_help\nsleep .6\n";
        long diamonds = ShownCount(Diamonds);
        Open("btn_support", "CampSupportUI");
        int first = Model.CampOtherHelpInfoList[0].request_id;
        game.Do(Help + "click FriendAddPopUI/Toggle\nclick FriendAddPopUI/btnCancel\ngone FriendAddPopUI\nsleep .3");
        game.Do(Help);
        var answer = new Tap(GAME.G_SMCampHelpUser, sm_camp_help_user.Parser, CampSystem.Instance) { Holds = true };
        game.Do(Help + "click other_ScrollList/1/btn_help\ntext MsgBoxUI/textDesc 20钻石\nclick btnNo\ngone MsgBoxUI");
        answer.Release();
        game.Do("text goldSupportCount 2\nsleep .4");
        Assert.Equal((diamonds, 600), (ShownCount(Diamonds), ShownCount(Contribution)));
        AssertRefused(() => Requests.SendCampSupport(first), "已经结束");
        Assert.Equal(3, Model.CampUserInfo.day_help_count);

        for (int i = 0; i < 2; i++) game.Do(Help + "text MsgBoxUI/textDesc 20钻石\nclick btnYes\ngone MsgBoxUI\nsleep .3");
        game.Do("wait CampSupportUI/img_empty");
        Assert.Equal((diamonds - 40, 1000), (ShownCount(Diamonds), ShownCount(Contribution)));
        Assert.Equal(5, OnServer(static player => Facts.Count(player, Fact.HelpGiven)));

        game.Skip(TimeSpan.FromHours(2));
        Requests.SendCampRequestHelpList();
        game.Pass(.1f);
        AssertRefused(() => Requests.SendCampSupport(Model.CampOtherHelpInfoList[0].request_id), "今日帮助次数已用完");
    }

    [Fact]
    public void Normal_gifts_are_taken_up_to_the_days_limit_and_rare_ones_beyond_it()
    {
        game.Do("gm alliance gift 3 21\ngm alliance gift 1 2\nwait redP_activity");
        Open("btn_activity", "CampGiftsUI");
        game.Do("click CampGiftsUI/ScrollList/0/btn\n" + CloseReward + "\ntext textGiftCount 1/20\nsleep .3");
        game.Do("click btnAutoReward\n" + CloseReward + "\ntext textGiftCount 20/20\nsleep .3");
        var left = Model.GetCampGiftListByUIType(CampDefines.E_GiftUIType.Normal);
        Assert.Equal(3, left.Count);
        AssertRefused(() => Requests.SendGetGiftReward(left[0].pGiftID, left[0].pGiftType), "今日领取次数已用完");

        long contribution = ShownCount(Contribution);
        var rare = Model.GetCampGiftListByUIType(CampDefines.E_GiftUIType.Rare)[0];
        game.Do("click RareTab\ntext CampGiftsUI/ScrollList/0/desc 排名第1\nshot alliance-rare-gifts\nclick btnAutoReward\n" + CloseReward);
        game.Do("wait objGiftEmpty\ngone redP_activity 0.1");
        Assert.Equal(contribution + 100, ShownCount(Contribution));
        AssertRefused(() => Requests.SendGetGiftReward(rare.pGiftID, rare.pGiftType), "已领取");
    }

    [Fact]
    public void An_expired_gift_loses_its_row_and_its_red_point_and_new_ones_come()
    {
        OnServer(static player => player.GiveAllianceGift(Camp_Gift_Type.GiftUserDamRank, [(Coins, 5)]));
        Open("btn_activity", "CampGiftsUI");
        game.Do("wait tab2RedPoint");
        OnServer(static player => player.State.Alliance.Gifts.ForEach(static gift => gift.Created -= TimeSpan.MillisecondsPerDay));
        game.Do("click RareTab\nwait objGiftEmpty 0.2\ngone tab2RedPoint 0.1\ngone redP_activity 0.1");

        game.Skip(TimeSpan.FromDays(3));
        game.Do("wait tab1RedPoint 0.2");
        var shared = Model.GetCampGiftListByUIType(CampDefines.E_GiftUIType.Normal);
        Assert.Equal(6, shared.Count);
        Assert.All(shared, static gift => Assert.NotNull(WorldRules.TeamBoss(gift.campGiftItemInfoVo.pValueList[0])));
        Assert.Equal(3, shared.Count(static gift => gift.pGiftType == Camp_Gift_Type.GiftCampTeamTrade));
        game.Do("click NormalTab\nsleep .3\nshot alliance-shared-gifts");
    }

    [Fact]
    public void Skills_cost_contribution_need_the_alliances_level_and_count_in_battle()
    {
        const string Raise = "click CampScienceUI/ScrollList/0/btn_levelUp\n";
        long Attack() => OnServer(static player => player.Fighters()[0].FightData.Attack);
        long attack = Attack(), power = PersonModel.Instance.GetTeamPower, alliancePower = Model.CampInfo.power;
        Open("btn_science", "CampScienceUI");
        game.Do(Raise + "wait AccessUI\nclose AccessUI\nsleep .5");
        AssertRefused(() => Requests.SendCampScienceLevelUp(1), "不足");

        OnServer(static player => player.Contribute(10_000));
        for (int i = 0; i < 4; i++) game.Do(Raise + "wait CombatPowerTipUI\nclose CombatPowerTipUI\nsleep .4");
        game.Do("wait CampScienceUI/ScrollList/0/obj_mask 0.1\ntext CampScienceUI/ScrollList/0/txt_desc 勇士攻击+32\nshot alliance-skills");
        AssertRefused(() => Requests.SendCampScienceLevelUp(1), "联盟达到3级");
        Assert.Equal(10_000 - Enumerable.Range(1, 4).Sum(level => AllianceRules.SkillLevel(1, level).costDonate), ShownCount(Contribution));
        Assert.InRange(Attack() - attack, 32, 40);
        Assert.True(PersonModel.Instance.GetTeamPower > power);
        Assert.True(Model.CampInfo.power > alliancePower);
        game.LogInAgain();
        Assert.Equal(4, Model.GetCampSkillInfoById(1).skillLevel);

        TrainDuelSystem.Instance.SendGetList(StrongerOrderType.First, StrongerDataType.Power);
        game.Pass(.1f);
        Assert.Equal(4, TrainDuelSystem.Instance.GetTrainDuelVo().dataListTrain.Single(row => row.table.id == (int)Stronger.PowerCampSum).myData);
    }

    [Fact]
    public void The_shop_sells_for_contribution_and_the_page_below_it_leads_to_the_map_from_the_city_too()
    {
        OnServer(static player => player.Contribute(1000));
        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.CampShopUI, 0);
        game.Do("wait CampShopUI\nsleep .6");
        var goods = MarketProxy.Instance.GetTypeShopVo(MarketTypeEnum.Union).pShopItemList[0];
        long owned = ShownCount(goods.itemid);
        game.Do("click CampShopUI/ScrollList/0/btnBuy\nwait MarketBatchBuyUI\nsleep .4\nclick btn_Sure\ngone MarketBatchBuyUI");
        game.Do($"text CampShopUI/ScrollList/0/count {goods.maxBuyCount - 1}/\ntext CampShopUI/devote {1000 - goods.price}");
        Assert.Equal(owned + goods.num, ShownCount(goods.itemid));

        game.Do("click CampShopUI/BtnReturn\ngone CampShopUI\nsleep .3\nclick CampUI/btn_return\nwait MainUI 1\nsleep .5");
        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.CampShopUI, 0);
        game.Do("wait CampShopUI\nclose CampShopUI\nsleep .5\nclick btn_war\ngone CampUI\nwait NWorldMainUI 1");
    }
}
