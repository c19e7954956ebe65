namespace Yunfan.Art;

public static partial class Items
{
    /// <summary>Charms, curiosities, toys and more arms.</summary>
    static Kind[] Charms() =>
    [
        new("orb", "灵珠", Violet, (c, t) =>
        {
            c.Fill(Circle(0, -6, 46), Glow(0, -6, 46, t.Alpha(.5f), t.Alpha(0)));
            c.Solid(Svg("M-28 44 Q-26 26 0 26 Q26 26 28 44 Z"), Brass, 4);
            c.Solid(Circle(0, -5, 34), t, 4);
            c.Fill(Soft(-18, 4, -8, -6, 4, 2, 16, -6, 22, 4, 8, 14, -8, 12), t.Light(.55f).Alpha(.7f));
            c.Fill(Oval(-13, -19, 9, 6), White.Alpha(.9f));
        }),
        new("rune", "符石", Stone, (c, t) =>
        {
            c.Solid(Svg("M-26 -32 Q0 -46 24 -32 Q38 0 26 32 Q0 46 -26 34 Q-38 0 -26 -32 Z"), t, 4);
            using var sign = Svg("M0 -22 V22 M0 -22 L14 -8 L0 4 M0 4 L-13 16");
            c.Line(sign, Violet.Dark(.3f), 8);
            c.Line(sign, Violet.Light(.5f), 4);
        }),
        new("talisman", "灵符", Gold, (c, t) =>
        {
            c.Solid(Poly(3, -22, -44, 22, -44, 22, 44, -22, 44), t, 4);
            c.Line(Box(-16, -38, 32, 76, 2), Coral.Alpha(.8f), 2.5f);
            c.Line(Svg("M-9 -26 H9 M0 -30 V-12 M-9 -12 Q0 -4 9 -12 M-8 4 H8 Q10 12 0 16 Q-10 20 0 28"), Coral.Dark(.15f), 4.5f);
        }),
        new("seal", "印章", Coral, (c, t) =>
        {
            c.Solid(Svg("M-14 -4 Q-24 -24 -8 -36 Q0 -44 8 -36 Q24 -24 14 -4 Z"), Brass, 4);
            c.Solid(Box(-28, -4, 56, 30, 5), t, 4);
            c.Solid(Box(-33, 24, 66, 14, 4), t.Dark(.2f), 4);
        }),
        new("spear", "长枪", Coral, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Tube(0, -16, 0, 46, Leather, 6);
            c.Solid(Poly(3, -12, -12, 12, -12, 16, 4, 0, -2, -16, 4), t, 3);
            c.Solid(Poly(2, 0, -48, 10, -28, 5, -12, -5, -12, -10, -28), Metal.Light(.2f), 3.5f);
        }, 38)),
        new("dagger", "短刃", Violet, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Svg("M-9 8 Q-14 -20 2 -46 Q12 -22 9 8 Z"), Metal.Light(.25f), 3.5f);
            c.Solid(Box(-19, 6, 38, 10, 5), Brass, 3.5f);
            c.Solid(Box(-6, 14, 12, 24, 4), t, 3.5f);
            c.Solid(Circle(0, 41, 6), Brass, 3);
        }, 36)),
        new("belt", "腰带", Leather, (c, t) =>
        {
            c.Solid(Svg("M-45 -14 Q0 4 45 -14 V10 Q0 28 -45 10 Z"), t, 4);
            c.Solid(Box(-17, -15, 34, 34, 7), Brass, 4);
            c.Solid(Box(-8, -6, 16, 16, 3), t, 3);
        }),
        new("cloak", "披风", Coral, (c, t) =>
        {
            c.Solid(Svg("M-14 -38 H14 Q30 -6 38 36 Q26 44 14 36 Q0 46 -14 36 Q-26 44 -38 36 Q-30 -6 -14 -38 Z"), t, 4);
            c.Line(Svg("M-8 -28 Q-14 6 -14 34 M8 -28 Q14 6 14 34"), t.Dark(.3f), 3.5f);
            c.Solid(Svg("M-24 -38 Q0 -24 24 -38 Q22 -18 0 -16 Q-22 -18 -24 -38 Z"), Cream, 3.5f);
            c.Solid(Circle(0, -23, 6), Brass, 3);
        }),
        new("skull", "骷髅", Cream, (c, t) =>
        {
            c.Solid(Svg("M-20 20 Q-40 10 -38 -10 Q-34 -40 0 -40 Q34 -40 38 -10 Q40 10 20 20 V36 H-20 Z"), t, 4);
            foreach (var x in new[] { -15f, 15 }) c.Fill(Oval(x, -6, 10, 11), NavyDeep);
            c.Fill(Poly(1, 0, 6, 5, 15, -5, 15), NavyDeep);
            foreach (var x in new[] { -8f, 0, 8 }) c.Line(x, 24, x, 35, t.Ink(), 3);
        }),
        new("bone", "兽骨", Cream, (c, t) => c.At(0, 0, 1, () =>
        {
            using var b = Box(-8, -28, 16, 56, 4).Plus(Circle(-9, -32, 11)).Plus(Circle(9, -32, 11)).Plus(Circle(-9, 32, 11)).Plus(Circle(9, 32, 11));
            c.Solid(b, t, 4);
        }, 42)),
        new("tooth", "利齿", Cream, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Svg("M-20 -34 Q0 -44 20 -34 Q26 8 -6 46 Q-4 10 -20 -34 Z"), t, 4);
            c.Solid(Svg("M-22 -38 Q0 -50 22 -38 L21 -22 Q0 -32 -18 -22 Z"), Brass, 3.5f);
        }, 20)),
        new("paw", "爪印", Leather, (c, t) =>
        {
            foreach (var (x, y) in new[] { (-30f, -6f), (-12, -28), (12, -28), (30, -6) }) c.Solid(Oval(x, y, 10, 13), t, 3.5f);
            c.Solid(Soft(-24, 28, -18, 8, 0, 0, 18, 8, 24, 28, 8, 34, -8, 34), t, 4);
        }),
        new("balloon", "气球", Coral, (c, t) =>
        {
            foreach (var (x, y, k) in new[] { (-20f, -14f, Sky), (18, -18, Gold), (0, -8, t) })
            {
                c.Line(Curve(x, y + 18, x * .5f, 30, 0, 45), White, 3);
                c.Solid(Oval(x, y, 17, 21), k, 3.5f);
                c.Fill(Oval(x - 6, y - 8, 4, 6), White.Alpha(.8f));
            }
        }),
        new("firework", "烟花", Rose, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Tube(0, 20, 0, 46, Leather, 4);
            c.Solid(Box(-13, -14, 26, 40, 4), t, 4);
            foreach (var y in new[] { -4f, 10 }) c.Line(-12, y + 6, 12, y - 2, White, 5);
            c.Solid(Poly(3, -18, -14, 0, -44, 18, -14), Sky, 4);
            c.Fill(Star(24, -30, 10, 4, .3f, 0), Gold);
        }, 24)),
        new("popper", "礼花筒", Rose, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Svg("M-22 4 Q0 -8 22 4 L4 44 Q0 48 -4 44 Z"), t, 4);
            foreach (var y in new[] { 14f, 26 }) c.Line(y * .45f - 21, y, 18 - y * .45f, y - 5, White, 5);
            c.Solid(Oval(0, 2, 22, 7), t.Dark(.35f), 3);
            c.Line(Curve(-4, -2, -10, -16, -2, -26, -8, -40), Sky, 5);
            c.Line(Curve(6, -2, 10, -14, 22, -18, 26, -30), Leaf, 5);
            c.Solid(Star(10, -36, 9), Gold, 2);
            foreach (var (x, y, k) in new[] { (-28f, -22f, Gold), (-20, -40, Coral), (28, -8, Violet), (-30, -4, Leaf) })
                c.Solid(Box(x - 4, y - 4, 9, 9, 2), k, 1.8f);
        }, 14)),
        new("mask", "面具", Violet, (c, t) =>
        {
            c.Solid(Svg("M-44 -18 Q-22 -30 0 -16 Q22 -30 44 -18 Q44 14 20 22 Q6 22 0 8 Q-6 22 -20 22 Q-44 14 -44 -18 Z"), t, 4);
            foreach (var f in new[] { false, true }) c.At(0, 0, 1, () => c.Fill(Svg("M10 -2 Q20 -14 33 -8 Q28 8 14 6 Z"), NavyDeep), 0, f);
            c.Solid(Svg("M0 -16 Q-8 -34 6 -46 Q14 -30 0 -16 Z"), Gold, 3);
        }),
        new("teddy", "玩偶", Leather, (c, t) =>
        {
            foreach (var x in new[] { -24f, 24 }) { c.Solid(Circle(x, -26, 12), t, 3.5f); c.Fill(Circle(x, -26, 6), Peach); }
            c.Solid(Circle(0, 2, 36), t, 4);
            c.Solid(Oval(0, 14, 15, 12), Cream, 3);
            c.Fill(Oval(0, 9, 5, 4), NavyDeep);
            foreach (var x in new[] { -14f, 14 }) c.Fill(Circle(x, -6, 4.5f), NavyDeep);
            c.Line(Svg("M0 12 V17 Q-5 21 -8 18 M0 17 Q5 21 8 18"), NavyDeep, 2.5f);
        }),
        new("harp", "竖琴", Brass, (c, t) =>
        {
            foreach (var x in new[] { -14f, -4, 6, 16 }) c.Line(x, -20, x, 26 - MathF.Abs(x) * .3f, White, 2.5f);
            c.Tube(Svg("M-26 -36 Q-34 10 -20 30 Q0 44 20 30 Q32 6 24 -26 Q6 -14 -4 -30 Q-14 -44 -26 -36 Z"), t, 7);
        }),
        new("drum", "战鼓", Coral, (c, t) =>
        {
            c.Solid(Svg("M-36 -16 V20 Q0 42 36 20 V-16 Z"), t, 4);
            c.Line(Svg("M-34 -8 L-18 30 L0 0 L18 30 L34 -8"), Brass, 4);
            c.Solid(Oval(0, -16, 37, 14), Cream, 4);
            c.Tube(-8, -20, -34, -42, Leather, 4.5f);
            c.Tube(8, -20, 34, -42, Leather, 4.5f);
        }),
        new("paint", "颜料", Cream, (c, t) =>
        {
            c.Solid(Soft(-40, 8, -32, -24, 2, -36, 36, -20, 40, 8, 22, 16, 14, 30, -12, 36), t, 4);
            foreach (var (x, y, k) in new[] { (-20f, -10f, Coral), (2, -21, Gold), (22, -8, Leaf), (-20, 13, Sky) })
                c.Solid(Circle(x, y, 7), k, 2.5f);
        }),
        new("sapling", "树苗", Leaf, (c, t) =>
        {
            c.Tube(0, -10, 0, 14, Leaf.Dark(.15f), 5);
            c.Solid(Svg("M0 -8 Q-10 -34 -36 -28 Q-32 -4 0 -8 Z"), t, 3.5f);
            c.Solid(Svg("M0 -14 Q8 -42 36 -36 Q34 -10 0 -14 Z"), t.Light(.15f), 3.5f);
            c.Solid(Poly(4, -26, 14, 26, 14, 18, 42, -18, 42), Coral, 4);
            c.Solid(Box(-30, 8, 60, 12, 4), Coral.Light(.2f), 4);
        }),
        new("brick", "砖石", Coral, (c, t) =>
        {
            foreach (var (x, y) in new[] { (-21f, 22f), (21, 22), (0, 0), (-21, -22), (21, -22) })
                c.Solid(Box(x - 20, y - 10, 40, 20, 4), t.Light(x > 0 ? .14f : 0), 3.5f);
        }),
        new("glass", "玻璃", Glass, (c, t) =>
        {
            c.Solid(Poly(3, -26, -40, 34, -32, 26, 40, -34, 32), t.Light(.3f), 4);
            c.Fill(Poly(0, -14, -34, 2, -32, -18, 32, -28, 30), White.Alpha(.75f));
            c.Line(14, -22, 8, 26, White.Alpha(.6f), 4);
        }),
        new("coal", "煤矿", NavyLight, (c, t) =>
        {
            c.Solid(Poly(4, -40, 28, -34, 2, -14, -8, 4, 8, 6, 32), t, 4);
            c.Solid(Poly(4, -2, 34, 2, 4, 22, -6, 42, 10, 40, 32), t.Dark(.2f), 4);
            c.Solid(Poly(4, -16, 2, -8, -26, 12, -32, 26, -12, 12, 6), t.Light(.15f), 4);
            c.Fill(Poly(1, -6, -20, 8, -26, 6, -12), White.Alpha(.5f));
        }),
        new("chip", "芯片", Leaf, (c, t) =>
        {
            for (int i = -1; i < 2; i++) { c.Tube(i * 17, -42, i * 17, 42, Brass, 4); c.Tube(-42, i * 17, 42, i * 17, Brass, 4); }
            c.Solid(Box(-31, -31, 62, 62, 7), t, 4);
            c.Solid(Box(-15, -15, 30, 30, 4), NavyLight, 3.5f);
        }),
        new("battery", "电池", Leaf, (c, t) =>
        {
            c.Solid(Box(-10, -44, 20, 12, 3), Metal, 3.5f);
            c.Solid(Box(-24, -34, 48, 78, 8), t, 4);
            c.Solid(Box(-24, -34, 48, 18, 4), NavyLight, 3.5f);
            c.Solid(Poly(2, 4, -10, -12, 12, -1, 12, -5, 32, 13, 6, 2, 6), Gold, 3);
        }),
        new("gold_ticket", "金券", Brass, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Svg("M-42 -24 H42 V-8 A9 9 0 0 0 42 10 V26 H-42 V10 A9 9 0 0 0 -42 -8 Z"), t, 4);
            c.Line(Box(-26, -14, 52, 30, 3), White.Alpha(.85f), 3);
            c.At(0, 1, .3f, () => Diamond(c, Sky));
        }, -14)),
        new("bag_coins", "福袋", Coral, (c, t) =>
        {
            c.Solid(Svg("M-14 -22 Q-42 6 -34 30 Q-28 42 0 42 Q28 42 34 30 Q42 6 14 -22 Z"), t, 4);
            c.Solid(Soft(-14, -22, -24, -40, -8, -36, 0, -44, 8, -36, 24, -40, 14, -22), t.Light(.15f), 4);
            c.Tube(Svg("M-16 -22 Q0 -14 16 -22"), Brass, 6);
            Coin(c, 0, 12, 16, Brass);
        }),
    ];
}
