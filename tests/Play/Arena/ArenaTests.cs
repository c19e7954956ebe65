namespace Yunfan.Tests;

public sealed class ArenaTests : PlayTest
{
    static PvpArenaConfig Arena => PvpArenaConfig.Instance;
    static PvpArenaSystem Requests => PvpArenaSystem.Instance;

    public ArenaTests()
    {
        game.EnterCity();
        game.Do("gm hero team 20\nsleep 4");
    }

    void Open(int place) => game.Do($"gm arena place {place}\nopen PvpArenaUI\nsleep 1");
    long Coins() => Owned(ArenaRules.Coin);

    static string Room(Predicate<PvpRoomVo> which) => $"PvpArenaUI/list/{Arena.fightList.FindLastIndex(which)}";
    static string Own => Room(room => room.IsOwn);
    static string Above => Room(room => room.fightPos < Arena.curFightPos);
    static string Below => Room(room => room.fightPos == Arena.curFightPos + 1);

    [Fact]
    public void A_newcomer_wins_a_room_climbs_and_watches_his_fight_again()
    {
        game.Do("click MainUI/openBtn\nsleep 0.5\ntext MainUI/scrollList/1 未上榜\nopen PvpArenaUI\nsleep 1");
        game.Do("shot arena-new\ntext PvpArenaUI/myPos 未上榜");
        var loser = Arena.fightList[1];
        game.Do("click PvpArenaUI/list/1/RobRoomBtn\ntext ToastTipUI 挑战成功\nsleep 0.6\nshot arena-won");
        Assert.Equal((loser.fightPos, 9), (Arena.curFightPos, Arena.curFightCount));
        Assert.Equal(Cast.Size, OnServer(p => p.Realm.Anybody(loser.id).ArenaRoom()));
        Assert.Equal(loser.fightPos + 1, OnServer(p => Facts.Count(p, Fact.ArenaPlace)));

        game.Do($"click {Above}/RobRoomBtn\nsleep 0.6");
        Assert.Equal([(EposChange.Up, 1), (EposChange.None, 0)], Arena.fightRecordVo.Select(record => (record.eposChange, record.posChange)));
        game.Do("""
            click PvpArenaUI/btnReport
            sleep 0.6
            shot arena-reports
            text PvpReportUI/1 你成功抢占了
            click PvpReportUI/0/btnReplay
            wait MatchThreeUI
            sleep 3
            text MatchThreeUI/textRoundTitle 回合
            shot arena-replay
            wait MatchThreeResultUI 120
            click MatchThreeResultUI/btnConfirm
            wait PvpArenaUI
            """);
    }

    [Fact]
    public void A_stronger_rival_is_warned_of_and_keeps_his_room()
    {
        game.Do("gm hero team 1");
        OnServer(p => Array.Clear(p.State.Teams[0], 1, HeroRules.TeamSize - 1));
        Open(place: 3);
        game.Do($"click {Above}/RobRoomBtn\nsleep 0.5\nshot arena-warning\nclick PvpHightFightTipsUI/btnOk");
        game.Do("text ToastTipUI 挑战失败\ngone PvpHightFightTipsUI");
        Assert.Equal((2, 9, false), (Arena.curFightPos, Arena.curFightCount, Arena.fightRecordVo[0].result));
    }

    [Fact]
    public void Who_was_shown_another_rival_is_shown_the_new_one_and_fights_nobody()
    {
        Open(place: 30);
        var rival = Arena.fightList.FindLast(static room => room.fightPos < Arena.curFightPos);
        long Holder() => Arena.fightList.Find(room => room.fightPos == rival.fightPos).id;

        long next = OnServer(p => p.Realm.HolderOf(60).State.Id);
        OnServer(p => p.Realm.Anybody(next).TakeRoom(rival.fightPos));
        game.Do($"click {Above}/RobRoomBtn\ntext ToastTipUI 换了主人");
        Assert.Equal((next, 10), (Holder(), Arena.curFightCount));

        long best = OnServer(p => p.Realm.HolderOf(0).State.Id);
        Assert.True(OnServer(p => p.Realm.Anybody(best).FightForRoom(p.Realm.Anybody(next))));
        game.Pass(.1f);
        Assert.Equal(best, Holder());
    }

