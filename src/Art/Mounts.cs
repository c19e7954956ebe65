namespace Yunfan.Art;

/// <summary>The heroes' mounts from the side, facing right, around the origin within 200 x 144. They stand on y = 60.</summary>
public static class Mounts
{
    static readonly Action<SKCanvas>[] Kinds =
        [Duck, BreadVan, Cabriolet, LighthouseRacer, GalaxyCruiser, CoconutMoped, MelonPickup, HermitCrab, Whale, DragonBoat];
    static readonly SKColor Rubber = Rgb(0x4C5A86), Chrome = Rgb(0xC9D6E8);

    public static int Count => Kinds.Length;

    public static void Draw(SKCanvas c, int id)
    {
        c.Blur(Oval(2, 61, 80, 6), NavyDeep.Alpha(.3f), 2.5f);
        Kinds[(Math.Max(1, id) - 1) % Kinds.Length](c);
    }

    static void Wheel(SKCanvas c, float x, float r, SKColor hub)
    {
        c.Solid(Circle(x, 60 - r, r), Rubber, 3);
        c.Solid(Circle(x, 60 - r, r * .56f), hub, 2);
        c.Fill(Circle(x, 60 - r, r * .18f), hub.Ink());
    }

    static void Window(SKCanvas c, SKPath pane)
    {
        var box = pane.TightBounds;
        c.Fill(pane, Down(box, Glass.Light(.6f), Glass));
        c.Inside(pane, () => c.Line(box.Left + 4, box.Bottom, box.MidX + 2, box.Top, White.Alpha(.6f), 4));
        c.Line(pane, Navy, 2.4f);
    }

    static void Lamp(SKCanvas c, float x, float y) => c.Solid(Oval(x, y, 5, 6.5f), Gold.Light(.55f), 2);

    static void Eye(SKCanvas c, float x, float y, float r)
    {
        c.Fill(Oval(x, y, r * .85f, r), NavyDeep);
        c.Fill(Circle(x - r * .25f, y - r * .35f, r * .35f), White);
    }

    static void Duck(SKCanvas c)
    {
        var yellow = Rgb(0xFFD93B);
        c.Solid(Box(-40, -26, 16, 34, 6), Coral, 2.6f);
        c.Tube(Svg("M8 2 L0 -14 M-6 -10 L6 -19"), Rubber, 3.5f);
        c.Solid(Svg("M-80 -22 Q-62 -2 -44 -4 Q-10 8 24 -6 Q64 -6 64 22 Q62 48 24 48 H-34 Q-80 44 -80 -22 Z"), yellow, 3.4f);
        c.Solid(Svg("M60 -38 Q78 -42 88 -34 Q84 -20 60 -22 Z"), Amber.Dark(.05f), 2.8f);
        c.Solid(Circle(40, -34, 28), yellow, 3.4f);
        c.Tube(Svg("M36 -61 q-2 -7 -9 -7"), yellow, 3.5f);
        Eye(c, 50, -41, 5.5f);
        c.Fill(Oval(42, -26, 7, 4.5f), Coral.Alpha(.45f));
        c.Solid(Svg("M-42 12 Q-14 8 10 14 Q6 34 -16 32 Q-36 30 -42 12 Z"), yellow.Dark(.08f), 2.4f);
        Lamp(c, 57, 17);
        Wheel(c, -40, 15, Sky);
        Wheel(c, 34, 15, Sky);
    }

    static void CoconutMoped(SKCanvas c)
    {
        c.Tube(Svg("M-48 0 L-60 -50 L-74 -56"), Rgb(0xF2708F), 4.5f);
        c.At(-28, -42, 1, () =>
        {
            c.Tube(0, 0, 0, 40, Sand, 2.6f);
            c.Solid(Svg("M-28 2 Q0 -34 28 2 Q19 -4 10 2 Q0 -4 -10 2 Q-19 -4 -28 2 Z"), Leaf, 2.6f);
        }, 10);
        Wheel(c, -42, 17, Cream);
        Wheel(c, 56, 17, Cream);
        c.Tube(Svg("M56 43 L40 -34 L22 -38 M-10 38 H30 Q44 34 47 6"), Chrome, 5.5f);
        c.Solid(Svg("M36 36 Q44 16 74 28 Q56 24 36 36 Z"), Leaf, 2.6f);
        using var shell = Svg("M-68 -4 H16 Q16 42 -26 42 Q-68 42 -68 -4 Z");
        c.Solid(shell, Rgb(0x9A6238), 3.4f);
        for (int i = 0; i < 6; i++) c.Line(Svg($"M{-56 + i * 12} {10 + i % 2 * 9} q1 7 5 11"), Rgb(0x6E4022), 2);
        c.Solid(Oval(-26, -4, 42, 9), White, 2.8f);
        c.Fill(Oval(-26, -4, 32, 4.5f), Glass.Light(.5f));
        c.Solid(Circle(50, -22, 9), Leaf, 2.4f);
        Lamp(c, 56, -22);
    }

