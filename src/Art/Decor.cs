namespace Yunfan.Art;

/// <summary>Small things that make a city pretty. They stand on a plot of one or more small grids, front tip at the origin.</summary>
public static class Decor
{
    static readonly Action<Iso, SKCanvas>[] Plans =
        [FlowerBed, Lamps, Bench, Pond, Topiary, Statue, Parasol, Tent, Snowman, Totem, Barrels, Arch, Balloons, Well, Rocks, Cart];

    /// <summary>What stands on a plot has the ids from 1 to this.</summary>
    public static int Plots => Plans.Length;

    /// <summary>What grows on free ground has the ids from here on.</summary>
    public const int FirstPlant = 101;
    static readonly Action<SKCanvas, int>[] plants =
        [Nature.Tree, (c, _) => Nature.Tree(c, 9), Nature.Pine, Nature.Palm, Nature.Bush, Nature.Flowers, Nature.Rock, (c, _) => Nature.Lamp(c)];
    public static int Plants => plants.Length;

    /// <summary>A decoration by id, from 1; drawn for one grid and enlarged to its span.</summary>
    public static void Draw(SKCanvas c, int id, int span)
    {
        if (id >= FirstPlant)
        {
            c.At(0, -16 * span, .9f * span, () => plants[(id - FirstPlant) % plants.Length](c, id));
            return;
        }
        var s = new Iso(c, 32 * span);
        s.Shadow(.12f, .12f, .76f, .76f, .25f);
        s.Block(.06f, .06f, 0, .88f, .88f, .05f, (id / Plans.Length + id) % 2 == 0 ? Grass.Light(.1f) : Rgb(0xF1E3C8));
        var p = s.At(.5f, .5f, .05f);
        c.At(p.X, p.Y, span, () => Plans[(id - 1 + Plans.Length) % Plans.Length](new Iso(c), c));
    }

    static void FlowerBed(Iso s, SKCanvas c)
    {
        c.Solid(Oval(0, 0, 22, 11), Stone.Light(.2f), 1.4f);
        c.Fill(Oval(0, -2, 18, 8), Leaf.Dark(.15f));
        for (int i = 0; i < 9; i++)
            c.Fill(Circle(-14 + i * 11 % 29, -4 + i * 7 % 8 - 3, 3.6f), i % 3 == 0 ? Gold : i % 3 == 1 ? Rose : White);
    }

    static readonly SKColor Rose = Rgb(0xF77F9E);

    static void Lamps(Iso s, SKCanvas c)
    {
        foreach (var (x, y) in new[] { (-11f, -5f), (11, 4) }) c.At(x, y, .9f, () => Nature.Lamp(c));
    }

    static void Bench(Iso s, SKCanvas c)
    {
        foreach (var x in new[] { -13f, 13 }) c.Line(x, 6 - x * .5f, x, -4 - x * .5f, NavyDeep, 3);
        c.Solid(Poly(1, -18, 3, 14, -13, 18, -10, -14, 6), Wood, 1.3f);
        c.Solid(Poly(1, -18, -3, 14, -19, 14, -26, -18, -10), Wood.Light(.15f), 1.3f);
        c.At(16, 6, .5f, () => Nature.Bush(c, 3));
    }

    static void Pond(Iso s, SKCanvas c)
    {
        c.Solid(Oval(0, -1, 25, 12.5f), Stone, 1.4f);
        c.Fill(Oval(0, -2, 20, 9.5f), Down(SKRect.Create(-20, -11, 40, 20), Shallow, Palette.Sea));
        c.Fill(Oval(-7, -3, 5, 2.6f), Leaf);
        c.Fill(Circle(-6, -5, 2.4f), Rose);
        c.Line(Svg("M2 0 q4 -3 8 0"), White.Alpha(.8f), 1.5f);
    }

    static void Topiary(Iso s, SKCanvas c)
    {
        c.Solid(Poly(2, -9, -6, 9, -6, 6, 5, -6, 5), Coral.Dark(.1f), 1.3f);
        c.Line(0, -6, 0, -12, Wood.Dark(.2f), 3);
        foreach (var (y, r) in new[] { (-19f, 12f), (-34, 9), (-46, 6) }) c.Solid(Circle(0, y, r), Leaf, 1.6f);
    }

    static void Statue(Iso s, SKCanvas c)
    {
        c.Solid(Poly(2, -11, -8, 11, -8, 13, 5, -13, 5), Stone.Light(.3f), 1.4f);
        c.At(0, -27, .42f, () => Items.Draw(c, "crown", 0, 0, 90, Gold));
        c.Line(0, -8, 0, -15, Gold.Dark(.2f), 5);
    }

