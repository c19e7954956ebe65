namespace Yunfan.Art;

public enum State { Normal, Pressed, Disabled }

/// <summary>The interface's parts. All measures are design pixels of the 720 x 1280 page.</summary>
public static class Ui
{
    static readonly SKColor Line = Rgb(0xC79A62);

    // ---- Surfaces ----

    /// <summary>A sheet of paper that carries content: pages, pop-ups, cards.</summary>
    public static void Panel(SKCanvas c, SKRect r, float radius = 24, bool shadow = true)
    {
        using var p = Box(r, radius);
        if (shadow) c.Blur(p.Moved(0, 8), NavyDeep.Alpha(.4f), 8);
        c.Fill(p, Down(r, Paper, PaperDeep));
        c.Line(Box(SKRect.Inflate(r, -5, -5), radius - 5), White, 3);
        c.Line(p, Line, 4);
    }

    /// <summary>Dark glass below text that stands on pictures.</summary>
    public static void Glass(SKCanvas c, SKRect r, float radius)
    {
        using var p = Box(r, radius);
        c.Fill(p, NavyDeep.Alpha(.72f));
        c.Line(p, White.Alpha(.28f), 2);
    }

    /// <summary>An area set into a panel.</summary>
    public static void Well(SKCanvas c, SKRect r, float radius = 16, SKColor? color = null)
    {
        using var p = Box(r, radius);
        c.Fill(p, color ?? Rgb(0xEFDDB9));
        c.Rim(p, 0, -3, Line.Alpha(.45f));
        c.Line(p, White.Alpha(.75f), 2);
    }

    /// <summary>A row or card that lies on a panel.</summary>
    public static void Card(SKCanvas c, SKRect r, float radius = 16, SKColor? color = null)
    {
        using var p = Box(r, radius);
        c.Fill(p.Moved(0, 4), Line.Alpha(.55f));
        c.Fill(p, color ?? Rgb(0xFFFDF6));
        c.Line(p, PaperLine, 2);
    }

    /// <summary>A pop-up's name on a folded ribbon over the panel's upper edge.</summary>
    public static void Ribbon(SKCanvas c, float x, float y, float w, string title, SKColor? color = null)
    {
        var t = color ?? Coral;
        foreach (var flip in new[] { false, true })
            c.At(x, y, 1, () => c.Solid(Poly(2, w / 2 - 26, -18, w / 2 + 26, -18, w / 2 + 12, 8, w / 2 + 26, 34, w / 2 - 26, 34), t.Dark(.25f), 4), 0,
                flip);
        using var band = Svg(Invariant($"M{x - w / 2} {y - 30} Q{x} {y - 38} {x + w / 2} {y - 30} V{y + 26} Q{x} {y + 18} {x - w / 2} {y + 26} Z"));
        c.Solid(band, t, 4);
        c.Line(Svg(Invariant($"M{x - w / 2 + 8} {y - 22} Q{x} {y - 30} {x + w / 2 - 8} {y - 22} M{x - w / 2 + 8} {y + 17} Q{x} {y + 9} {x + w / 2 - 8} {y + 17}")), Gold, 2.5f);
        c.Write(title, x, y - 7, 34, White, outline: t.Dark(.55f), width: 7, below: Rgb(0xFFF0C2));
    }

    /// <summary>The top of a full page: way back, name, money.</summary>
    public static void Header(SKCanvas c, string title, params (string Icon, string Amount)[] money)
    {
        Bar(c);
        Back(c, 50, 46);
        c.Write(title, 98, 46, 36, White, SKTextAlign.Left, NavyDeep, 7, below: Rgb(0xFFE9B0));
        float x = 706;
        foreach (var (icon, amount) in money.Reverse()) { x -= 164; Pill(c, x + 16, 46, 142, icon, amount); }
    }

    /// <summary>The header's ground: navy with a waved edge.</summary>
    public static void Bar(SKCanvas c)
    {
        using var bar = Svg("M0 0 H720 V92 Q700 104 680 92 T640 92 T600 92 T560 92 T520 92 T480 92 T440 92 T400 92 T360 92 T320 92 T280 92 T240 92 T200 92 T160 92 T120 92 T80 92 T40 92 T0 92 Z");
        c.Blur(bar.Moved(0, 6), NavyDeep.Alpha(.35f), 5);
        c.Fill(bar, Across(0, 0, 0, 96, Rgb(0x4A69B0), Navy));
        c.Line(bar, Gold, 4);
    }

    // ---- Buttons ----

