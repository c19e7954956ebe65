namespace Yunfan.Engine;

/// <summary>All layouts: the kinds that lines can use, and the templates that code asks for by name.</summary>
public sealed class LayoutLibrary
{
    readonly Dictionary<string, LayoutLine> kinds = [], templates = [];

    public IEnumerable<string> Templates => templates.Keys;

    /// <summary>
    /// Takes in a file. Top lines are "define Kind(setting=default, ...)", or "page Name" and "part Name" for the interface, "thing Name" for
    /// the maps.
    /// </summary>
    public void Add(string text, string file)
    {
        foreach (var line in LayoutParser.Parse(DefineHeads(text), file))
        {
            var into = line.Kind == "define" ? kinds : line.Kind is "page" or "part" or "thing" ? templates
                : throw line.Error($"'{line.Kind}' should be define, page, part or thing");
            if (line.Name == "") throw line.Error("a name is missing");
            if (line.Kind == "define" && line.Values.Exists(v => line.Values.FindAll(other => other.Name == v.Name).Count > 1))
                throw line.Error("two settings of a kind have the same name");
            if (!into.TryAdd(line.Name, line))
                throw line.Error($"{line.Name} is defined twice, also in {into[line.Name].File}({into[line.Name].Line})");
        }
    }

    // "define Button(text, tone=amber)" reads like a call; its settings become ordinary name=value words.
    static string DefineHeads(string text) => System.Text.RegularExpressions.Regex.Replace(text, @"^define (\w+)\(([^)\n]*)\)",
        m => $"define {m.Groups[1].Value} "
            + string.Join(' ', m.Groups[2].Value.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(s => s.Contains('=') ? s : s + "=")), System.Text.RegularExpressions.RegexOptions.Multiline);

    internal LayoutLine KindOf(string name) => kinds.GetValueOrDefault(name);
    internal LayoutLine TemplateOf(string name) => templates.GetValueOrDefault(name);

    public bool Has(string template) => templates.ContainsKey(template);

    /// <summary>
    /// Builds the node tree of a page or part, loose: put it under a parent to bring it to life. Null when there is no such template.
    /// </summary>
    public Node Build(string template) => TemplateOf(template) is { } line ? new LayoutBuilder(this).Build(line) : null;
}
