namespace Yunfan.Tests;

public sealed class TradePortTests : AlliancePlayTest
{
    const int Map = 101080;

    static TradePortModel Port => TradePortModel.Instance;
    static TradePortSystem Trade => TradePortSystem.Instance;
    static List<int> Marked => [.. PersonModel.Instance.GetPersonList().Where(static h => h.tradePortTaskId != 0).Select(static h => h.id).Order()];

    public TradePortTests() => game.Do("gm hero all 40\nsleep .2");

    void OpenPort() => game.Do("click tabSea\nwait btnTrade\nsleep 1\nshot trade-button\nclick TradeEntry\nwait TradePortUINew\nsleep .8");

    TradePortVo OpenFirstVoyage()
    {
        game.Do("click TradePortUINew/list/0/btnInterCept\nwait TradePortSelectUI\nsleep .5");
        return Port.GetListVo()[0];
    }

    [Fact]
    public void A_crew_is_away_until_its_voyage_is_collected_and_the_voyage_pays_once()
    {
        OpenPort();
        var voyage = OpenFirstVoyage();
        long coins = ShownCount(TradeRules.TradeCoin);
        game.Do("click btnAkeyFight\nwait addScoreCheck\nsleep .1\nshot trade-crew");
        game.Do("cut\nwait ReConnectUI\ngone ReConnectUI\nsleep .5");      // leaves them picked
        game.Do("click btnGo\ngone TradePortSelectUI\nsleep 1\nshot trade-sailing");
        var crew = Marked;
        Assert.Equal(voyage.addConditionList.Count, crew.Count);
        Assert.Equal(coins - voyage.table.consumeNum, ShownCount(TradeRules.TradeCoin));
        Assert.Equal(1, OnServer(static player => Facts.Count(player, Fact.TradeVoyages)));

        game.Restart();
        game.StopServer();
        game.StartServer();
        game.LogInAgain();
        Assert.Equal(crew, Marked);
        int idle = crew.Find(id => !PersonModel.Instance.isInFightList(id));
        Assert.NotNull(OnServer(player => player.WhyBusy(player.Hero(idle))));
        // As the question says, his rebirth does not touch the voyage.
        OnServer(player => player.Give(MoneyItems.Diamonds, HeroCosts.RebirthPrice.Diamonds));
        UIManager.Instance.OpenPage(nameof(PersonRebirthUI), PersonModel.Instance.GetPerson(idle));
        game.Do("sleep .5\nclick PersonRebirthUI/btnOk\nwait PersonRebirthTipsUI\nsleep .4\nclick PersonRebirthTipsUI/btnOk\n" + CloseReward);
        Assert.Equal(1, PersonModel.Instance.GetPerson(idle).level);
        Trade.SendTradeReward([voyage.taskId]);
        game.Pass(.1f);
        Assert.Equal(crew, Marked);

        var owed = voyage.rewardItemList.ConvertAll(reward => (reward.id, ShownCount(reward.id) + reward.num));
        OpenPort();
        game.Skip(TimeSpan.FromMinutes(voyage.table.taskTime));
        game.Do("sleep .2\nshot trade-back");      // the page has stayed open
        Assert.True(Tour.Find("btnAkeyGetReward").Get<ButtonScaler>().Available);
        game.Do("click TradePortUINew/list/0/btnGetReward\n" + CloseReward + "\nsleep .3\nclick btnAkeyGetReward\ntext ToastTipUI 没有可领取的任务");
        Trade.SendTradeReward([voyage.taskId]);
        game.Pass(.1f);
        Assert.Equal(owed, owed.ConvertAll(reward => (reward.id, ShownCount(reward.id))));
        Assert.Empty(Marked);
        Assert.Equal(5, Port.GetListVo().Count(task => task.taskId != voyage.taskId));
    }

    [Fact]
    public void A_crew_picked_by_hand_is_free_again_when_the_page_closes_and_brings_no_extras_when_it_is_short()
    {
        OpenPort();
        var voyage = OpenFirstVoyage();
        game.Do("click btnGo\ntext ToastTipUI 派遣条件不足");
        foreach (int card in new[] { 0, 1, 0 }) game.Do($"click PersonList/{card}\nsleep .3");
        Assert.Single(Marked);
        game.Do("click TradePortSelectUI/btn_Close\ngone TradePortSelectUI\nsleep .4");
        Assert.Empty(Marked);

        OpenFirstVoyage();
        game.Do("click PersonList/0\nclick btnGo\ngone TradePortSelectUI");
        Assert.Single(voyage.fightList);
        Assert.DoesNotContain(voyage.rewardItemList, static reward => reward.isAdd);
    }

    /// <summary>The strongest would have the power that the voyage asks for, and stay at home all the same.</summary>
    [Fact]
    public void The_picked_crew_has_the_fewest_stars_that_will_do_and_nobody_twice()
    {
        const int Scholar = 1004, Inventor = 1008;
        long power = PowerOfStrongest(type: 1, count: 2) + PowerOfStrongest(type: 2, count: 1);
        var voyage = new TradePortVo();
        voyage.FullData(new() { TaskId = 99, Rank = 1, TaskCondition = new() { Star = 2, WaiterTypes = { 1, 2, 1 }, NeedPower = power } });
        Assert.True(voyage.SetAKeyFight());
        Assert.Equal([Scholar, Inventor], voyage.fightList.Take(2).Select(static hero => hero.personId));
        Assert.Equal(3, Marked.Count);
        voyage.ClearFightPerson();

        static long PowerOfStrongest(int type, int count) => PersonModel.Instance.GetPersonList()
            .Where(hero => hero.tabPerson.personType == type).Select(static hero => (long)hero.GetPower()).OrderDescending().Take(count).Sum();
    }

