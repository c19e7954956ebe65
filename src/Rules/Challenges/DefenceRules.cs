namespace Yunfan.Rules;

/// <summary>The city's defence. For teams five kinds take turns, each with rounds of several waves.</summary>
public static class DefenceRules
{
    public const int Kinds = 5;

    /// <summary>A day's sweeps of the rounds that one hero fights. The client has the same number in KillsCity.xml.</summary>
    public const int LoneSweeps = 3;

    public const int TeamSweeps = 1;

    public static List<TableKillsCityMultiple> RoundsOf(int kind) =>
        TableDataManager.GetAll<TableKillsCityMultiple>().FindAll(row => row.type == kind);

    public static SORT_TYPE RankingOf(int kind) => SORT_TYPE.Multipleinstance1 + (kind - 1);

    public static long RankingValue(int round, int waves) => (long)(round - 1) << 32 | (uint)waves;

    /// <summary>Whether a team that has held so many waves of a round has earned a reward.</summary>
    public static bool IsReached(this TableKillsCityReward reward, int round, int waves) =>
        reward.roundId < round || (reward.roundId == round && reward.stage <= waves);
}
