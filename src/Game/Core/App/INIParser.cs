namespace Yunfan.Game;

/// <summary>Reads INI text. What comes first wins: a repeated key, and all under a repeated section header, is ignored.</summary>
public class INIParser
{
    readonly Dictionary<string, Dictionary<string, string>> sections = [];

    public INIParser(string text)
    {
        Dictionary<string, string> section = null;
        using var reader = new StringReader(text);
        while (reader.ReadLine() is { } raw)
        {
            var line = raw.Trim();
            if (line is ['[', _, .., ']']) section = sections.TryAdd(line[1..^1], []) ? sections[line[1..^1]] : null;
            else if (line.IndexOf('=') is > 0 and var at) section?.TryAdd(line[..at].Trim(), line[(at + 1)..].Trim());
        }
    }

    public string ReadValue(string section, string key, string defaultValue) =>
        sections.TryGetValue(section, out var values) ? values.GetValueOrDefault(key, defaultValue) : defaultValue;
}
