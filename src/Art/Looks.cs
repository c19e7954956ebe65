namespace Yunfan.Art;

/// <summary>What players choose to be seen as: their city on the world map, and their ship.</summary>
public static class Looks
{
    /// <summary>Cities by number, around their middle, within 260 x 220.</summary>
    public static void City(SKCanvas c, int id)
    {
        if (id % 3 == 0)
            foreach (var (x, y, w) in new[] { (-62f, 66f, 120f), (58, 72, 130), (0, 84, 170) })
                c.At(x, y, 1, () => Nature.Cloud(c, w, 1, id + (int)w));
        (int X, int Y)[] land = [(0, 0), (1, 0), (0, 1), (1, 1)];
        c.At(0, 80, .74f, () =>
        {
            if (id % 3 != 0) Tiles.Island(c, land);
            else
            {
                // In the sky there is no shore: meadow on bare rock
                c.Solid(Poly(10, -124, -60, 0, 4, 124, -60, 60, 20, 0, 52, -60, 20), Stone.Dark(.1f), 3);
                foreach (var (x, y) in land) c.At(64 * (x - y), -32 * (x + y), 1, () => Tiles.Meadow(c, x, y));
            }
            var iso = new Iso(c);
            (int Building, float X, float Y, float Size)[] town = (id % 3) switch
            {
                1 => [(301, 2, 2, .62f), (101, 0, 2, .72f), (205, 2, 0, .5f), (101, 0, 0, .66f)],
                2 => [(305, 2, 2, .6f), (103, 0, 2, .72f), (303, 2, 0, .72f), (308, 0, 0, .5f)],
                _ => [(307, 2, 2, .74f), (115, 0, 2, .8f), (302, 2, 0, .7f), (309, 0, 0, .8f)],
            };
            foreach (var (building, x, y, size) in town)
            {
                var p = iso.At(x + .12f, y + .12f);
                c.At(p.X, p.Y, size * 1.25f, () => Buildings.Draw(c, building));
            }
        });
        if (id % 3 == 0) c.At(-70, 92, 1, () => Nature.Cloud(c, 96, .95f, 3));
    }

    /// <summary>Ships by number, bow to the right.</summary>
    public static void Ship(SKCanvas c, int id)
    {
        if (id % 3 == 1) { Ships.Dinghy(c, Cream, patch: Coral); return; }
        if (id % 3 == 2) { Ships.Cutter(c, Coral); return; }
        c.Line(Oval(0, 34, 66, 12), White.Alpha(.85f), 5);
        c.Solid(Svg("M-64 8 Q-84 -6 -88 -24 Q-70 -22 -62 -8 Q-66 -26 -54 -34 Q-48 -14 -48 4 Z"), Royal, 3.2f);
        using var whale = Svg("M-62 14 Q-50 -18 4 -20 Q60 -20 66 14 Q62 40 4 40 Q-44 40 -62 14 Z");
        c.Solid(whale, Royal, 3.4f);
        c.Inside(whale, () => c.Fill(Svg("M-40 26 Q10 16 70 20 V50 H-40 Z"), Rgb(0xE8F4FF)));
        c.Line(whale, Royal.Ink(), 3.4f);
        c.Fill(Circle(46, 6, 4.5f), NavyDeep);
        c.Fill(Circle(45, 4.5f, 1.6f), White);
        c.Solid(Box(-30, -44, 44, 28, 4), Cream, 3);
        c.Solid(Poly(3, -38, -42, 22, -42, 8, -62, -24, -62), Coral, 3);
        foreach (var x in new[] { -18f, 2 }) c.Solid(Box(x - 6, -36, 12, 11, 3), Glass, 2);
        c.Line(Curve(30, -20, 28, -34, 20, -42), White, 4);
        c.Line(Curve(32, -20, 36, -36, 46, -40), White, 4);
    }

    internal static readonly SKColor Royal = Rgb(0x4C86EA);
}
