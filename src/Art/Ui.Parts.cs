namespace Yunfan.Art;

// Small parts.
public static partial class Ui
{
    /// <summary>A red point, or the ground of a number.</summary>
    public static void Badge(SKCanvas c, float size)
    {
        using var p = Box(-size / 2, -size / 2, size, size, size / 2);
        c.Fill(p, Down(p.Bounds, Rgb(0xFF6B5E), Rgb(0xE02F3C)));
        c.Line(p, White, 2.5f);
    }

    /// <summary>The dark round ground of an amount.</summary>
    public static void Capsule(SKCanvas c, SKRect r)
    {
        using var p = Box(r, r.Height / 2);
        c.Fill(p, NavyDeep.Alpha(.82f));
        c.Line(p, White.Alpha(.35f), 2);
    }

    public static void Track(SKCanvas c, SKRect r)
    {
        using var track = Box(r, r.Height / 2);
        c.Fill(track, NavyDeep.Alpha(.8f));
        c.Line(track, White.Alpha(.6f), 2);
    }

    public static void Filling(SKCanvas c, SKRect r, SKColor tone)
    {
        c.Fill(Box(r, r.Height / 2), Down(r, tone.Light(.35f), tone, tone.Dark(.15f)));
        if (r.Width > r.Height) c.Fill(Box(r.Left + 4.5f, r.Top + 1.5f, r.Width - 9, r.Height * .26f, 3), White.Alpha(.5f));
    }

    public static void RankStar(SKCanvas c, bool on)
    {
        using var s = Star(0, 1, 21.84f, round: 3.36f);
        c.Line(s, NavyDeep, 7.14f);
        if (on) c.Fill(s, Down(s.Bounds, Rgb(0xFFF08A), Rgb(0xFFA51F)));
        else c.Fill(s, Rgb(0x7C86A5));
    }

    public static void Tab(SKCanvas c, SKRect r, bool on)
    {
        using var p = Svg(
            $"M{r.Left} {r.Bottom} V{r.Top + 18} Q{r.Left} {r.Top} {r.Left + 18} {r.Top} H{r.Right - 18} Q{r.Right} {r.Top} {r.Right} " +
            $"{r.Top + 18} V{r.Bottom} Z");
        c.Fill(p, on ? Down(r, Rgb(0xFFD76E), Amber) : Down(r, Rgb(0x6E8BC9), Rgb(0x4C69AC)));
        c.Rim(p, 0, -3, White.Alpha(.55f));
        c.Line(p, on ? Rgb(0x9A5A14) : Navy, 3);
    }

    public static void Switch(SKCanvas c, float x, float y, bool on)
    {
        using var p = Box(x, y - 18, 76, 36, 18);
        c.Fill(p, on ? Leaf : Rgb(0xB4B9C6));
        c.Rim(p, 0, -4, NavyDeep.Alpha(.25f));
        c.Line(p, (on ? Leaf : Slate).Dark(.5f), 2.5f);
        c.Solid(Circle(x + (on ? 57 : 19), y, 15), White, 2);
    }

    public static void Check(SKCanvas c, float x, float y, bool on)
    {
        using var p = Box(x - 17, y - 17, 34, 34, 9);
        c.Fill(p, on ? Leaf : White);
        c.Line(p, on ? Leaf.Dark(.5f) : Line, 3);
        if (on) c.Line(Svg($"M{x - 8} {y} l6 7 l11 -13"), White, 5.5f);
    }

    public static void Field(SKCanvas c, SKRect r)
    {
        Well(c, r, 14, White);
        c.Line(Box(r, 14), PaperLine, 2.5f);
    }

    public static void Notice(SKCanvas c, SKRect r) =>
        c.Fill(Box(r, 26), Across(r.Left, 0, r.Right, 0, NavyDeep.Alpha(.7f), NavyDeep.Alpha(.94f), NavyDeep.Alpha(.94f), NavyDeep.Alpha(.7f)));

    public static void Pin(SKCanvas c, float x, float y, float size)
    {
        float r = size / 2;
        using var p = Svg($"M{x} {y} L{x - r * .4f} {y - r * .55f} A{r} {r} 0 1 1 {x + r * .4f} {y - r * .55f} Z");
        c.Fill(p.Moved(0, 3), NavyDeep.Alpha(.3f));
        c.Fill(p, White);
        c.Line(p, Rgb(0xF2A63B), 2.5f);
    }
}
