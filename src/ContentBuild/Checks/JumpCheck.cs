using System.Globalization;
using System.Reflection;
using Table;

namespace Yunfan.ContentBuild;

/// <summary>Every jump leads somewhere.</summary>
static class JumpCheck
{
    /// <summary>Behind these numbers stand a building's id in three digits, or a kind of buildings in one.</summary>
    const int Building = 100000, BuildingType = 200000, End = 300000;

    [Rule]
    public static void Run(TableSet set)
    {
        foreach (var table in set.Tables)
            for (int column = 0; column < table.Layout.Columns.Length; column++)
                if (table.Layout.Columns[column].Field.IsDefined(typeof(JumpAttribute)))
                    for (int row = 0; row < table.Count; row++)
                        if (int.TryParse(table.Cell(row, column), CultureInfo.InvariantCulture, out int jump) && jump != 0 && !Leads(set, jump))
                            set.Report(table, row, $"{table.Layout.Columns[column].Name} {jump} leads nowhere");
    }

    static bool Leads(TableSet set, int jump) => jump switch
    {
        > BuildingType and < End => set.Has<TableBuildingType>(jump % 10),
        > Building and < BuildingType => set.Has<TableBuilding>(jump % 1000),
        _ => set.Has<TableJump>(jump),
    };
}
