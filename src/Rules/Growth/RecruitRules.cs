namespace Yunfan.Rules;

/// <summary>The recruiting centre.</summary>
public static class RecruitRules
{
    /// <summary>Diamonds that end a wait: the first place's price for each minute begun, whichever place it is.</summary>
    public static int SkipPrice(long seconds) =>
        seconds < 1 ? 0 : (int)((seconds + 59) / 60) * TableDataManager.GetAll<TableTalentCenter>()[0].skipConsumeNum;

    /// <summary>The stars of those who come to a place, as its caption promises them: "2~3".</summary>
    public static (int Least, int Most) Stars(TableTalentCenter place)
    {
        var ends = place.DescLevel.Split('~');
        return (int.Parse(ends[0]), int.Parse(ends[^1]));
    }
}
