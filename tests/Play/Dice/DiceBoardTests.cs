using static ProtocPacket.E_RichManEventType;

namespace Yunfan.Tests;

public sealed class DiceBoardTests : DiceTest
{
    const string ThroughLoading = "wait RichManUI\ngone MapLoadingUI\nsleep 0.5";

    static RichManChapterBase Board => RichManChapterBase.Instance;
    static RichManUI Page => UIManager.Instance.GetUIPage<RichManUI>();

    static long CoinsShown =>
        Page.sceneNode.Branch().First(node => node.Name == "TopMoneyShortCutBar_Item_Coin").Get<TopMoneyShortCutBar_Item>().textDance.Value;

    void StandOn(int square, int city = 1) => game.Do($"gm rich city {city} {square}\n{ThroughLoading}");

    /// <summary>Throws by the testers' panel, which is put away again.</summary>
    void Throw(int number, string then)
    {
        game.Do($"tester\nclick Testers/{number}\nsleep 0.3");
        GMTools.Instance.pGMDebug = false;
        Assert.Equal(number, Board.Dice.Shown);
        game.Do(then);
    }

    void AssertRestsOn(int square)
    {
        game.Until(() => Page.CanThrow, "the die may be thrown");
        Assert.Equal((square, square), (Model.info.cur_rich_man_step, Dice(dice => dice.Step)));
        Assert.Equal(Board.GridPaths[square].Pos, Board.RolePiece.Place);
        Assert.Equal(Dice(dice => dice.Events.ConvertAll(e => e.Id)), Model.eventList.Select(e => e.event_id));
    }

    [Fact]
    public void A_city_is_chosen_and_entered_and_a_throw_without_money_leaves_the_button_usable()
    {
        game.LogInAgain();
        game.Do("click MainUI/tabChallenges\nwait WaitanUI\nsleep 0.5\nclick building7\nwait RichManEnterUI");
        game.Do("sleep 0.6\nshot dice-cities\ndrag City1 -290,0 0.3\nsleep 0.5\ntext cityname 琉璃城\nshot dice-city-locked");
        game.Do("click btnGo\ntext ToastTipUI 请先通关\ndrag City3 900,0 0.3\nsleep 0.5\ntext cityname 橘子港\nclick btnGo\n" + ThroughLoading);
        game.Do("sleep 2\nshot dice-start");
        Assert.Equal(DiceRules.DailyTickets - 1, Owned(Tickets));

        OnServer(player => player.TryTake(Gold, player.Count(Gold)));
        game.Do("click btnDice\nsleep 0.3\ntext ToastTipUI 金币不足");
        AssertRestsOn(0);
        OnServer(player => player.Give(Gold, Model.PlayDiseCost));
        game.Do("click btnDice\nsleep 0.6\nshot dice-die-flies\nsleep 0.9\nshot dice-die-lies");
        Assert.Equal((Board.Dice.Shown, 0), (Dice(dice => dice.Step), Owned(Gold)));

        // Left while the die lies, the board shows the same throw when the player is back.
        game.Do("click btnBack\nwait WaitanUI\ngone MapLoadingUI\nsleep 0.5\nclick building7\n" + ThroughLoading);
        game.Until(() => Board.RolePiece.Place == Board.GridPaths[Model.info.cur_rich_man_step].Pos, "the figure has walked");
    }

    [Fact]
    public void A_throw_that_is_lost_with_the_connection_does_not_stop_the_die()
    {
        StandOn(0);
        game.Expect("connect error");
        Page.Throw(send: () => { });
        Assert.False(Page.CanThrow);
        game.Server.DropConnections();
        game.Do("wait ReConnectUI\ngone ReConnectUI 60\nsleep 0.5");
        Assert.True(Page.CanThrow);
    }

    [Fact]
    public void A_connection_that_breaks_on_the_way_takes_nothing_of_what_the_throw_has_announced()
    {
        StandOn(3);
        game.Expect("connect error");
        Throw(4, "sleep 0.8\ncut\nwait ReConnectUI\ngone ReConnectUI 60\nwait RichManGodUI\nclick bg_return\nsleep 2");
        AssertRestsOn(7);
        Assert.Equal(Owned(Coins), CoinsShown);
    }

