namespace Yunfan.Server;

/// <summary>The world boss: another one each week. A player's damage adds up over the week, and his place is rewarded by mail after it.</summary>
static class WorldBossCommands
{
    const TableOpenFuncEnum Function = TableOpenFuncEnum.WorldBoss;
    const E_Fight_Type FightType = E_Fight_Type.FightWroldBossFight;

    public static readonly Challenge Boss = new(Mode: 5, FightType, static all => all.WorldBoss, PushData);

    sealed record Raid(int Week, RuleWorldBoss Rule);

    static WorldBossState StateOf(Player player) => player.State.Challenges.WorldBoss;
    static int Week(Player player) => ServerClock.WeekOf(player.Realm.Clock.Today);
    static long Damage(Player player) => StateOf(player).DamageByWeek.GetValueOrDefault(Week(player));

    /// <summary>The bosses take turns, beginning with the week in which the realm opened.</summary>
    static int PeriodOf(Player player, int week)
    {
        int weeks = week - ServerClock.WeekOf(ServerClock.DayOf(player.Realm.State.Opened));
        return 1 + weeks % TableDataManager.GetAll<TableWorldBoss>().Count;
    }

    static int Period(Player player) => PeriodOf(player, Week(player));

    static void PushData(Player player) => player.Push(GAME.G_SMWorldBossData, new sm_world_boss_data
    {
        Id = (uint)Period(player),
        NextId = (uint)PeriodOf(player, Week(player) + 1),
        NextInterval = TimeWindow.Week(player.Realm.Clock).End - player.Realm.Clock.Now,
        Damage = Damage(player),
        ChallengeTimes = (uint)StateOf(player).UsedToday,
        StageRewardFlag = Boss.ClaimedFlags(player),
    });

    [Command(GAME.G_CMWorldBossChallenge, Needs = Function)]
    static void Attack(Player player, cm_world_boss_challenge request)
    {
        if (player.IsFighting()) return;
        var (state, period, damage) = (StateOf(player), Period(player), Damage(player));
        var rule = TableDataManager.GetById<RuleWorldBoss>(period);
        var fight = Boss.FightOfTeam(player, TableDataManager.GetById<TableWorldBoss>(period).fightId);
        if (state.UsedToday >= TableWorldBossConfig.ChallengeMaxTimes) throw player.Refuse("挑战次数不足");

        // The client reads the damage so far from the HP that the boss lacks. What he has left is more than all steps together.
        long left = 2 * BossRules.StepsOf(period)[^1].hurtStage;
        player.Push(GAME.G_SMWorldBossChallenge, new sm_world_boss_challenge { ChallengeTimes = (uint)++state.UsedToday });
        player.BeginFight(fight with
        {
            About = new Raid(Week(player), rule),
            BossHp = (left + damage, left),
            TurnLimit = rule.turns,
            WinsAtTurnLimit = true,
        });
    }

    /// <summary>The damage counts however the fight ends, and for the week in which it began. Without any there is no reward.</summary>
    [FightOver(FightType)]
    static void Attacked(Player player, FightEnd end)
    {
        if (end.Fight.About is not Raid raid) return;
        var state = StateOf(player);
        if (raid.Week == Week(player)) state.BestFight = Math.Max(state.BestFight, end.Result.Damage);
        if (end.Result.Damage > 0) end.Reward(ItemList.Parse(raid.Rule.rewards));
        Boss.CountRound(player);
        long before = state.DamageByWeek.GetValueOrDefault(raid.Week);
        AddDamage(player, raid.Week, end.Result.Damage);
        if (raid.Week == Week(player)) return;
        player.Notify("新的一周已经开始，这次的伤害计入上周");
        if (raid.Week > state.RewardedWeek) RewardWeek(player);
        else MailSteps(player, raid.Week, before);
    }

    [Command(GAME.G_CMWorldBossQuickChallenge, Needs = Function)]
    static sm_world_boss_quick_challenge Sweep(Player player, cm_world_boss_quick_challenge request)
    {
        var state = StateOf(player);
        if (state.BestFight == 0) throw player.Refuse("请先挑战一次首领");
        var items = Boss.Sweep(player, TableDataManager.GetById<RuleWorldBoss>(Period(player)).rewards, TableWorldBossConfig.ChallengeMaxTimes);
        AddDamage(player, Week(player), state.BestFight);
        return new() { ChallengeTimes = (uint)state.UsedToday, Items = { items } };
    }

    static void AddDamage(Player player, int week, long damage)
    {
        var state = StateOf(player);
        state.DamageByWeek[week] = state.DamageByWeek.GetValueOrDefault(week) + damage;
        player.Push(GAME.G_SMWorldBossChallengeSuccess,
            new sm_world_boss_challenge_success { ChallengeTimes = (uint)state.UsedToday, Damage = Damage(player) });
    }

    [Command(GAME.G_CMWorldBossStageAwardCollect, Needs = Function)]
    static sm_world_boss_stage_reward_collect Claim(Player player, cm_world_boss_stage_reward_collect request)
    {
        var step = BossRules.StepsOf(Period(player)).Find(row => row.id == request.Id);
        return new() { Id = request.Id, Items = { Boss.Claim(player, request.Id, step?.rewards, Damage(player) >= step?.hurtStage) } };
    }

    /// <summary>Whoever comes first rewards everybody, before he gets stronger: the invented players grow with the best person.</summary>
    [On(Moment.NewWeek)]
    static void CloseWeek(Player player)
    {
        foreach (var person in player.Realm.Players.Values) RewardWeek(person);
        StateOf(player).BestFight = 0;
        StateOf(player).Claimed.Clear();
    }

    /// <summary>For the last closed week in which he fought, once, by the ranking of its Sunday: the invented players have grown since.</summary>
    static void RewardWeek(Player player)
    {
        var state = StateOf(player);
        int week = state.DamageByWeek.Keys.Where(week => week < Week(player)).DefaultIfEmpty().Max();
        long damage = state.DamageByWeek.GetValueOrDefault(week);
        if (damage == 0 || week <= state.RewardedWeek) return;
        int better = player.Realm.Cast.AsOf(ServerClock.SundayOf(week),
            () => player.Realm.Everybody.Count(other => other.WorldBossDamage(week) > damage));
        string text = $"您对世界首领造成了{damage}点伤害，排名第{better + 1}。";
        player.SendMail("世界首领", "世界首领排名奖励", text, ItemList.Parse(BossRules.RewardOfPlace(better + 1)));
        MailSteps(player, week);
        state.RewardedWeek = week;
    }

    /// <summary>The rewards of the steps that a closed week's damage has reached, beyond those that he has taken or been sent.</summary>
    static void MailSteps(Player player, int week, long rewardedDamage = 0)
    {
        var state = StateOf(player);
        long damage = state.DamageByWeek[week];
        var steps = BossRules.StepsOf(PeriodOf(player, week))
            .FindAll(step => step.hurtStage > rewardedDamage && step.hurtStage <= damage && !state.Claimed.Contains(step.id));
        if (steps.Count == 0) return;
        player.SendMail("世界首领", "世界首领伤害奖励", "您达成的伤害目标还有奖励没有领取，现随信寄上。", steps.SelectMany(static step => ItemList.Parse(step.rewards)));
    }
}
