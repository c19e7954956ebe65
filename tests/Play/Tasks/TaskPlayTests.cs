using System.Numerics;
using static Yunfan.Game.TaskDefines;

namespace Yunfan.Tests;

public sealed class TaskPlayTests : PlayTest
{
    const int LogIn = 200001, Battles = 200003, WeekOfBattles = 300002;
    const string TakeReward = """
        wait CommonItemRewardUI
        sleep 2
        leave CommonItemRewardUI/bg_return
        gone CommonItemRewardUI
        """;

    static TaskModel Model => TaskModel.Instance;

    void Finish(Func<Player, IEnumerable<Goal>> which) => OnServer(player =>
    {
        foreach (var goal in which(player).ToList()) player.Report(goal.Fact, goal.Argument, goal.Target);
    });

    [Theory]
    [InlineData(Outfit.Garage, TableOpenFuncEnum.Carbarn)]
    [InlineData(202, TableOpenFuncEnum.ChouKa_Tab)]
    [InlineData(203, TableOpenFuncEnum.Market)]
    public void A_building_ahead_of_the_main_line_opens_its_function(int building, TableOpenFuncEnum function)
    {
        game.EnterAsNewPlayer();
        Assert.False(OpenFuncSystem.Instance.GetFuncOpen(function));
        game.Build(building);
        Assert.True(OpenFuncSystem.Instance.GetFuncOpen(function));
    }

