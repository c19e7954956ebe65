namespace Yunfan.Rules;

/// <summary>Stars and star goals of the college.</summary>
public static class CollegeRules
{
    public const int StarsOfAClass = 3, GoalsOfAChapter = 3;
    const int StarsForAGoal = 10, ClassesOfAStage = 5;

    /// <summary>The stars of a chapter that its first, second or third goal asks for.</summary>
    public static int StarsFor(int goal) => StarsForAGoal * goal;

    /// <summary>Goals are numbered through all chapters, from 1.</summary>
    public static int GoalNumber(int chapter, int goal) => GoalsOfAChapter * (chapter - 1) + goal;

    /// <summary>The rewards of a chapter's goals, which each of its classes names.</summary>
    public static string[] GoalRewards(this TableCityCollegeClass row) => string.IsNullOrEmpty(row.starAwardList) ? [] : row.starAwardList.Split('&');

    /// <summary>The last class of a stage gives its reward once more, to be fetched. Null for the others.</summary>
    public static string StageReward(this TableCityCollegeClass row) => row.Id % ClassesOfAStage == 0 ? row.awardList : null;

    public static List<(int Rank, long Count)> Minimums(this TableCityCollegeClass row) => ItemList.Parse(row.fightTypeMinNum);
    public static List<(int Rank, long Count)> Maximums(this TableCityCollegeClass row) => ItemList.Parse(row.fightTypeMaxNum);

    /// <summary>The second star: enough heroes of some colours, and not too many of others.</summary>
    public static bool IsRightMix(this TableCityCollegeClass row, IEnumerable<TablePerson> heroes)
    {
        var byRank = heroes.ToLookup(static hero => hero.personRank);
        return row.Minimums().TrueForAll(least => byRank[least.Rank].Count() >= least.Count)
            && row.Maximums().TrueForAll(most => byRank[most.Rank].Count() <= most.Count);
    }
}
