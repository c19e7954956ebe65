namespace Yunfan.Rules;

/// <summary>Who may skip a battle. The battle page shows the same numbers, from Battle.xml.</summary>
public static class BattleRights
{
    public const int SkipVip = 4, SkipChapters = 4;

    public static bool IsSkipEarned(int vipLevel, long chaptersDone) => vipLevel >= SkipVip || chaptersDone >= SkipChapters;
}
