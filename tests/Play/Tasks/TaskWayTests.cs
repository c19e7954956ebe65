using static Yunfan.Game.TaskDefines;
using static Yunfan.Server.Fact;

namespace Yunfan.Tests;

/// <summary>Every task's "go" ends where the fact that it counts is done.</summary>
public sealed class TaskWayTests : PlayTest
{
    const float Frame = .2f;

    /// <summary>From this level on heroes grow by the life tree.</summary>
    const int TreeLevels = 61;

    /// <summary>This one leads on to the hero whose gear can grow.</summary>
    const int OpeningWeeksGear = 60301;

    readonly List<string> astray = [];

    /// <summary>The page for a fact and its argument; where the page has tabs, also words that only the right one shows.</summary>
    static (string Page, string Words) PlaceOf(Goal goal) => (goal.Fact, goal.Argument) switch
    {
        (LoginDay or Carnivals, _) => (nameof(MainUI), ""),
        (DailyTasksDone, _) => (nameof(TaskUI), "日常任务"),
        (CityLevel, _) => (nameof(RoleInfoNewUI), ""),
        (Buildings, 0) or (Income, _) => (nameof(MainUIBuildingUI), ""),
        (Buildings, var model) when ParamOf(goal) > 0 => (nameof(MainUIBuildingUI), TableDataManager.GetById<TableBuilding>(model).buildingName),
        (Buildings, var model) => (nameof(MainUIBuildingUI), (BuildType)TableDataManager.GetById<TableBuilding>(model).buildingType switch
        {
            BuildType.BuildBusiness => "海风小屋",
            BuildType.BuildProduct => "钢铁厂",
            _ => "装饰类建筑",
        }),
        (BuildingLevelsGained, _) => (nameof(BuildingBusinessUI2022), ""),
        (BuildingLevel, 201) or (HeroesInHall, _) => (nameof(MunicipalHallMainUI), ""),
        (IncomeCollected or SeaTaxTaken, _) => (nameof(SeaChapterRevenueRewardUI), ""),

        (HeroLevel, _) when goal.Target >= TreeLevels => (nameof(LifeTreeMainUI), ""),
        (HeroLevel or HeroLevelsGained or HeroStar or HeroesInTeam or Power, _) => (nameof(PersonUI), ""),
        (GearLevelsGained, _) when goal.Id == OpeningWeeksGear => (nameof(PersonFunctionUI2022), ""),
        (GearLevelsGained or KeepsakesWorn or BriefcasesWorn, _) => (nameof(PersonUI), ""),
        (HandbookSteps, _) => (nameof(PersonMapUI), ""),
        (LifeTreeLevel, _) => (nameof(LifeTreeMainUI), ""),
        (Mounts, _) => (nameof(RideBuildUI), "生产"),
        (HeroesInvited, _) => (nameof(TalentCenterUI), ""),
        (Draws or Heroes, _) => (nameof(MarketUI), "勇士招募"),
        (Divinations, _) => (nameof(MarketUI), "许愿"),
        (Prophecies, _) => (nameof(MarketUI), "召唤一次"),
        (GoodsBought or DiamondsSpent, _) => (nameof(ActivityGiftList2022), "商店"),

        (IslandsCleared or SeaChapter, _) or (BattlesWon, 0) => (nameof(SeaMainUI), ""),
        (BattlesWon, 16) => (nameof(SeaRoverUI), ""),
        (BattlesWon, 11) => (nameof(PvpRankUI), ""),
        (ArenaFights or ArenaPlace, _) => (nameof(PvpArenaUI), ""),
        (HighestLayer, 1) or (PveRounds, 0) => (nameof(CityClimbTowerMainUI), ""),
        (HighestLayer, 2) => (nameof(CityCollegeMainUI), ""),
        (HighestLayer, 3) => (nameof(KillsCityMainUI), "当前进度"),
        (PveRounds, 4) => (nameof(KillsCityMainUI), "今日主题"),
        (PveRounds, 5) => (nameof(WorldBossUI), ""),
        (PveRounds, 6) => (nameof(PersonalBossUI), ""),
        (DiceThrown, _) => (nameof(RichManEnterUI), ""),
        (DungeonFields, _) => (nameof(RLM_EnterUI), ""),

        (Friends or HeartsGiven or VisitGifts, _) => (nameof(FriendUI), ""),
        (JigsawPieces, _) => (nameof(CollectFragement), ""),
        (InAlliance, _) => (nameof(CampJoinUI), ""),
        (AllianceSkills, _) => (nameof(CampUI), ""),
        (Donations, _) => (nameof(CampDonateUI), ""),
        (HelpGiven, _) => (nameof(CampSupportUI), ""),
        (Server.Fact.Marches or Server.Fact.BossTeams or CropsSown, _) or (BattlesWon, 9) => (nameof(NWorldMainUI), ""),
        (TradeVoyages, _) => (nameof(TradePortUINew), ""),
        _ => ("a page that this table has to name", ""),
    };

