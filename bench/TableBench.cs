using System.Diagnostics;
using System.Text;
using Table;
using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.Bench;

/// <summary>What loading all tables costs, beside reading and deciphering the same files with nothing made of them.</summary>
static class TableBench
{
    const int Runs = 50;

    public static void Run()
    {
        App.ContentPath = Repository.PackagedContent;
        var first = Stopwatch.StartNew();
        TableFiles.LoadPackaged();
        Console.WriteLine($"tables: the first load takes {first.Elapsed.TotalMilliseconds:F0} ms");
        double load = Milliseconds(TableFiles.LoadPackaged), read = Milliseconds(Decipher);
        Console.WriteLine($"tables: {load:F1} ms for {TableDataManager.Tables.Length} tables, "
            + $"{load / read:F2} times the {read:F1} ms that it takes to read and decipher them");
    }

    static void Decipher()
    {
        using var bundle = AssetBundle.Open(Path.Combine(App.ContentPath, "tables" + AssetBundle.Extension));
        foreach (var table in TableDataManager.Tables) TableServices.Decipher(Encoding.UTF8.GetString(bundle.Read(table.RowClass.Name + ".csv")));
    }

    /// <summary>The best of several runs.</summary>
    static double Milliseconds(Action action) => Enumerable.Range(0, Runs).Min(_ =>
    {
        var watch = Stopwatch.StartNew();
        action();
        return watch.Elapsed.TotalMilliseconds;
    });
}
