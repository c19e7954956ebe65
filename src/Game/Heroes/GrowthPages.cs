using System.Globalization;

namespace Yunfan.Game;

/// <summary>Small things that the pages of gear, keepsakes, briefcases, mounts and the life tree all do.</summary>
static class GrowthPages
{
    /// <summary>A value as the tables write it: 5, 0.5, and never 0.20000005.</summary>
    public static string Plain(this float value) => MathF.Round(value, 4).ToString("G7", CultureInfo.InvariantCulture);

    /// <summary>Plays an effect from its start.</summary>
    public static void PlayAgain(this Node effect)
    {
        effect.Active = false;
        effect.Active = true;
    }

    /// <summary>Opens a help text of <see cref="TableTipWords"/>.</summary>
    public static void OpenHelp(int id)
    {
        var row = TableDataManager.GetById<TableTipWords>(id);
        UIManager.Instance.OpenPage(nameof(CommonTextUI), row.notes, StrParser.Unescape(row.TipText));
    }

    /// <summary>Shows the ground, a child named "Stripe", of every other row that is visible.</summary>
    public static void Stripe(this Node rows)
    {
        int index = 0;
        foreach (var row in rows.Children)
            if (row.Active) row.Find("Stripe").Active = index++ % 2 == 0;
    }

    /// <summary>Makes a pop-up as high as the column in it, which hides what an item doesn't have.</summary>
    public static void FitAround(this Box window, Flow column, float margins)
    {
        column.Arrange();
        window.Height = column.Box.Height + margins;
    }
}
