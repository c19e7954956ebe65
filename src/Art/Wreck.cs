namespace Yunfan.Art;

/// <summary>The maze: the deep around a sunken ship, the rafts of its planks, and who is met on them. Those stand at the origin.</summary>
static class Wreck
{
    static readonly SKColor[] Waters = [Rgb(0x1C93B8), Rgb(0x4B5CB8), Rgb(0x8A4796)];

    /// <summary>Light from above, the ship far off, and the sea bed with what grows there.</summary>
    public static void Deep(SKCanvas c, float w, float h, int chapter, bool hasShip = true)
    {
        var water = Waters[chapter % Waters.Length];
        var all = SKRect.Create(0, 0, w, h);
        c.Fill(Box(all, 0), Down(all, water.Light(.25f), water.Dark(.25f), water.Dark(.6f)));
        for (int i = 0; i < 6; i++)
        {
            float x = w * (i * .2f - .1f) + Chance(chapter, i) * 50, wide = 30 + Chance(chapter, i + 9) * 50;
            c.Fill(Poly(0, x, 0, x + wide, 0, x + wide * 2.4f + h * .2f, h * .8f, x + h * .2f, h * .8f),
                Across(0, 0, 0, h * .8f, Foam.Alpha(.16f), Foam.Alpha(0)));
        }
        if (hasShip) c.At(w * .5f, h * (h > w ? .42f : .8f), w / (h > w ? 560 : 720), () => Hull(c, water.Dark(.5f).Alpha(.55f)), -9);
        for (int i = 0; i < 9; i++)
            c.At(w * Chance(chapter + 5, i), h * (.08f + .6f * Chance(chapter + 6, i)), .6f + Chance(3, i) * .6f,
                () => c.Fill(Svg("M-14 0 Q0 -10 12 0 L20 -7 V7 L12 0 Q0 10 -14 0 Z"), Foam.Alpha(.2f)), 0, i % 3 == 0);

        float bed = Min(h * .22f, 130);
        c.Fill(Svg($"M0 {h - bed} Q{w * .25f} {h - bed * 1.3f} {w * .55f} {h - bed * .85f} T{w} {h - bed * 1.1f} V{h} H0 Z"),
            Mix(Sand, water.Dark(.5f), .72f));
        for (int i = 0; i < 8; i++)
        {
            float x = i < 4 ? 6 + i * 22 : w - 6 - (i - 4) * 22, high = bed * (2.8f - i % 4 * .5f);
            var kelp = Mix(Leaf, water.Dark(.45f), .55f + i % 2 * .15f);
            c.Line(Curve(x, h, x + 12, h - high * .35f, x - 10, h - high * .7f, x + 8, h - high), kelp, 11);
        }

        // Dim, askew and out of line: upright and bright, they pass for buttons.
        using var murk = new SKPaint { Color = White.Alpha(.5f) };
        c.SaveLayer(murk);
        foreach (var (thing, x, rise, turn) in new[] { ("coral", .17f, .95f, 0), ("starfish", .29f, .28f, 24), ("anchor", .43f, .7f, -38) })
            c.At(w * x, h - bed * rise, 1, () => Items.Draw(c, thing, 0, 0, bed * .44f), turn);
        c.Restore();
    }

    static void Hull(SKCanvas c, SKColor shade)
    {
        using var ship = Svg("M-270 -130 H-170 V-90 H150 L180 -130 H280 Q250 30 150 50 H-190 Q-260 20 -270 -130 Z")
            .Plus(Box(-70, -380, 16, 300, 4)).Plus(Box(80, -290, 14, 210, 4)).Plus(Box(-160, -330, 196, 10, 4))
            .Plus(Poly(2, -150, -320, 26, -320, 14, -220, -20, -250, -50, -190, -90, -240, -136, -200));
        var holed = ship;
        for (int i = 0; i < 5; i++) holed = holed.Minus(Circle(-150 + i * 72, -36, 15));
        c.Fill(holed, shade);
    }

    // ---- Rafts ----

    public static SKPath Deck => Poly(9, 0, -46, 66, -23, 66, 23, 0, 46, -66, 23, -66, -23);
    public static SKPath RaftOutline => Poly(9, 0, -46, 66, -23, 66, 39, 0, 62, -66, 39, -66, -23);

    public static void Raft(SKCanvas c, SKColor wood)
    {
        c.Solid(RaftOutline, wood.Dark(.38f), 3);
        using var deck = Deck;
        c.Solid(deck, wood, 2.4f, .6f);
        c.Inside(deck, () =>
        {
            for (int i = -2; i < 3; i++)
            {
                c.Line(-80, i * 19 - 18, 80, i * 19 + 38, wood.Dark(.3f).Alpha(.55f), 1.8f);
                c.Fill(Circle(i * 21, i * -11, 1.8f), wood.Dark(.45f));
            }
        });
    }

