namespace Yunfan.Server;

/// <summary>Starting states for testers.</summary>
static class ChallengeGm
{
    static int Number<TRow>(GmText text, int place) => (int)Math.Clamp(text.Number(place), 0, TableDataManager.GetAll<TRow>().Count);

    static void Change(Player player, Action<ChallengesState> change)
    {
        change(player.State.Challenges);
        Challenge.PushAll(player);
    }

    /// <summary>"challenge tower 12": so many floors are won.</summary>
    [Gm("challenge tower", Needs = 1), Gm("towerchallenge set", Needs = 1)]
    static void SetFloors(Player player, GmText text) =>
        Change(player, all => all.Tower.Cleared = Number<TableCityClimbTower>(text, 2));

    /// <summary>"challenge college 12 2": so many classes are won, with so many stars each.</summary>
    [Gm("challenge college", Needs = 1), Gm("towerdungeon set", Needs = 1)]
    static void SetClasses(Player player, GmText text) => Change(player, all =>
    {
        var (state, stars) = (all.College, text.Number(3));
        state.Cleared = Number<TableCityCollegeClass>(text, 2);
        state.Results = [.. Enumerable.Range(0, state.Cleared).Select(_ => new ClassResult { AllSurvived = stars >= 2, HadRightMix = stars >= 3 })];
    });

    /// <summary>"challenge defence 6 2 5": so many rounds are won by one hero, and today's team has held 5 waves of its round 2.</summary>
    [Gm("challenge defence", Needs = 1), Gm("instancesingle set", Needs = 1)]
    static void SetRounds(Player player, GmText text) => Change(player, all =>
    {
        int kind = TeamDefenceCommands.KindOn(player.Realm.Clock.Today);
        all.LoneDefence.Cleared = Number<TableKillsCitySingle>(text, 2);
        if (DefenceRules.RoundsOf(kind).Find(row => row.round == text.Number(3)) is { } round)
            all.TeamDefence.Progress[kind] = new() { Round = round.round, Waves = (int)Math.Clamp(text.Number(4), 0, round.totleStage) };
    });

    /// <summary>"challenge boss 3": so many stages of every lair are won with the best grade.</summary>
    [Gm("challenge boss")]
    static void SetStages(Player player, GmText text)
    {
        var won = TableDataManager.GetAll<TablePersonalBoss>().Where(row => row.scoreLvId == 1 && row.Id <= text.Number(2));
        Change(player, all => all.PersonalBoss.Results =
            [.. won.Select(static row => new StageResult { Camp = row.campId, Stage = row.Id, Grade = row.scoreLvId, Turns = row.roundNum })]);
    }

    /// <summary>"challenge damage 50000": this week's damage to the world boss.</summary>
    [Gm("challenge damage")]
    static void SetDamage(Player player, GmText text) =>
        Change(player, all => all.WorldBoss.DamageByWeek[ServerClock.WeekOf(player.Realm.Clock.Today)] = Math.Max(text.Number(2), 0));

    [Gm("towerchallenge reset")]
    static void ResetTower(Player player, GmText text) => Change(player, static all => all.Tower = new());

    [Gm("towerdungeon reset")]
    static void ResetCollege(Player player, GmText text) => Change(player, static all => all.College = new());

    [Gm("towerdungeon resetstarreward")]
    static void ForgetStarRewards(Player player, GmText text) => Change(player, static all => all.College.Claimed.Clear());

    /// <summary>"towerdungeon setstar 3": every class that is won has so many stars.</summary>
    [Gm("towerdungeon setstar", Needs = 1)]
    static void SetStars(Player player, GmText text) => Change(player, all =>
    {
        foreach (var result in all.College.Results) (result.AllSurvived, result.HadRightMix) = (text.Number(2) >= 2, text.Number(2) >= 3);
    });

    /// <summary>"instancemultiple set 2": today's team stands before the first wave of this round.</summary>
    [Gm("instancemultiple set", Needs = 1)]
    static void SetTeamRound(Player player, GmText text)
    {
        int kind = TeamDefenceCommands.KindOn(player.Realm.Clock.Today);
        var round = DefenceRules.RoundsOf(kind).Find(row => row.round == text.Number(2)) ?? throw player.Refuse("没有这一章");
        Change(player, all => all.TeamDefence.Progress[kind] = new() { Round = round.round });
    }

    [Gm("boss addBossPerson")]
    static void AddBossTicket(Player player, GmText text) => player.Give(BossRules.Ticket, 1);

    /// <summary>Today's challenges of the personal bosses are all there again.</summary>
    [Gm("boss refreshBossTask")]
    static void RefreshBosses(Player player, GmText text) =>
        Change(player, static all => (all.PersonalBoss.UsedToday, all.PersonalBoss.BoughtToday) = (0, 0));
}
