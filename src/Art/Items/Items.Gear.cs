namespace Yunfan.Art;

public static partial class Items
{
    static SKColor Denim => Rgb(0x3F7FD8);
    static SKColor CoatBlue => Rgb(0x35508F);
    static SKColor Crimson => Rgb(0xD8434B);
    static SKColor Jade => Rgb(0x2FC2B0);

    /// <summary>What heroes wear: four sets of six pieces, briefcases and manuals.</summary>
    static Kind[] Gear() => [.. SailorSet(), .. CaptainSet(), .. AdmiralSet(), .. DragonSet(), .. CasesAndManuals()];

    static SKPath Trousers(float length, float flare) =>
        Poly(4, -27, -36, 27, -36, 30 + flare, length, 7, length, 0, -6, -7, length, -30 - flare, length);

    static SKPath Jacket(float hem) => Poly(
        5, -14, -38, 0, -30, 14, -38, 34, -30, 46, 12, 33, 16, 27, -6, 29, hem, -29, hem, -27, -6, -33, 16, -46, 12, -34, -30);

    /// <summary>The far boot, then the near one.</summary>
    static void Pair(SKCanvas c, Action boot)
    {
        c.At(12, -6, .92f, boot);
        c.At(-8, 4, 1, boot);
    }

    static void Chain(SKCanvas c, SKColor color) => c.Tube(Svg("M-30 -42 Q-28 -12 0 -6 Q28 -12 30 -42"), color, 3.5f);

    static void Scales(SKCanvas c, SKPath shape, SKColor color) => c.Inside(shape, () =>
    {
        for (int row = 0; row < 9; row++)
            for (int i = -4; i <= 4; i++)
                c.Line(Svg($"M{i * 14 + row % 2 * 7 - 7} {row * 10 - 44} q7 11 14 0"), color, 1.8f);
    });

    static Kind[] SailorSet() =>
    [
        new("sailor_hat", "水手帽", Denim, (c, t) =>
        {
            c.Solid(Poly(2, 20, 12, 44, 34, 34, 36, 32, 44, 12, 16), t, 3);
            c.Solid(Svg("M-30 8 Q-50 -10 -38 -20 Q0 -40 38 -20 Q50 -10 30 8 Z"), White, 4);
            c.Solid(Svg("M-31 2 Q0 -6 31 2 V18 Q0 26 -31 18 Z"), t, 3.5f);
            c.Solid(Circle(0, -31, 8), Coral, 3);
            c.Fill(Star(0, 10, 7), White);
        }),
        new("sailor_pants", "水手裤", Denim, (c, t) => c.At(0, 8, 1, () =>
        {
            c.Solid(Trousers(20, 8), t, 4);
            c.Solid(Box(-40, 14, 35, 12, 4), White, 3);
            c.Solid(Box(5, 14, 35, 12, 4), White, 3);
            c.Tube(Svg("M-27 -31 H27 M2 -31 l-7 14 M2 -31 l9 12"), Sand, 5);
        })),
        new("sailor_pendant", "贝壳坠", Rgb(0xFFC2B0), (c, t) =>
        {
            Chain(c, Leather.Light(.2f));
            Draw(c, "shell", 0, 16, 64, t);
        }),
        new("sailor_coat", "海魂衫", Denim, (c, t) =>
        {
            using var shirt = Poly(5, -14, -36, 14, -36, 32, -30, 45, -8, 31, 1, 26, -8, 26, 38, -26, 38, -26, -8, -31, 1, -45, -8, -32, -30);
            c.Solid(shirt, White, 4);
            c.Inside(shirt, () => { for (int y = -14; y < 36; y += 13) c.Line(-46, y, 46, y, t, 5); });
            c.Solid(Poly(2, -22, -36, -10, -37, 0, -22, 10, -37, 22, -36, 0, -8), t, 3);
            c.Solid(Poly(2, 0, -12, -9, 8, 0, 3, 9, 8), Coral, 2.6f);
        }),
        new("sailor_boots", "雨靴", Gold, (c, t) => Pair(c, () =>
        {
            c.Solid(Svg("M-24 -30 H4 V4 Q30 6 30 28 H-24 Z"), t, 3.6f);
            c.Solid(Box(-26, 25, 58, 9, 4), Denim, 3);
            c.Line(-22, -20, 2, -20, White, 4);
        })),
        new("sailor_badge", "救生圈徽", Coral, (c, t) =>
        {
            using var ring = Circle(0, 0, 39).Minus(Circle(0, 0, 18));
            c.Solid(ring, White, 4);
            c.Inside(ring, () => { for (int i = 0; i < 4; i++) c.At(0, 0, 1, () => c.Fill(Poly(0, 0, 0, -15, -44, 15, -44), t), 45 + i * 90); });
            c.Line(ring, t.Ink(), 3.6f);
        }),
    ];

