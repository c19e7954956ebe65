namespace Yunfan.Art;

public enum State { Normal, Pressed, Disabled }

/// <summary>The interface's parts. All measures are design pixels of the 720 x 1280 page.</summary>
public static partial class Ui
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
        c.Fill(p, Navy.Dark(.25f).Alpha(.88f));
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

    /// <summary>The folded ribbon for a pop-up's name, over the panel's upper edge.</summary>
    public static void Ribbon(SKCanvas c, float x, float y, float w, SKColor? color = null)
    {
        var t = color ?? Coral;
        foreach (var flip in new[] { false, true })
            c.At(x, y, 1, () => c.Solid(Poly(2, w / 2 - 26, -18, w / 2 + 26, -18, w / 2 + 12, 8, w / 2 + 26, 34, w / 2 - 26, 34), t.Dark(.25f), 4), 0,
                flip);
        using var band = Svg($"M{x - w / 2} {y - 30} Q{x} {y - 38} {x + w / 2} {y - 30} V{y + 26} Q{x} {y + 18} {x - w / 2} {y + 26} Z");
        c.Solid(band, t, 4);
        c.Line(Svg($"M{x - w / 2 + 8} {y - 22} Q{x} {y - 30} {x + w / 2 - 8} {y - 22} M{x - w / 2 + 8} {y + 17} Q{x} {y + 9} {x + w / 2 - 8} " +
            $"{y + 17}"), Gold, 2.5f);
    }

    /// <summary>The header's ground: navy with a waved edge.</summary>
    public static void Bar(SKCanvas c)
    {
        using var bar = Svg(
            "M-8 -8 H728 V92 H720 Q700 104 680 92 T640 92 T600 92 T560 92 T520 92 T480 92 T440 92 T400 92 T360 92 T320 92 T280 92 T240 92 " +
            "T200 92 T160 92 T120 92 T80 92 T40 92 T0 92 H-8 Z");
        c.Blur(bar.Moved(0, 6), NavyDeep.Alpha(.35f), 5);
        c.Fill(bar, Across(0, 0, 0, 96, Rgb(0x4A69B0), Navy));
        c.Line(bar, Gold, 4);
    }

    // ---- Buttons ----

    public static void Button(SKCanvas c, SKRect r, SKColor tone, State state = State.Normal)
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

    public static void Plate(SKCanvas c, float x, float y, float size, SKColor? color = null)
    {
        var t = color ?? Rgb(0xFFF3D6);
        c.Blur(Circle(x, y + 5, size / 2), NavyDeep.Alpha(.4f), 3);
        c.Fill(Circle(x, y, size / 2), White);
        c.Fill(Circle(x, y, size / 2 - 4), Glow(x - size * .15f, y - size * .2f, size * .7f, t, t.Dark(.12f)));
        c.Line(Circle(x, y, size / 2), Navy, 2.5f);
    }
}