    /// <summary>Eyes in the dark, where a fight waits that is not yet in sight.</summary>
    public static void Lurking(SKCanvas c)
    {
        c.Blur(Oval(0, 4, 32, 19), NavyDeep.Alpha(.9f), 4);
        foreach (bool left in new[] { false, true }) c.At(0, 0, 1, () => c.Fill(Svg("M5 7 L22 -4 Q24 12 5 7 Z"), Gold), 0, left);
    }

    // ---- Who is met ----

    /// <summary>The rank of those who wait: one to three skulls for ordinary foes, elite ones and bosses, and a crowned one for overlords.</summary>
    public static void Foe(SKCanvas c, int grade)
    {
        (string Sign, int X, int Y, int Size)[] signs = grade switch
        {
            1 => [("skull", 0, -34, 66)],
            2 => [("skull", -28, -34, 60), ("skull", 28, -34, 60)],
            3 => [("skull", 0, -80, 60), ("skull", -30, -32, 60), ("skull", 30, -32, 60)],
            _ => [("skull", 0, -38, 80), ("crown", 0, -88, 58)],
        };
        foreach (var (sign, x, y, size) in signs) Items.Draw(c, sign, x, y, size);
    }

    public static void Camp(SKCanvas c)
    {
        c.Tube(0, -70, 0, -104, Wood, 3);
        c.Solid(Poly(2, 2, -104, 28, -96, 2, -87), Gold, 2);
        using var tent = Poly(5, 0, -82, 54, 4, -54, 4);
        c.Solid(tent, Cream, 3);
        c.Inside(tent, () => { foreach (int x in new[] { -54, -12, 30 }) c.Fill(Poly(0, 0, -84, x, 6, x + 24, 6), Coral); });
        c.Line(tent, Coral.Ink(), 3);
        c.Solid(Poly(3, 0, -42, 19, 4, -19, 4), NavyDeep, 2);
        Items.Draw(c, "shield", -40, -10, 40);
        Items.Draw(c, "spear", 44, -18, 52);
    }

    public static void Doctor(SKCanvas c)
    {
        c.At(-22, 0, .56f, () => Heroes.Figure(c, Heroes.ById(20)));
        c.Solid(Box(2, -30, 54, 36, 10), Wood, 2.6f);
        c.Line(4, -8, 54, -8, Steel.Dark(.2f), 3);
        c.Solid(Oval(29, -30, 27, 10), Shallow, 2.6f);
        foreach (int x in new[] { 20, 38 }) c.Line(Curve(x, -40, x - 4, -49, x + 4, -58, x, -68), White.Alpha(.8f), 4);
    }

    public static void Spring(SKCanvas c)
    {
        c.Solid(Oval(0, -4, 50, 20), Stone.Dark(.15f), 3);
        c.Solid(Oval(0, -14, 50, 19), Stone.Light(.3f), 3);
        c.Fill(Oval(0, -14, 40, 13), Shallow);
        c.Solid(Box(-7, -50, 14, 38, 4), Stone.Light(.2f), 2.4f);
        foreach (bool left in new[] { false, true }) c.At(0, 0, 1, () => c.Line(Curve(14, -52, 28, -44, 32, -16), Foam, 4), 0, left);
        c.Solid(Oval(0, -52, 22, 8), Stone.Light(.3f), 2.4f);
        c.Fill(Circle(0, -80, 34), Glow(0, -80, 34, White.Alpha(.8f), White.Alpha(0)));
        Items.Draw(c, "heart", 0, -80, 42);
    }

    public static void Merchant(SKCanvas c)
    {
        c.At(4, -6, .56f, () => Heroes.Figure(c, Heroes.ById(11)));
        Items.Draw(c, "crate", -38, -12, 46);
        Items.Draw(c, "potion", -38, -44, 30);
        Items.Draw(c, "bag_coins", 40, -12, 46);
    }

    /// <summary>An arch of stone around the whirl that leads on.</summary>
    public static void Gate(SKCanvas c)
    {
        using var arch = Svg("M-76 70 V-6 A76 76 0 0 1 76 -6 V70 H50 V-4 A50 50 0 0 0 -50 -4 V70 Z");
        c.Solid(Box(-82, 58, 164, 28, 10), Stone.Dark(.25f), 3);
        c.Solid(arch, Stone, 3.2f);
        c.Inside(arch, () =>
            { for (int turn = -120; turn <= 120; turn += 30) c.At(0, -4, 1, () => c.Line(0, -40, 0, -100, Stone.Dark(.35f), 2), turn); });
        Items.Draw(c, "helm", 0, -68, 46);
    }
}
