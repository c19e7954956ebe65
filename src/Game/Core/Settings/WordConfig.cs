using System.Text;

namespace Yunfan.Game;

/// <summary>
/// The display texts, by id. The file has one "id=text" a line, comments begin with "/"; "\n" in a text is a line break and {0}, {1}
/// stand for what the caller fills in.
/// </summary>
public static class WordConfig
{
    static readonly Dictionary<string, string> _smDic = [];

    public static void Load(string text)
    {
        foreach (var line in text.Split('\n'))
        {
            int at = line.IndexOf('=');
            if (at < 0 || line[0] == '/') continue;
            var id = line[..at];
            if (!_smDic.TryAdd(id, line[(at + 1)..].Replace("\\n", "\n"))) ZOLogger.LogError(E_ZOLogType.wordConfig, $"ID【{id}】重复");
        }
    }

    public static string GetText(int id, params object[] args) => GetText(id.ToString(), args);

    /// <summary>The text with its places filled; the empty text, and a note in the log, when there is none.</summary>
    public static string GetText(string id, params object[] args)
    {
        if (!_smDic.TryGetValue(id, out var text))
        {
            ZOLogger.LogError(E_ZOLogType.wordConfig, $"在 WordConfig 中无法找到ID {id}");
            return "";
        }
        try { return string.Format(text, args); }
        catch (FormatException e)
        {
            ZOLogger.LogError(E_ZOLogType.wordConfig, $"ID【{id}】: {e.Message}");
            return text;
        }
    }

    public static void GetText(StringBuilder sb, string id, params object[] args) => sb?.Clear().Append(GetText(id, args));

    internal static void Clear() => _smDic.Clear();
}