    [Fact]
    public void The_list_stays_where_it_is_scrolled_while_others_fight_and_follows_the_player_s_own_place()
    {
        Open(place: 30);
        var list = UIManager.Instance.GetUIPage<PvpArenaUI>().view.list;
        list.JumpToTop();
        game.Pass(.1f);
        OnServer(p => Assert.True(p.Realm.HolderOf(0).FightForRoom(p.Realm.HolderOf(28))));
        game.Pass(1);
        Assert.True(list.IsInSight(0));
        OnServer(p => Assert.True(p.Realm.HolderOf(28).FightForRoom(p)));
        game.Pass(1);
        Assert.False(list.IsInSight(0));
    }

    [Fact]
    public void Who_has_taken_a_room_while_the_connection_was_cut_is_listed_and_not_challenged_in_place_of_the_former_one()
    {
        Open(place: 30);
        long next = OnServer(p => p.Realm.HolderOf(60).State.Id);
        game.Cut();
        Requests.SendArenaFight(28);
        OnServer(p => p.Realm.Anybody(next).TakeRoom(28));
        game.Until(() => Arena.fightList.Exists(room => (room.fightPos, room.id) == (28, next)), "the list is renewed");
        game.Pass(1);
        Assert.Equal(10, OnServer(p => p.State.Arena.Fights));
    }

    [Fact]
    public void Open_pages_that_name_the_player_s_place_follow_it()
    {
        Open(place: 12);
        game.Do("open WaitanPvpUI\nopen PvpRewardUI\nsleep .5\ngm arena place 15\nsleep .2");
        Assert.Equal(("当前排名:<color=#01FF19>15</color>", "15"), (TextOf("WaitanPvpUI/curPvpArenaRank"), TextOf("PvpRewardUI/myRank")));
    }

    [Fact]
    public void The_warning_of_a_rival_who_has_lost_his_room_closes_and_nobody_is_fought()
    {
        game.Do("gm hero team 1");
        OnServer(p => Array.Clear(p.State.Teams[0], 1, HeroRules.TeamSize - 1));
        Open(place: 30);
        var rival = Arena.fightList.FindLast(static room => room.fightPos < Arena.curFightPos);
        game.Do($"click {Above}/RobRoomBtn\nwait PvpHightFightTipsUI\nsleep .5");
        Requests.SendArenaFightList();      // the same rooms again
        game.Do("sleep .5\nwait PvpHightFightTipsUI .1");
        OnServer(p => p.Realm.HolderOf(0).FightForRoom(p.Realm.Anybody(rival.id)));
        game.Do("text ToastTipUI 换了主人\nsleep .4\nshot arena-warning-gone\ngone PvpHightFightTipsUI");
        Assert.Equal(10, Arena.curFightCount);

        game.Do($"click {Above}/RobRoomBtn\nwait PvpHightFightTipsUI\nsleep .5");
        OnServer(p => p.Realm.HolderOf(60).FightForRoom(p));
        game.Do("text ToastTipUI 您的名次变了\ngone PvpHightFightTipsUI");
    }

    [Fact]
    public void A_rival_who_loses_his_room_to_a_stronger_one_under_the_finger_is_not_fought()
    {
        Open(place: 30);
        var rival = Arena.fightList.FindLast(static room => room.fightPos < Arena.curFightPos);
        var button = Camera.PixelOf(Tour.Find($"{Above}/RobRoomBtn"));
        Pointer.Press(button);
        game.Pass(.05f);
        OnServer(p => p.Realm.HolderOf(0).FightForRoom(p.Realm.Anybody(rival.id)));
        game.Pass(.05f);
        Pointer.Release(button);
        game.Do("text ToastTipUI 换了主人");
        Assert.Equal(10, Arena.curFightCount);
    }

    [Fact]
    public void A_tap_that_is_on_its_way_does_not_mean_him_who_has_just_taken_the_room()
    {
        Open(place: 30);
        var rival = Arena.fightList.FindLast(static room => room.fightPos < Arena.curFightPos);
        var button = Camera.PixelOf(Tour.Find($"{Above}/RobRoomBtn"));
        OnServer(p => p.Realm.HolderOf(0).FightForRoom(p.Realm.Anybody(rival.id)));
        game.Pass(.1f);
        Assert.NotEqual(rival.id, Arena.fightList.Find(room => room.fightPos == rival.fightPos).id);
        Pointer.Press(button);
        game.Pass(.05f);
        Pointer.Release(button);
        game.Pass(.5f);
        Assert.Equal((false, 10), (IsOpen(nameof(PvpHightFightTipsUI)), Arena.curFightCount));
    }

