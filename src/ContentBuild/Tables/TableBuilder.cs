using System.Text;
using Table;

namespace Yunfan.ContentBuild;

/// <summary>The assets made, the tables they were made from, and what is wrong in their sources.</summary>
public sealed record TableBuild(List<Asset> Assets, List<BuiltTable> Tables, List<Problem> Problems);

/// <summary>Makes the game's tables, XML configs and word table from their sources.</summary>
public static class TableBuilder
{
    const string TableFolder = "TextAsset/@TableData/", ConfigFolder = "TextAsset/Configure/", WordFile = "TextAsset/WordConfig.txt";

    /// <summary>Every row class in the order in which the game loads the tables.</summary>
    public static readonly Type[] RowClasses = Array.ConvertAll(TableDataManager.Tables, t => t.RowClass);

    public static TableBuild Build(string sourceFolder)
    {
        var problems = new List<Problem>();
        var tables = Tables(sourceFolder, problems);
        ContentCheck.Run(sourceFolder, tables, problems);

        var key = Setting(sourceFolder, Game.TableFiles.KeySetting);
        var assets = tables.ConvertAll(t =>
            new Asset($"{TableFolder}{t.Row.Name}.csv", Encoding.ASCII.GetBytes(Game.CryptoHelper.EncryptStr(t.Text(), key))));
        foreach (var file in Files(sourceFolder, "configs", "*.xml")) assets.Add(new(ConfigFolder + Path.GetFileName(file), File.ReadAllBytes(file)));
        assets.Add(new(WordFile, [.. Files(sourceFolder, "words", "*.txt").SelectMany(File.ReadAllBytes)]));
        return new(assets, tables, problems);
    }

    /// <summary>All tables with their rows written out; a table without a source has none.</summary>
    public static List<BuiltTable> Tables(string sourceFolder, List<Problem> problems)
    {
        var tables = RowClasses.Select(row => new BuiltTable(row)).ToDictionary(t => t.Row.Name);
        var sources = new Dictionary<string, SourceTable>();
        foreach (var path in Files(sourceFolder, "tables", "*.tsv"))
        {
            var name = Path.GetFileNameWithoutExtension(path);
            var source = new SourceTable($"tables/{name}.tsv", File.ReadAllText(path), problems);
            if (tables.TryGetValue(name, out var table)) table.CheckColumns(sources[name] = source, problems);
            else problems.Add(new(source.File, 1, "no table has this name: src/Config/Registry.cs lists them"));
        }

        var finished = new Dictionary<string, List<SourceRow>>();
        foreach (var (name, table) in tables) table.Add(Rows(name), problems);
        return [.. tables.Values];

        // A row may ask for the rows of another table, which are then finished first.
        List<SourceRow> Rows(string name)
        {
            if (!tables.ContainsKey(name)) throw new FormatException($"there is no table {name}");
            if (finished.TryGetValue(name, out var rows)) return rows ?? throw new FormatException($"the rows of {name} are made of themselves");
            finished[name] = null;
            rows = [];
            var expander = new RowExpander(Rows);
            foreach (var row in sources.GetValueOrDefault(name)?.Rows ?? [])
            {
                try { expander.Expand(row, tables[name].KeyColumn, rows); }
                catch (Exception e) when (e is FormatException or OverflowException)
                {
                    int shared = e is CellException cell ? row.SharedLines.GetValueOrDefault(cell.Column) : 0;
                    problems.Add(new(sources[name].File, row.Line, e.Message) { SharedLine = shared });
                }
            }
            return finished[name] = rows;
        }
    }

    /// <summary>A setting of the build. The sources and the package hold the same file.</summary>
    public static string Setting(string folder, string name) =>
        new Game.INIParser(File.ReadAllText(Path.Combine(folder, Game.Config.FileName))).ReadValue("CONFIG", name, "");

    /// <summary>The source files of one kind, in an order that is the same everywhere.</summary>
    public static string[] Files(string sourceFolder, string part, string pattern, SearchOption depth = SearchOption.TopDirectoryOnly)
    {
        var folder = Path.Combine(sourceFolder, part);
        if (!Directory.Exists(folder)) return [];
        return [.. Directory.GetFiles(folder, pattern, depth).Where(static f => !IsEditors(Path.GetFileName(f))).Order(StringComparer.Ordinal)];
    }

    /// <summary>Editors keep locks, drafts and backups beside the files that they have open: .a.mat.swp, .#a.mat, #a.mat#, a.mat~</summary>
    static bool IsEditors(string name) => name is ['.' or '#', ..] or [.., '~'];
}
