using System.Globalization;

namespace Yunfan.Rules;

/// <summary>What the maze's map and its server must agree on.</summary>
public static class MazeRules
{
    public const int PartySize = 10, FullHealth = 10_000;

    /// <summary>In percent of a hero's health: what the doctor gives to the living, and what a beaten party gets up with.</summary>
    public const int Healing = 50, SecondWind = 75;

    /// <summary>Plots are numbered along each floor and on into the next, so the numbers and the floors' widths tell which ones touch.</summary>
    public static bool Connects(int plot, int width, int nextPlot, int nextWidth) =>
        width == nextWidth || (nextPlot >= plot + Math.Min(width, nextWidth) && nextPlot <= plot + Math.Max(width, nextWidth));

    /// <summary>The sign of a group of monsters on the map: that of its highest kind.</summary>
    public static int PlotIcon(IEnumerable<int> monsters)
    {
        int highest = monsters.Select(id => TableDataManager.GetById<TableMTMonster>(id).monsterType).Append(1).Max();
        return TableDataManager.GetById<TableMTMonsterType>(highest).dungeonPlotIcon;
    }

    /// <summary>How strong the monsters under this sign fight.</summary>
    public static long FoePower(int plotIcon, long totalPower)
    {
        var factors = TableDataManager.GetById<TableRogerLikeScene>(0);
        string factor = plotIcon switch { 2 => factors.awards2, 3 => factors.awards3, 4 => factors.awards4, _ => factors.awards1 };
        return (long)(decimal.Parse(factor, CultureInfo.InvariantCulture) * totalPower);
    }
}