    [Fact]
    public void The_server_checks_crew_and_price_and_a_refresh_spares_voyages_at_sea()
    {
        var (first, second) = (Port.GetListVo()[0], Port.GetListVo()[1]);
        first.SetAKeyFight();
        int hero = first.fightList[0].id;
        int unfit = PersonModel.Instance.GetPersonList().Find(other => !first.isCanFight(other)).id;
        AssertRefused(() => Trade.SendTradeGo(first.taskId, []), "派遣条件不足");
        AssertRefused(() => Trade.SendTradeGo(first.taskId, [hero, hero]), "派遣条件不足");
        AssertRefused(() => Trade.SendTradeGo(first.taskId, [9999]), "没有这位勇士");
        AssertRefused(() => Trade.SendTradeGo(first.taskId, [unfit]), "不满足上阵条件");
        AssertRefused(() => Trade.SendTradeQuick(first.taskId), "还没有出发");
        first.IsCanGoToSail(showTips: true, bSendProtoc: true);
        game.Pass(.1f);
        AssertRefused(() => Trade.SendTradeGo(first.taskId, [hero]), "已经出发");
        AssertRefused(() => Trade.SendTradeGo(second.taskId, [hero]), "贸易任务中");
        OnServer(static player => player.TryTake(TradeRules.TradeCoin, player.Count(TradeRules.TradeCoin)));
        second.SetAKeyFight();
        AssertRefused(() => Trade.SendTradeGo(second.taskId, [second.fightList[0].id]), "贸易币不足");
        second.ClearFightPerson();

        static string Offer() => string.Join(' ', Port.GetListVo().OrderBy(static t => t.taskId).SelectMany(static t => t.addConditionList));
        var (offer, maps, crew) = (Offer(), ShownCount(Map), Marked);
        OpenPort();
        Port.GetListVo().ForEach(voyage => voyage.taskRank = voyage == first ? 3 : 1);
        game.Do("click btnRefresh\nwait TradePortRefeshUI\nsleep .4\nclick btnOk\ngone TradePortRefeshUI");
        Assert.NotEqual(offer, Offer());
        Assert.Equal((maps - 1, true), (ShownCount(Map), first.HasSailed));
        Assert.Equal(crew, Marked);
    }

    [Fact]
    public void A_port_without_voyages_opens_and_its_buttons_do_no_harm()
    {
        ProtocolHandler.GetInstance().MockRecvMsg(GAME.G_SMCampTradeInfo, new sm_camp_trade_info { TradeLevel = 1 });
        game.Do("open TradePortUINew\nsleep .8\nclick btnRefresh\nclick addRefreshBtn\nclick btnAkeyGetReward\ntext ToastTipUI 没有可领取的任务");
    }

    [Fact]
    public void The_older_page_scrolls_an_unfolded_voyage_out_from_below_its_sheet()
    {
        game.Do("open TradePortUI\nsleep .5\nclick Voyage#4/btnFold\nsleep .6\nclick Voyage#4/btnCrew\nsleep .8\nshot trade-older-scrolled");
        game.Do("click Voyage#4/btnCrew\nclick Voyage#4/btnAction\nsleep .2");
        Assert.NotEmpty(Marked);
    }

    [Fact]
    public void On_the_older_page_a_voyage_is_ended_at_once_for_diamonds()
    {
        const string Act = "click TradePortUI/btnAction\nsleep .5\n";
        OnServer(static player => player.Give(Diamonds, 500));
        game.Do("open TradePortUI\nsleep .5\n" + Act + "click btnCrew\nsleep .8\nshot trade-older\n" + Act);
        var voyage = Port.GetListVo().Single(static task => task.HasSailed);
        long diamonds = ShownCount(Diamonds);
        game.Do(Act + "click btnOk\ngone TradePortQuickUI\nsleep .3");
        Assert.Equal(diamonds - voyage.table.taskTime / 2, ShownCount(Diamonds));
        Assert.Equal(voyage.addConditionList.Count, voyage.fightList.Count);
        game.Do(Act + CloseReward);
        Assert.Empty(Marked);
    }

    [Fact]
    public void The_seas_tax_fills_the_trade_coins_up_to_their_limit()
    {
        OnServer(static player =>
        {
            player.State.Sea.Chapter = 2;
            player.Give(TradeRules.TradeCoin, 500);
            player.PushBonuses();
        });
        game.Skip(TimeSpan.FromHours(8));
        SeaSystem.Instance.cm_tower_box_reward();
        game.Pass(.2f);
        Assert.Equal(Port.TRADEITEMNUM, ShownCount(TradeRules.TradeCoin));
    }
}

public sealed class TradePortOpeningTests : PlayTest
{
    [Fact]
    public void The_map_says_what_opens_the_port_which_is_stocked_once_then_and_the_tax_brings_its_coins()
    {
        game.EnterAsNewPlayer();
        game.Do("gm island tochapter 2\nsleep .5");
        Assert.Empty(TradePortModel.Instance.GetListVo());
        game.Do("gm openFunc open Union\ngm alliance join 1\nsleep .2");
        CampUI.ShowWorldMap();
        game.Do("wait NWorldMainUI\nsleep 1\nclick TradeEntry\ntext ToastTipUI 完成主线任务\nclick NWorldMainUI/btnReturn\nwait MainUI");
        game.Do("gm openFunc open SeaTrade\nsleep .2");
        Assert.Equal((5, 400), (TradePortModel.Instance.GetListVo().Count, UserDataModel.Instance.TradePortMonry));
        Assert.Equal(1, TradePortModel.Instance.GetTradePortByIndex(1).taskRank);
        Assert.Equal(1, UserDataModel.Instance.GetItemHangUpOutSpeed(TradeRules.TradeCoin));
    }
}