    /// <summary>The player has left the board right after the throw, and comes back before he hears how it went.</summary>
    [Theory, InlineData(0), InlineData(.4f)]
    public void A_city_that_ends_while_its_board_is_loading_leads_to_its_treasure(float loading)
    {
        StandOn(22);
        var answers = new Tap(GAME.G_SMRichManThrowDice, sm_rich_man_throw_dice.Parser, RichManSystem.Instance) { Holds = true };
        game.Do("click btnDice\nsleep 0.1\nclick btnBack\nwait WaitanUI\ngone MapLoadingUI\nsleep 0.5\nclick building7\nwait MapLoadingUI");
        game.Pass(loading);
        answers.Release();
        OpenTreasure();
    }

    /// <summary>A second throw would be refused, and its answer would take the place of the last walk.</summary>
    [Fact]
    public void Back_on_the_board_the_die_waits_for_the_answer_to_the_throw_before()
    {
        StandOn(22);
        var answers = new Tap(GAME.G_SMRichManThrowDice, sm_rich_man_throw_dice.Parser, RichManSystem.Instance) { Holds = true };
        game.Do("click btnDice\nsleep 0.1\nclick btnBack\nwait WaitanUI\ngone MapLoadingUI\nsleep 0.5\nclick building7\n" + ThroughLoading);
        game.Do("click btnDice\nsleep 0.3");
        answers.Release();
        OpenTreasure();
    }

    /// <summary>The question whether to give the city up was opened before the last throw's answer came.</summary>
    [Fact]
    public void A_city_that_ends_below_the_question_keeps_its_treasure()
    {
        StandOn(22);
        var answers = new Tap(GAME.G_SMRichManThrowDice, sm_rich_man_throw_dice.Parser, RichManSystem.Instance) { Holds = true };
        game.Do("click btnDice\nsleep 0.1\nclick btnReturn\nwait MsgBoxUI\nsleep 0.5\nwait MsgBoxUI .1");
        RichManSystem.Instance.SendExitChapter();      // a yes that comes before the answer, too
        game.Do("text ToastTipUI 已经走完了");
        answers.Release();
        game.Do("gone MsgBoxUI .5");
        OpenTreasure();
    }

    void OpenTreasure()
    {
        game.Do("wait RichManBoxUI\ngone MapLoadingUI\nsleep 0.8\nclick skip\nwait bg_return_text\nclick bg_return\ngone RichManBoxUI\nsleep 0.5");
        Assert.True(IsOpen(nameof(RichManEnterUI)));
        Assert.Empty(Dice(dice => dice.Events));
    }

    [Fact]
    public void An_order_that_was_open_when_the_connection_broke_shows_what_is_handed_in_afterwards()
    {
        StandOn(15);
        Throw(1, "wait OrderFormUI\nsleep 0.5");
        OnServer(player =>
        {
            AskForTwoItems(player.State.Dice.Events[^1]);
            player.Give(Wood, Part);
        });
        game.Pass(.1f);
        game.Expect("connect error");
        game.Server.DropConnections();
        game.Do("wait ReConnectUI\ngone ReConnectUI 60\ngone OrderFormUI\nclick backlog/Sign\nsleep 0.5\nclick OrderFormUI/btn");
        game.Do("wait CommonItemRewardUI\nclose CommonItemRewardUI\nwait OrderFormUI/lines/Done");
    }