    static void BreadVan(SKCanvas c)
    {
        var crust = Rgb(0xE09A4A);
        for (int i = 0; i < 3; i++) c.Line(Svg($"M{-36 + i * 26} -52 q-7 -5 0 -9 q6 -4 0 -8"), White.Alpha(.85f), 3);
        using var loaf = Svg("M-82 44 V-8 Q-90 -44 -46 -46 H34 Q80 -44 84 6 V44 Z");
        c.Solid(loaf, Rgb(0xF8DFA8), 3.4f);
        c.Inside(loaf, () => c.Solid(Svg("M-95 -60 H95 V-14 Q70 -30 44 -18 Q20 -26 0 -16 Q-24 -26 -46 -16 Q-70 -24 -95 -10 Z"), crust, 2.4f));
        for (int i = 0; i < 4; i++) c.At(-52 + i * 28, -34, 1, () => c.Fill(Oval(0, 0, 11, 3.5f), Cream), -35);
        c.Line(loaf, crust.Ink(), 3.4f);
        Window(c, Svg("M40 -12 H68 Q75 -4 75 8 H40 Z"));
        Window(c, Box(-64, -6, 84, 24, 5));
        for (int i = 0; i < 7; i++) c.Solid(Svg($"M{-70 + i * 14} -12 h14 v8 q-7 9 -14 0 Z"), i % 2 == 0 ? Coral : White, 1.6f);
        c.Solid(Box(-86, 36, 174, 10, 5), crust, 2.6f);
        Lamp(c, 81, 19);
        Wheel(c, -48, 16, Cream);
        Wheel(c, 50, 16, Cream);
    }

    static void MelonPickup(SKCanvas c)
    {
        void Slice(float x, float turn) => c.At(x, 4, 1, () =>
        {
            c.Solid(Poly(3, 0, -50, 24, 0, -24, 0), Coral, 2.6f);
            foreach (var (sx, sy) in new[] { (0, -30), (-7, -16), (7, -16) }) c.Fill(Oval(sx, sy, 1.8f, 3), NavyDeep);
        }, turn);
        Slice(-58, -14);
        Slice(-24, 8);
        using var body = Svg("M-86 44 V-4 H2 V-20 Q4 -46 32 -46 Q60 -44 66 -4 Q86 0 86 22 V44 Z");
        c.Solid(body, Leaf, 3.4f);
        c.Inside(body, () => { for (int x = -74; x < 90; x += 22) c.Line(Svg($"M{x} -50 q8 12 0 24 t0 24 t0 24 t0 24"), Rgb(0x2E8A43), 7); });
        c.Line(body, Leaf.Ink(), 3.4f);
        c.Tube(Svg("M32 -46 q-2 -14 10 -14 q8 2 2 8"), GrassDeep, 3.5f);
        c.Solid(Box(-89, -8, 92, 9, 4), Cream, 2.4f);
        Window(c, Svg("M13 -6 V-20 Q15 -36 32 -36 Q50 -34 55 -6 Z"));
        Lamp(c, 83, 15);
        Wheel(c, -50, 18, Coral);
        Wheel(c, 48, 18, Coral);
    }

    static void Cabriolet(SKCanvas c)
    {
        c.At(-58, -14, 1, () =>
        {
            c.Solid(Oval(0, -6, 13, 44), Gold, 2.8f);
            c.Line(0, -46, 0, 30, Coral, 5);
        }, -32);
        c.Solid(Box(-34, -22, 16, 30, 6), Cream, 2.6f);
        c.Tube(Svg("M12 4 L4 -10 M-2 -6 L9 -15"), Rubber, 3.5f);
        Window(c, Poly(2, 34, 2, 18, -30, 26, -30, 48, 2));
        c.Solid(Svg("M-92 -12 L-58 0 Q-20 8 20 0 Q78 -2 90 20 Q92 44 76 44 H-78 Q-92 40 -92 -12 Z"), Rgb(0x3FD0D8), 3.4f);
        c.Line(Svg("M-84 20 q10 -9 20 0 t20 0 t20 0 t20 0 t20 0 t20 0 t20 0"), White, 5);
        c.Solid(Box(66, 34, 28, 9, 4), Chrome, 2.2f);
        c.Solid(Box(-95, 34, 24, 9, 4), Chrome, 2.2f);
        Lamp(c, 84, 17);
        Wheel(c, -48, 17, White);
        Wheel(c, 50, 17, White);
    }

