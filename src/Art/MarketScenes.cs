namespace Yunfan.Art;

/// <summary>The places and machines of the market's draws. All are painted around their middle.</summary>
static class MarketScenes
{
    static readonly SKColor Dusk = Rgb(0x4A3590), Marble = Rgb(0xE4DDF2);

    static SKPath Page => Box(-360, -800, 720, 1600);

    // ---- Places ----

    public static void Night(SKCanvas c, SKColor tone, int stars)
    {
        c.Fill(Page, Glow(0, -60, 900, tone.Light(.18f), tone.Dark(.25f), NavyDeep.Dark(.3f)));
        for (int i = 0; i < stars; i++)
        {
            float x = Chance(11, i) * 720 - 360, y = Chance(12, i) * 1600 - 800;
            if (i % 6 == 0) Fx.Spark(c, x, y, 7 + Chance(13, i) * 7, Cream.Alpha(.8f));
            else c.Fill(Circle(x, y, 1.2f + Chance(13, i) * 1.6f), Cream.Alpha(.3f + Chance(14, i) * .5f));
        }
    }

    /// <summary>A table between two curtains, under the stars.</summary>
    public static void Observatory(SKCanvas c)
    {
        Night(c, Dusk, stars: 130);
        foreach (bool flip in new[] { false, true })
            c.At(0, 0, 1, () =>
            {
                using var curtain = Svg("M-370 -810 H-130 Q-170 -480 -338 -300 Q-316 -60 -326 200 H-370 Z");
                c.Solid(curtain, Rgb(0x8E3A78), 4, .8f);
                c.Inside(curtain, () =>
                {
                    foreach (float x in new[] { -190f, -250, -310 }) c.Line(Curve(x, -810, x - 26, -520, -352, -300), NavyDeep.Alpha(.25f), 8);
                });
                c.Tube(-366, -290, -334, -304, Gold, 10);
            }, flip: flip);
        var cloth = Rgb(0x7A3FA8);
        c.Solid(Box(-420, 170, 840, 700, 0), cloth.Dark(.35f), 0, .3f);
        c.Solid(Oval(0, 190, 460, 120), cloth, 4, .6f);
        c.Line(Oval(0, 186, 420, 100), Gold.Alpha(.7f), 3);
    }

    /// <summary>Pillars on a terrace over the sea, at night.</summary>
    public static void Temple(SKCanvas c)
    {
        Night(c, Rgb(0x27609B), stars: 110);
        c.Blur(Circle(0, -250, 210), Shallow.Alpha(.4f), 50);
        c.Fill(Circle(0, -250, 170), Glow(-40, -290, 240, Cream, Rgb(0xBFEAF2)));
        c.Fill(Box(-360, -60, 720, 100), Across(0, -60, 0, 40, SeaDeep.Light(.2f), SeaDeep.Dark(.3f)));
        var floor = Rgb(0x5F6CA6);
        c.Fill(Box(-360, 30, 720, 770), Across(0, 30, 0, 700, floor.Light(.15f), floor.Dark(.5f)));
        for (float y = 30, high = 36; y < 800; y += high, high *= 1.3f) c.Line(-360, y, 360, y, floor.Dark(.45f).Alpha(.6f), 3);
        for (int i = -5; i <= 5; i++) c.Line(i * 80, 30, i * 260, 800, floor.Dark(.45f).Alpha(.4f), 3);
        foreach (float x in new[] { -312f, 312 })
        {
            c.Solid(Box(x - 36, -810, 72, 870, 4), Marble.Dark(.2f), 3);
            foreach (float groove in new[] { -18f, 0, 18 }) c.Line(x + groove, -810, x + groove, 40, Marble.Dark(.45f).Alpha(.5f), 4);
            c.Solid(Box(x - 50, 44, 100, 34, 8), Marble.Dark(.12f), 3);
        }
    }

    /// <summary>A striped tent with pennants.</summary>
    public static void Fair(SKCanvas c)
    {
        c.Fill(Page, Across(0, -800, 0, 300, Rgb(0xFFD9A0), Cream));
        for (int i = -5; i < 5; i += 2) c.Fill(Poly(0, i * 30, -800, i * 30 + 30, -800, i * 110 + 110, 250, i * 110, 250), Coral.Alpha(.2f));
        c.Fill(Box(-360, 240, 720, 560), Across(0, 240, 0, 700, Wood.Light(.2f), Wood.Dark(.25f)));
        for (float y = 240, high = 40; y < 800; y += high, high *= 1.2f) c.Line(-360, y, 360, y, Wood.Dark(.4f).Alpha(.6f), 3);
        for (int i = 0; i < 10; i++)
        {
            float x = -342 + i * 76, y = -430 - x * x / 1500;
            c.Solid(Poly(4, x - 34, y + x / 22, x + 34, y - x / 22, x, y + 62), Ranks[1 + i % 6], 3);
        }
    }

    // ---- The egg machine ----

    /// <summary>The middle of its glass is 150 above that of the picture.</summary>
    public static void EggMachine(SKCanvas c)
    {
        c.Blur(Oval(14, 360, 220, 18), NavyDeep.Alpha(.35f), 7);
        c.Fill(Circle(0, -150, 200), Glow(0, -150, 200, White.Alpha(.9f), Glass.Light(.45f), Glass));
        c.Solid(Poly(30, -172, 40, 172, 40, 216, 346, -216, 346), Coral, 5);
        c.Solid(Box(-232, 326, 464, 38, 14), Gold, 4);
        foreach (float x in new[] { -112f, 112 }) c.Solid(Circle(x, 146, 58), Cream, 4);
        using var chute = Svg("M-58 322 V262 A58 58 0 0 1 58 262 V322 Z");
        c.Line(chute, Gold.Ink(), 18);
        c.Line(chute, Gold, 11);
        c.Fill(chute, Across(0, 200, 0, 322, NavyDeep, Navy.Light(.15f)));
        c.Solid(Star(0, 112, 28), Gold, 3);
    }