    static Kind[] CaptainSet() =>
    [
        new("captain_hat", "船长帽", CoatBlue, (c, t) =>
        {
            c.Solid(Svg("M-32 6 Q-52 -16 -36 -24 Q0 -42 36 -24 Q52 -16 32 6 Z"), White, 4);
            c.Solid(Box(-33, -2, 66, 18, 4), t, 3.5f);
            c.Solid(Svg("M-35 14 H35 Q34 36 0 36 Q-34 36 -35 14 Z"), Navy, 3.5f);
            c.Tube(-28, 13, 28, 13, Brass, 3.5f);
            Draw(c, "anchor", 0, -12, 34, Brass);
        }),
        new("captain_pants", "船长裤", CoatBlue, (c, t) =>
        {
            c.Solid(Trousers(43, 0), t, 4);
            c.Line(Svg("M-22 -22 L-24 38 M22 -22 L24 38"), Brass, 3);
            c.Solid(Box(-29, -41, 58, 13, 3), Leather, 3);
            c.Solid(Box(-8, -43, 16, 17, 3), Brass, 3);
        }),
        new("captain_pendant", "船锚坠", Steel, (c, t) =>
        {
            Chain(c, Metal);
            Draw(c, "anchor", 0, 17, 62, t);
        }),
        new("captain_coat", "船长外套", CoatBlue, (c, t) =>
        {
            c.Solid(Jacket(40), t, 4);
            c.Solid(Poly(2, -14, -37, 0, -30, 14, -37, 0, -6), White, 2.6f);
            c.Line(0, -6, 0, 38, t.Ink(), 2.6f);
            c.Line(Svg("M-43 5 L-32 8 M43 5 L32 8"), Brass, 4);
            foreach (int y in new[] { 2, 15, 28 })
                foreach (int x in new[] { -11, 11 }) c.Solid(Circle(x, y, 3.8f), Brass, 1.8f);
        }),
        new("captain_boots", "翻边靴", Leather, (c, t) => Pair(c, () =>
        {
            c.Solid(Svg("M-22 -24 H2 V8 Q32 12 32 32 H-8 V28 H-10 V34 H-24 Z"), t, 3.6f);
            c.Solid(Poly(3, -29, -38, 9, -38, 5, -18, -25, -18), t.Light(.35f), 3.2f);
            c.Solid(Box(-8, 8, 13, 11, 2), Brass, 2.4f);
        })),
        new("captain_badge", "舵轮徽", CoatBlue, (c, t) =>
        {
            c.Solid(Svg("M-36 -34 Q0 -46 36 -34 V4 Q34 32 0 45 Q-34 32 -36 4 Z"), t, 4);
            Draw(c, "helm", 0, -1, 60, Brass);
        }),
    ];

