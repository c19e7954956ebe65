namespace Yunfan.Art;

/// <summary>Vehicles from the side, facing right, around the origin within 100 x 100. Twelve kinds, and colours for every number.</summary>
public static class Rides
{
    static readonly Action<SKCanvas, SKColor>[] Kinds =
        [Scooter, Bicycle, Compact, Truck, Roadster, Bus, Jeep, Racer, Balloon, Digger, Tram, Rocket];
    static readonly SKColor[] Paints = [Coral, Sky, Amber, Leaf, Violet, Rgb(0x2FB3A8), Rgb(0xF2708F), White];

    public static void Draw(SKCanvas c, int id) =>
        Kinds[(Math.Max(1, id) - 1) % Kinds.Length](c, Paints[(id + id / Kinds.Length * 3) % Paints.Length]);

    static void Wheel(SKCanvas c, float x, float y, float r)
    {
        c.Solid(Circle(x, y, r), Rgb(0x4C5A86), 3);
        c.Fill(Circle(x, y, r * .45f), Rgb(0xC9D6E8));
    }

    static void Window(SKCanvas c, SKPath p)
    {
        c.Fill(p, Down(p.TightBounds, Glass.Light(.5f), Glass));
        c.Line(p, Navy, 2.4f);
    }

    static void Scooter(SKCanvas c, SKColor t)
    {
        c.Tube(22, 24, 12, -28, Steel, 5);
        c.Tube(12, -28, 0, -31, Rgb(0x4C5A86), 5);
        c.Solid(Svg("M-40 18 Q-42 -6 -18 -6 H-6 V8 H12 L16 -12 Q30 -6 27 20 H-40 Z"), t, 3.5f);
        c.Solid(Box(-36, -14, 30, 10, 5), Wood, 3);
        c.Fill(Circle(20, -10, 4.5f), Gold.Light(.4f));
        Wheel(c, -26, 26, 13);
        Wheel(c, 25, 26, 13);
    }

    static void Bicycle(SKCanvas c, SKColor t)
    {
        foreach (var x in new[] { -24f, 25 })
        {
            c.Tube(Circle(x, 16, 19), Rgb(0x4C5A86), 3.4f);
            for (int i = 0; i < 4; i++) c.At(x, 16, 1, () => c.Line(0, -17, 0, 17, White.Alpha(.7f), 1.4f), i * 45);
        }
        c.Tube(Svg("M-24 16 L-8 -12 H18 L0 16 H-24 M0 16 L-12 -20 M25 16 L15 -26 H26"), t, 4.5f);
        c.Solid(Oval(-13, -22, 10, 4), Wood, 2.6f);
        c.Solid(Box(20, -18, 20, 14, 3), Sand, 2.6f);
    }

    static void Compact(SKCanvas c, SKColor t)
    {
        c.Solid(Svg("M-38 22 V2 Q-32 -28 -8 -29 H8 Q26 -28 30 0 Q42 2 42 14 V22 Z"), t, 4);
        Window(c, Svg("M-27 -2 Q-24 -19 -6 -20 V-2 Z"));
        Window(c, Svg("M0 -20 H7 Q18 -19 21 -2 H0 Z"));
        c.Fill(Circle(37, 8, 4), Gold.Light(.5f));
        Wheel(c, -22, 23, 12);
        Wheel(c, 24, 23, 12);
    }

    static void Truck(SKCanvas c, SKColor t)
    {
        c.Solid(Box(-45, -30, 56, 50, 5), Cream, 4);
        c.Line(-45, -6, 11, -6, t, 7);
        c.Solid(Svg("M12 20 V-20 H28 L42 0 V20 Z"), t, 4);
        Window(c, Svg("M18 -13 H26 L35 1 H18 Z"));
        foreach (var x in new[] { -30f, -10, 28 }) Wheel(c, x, 23, 10.5f);
    }

    static void Roadster(SKCanvas c, SKColor t)
    {
        c.Line(Svg("M2 -4 L-8 -22"), Navy, 4);
        c.Fill(Poly(0, 2, -4, -7, -21, 0, -19, 12, -4), Glass.Light(.4f).Alpha(.8f));
        c.Solid(Svg("M-45 18 Q-46 -2 -30 -4 H16 Q42 0 46 12 V20 H-45 Z"), t, 4);
        c.Line(Svg("M-38 8 H38"), White.Alpha(.8f), 4);
        c.Solid(Box(-28, -12, 16, 10, 4), Wood, 3);
        Wheel(c, -27, 21, 12.5f);
        Wheel(c, 27, 21, 12.5f);
    }

