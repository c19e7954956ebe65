namespace Yunfan.Art;

/// <summary>The islands of the challenges' hub. The origin of each is the front tip of its land, which is 4 x 4 grids.</summary>
static class ChallengeIslands
{
    static readonly SKColor Terra = Rgb(0xF0744E), Basalt = Rgb(0x6E5A7E), Lava = Rgb(0xFF7A2F);

    public static readonly (string Name, Action<SKCanvas> Paint)[] All =
    [
        ("college", College), ("wreck", Wreck), ("fair", Fair), ("fort", Fort), ("lair", Lair), ("arena", Arena), ("volcano", Volcano),
    ];

    static Iso Land(SKCanvas c, int land)
    {
        Tiles.Island(c, [(0, 0), (1, 0), (0, 1), (1, 1)], land: Tiles.Lands[land % Tiles.Lands.Length]);
        return new(c);
    }

    static void Put(Iso s, float x, float y, float scale, Action<SKCanvas, int> thing)
    {
        var p = s.At(x, y);
        s.C.At(p.X, p.Y, scale, () => thing(s.C, (int)(x * 7 + y * 3)));
    }

    static void Flag(Iso s, float x, float y, float z, SKColor color)
    {
        var p = s.At(x, y, z);
        s.C.Tube(p.X, p.Y, p.X, p.Y - 28, Wood, 2.5f);
        s.C.Solid(Poly(1, p.X + 1, p.Y - 29, p.X + 22, p.Y - 22, p.X + 1, p.Y - 15), color, 1.4f);
    }

    static void College(SKCanvas c)
    {
        var s = Land(c, 0);
        Put(s, .6f, .6f, 1, static (c, _) => Buildings.Draw(c, 111, 2));
        Put(s, .2f, 3.5f, .9f, Nature.Tree);
        Put(s, 3.3f, .2f, .9f, Nature.Bush);
    }

    static void Fair(SKCanvas c)
    {
        var s = Land(c, 0);
        Put(s, .4f, .4f, .86f, static (c, _) => Buildings.Draw(c, 306, 2));
        c.At(-52, -46, 1, () => Items.Draw(c, "dice", 0, 0, 62), turn: -12);
        c.At(-4, -26, 1, () => Items.Draw(c, "dice", 0, 0, 42, Coral), turn: 14);
    }

    static void Wreck(SKCanvas c)
    {
        var s = Land(c, 3);
        Put(s, 3.2f, 3.4f, 1.5f, Nature.Palm);
        Nature.Rock(c, 50, -70, 1.7f);
        // A wreck has no wake.
        c.At(-6, -56, 1.55f, () => c.Inside(Poly(0, -56, -80, 70, -80, 70, 20, 44, 39, -38, 39, -56, 22), () => Ships.Cutter(c, Slate)), turn: -16);
        Nature.Rock(c, -62, -42, 1.2f);
        Items.Draw(c, "chest_open", 30, -38, 48);
        Items.Draw(c, "anchor", -16, -28, 34);
    }

    static void Fort(SKCanvas c)
    {
        var s = Land(c, 0);
        var wall = Stone.Light(.25f);
        Turret(3.3f, 3.3f);
        s.Block(.8f, .8f, 0, 2.5f, 2.5f, .9f, wall);
        s.Block(1.45f, 1.45f, .9f, 1.2f, 1.2f, 1.2f, Cream, Window, Window);
        s.Hip(1.45f, 1.45f, 2.1f, 1.2f, 1.2f, .9f, Terra);
        Flag(s, 2.05f, 2.05f, 2.95f, Gold);
        s.Left(.8f, 1.6f, 0, .9f, .7f, Wood.Dark(.25f));
        Turret(3.3f, .8f);
        Turret(.8f, 3.3f);
        Turret(.8f, .8f);

        void Turret(float x, float y)
        {
            s.Drum(x, y, 0, .42f, 1.25f, wall);
            s.Cone(x, y, 1.25f, .52f, .7f, Sky);
        }

        void Window(float w, float h) => c.Fill(Box(w * .38f, h * .25f, w * .24f, h * .42f, w * .12f), Navy);
    }

