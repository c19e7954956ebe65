using System.Diagnostics;
using Yunfan.Art;

namespace Yunfan.ContentBuild;

/// <summary>
/// Turns content/ into the packaged content.
///   (nothing)      builds what changed
///   tables         prints how many rows each table has; "tables TableItems" prints that table as the game reads it
///   sheet Common   writes a labelled picture of an atlas to artifacts/sheets/Common.png; it takes several, too
///   effects        writes every effect at eight moments to artifacts/sheets/effects; "effects Hit" only those with such a name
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
            case ["sheet", .. var words] when words.Length > 0: return DrawSheet(folders, words);
            case ["effects", .. var names]: return EffectSheet.Write(folders, names.FirstOrDefault(""));
            default:
                Console.Error.WriteLine("Usage: ContentBuild [tables [TABLE]... | sheet ATLAS... | effects [NAME]]");
                return 2;
        }
    }

    static int Build(Folders folders)
    {
        var watch = Stopwatch.StartNew();
        var tables = TableBuilder.Build(folders.Sources);
        var atlases = Atlases.All();
        ClipCheck.Run(folders.Sources, tables.Problems);
        TablePictures.Ask(tables.Tables, atlases, tables.Problems);
        foreach (var problem in tables.Problems) Console.Error.WriteLine(problem);
        if (tables.Problems.Count > 0) return 1;

        new PackageWriter(folders, Console.WriteLine).Write(
            [BundleSource.Of("tables", tables.Assets), .. PlainFiles.Bundles(folders.Sources), .. atlases.Select(AtlasDrawer.Bundle)]);
        LooseFiles.Write(folders);
        Console.WriteLine($"Content is ready ({watch.Elapsed.TotalSeconds:0.0} s)");
        return 0;
    }

    static int DrawSheet(Folders folders, string[] words)
    {
        var all = Atlases.All();
        var wanted = words.Select(w => all.FirstOrDefault(a => a.Word.Equals(w, StringComparison.OrdinalIgnoreCase))).ToList();
        if (wanted.IndexOf(null) is >= 0 and var missing)
        {
            Console.Error.WriteLine($"There is no atlas {words[missing]}. There are: {string.Join(' ', all.Select(a => a.Word))}");
            return 1;
        }
        var folder = Directory.CreateDirectory(Path.Combine(folders.Root, "artifacts", "sheets")).FullName;
        var path = Path.Combine(folder, wanted[0].Word.Replace('/', '_') + ".png");
        Sheet.Write(wanted, path);
        Console.WriteLine(path);
        return 0;
    }
}
