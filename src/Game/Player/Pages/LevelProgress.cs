namespace Yunfan.Game;

/// <summary>The two bars of the city's level: experience, and what the city earns.</summary>
public static class LevelProgress
{
    /// <summary>Fills the bars. True when both are full.</summary>
    public static bool Show(TableUserLevelNew row, ProgressBar expBar, Label expText, ProgressBar incomeBar, Label incomeText)
    {
        var user = UserDataModel.Instance;
        bool enough = Fill(expBar, expText, user.Exp, row.CurLevelMaxExp);
        return Fill(incomeBar, incomeText, user.GetBusiness, row.CurLevelMaxMakeMoney) && enough;
    }

    static bool Fill(ProgressBar bar, Label text, long have, long need)
    {
        bar.SetPercentage(need > 0 ? (float)have / need : 1);
        text.Text = $"{NumberUtil.NumberToString(have, -1, "f1")}/{NumberUtil.NumberToString(need, -1, "f1")}";
        return have >= need;
    }
}