    [Fact]
    public void Rain_buildings_chips_and_gods_pay_what_they_show()
    {
        StandOn(0);
        long diamonds = Owned(Diamonds);
        Throw(2, "gone btnDice\nsleep 3.4\nshot dice-rain\nsleep 2.5\nshot dice-rain-run");
        Assert.InRange(Board.RolePiece.Node.Position.Length(), 0, 100);       // the camera has turned to him
        game.Do("wait btnDice\nsleep 0.2");
        AssertRestsOn(2);
        Assert.Equal(diamonds + DiceRules.Squares, Owned(Diamonds));

        Throw(1, "wait RichManFragmentUI\nsleep 2.2\nshot dice-chips\ngone RichManFragmentUI");
        Assert.Equal(2, OnServer(player => JigsawCommands.Chips.Sum(chip => player.Count(chip.ItemID))));

        Throw(4, "sleep 2.9\nshot dice-building\nwait RichManGodUI\nsleep 0.6\nshot dice-rich-god\nclick bg_return");
        AssertRestsOn(7);
        long coins = Owned(Coins);
        game.Pass(2);
        Assert.Equal(coins, CoinsShown);
        Throw(2, "wait RichManGodUI\nsleep 2.8\nshot dice-poor-god\nclick bg_return\nsleep 0.6\nshot dice-gods-follow");
        Assert.Equal(2 * 2 * Model.TableRichManScene.rewardCoin, Owned(Coins) - coins);
        game.Do($"text btnDice/cost {2 * Model.TableRichManCity.cost}");

        Throw(2, "sleep 3");
        Throw(2, "sleep 3.5");
        AssertRestsOn(13);
        Assert.True(Board.RichManRole.god_poor && !Board.RichManRole.god_rich);
    }

    [Fact]
    public void A_rain_that_is_cut_short_falls_again_and_does_not_stop_the_die()
    {
        StandOn(0);
        Throw(2, "gone btnDice\nsleep 2");
        GameStageManager.ChangeStage(EGameState.MainCity);
        game.Do("sleep 0.5\ngone MapLoadingUI");
        Assert.False(Model.EventActivatIng);
        GameStageManager.ChangeStage(EGameState.Chapter);
        game.Do(ThroughLoading + "\ngone btnDice\nwait btnDice 15\nsleep 0.2");
        AssertRestsOn(2);
    }

    [Fact]
    public void Cards_bring_luck_or_close_the_road_until_its_time_is_over_or_it_is_paid_for()
    {
        void Draw(string shot, long seconds, params int[] card)
        {
            StandOn(3);
            Throw(1, "sleep 0.1");
            OnServer(player => (player.State.Dice.Events[^1].Datas, player.State.Dice.Events[^1].End) =
                ([0, .. card], seconds > 0 ? player.Realm.Clock.Now + seconds * 1000 : 0));
            (Model.eventList[^1].datas, Model.eventList[^1].event_over_time) = ([0, .. card], seconds * 1000);
            game.Do($"wait RichManCardUI\nsleep 0.9\nshot dice-cards\nclick card2\nwait bg_return_text\nshot {shot}\nclick bg_return\nsleep 1.2");
        }

        long diamonds = Owned(Diamonds);
        Draw("dice-card-luck", 0, DiceRules.LuckyCard, Diamonds, 20);
        AssertRestsOn(4);

        Draw("dice-card-lock", 60, DiceRules.LockCard, 10);
        game.Do("shot dice-locked\nclick btnDice\nsleep 0.3");
        Assert.False(Page.CanThrow);
        game.Skip(TimeSpan.FromMinutes(1));
        game.Do("gone lockTimer");
        Assert.True(Page.CanThrow);

        Draw("dice-card-lock", 60, DiceRules.LockCard, 10);
        game.Do("click btnDeblocking\ngone lockTimer");
        AssertRestsOn(4);
        Assert.Equal(diamonds + 20 - 10, Owned(Diamonds));
    }

    [Fact]
    public void A_cage_on_a_square_closes_the_road_without_a_card()
    {
        StandOn(15, city: 2);
        long diamonds = Owned(Diamonds);
        Throw(2, "wait lockTimer\nsleep 0.8\nshot dice-cage\nclick btnDeblocking\ngone lockTimer");
        AssertRestsOn(17);
        Assert.Equal(diamonds - 10, Owned(Diamonds));
    }

    /// <summary>While the figure walks he reads where coins come from, and follows a way from there.</summary>
    [Fact]
    public void Cards_are_not_dealt_over_a_page_and_wait_until_the_player_is_back()
    {
        StandOn(3);
        Throw(1, "click TopMoneyShortCutBar_Item_Coin\nwait AccessUI\nsleep 5");
        Assert.False(IsOpen(nameof(RichManCardUI)));
        GameStageManager.ChangeStage(EGameState.MainCity);
        game.Do("sleep 0.5\ngone MapLoadingUI");
        GameStageManager.ChangeStage(EGameState.Chapter);
        game.Do(ThroughLoading + "\nwait RichManCardUI\nsleep 0.9\nclick card1\nwait bg_return_text");
        Assert.Equal(Dice(dice => dice.Events.ConvertAll(e => e.Id)), Model.eventList.Select(e => e.event_id));
    }