    static Kind[] AdmiralSet() =>
    [
        new("admiral_hat", "海将帽", Crimson, (c, t) =>
        {
            c.Solid(Soft(4, -18, 8, -42, 30, -46, 42, -32, 28, -28, 20, -12), White, 3);
            c.Solid(Svg("M-47 24 Q-30 8 -24 -12 Q0 -40 24 -12 Q30 8 47 24 Q0 36 -47 24 Z"), Navy, 4);
            c.Tube(Svg("M-42 22 Q-27 8 -21 -10 Q0 -33 21 -10 Q27 8 42 22"), Brass, 3.5f);
            c.Solid(Circle(0, 6, 12), t, 3);
            c.Fill(Star(0, 6, 8), Gold);
        }),
        new("admiral_pants", "海将护腿", Crimson, (c, t) =>
        {
            c.Solid(Trousers(43, 0), White, 4);
            foreach (int x in new[] { -19, 19 })
            {
                c.Solid(Box(x - 13, 18, 26, 26, 4), Metal, 3);
                c.Solid(Oval(x, 14, 12, 10), Brass, 3);
            }
            c.Solid(Poly(3, -30, -40, 30, -40, 30, -26, 24, -26, 30, -2, 16, -6, 12, -26, -30, -26), t, 3);
        }),
        new("admiral_pendant", "星芒坠", Crimson, (c, t) =>
        {
            Chain(c, Brass);
            c.Solid(Star(0, 16, 32, 8, .52f, 1.5f), Brass, 3.2f);
            c.Solid(Ngon(0, 16, 13, 6, 2), t, 2.6f);
            c.Fill(Circle(-4, 12, 3), White.Alpha(.85f));
        }),
        new("admiral_coat", "海将礼服", Crimson, (c, t) =>
        {
            c.Solid(Jacket(43), t, 4);
            c.Solid(Poly(2, -12, -36, 12, -36, 8, 20, 0, 43, -8, 20), White, 2.6f);
            c.Tube(-20, -24, 24, 24, Sky, 7);
            foreach (int x in new[] { -31, 31 })
            {
                for (int i = -8; i <= 8; i += 8) c.Tube(x + i, -28, x + i, -17, Brass, 3);
                c.Solid(Oval(x, -31, 14, 7), Brass, 2.8f);
            }
            c.Solid(Star(16, -6, 8), Brass, 2);
        }),
        new("admiral_boots", "海将战靴", Metal, (c, t) => Pair(c, () =>
        {
            c.Solid(Svg("M-22 -30 H2 V6 Q22 12 36 33 H-24 Z"), t, 3.6f);
            c.Line(Svg("M-22 8 H2 M8 12 L4 32 M18 18 L16 32"), t.Ink(), 2.4f);
            c.Solid(Poly(3, -27, -34, -10, -42, 7, -34, 4, -18, -10, -12, -24, -18), Brass, 3);
            c.Fill(Circle(-10, -27, 4.5f), Crimson);
        })),
        new("admiral_badge", "海将勋章", Crimson, (c, t) =>
        {
            c.Solid(Poly(2, -18, 6, -30, 44, -16, 37, -7, 47, 2, 10), t, 3);
            c.Solid(Poly(2, 18, 6, 30, 44, 16, 37, 7, 47, -2, 10), t, 3);
            c.Solid(Star(0, -10, 36, 12, .76f, 2), Brass, 3.5f);
            c.Solid(Circle(0, -10, 21), Navy, 2.6f);
            Draw(c, "ship", 0, -11, 34);
        }),
    ];

