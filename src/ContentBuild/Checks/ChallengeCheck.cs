using Table;
using Yunfan.Rules;

namespace Yunfan.ContentBuild;

/// <summary>What tower, college, city defence, bosses, maze, dice board and arena rely on.</summary>
static class ChallengeCheck
{
    const int ClassesInAChapter = 10, Kinds = 5, Grades = 5, Periods = 8, Steps = 8, Treasure = 12, LastPlace = 999999;

    [Rule]
    public static void Run(TableSet set)
    {
        set.RunsOn<TableCityClimbTower>(r => r.Id);
        set.RunsOn<TableCityCollegeChapter>(r => r.Id);
        set.RunsOn<TableCityCollegeClass>(r => r.Id);
        set.RunsOn<TableKillsCitySingle>(r => r.round);
        set.RunsOn<TableWorldBoss>(r => r.dungeonId);
        set.RunsOn<TableRichManCity>(r => r.id);
        set.RunsOn<TablePvpRankTitle>(r => r.id);
        set.RunsOn<TablePvpArenaBase>(r => r.id, 0);
        set.RunsOn<TableRankList>(r => r.id);

        Sweeps(set);
        foreach (var chapter in set.Rows<TableCityCollegeClass>().GroupBy(r => r.rank))
        {
            if (chapter.Count() != ClassesInAChapter) set.Report(chapter.First(), $"a chapter has {ClassesInAChapter} classes");
            if (chapter.Select(r => r.starAwardList).Distinct().Count() != 1)
                set.Report(chapter.First(), "starAwardList is the same in the whole chapter");
        }
        if (set.Rows<TableCityCollegeChapter>() is [{ starLimit: > 0 } first, ..])
            set.Report(first, "the first chapter asks for no stars, or it never opens");

        if (set.Rows<TableKillsCityMultiple>().Select(r => r.type).Distinct().Count() != Kinds)
            set.Report<TableKillsCityMultiple>($"needs rounds for {Kinds} kinds");
        foreach (var round in set.Rows<TableKillsCitySingle>()) Recommended(set, round, round.fightId, round.recommendPersonId);
        foreach (var round in set.Rows<TableKillsCityMultiple>()) Recommended(set, round, round.fightId, round.recommendPersonId);

        Bosses(set);
        set.Refuse<TableRichManScene>(board => (int)DiceRules.Kinds(board)[^1] != Treasure, $"the last square is {DiceRules.Squares - 1}-{Treasure}");
        set.Refuse<TableRichManCard>(r => r.name.Length != r.img.Length || r.name.Length != r.desc.Length, "name, img and desc run side by side");
    }

    /// <summary>The page says nothing else about the foes, and one hero may have to face them alone.</summary>
    static void Recommended(TableSet set, object round, int fight, int hero)
    {
        int colour = set.Rows<TablePerson>().Find(r => r.id == hero)?.personRank ?? 0;
        var waves = ListText.IntGroups(set.Rows<TableMTNewDungeon>().Find(r => r.id == fight)?.monsterList);
        var foes = set.Rows<TableMTMonster>().Where(r => waves.Exists(wave => wave.Skip(1).Contains(r.id))).Select(r => r.elementTypeID).ToHashSet();
        if (set.Rows<TableMTElement>().Find(r => r.id == colour) is { } own && (!foes.Contains(own.edgeToID) || foes.Contains(own.edgeFromID)))
            set.Report(round, "the recommended hero's colour beats one of the foes, and none of them beats it");
    }

    /// <summary>A sweep page shows one price and tests the other. Were they to differ, it would turn away a player who can pay.</summary>
    static void Sweeps(TableSet set)
    {
        var (tower, college) = (set.Rows<TableCityClimbTowerSweepNum>(), set.Rows<TableCityCollegeClassSweepNum>());
        const string Why = "sweepCostGoldNum is the sweepCost of every sweep that is not free";
        set.Refuse<TableCityClimbTower>(r => tower.Any(s => s.sweepCost > 0 && s.sweepCost != r.sweepCostGoldNum), Why);
        set.Refuse<TableCityCollegeClass>(r => college.Any(s => s.sweepCost > 0 && s.sweepCost != r.sweepCostGoldNum), Why);
    }

    static void Bosses(TableSet set)
    {
        foreach (var period in set.Rows<TableWorldBossReward>().GroupBy(r => r.periodical))
            if (!period.Select(r => r.id).SequenceEqual(Enumerable.Range(1, Steps)) || period.Key > Periods)
                set.Report(period.First(), $"needs {Steps} steps in each of {Periods} periods");
        if (set.Rows<TableWorldBossRankReward>() is not [.., { rank: LastPlace }])
            set.Report<TableWorldBossRankReward>($"the last row is for everybody: {LastPlace}");

        foreach (var stage in set.Rows<TablePersonalBoss>().GroupBy(r => (r.campId, r.Id)))
        {
            if (stage.Count(r => r.isShow) != 1) set.Report(stage.First(), "one row stands for the stage");
            if (!stage.Select(r => r.scoreLvId).SequenceEqual(Enumerable.Range(1, Grades))
                || stage.Zip(stage.Skip(1)).Any(p => p.First.roundNum >= p.Second.roundNum))
                set.Report(stage.First(), $"needs grades 1 to {Grades} with more turns for each");
        }
    }
}
