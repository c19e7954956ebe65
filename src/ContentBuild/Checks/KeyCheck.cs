using System.Reflection;
using Table;

namespace Yunfan.ContentBuild;

/// <summary>A key stands for one row, but in tables that share keys on purpose.</summary>
static class KeyCheck
{
    [Rule]
    public static void Run(TableSet set)
    {
        foreach (var table in set.Tables.Where(t => !t.IsSettings && t.Row.GetCustomAttribute<SharedKeyAttribute>() == null))
        {
            var seen = new HashSet<string>();
            int place = 0;
            foreach (var key in table.Keys)
            {
                if (!seen.Add(key)) set.Report(table, place, $"{table.KeyColumn} {key} is there twice");
                place++;
            }
        }
    }
}
