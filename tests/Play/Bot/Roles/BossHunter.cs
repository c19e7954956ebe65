/*
 * Spends tries on two kinds of boss, for a main task one at a time and when tending until nothing
 * more can be done. Both strike methods return whether to go on, which is what ends the loops in
 * Tend. A lair is fought through Fighter.Beat, which remembers defeats, while the world boss is
 * fought with Finish alone.
 */
namespace Yunfan.Tests.Bot;

/// <summary>Uses the day's tries on the world boss and the personal bosses.</summary>
sealed class BossHunter(Seat seat, Fighter fighter) : Role(seat)
{
    PersonalBossState Lairs => State.Challenges.PersonalBoss;
    WorldBossState World => State.Challenges.WorldBoss;

    public override void Pursue(Goal task)
    {
        if (task.Fact != Fact.PveRounds) return;
        if (task.Argument == PersonalBossCommands.Boss.Mode) EnterLair();
        if (task.Argument == WorldBossCommands.Boss.Mode) StrikeWorldBoss();
    }

    public override void Tend(Goal task)
    {
        while (IsOpen(TableOpenFuncEnum.SoloBoss) && EnterLair()) { }
        while (IsOpen(TableOpenFuncEnum.WorldBoss) && StrikeWorldBoss()) { }
    }

    /// <summary>The highest stage that is open and no stronger than the team.</summary>
    bool EnterLair()
    {
        int weekday = ServerClock.WeekdayOf(Me.Realm.Clock.Today);
        // The first stage passes whatever its power, so a weak team still has something to try.
        // Among equal stages the higher camp is taken.
        var stage = Rows<TablePersonalBoss>()
            .Where(row => row.isShow && Row<TableBossPersonCamp>(row.campId).IsOpenOn(weekday) && IsUnlocked(row))
            .Where(row => row.Id == 1 || Row<TableMTDungeon>(row.dungeonID).monsterFightPower <= Me.TeamPower(0))
            .MaxBy(row => (row.Id, row.campId));
        return stage != null && Lairs.UsedToday < TablePersonalBossConfig.ChallengeMaxTimes
            && fighter.Beat(stage, new cm_personal_boss_challenge { Type = (uint)stage.campId, Id = (uint)stage.Id });
    }

    bool IsUnlocked(TablePersonalBoss stage)
    {
        // Stage 5 looks at the grade of stage 4 in the same camp; without such a result the grade
        // is 0.
        int gradeBefore = Lairs.Results.Find(result => result.Camp == stage.campId && result.Stage == stage.Id - 1)?.Grade ?? 0;
        return stage.LockOf(State.Level, State.Challenges.Tower.Cleared, gradeBefore) == StageLock.None;
    }

    /// <summary>One fight a week, which sweeps repeat.</summary>
    bool StrikeWorldBoss()
    {
        if (World.UsedToday >= TableWorldBossConfig.ChallengeMaxTimes) return false;
        if (World.BestFight > 0) Do(new cm_world_boss_quick_challenge());
        else
        {
            Do(new cm_world_boss_challenge());
            fighter.Finish();
        }
        // True even after a lost fight, since it only says that a try was made; the count of tries
        // above ends the loop.
        return true;
    }
}
