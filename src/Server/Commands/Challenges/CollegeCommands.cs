using ResultData = ProtocPacket.sm_tower_dungeon_data.Types.ChallengeData.Types.Data;

namespace Yunfan.Server;

/// <summary>The college: classes of three stars each, in chapters that stars and the city's level open.</summary>
static class CollegeCommands
{
    const TableOpenFuncEnum Function = TableOpenFuncEnum.CityCollege;
    const E_Fight_Type FightType = E_Fight_Type.FightTowerDungeonFight;

    public static readonly Challenge College = new(Mode: 2, FightType, static all => all.College, PushData);

    sealed record Attempt(TableCityCollegeClass Class, bool HasRightMix);

    static CollegeState StateOf(Player player) => player.State.Challenges.College;
    static TableCityCollegeClass Class(int number) => TableDataManager.GetById<TableCityCollegeClass>(number, false);

    /// <summary>The class to fight, or the last one when all are won.</summary>
    static TableCityCollegeClass Current(Player player) => Class(StateOf(player).Cleared + 1) ?? Class(StateOf(player).Cleared);

    public static int CollegeStars(this Player player) => StateOf(player).Results.Sum(static result => result.Stars());

    static int StarsIn(Player player, int chapter) =>
        StateOf(player).Results.Where((_, index) => Class(index + 1)?.rank == chapter).Sum(static result => result.Stars());

    static ResultData ToMessage(ClassResult result) =>
        new() { Win = true, WaiterNumCondition = result.HadRightMix, WaiterLiveCondition = result.AllSurvived };

    static void PushData(Player player)
    {
        var state = StateOf(player);
        player.Push(GAME.G_SMTowerDungeonData, new sm_tower_dungeon_data
        {
            Id = (uint)state.Cleared,
            QuickChallengeTimes = (uint)state.UsedToday,
            StageRewardIds = { state.ClaimedStages.Select(static number => (uint)number) },
            WaiterObjId = { state.Team },
            LocalStarRewardFlag = (ulong)College.ClaimedFlags(player),
            ChallengeData = new() { Data = { state.Results.Select(ToMessage) } },
            TotalStar = (uint)player.CollegeStars(),
        });
    }

    [Command(GAME.G_CMTowerDungeonChallenge, Needs = Function)]
    static void Attend(Player player, cm_tower_dungeon_challenge request)
    {
        if (player.IsFighting()) return;
        var state = StateOf(player);
        var lesson = Class((int)request.Id) ?? throw player.Refuse("没有这堂课");
        var chapter = TableDataManager.GetById<TableCityCollegeChapter>(lesson.rank);
        if (lesson.Id > state.Cleared + 1) throw player.Refuse("需先通过上一关卡");
        if (state.Results.ElementAtOrDefault(lesson.Id - 1)?.Stars() == CollegeRules.StarsOfAClass) throw player.Refuse("当前关已满星");
        if (player.State.Level < chapter.levelLimit) throw player.Refuse($"请提升城市到{chapter.levelLimit}级");
        if (StarsIn(player, chapter.Id - 1) < chapter.starLimit) throw player.Refuse("章节未开启");
        var heroes = Challenge.LineUp(player, request.WaiterObjIds, lesson.fightNum, lesson.fightNum);

        var attempt = new Attempt(lesson, lesson.IsRightMix(heroes.Select(HeroRoster.Row)));
        player.BeginFight(College.FightOf(player, lesson.fightId, heroes) with { About = attempt });
    }

    /// <summary>A class that is won again keeps the stars that it had.</summary>
    [FightOver(FightType)]
    static void Attended(Player player, FightEnd end)
    {
        if (!end.IsWon || end.Fight.About is not Attempt(var lesson, var hasRightMix)) return;
        var (results, index) = (StateOf(player).Results, lesson.Id - 1);
        if (index >= results.Count) results.Add(new());
        results[index].HadRightMix |= hasRightMix;
        results[index].AllSurvived |= end.Result.Heroes.All(static hero => hero.HpPercent > 0);

        College.Clear(player, end, lesson.Id, lesson.awardList);
        player.Push(GAME.G_SMTowerDungeonChallengeSuccess,
            new sm_tower_dungeon_challenge_success { Id = (uint)lesson.Id, Data = ToMessage(results[index]) });
    }

    [Command(GAME.G_CMTowerDungeonQuickChallenge, Needs = Function)]
    static sm_tower_dungeon_quick_challenge Sweep(Player player, cm_tower_dungeon_quick_challenge request)
    {
        var state = StateOf(player);
        int price = TableDataManager.GetById<TableCityCollegeClassSweepNum>(state.UsedToday + 1, false)?.sweepCost ?? 0;
        var items = College.Sweep(player, Class(state.Cleared)?.sweepAwardList, Current(player).sweepMaxNum, price);
        return new() { QuickChallengeTimes = (uint)state.UsedToday, Items = { items } };
    }

    [Command(GAME.G_CMTowerDungeonGoalRewardCollect, Needs = Function)]
    static sm_tower_dungeon_goal_reward_collect Claim(Player player, cm_tower_dungeon_goal_reward_collect request)
    {
        var (chaptersBefore, goalsBefore) = Math.DivRem(request.Id - 1, CollegeRules.GoalsOfAChapter);
        var (chapter, goal) = ((int)chaptersBefore + 1, (int)goalsBefore + 1);
        var rewards = TableDataManager.GetAll<TableCityCollegeClass>().Find(row => row.rank == chapter)?.GoalRewards() ?? [];
        bool isReached = StarsIn(player, chapter) >= CollegeRules.StarsFor(goal);
        return new() { Id = request.Id, Items = { College.Claim(player, request.Id, rewards.ElementAtOrDefault(goal - 1), isReached) } };
    }

    [Command(GAME.G_CMTowerDungeonStageRewardCollect, Needs = Function)]
    static sm_tower_dungeon_stage_reward_collect ClaimStage(Player player, cm_tower_dungeon_stage_reward_collect request)
    {
        var state = StateOf(player);
        var items = College.Claim(player, request.Id, Class((int)request.Id)?.StageReward(), request.Id <= state.Cleared, state.ClaimedStages);
        return new() { Id = request.Id, Items = { items } };
    }

    [Command(GAME.G_CMTowerDungeonSetWaiterId, Needs = Function)]
    static sm_tower_dungeon_set_waiter_id SetTeam(Player player, cm_tower_dungeon_set_waiter_id request)
    {
        College.Remember(player, Challenge.LineUp(player, request.WaiterObjIds, 1, Current(player).fightNum));
        return new() { WaiterObjIds = { request.WaiterObjIds } };
    }
}
