namespace Yunfan.Game;

/// <summary>The two bars of the city's level: experience, and what the city earns.</summary>
public static class LevelProgress
{
    public static void Show(TableUserLevelNew row, ProgressBar expBar, Label expText, ProgressBar incomeBar, Label incomeText)
    {
        var user = UserDataModel.Instance;
        Fill(expBar, expText, user.Exp, row.CurLevelMaxExp);
        Fill(incomeBar, incomeText, user.GetBusiness, row.CurLevelMaxMakeMoney);
    }

    static void Fill(ProgressBar bar, Label text, long have, long need)
    {
        bar.SetPercentage(need > 0 ? (float)have / need : 1);
        text.Text = $"{NumberUtil.NumberToString(have, -1, "f1")}/{NumberUtil.NumberToString(need, -1, "f1")}";
    }
}
