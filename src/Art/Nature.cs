namespace Yunfan.Art;

/// <summary>Plants, clouds and small street things. Each stands with its foot at the origin.</summary>
public static class Nature
{
    static readonly SKColor[] Greens = [Rgb(0x63B84A), Rgb(0x4CA65A), Rgb(0x86C244), Rgb(0x3F9E78)];
    static readonly SKColor[] Blooms = [Rgb(0xFF8FB4), Rgb(0xFFD24D), Rgb(0xFFFFFF), Rgb(0xFF7D5C), Rgb(0xB78CFF)];

    public static void Foot(SKCanvas c, float r) => c.Blur(Oval(r * .35f, 0, r, r * .42f), NavyDeep.Alpha(.28f), 2.5f);

    public static void Tree(SKCanvas c, int seed)
    {
        var green = Greens.Pick(seed);
        Foot(c, 13);
        c.Solid(Svg("M-3.5 -2 L-2.5 -20 L2.5 -20 L4 -2 Q0 1 -3.5 -2 Z"), Wood.Dark(.1f), 1.4f);
        float s = .85f + Chance(seed, 3) * .3f;
        c.At(0, -27, s, () =>
        {
            using var crown = Soft(-15, 7, -17, -4, -11, -14, 0, -19, 11, -14, 17, -4, 15, 7, 7, 12, -7, 12);
            c.Solid(crown, green, 1.6f);
            c.Inside(crown, () =>
            {
                c.Fill(Circle(-5, -7, 9), green.Light(.3f).Alpha(.75f));
                c.Fill(Circle(-7, -10, 4.5f), green.Light(.6f).Alpha(.7f));
                c.Fill(Circle(9, 7, 7), green.Dark(.25f).Alpha(.6f));
            });
        });
    }

    public static void Pine(SKCanvas c, int seed)
    {
        var green = Rgb(0x3C9A66).Light(Chance(seed) * .12f);
        Foot(c, 11);
        c.Solid(Box(-2.5f, -9, 5, 9, 1), Wood.Dark(.15f), 1.3f);
        for (int i = 0; i < 3; i++)
        {
            float y = -6 - i * 9, w = 14 - i * 3.2f;
            c.Solid(Poly(3, -w, y, w, y, 0, y - 18), green.Light(i * .08f), 1.5f);
        }
    }

    public static void Palm(SKCanvas c, int seed)
    {
        Foot(c, 11);
        c.Solid(Svg("M-3 0 Q-1 -18 5 -34 L9 -33 Q5 -16 4 0 Z"), Wood.Light(.1f), 1.4f);
        for (int i = 0; i < 3; i++) c.Line(-1.5f + i * 1.6f, -8 - i * 8, 3.5f + i * 1.6f, -9 - i * 8, Wood.Dark(.3f), 1.2f);
        foreach (var turn in new[] { -172f, -8, -140, -40, -90 })
            c.At(7, -34, 1, () => c.Solid(Svg("M0 -1 Q10 -10 23 2 Q10 -1 0 3 Z"), Rgb(0x55B85A).Light((turn + 172) / 900), 1.2f),
                turn + Chance(seed, 1) * 10, false);
        c.Solid(Circle(5, -31, 2.6f), Rgb(0xB06B3C), 1);
        c.Solid(Circle(10, -30, 2.6f), Rgb(0xB06B3C), 1);
    }

    public static void Bush(SKCanvas c, int seed)
    {
        var green = Greens.Pick(seed, 1);
        Foot(c, 10);
        using var p = Soft(-11, 0, -11, -7, -4, -12, 3, -10, 10, -8, 12, -1, 0, 2);
        c.Solid(p, green, 1.4f);
        for (int i = 0; i < 4; i++) c.Fill(Circle(-7 + i * 5, -3 - Chance(seed, i + 5) * 6, 1.7f), Blooms.Pick(seed, 7));
    }

    public static void Rock(SKCanvas c, int seed)
    {
        Foot(c, 10);
        c.Solid(Poly(3, -11, 0, -8, -10, 1, -13 - Chance(seed) * 4, 9, -7, 12, 0), Stone.Dark(.05f), 1.5f);
        c.Fill(Poly(1, -7, -8, 0, -12, 2, -7, -4, -4), White.Alpha(.4f));
    }