    static void Parasol(Iso s, SKCanvas c)
    {
        c.Solid(Oval(0, 2, 11, 5), White, 1.3f);
        c.Line(0, 0, 0, -32, Wood.Dark(.2f), 2.4f);
        c.Solid(Svg("M-26 -26 Q0 -58 26 -26 q-6.5 5 -13 0 q-6.5 5 -13 0 q-6.5 5 -13 0 q-6.5 5 -13 0 Z"), Sky, 1.5f);
        c.Fill(Svg("M-12 -27 Q-8 -42 0 -42 Q8 -42 12 -27 q-6 4 -12 0 q-6 4 -12 0 Z"), White.Alpha(.85f));
    }

    static void Tent(Iso s, SKCanvas c)
    {
        c.Solid(Poly(2, 0, -36, 24, 0, 0, 10, -24, 0), Amber, 1.5f);
        c.Fill(Poly(0, 0, -35, 0, 9, -23, 0), Amber.Light(.35f));
        c.Fill(Poly(0, 0, -26, 7, 7, 0, 10, -7, 6), Wood.Dark(.45f));
        c.Line(0, -36, 0, -43, NavyDeep, 2);
        c.Fill(Poly(0, 0, -43, 9, -40, 0, -37), Coral);
    }

    static void Snowman(Iso s, SKCanvas c)
    {
        foreach (var (y, r) in new[] { (-6f, 12f), (-22, 9) }) c.Solid(Circle(0, y, r), White, 1.5f);
        c.Line(-5, -15, 7, -13, Coral, 4);
        foreach (var x in new[] { -3f, 3 }) c.Fill(Circle(x, -24, 1.3f), NavyDeep);
        c.Fill(Poly(0, 0, -22, 9, -20, 0, -19), Amber);
        c.Solid(Box(-8, -38, 16, 9, 2), Navy, 1.2f);
        c.Line(-11, -29, 11, -29, Navy, 3);
    }

    static void Totem(Iso s, SKCanvas c)
    {
        SKColor[] tones = [Coral, Gold, Leaf.Dark(.1f)];
        for (int i = 0; i < 3; i++)
        {
            float y = 2 - i * 15;
            c.Solid(Box(-10, y - 15, 20, 15, 3), tones[i], 1.4f);
            foreach (var x in new[] { -4f, 4 }) c.Fill(Circle(x, y - 10, 2), White);
            c.Line(-4, y - 4, 4, y - 4, NavyDeep, 2);
        }
        c.Solid(Poly(2, -22, -48, 0, -40, 22, -48, 9, -34, -9, -34), Sky, 1.4f);
    }

    static void Barrels(Iso s, SKCanvas c)
    {
        foreach (var (x, y) in new[] { (-10f, -6f), (10, -6), (0, 2) }) Items.Draw(c, x > 5 ? "crate" : "barrel", x, y - 8, 24);
    }

    static void Arch(Iso s, SKCanvas c)
    {
        c.Line(Svg("M-18 6 V-18 A18 18 0 0 1 18 -18 V-10"), Leaf.Ink(), 10);
        c.Line(Svg("M-18 6 V-18 A18 18 0 0 1 18 -18 V-10"), Leaf, 7);
        foreach (var (x, y) in new[] { (-18f, -2f), (-17, -20), (-8, -34), (6, -35), (17, -24), (18, -12) })
            c.Fill(Circle(x, y, 3.4f), y % 3 == 0 ? White : Rose);
    }

    static void Balloons(Iso s, SKCanvas c) => Items.Draw(c, "balloon", 0, -26, 56);

    static void Well(Iso s, SKCanvas c)
    {
        c.Solid(Svg("M-14 -12 V0 Q0 8 14 0 V-12 Z"), Stone, 1.4f);
        c.Solid(Oval(0, -12, 14, 6), Palette.Sea, 1.4f);
        foreach (var x in new[] { -12f, 12 }) c.Line(x, -12, x, -32, Wood.Dark(.2f), 2.6f);
        c.Solid(Poly(2, 0, -46, 20, -30, -20, -30), Coral, 1.5f);
    }

    static void Rocks(Iso s, SKCanvas c)
    {
        c.At(-5, -2, .8f, () => Nature.Rock(c, 2));
        c.At(10, 3, .6f, () => Nature.Flowers(c, 4));
    }

    static void Cart(Iso s, SKCanvas c)
    {
        c.Solid(Poly(2, -20, -14, 20, -14, 16, 0, -16, 0), Wood, 1.4f);
        foreach (var (x, k) in new[] { (-12f, Coral), (-4, Gold), (4, Leaf), (12, Rose) }) c.Solid(Circle(x, -16, 5.5f), k, 1.2f);
        foreach (var x in new[] { -11f, 11 }) { c.Solid(Circle(x, 2, 6), Wood.Dark(.25f), 1.2f); c.Fill(Circle(x, 2, 2), Gold); }
    }
}