    static void HermitCrab(SKCanvas c)
    {
        var shell = Rgb(0xC9A4F5);
        c.Solid(Poly(5, -50, -44, -92, -46, -70, -4), shell.Dark(.1f), 3);
        c.Solid(Circle(-26, -14, 48), shell, 3.4f);
        c.Line(Svg("M-26 -14 a8 8 0 0 1 -16 0 a17 17 0 0 1 34 0 a26 26 0 0 1 -52 0 a35 35 0 0 1 62 -22"), shell.Dark(.4f), 3.4f);
        foreach (int x in new[] { 36, 54 })
        {
            c.Tube(x - 2, 0, x, -26, Coral, 4.5f);
            c.Solid(Circle(x, -32, 9), White, 2.4f);
            Eye(c, x + 2, -32, 4.5f);
        }
        c.Solid(Svg("M-64 34 Q-66 14 -40 16 H4 Q12 -12 42 -10 Q70 -8 68 34 Z"), Coral, 3.4f);
        c.Line(Svg("M36 8 q8 8 16 0"), Coral.Ink(), 2.4f);
        c.Tube(58, 22, 74, 12, Coral, 7);
        c.Solid(Svg("M70 12 Q62 -14 84 -20 L82 -2 L96 -10 Q98 16 70 12 Z"), Coral.Light(.1f), 2.8f);
        foreach (int x in new[] { -44, 40 })
        {
            c.Solid(Star(x, 38, 25, 12, .86f, 1), Rubber, 2.6f);
            c.Solid(Star(x, 38, 13), Gold, 2);
        }
    }

    static void LighthouseRacer(SKCanvas c)
    {
        c.Fill(Poly(0, -30, -44, 90, -68, 96, -26), Across(-30, 0, 96, 0, Gold.Light(.5f).Alpha(.85f), Gold.Alpha(0)));
        using var tower = Poly(2, -54, 12, -47, -32, -23, -32, -16, 12);
        c.Solid(tower, White, 3);
        c.Inside(tower, () => c.Line(Svg("M-60 -18 L-10 -24 M-60 2 L-10 -4"), Coral, 9));
        c.Solid(Box(-44, -52, 18, 20, 2), Gold.Light(.4f), 2.4f);
        c.Solid(Box(-51, -35, 32, 6, 3), Navy, 2);
        c.Solid(Poly(2, -50, -51, -35, -68, -20, -51), Coral, 2.6f);
        c.Tube(-76, 14, -82, -6, Navy, 4);
        c.Solid(Poly(2, -97, -14, -68, -8, -68, -2, -95, -5), Coral, 2.4f);
        Window(c, Svg("M-8 10 Q0 -14 22 -12 Q40 -8 54 14 Z"));
        using var body = Svg("M-90 44 V12 Q-40 2 20 10 Q76 14 96 36 Q96 46 84 46 Z");
        c.Solid(body, White, 3.4f);
        c.Inside(body, () => c.Line(Svg("M-20 0 L-40 50 M8 0 L-12 50 M96 24 L76 50"), Coral, 14));
        c.Line(body, Navy, 3.4f);
        c.Solid(Oval(74, 26, 9, 4), Gold.Light(.5f), 2);
        Wheel(c, -58, 19, Gold);
        Wheel(c, 46, 17, Gold);
    }

    static void Whale(SKCanvas c)
    {
        var blue = Rgb(0x5B9BEA);
        c.Tube(Svg("M28 -48 V-58 M28 -56 Q18 -72 8 -60 M28 -56 Q38 -72 48 -60"), Shallow, 4);
        c.Line(Svg("M-26 10 L-20 36 M4 12 V36 M34 10 L28 36"), Wood.Dark(.3f), 2.4f);
        c.Solid(Svg("M-62 -22 Q-72 -30 -74 -40 Q-90 -38 -96 -54 Q-82 -60 -74 -50 Q-68 -62 -54 -58 Q-56 -46 -62 -40 Q-56 -30 -44 -30 Z"), blue, 3);
        using var body = Svg("M-68 -28 Q-40 -28 -14 -42 Q30 -60 68 -42 Q98 -22 84 2 Q66 22 10 20 Q-54 18 -68 -28 Z");
        c.Solid(body, blue, 3.4f);
        c.Inside(body, () => c.Fill(Svg("M-70 0 Q10 10 50 -4 Q74 -6 96 -16 V30 H-70 Z"), Foam));
        c.Line(body, blue.Ink(), 3.4f);
        c.Line(Svg("M48 -8 Q66 2 86 -10"), blue.Ink(), 2.4f);
        Eye(c, 52, -22, 5);
        c.Solid(Svg("M10 -10 Q0 14 -22 10 Q-16 -8 10 -10 Z"), blue.Dark(.12f), 2.4f);
        c.Tube(Svg("M-34 42 H-46 M-46 31 V53"), Gold, 3.5f);
        c.Solid(Svg("M-36 32 H46 Q40 58 20 58 H-18 Q-34 56 -36 32 Z"), Wood, 3);
        c.Line(-34, 35, 43, 35, Gold, 3);
        for (int i = 0; i < 3; i++) Window(c, Circle(-15 + i * 18, 46, 5));
    }

