using System.Numerics;

namespace Yunfan.Tests;

/// <summary>What the sea's pages pay: chests, tax, targets, fog events and fleets.</summary>
public sealed class SeaRewardTests : SeaPlay
{
    const int SeaCoins = 101, Recruits = 112, FirstTaxGuide = 4012;

    void CloseReward() => game.Do("wait CommonItemRewardUI\nsleep 1.5\nleave CommonItemRewardUI/bg_return\ngone CommonItemRewardUI");

    [Fact]
    public void A_chest_opens_once_when_its_islands_are_beaten_and_shows_its_content_before()
    {
        Begin(beaten: 2);
        SailOut();
        long recruits = Owned(Recruits);
        game.Do("click chest2\nwait CommonItemListUI\nclick CommonItemListUI/btnReturn\nsleep .5");
        game.DoubleTap("chest1");
        game.Do("wait CommonItemRewardUI\nsleep .3");
        Assert.False(IsOpen(nameof(ToastTipUI)));
        CloseReward();
        game.LogInAgain();
        SailOut();
        game.Do("wait chest1/Opened\nclick chest1\nsleep 1");
        Assert.Equal((recruits + 1, false), (Owned(Recruits), IsOpen(nameof(CommonItemRewardUI))));
    }

    [Fact]
    public void A_hero_whom_an_islands_battle_brings_stands_on_the_result_page()
    {
        Begin();
        SailOut();
        var hero = TableDataManager.GetAll<TablePerson>()[0];
        game.Do("sail");
        TableDataManager.GetById<TableMTDungeon>(MTSystem.Instance.pSeaBattleUIParamCache.pDungeonID).awardIds += $",{hero.ItemTabId}|1";
        game.Do("click btnFight\nwait MatchThreeUI\nfree\ngm battle win\nwait btnConfirm 30\nsleep 1\nshot sea-won-hero");
        Assert.Contains(Scene.Find<MTRetUIAwardCtrl>().Node.GetAllInChildren<HangUpRewardItem>(), cell => cell.Item?.id == hero.ItemTabId);
    }

    [Fact]
    public void The_reward_of_a_task_that_is_claimed_at_sea_flies_into_the_way_home()
    {
        Begin();
        SailOut();
        OnServer(player =>
        {
            var goal = Goals.Of(Goals.MainRow(player));
            player.Report(goal.Fact, goal.Argument, goal.Target);
        });
        game.Do("sleep 1\nclick SeaMainUI/_btnTask");
        game.Until(static () => Scene.Find<FlyMoneyIcon>() is { MoneyInfo: not null }, "the reward flies");
        var home = Tour.Find("SeaMainUI/btnReturn");
        Assert.Equal(Camera.PixelOf(home), Camera.Of(home).WorldToScreen(Scene.Find<FlyMoneyIcon>().MoneyInfo.EndPos.AsVector2()));
        game.Do("sleep 0.4\nshot sea-task-reward");
    }

    [Theory, InlineData(720, 1600), InlineData(360, 640)]
    public void The_tax_is_paid_from_ten_minutes_on_and_stops_at_its_cap(int width, int height)
    {
        Begin(chapter: 3);
        Screen.Resize(width, height);
        SailOut();
        game.Do($"click Head\nsleep .5\nshot sea-{height}\nclick btnRevenue\nwait SeaChapterRevenueRewardUI\nsleep .5");
        var view = UIManager.Instance.GetUIPage<SeaChapterRevenueRewardUI>().view;
        long coins = Owned(SeaCoins);
        game.Skip(TimeSpan.FromSeconds(598 - Model.IdleSeconds));
        game.Until(() => Model.IdleSeconds == 599, "a second is missing");
        game.Do("click btnReward\nsleep .2");
        Assert.Equal((coins, false), (Owned(SeaCoins), view.btnReward.Available));
        // The tax's items fill the middle of the page, where a tour would tap its ground.
        game.Do("sleep 1.5\nclick btnReward\nwait CommonItemRewardUI\nclose CommonItemRewardUI");
        Assert.Equal(OnServer(player => player.Income()) * 10, Owned(SeaCoins) - coins, 15d);

        game.Skip(TimeSpan.FromHours(9));
        game.Do("sleep 1\ntext revenueTimerText 08:00:00");
        Assert.True(Model.SeaChapterRevenueFull());
        UIManager.Instance.OpenPage(nameof(SeaChapterRevenueRewardUI));
        Assert.False(UIManager.Instance.GetUIPage<SeaChapterRevenueRewardUI>().view.noReward.Active, "the server has not said what is in it");
    }

    [Theory, InlineData(1), InlineData(100)]
    public void The_income_of_a_minute_and_its_preview_name_all_that_comes_and_nothing_else(int floor)
    {
        Begin(chapter: 3);
        game.Do($"gm challenge tower {floor}");
        SailOut();
        game.Do("click btnRevenue\nsleep 1\nclick btnBoxReward\nwait SeaChapterPreviewRewardUI\nsleep .5\nshot income-preview");
        game.Skip(TimeSpan.FromHours(1));
        var told = MunicipalHallModel.GetMunicipaHangupVoList().SelectMany(static tier => tier.rewardList);
        foreach (var list in new[] { told, UserDataModel.Instance.hangUpItemList })
            Assert.Equal(OnServer(IncomeCommands.Ready).Select(static item => item.ItemId).Order(), list.Select(static item => item.id).Order());
    }

