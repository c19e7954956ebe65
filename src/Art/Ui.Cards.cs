namespace Yunfan.Art;

// Items and heroes, and the bar at the foot of the screen.
public static partial class Ui
{
    /// <summary>The frame of a rank; rank 0 is an empty place.</summary>
    public static void Frame(SKCanvas c, SKRect r, int rank)
    {
        float k = r.Width / 100;
        using var p = Box(r, 15 * k);
        if (rank == 0)
        {
            c.Fill(p, Rgb(0xE9D6B0));
            c.Rim(p, 0, -4 * k, Line.Alpha(.5f));
            c.Line(p, PaperLine, 2.5f * k);
            return;
        }
        var t = Ranks[rank];
        c.Fill(p.Moved(0, 3 * k), NavyDeep.Alpha(.25f));
        c.Fill(p, rank == 6 ? Across(r.Left, r.Top, r.Right, r.Bottom, Rgb(0xFFC93F), Rgb(0xFF6FA8), Rgb(0x7C6BFF)) : Down(r, t.Light(.2f),
            t.Dark(.12f)));
        var inner = SKRect.Inflate(r, -7 * k, -7 * k);
        using var well = Box(inner, 10 * k);
        c.Fill(well, Glow(r.MidX, r.MidY - 6 * k, r.Width * .66f, t.Light(.92f), t.Light(.68f), t.Light(.18f)));
        c.Rim(well, 0, -3 * k, t.Dark(.4f).Alpha(.4f));
        c.Line(Box(SKRect.Inflate(r, -2.5f * k, -2.5f * k), 13 * k), White.Alpha(.55f), 1.8f * k);
        c.Line(p, t.Dark(.58f), 3 * k);
        if (rank < 4) return;
        foreach (var (x, y) in new[] { (r.Left, r.Top), (r.Right, r.Top), (r.Left, r.Bottom), (r.Right, r.Bottom) })
            c.Solid(Ngon(x + MathF.Sign(r.MidX - x) * 8 * k, y + MathF.Sign(r.MidY - y) * 8 * k, 8 * k, 4, 1.5f * k), rank == 6 ? White : Gold,
                2 * k);
    }

    /// <summary>A rank's pale ground with a line in place of the frame.</summary>
    public static void Field(SKCanvas c, int rank)
    {
        var t = rank == 0 ? Rgb(0xE9D6B0) : Ranks[rank];
        using var p = Box(1.5f, 1.5f, 97, 97, 13);
        c.Fill(p, Glow(50, 44, 68, t.Light(.92f), t.Light(.68f), t.Light(.12f)));
        c.Rim(p, 0, -3, t.Dark(.4f).Alpha(.35f));
        c.Line(p, t.Dark(.5f), 3);
    }

    /// <summary>The sign of an element: its colour and its own shape.</summary>
    public static void Element(SKCanvas c, float x, float y, float size, int element)
    {
        c.Fill(Circle(x, y, size / 2 + 2), White);
        c.Solid(Circle(x, y, size / 2), Elements[element], 0);
        c.At(x, y, size / 100 * .62f, () => c.Fill(Gems.Sign(element), White));
    }

    static SKRect CardWindow(SKRect r) => SKRect.Create(r.Left + 6, r.Top + 6, r.Width - 12, r.Height - 46);

    /// <summary>What lies behind a card's picture.</summary>
    public static void CardBack(SKCanvas c, SKRect r, int rank)
    {
        var t = Ranks[rank];
        using var p = Box(r, 16);
        c.Fill(p, rank == 6 ? Across(r.Left, r.Top, r.Right, r.Bottom, Rgb(0xFFC93F), Rgb(0xFF6FA8), Rgb(0x7C6BFF)) : Down(r, t.Light(.15f),
            t.Dark(.2f)));
        var inner = CardWindow(r);
        using var window = Box(inner, 11);
        c.Fill(window, Glow(inner.MidX, inner.MidY - 12, inner.Height * .72f, t.Light(.85f), t.Light(.45f), t.Dark(.05f)));
        c.Inside(window, () =>
        {
            for (int i = 0; i < 8; i++)
                c.At(inner.MidX, inner.MidY, 1, () => c.Fill(Poly(0, -9, -inner.Height, 9, -inner.Height, 0, 0), White.Alpha(.16f)), i * 45 + 12);
        });
        c.Line(p, t.Dark(.6f), 3);
    }

    /// <summary>What covers a card's picture: shade behind the stars, the name's ground and the frame.</summary>
    public static void CardFront(SKCanvas c, SKRect r, int rank)
    {
        var t = Ranks[rank];
        var inner = CardWindow(r);
        using var p = Box(r, 16);
        using var window = Box(inner, 11);
        c.Inside(window, () => c.Fill(Box(inner.Left, inner.Bottom - 34, inner.Width, 34),
            Across(0, inner.Bottom - 34, 0, inner.Bottom, t.Dark(.5f).Alpha(0), t.Dark(.6f).Alpha(.85f))));
        using var frame = p.Minus(window);
        c.Fill(frame, rank == 6 ? Across(r.Left, r.Top, r.Right, r.Bottom, Rgb(0xFFC93F), Rgb(0xFF6FA8), Rgb(0x7C6BFF)) : Down(r, t.Light(.15f),
            t.Dark(.2f)));
        c.Line(p, t.Dark(.6f), 3);
    }

    public static void Foot(SKCanvas c, float w)
    {
        c.Fill(Box(0, 0, w, 112), Across(0, 0, 0, 112, Rgb(0x45629F), NavyDeep));
        c.Fill(Box(0, 0, w, 4), Gold);
        c.Fill(Box(0, 4, w, 3), White.Alpha(.25f));
    }

    public static void FootTab(SKCanvas c, SKRect r)
    {
        using var p = Svg(
            $"M{r.Left} {r.Bottom} V{r.Top + 24} Q{r.Left} {r.Top} {r.Left + 24} {r.Top} H{r.Right - 24} Q{r.Right} {r.Top} {r.Right} " +
            $"{r.Top + 24} V{r.Bottom} Z");
        c.Fill(p, Down(r, Rgb(0xFFDB78), Rgb(0xF58A22)));
        c.Rim(p, 0, -4, White.Alpha(.7f));
        c.Line(p, Rgb(0x8A4A12), 3);
    }
}