    static void GalaxyCruiser(SKCanvas c)
    {
        var night = Rgb(0x5A48C8);
        c.Solid(Svg("M-66 2 Q-86 -4 -98 12 Q-88 12 -96 24 Q-80 30 -66 22 Z"), Gold, 2.4f);
        c.Solid(Poly(3, -30, -12, -70, -52, -80, -50, -66, -2), Rgb(0xFF6FB0), 3);
        Window(c, Svg("M-16 -12 Q-10 -48 18 -46 Q44 -42 52 -8 Z"));
        using var hull = Svg("M-72 -6 Q-10 -24 50 -12 Q88 -4 97 8 Q70 36 0 36 Q-50 36 -72 26 Z");
        c.Solid(hull, night, 3.4f);
        c.Inside(hull, () =>
        {
            c.Blur(Oval(0, 10, 60, 8), Rgb(0xFF6FB0).Alpha(.7f), 6);
            for (int i = 0; i < 14; i++) c.Fill(Star(-62 + i * 10.5f, -8 + Chance(5, i) * 34, 2 + i % 3, 4, .4f, 0), White);
        });
        c.Solid(Poly(3, 16, 16, -44, 46, -62, 44, -34, 14), Gold, 2.8f);
        c.Solid(Star(83, 5, 9), Gold.Light(.4f), 2);
        foreach (var (x, r) in new[] { (30, 22), (30, 13) }) c.Line(Oval(x, 66 - r, r, r * .22f), Shallow, 3);
        Items.Draw(c, "moon", 72, -46, 32);
        c.Fill(Star(-34, -56, 7, 4, .35f, 0), Gold);
    }

    static void DragonBoat(SKCanvas c)
    {
        var red = Rgb(0xE2474C);
        c.Tube(-14, 10, -14, -62, Wood, 3.5f);
        c.Solid(Poly(1, -16, -64, -54, -52, -16, -36), Gold, 2.4f);
        c.Solid(Box(0, -14, 26, 24, 7), Coral, 2.6f);
        c.Solid(Oval(13, -13, 13, 4), Cream, 2);
        c.Solid(Poly(2, -82, -26, -98, -44, -86, -42, -86, -58, -76, -44, -68, -52, -70, -26), Gold, 2.6f);
        c.Tube(Svg("M56 -42 L44 -62 M50 -52 L38 -52"), Gold, 4);
        using var hull = Svg("M-82 -32 Q-70 -30 -66 -8 Q-60 6 -40 6 H28 Q46 4 46 -24 H68 Q76 44 24 44 H-42 Q-92 40 -82 -32 Z");
        c.Solid(hull, red, 3.4f);
        c.Inside(hull, () =>
        {
            for (int i = 0; i < 36; i++) c.Line(Svg($"M{-88 + i % 12 * 14 + i / 12 % 2 * 7} {8 + i / 12 * 10} q7 11 14 0"), Gold, 1.8f);
        });
        c.Solid(Poly(2, 48, -40, 32, -38, 40, -30, 30, -22, 42, -18, 36, -6, 52, -16), Gold, 2.4f);
        c.Solid(Svg("M44 -34 Q48 -52 68 -46 L92 -40 Q98 -32 90 -28 L74 -26 L88 -18 Q84 -10 66 -12 Q42 -14 44 -34 Z"), red, 3);
        c.Solid(Circle(64, -37, 6), White, 1.8f);
        Eye(c, 65, -37, 3.4f);
        c.Line(Svg("M88 -36 q8 -10 2 -20"), Gold, 2.4f);
        foreach (int x in new[] { -42, 34 })
        {
            c.Solid(Circle(x, 42, 18), Gold, 2.8f);
            for (int i = 0; i < 4; i++) c.At(x, 42, 1, () => c.Line(0, -13, 0, 13, red.Dark(.2f), 2.6f), i * 45);
            c.Solid(Circle(x, 42, 5), Rgb(0x2FC2B0), 1.8f);
        }
    }
}