    [Fact]
    public void A_double_tap_collects_one_quick_tax()
    {
        Begin(chapter: 3);
        OnServer(player => player.State.Money[MONEY_TYPE.Gold] = 1000);
        game.LogInAgain();
        SailOut();
        // The page below has asked what waits. When a slow server says it, the one above stays.
        var box = new Tap(GAME.G_SMTowerSeekBoxReward, sm_tower_seek_box_reward.Parser, SeaSystem.Instance) { Holds = true };
        game.Do("click btnRevenue\nsleep 1\nclick btnFree\nsleep 1");
        box.Release();
        var answers = new Tap(GAME.G_SMTowerQuickRevenue, sm_tower_quick_revenue.Parser, SeaSystem.Instance) { Holds = true };
        game.DoubleTap("btnQuickFight");
        answers.Release();
        Assert.Equal(1, OnServer(player => player.State.QuickIncomes));
    }

    [Theory, InlineData(950, 0, true), InlineData(500, 9, false)]
    public void A_quick_tax_warns_of_its_own_trade_coins_not_of_those_that_wait(int held, int hours, bool warns)
    {
        const int CrystalPalace = 3;
        Begin(chapter: 3);
        OnServer(player => player.State.Money[MONEY_TYPE.TradeCoin] = held);
        game.Skip(TimeSpan.FromHours(hours));
        long withoutLook = SeaModel.QuickTradeCoins;
        OnServer(player => player.State.Looks[E_FASHION.TypeBuildgov].Add(CrystalPalace));
        game.LogInAgain();
        Assert.True(SeaModel.QuickTradeCoins > withoutLook);        // the hall's look raises the tax
        SailOut();
        game.Do("click btnRevenue\nsleep 1\nclick btnFree\nsleep 1\nclick btnQuickFight\nsleep .5");
        Assert.Equal((warns, !warns), (IsOpen(nameof(HangUpRewardTipsUI)), IsOpen(nameof(CommonItemRewardUI))));
        Assert.Equal(warns ? held : held + SeaModel.QuickTradeCoins, OnServer(player => player.Money(MONEY_TYPE.TradeCoin)));
    }

    [Fact]
    public void The_player_is_welcomed_back_once_after_an_hour_away_and_not_from_a_day_at_sea()
    {
        Begin();
        GuideManager.Instance.SaveEventTriggerGuide(FirstTaxGuide);
        SpendADayAtSea();
        SailOut();
        PlayOn();
        game.LogInAgain();
        Assert.False(IsOpen(nameof(HangUpOutOnLineUI)));
        PlayOn();
        game.Do("open SetUI\nclick SetUI/btn_Switch\nclick LocalAccountsUI/btnKeep\ngone LocalAccountsUI\nsleep 1");
        game.EnterCity();
        game.Pass(1);
        Assert.False(IsOpen(nameof(HangUpOutOnLineUI)));
        game.Restart();
        game.Skip(TimeSpan.FromHours(1));
        game.EnterCity();
        game.Do("wait HangUpOutOnLineUI");
        SpendADayAtSea();

        void PlayOn()
        {
            game.Skip(TimeSpan.FromDays(1));
            game.Pass(GlobalModel.Instance.syncServerTime + 1);
        }

        void SpendADayAtSea()
        {
            SailOut();
            game.Skip(TimeSpan.FromDays(1));
            game.Do("sleep 1\nclick SeaMainUI/btnReturn\nwait MainUI\nsleep 2");
            Assert.False(IsOpen(nameof(HangUpOutOnLineUI)));
        }
    }

    [Fact]
    public void A_cleared_chapter_raises_the_income()
    {
        Begin(beaten: 5);
        long before = OnServer(player => player.Income());
        game.Do("gm island tochapter 2\nsleep .2");
        Assert.InRange(OnServer(player => player.Income()) - before, 24, 30);
    }

    [Fact]
    public void Targets_are_collected_one_by_one_or_all_that_are_due_at_once()
    {
        Begin(chapter: 9);
        SailOut();
        game.Do("text target 有大奖\nclick target\nclick getBtn");
        CloseReward();
        game.Do("close SeaChapterTargetNewUI\nopen SeaChapterTargetUI\nclick btnAutoReward\nsleep 1");
        Assert.Equal([1, 2, 3, 4], OnServer(player => player.State.Sea.Targets.Order().ToList()));
        Dismiss();
        game.Do("text target 再征服2片");
    }