    public static void Button(SKCanvas c, SKRect r, string text, SKColor tone, State state = State.Normal, string? icon = null, float size = 0)
    {
        if (state == State.Disabled) tone = Rgb(0xB4B9C6);
        float lip = state == State.Pressed ? 2 : 6, radius = MathF.Min(22, r.Height * .32f);
        if (state == State.Pressed) r.Offset(0, 4);
        using var whole = Box(r, radius);
        c.Fill(whole.Moved(0, 4), NavyDeep.Alpha(.22f));
        c.Fill(whole, tone.Dark(.3f));
        using var face = Box(SKRect.Create(r.Left, r.Top, r.Width, r.Height - lip), radius);
        c.Fill(face, Down(r, tone.Light(state == State.Pressed ? .05f : .32f), tone, tone.Dark(.05f)));
        c.Fill(Box(r.Left + 8, r.Top + 5, r.Width - 16, r.Height * .3f, radius * .7f), White.Alpha(state == State.Pressed ? .1f : .3f));
        c.Line(whole, tone.Dark(.58f), 3);
        float y = r.MidY - lip / 2;
        size = size > 0 ? size : MathF.Min(32, r.Height * .44f);
        float width = TextWidth(text, size), shift = icon == null ? 0 : size * .75f;
        if (icon != null)
            Items.Draw(c, icon, r.MidX - width / 2 - (text == "" ? 0 : 6) - (text == "" ? shift - size * .75f : 0), y,
                text == "" ? r.Height * .66f : size * 1.4f);
        c.Write(text, r.MidX + shift, y, size, White, outline: tone.Dark(.6f), width: size * .2f);
    }

    /// <summary>A round knob with a sign drawn in white.</summary>
    static void Knob(SKCanvas c, float x, float y, float r, SKColor tone, string sign)
    {
        c.Fill(Circle(x, y + 4, r), NavyDeep.Alpha(.35f));
        c.Fill(Circle(x, y, r), White);
        c.Solid(Circle(x, y, r - 3.5f), tone, 0);
        c.At(x, y, r / 26, () => { c.Line(Svg(sign), tone.Dark(.5f), 12); c.Line(Svg(sign), White, 6.5f); });
    }

    public static void Back(SKCanvas c, float x, float y) => Knob(c, x, y, 28, Amber, "M4 -9 L-6 0 L4 9");
    public static void Close(SKCanvas c, float x, float y) => Knob(c, x, y, 27, Coral, "M-7 -7 L7 7 M7 -7 L-7 7");
    public static void Plus(SKCanvas c, float x, float y, float r = 15) => Knob(c, x, y, r, Leaf, "M-9 0 H9 M0 -9 V9");
    public static void Minus(SKCanvas c, float x, float y, float r = 15) => Knob(c, x, y, r, Coral, "M-9 0 H9");
    public static void Next(SKCanvas c, float x, float y, bool left = false) =>
        Knob(c, x, y, 24, Sky, left ? "M4 -9 L-6 0 L4 9" : "M-4 -9 L6 0 L-4 9");

    public static void Help(SKCanvas c, float x, float y) => Knob(c, x, y, 24, Violet, "M-6 -5 Q-5 -11 1 -10 Q7 -9 6 -3 Q5 1 0 2 V4 M0 11 V11.1");
    public static void Blank(SKCanvas c, float x, float y) => Knob(c, x, y, 26, Sky, "M0 0");

    /// <summary>A quick entry: picture on a round plate, name below.</summary>
    public static void Entry(SKCanvas c, float x, float y, string icon, string name, int badge = -1, float size = 74, SKColor? plate = null)
    {
        Plate(c, x, y, size, plate);
        Items.Draw(c, icon, x, y - 2, size * .72f);
        c.Write(name, x, y + size * .5f + 3, 20, White, outline: Navy, width: 5);
        if (badge >= 0) Badge(c, x + size * .36f, y - size * .36f, badge);
    }

    public static void Plate(SKCanvas c, float x, float y, float size, SKColor? color = null)
    {
        var t = color ?? Rgb(0xFFF3D6);
        c.Blur(Circle(x, y + 5, size / 2), NavyDeep.Alpha(.4f), 3);
        c.Fill(Circle(x, y, size / 2), White);
        c.Fill(Circle(x, y, size / 2 - 4), Glow(x - size * .15f, y - size * .2f, size * .7f, t, t.Dark(.12f)));
        c.Line(Circle(x, y, size / 2), Navy, 2.5f);
    }

    // ---- Small parts ----

    /// <summary>A red point; with a number above zero it says how many.</summary>
    public static void Badge(SKCanvas c, float x, float y, int count = 0, string? label = null)
    {
        string text = label ?? (count > 99 ? "99+" : count > 0 ? count.ToString() : "");
        float w = count > 0 ? MathF.Max(28, 16 + TextWidth(text, 17)) : 20, h = count > 0 ? 28 : 20;
        using var p = Box(x - w / 2, y - h / 2, w, h, h / 2);
        c.Fill(p, Down(p.Bounds, Rgb(0xFF6B5E), Rgb(0xE02F3C)));
        c.Line(p, White, 2.5f);
        c.Write(text, x, y, 17, White);
    }