    static void Arena(SKCanvas c)
    {
        var s = Land(c, 4);
        foreach (var (z, r) in new[] { (0f, 1.75f), (.85f, 1.66f) })
        {
            s.Drum(2, 2, z, r, .85f, Cream);
            var middle = s.At(2, 2, z);
            for (int i = -3; i <= 3; i++)
            {
                float turn = i * .4f, x = middle.X + MathF.Sin(turn) * r * 45, y = middle.Y + MathF.Cos(turn) * r * 22.5f, half = 8 * MathF.Cos(turn);
                c.Fill(Box(x - half, y - 25, 2 * half, 21, half), Terra.Dark(.35f));
            }
        }
        var top = s.At(2, 2, 1.7f);
        c.Solid(Oval(top.X, top.Y, 64, 31), Terra, 1.4f);
        c.Solid(Oval(top.X, top.Y + 5, 46, 21), Sand, 1.4f);
        Flag(s, .9f, 3.1f, 1.7f, Coral);
        Flag(s, 3.1f, .9f, 1.7f, Sky);
        Items.Draw(c, "trophy", top.X, top.Y - 24, 70);
    }

    static void Lair(SKCanvas c)
    {
        var s = Land(c, 5);
        Put(s, 3.5f, 2.4f, 1.5f, Nature.Pine);
        Put(s, 2.2f, 3.6f, 1.3f, Nature.Pine);
        c.Solid(Poly(12, -92, -50, -74, -128, -30, -182, 26, -172, 70, -126, 92, -52, 0, -28), Mix(Basalt, Violet, .3f), 2.4f);
        using var mouth = Svg("M-42 -40 Q-46 -122 0 -124 Q46 -122 42 -40 Q0 -26 -42 -40 Z");
        c.Fill(mouth, Glow(0, -50, 90, Violet, NavyDeep));
        foreach (int side in new[] { -1, 1 })
        {
            c.Fill(Poly(2, side * 8, -76, side * 28, -88, side * 24, -72), Gold);
            Items.Draw(c, "flame", side * 64, -66, 34, Violet);
        }
        Items.Draw(c, "skull", 0, -146, 50);
        Nature.Rock(c, 44, -30, .8f);
    }

    static void Volcano(SKCanvas c)
    {
        Land(c, 2);
        c.Fill(Circle(0, -170, 96), Glow(0, -170, 96, Lava.Alpha(.6f), Lava.Alpha(0)));
        c.At(0, -120, .95f, () => Monsters.Draw(c, 13));
        using var cone = Poly(8, -100, -58, -50, -138, 0, -126, 50, -138, 100, -58, 0, -22);
        c.Solid(cone, Basalt, 2.4f);
        c.Inside(cone, () => c.Solid(Svg("M-60 -146 H60 L56 -112 Q44 -122 38 -92 Q30 -72 22 -98 Q8 -112 0 -70 Q-10 -50 -18 -84 Q-26 -114 -38 -100 " +
            "Q-50 -92 -58 -116 Z"), Lava, 1.6f));
        Nature.Rock(c, -50, -34, .9f);
        Nature.Rock(c, 66, -44, .7f);
    }

    /// <summary>The water around the islands, with the routes between them. Its middle is the origin.</summary>
    public static void Sea(SKCanvas c, float width, float height)
    {
        Backgrounds.Sea(c, SKRect.Create(-width / 2, -height / 2, width, height), 29);
        (float X, float Y)[] ring = [(0, -390), (240, -200), (240, 200), (0, 400), (-240, 200), (-240, -200)];
        foreach (var (index, stop) in ring.Index())
        {
            Route(stop, ring[(index + 1) % ring.Length]);
            if (index % 3 != 0) Route(stop, (0, 0));
        }
        foreach (var (x, y) in new[] { (-560f, -20f), (570, 10), (-260, 480), (270, -520), (-560, -440), (580, 430) }) Islet(x, y);

        void Route((float X, float Y) from, (float X, float Y) to)
        {
            for (float t = 0; t < 1; t += .06f) c.Fill(Circle(from.X + (to.X - from.X) * t, from.Y + (to.Y - from.Y) * t, 4.5f), White.Alpha(.55f));
        }

        void Islet(float x, float y) => c.At(x, y, .8f, () =>
        {
            Tiles.Island(c, [(0, 0)]);
            c.At(-10, -28, 1.3f, () => Nature.Palm(c, (int)MathF.Abs(x)));
            Nature.Rock(c, 22, -26, .6f);
        });
    }
}