    static void Bus(SKCanvas c, SKColor t)
    {
        c.Solid(Box(-46, -32, 92, 54, 10), t, 4);
        for (int i = 0; i < 4; i++) Window(c, Box(-40 + i * 19, -24, 15, 17, 3));
        Window(c, Box(35, -24, 9, 26, 3));
        c.Line(-44, 3, 32, 3, White, 5);
        Wheel(c, -26, 24, 11);
        Wheel(c, 25, 24, 11);
    }

    static void Jeep(SKCanvas c, SKColor t)
    {
        c.Solid(Box(-48, -14, 9, 24, 4), Rgb(0x4C5A86), 3);
        c.Line(Svg("M-34 -6 V-28 H8 L16 -6"), Navy, 4.5f);
        c.Solid(Box(-38, -34, 48, 9, 4), Cream, 3);
        c.Solid(Svg("M-40 18 V-8 H18 L42 -2 V18 Z"), t, 4);
        c.Fill(Circle(36, 5, 4.5f), Gold.Light(.5f));
        Wheel(c, -22, 22, 14.5f);
        Wheel(c, 24, 22, 14.5f);
    }

    static void Racer(SKCanvas c, SKColor t)
    {
        c.Solid(Box(-47, -14, 18, 7, 3), t.Dark(.15f), 3);
        c.Line(-38, -8, -34, 6, Navy, 4);
        c.Solid(Svg("M-42 18 Q-42 2 -20 0 L-6 -10 H6 L14 2 Q38 4 48 18 Z"), t, 4);
        c.Solid(Circle(0, -10, 9), White, 3);
        c.Fill(Box(1, -13, 8, 6, 2), Navy);
        c.Write("7", -18, 9, 15, White);
        Wheel(c, -26, 20, 13);
        Wheel(c, 28, 20, 12);
    }

    static void Balloon(SKCanvas c, SKColor t)
    {
        using var bag = Svg("M-10 16 Q-38 -6 -32 -24 Q-24 -46 0 -46 Q24 -46 32 -24 Q38 -6 10 16 Z");
        c.Solid(bag, t, 4);
        c.Inside(bag, () => { c.Fill(Svg("M-5 18 Q-18 -10 -10 -48 H10 Q18 -10 5 18 Z"), White.Alpha(.85f)); });
        c.Line(bag, t.Ink(), 4);
        foreach (var x in new[] { -8f, 8 }) c.Line(x, 16, x, 28, Navy, 2.4f);
        c.Solid(Box(-11, 27, 22, 17, 4), Wood, 3.5f);
    }

    static void Digger(SKCanvas c, SKColor t)
    {
        c.Tube(Svg("M8 -4 L26 -30 L42 -10"), t.Dark(.1f), 7);
        c.Solid(Svg("M32 -12 H48 Q48 8 34 8 Z"), Steel, 3.5f);
        c.Solid(Box(-38, -10, 50, 24, 5), t, 4);
        c.Solid(Box(-24, -36, 28, 28, 5), t, 4);
        Window(c, Box(-18, -30, 17, 16, 3));
        c.Solid(Box(-42, 14, 62, 22, 11), Rgb(0x4C5A86), 3.5f);
        foreach (var x in new[] { -30f, -11, 8 }) c.Fill(Circle(x, 25, 5.5f), Rgb(0xC9D6E8));
    }

    static void Tram(SKCanvas c, SKColor t)
    {
        c.Line(Svg("M-12 -34 L0 -44 L12 -34"), Navy, 3);
        c.Solid(Svg("M-46 26 V-18 Q-44 -34 -30 -34 H30 Q44 -34 46 -18 V26 Z"), t, 4);
        for (int i = 0; i < 3; i++) Window(c, Box(-36 + i * 26, -24, 20, 20, 3));
        c.Fill(Box(-44, 4, 88, 7), Cream);
        foreach (var x in new[] { -26f, 26 }) Wheel(c, x, 30, 8);
    }

    static void Rocket(SKCanvas c, SKColor t) => c.At(0, 0, 1, () =>
    {
        c.Solid(Svg("M-6 26 Q0 48 6 26 Z"), Gold, 3);
        foreach (var flip in new[] { false, true }) c.At(0, 0, 1, () => c.Solid(Poly(3, 12, 4, 28, 26, 12, 22), Coral, 3.5f), 0, flip);
        c.Solid(Svg("M-14 24 Q-22 -22 0 -46 Q22 -22 14 24 Z"), t, 4);
        c.Solid(Circle(0, -10, 8), Glass, 3);
        c.Line(-13, 12, 13, 12, t.Dark(.25f), 4);
    }, 38);
}
