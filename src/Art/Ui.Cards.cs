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

    /// <summary>A rank's pale ground alone, for pictures that bring their own frame.</summary>
    public static void Field(SKCanvas c, int rank)
    {
        var t = rank == 0 ? Rgb(0xE9D6B0) : Ranks[rank];
        using var p = Box(1, 1, 98, 98, 12);
        c.Fill(p, Glow(50, 44, 68, t.Light(.92f), t.Light(.68f), t.Light(.12f)));
        c.Rim(p, 0, -3, t.Dark(.4f).Alpha(.35f));
    }

    public static void Slot(SKCanvas c, float x, float y, float size, int rank, string? item = null, string count = "", SKColor? tint = null)
    {
        Frame(c, SKRect.Create(x, y, size, size), rank);
        if (item != null) Items.Draw(c, item, x + size / 2, y + size * .47f, size * .7f, tint);
        if (count != "") c.Write(count, x + size - size * .09f, y + size * .84f, size * .22f, White, SKTextAlign.Right, NavyDeep, size * .05f);
    }

    /// <summary>The sign of an element: its colour and its own shape.</summary>
    public static void Element(SKCanvas c, float x, float y, float size, int element)
    {
        c.Fill(Circle(x, y, size / 2 + 2), White);
        c.Solid(Circle(x, y, size / 2), Elements[element], 0);
        c.At(x, y, size / 100 * .62f, () => c.Fill(Gems.Sign(element), White));
    }

    /// <summary>A hero's head in the frame of the rank.</summary>
    public static void Head(SKCanvas c, float x, float y, float size, Look hero, int rank, int level = 0)
    {
        var r = SKRect.Create(x, y, size, size);
        Frame(c, r, rank);
        c.Inside(Box(SKRect.Inflate(r, -size * .07f, -size * .07f), size * .1f),
            () => c.At(r.MidX, r.MidY + size * .01f, size / 108, () => Heroes.Bust(c, hero)));
        if (level > 0) c.Write("Lv." + level, r.MidX, r.Bottom - size * .12f, size * .18f, White, outline: NavyDeep, width: size * .045f);
    }

    /// <summary>A tall card: picture, element, stars, level and name.</summary>
    public static void HeroCard(SKCanvas c, SKRect r, Look hero, int rank, int element, int stars, int level)
    {
        var t = Ranks[rank];
        c.Blur(Box(r, 16).Moved(0, 5), NavyDeep.Alpha(.35f), 4);
        CardBack(c, r, rank);
        var inner = CardWindow(r);
        c.Inside(Box(inner, 11), () => c.At(inner.MidX, inner.Bottom - inner.Width * .56f, inner.Width / 104, () => Heroes.Bust(c, hero)));
        CardFront(c, r, rank);
        Stars(c, inner.MidX, inner.Bottom - 10, stars, stars, 23);
        Element(c, r.Left + 22, r.Top + 22, 30, element);
        c.Write("Lv." + level, r.Right - 12, r.Top + 22, 20, White, SKTextAlign.Right, t.Dark(.65f), 5);
        c.Write(hero.Name, r.MidX, r.Bottom - 21, 22, White, outline: t.Dark(.65f), width: 5);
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

    /// <summary>The bar at the foot of the main pages: city, heroes, sea, dungeons, alliance.</summary>
    public static void Nav(SKCanvas c, int selected, params int[] badges)
    {
        (string Icon, string Name)[] tabs = [("city", "城市"), ("hero", "英雄"), ("ship", "出海"), ("gate", "副本"), ("alliance", "联盟")];
        c.At(0, 1168, 1, () => Foot(c, 720));
        for (int i = 0; i < 5; i++)
        {
            float x = 72 + i * 144;
            bool on = i == selected;
            if (on)
            {
                FootTab(c, SKRect.Create(x - 72, 1146, 144, 134));
            }
            else if (i > 0 && i - 1 != selected) c.Line(x - 72, 1190, x - 72, 1264, White.Alpha(.14f), 2);
            Items.Draw(c, tabs[i].Icon, x, on ? 1192 : 1208, on ? 88 : 66);
            c.Write(tabs[i].Name, x, 1256, on ? 27 : 23, White, outline: on ? Rgb(0x8A4A12) : NavyDeep, width: 6);
            if (i < badges.Length && badges[i] >= 0) Badge(c, x + 42, on ? 1164 : 1188, badges[i]);
        }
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
