namespace Yunfan.Engine;

/// <summary>A problem in a content file, with its place.</summary>
public sealed class ContentException(string file, int line, string problem) : Exception($"{file}({line}): {problem}")
{
    public string File => file;
    public int Line => line;
    public string Problem => problem;
}

/// <summary>A setting as it was written, with the line it stands in.</summary>
public record struct LayoutValue(string Name, string Text, int Line);

/// <summary>A component of a layout line: "+Type setting=value ...".</summary>
public sealed class LayoutPart(string type, int line)
{
    public string Type => type;
    public int Line => line;
    public readonly List<LayoutValue> Values = [];
}

/// <summary>One line of a layout with what is indented below it.</summary>
public sealed class LayoutLine(string kind, string file, int line)
{
    public string Kind => kind;
    public string File => file;
    public int Line => line;
    /// <summary>The node's name; with a leading @ in the file it is also the key by which code finds it.</summary>
    public string Name = "";
    public bool IsKey;
    public readonly List<LayoutValue> Values = [];
    public readonly List<LayoutPart> Parts = [];
    public readonly List<LayoutLine> Children = [];

    bool? hasSlot;
    /// <summary>Whether the lines below a use of this kind have a place of their own in it.</summary>
    public bool HasSlot => hasSlot ??= Kind == "slot" || Children.Exists(static child => child.HasSlot);

    public ContentException Error(string problem, int at = 0) => new(file, at > 0 ? at : line, problem);
}

/// <summary>
/// Reads layout text. A line is a node: its kind, its name, its place, then its components; indented lines are its children.
/// <code>
/// # a comment
/// define Badge(count=1)                                        a kind of node that other lines can use
///   node size=28,28 +Image sprite=Common/badge
///     node stretch=0 +Label text=$count FontSize=18
/// page BagUI                                                   what a template of this name is made of
///   node @btnClose hang=right-top at=-20,-20 size=64,64 +Image sprite=Common/close +ButtonScaler
///     Badge count=3 at=20,20
/// </code>
/// </summary>
public static class LayoutParser
{
    public static List<LayoutLine> Parse(string text, string file)
    {
        var top = new List<LayoutLine>();
        var open = new Stack<(int Indent, LayoutLine Line)>();
        int number = 0;
        foreach (var raw in text.Split('\n'))
        {
            number++;
            var line = raw.TrimEnd();
            int indent = line.Length - line.TrimStart(' ').Length;
            if (indent == line.Length || line[indent] == '#') continue;
            if (line.Contains('\t')) throw new ContentException(file, number, "indent with spaces, not with tabs");
            var words = Words(line[indent..], file, number);
            while (open.Count > 0 && open.Peek().Indent >= indent) open.Pop();
            if (words[0].StartsWith('+'))
            {
                if (open.Count == 0) throw new ContentException(file, number, "a component needs a node above it");
                ReadParts(open.Peek().Line, words, 0, number);
                continue;
            }
            var node = new LayoutLine(words[0], file, number);
            int next = 1;
            if (words.Count > 1 && !words[1].Contains('=') && !words[1].StartsWith('+'))
            {
                node.IsKey = words[1].StartsWith('@');
                node.Name = words[1].TrimStart('@');
                next = 2;
            }
            for (; next < words.Count && !words[next].StartsWith('+'); next++) node.Values.Add(Value(words[next], file, number));
            ReadParts(node, words, next, number);
            (open.Count > 0 ? open.Peek().Line.Children : top).Add(node);
            open.Push((indent, node));
        }
        return top;
    }

    static void ReadParts(LayoutLine node, List<string> words, int from, int number)
    {
        for (int i = from; i < words.Count; i++)
            if (words[i].StartsWith('+')) node.Parts.Add(new(words[i][1..], number));
            else node.Parts[^1].Values.Add(Value(words[i], node.File, number));
    }

    static LayoutValue Value(string word, string file, int line)
    {
        int at = word.IndexOf('=');
        if (at < 1) throw new ContentException(file, line, $"'{word}' should be name=value");
        return new(word[..at], word[(at + 1)..], line);
    }

    // Words are parted by blanks; "..." keeps blanks inside, and \n in it is a new line.
    static List<string> Words(string line, string file, int number)
    {
        var words = new List<string>();
        var word = new System.Text.StringBuilder();
        bool quoted = false, any = false;
        for (int i = 0; i < line.Length; i++)
        {
            char c = line[i];
            if (c == '"') { quoted = !quoted; any = true; }
            else if (quoted && c == '\\' && i + 1 < line.Length) word.Append(line[++i] == 'n' ? '\n' : line[i]);
            else if (c == ' ' && !quoted)
            {
                if (any) words.Add(word.ToString());
                word.Clear();
                any = false;
            }
            else { word.Append(c); any = true; }
        }
        if (quoted) throw new ContentException(file, number, "a quotation mark is missing");
        if (any) words.Add(word.ToString());
        return words;
    }
}
