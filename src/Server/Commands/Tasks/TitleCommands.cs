namespace Yunfan.Server;

/// <summary>The player's title, which its tasks raise and which strengthens all heroes; and the badges of the city's ranks.</summary>
static class TitleCommands
{
    /// <summary>Rates travel in hundredths of a percent.</summary>
    const int PerPercent = 100;

    public static TableTaskTitleLevel TitleRow(this Player player) => TableDataManager.GetById<TableTaskTitleLevel>(player.State.Tasks.Title);

    /// <summary>With rewards the client celebrates a new title.</summary>
    static void PushTitle(Player player, IEnumerable<boss_reward_item> rewards) => player.Push(GAME.G_SMPlayerTitleData, new sm_player_title_data
    {
        Lv = (uint)player.State.Tasks.Title, DailyRewardFlag = player.State.Tasks.TookTitleGift, Items = { rewards },
    });

    [On(Moment.Enter, Phase.Tasks), On(Moment.Return, Phase.Tasks)]
    static void Enter(Player player)
    {
        PushTitle(player, []);
        // No list carries the collected badges: each is confirmed once more.
        foreach (int group in player.State.Tasks.Badges)
            player.Push(GAME.G_SMPlayerFinishLevelTask, new sm_player_finish_level_task { TaskTeamId = group });
    }

    [Bonus]
    static void AddBonuses(Player player, sm_player_fight_data bonuses)
    {
        var (title, heroes) = (player.TitleRow(), bonuses.BaseData);
        heroes.Attack += title.PersonAttackAdd;
        heroes.MaxHp += title.PersonLifeAdd;
        heroes.AttRate += (long)(title.PersonAttackAddRate * PerPercent);
        heroes.HpRate += (long)((title.PersonLifeAddRate + player.BadgePercent(BadgeBonus.HeroLife)) * PerPercent);
    }

    // ---- Titles ----

    /// <summary>Gives the next title if the collected tasks of this one have brought its experience.</summary>
    public static void RaiseTitle(this Player player)
    {
        int experience = Goals.Title(player).Where(goal => goal.IsTaken(player)).Sum(goal => goal.Points);
        var next = TableDataManager.GetById<TableTaskTitleLevel>(player.State.Tasks.Title + 1, false);
        if (next == null || experience < player.TitleRow().CurLevelMaxExp) return;
        player.State.Tasks.Title = next.id;
        player.PushHeroBonuses();
        PushTitle(player, player.GiveReward(next.RewardItems));
    }

    [On(Moment.NewDay)]
    static void BeginDay(Player player)
    {
        player.State.Tasks.TookTitleGift = false;
        PushTitle(player, []);
    }

    [Command(GAME.G_CMPlayerTitleDailyRewardCollect, Needs = TableOpenFuncEnum.TaskTitle)]
    static sm_player_title_daily_reward_collect TakeGift(Player player, cm_player_title_daily_reward_collect request)
    {
        if (player.State.Tasks.TookTitleGift) throw player.Refuse("今天已经领取过了");
        if (player.TitleRow().LevelDayReward is not { Length: > 0 } gift) throw player.Refuse("该头衔没有每日奖励");
        player.State.Tasks.TookTitleGift = true;
        return new() { Items = { player.GiveReward(gift) } };
    }

    // ---- Badges ----

    public static float BadgePercent(this Player player, BadgeBonus type) =>
        BadgeRules.Percent(type, player.State.Level, player.State.Tasks.Badges.Contains);

    [Command(GAME.G_CMPlayerFinishLevelTask)]
    static sm_player_finish_level_task TakeBadge(Player player, cm_player_finish_level_task request)
    {
        var tasks = Goals.RankRows(player).Where(row => row.LevelTaskArea == request.TaskTeamId).Select(Goals.Of).ToList();
        if (tasks.Count == 0 || !tasks.TrueForAll(goal => goal.IsReached(player))) throw player.Refuse("徽章任务还没有完成");
        if (!player.State.Tasks.Badges.Add(request.TaskTeamId)) throw player.Refuse("奖励已领取");
        player.PushHeroBonuses();
        return new() { TaskTeamId = request.TaskTeamId };
    }

    /// <summary>Its daily gift begins tomorrow.</summary>
    [Gm("task settitle", Needs = 1)]
    static void SetTitle(Player player, GmText text)
    {
        var title = TableDataManager.GetById<TableTaskTitleLevel>((int)text.Number(2), false) ?? throw player.Refuse("没有这个头衔");
        (player.State.Tasks.Title, player.State.Tasks.TookTitleGift) = (title.id, true);
        player.PushHeroBonuses();
        PushTitle(player, []);
        TaskCommands.PushProgress(player);
    }
}
