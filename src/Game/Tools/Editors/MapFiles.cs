using System.Globalization;
using System.Text;
using System.Text.Json;

namespace Yunfan.Game;

/// <summary>
/// The sources of the maps in <c>content/maps</c>, which the editors read and write. The content build packs them for the game. They are JSON,
/// always written in the same way, so that a change of one cell is a small change of the file.
/// </summary>
public static class MapFiles
{
    const int LineWidth = 150;

    /// <summary>Null where the game runs without its sources.</summary>
    public static string Folder { get => field ??= Find(); set; }

    static string Find()
    {
        for (var folder = new DirectoryInfo(App.ContentPath); folder != null; folder = folder.Parent)
            if (Path.Combine(folder.FullName, "content", "maps") is var maps && Directory.Exists(maps)) return maps;
        return null;
    }

    /// <param name="kind">The folder of a kind of maps, as the game names it in its package.</param>
    static string PathOf(string kind, string name)
    {
        if (!TestInputs.IsPlainName(name)) throw new IOException("地图名只能包含字母、数字、_ 和 -");
        return Path.Combine(Folder ?? throw new IOException("找不到 content/maps"), Path.GetFileName(kind.TrimEnd('/')), name + ".asset");
    }

    /// <summary>Null for a map that does not exist yet.</summary>
    public static T Read<T>(string kind, string name) where T : class =>
        PathOf(kind, name) is var path && File.Exists(path) ? PackageJson.Read<T>(File.ReadAllBytes(path)) : null;

    /// <summary>Values are numbers, arrays of numbers, or arrays of rows. Empty arrays are left out.</summary>
    public static void Write(string kind, string name, params IEnumerable<(string Name, object Value)> fields)
    {
        var path = PathOf(kind, name);
        var lines = fields.Where(static field => field.Value is not Array { Length: 0 }).Select(static f => $"  \"{f.Name}\": {Text(f.Value)}");
        File.WriteAllText(path + ".new", $"{{\n{string.Join(",\n", lines)}\n}}\n");
        File.Move(path + ".new", path, overwrite: true);
    }

    static string Text(object value) => value switch
    {
        int[][] rows => Wrapped(rows.Select(static row => $"[{string.Join(',', row.Select(static number => Text(number)))}]")),
        Array { Length: > 2 } numbers => Wrapped(numbers.Cast<object>().Select(Text)),
        Array pair => $"[{string.Join(", ", pair.Cast<object>().Select(Text))}]",
        _ => Convert.ToString(value, CultureInfo.InvariantCulture),
    };

    static string Wrapped(IEnumerable<string> items)
    {
        var text = new StringBuilder("[");
        int column = LineWidth;
        foreach (var item in items)
        {
            bool fits = column + item.Length + 2 <= LineWidth;
            text.Append(fits ? " " : "\n    ").Append(item).Append(',');
            column = (fits ? column + 1 : 4) + item.Length + 1;
        }
        return text.ToString().TrimEnd(',') + "\n  ]";
    }

    /// <summary>Runs an editor's button, and says why if it fails.</summary>
    public static void Try(Action work)
    {
        try { work(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException) { TipsUIManager.Instance.Show(e.Message); }
    }
}
