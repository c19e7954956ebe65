using System.Numerics;

namespace Yunfan.Engine;

/// <summary>All that decides where the letters of a text stand.</summary>
readonly record struct TextStyle(
    string Text, float Size, bool Bold, bool RichText, bool Wrap, bool Cut, float ShrinkTo, float LineSpacing, TextAlign Align, Vector2 Room);

/// <summary>A line of text; places count downwards from the upper edge of the label's rectangle.</summary>
struct TextLine
{
    public int First, Count;
    public float Top, Height, Width, Size;
    public readonly float Middle => Top + Height / 2;
    /// <summary>Capitals, digits and Chinese characters then stand in the middle of the line.</summary>
    public readonly float Baseline => Middle + Size * .365f;
}

/// <summary>Breaks a text into lines and gives every letter its place, in the label's units: the window's size changes nothing.</summary>
sealed class TextLayout
{
    // No line begins or ends with one of these.
    const string NeverFirst = "，。、；：？！）》」』】〉〕”’…—～·％,.;:?!)]}%", NeverLast = "（《「『【〈〔“‘([{";

    const int MostTakenAlong = 4;

    /// <summary>A place where a line may end, with the line's measures up to there.</summary>
    readonly record struct Break(int At, float Width, float Biggest);

    public readonly List<Letter> Letters = [];
    public readonly List<TextLine> Lines = [];
    TextStyle style;

    public float Width { get; private set; }
    public float Height { get; private set; }
    /// <summary>Grows with every change.</summary>
    public int Version { get; private set; }

    public void Fit(in TextStyle wanted)
    {
        if (Version > 0 && wanted == style) return;
        style = wanted;
        Version++;
        Place(style.Size);
        if (style.ShrinkTo > 0 && !Fits()) Shrink();
        if (style.Cut) Cut();
        Align();
    }

    bool Fits() => Width <= style.Room.X + .01f && Height <= style.Room.Y + .01f;

    void Shrink()
    {
        // Without wrapping everything shrinks alike; with it, a smaller size can mean fewer lines.
        float low = Math.Min(style.ShrinkTo, style.Size), high = style.Size;
        if (!style.Wrap)
        {
            Place(Math.Max(low, style.Size * MathF.Min(style.Room.X / Width, style.Room.Y / Height)));
            return;
        }
        for (int step = 0; step < 6; step++)
        {
            float middle = (low + high) / 2;
            Place(middle);
            if (Fits()) low = middle;
            else high = middle;
        }
        Place(low);
    }

    void Place(float size)
    {
        Letters.Clear();
        Lines.Clear();
        (Width, Height) = (0, 0);
        RichText.Read(style.Text ?? "", size, style.Bold, style.RichText, Letters);
        float room = style.Wrap ? style.Room.X + .01f : float.MaxValue;
        for (int first = 0; first < Letters.Count;) first = AddLine(first, room, size);
        if (Letters.Count == 0 || Letters[^1].First == '\n') Add(Letters.Count, 0, 0, size);
    }

    // Gives the first letter of the next line.
    int AddLine(int first, float room, float size)
    {
        float x = 0, inked = 0, biggest = 0;
        int i = first;
        Break last = default, beforeLast = default;
        for (; i < Letters.Count; i++)
        {
            var letter = Letters[i];
            if (letter.First == '\n')
            {
                Add(first, i - first, inked, biggest > 0 ? biggest : size);
                return i + 1;
            }
            if (i > first && MayBreak(Letters[i - 1].First, letter.First)) (beforeLast, last) = (last, new(i, inked, biggest));
            // Blanks hang over the edge.
            if (letter.First != ' ' && x + letter.Width > room && i > first)
            {
                if (last.At == 0) last = new(i, inked, biggest);
                // A single character on a paragraph's last line takes the one before it along.
                else if (beforeLast.At > first + 1 && last.At - beforeLast.At <= MostTakenAlong && IsStranded(last.At)) last = beforeLast;
                Add(first, last.At - first, last.Width, last.Biggest);
                return last.At;
            }
            x += letter.Width;
            if (letter.First != ' ') inked = x;
            biggest = MathF.Max(biggest, letter.Size);
        }
        Add(first, i - first, inked, biggest);
        return i;
    }

    /// <summary>Whether the paragraph has only one character from here on, not counting punctuation.</summary>
    bool IsStranded(int from)
    {
        int characters = 0;
        for (int i = from; i < Letters.Count && Letters[i].First != '\n' && characters < 2; i++)
            if (!NeverFirst.Contains(Letters[i].First)) characters++;
        return characters == 1;
    }

    static bool MayBreak(char before, char next)
    {
        if (next == ' ' || NeverFirst.Contains(next) || NeverLast.Contains(before)) return false;
        return before is ' ' or '-' || !IsWord(before) || !IsWord(next);
    }

    // Latin letters, digits and their accents stay together; Chinese can be parted anywhere.
    static bool IsWord(char c) => c is > ' ' and < '\u2E80' and not '\uFFFC';

    void Add(int first, int count, float width, float size)
    {
        float height = size * style.LineSpacing;
        Lines.Add(new() { First = first, Count = count, Top = Height, Height = height, Width = width, Size = size });
        (Width, Height) = (MathF.Max(Width, width), Height + height);
    }

    void Cut()
    {
        int fit = Lines.Count;
        while (fit > 1 && Lines[fit - 1].Middle + Lines[fit - 1].Size / 2 > style.Room.Y) fit--;
        if (fit == Lines.Count) return;
        Height = Lines[fit].Top;
        Lines.RemoveRange(fit, Lines.Count - fit);
    }

    void Align()
    {
        int column = style.Align.Column(), row = style.Align.Row();
        float down = (style.Room.Y - Height) * row / 2;
        for (int l = 0; l < Lines.Count; l++)
        {
            var line = Lines[l];
            Lines[l] = line with { Top = line.Top + down };
            float x = (style.Room.X - line.Width) * column / 2;
            for (int i = line.First; i < line.First + line.Count; i++)
            {
                var letter = Letters[i];
                Letters[i] = letter with { X = x };
                x += letter.Width;
            }
        }
    }
}
