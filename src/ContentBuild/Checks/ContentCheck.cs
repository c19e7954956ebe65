namespace Yunfan.ContentBuild;

/// <summary>All rules between rows and tables that the game relies on and no type can express.</summary>
public static class ContentCheck
{
    static readonly Action<TableSet>[] checks =
    [
        ReferenceCheck.Run, KeyCheck.Run, ItemCheck.Run, CityCheck.Run, HeroCheck.Run, GearCheck.Run, MountCheck.Run, BattleCheck.Run, SeaCheck.Run,
        TaskCheck.Run, JumpCheck.Run, AllianceCheck.Run, WorldCheck.Run, ChallengeCheck.Run, ActivityCheck.Run, MarketCheck.Run,
    ];

    public static void Run(string sourceFolder, List<BuiltTable> tables, List<Problem> problems)
    {
        var set = new TableSet(tables, problems);
        foreach (var check in checks) check(set);
        ConfigCheck.Run(sourceFolder, set, problems);
        WordCheck.Run(sourceFolder, problems);

        // Rows that came from one line have its mistakes in common.
        var distinct = problems.Distinct().ToList();
        problems.Clear();
        problems.AddRange(distinct);
    }
}