    [Fact]
    public void The_reports_stay_where_they_are_scrolled_when_another_one_comes()
    {
        Open(place: 30);
        for (int i = 0; i < 12; i++) Fight();
        game.Do("click PvpArenaUI/btnReport\nsleep 1");
        var list = UIManager.Instance.GetUIPage<PvpReportUI>().view.RankList;
        list.JumpToBottom();
        game.Pass(.1f);
        Fight();
        game.Pass(.1f);
        Assert.Equal((13, false), (list.GetCount(), list.IsInSight(0)));

        void Fight() => OnServer(static p => p.Realm.HolderOf(60).FightForRoom(p));
    }

    [Fact]
    public void Challenges_are_swept_away_bought_and_regrow()
    {
        Open(place: 30);
        game.Do($"click {Below}/sweepingRoomBtn\nwait CommonItemRewardUI\nclose CommonItemRewardUI\nsleep 0.4");
        game.Do($"click {Below}/sweepingRoomBtn\ntext ToastTipUI 扫荡正在进行中");
        Assert.Equal((9, 20), (Arena.curFightCount, Coins()));

        OnServer(p => p.Give(MONEY_TYPE.Gold, 100));
        long diamonds = OnServer(p => p.Money(MONEY_TYPE.Gold));
        game.Do("click PvpArenaUI/BtnBuy\nsleep 0.5\nshot arena-buy\nclick PvpBuyUI/btnOk\ngone PvpBuyUI\ngone PvpArenaUI/timeBg");
        Assert.Equal((10, 9, diamonds - ArenaRules.FightPrice), (Arena.curFightCount, Arena.dayResidueCount, UserDataModel.Instance.Gold));

        for (int i = 0; i < 11; i++) Requests.SendArenaQuickFight(30);
        game.Step();
        Assert.Equal((0, 220), (Arena.curFightCount, Coins()));
        game.Skip(TimeSpan.FromMinutes(150));
        game.Step();
        Assert.Equal((2, 29), (Arena.curFightCount, Arena.addFightCountTime.Seconds / 60));
    }

    [Fact]
    public void Wrong_requests_change_nothing()
    {
        Open(place: 30);
        long diamonds = OnServer(p => p.Money(MONEY_TYPE.Gold));
        // Out of reach, out of the table, his own, and each kind of fight in the wrong direction.
        foreach (int room in new[] { 0, -1, 500, 29, 30 }) Requests.SendArenaFight(room);
        foreach (int room in new[] { 28, 29, 59 }) Requests.SendArenaQuickFight(room);
        Requests.SendGetReward();
        Requests.SendArenaBuyFightCount();
        game.Step();
        Assert.Equal((29, 10, 0), OnServer(p => (p.ArenaRoom(), p.State.Arena.Fights, p.Count(ArenaRules.Coin))));

        OnServer(p => (p.State.Arena.Fights, p.State.Arena.Bought) = (0, ArenaRules.PurchasesADay));
        Requests.SendArenaBuyFightCount();
        Requests.SendArenaFight(28);
        game.Do("text ToastTipUI 没有挑战次数");
        Assert.Equal((29, diamonds), OnServer(p => (p.ArenaRoom(), p.Money(MONEY_TYPE.Gold))));
    }

    [Fact]
    public void The_room_pays_what_the_page_shows_for_four_hours_at_most()
    {
        Open(place: 12);
        foreach (var (minutes, paid) in new[] { (10.5, 10), (300, 240) })
        {
            long before = Coins(), expected = paid * ArenaRules.CoinsAMinute(11);
            game.Skip(TimeSpan.FromMinutes(minutes));
            game.Do($"text {Own}/num {expected}\nshot arena-earning\nclick {Own}/Btn\nsleep 0.3");
            Assert.Equal((before + expected, 0), (Coins(), Arena.curArenaReward));
        }
    }

