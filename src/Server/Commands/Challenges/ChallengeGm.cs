namespace Yunfan.Server;

/// <summary>Starting states for testers.</summary>
static class ChallengeGm
{
    static int Number<TRow>(GmText text, int place) => (int)Math.Clamp(text.Number(place), 0, TableDataManager.GetAll<TRow>().Count);

    /// <summary>"challenge tower 12": so many floors are won.</summary>
    [Gm("challenge tower")]
    static void SetFloors(Player player, GmText text)
    {
        player.State.Challenges.Tower.Cleared = Number<TableCityClimbTower>(text, 2);
        Challenge.PushAll(player);
    }

    /// <summary>"challenge college 12 2": so many classes are won, with so many stars each.</summary>
    [Gm("challenge college")]
    static void SetClasses(Player player, GmText text)
    {
        var (state, stars) = (player.State.Challenges.College, text.Number(3));
        state.Cleared = Number<TableCityCollegeClass>(text, 2);
        state.Results = [.. Enumerable.Range(0, state.Cleared).Select(_ => new ClassResult { AllSurvived = stars >= 2, HadRightMix = stars >= 3 })];
        Challenge.PushAll(player);
    }

    /// <summary>"challenge defence 6 2 5": so many rounds are won by one hero, and today's team has held 5 waves of its round 2.</summary>
    [Gm("challenge defence")]
    static void SetRounds(Player player, GmText text)
    {
        var (all, kind) = (player.State.Challenges, TeamDefenceCommands.KindOn(player.Realm.Clock.Today));
        all.LoneDefence.Cleared = Number<TableKillsCitySingle>(text, 2);
        if (DefenceRules.RoundsOf(kind).Find(row => row.round == text.Number(3)) is { } round)
            all.TeamDefence.Progress[kind] = new() { Round = round.round, Waves = (int)Math.Clamp(text.Number(4), 0, round.totleStage) };
        Challenge.PushAll(player);
    }

    /// <summary>"challenge boss 3": so many stages of every lair are won with the best grade.</summary>
    [Gm("challenge boss")]
    static void SetStages(Player player, GmText text)
    {
        var won = TableDataManager.GetAll<TablePersonalBoss>().Where(row => row.scoreLvId == 1 && row.Id <= text.Number(2));
        player.State.Challenges.PersonalBoss.Results =
            [.. won.Select(static row => new StageResult { Camp = row.campId, Stage = row.Id, Grade = row.scoreLvId, Turns = row.roundNum })];
        Challenge.PushAll(player);
    }

    /// <summary>"challenge damage 50000": this week's damage to the world boss.</summary>
    [Gm("challenge damage")]
    static void SetDamage(Player player, GmText text)
    {
        player.State.Challenges.WorldBoss.DamageByWeek[ServerClock.WeekOf(player.Realm.Clock.Today)] = Math.Max(text.Number(2), 0);
        Challenge.PushAll(player);
    }
}
