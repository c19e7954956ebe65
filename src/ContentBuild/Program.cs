using System.Diagnostics;
using Yunfan.Art;

namespace Yunfan.ContentBuild;

/// <summary>
/// Turns content/ into the packaged content.
///   (nothing)      builds what changed
///   tables         prints how many rows each table has; "tables TableItems" prints that table as the game reads it
///   sheet Common   writes a labelled picture of an atlas to artifacts/sheets/Common.png; "sheet all" one for each
/// </summary>
static class Program
{
    /// <summary>The build leaves some of the machine to others.</summary>
    public static readonly int Cores = Math.Clamp(Environment.ProcessorCount / 2, 1, 4);

    static int Main(string[] args)
    {
        var folders = Folders.Find();
        switch (args)
        {
            case []: return Build(folders);
            case ["tables", .. var names]: return TablePrinter.Print(folders.Sources, names);
            case ["sheet", var word]: return Sheets(folders, word);
            default:
                Console.Error.WriteLine("Usage: ContentBuild [tables [TABLE]... | sheet ATLAS]");
                return 2;
        }
    }

    static int Build(Folders folders)
    {
        var watch = Stopwatch.StartNew();
        var tables = TableBuilder.Build(folders.Sources);
        ClipCheck.Run(folders.Sources, tables.Problems);
        foreach (var problem in tables.Problems) Console.Error.WriteLine(problem);
        if (tables.Problems.Count > 0) return 1;

        var atlases = Atlases.All();
        new PackageWriter(folders, Console.WriteLine).Write(
            [BundleSource.Of("tables", tables.Assets), .. PlainFiles.Bundles(folders.Sources), .. atlases.Select(AtlasDrawer.Bundle)]);
        Console.WriteLine($"Content is ready ({watch.Elapsed.TotalSeconds:0.0} s)");
        return 0;
    }

    static int Sheets(Folders folders, string word)
    {
        var wanted = Atlases.All().Where(a => word == "all" || a.Word.Equals(word, StringComparison.OrdinalIgnoreCase)).ToList();
        if (wanted.Count == 0)
        {
            Console.Error.WriteLine($"There is no atlas {word}");
            return 1;
        }
        var folder = Directory.CreateDirectory(Path.Combine(folders.Root, "artifacts", "sheets")).FullName;
        foreach (var atlas in wanted) Sheet.Write(atlas, Path.Combine(folder, atlas.Word.Replace('/', '_') + ".png"));
        return 0;
    }
}