    [Fact]
    public void A_short_break_of_the_connection_takes_nobody_from_a_page_over_the_last_square()
    {
        StandOn(22);
        game.Expect("connect error");
        Throw(1, "click TopMoneyShortCutBar_Item_Coin\nsleep 5\ncut\nwait ReConnectUI\ngone ReConnectUI 60\nsleep 1");
        game.Do("wait AccessUI 0.1\nclose AccessUI");
        OpenTreasure();
    }

    [Fact]
    public void The_loading_page_covers_a_way_from_the_board_to_the_board_until_it_is_there_again()
    {
        StandOn(3);
        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.RichManEnterUI);
        game.Do("wait MapLoadingUI");
        game.Until(() => !IsOpen(nameof(MapLoadingUI)), "it is loaded");
        Assert.True(IsOpen(nameof(RichManUI)));
    }

    [Fact]
    public void An_errand_and_an_order_wait_in_the_backlog_until_they_are_done()
    {
        StandOn(9);
        Throw(1, "wait DispatchUI\nsleep 0.5\nshot dice-errand\nclick btn_Close\ngone DispatchUI");
        Throw(6, "wait OrderFormUI\nsleep 0.5\nclick btn_Close\ngone OrderFormUI\nsleep 0.3\nshot dice-backlog");
        OnServer(player =>
        {
            var order = player.OpenDiceEvents().Find(e => e.Kind == EventTypeSuperOrder);
            AskForTwoItems(order);
            player.Push(GAME.G_SMRichManUpdateEventData, new sm_rich_man_update_event { EvnetData = player.Record(order) });
            player.Give(Wood, Part);
        });
        game.Do("click backlog/Sign#2\nsleep 0.5\nclick OrderFormUI/btn\nwait CommonItemRewardUI\nclose CommonItemRewardUI\nshot dice-order");
        OnServer(player => player.Give(Stone, Part));
        game.Do("sleep 0.5\nclick OrderFormUI/btn\ngone OrderFormUI");
        game.Do("wait CommonItemRewardUI\nclose CommonItemRewardUI");
        game.Do("sleep 0.5\nclick backlog/Sign\nsleep 0.5\nclick DispatchUI/btnAdd\nsleep 0.5\nshot dice-errand-heroes\nclick list/0\nsleep 0.5");
        game.Do("shot dice-errand-chosen\nclick DispatchUI/btn\nsleep 0.4\nclick btn_Close\nwait CommonItemRewardUI");
        game.Do("gone DispatchUI\ngone backlog/Sign");
        AssertRestsOn(16);
        Assert.Empty(Model.eventList);
    }

    [Fact]
    public void A_sale_waits_for_the_money_and_is_bought_once_and_a_rumour_lapses_on_its_page()
    {
        StandOn(13, city: 2);
        Throw(1, "wait SearsayUI\nsleep 0.5\nshot dice-rumour\nclick btn_Close\ngone SearsayUI");
        Throw(4, "wait DiscountUI\nsleep 0.5\nshot dice-sale");
        var sale = Model.First(EventTypeDiscount).datas;
        var (money, price, goods) = (MoneyItems.ItemOf((MONEY_TYPE)sale[0]), sale[2], sale[4]);
        OnServer(player => player.TryTake(money, player.Count(money) - (price - 1)));
        game.Do("sleep 0.1\nclick DiscountUI/btn\ntext ToastTipUI 不足\nclick btn_Close\ngone DiscountUI");

        OnServer(player => player.Give(money, 1));
        long owned = Owned(goods);
        game.Do("click backlog/Sign#2\nsleep 0.5\nclick DiscountUI/btn\nwait CommonItemRewardUI\nclose CommonItemRewardUI\ngone backlog/Sign#2");
        Assert.Equal((0, owned + sale[5]), (Owned(money), Owned(goods)));

        game.Do("sleep 0.4\nclick backlog/Sign\nwait SearsayUI");
        game.Skip(TimeSpan.FromMinutes(30));
        game.Do("gone SearsayUI\ngone backlog/Sign");
        Assert.True(Page.CanThrow);
    }

    /// <summary>DICE_CITIES=8 plays them all.</summary>
    [Fact]
    public void A_city_is_played_from_the_main_screen_to_its_treasure_whatever_the_die_shows()
    {
        int cities = int.Parse(Environment.GetEnvironmentVariable("DICE_CITIES") ?? "1");
        OnServer(player => player.Give([(Tickets, cities), (Gold, 100_000), (Diamonds, 500)]));
        game.LogInAgain();
        game.Do("click MainUI/openBtn\nsleep 0.5\nclick MainUI/scrollList/3");
        for (int city = 1; city <= cities; city++)
        {
            game.Do("wait RichManEnterUI\ngone MapLoadingUI\nsleep 0.6\nclick btnGo\nsleep 0.4");
            game.Do((IsOpen(nameof(MsgBoxUI)) ? "click btnYes\n" : "") + ThroughLoading);
            for (int moves = 0; !IsOpen(nameof(RichManBoxUI)); moves++)
            {
                Assert.True(moves < 300, $"stuck on square {Model.info.cur_rich_man_step} of city {city}");
                game.Do(NextMove() + "\nsleep 0.6");
            }
            game.Do("sleep 0.8\nclick skip\nwait bg_return_text\nclick bg_return\nwait RichManEnterUI");
            Assert.Equal((city + 1, city), (Model.info.Progress.Frontier, Dice(dice => dice.MaxIsFinished ? dice.MaxChapter : 0)));
        }

        static bool IsOpen(string page) => UIManager.Instance.isOpenPage(page);

        static string NextMove()
        {
            if (IsOpen(nameof(CommonItemRewardUI))) return "close CommonItemRewardUI";
            if (IsOpen(nameof(RichManCardUI))) return "sleep 0.9\nclick card1\nwait bg_return_text\nclick bg_return\nsleep 1";
            if (IsOpen(nameof(RichManGodUI))) return "sleep 0.4\nclick bg_return";
            if (IsOpen(nameof(SearsayUI)) || IsOpen(nameof(DiscountUI))) return "sleep 0.4\nclick Window/btn";
            if (IsOpen(nameof(OrderFormUI)) || IsOpen(nameof(DispatchUI))) return "sleep 0.4\nclick btn_Close";
            if (IsOpen(nameof(RichManBossUI)))
                return "sleep 0.4\nclick RichManBossUI/btn\nfree\ngm battle win\nwait btnConfirm 20\nsleep 2\nclick btnConfirm\n" + ThroughLoading;
            if (Page.CanThrow && Model.First(EventTypeBoss) == null) return "click btnDice";
            return Page.IsAtRest && Model.Lock != null ? "click btnDeblocking" : "";
        }
    }

    [Fact]
    public void The_boss_bars_the_way_until_he_is_beaten()
    {
        const string Fight = "wait RichManBossUI\nsleep 0.6\nshot dice-boss\nclick RichManBossUI/btn\nfree\n";
        StandOn(13);
        Throw(1, Fight + "gm battle lose\nwait btnGiveUp 20\nsleep 1.5\nclick btnGiveUp\n" + ThroughLoading);
        game.Do("wait ReloadBattleUI\nsleep 0.4\nclick btnNo\ngone ReloadBattleUI\nclick btnDice\nsleep 0.6\nclick btnYes");
        game.Do(Fight + "gm battle win\nwait btnConfirm 20\nsleep 2\nclick btnConfirm\n" + ThroughLoading);
        AssertRestsOn(14);
        Assert.Empty(Model.eventList);
    }

    [Fact]
    public void The_treasure_ends_a_city_which_can_then_be_swept()
    {
        StandOn(22);
        game.Shoot("dice-end");
        Throw(5, "wait RichManBoxUI\ntext progressState 24/24\nsleep 0.8\nclick bg_return\nsleep 0.7\nshot dice-box\nclick skip");
        game.Do("wait bg_return_text\nshot dice-box-all\nclick bg_return\nwait RichManEnterUI\ngone MapLoadingUI\nsleep 0.5\ntext cityname 风车镇");

        game.Do("drag City2 170,0 0.3\nsleep 0.5\nclick btnWipe\nsleep 0.5\nclick More\nsleep 0.2\nshot dice-sweep\nclick RichManWipeUI/btnGo");
        game.Do("wait RichManWipeResultUI\nsleep 0.5\nshot dice-swept");
        Assert.Equal((3, DiceRules.DailyTickets - 2), (Owned(101069), Owned(Tickets)));

        OnServer(player => player.Give([(Tickets, 200), (Gold, 1_000_000)]));
        game.Do("leave RichManWipeResultUI/btnClose\nenter btnWipe RichManWipeUI\nclick Most\ntext RichManWipeUI/Times 100");
        game.Do("enter RichManWipeUI/btnGo RichManWipeResultUI");
    }

    [Fact]
    public void The_treasure_is_kept_when_the_game_is_ended_on_its_page()
    {
        StandOn(22);
        Throw(1, "gone btnBack 0.1\nwait RichManBoxUI");
        game.LogInAgain();
        Assert.Equal((1, 0, 2), (BagConfig.Instance.GetItemNum(101069), Model.ChapterId, Model.info.Progress.Frontier));
        game.Do("click MainUI/tabChallenges\nwait WaitanUI\nsleep 0.5\nclick building7");
        OpenTreasure();
    }

    [Fact]
    public void Every_city_has_a_board_of_its_own_whose_path_closes()
    {
        for (int city = 1; city <= 8; city++)
        {
            StandOn(city * 5 % 23, city);
            var path = Board.GridPaths;
            Assert.Equal(DiceRules.Squares, path.DistinctBy(square => square.Pos).Count());
            Assert.Equal(RichManChapterBase.Pitch, (path[^1].Pos - path[0].Pos).Length(), .01);
            game.Shoot($"dice-city-{city}");
            game.Do("click btnReturn\nsleep 0.4\nclick btnYes\nsleep 0.2");
            Assert.Equal(0, Dice(dice => dice.Chapter));
            GameStageManager.ChangeStage(EGameState.MainCity);
            game.Do("sleep 0.3\ngone MapLoadingUI");
        }
    }

    [Fact]
    public void A_god_on_a_page_plays_the_last_motion_that_is_due()
    {
        const int RefugeeFloor = 1220006;
        var (god, image) = (new RichManGodAnimCtrl(), new Node("God").Add<RawImage>());
        god.Init(image, RefugeeFloor, flip: true);
        var idle = image.Material;
        god.Schedule.AddRange([(.1f, RichManGodAnimID.RUN), (.2f, RichManGodAnimID.DANCE), (5, RichManGodAnimID.EXIT)]);
        god.OnUpdate(1);
        Assert.Equal(RichManGodAnimID.IDLE, god.Current);
        god.OnUpdate(1);
        Assert.Equal((RichManGodAnimID.DANCE, 1), (god.Current, god.Schedule.Count));
        Assert.NotSame(idle, image.Material);
    }

    [Fact]
    public void The_player_looks_around_while_nothing_happens()
    {
        StandOn(11);
        var before = Board.RolePiece.Node.Position;
        game.Do("sleep 2\ndrag Sea 150,200 0.3\nsleep 1");
        var moved = Board.RolePiece.Node.Position - before;
        Assert.True(moved is { X: > 100 and < 220, Y: > 130 and < 280 }, $"{moved}");
        game.Do("pinch -6\nsleep 1\nshot dice-looking-around\ntester\nsleep 0.1\nshot dice-testers\nclick Testers/收购\nsleep 2");
        AssertRestsOn(11);
        Board.richManCamera.StartLookAtTarget();
        game.Pass(2);
        Assert.Equal(before.X, Board.RolePiece.Node.Position.X, tolerance: 50);
        game.Do("open RichManBuyBuildUI 101 30 102 5 101018 10\nsleep 2\nshot dice-building-cards\ngone RichManBuyBuildUI");
    }
}
