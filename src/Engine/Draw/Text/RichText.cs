using System.Globalization;

namespace Yunfan.Engine;

/// <summary>One visible character, or an inline blank, before it has a place.</summary>
struct Letter
{
    public Character Character;
    /// <summary>Where it begins in the label's text.</summary>
    public int Index;
    public char First;
    public float Size, Width;
    /// <summary>From the left edge of the label's rectangle.</summary>
    public float X;
    /// <summary>Clear when the label's own colour holds.</summary>
    public Color Color;
    public bool Slanted, Blank;
}

/// <summary>Takes the marks out of a text and applies them. What only looks like a mark stays as it was typed.</summary>
static class RichText
{
    record struct Style(Color Color, float Size, bool Bold, bool Slanted);

    static readonly Stack<(char Kind, Style Before)> open = new();

    public static void Read(string text, float size, bool bold, bool marks, List<Letter> letters)
    {
        open.Clear();
        var style = new Style(Color.Clear, size, bold, false);
        for (int i = 0; i < text.Length;)
        {
            char c = text[i];
            if (c == '<' && marks && TryMark(text, i, size, ref style, letters, out int end))
            {
                i = end;
                continue;
            }
            int length = 1;
            if (c != '\r')
            {
                var character = c == '\n' ? default : Fonts.At(text.AsSpan(i), style.Bold, out length);
                letters.Add(new()
                {
                    Character = character, Index = i, First = c, Size = style.Size, Width = character.Advance * style.Size, Color = style.Color,
                    Slanted = style.Slanted,
                });
            }
            i += length;
        }
    }

    static bool TryMark(string text, int start, float size, ref Style style, List<Letter> letters, out int end)
    {
        end = text.IndexOf('>', start) + 1;
        if (end == 0) return false;
        var mark = text.AsSpan(start + 1, end - start - 2);
        if (mark.StartsWith("/"))
        {
            if (KindOf(mark[1..]) is not { } closed || !open.Any(o => o.Kind == closed)) return false;
            // Marks may be closed in a wrong order: then those in between end too.
            char kind;
            do (kind, style) = open.Pop();
            while (kind != closed);
            return true;
        }
        int at = mark.IndexOf('=');
        var name = at < 0 ? mark : mark[..at];
        var value = at < 0 ? "" : mark[(at + 1)..].Trim().Trim("\"'");
        if (mark.StartsWith("quad"))
        {
            float height = Number(mark, "size=", size), width = Number(mark, "width=", 1) * height;
            letters.Add(new() { Index = start, First = '\uFFFC', Size = height, Width = width, Blank = true });
            return true;
        }
        if (KindOf(name) is not { } opened) return false;
        var next = style;
        switch (opened)
        {
            case 'b' when at < 0: next.Bold = true; break;
            case 'i' when at < 0: next.Slanted = true; break;
            case 'c' when Color.TryParse(value.ToString(), out var color): next.Color = color.A == 0 ? color with { A = 1 } : color; break;
            case 's' when float.TryParse(value, CultureInfo.InvariantCulture, out float points) && points > 0: next.Size = points; break;
            default: return false;
        }
        open.Push((opened, style));
        style = next;
        return true;
    }

    static char? KindOf(ReadOnlySpan<char> name) => name switch { "b" => 'b', "i" => 'i', "color" => 'c', "size" => 's', _ => null };

    static float Number(ReadOnlySpan<char> mark, string name, float missing)
    {
        int at = mark.IndexOf(name);
        if (at < 0) return missing;
        var rest = mark[(at + name.Length)..];
        int end = rest.IndexOfAny(' ', '/');
        return float.TryParse(end < 0 ? rest : rest[..end], CultureInfo.InvariantCulture, out float v) && v > 0 ? v : missing;
    }
}