    /// <summary>Lid and collar hold the glass, and lie over it.</summary>
    public static void EggMachineLid(SKCanvas c)
    {
        c.Solid(Circle(0, -9, 20), Gold, 4);
        c.Solid(Svg("M-96 35 Q0 -35 96 35 Q0 11 -96 35 Z").Thick(14), Coral, 4);
    }

    public static void EggMachineCollar(SKCanvas c) => c.Solid(Box(-150, -20, 300, 40, 16), Gold, 4);

    public static void Gloss(SKCanvas c, float radius)
    {
        using var glass = Circle(0, 0, radius);
        c.Rim(glass, radius * .06f, radius * .06f, Sky.Alpha(.25f));
        c.Line(glass, Glass.Ink(), 5);
        c.At(0, 0, radius / 100, () =>
        {
            c.Line(Svg("M-78 -24 A82 82 0 0 1 -30 -76"), White.Alpha(.85f), 8);
            c.Fill(Circle(-12, -81, 4.5f), White.Alpha(.85f));
        });
    }

    public static void Lever(SKCanvas c)
    {
        c.Solid(Circle(0, 0, 42), Steel.Light(.3f), 3);
        c.Solid(Box(-50, -13, 100, 26, 13), Gold, 3.5f);
        c.Solid(Circle(0, 0, 9), Amber, 2.5f);
    }

    public static void Capsule(SKCanvas c, SKColor tone)
    {
        using var ball = Circle(0, 0, 36);
        c.Solid(ball, Cream, 0);
        c.Inside(Box(-40, -40, 80, 42), () => c.Solid(ball, tone, 0));
        c.Line(-35, 2, 35, 2, tone.Ink(), 3);
        c.Line(ball, tone.Ink(), 3);
        c.Line(Svg("M-23 -13 A27 27 0 0 1 -8 -26"), White.Alpha(.85f), 5);
    }

    // ---- The crystal ball ----

    public static void CrystalBall(SKCanvas c)
    {
        using var ball = Circle(0, 0, 130);
        c.Fill(ball, Glow(-20, -20, 160, Rgb(0xF3E6FF), Violet.Light(.3f), Violet.Dark(.3f)));
        c.Inside(ball, () =>
        {
            for (int arm = 0; arm < 3; arm++)
                c.At(0, 0, 1, () => c.Blur(Curve(0, 0, 34, -26, 78, -4, 84, 58, 30, 108).Thick(18), Shallow.Light(.4f).Alpha(.6f), 8), arm * 120);
            Fx.Sparks(c, 0, 0, 90, 9, 5);
        });
        Gloss(c, 130);
    }

    public static void BallStand(SKCanvas c)
    {
        c.Solid(Oval(0, 34, 128, 26), Gold.Dark(.15f), 4);
        c.Solid(Svg("M-92 30 Q-48 8 -60 -20 H60 Q48 8 92 30 Q0 54 -92 30 Z"), Gold, 4);
        c.Solid(Svg("M-104 -58 Q0 -4 104 -58 Q84 -2 0 2 Q-84 -2 -104 -58 Z"), Gold, 4);
        c.Solid(Ngon(0, 20, 15, 4, 3), Shallow, 3);
    }

    public static void RuneRing(SKCanvas c)
    {
        var light = Gold.Light(.4f).Alpha(.75f);
        foreach (var (radius, width) in new[] { (272f, 4f), (236, 2), (176, 2) }) c.Line(Circle(0, 0, radius), light, width);
        foreach (float turn in new[] { 0, PI / 4 }) c.Line(Ngon(0, 0, 236, 4, 0, turn), light.Alpha(.4f), 2);
        for (int i = 0; i < 24; i++)
            c.At(0, 0, 1, () => c.Fill(i % 2 == 0 ? Star(0, -254, 12, 4, .4f, 1) : Circle(0, -254, 4), light), i * 15);
    }

    // ---- The prophet's altar ----

    public static void Altar(SKCanvas c)
    {
        c.Blur(Oval(10, 84, 200, 24), NavyDeep.Alpha(.5f), 6);
        Drum(c, 48, 204, 26, Marble.Dark(.22f));
        Drum(c, -56, 160, 84, Marble);
        for (int element = 1; element <= 5; element++)
        {
            float x = (element - 3) * 58;
            c.Solid(Ngon(x, 34 - x * x / 900, 15, 4, 3), Elements[element], 2.6f);
        }
    }

    static void Drum(SKCanvas c, float top, float radius, float height, SKColor tone)
    {
        c.Solid(Box(-radius, top, 2 * radius, height).Plus(Oval(0, top + height, radius, radius * .2f + 4)), tone.Dark(.15f), 4);
        c.Solid(Oval(0, top, radius, radius * .26f), tone, 4);
    }

    /// <summary>The pool of light on the altar, in the colour of the chosen gem; 0 before one is chosen.</summary>
    public static void AltarTop(SKCanvas c, int element)
    {
        var tone = Elements[element];
        c.Solid(Oval(0, 0, 134, 32), Gold, 3);
        c.Fill(Oval(0, 0, 122, 26), Glow(0, 0, 122, White, tone.Light(.3f), tone));
    }
}