    static int ParamOf(Goal goal) => TaskConfig.Instance.GetTaskConfig(goal.Id)?.pJumpParam ?? 0;

    void GoHome()
    {
        JumpManager.Instance.Jump((int)JumpManager.E_JumpType.MainUI);
        game.Pass(1, Frame);
    }

    void Arrive(params IEnumerable<Goal> goals)
    {
        game.Pass(2, Frame);
        var focus = UIManager.Instance.GetCurrentFocusPageName();
        var shown = Tour.Find(focus).GetAllInChildren<Label>().FindAll(label => label.Node.ActiveInScene);
        foreach (var goal in goals)
            if (PlaceOf(goal) is var (page, words) && (focus != page || !shown.Exists(label => label.Text.Contains(words))))
                astray.Add($"{goal.Id} ({goal.Fact}) ends on {focus}, not on {page} {words}");
    }

    /// <summary>The player has only the functions that the line has opened so far.</summary>
    [Fact]
    public void The_banner_leads_to_every_main_task()
    {
        game.EnterAsNewPlayer();
        game.Do("gm island tochapter 6 3\ngm city grow 300\ngm city fill 30\ngm hero team 40\ngm challenge defence 6\nsleep 0.1");
        OnServer(player => player.State.Level = 30);
        game.Restart();
        game.EnterAsNewPlayer();
        foreach (var task in Goals.MainLine)
        {
            if (task.taskDoneType == (int)Donations) game.Do("gm alliance join 1\nsleep 0.1");
            OnServer(player => player.State.Facts.Clear());
            GMTools.SendGMString($"task addtask {task.id}");
            GoHome();
            game.Do("click MainUI/_btnTask");
            Arrive(Goals.Of(task));
        }
        Assert.True(astray.Count == 0, string.Join('\n', astray));
    }

    /// <summary>One button of each kind of task is pressed; the others differ from it only in the number of their jump.</summary>
    [Fact]
    public void Chapters_days_weeks_titles_and_badges_lead_to_their_tasks()
    {
        game.EnterAsVeteran();
        OnServer(player => player.State.Facts.Clear());
        game.LogInAgain();
        var ways = AllWays();
        foreach (var way in ways.GroupBy(way => (Type: way.Jump, Param: ParamOf(way.Goal))))
        {
            GoHome();
            JumpManager.Instance.Jump(way.Key.Type, way.Key.Param);
            // There a guide leads on.
            if (way.Key.Type == (int)JumpManager.E_JumpType.BusinessBuildingGetReward) game.Do("later 1\nsleep 2\nobey", Frame);
            Arrive(way.Select(each => each.Goal));
        }

        (string Page, string Button, E_TaskType Kind)[] buttons =
        [
            ("TaskChapterUINew", "btnGo", E_TaskType.TaskChapter), ("TaskUI 0", "btnGo", E_TaskType.TaskDaliy),
            ("TaskUI 1", "btnGo", E_TaskType.TaskWeek), ("TaskTitleUI", "btnGo", E_TaskType.TaskTitle),
            ("AchievementUI", "btnJump", E_TaskType.TaskLevelTask),
        ];
        foreach (var (page, button, kind) in buttons)
        {
            GoHome();
            int first = TaskModel.Instance.GetTaskList(kind).First(task => !task.isFinish).taskId;
            game.Do($"open {page}\nsleep 0.5\nclick {page.Split(' ')[0]}/{button}");
            Arrive(ways.Single(way => way.Goal.Id == first).Goal);
        }
        Assert.True(astray.Count == 0, string.Join('\n', astray));
    }

    static List<(Goal Goal, int Jump)> AllWays() =>
    [
        .. TableDataManager.GetAll<TableTaskMain>().Where(row => row.taskChapter > 0).Select(row => (Goals.Of(row), row.jumpType)),
        .. TableDataManager.GetAll<TableTaskDaily>().Select(row => (Goal.Of(row.id, row.taskDoneType, row.taskDoneCondition, ""), row.jumpType)),
        .. TableDataManager.GetAll<TableTaskWeek>().Select(row => (Goal.Of(row.id, row.taskDoneType, row.taskDoneCondition, ""), row.jumpType)),
        .. TableDataManager.GetAll<TableTaskTitleLevelTask>().Select(row => (Goals.ByRule(row.id, row.MaxValue), row.jumpId)),
        .. TableDataManager.GetAll<TableUserLevelTask>().Select(row => (Goals.Of(row), row.jump)),
        .. ActivityCalendar.Ids(_ => true).SelectMany(ActivityTask.Of).Select(task => (Goals.ByRule(task.RuleId, task.Target), task.Jump)),
    ];
}