    [Fact]
    public void A_box_in_the_fog_is_opened_and_a_robber_is_fought()
    {
        Begin();
        SailOut();
        game.Do("gm island fog 1\ngm island fog 2\nwait btnEvent_RedPoint\nclick btnEvent\nclick temp2/btn\nclick SeaChapterEventOprUI/btn");
        CloseReward();
        long cards = Owned(IncomeCards.MinuteCard);
        game.Do("wait temp2/ywc\ngone temp2/news\nclick temp1/btn\nclick SeaChapterEventOprUI/btn");
        WinAtOnce();
        game.Do("gone btnEvent_RedPoint\nsleep 1\nsail\nwait SeaBattleUI");
        Assert.Equal((true, 0), (Owned(IncomeCards.MinuteCard) > cards, Model.GetCurrentFloorInChapter()));
    }

    [Fact]
    public void A_sunk_escort_weakens_the_flagship_reaches_a_milestone_and_is_back_next_week()
    {
        Begin(chapter: 2);
        SailOut();
        game.Do("click btnSeaRover\nsleep 2.5\ntext ships 实力 100%\nclick ships/Ship#2\nclick btnChallenge");
        WinAtOnce();
        game.Do("wait roverRedPoint\nclick btnSeaRover\nsleep 2.5\ntext ships 实力 85%\nshot sea-fleet\nclick btnAward\nclick _btnReward");
        CloseReward();
        game.Do("wait _rewarded\nclick btn_Close\ngone SeaRoverUI/RedPoint\nclick btnRank\ntext MyRankingItem/value 100\nclick btn_Close");
        game.Do("click ships/Ship#1\ntext SeaRoverShipInfoUI/fightDownTips 15%\nsleep .5");
        game.Skip(TimeSpan.FromDays(7));
        game.Do("text ToastTipUI 重新集结\ngone SeaRoverShipInfoUI\nsleep 2\ntext ships 实力 100%");
    }

    [Fact]
    public async Task The_server_pays_nothing_that_is_not_earned_and_nothing_twice()
    {
        await using var client = await WireClient.Enter(game.Server, "anna");
        await client.Gm("island tochapter 3 3");
        (GAME Command, Google.Protobuf.IMessage Request, int Times)[] requests =
        [
            (GAME.G_CMIslandEventOpr, new cm_island_event_data_opr { IslandEventId = 304 }, 2),
            (GAME.G_CMIslandEventOpr, new cm_island_event_data_opr { IslandEventId = 306 }, 0),
            (GAME.G_CMIslandEventOpr, new cm_island_event_data_opr { IslandEventId = 401 }, 0),
            (GAME.G_CMIslandShowChapterInfo, new cm_island_show_chapter_event { ChapterId = 4 }, 0),
            (GAME.G_CMIslandGetChapterReward, new cm_island_get_chapter_reward { ChapterId = 3, BoxIndexs = { 0, 1 } }, 0),
            (GAME.G_CMIslandGetChapterReward, new cm_island_get_chapter_reward { ChapterId = 3, BoxIndexs = { 0, 0 } }, 1),
            (GAME.G_CMIslandGetChapterFirstReward, new cm_island_get_chapter_first_reward { ChapterId = 2 }, 1),
            (GAME.G_CMIslandGetChapterFirstReward, new cm_island_get_chapter_first_reward { ChapterId = 3 }, 0),
            (GAME.G_CMIslandGetGoalReward, new cm_island_get_goal_reward { IslandNumIndex = 0 }, 1),
            (GAME.G_CMIslandGetGoalReward, new cm_island_get_goal_reward { IslandNumIndex = 1 }, 0),
            (GAME.G_CMIslandQuickChapterReward, new cm_island_quick_chapter_reward { ChapterId = 3 }, 0),
            (GAME.G_CMIslandQuickChapterReward, new cm_island_quick_chapter_reward { ChapterId = 1 }, 2),
            (GAME.G_CMIslandQuickChapterReward, new cm_island_quick_chapter_reward { ChapterId = 2 }, 1),
            (GAME.G_CMIslandOpenChapter, new cm_island_open_chapter(), 0),
            (GAME.G_CMIslandFogEventOpr, new cm_island_fog_event { FogEventId = 77 }, 0),
            (GAME.G_CMClearSeaSideStageData, new cm_clear_sea_side_stage_data { StageId = 2 }, 0),
            (GAME.G_CMClearSeaSideChallenge, new cm_clear_sea_side_stage_challenge { StageId = 1, MonsterIndex = 22 }, 0),
            (GAME.G_CMClearSeaSideCollectLandmarkReward, new cm_clear_sea_side_collect_landmark_reward { Id = 11 }, 0),
        ];
        foreach (var (command, request, times) in requests)
        {
            bool[] taken = [await client.IsTaken(command, request), await client.IsTaken(command, request)];
            Assert.True(taken.Count(true) == times, $"{command} {request} is taken {taken.Count(true)} times");
        }

        // A coin comes every four hours, however late somebody looks.
        game.Skip(TimeSpan.FromHours(5));
        Assert.Equal(1, OnServer(player => player.Money(MONEY_TYPE.IslandQuick)));
        game.Skip(TimeSpan.FromHours(8));
        Assert.Equal(3, OnServer(player => player.Money(MONEY_TYPE.IslandQuick)));
    }
}