    [Fact]
    public void A_new_day_mails_the_reward_of_the_place_and_brings_a_challenger_whose_fight_can_be_watched()
    {
        game.Do("gm hero team 1");
        OnServer(p => Array.Clear(p.State.Teams[0], 1, HeroRules.TeamSize - 1));
        Open(place: 4);
        game.Do("click PvpArenaUI/btnReward\nsleep 0.6\nshot arena-rewards\ntext PvpRewardUI/myRank 4\nclick PvpRewardUI/btn_return");
        game.Skip(TimeSpan.FromDays(1));
        game.Do("sleep 0.5");
        Assert.Equal(320, OnServer(p => p.State.Mails.Single(mail => mail.From == "竞技场").Items[ArenaRules.Coin]));
        Assert.Equal((false, EposChange.Down), (Arena.fightRecordVo[0].isAtt, Arena.fightRecordVo[0].eposChange));
        Assert.Equal(OnServer(p => p.ArenaRoom()), Arena.fightList.Single(room => room.IsOwn).fightPos);

        game.Do("click PvpArenaUI/btnReport\nsleep 0.6\ntext PvpReportUI/0 成功抢占了你的房间\nclick PvpReportUI/0/btnReplay\nwait MatchThreeUI");
        game.Do("sleep 2\nshot arena-defence-replay\nwait MatchThreeResultUI 120");
        Assert.Equal(MTDefines.E_MTResultType.fail, MTMgr.Instance.GetLastResultType());
    }

    [Theory, InlineData(20), InlineData(40), InlineData(60)]
    public void Invented_challengers_as_strong_as_the_player_win_about_half_of_their_fights(int level)
    {
        const int Rivals = 4, Fights = 25;
        game.Do($"gm hero team {level}\ngm arena place 30");
        int won = OnServer(p => p.Realm.Cast.Members.OrderBy(member => Math.Abs(member.TeamPower(0) - p.TeamPower(0))).Take(Rivals).ToList()
            .Sum(rival => Enumerable.Range(0, Fights).Count(_ => rival.FightForRoom(p))));
        Assert.InRange(won, Rivals * Fights / 5, Rivals * Fights * 4 / 5);
    }

    [Theory, InlineData(3, 3), InlineData(30, 7)]
    public void Whoever_was_away_is_paid_for_each_night_of_the_last_week(int days, int paid)
    {
        Open(place: 4);
        game.Restart();
        game.Skip(TimeSpan.FromDays(days));
        game.EnterCity();
        var mails = OnServer(p => p.State.Mails.FindAll(mail => mail.From == "竞技场"));
        Assert.Equal((paid, paid), (mails.Count, mails.DistinctBy(mail => mail.Text).Count()));
    }

    [Fact]
    public void Whoever_loses_his_room_while_he_is_away_is_paid_for_the_nights_in_which_he_held_it()
    {
        Open(place: 3);
        game.Restart();
        game.Skip(TimeSpan.FromDays(2));
        OnServer(p => p.Realm.HolderOf(40).TakeRoom(2));
        game.Skip(TimeSpan.FromDays(1));
        game.EnterCity();
        var places = OnServer(p => p.State.Mails.Where(mail => mail.From == "竞技场").Select(mail => mail.Text.Split('第', '名')[1]).ToArray());
        Assert.Equal(["3", "3", "41"], places);
    }

    [Fact]
    public void The_shop_sells_its_best_goods_only_to_the_holders_of_the_first_rooms()
    {
        const int ForTheFirstTen = 808;
        OnServer(p => p.Give(ArenaRules.Coin, 9000));
        game.Do("gm arena place 10\ngm arena place 11\nopen PvpShopUI\nsleep 1\nshot arena-shop\nclick PvpShopUI/7/btn\ntext ToastTipUI 层数不足");
        MarketSystem.Instance.cm_market_type_buy(MarketTypeEnum.Pvp, ForTheFirstTen, 1);
        game.Do("gm arena place 10\nsleep 0.1");
        Assert.Equal(9000, Coins());
        game.Do("click PvpShopUI/7/btn\nsleep 0.4\nclick MarketBatchBuyUI/btn_Sure\nsleep 0.2");
        Assert.Equal(1000, Coins());
    }
}
