/*
 * Takes on the tower, the college and the two city defences, each at the stage after the last one
 * cleared. Pursue tries what the main task names even when the stage is stronger than the team,
 * held back only by the defeats that Fighter remembers. Tend first asks IsEasy for the tower and
 * the college, fights a few battles in a row, and then uses the free sweeps.
 */
namespace Yunfan.Tests.Bot;

/// <summary>Climbs the lighthouse, attends the college and defends the city, as far as the team gets; and uses the free sweeps.</summary>
sealed class Challenger(Seat seat, Fighter fighter) : Role(seat)
{
    ChallengesState Progress => State.Challenges;

    public override void Pursue(Goal task)
    {
        if (task.Fact is not (Fact.HighestLayer or Fact.PveRounds)) return;
        if (task.Argument == TowerCommands.Tower.Mode) Climb();
        else if (task.Argument == CollegeCommands.College.Mode) Attend();
        else if (task.Argument == LoneDefenceCommands.Defence.Mode) DefendAlone();
        else if (task.Argument == TeamDefenceCommands.Defence.Mode) DefendTogether();
    }

    public override void Tend(Goal task)
    {
        if (IsOpen(TableOpenFuncEnum.CityClimbTower)) TendTower();
        if (IsOpen(TableOpenFuncEnum.CityCollege))
        {
            // After the last class there is no row, so IsEasy gets null and says no, and Attend is
            // not called.
            Repeat(() => IsEasy(Row<TableCityCollegeClass>(Progress.College.Cleared + 1)?.fightId) && Attend());
            // A sweep needs something cleared, and is sent only while none has been used today.
            if (Progress.College is { Cleared: > 0, UsedToday: 0 }) Do(new cm_tower_dungeon_quick_challenge());
        }
        if (IsOpen(TableOpenFuncEnum.KillsCity))
        {
            Repeat(DefendAlone);
            while (Progress.LoneDefence is { Cleared: > 0, UsedToday: < DefenceRules.LoneSweeps }) Do(new cm_instance_single_quick_challenge());
        }
    }

    void TendTower()
    {
        Repeat(() => IsEasy(Row<TableCityClimbTower>(Progress.Tower.Cleared + 1)?.fightId) && Climb());
        // Taking as many rows as floors are cleared relies on the table listing the floors from
        // the first upwards.
        foreach (var floor in Rows<TableCityClimbTower>().Take(Progress.Tower.Cleared))
            if (!string.IsNullOrEmpty(floor.sectionAwardList) && !Progress.Tower.Claimed.Contains(floor.Id))
                Do(new cm_tower_challenge_stage_reward_collect { Id = (uint)floor.Id });
        if (Progress.Tower is { Cleared: > 0, UsedToday: 0 }) Do(new cm_tower_challenge_quick_challenge());
    }

    /// <summary>Unasked, it only takes on what its page recommends.</summary>
    bool IsEasy(int? battle) => battle is { } id && Row<TableMTDungeon>(id).monsterFightPower <= Me.TeamPower(0);

    bool Climb() =>
        fighter.Beat(Row<TableCityClimbTower>(Progress.Tower.Cleared + 1), new cm_tower_challenge_challenge { WaiterObjIds = { TeamIds } });

    bool Attend()
    {
        var lesson = Row<TableCityCollegeClass>(Progress.College.Cleared + 1);
        var chapter = Row<TableCityCollegeChapter>(lesson.rank);
        // Results are stored by class from index 0, so index 4 belongs to class 5. Only stars from
        // the chapter before count: for chapter 3, those of classes with rank 2.
        int starsBefore = Progress.College.Results.Where((_, index) => Row<TableCityCollegeClass>(index + 1).rank == chapter.Id - 1)
            .Sum(result => result.Stars());
        // The fight comes last, so a lesson whose conditions are not met sends no request and is
        // not counted as a defeat.
        return State.Level >= chapter.levelLimit && starsBefore >= chapter.starLimit && Team.Count >= lesson.fightNum
            && fighter.Beat(lesson, new cm_tower_dungeon_challenge { Id = (uint)lesson.Id, WaiterObjIds = { TeamIds } });
    }

    bool DefendAlone()
    {
        var (round, hero) = (Row<TableKillsCitySingle>(Progress.LoneDefence.Cleared + 1), Team.MaxBy(Me.PowerOf));
        // After the last round the row is null, the comparison is false, and no fight is tried.
        // The hero sent is the most powerful one of the team.
        return Team.Max(Me.LevelOf) >= round?.needPersonLevel && fighter.Beat(round, new cm_instance_single_challenge { WaiterObjId = hero.Id });
    }

    void DefendTogether()
    {
        // Defending together opens only after enough rounds alone, so until then the bot does
        // nothing for such a task here.
        if (Progress.LoneDefence.Cleared < TableKillsCityMultipleConfig.needSingleStage) return;
        fighter.Beat(Progress.TeamDefence, new cm_instance_multiple_challenge { WaiterObjIds = { TeamIds } });
    }
}
