using System.Numerics;

namespace Yunfan.Engine;

public enum TextAlign { UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight }

/// <summary>
/// Text in the node's rectangle. It knows the marks <c>&lt;color=#RRGGBB&gt;</c>, <c>&lt;size=n&gt;</c>, <c>&lt;b&gt;</c>,
/// <c>&lt;i&gt;</c> and <c>&lt;quad size=n width=n&gt;</c> (an inline blank for pictures). Glyphs are drawn when they are first needed.
/// </summary>
public class Label : Graphic
{
    readonly TextLayout layout = new();
    readonly TextInk ink = new();
    TextLayout measured;

    public string Text = "";
    public float FontSize = 22;
    public bool Bold = true;
    public TextAlign Align = TextAlign.MiddleCenter;
    public bool RichText = true;
    /// <summary>Breaks lines at the rectangle's edge; otherwise text runs on.</summary>
    public bool Wrap;
    /// <summary>Leaves out lines that don't fit.</summary>
    public bool CutVertical;
    /// <summary>Makes the text smaller until it fits, down to this size; 0 leaves it.</summary>
    public float ShrinkTo;
    public float LineSpacing = 1.25f;

    public Color OutlineColor = Color.Clear;
    /// <summary>The width of the line along the letters' edge; half of it lies outside.</summary>
    public float OutlineWidth;
    public Color ShadowColor = Color.Clear;
    public Vector2 ShadowOffset = new(0, -2);
    /// <summary>The colour at the foot of the letters; clear leaves the whole letter in one colour.</summary>
    public Color BottomColor = Color.Clear;
    /// <summary>How far the head of each letter leans to the right of its foot.</summary>
    public float Lean;

    /// <summary>The room that the text would take without wrapping, and its height when wrapped into the rectangle.</summary>
    public float PreferredWidth => Measure(float.MaxValue).Width;
    public float PreferredHeight => Measure(Wrap && Box is not null ? Box.Width : float.MaxValue).Height;

    /// <summary>Asks the system for its fonts ahead of the first text, on any thread.</summary>
    public static void FindFonts() => System.Runtime.CompilerServices.RuntimeHelpers.RunClassConstructor(typeof(Fonts).TypeHandle);

    /// <summary>False where boxes stand for the words, because the system has no Chinese font.</summary>
    public static bool HasWords => Fonts.HasChinese;

    /// <summary>
    /// What a piece of the text covers, one rectangle for each line that it stands in, in the node's own units. Links and inline
    /// pictures find their places by it. Positions count in <see cref="Text"/>, marks included.
    /// </summary>
    public List<(Vector2 Min, Vector2 Max)> PlacesOf(int from, int to)
    {
        var places = new List<(Vector2, Vector2)>();
        var corner = Corner;
        foreach (var line in Layout.Lines)
        {
            float left = float.MaxValue, right = float.MinValue, size = 0;
            foreach (var letter in Layout.Letters.GetRange(line.First, line.Count))
                if (letter.Index >= from && letter.Index < to)
                    (left, right, size) = (MathF.Min(left, letter.X), MathF.Max(right, letter.X + letter.Width), MathF.Max(size, letter.Size));
            if (right < left) continue;
            places.Add((corner + new Vector2(left, -line.Middle - size / 2), corner + new Vector2(right, -line.Middle + size / 2)));
        }
        return places;
    }

    /// <summary>The foot of the gap before this position, where a text cursor stands, and its height.</summary>
    public (Vector2 Foot, float Height) CursorAt(int index)
    {
        foreach (var line in Layout.Lines)
        {
            var letters = Layout.Letters.GetRange(line.First, line.Count);
            int i = letters.FindIndex(l => l.Index >= index);
            bool last = line.First + line.Count >= Layout.Letters.Count || Layout.Letters[line.First + line.Count].Index >= index;
            if (i < 0 && !last) continue;
            float x = i >= 0 ? letters[i].X : letters.Count > 0 ? letters[^1].X + letters[^1].Width : (Align.Column() * Room.X / 2);
            return (Corner + new Vector2(x, -line.Middle - line.Size / 2), line.Size);
        }
        return (Corner, FontSize);
    }

    /// <summary>The position in the text that is nearest to a place in the node's own units.</summary>
    public int IndexAt(Vector2 local)
    {
        var at = (local - Corner) * new Vector2(1, -1);
        var line = Layout.Lines[0];
        foreach (var l in Layout.Lines)
            if (l.Top <= at.Y) line = l;
        foreach (var letter in Layout.Letters.GetRange(line.First, line.Count))
            if (at.X < letter.X + letter.Width / 2) return letter.Index;
        int next = line.First + line.Count;
        return next < Layout.Letters.Count ? Layout.Letters[next].Index : Text.Length;
    }

    public override void Draw(Brush brush)
    {
        if (Color.A == 0 || string.IsNullOrEmpty(Text)) return;
        ink.Draw(this, Layout, Corner, brush);
    }

    TextLayout Layout
    {
        get
        {
            layout.Fit(new(Text, FontSize, Bold, RichText, Wrap, CutVertical, ShrinkTo, LineSpacing, Align, Room));
            return layout;
        }
    }

    TextLayout Measure(float width)
    {
        measured ??= new();
        measured.Fit(new(Text, FontSize, Bold, RichText, width < float.MaxValue, false, 0, LineSpacing, TextAlign.UpperLeft, new(width, 0)));
        return measured;
    }

    Vector2 Room => Box?.Size ?? Vector2.Zero;
    Vector2 Corner => Box is null ? Vector2.Zero : new(Box.Min.X, Box.Max.Y);
}

static class TextAligns
{
    /// <summary>0 left, 1 middle, 2 right.</summary>
    public static int Column(this TextAlign align) => (int)align % 3;
    /// <summary>0 top, 1 middle, 2 bottom.</summary>
    public static int Row(this TextAlign align) => (int)align / 3;
}