    [Fact]
    public void A_grown_heros_gear_slots_wait_for_their_function_and_open_with_it()
    {
        game.EnterAsNewPlayer();
        var hero = game.NewHero();
        UIManager.Instance.OpenPage(nameof(PersonFunctionUI2022), new PersonFuncParam(hero, [hero], true, E_PersonToInfoStage.fight));
        game.Do("sleep 1\ngone btn_OneKeyEquip\nclick PersonEquipItem1\ntext ToastTipUI 完成主线任务“拥有1位10级勇士”后开启\nshot gear-locked");
        game.Do("sleep 2\nclick PersonFunctionUI2022/Equip\ntext ToastTipUI 完成主线任务“拥有1位20级勇士”后开启\nsleep 2");
        // Whoever comes from the opening feast is told the same; later also that the hero is not in his team.
        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.PersonEquipUpLevel);
        game.Do("text ToastTipUI 完成主线任务“拥有1位10级勇士”后开启");
        game.Do($"gm openFunc open {(int)TableOpenFuncEnum.zhuangbeicao}\nwait btn_OneKeyEquip\nclick PersonEquipItem1\nwait PersonChangeEquip2022");
        game.Do("sleep 2");
        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.PersonEquipUpLevel);
        game.Do("text ToastTipUI 请先派勇士上阵");
    }

    [Fact]
    public void A_new_player_sees_a_calm_screen_and_the_banner_opens_it_up()
    {
        game.EnterAsNewPlayer();
        game.Do("wait MainUI/BtnBuild\nsleep 1\nshot tasks-new-player");
        Assert.False(OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.Person));
        Assert.Empty(Model.GetTaskList(E_TaskType.TaskDaliy));

        Finish(player => [Goals.Of(Goals.MainRow(player))]);
        game.Do("sleep 3\nclick MainUI/_btnTask\nsleep 1");
        Assert.True(OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.Person));
        Assert.Equal(1002, Model.CurrentMainTask.taskId);
        game.Restart();
        game.EnterAsNewPlayer();
        Assert.Equal((true, false), (OpenFuncSystem.Instance.GetFuncOpen(2), OpenFuncSystem.Instance.GetFuncOpen(4)));
    }

    [Fact]
    public void A_daily_task_fills_a_chest_and_midnight_and_Monday_renew_the_open_page()
    {
        game.EnterCity();
        OnServer(player => player.Report(Fact.BattlesWon, 0, 2));
        game.Do($"""
            sleep 2
            open TaskUI
            click pageDailyTask/money1
            text CommonItemListUI 宝箱奖励
            close CommonItemListUI
            click pageDailyTask/btnGet
            wait pageDailyTask/money1/Point
            gone pageDailyTask/money2/Point
            sleep 0.3
            shot tasks-daily
            click pageDailyTask/money1
            {TakeReward}
            gone pageDailyTask/money1/Point
            text pageDailyTask/textCurrentScore 20
            """);
        Assert.Equal((true, 2), (Model.GetTaskVo(LogIn).getReward, Model.GetTaskVo(Battles).val));

        game.Skip(TimeSpan.FromHours(12));
        game.Do("wait pageDailyTask/btnGet\nclick TaskUI/Tab1\ntext TaskUI/Ribbon 周常任务\nsleep 0.5\nshot tasks-weekly");
        Assert.Equal((0, false), (Model._dailyScore, Model.IsGetScoreReward(0)));
        Assert.Equal((0, 2, 2), (Model.GetTaskVo(Battles).val, Model.GetTaskVo(WeekOfBattles).val, Model.GetTaskVo(300001).val));

        game.Do("text pageMainTask/sliderText 2/5");
        game.Skip(TimeSpan.FromDays(4));
        game.Do("text pageMainTask/sliderText 1/5");
        Assert.Equal(0, Model.GetTaskVo(WeekOfBattles).val);
    }

    [Fact]
    public void Rewards_that_move_up_below_the_finger_are_taken_with_every_fast_tap()
    {
        game.EnterCity();
        Finish(Goals.All);
        game.Do("sleep 2\nopen TaskUI\nsleep 1");
        for (int tap = 0; tap < 5; tap++) game.Do("drag pageDailyTask/btnGet 0,0 0.05\nsleep 0.1");
        Assert.Equal(5, Model.GetTaskList(E_TaskType.TaskDaliy).Count(static task => task.getReward));
    }

    [Fact]
    public void A_collected_achievement_makes_way_for_the_next_of_its_chain()
    {
        game.EnterCity();
        OnServer(player => player.Report(Fact.BattlesWon, 0, 25));
        game.Do($"""
            sleep 2
            open TaskUI 2
            wait TaskUI/redPointActive
            sleep 0.5
            shot tasks-achievements
            click pageAchieveTask/btnGet
            {TakeReward}
            gone TaskUI/redPointActive
            """);
        Assert.Null(MileStoneModel.Instance.GetTaskAchById(61));
        Assert.Equal(25, MileStoneModel.Instance.GetTaskAchById(62).curValue);
    }

    [Fact]
    public void A_collected_place_in_the_arena_lies_below_what_is_still_to_do()
    {
        game.EnterCity();
        OnServer(player => player.ReachPlace(Server.Fact.ArenaPlace, 3));
        foreach (int milestone in new[] { 31, 32 })
        {
            game.Pass(.1f);
            MileStoneSystem.Instance.SendTaskAchGetReward(milestone);
        }
        game.Pass(.1f);
        Assert.Equal(32, MileStoneModel.Instance.GetAchieveList()[^1].id);
    }

    [Theory]
    [InlineData(1, 16_777_217, 16_777_216, false), InlineData(1, 20_000_001, 20_000_001, true), InlineData(1, 100_000_000, 99_999_999, false)]
    [InlineData(11, 10, 0, false), InlineData(11, 10, 7, true), InlineData(11, 10, 12, false)]
    public void A_milestone_is_reached_at_its_very_target(int group, int target, long value, bool isReached)
    {
        var milestone = new TaskAchInfoVo();
        milestone.FillData(new milestone_info { CurValue = value }, new(new() { groupId = group, activeConditions = $"{target}|0" }));
        Assert.Equal(isReached, milestone.IsReached);
    }

    [Fact]
    public void Chapters_follow_each_other_on_the_open_page_and_the_last_one_closes_it()
    {
        game.EnterCity();
        game.Do("""
            sleep 2
            text MainUI/_btnChapter 0/3
            shot tasks-banner
            click MainUI/_btnChapter
            sleep 0.5
            shot tasks-chapter
            click TaskChapterUINew/btn_AllGet
            text ToastTipUI 本章还有任务没有完成
            """);
        foreach (var chapter in TableDataManager.GetAll<TableTaskChapter>())
        {
            game.Do($"text TaskChapterUINew/textTitle {chapter.name}");
            Finish(Goals.Chapter);
            game.Do("sleep 0.5\nwait MainUI/_objChapterPoint");
            for (int i = 0; i < Model.GetTaskChapterCount(); i++) game.Do("click TaskChapterUINew/btnGet\nsleep 0.2");
            game.Do($"shot tasks-chapter-done\nclick TaskChapterUINew/btn_AllGet\n{TakeReward}");
        }
        game.Do("gone TaskChapterUINew\ngone MainUI/_btnChapter");
        Assert.False(Model.IsChapterRewardWaiting);
    }

    [Fact]
    public void A_main_task_gives_a_hint_when_tapped_and_a_late_one_pays_by_itself()
    {
        game.EnterCity();
        game.Do("gm task addtask 1089\nsleep 1\nclick MainUI/mainUITaskWidget\ntext ToastTipUI 让生命之树升到70级");
        game.LogInAgain();
        game.Do("gm task addtask 1077\nsleep 1\ngm task finishtask 1077\nsleep 3\nshot tasks-paid-by-itself");
        Assert.Equal(1077, OnServer(player => player.State.DoneTask));
    }

    [Fact]
    public void A_reward_lands_on_its_counter_though_the_main_screen_slides_in_meanwhile()
    {
        game.EnterCity();
        game.Do("gm task addtask 1084\nsleep 1\nclick MainUI/tabHeroes\nsleep 1\ngm hero team 60\nsleep 1\nclick PersonUI/tabCity");
        game.Until(static () => Scene.Find<FlyMoneyIcon>() is { MoneyInfo: not null }, "the reward flies");
        var (coin, landed) = (Scene.Find<FlyMoneyIcon>(), Vector3.Zero);
        game.Until(() =>
        {
            if (coin) landed = coin.Node.Position;
            return !coin;
        }, "it has arrived");
        Assert.InRange(Vector3.Distance(landed, Scene.FindByTag("Gold").First().Middle), 0, 60);
    }

    [Fact]
    public void A_buildings_yield_lands_on_its_counter_though_the_main_screen_slides_in_meanwhile()
    {
        game.EnterCity();
        game.Do("sleep 1\nclick MainUI/tabHeroes\nsleep 1\nclick PersonUI/tabCity\nwait MainUI");
        bool hasLanded = false;
        UIItemFlyManager.FlyWind(MoneyItems.Gold, 1, default, endHitted: () => hasLanded = true);
        game.Until(() => hasLanded, "it has landed");
        Assert.InRange(Vector3.Distance(Scene.Find<FlyItem>().Node.Position, Scene.FindByTag("Gold").First().Middle), 0, 5);
    }

    [Fact]
    public void Coins_in_the_air_land_where_their_counter_was_when_the_main_screen_slides_out_meanwhile()
    {
        game.EnterCity();
        game.Pass(1);
        float counter = Scene.FindByTag("MeiYuan").First().Middle.Y, highest = 0;
        UIItemFlyManager.FlyMoney(MONEY_TYPE.Coin, 1, 10, default);
        game.Do("sleep .5\nclick MainUI/tabSea");
        game.Until(() =>
        {
            foreach (var coin in UIManager.Instance.mPageRoot.GetAllInChildren<FlyMoneyIcon>()) highest = MathF.Max(highest, coin.Node.Position.Y);
            return !IsOpen(nameof(CoinFlyUI));
        }, "all have landed");
        Assert.InRange(highest, counter - 60, counter + 1);
    }

    [Fact]
    public void Title_tasks_bring_a_new_title_that_strengthens_the_heroes_and_has_a_daily_gift()
    {
        game.EnterCity();
        game.Pass(2);
        int power = PersonModel.Instance.GetTeamPower;
        Finish(Goals.Title);
        game.Do("sleep 3\nclick MainUI/btn_TaskTitleLevel\nsleep 0.5\nshot tasks-title");
        for (int i = 0; i < 4; i++) game.Do("click TaskTitleUI/btnGet\nsleep 0.3");
        game.Do("""
            wait TaskTitleUpLevel
            sleep 2.6
            text TaskTitleUpLevel/DiamondValueOri 0
            text TaskTitleUpLevel/DiamondValue 5
            shot tasks-new-title
            click TaskTitleUpLevel/bg_return
            gone TaskTitleUpLevel
            text TaskTitleUI/ExpProgress 0/200
            click TaskTitleUI/btn_Detail
            sleep 0.5
            shot tasks-title-bonuses
            close TaskTitleDetailUI
            click TaskTitleUI/btn_GetReward
            sleep 0.5
            shot tasks-title-gift
            click TaskTitleGetRewardUI/btn_GetReward
            wait CommonItemRewardUI
            """);
        Assert.True(PersonModel.Instance.GetTeamPower > power);
        game.LogInAgain();
        Assert.Equal((1, false), (Model.pCurTaskTitleLevel, Model.pIsCanGetTaskTitleReward));
    }

    [Fact]
    public void A_badge_is_collected_once_raises_the_income_and_is_remembered()
    {
        game.EnterCity();
        game.Pass(2);
        long income = UserDataModel.Instance.GetBusiness;
        Finish(player => Goals.RankRows(player).Where(row => row.LevelTaskArea == 11).Select(Goals.Of));
        game.Do("""
            sleep 3
            wait MainUI/HeadRedPoint
            click MainUI/btnPhoto
            wait RoleInfoNewUI/badgePoint
            click RoleInfoNewUI/btn_Genius
            sleep 1.6
            shot tasks-badge
            click AchievementUI/btnGet
            sleep 0.4
            shot tasks-badge-flies
            """);
        // Outside the list's mask.
        Assert.Null(Tour.Find("AchievementUI/btnGet").GetInParents<Mask>());
        game.Do("""
            text AchievementUI/CompleteValue 1/2
            text AchievementUI/PersonDamageValue +2%
            gone AchievementUI/btnGet
            click AchievementUI/btn_close
            gone RoleInfoNewUI/badgePoint
            """);
        Assert.Equal((long)(income * 1.02), UserDataModel.Instance.GetBusiness);
        game.LogInAgain();
        Assert.False(UserDataModel.Instance.IsHaveCanGetBadge());
    }

    [Fact]
    public void A_late_rank_has_three_badges_and_its_page_raises_the_city_for_the_reward_that_it_has_shown()
    {
        game.EnterCity();
        game.Do("gm city grow 300\ngm city fill 30\nsleep 0.1");
        OnServer(player => player.State.Level = 12);
        game.LogInAgain();
        Finish(player => Goals.RankRows(player).Select(Goals.Of));
        game.Do("sleep 3\nopen AchievementUI\nsleep 1.6\nshot tasks-late-badges\nclick AchievementUI/btn_search\nsleep 0.6");
        game.Do("shot tasks-ranks\nclose RoleTaskLevelDetailsUI");
        for (int badge = 1; badge <= 3; badge++) game.Do($"click AchievementUI/btnGet\ntext AchievementUI/CompleteValue {badge}/3");

        var rank = TableDataManager.GetById<TableUserLevelName>(12);
        long promised = UserDataModel.Instance.Gold + StrParser.ItemsOf(rank.RewardItems)[0].num;
        OnServer(player => player.Give(ItemIds.Experience, rank.MaxExp));
        game.Do("sleep 0.1\nclick AchievementUI/btn_UpLevel\nwait CityLevelUI");
        Assert.Equal((13, promised), (UserDataModel.Instance.Level, UserDataModel.Instance.Gold));
        game.Do("leave CityLevelUI/bg_return\ntext AchievementUI 3/4");      // the trade voyages so far count for the next rank, too
    }

    [Fact]
    public void Midnight_does_not_begin_the_lesson_of_the_main_task_again()
    {
        game.EnterAsNewPlayer(isTaught: true);
        game.Until(GuideManager.Instance.IsGuiding, "the first lesson runs");
        GuideManager.Instance.StopGuide();
        game.Skip(TimeSpan.FromHours(12));
        game.Step();
        Assert.False(GuideManager.Instance.IsGuiding());
    }

    [Fact]
    public void A_reward_whose_answer_was_lost_with_the_connection_does_not_hold_the_main_line_up()
    {
        game.EnterCity();
        game.Pass(1);
        OnServer(player => player.State.DoneTask = Goals.MainRow(player).id);      // as if its answer were lost: nothing is pushed
        game.Do("cut\nwait ReConnectUI");
        game.Until(() => Model.CurrentMainTask?.taskId == 1002, "the client knows the next task");
    }

    [Fact]
    public void The_strength_guide_compares_with_the_first_and_leads_to_where_items_come_from()
    {
        game.EnterCity();
        string first = OnServer(player => player.Realm.Everybody.MaxBy(other => other.Power()).State.Name);
        game.Pass(2);
        Assert.True(JumpManager.Instance.Jump((int)JumpManager.E_JumpType.ProsperRoad, 0));
        game.Do($"""
            click pageTrainPanel/btnFirst
            text pageTrainPanel/other/rank 全服第一名
            text pageTrainPanel/other/name {first}
            wait pageTrainPanel/comparedBehind
            shot tasks-strength
            click TrainDuelUI/Tab2
            text pageMoneyPanel/title 商铺等级
            sleep 0.5
            shot tasks-wealth
            click TrainDuelUI/Tab1
            click pageObtainPanel/btnExpand#2
            wait pageObtainPanel/Go
            sleep 0.5
            shot tasks-obtain
            """);
    }

    [Fact]
    public void The_strength_guide_counts_the_heroes_of_every_team()
    {
        game.EnterCity();
        game.Do("gm hero team 20");
        OnServer(player => player.State.Teams.AsSpan(0, 2).Reverse());
        TrainDuelSystem.Instance.SendGetList(StrongerOrderType.Near, StrongerDataType.Power);
        game.Pass(.2f);
        var levels = TrainDuelSystem.Instance.GetTrainDuelVo().dataListTrain.Find(row => row.table.id == (int)Stronger.PowerWaiterLevelSum);
        Assert.Equal(20 * HeroRules.TeamSize, levels.myData);
    }

    [Fact]
    public void The_strength_guide_counts_new_gear_before_it_is_strengthened()
    {
        game.EnterCity();
        game.Do("gm hero team 20\ngm gear all\nsleep .1");
        var hero = PersonModel.Instance.GetCurrentFightList(compress: true)[0];
        PersonSystem.Instance.SendAddEquip2022(hero.id, PersonModel.Instance.BetterGear(hero).Select(static piece => piece.id));
        TrainDuelSystem.Instance.SendGetList(StrongerOrderType.Near, StrongerDataType.Power);
        game.Pass(.2f);
        var gear = TrainDuelSystem.Instance.GetTrainDuelVo().dataListTrain.Find(row => row.table.id == (int)Stronger.PowerWaiterEquipSum);
        Assert.True(gear.myData > 0);
    }

    [Fact]
    public void The_strength_guide_sets_the_richest_player_beside_the_second()
    {
        game.EnterCity();
        OnServer(player => player.State.City = Settlers.CityOf(TableDataManager.GetAll<TableUserLevelNew>().Count));
        TrainDuelSystem.Instance.SendGetList(StrongerOrderType.First, StrongerDataType.Wealth);
        game.Pass(.2f);
        var duel = TrainDuelSystem.Instance.GetTrainDuelVo();
        Assert.Equal((1, 2), (duel.myRank, duel.other.Rank));
    }
}