    /// <summary>An amount of money with its coin; with a plus where more can be had.</summary>
    public static void Pill(SKCanvas c, float x, float y, float w, string icon, string amount, bool more = true)
    {
        Capsule(c, SKRect.Create(x, y - 17, w, 34));
        Items.Draw(c, icon, x + 12, y, 44);
        if (more) Plus(c, x + w - 14, y, 15);
        c.Write(amount, x + (w + (more ? 4 : 34)) / 2, y, w < 150 ? 19 : 21, White);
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

    public static void Bar(SKCanvas c, SKRect r, float value, SKColor tone, string text = "")
    {
        Track(c, r);
        Filling(c, SKRect.Create(r.Left + 2.5f, r.Top + 2.5f, MathF.Max(r.Height - 5, (r.Width - 5) * value), r.Height - 5), tone);
        if (text != "") c.Write(text, r.MidX, r.MidY, MathF.Min(20, r.Height * .8f), White, outline: NavyDeep, width: 4);
    }

    /// <summary>Fighting power: the sign of the sword and a number that ends at x.</summary>
    public static void Power(SKCanvas c, float x, float y, string amount, float size, SKColor? edge = null)
    {
        c.Write(amount, x, y, size, Rgb(0xFFF3A6), SKTextAlign.Right, edge ?? Rgb(0x8A3A12), size * .2f, below: Amber);
        Items.Draw(c, "sword", x - TextWidth(amount, size) - size * .68f, y, size * 1.35f);
    }

    public static void Stars(SKCanvas c, float x, float y, int count, int of, float size)
    {
        for (int i = 0; i < of; i++)
        {
            using var s = Star(x + (i - (of - 1) / 2f) * size * .92f, y, size * .52f, round: size * .08f);
            c.Line(s, NavyDeep, size * .17f);
            if (i < count) c.Fill(s, Down(s.Bounds, Rgb(0xFFF08A), Rgb(0xFFA51F)));
            else c.Fill(s, Rgb(0x7C86A5));
        }
    }

    public static void Tabs(SKCanvas c, float x, float y, float w, int selected, params string[] names)
    {
        float step = w / names.Length;
        for (int i = 0; i < names.Length; i++)
        {
            bool on = i == selected;
            var r = SKRect.Create(x + i * step + 4, on ? y - 6 : y, step - 8, on ? 64 : 54);
            Tab(c, r, on);
            c.Write(names[i], r.MidX, y + 27 - (on ? 2 : 0), on ? 26 : 23, White, outline: on ? Rgb(0x9A5A14) : Navy, width: 5);
        }
    }

    public static void Tab(SKCanvas c, SKRect r, bool on)
    {
        using var p = Svg(Invariant($"M{r.Left} {r.Bottom} V{r.Top + 18} Q{r.Left} {r.Top} {r.Left + 18} {r.Top} H{r.Right - 18} Q{r.Right} {r.Top} {r.Right} {r.Top + 18} V{r.Bottom} Z"));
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
        if (on) c.Line(Svg(Invariant($"M{x - 8} {y} l6 7 l11 -13")), White, 5.5f);
    }

    public static void Field(SKCanvas c, SKRect r, string text, bool hint = true)
    {
        Well(c, r, 14, White);
        c.Line(Box(r, 14), PaperLine, 2.5f);
        c.Write(text, r.Left + 18, r.MidY, 22, hint ? TextSoft : Palette.Text, SKTextAlign.Left, bold: false);
    }

    /// <summary>A short notice that floats up and fades.</summary>
    public static void Toast(SKCanvas c, float x, float y, string text)
    {
        float w = TextWidth(text, 24) + 80;
        Notice(c, SKRect.Create(x - w / 2, y - 26, w, 52));
        c.Write(text, x, y, 24, Rgb(0xFFE9A8));
    }

    public static void Notice(SKCanvas c, SKRect r) =>
        c.Fill(Box(r, 26), Across(r.Left, 0, r.Right, 0, NavyDeep.Alpha(.2f), NavyDeep.Alpha(.9f), NavyDeep.Alpha(.9f), NavyDeep.Alpha(.2f)));

    /// <summary>A speech or harvest bubble whose tip stands at (x, y).</summary>
    public static void Bubble(SKCanvas c, float x, float y, string icon, float size = 52)
    {
        Pin(c, x, y, size);
        Items.Draw(c, icon, x, y - size * .74f, size * .78f);
    }

    public static void Pin(SKCanvas c, float x, float y, float size)
    {
        float r = size / 2;
        using var p = Svg(Invariant($"M{x} {y} L{x - r * .4f} {y - r * .55f} A{r} {r} 0 1 1 {x + r * .4f} {y - r * .55f} Z"));
        c.Fill(p.Moved(0, 3), NavyDeep.Alpha(.3f));
        c.Fill(p, White);
        c.Line(p, Rgb(0xF2A63B), 2.5f);
    }

    // ---- Items and heroes ----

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
        using var p = Svg(Invariant($"M{r.Left} {r.Bottom} V{r.Top + 24} Q{r.Left} {r.Top} {r.Left + 24} {r.Top} H{r.Right - 24} Q{r.Right} {r.Top} {r.Right} {r.Top + 24} V{r.Bottom} Z"));
        c.Fill(p, Down(r, Rgb(0xFFDB78), Rgb(0xF58A22)));
        c.Rim(p, 0, -4, White.Alpha(.7f));
        c.Line(p, Rgb(0x8A4A12), 3);
    }
}