    public static void Rock(SKCanvas c, float x, float y, float scale = 1) => c.At(x, y, scale, () =>
    {
        c.Line(Oval(2, 0, 17, 6), White.Alpha(.75f), 3);
        Rock(c, (int)x);
    });

    public static void Flowers(SKCanvas c, int seed)
    {
        for (int i = 0; i < 5; i++)
        {
            float x = Chance(seed, i) * 24 - 12, y = Chance(seed, i + 9) * 12 - 6;
            c.Line(x, y, x, y - 3, GrassDeep, 1.3f);
            c.Fill(Circle(x, y - 4, 2.2f), Blooms.Pick(seed, i % 2));
            c.Fill(Circle(x, y - 4, .8f), Gold.Dark(.1f));
        }
    }

    public static void Lamp(SKCanvas c)
    {
        Foot(c, 5);
        c.Line(0, 0, 0, -26, Navy, 2.4f);
        c.Fill(Circle(0, -28, 13), Glow(0, -28, 13, Rgb(0xFFE9A0).Alpha(.8f), Rgb(0xFFE9A0).Alpha(0)));
        c.Solid(Circle(0, -28, 4), Rgb(0xFFE9A0), 1.2f);
    }

    public static void Cloud(SKCanvas c, float w, float alpha = 1, int seed = 0)
    {
        var p = Oval(0, 0, w * .44f, w * .085f);
        for (int i = 0; i < 6; i++)
            p = p.Plus(Oval(w * (-.33f + i * .132f), -w * (.045f + (i is 2 or 3 ? .09f : i is 1 or 4 ? .05f : 0)),
                w * (.11f + Chance(seed, i) * .05f), w * (.095f + Chance(seed, i + 9) * .05f)));
        c.Fill(p, Down(p.Bounds, White.Alpha(alpha), White.Alpha(alpha), Rgb(0xC4E4F6).Alpha(alpha)));
        c.Rim(p, w * .012f, w * .02f, Rgb(0x9CCBEA).Alpha(.45f * alpha));
    }

    /// <summary>A gull that flies to the right, around its middle; its wings are up at 1 and down at -1.</summary>
    public static void Gull(SKCanvas c, float wings)
    {
        foreach (var (flip, up) in new[] { (false, -wings), (true, -.7f * wings) })
            c.At(0, 0, 1, () => c.Solid(Svg($"M8 -4 Q40 {44 * up} 96 {34 * up} Q78 {18 * up} 60 {14 * up} Q44 4 10 10 Z"), White, 3),
                0, flip);
        c.Solid(Soft(-34, 2, -14, -14, 16, -14, 30, 0, 12, 14, -18, 14), White, 3);
        c.Solid(Circle(34, -12, 15), White, 3);
        c.Solid(Poly(2, 46, -14, 64, -8, 46, -4), Amber, 2.6f);
        c.Fill(Circle(38, -15, 3), NavyDeep);
    }

    /// <summary>A car that drives down to the left, or away up to the right; flip it for the other street.</summary>
    public static void Car(SKCanvas c, SKColor color, bool away = false)
    {
        var iso = new Iso(c, 13);
        iso.Shadow(0, 0, 1.7f, .85f, .3f);
        foreach (var x in new[] { .3f, 1.3f }) c.Fill(Oval(iso.At(x, 0, .12f).X, iso.At(x, 0, .12f).Y, 2.6f, 3.2f), NavyDeep);
        iso.Block(0, 0, .12f, 1.7f, .85f, .38f, color, (w, h) =>
        {
            foreach (float x in new[] { 6, w - 6 }) c.Fill(Circle(x, h * .5f, 3), away ? Coral.Dark(.1f) : Gold.Light(.5f));
        });
        iso.Block(.42f, .08f, .5f, .95f, .68f, .34f, color.Light(.1f), (w, h) => c.Fill(Box(3, 3, w - 6, h - 4, 2), Glass.Light(.3f)),
            (w, h) => c.Fill(Box(3, 3, w - 6, h - 5, 2), Glass.Dark(.1f)));
    }
}
