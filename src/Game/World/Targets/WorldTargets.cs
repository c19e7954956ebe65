namespace Yunfan.Game;

/// <summary>What pages say about the things that fleets sail to.</summary>
public static class WorldTargets
{
    public const int FreeMineWord = 31200007;
    const int FirstTypeWord = 31200001, FirstQualityWord = 31200004, TradeWarWord = 31200069, MineWord = 31200070, TeamBossWord = 31200071;

    /// <summary>Both count from 1 to 3; anything else reads as 1.</summary>
    public static string TypeName(int type) => WordConfig.GetText(FirstTypeWord + (type is 2 or 3 ? type - 1 : 0));
    public static string QualityName(int quality) => WordConfig.GetText(FirstQualityWord + (quality is 2 or 3 ? quality - 1 : 0));

    /// <summary>Empty for an id that no target has.</summary>
    public static string NameOf(int target)
    {
        if (WorldRules.TeamBoss(target) is { } boss) return WordConfig.GetText(TeamBossWord, boss.level);
        if (WorldRules.Mine(target) is { } mine) return WordConfig.GetText(MineWord, QualityName(mine.quality), TypeName(mine.type), mine.level);
        return WorldRules.TradeWar(target) is { } war ? WordConfig.GetText(TradeWarWord, war.level) : "";
    }

    public static (int Item, long Count) HourlyYield(TableNWResPointInfo mine) => WorldRules.Yield(mine, TimeSpan.MillisecondsPerHour);

    /// <summary>The resource of a monster's figure; 0 for one without a row.</summary>
    public static int FigureOf(int monsterId) => TableDataManager.GetById<TableMTMonster>(monsterId, false)?.roleResID ?? 0;

    /// <summary>How much of what a fleet is doing is done, from 0 to 1.</summary>
    public static float ProgressOf(CampLineVo line)
    {
        float total = line.pLineState == Line_State.LineWait
            ? WorldRules.Mine(line.pResID)?.totleTime ?? 0
            : NWModel.Instance.GetSelfLineByLineID(line.pLineID)?.TotalTime ?? 0;
        return total > 0 ? Math.Clamp(1 - (line.pEndTime - Deadline.Now) / total, 0, 1) : 1;
    }
}
