using System.Globalization;
using System.Text;
using SkiaSharp;
using SkiaSharp.HarfBuzz;

namespace Yunfan.Engine;

/// <summary>A character as one of the system's fonts draws it.</summary>
readonly record struct Character(byte Face, ushort Glyph, float Advance)
{
    public bool Colored => Fonts.Faces[Face].Colored;
}

/// <summary>Finds a font for every character: first a Chinese one, then whatever the system has.</summary>
static class Fonts
{
    public sealed record Face(SKTypeface Type, bool Bold, bool Colored)
    {
        /// <summary>Measures in hundredths of the letters' size.</summary>
        public readonly SKFont Ruler = new(Type, 100) { LinearMetrics = true, Subpixel = true, Hinting = SKFontHinting.None };
    }

    const int JoinMark = 0x200D, TextMark = 0xFE0E, PictureMark = 0xFE0F;

    public static readonly List<Face> Faces = [];
    static readonly Dictionary<(int Rune, bool Bold, bool Colored), Character> found = [];
    static readonly Dictionary<string, Character> joined = [];
    /// <summary>With the country: for "zh" alone Windows gives a Japanese font.</summary>
    static readonly string[] languages = ["zh-CN"];

    static Fonts()
    {
        foreach (var bold in new[] { false, true })
            Faces.Add(new(Match("Noto Sans CJK SC", bold, '城') ?? SKTypeface.Default, bold, false));
    }

    public static bool HasChinese => Faces[0].Ruler.GetGlyph('城') > 0;

    /// <summary>The character that begins here, and how much of the text it takes: pictures can be made of many parts.</summary>
    public static Character At(ReadOnlySpan<char> text, bool bold, out int length)
    {
        Rune.DecodeFromUtf16(text, out var rune, out length);
        int next = length < text.Length ? text[length] : 0;
        if (rune.Value < 0x1F000 && next is not (JoinMark or TextMark or PictureMark or 0x20E3)) return Of(rune.Value, bold, false);
        int whole = StringInfo.GetNextTextElementLength(text);
        if (whole > length + (next == PictureMark ? 1 : 0) && Joined(text[..whole].ToString(), rune.Value) is { Glyph: > 0 } c)
        {
            length = whole;
            return c;
        }
        if (next is TextMark or PictureMark) length++;
        return Of(rune.Value, bold, next == PictureMark || rune.Value >= 0x1F000);
    }

    public static Character Of(int rune, bool bold, bool colored)
    {
        if (found.TryGetValue((rune, bold, colored), out var c)) return c;
        return found[(rune, bold, colored)] = Find(rune, bold, colored);
    }

    static Character Find(int rune, bool bold, bool colored)
    {
        int own = bold ? 1 : 0;
        if (rune is JoinMark or TextMark or PictureMark || rune < ' ') return new((byte)own, 0, 0);
        if (!colored && Faces[own].Ruler.GetGlyph(rune) is > 0 and var glyph) return Measure(own, glyph);
        var type = colored ? SKFontManager.Default.MatchCharacter(null, SKFontStyle.Normal, ["und-Zsye"], rune) : null;
        type ??= Match(null, bold, rune);
        if (type is null) return Measure(own, 0);
        int face = IndexOf(type, bold);
        return Measure(face, Faces[face].Ruler.GetGlyph(rune));
    }

    /// <summary>Flags, families and skin tones: several characters that the font draws as one picture. No glyph when it does not.</summary>
    static Character Joined(string text, int rune)
    {
        if (joined.TryGetValue(text, out var c)) return c;
        c = Of(rune, false, true);
        using var shaper = new SKShaper(Faces[c.Face].Type);
        var glyphs = shaper.Shape(text, Faces[c.Face].Ruler).Codepoints;
        return joined[text] = glyphs.Length == 1 ? c with { Glyph = (ushort)glyphs[0] } : default;
    }

    static SKTypeface Match(string family, bool bold, int rune) =>
        SKFontManager.Default.MatchCharacter(family, bold ? SKFontStyle.Bold : SKFontStyle.Normal, languages, rune);

    static int IndexOf(SKTypeface type, bool bold)
    {
        bool colored = type.FamilyName.Contains("Emoji");
        int i = Faces.FindIndex(f => f.Type.FamilyName == type.FamilyName && (f.Bold == bold || colored));
        if (i >= 0) return i;
        Faces.Add(new(type, bold, colored));
        return Faces.Count - 1;
    }

    static Character Measure(int face, ushort glyph)
    {
        Span<float> width = stackalloc float[1];
        Faces[face].Ruler.GetGlyphWidths([glyph], width, [], null);
        return new((byte)face, glyph, width[0] / 100);
    }
}