    static Kind[] DragonSet() =>
    [
        new("dragon_hat", "龙宫冠", Jade, (c, t) =>
        {
            foreach (bool flip in new[] { false, true })
                c.At(0, 0, 1, () => c.Tube(Svg("M20 4 Q36 -12 32 -40 M32 -14 L44 -24 M33 -26 L22 -36"), Rgb(0xFF9C93), 6.5f), flip: flip);
            c.Solid(Poly(3, -34, 34, -38, -2, -18, 10, 0, -22, 18, 10, 38, -2, 34, 34), t, 4);
            c.Solid(Box(-37, 26, 74, 13, 5), Brass, 3);
            c.Solid(Circle(0, 8, 10), White, 2.6f);
        }),
        new("dragon_pants", "龙鳞战裙", Jade, (c, t) =>
        {
            using var skirt = Poly(4, -25, -32, 25, -32, 43, 30, 22, 24, 0, 44, -22, 24, -43, 30);
            c.Solid(skirt, t, 4);
            Scales(c, skirt, t.Dark(.4f));
            c.Solid(Box(-30, -40, 60, 15, 5), Brass, 3);
            c.Solid(Circle(0, -32, 10), White, 2.6f);
        }),
        new("dragon_pendant", "夜明珠坠", Jade, (c, t) =>
        {
            Chain(c, Brass);
            c.Blur(Circle(0, 19, 28), Foam, 6);
            c.Solid(Circle(0, 19, 22), t.Light(.7f), 3);
            c.Tube(Svg("M0 -6 Q-28 0 -23 26 M0 -6 Q28 0 23 26 M0 -6 V8"), t, 5.5f);
            c.Fill(Circle(-8, 17, 5), White);
        }),
        new("dragon_coat", "龙鳞袍", Jade, (c, t) =>
        {
            using var robe = Poly(5, -14, -36, 14, -36, 30, -28, 47, 22, 28, 20, 34, 43, -34, 43, -28, 20, -47, 22, -30, -28);
            c.Solid(robe, t, 4);
            Scales(c, robe, t.Dark(.4f));
            c.Tube(Svg("M-13 -36 L8 4 M13 -36 L0 -12"), White, 6);
            c.Solid(Box(-25, 4, 50, 11, 3), Brass, 2.8f);
            c.Solid(Circle(0, 9, 8), White, 2.4f);
            foreach (bool flip in new[] { false, true })
                c.At(0, 0, 1, () => c.Solid(Poly(2, 18, -34, 44, -44, 38, -33, 46, -28, 34, -20), Brass, 2.8f), flip: flip);
        }),
        new("dragon_boots", "踏浪靴", Jade, (c, t) => Pair(c, () =>
        {
            using var boot = Svg("M-18 -32 H6 V8 Q22 16 38 6 Q38 33 14 33 H-20 Z");
            c.Solid(Poly(2, -16, 0, -38, -16, -32, -2, -40, 4, -30, 10, -18, 20), Foam, 2.8f);
            c.Solid(boot, t, 3.6f);
            Scales(c, boot, t.Dark(.4f));
            c.Solid(Box(-22, -38, 32, 11, 4), Brass, 2.8f);
        })),
        new("dragon_badge", "龙鳞徽", Jade, (c, t) =>
        {
            using var scale = Svg("M0 -35 Q32 -16 29 10 Q24 32 0 36 Q-24 32 -29 10 Q-32 -16 0 -35 Z");
            c.At(0, 0, 1.26f, () => c.Solid(Svg("M0 -35 Q32 -16 29 10 Q24 32 0 36 Q-24 32 -29 10 Q-32 -16 0 -35 Z"), Brass, 3));
            c.Solid(scale, t, 2.8f);
            Scales(c, scale, t.Dark(.4f));
            c.Solid(Circle(0, 6, 11), White, 2.6f);
        }),
    ];

    static Kind[] CasesAndManuals() =>
    [
        new("canvas_case", "帆布公文包", Rgb(0xE8D9B0), (c, t) =>
        {
            c.Tube(Svg("M-30 -16 Q0 -62 30 -16"), Denim, 5.5f);
            c.Solid(Box(-40, -20, 80, 58, 14), t, 4);
            c.Solid(Svg("M-41 -12 Q-41 -22 -30 -22 H30 Q41 -22 41 -12 V4 Q0 24 -41 4 Z"), Denim, 3.5f);
            foreach (int x in new[] { -20, 20 }) c.Solid(Box(x - 4, 0, 8, 24, 3), Leather, 2.4f);
        }),
        new("dragon_case", "龙鳞公文包", Jade, (c, t) =>
        {
            using var body = Box(-42, -22, 84, 60, 8);
            c.Tube(Svg("M-16 -22 V-35 H16 V-22"), Brass, 6);
            c.Solid(body, t, 4);
            Scales(c, body, t.Dark(.4f));
            foreach (int side in new[] { -1, 1 }) c.Solid(Poly(3, side * 43, 39, side * 43, 20, side * 24, 39), Brass, 2.6f);
            c.Solid(Ngon(0, 2, 17, 6, 3), Brass, 3);
            c.Solid(Circle(0, 2, 8), White, 2.2f);
        }),
        Manual("sailing_manual", "航海手册", "helm"), Manual("building_manual", "建筑手册", "hammer"), Manual("fencing_manual", "剑术手册", "sword"),
    ];

    static Kind Manual(string key, string name, string sign) => new(key, name, Sky, (c, t) => c.At(0, 0, 1, () =>
    {
        c.Solid(Box(-28, -32, 62, 74, 6), Cream, 3.5f);
        c.Solid(Box(-34, -40, 64, 74, 6), t.Dark(.12f), 4);
        c.Line(-24, -38, -24, 32, t.Dark(.45f), 3);
        c.Fill(Circle(3, -4, 22), Cream);
        Draw(c, sign, 3, -4, 40);
    }, -6));
}
