namespace Yunfan.Art;

/// <summary>
/// Small objects: item icons, symbols of the interface, goods on roofs. Each is drawn around the origin within 100 x 100,
/// and takes a colour, so one recipe serves a whole family of ids.
/// </summary>
public static class Items
{
    public record Kind(string Key, string Name, SKColor Color, Action<SKCanvas, SKColor> Paint);

    static readonly SKColor Metal = Rgb(0xC9D6E8), Leather = Rgb(0xB5764A), Brass = Rgb(0xFFC544);

    public static readonly Kind[] All =
    [
        // Money and tokens
        new("coin", "金币", Brass, (c, t) => Coin(c, 0, 0, 36, t)),
        new("coins", "钱袋", Brass, (c, t) => { Coin(c, -20, 22, 20, t); Coin(c, 22, 20, 22, t); Coin(c, 2, 2, 27, t); Coin(c, -3, -24, 19, t); }),
        new("gem", "钻石", Rgb(0x45C5F7), Diamond),
        new("bolt", "体力", Rgb(0xFFD23F), (c, t) => c.Solid(Poly(4, 8, -42, -28, 8, -5, 8, -12, 42, 28, -10, 5, -10), t, 4)),
        new("ticket", "船票", Rgb(0xFF8A5C), (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Svg("M-40 -22 H40 V-7 A8 8 0 0 0 40 9 V24 H-40 V9 A8 8 0 0 0 -40 -7 Z"), t, 3.5f);
            c.Line(Box(-22, -13, 44, 28, 4), White.Alpha(.8f), 3);
            c.Fill(Star(0, 1, 11), White);
        }, -14)),
        new("medal", "勋章", Brass, (c, t) =>
        {
            c.Solid(Poly(2, -22, -44, -4, -44, 8, -10, -8, -6), Coral, 3);
            c.Solid(Poly(2, 22, -44, 4, -44, -8, -10, 8, -6), Sky, 3);
            Coin(c, 0, 14, 28, t);
            c.Solid(Star(0, 13, 15), White, 0);
        }),
        new("star", "星辉", Brass, (c, t) => c.Solid(Star(0, 3, 42, round: 9, inner: .54f), t, 4)),
        new("badge", "徽章", Sky, (c, t) =>
        {
            c.Solid(Svg("M0 -42 L34 -30 V2 Q32 30 0 44 Q-32 30 -34 2 V-30 Z"), t, 4);
            c.Solid(Star(0, 0, 21), Brass, 2.5f);
        }),
        new("trophy", "奖杯", Brass, (c, t) =>
        {
            c.Tube(Svg("M-24 -30 Q-46 -30 -38 -8 Q-32 4 -18 4 M24 -30 Q46 -30 38 -8 Q32 4 18 4"), t, 6);
            c.Solid(Svg("M-26 -38 H26 Q27 12 6 16 V26 H-6 V16 Q-27 12 -26 -38 Z"), t, 3.5f);
            c.Solid(Box(-21, 25, 42, 15, 5), Coral, 3.5f);
            c.Fill(Star(0, -13, 11), White.Alpha(.9f));
        }),
        new("crown", "王冠", Brass, (c, t) =>
        {
            c.Solid(Poly(3, -36, 26, -42, -18, -20, 2, 0, -34, 20, 2, 42, -18, 36, 26), t, 4);
            c.Solid(Box(-36, 20, 72, 13, 5), t.Dark(.12f), 3);
            foreach (var x in new[] { -42f, 0, 42 }) c.Solid(Circle(x, x == 0 ? -35 : -19, 6), Coral, 2.5f);
            c.Solid(Circle(0, 3, 6), Sky, 2);
        }),
        new("flag", "旗帜", Coral, (c, t) =>
        {
            c.Tube(-24, -40, -24, 42, Leather, 5);
            c.Solid(Svg("M-20 -36 Q0 -48 16 -36 Q28 -28 40 -34 V4 Q28 10 14 2 Q0 -6 -20 4 Z"), t, 4);
            c.Fill(Star(8, -16, 11), White);
        }),

        // Papers
        new("scroll", "卷轴", Coral, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Box(-24, -32, 48, 64, 3), Rgb(0xFFEBC0), 3.5f);
            for (int i = 0; i < 4; i++) c.Line(-13, -16 + i * 10, i == 3 ? 4 : 13, -16 + i * 10, Leather.Alpha(.55f), 3);
            foreach (var y in new[] { -34f, 34 })
            {
                c.Solid(Box(-32, y - 8, 64, 16, 8), Rgb(0xFFDE9C), 3.5f);
                c.Solid(Box(-38, y - 6, 9, 12, 4), t, 2.5f);
                c.Solid(Box(29, y - 6, 9, 12, 4), t, 2.5f);
            }
        }, 12)),
        new("book", "典籍", Royal, (c, t) => Book(c, t)),
        new("letter", "信件", Rgb(0xFFF0D0), (c, t) =>
        {
            c.Solid(Box(-40, -26, 80, 56, 7), t, 4);
            c.Line(Svg("M-37 -22 L0 8 L37 -22"), t.Dark(.45f), 3.5f);
            c.Solid(Circle(0, 9, 11), Coral, 3);
            c.Fill(Svg("M0 14 L-5 8 Q-5 3 0 6 Q5 3 5 8 Z"), White);
        }),
        new("map", "藏宝图", Rgb(0xF6D79A), (c, t) =>
        {
            c.Solid(Poly(3, -40, -26, -14, -34, 14, -26, 40, -34, 40, 26, 14, 34, -14, 26, -40, 34), t, 4);
            c.Fill(Soft(-26, -4, -14, -18, 4, -14, 10, 2, -6, 14, -22, 10), Leaf.Light(.2f));
            using var dash = SKPathEffect.CreateDash([6, 6], 0);
            using var p = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 3.5f, Color = Coral, PathEffect = dash };
            c.DrawPath(Curve(-22, 4, -6, -6, 8, 8, 24, -4), p);
            c.Line(19, -14, 31, -2, Coral, 5);
            c.Line(31, -14, 19, -2, Coral, 5);
        }),
        new("card", "英雄卡", Violet, (c, t) =>
        {
            c.At(-10, 3, 1, () => c.Solid(Box(-22, -32, 44, 62, 6), t.Dark(.2f), 3.5f), -14);
            c.At(7, 0, 1, () =>
            {
                c.Solid(Box(-24, -34, 48, 66, 6), t, 3.5f);
                c.Fill(Box(-18, -28, 36, 54, 4), t.Light(.55f));
                c.Solid(Circle(0, -7, 10), Rgb(0xFFD9B8), 2.5f);
                c.Solid(Svg("M-14 20 Q-13 5 0 5 Q13 5 14 20 Z"), t, 2.5f);
            }, 9);
        }),
        new("puzzle", "拼图", Leaf, (c, t) => c.Solid(Svg("M-32 -20 H-9 A11 11 0 1 1 9 -20 H32 V-2 A11 11 0 1 1 32 16 V36 H-32 V18 A10 10 0 1 0 -32 0 Z"), t, 4)),
        new("contract", "合约", Sky, (c, t) =>
        {
            c.Solid(Poly(4, -28, -40, 14, -40, 30, -24, 30, 40, -28, 40), White, 3.5f);
            c.Solid(Poly(1, 14, -40, 30, -24, 14, -24), Rgb(0xD5DFEE), 3);
            for (int i = 0; i < 3; i++) c.Line(-17, -14 + i * 12, 16, -14 + i * 12, t, 4);
            c.Solid(Circle(14, 26, 9), Coral, 2.5f);
        }),

        // Arms and armour
        new("sword", "长剑", Sky, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Poly(2, -8, 14, -8, -34, 0, -47, 8, -34, 8, 14), Metal.Light(.25f), 3.5f);
            c.Fill(Poly(0, 0, -42, 7, -33, 7, 12, 0, 12), Metal.Dark(.2f).Alpha(.6f));
            c.Solid(Box(-6, 17, 12, 22, 4), Leather, 3);
            c.Solid(Box(-21, 10, 42, 11, 5), Brass, 3.5f);
            c.Solid(Circle(0, 42, 7), t, 3);
        }, 40)),
        new("bow", "长弓", Leaf, (c, t) => c.At(2, 0, 1, () =>
        {
            c.Line(10, -40, 10, 40, White, 2.5f);
            c.Tube(Svg("M10 -42 Q-34 -28 -20 0 Q-34 28 10 42"), t, 7);
            c.Tube(-38, 0, 30, 0, Leather.Light(.3f), 3.5f);
            c.Solid(Poly(1, -48, 0, -32, -9, -32, 9), Metal, 2.5f);
        }, -25)),
        new("staff", "法杖", Violet, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Tube(0, -10, 0, 44, Leather, 6.5f);
            c.Tube(Svg("M0 -6 Q-24 -8 -20 -32 M0 -6 Q24 -8 20 -32"), Brass, 6);
            c.Solid(Circle(0, -26, 15), t, 3.5f);
            c.Fill(Circle(-5, -31, 4.5f), White.Alpha(.85f));
        }, 28)),
        new("shield", "圆盾", Sky, (c, t) =>
        {
            c.Solid(Circle(0, 0, 40), Metal, 4);
            c.Solid(Circle(0, 0, 30), t, 3);
            c.Fill(Box(-5, -29, 10, 58), White.Alpha(.75f));
            c.Fill(Box(-29, -5, 58, 10), White.Alpha(.75f));
            c.Solid(Circle(0, 0, 11), Brass, 3);
        }),
        new("helmet", "头盔", Coral, (c, t) =>
        {
            c.Solid(Soft(-2, -32, 4, -48, 26, -48, 44, -30, 40, -10, 28, -26), t, 3.5f);
            c.Solid(Svg("M-35 28 V0 Q-34 -34 0 -34 Q34 -34 35 0 V28 Q18 40 0 40 Q-18 40 -35 28 Z"), Metal, 4);
            c.Solid(Svg("M-35 -4 Q0 -14 35 -4 V12 Q0 2 -35 12 Z"), Rgb(0x3A4670), 3);
            foreach (var x in new[] { -20f, -10, 10, 20 }) c.Line(x, 18, x, 30, Metal.Ink(), 3.5f);
            c.Solid(Box(-5, -35, 10, 74, 4), Brass, 3);
        }),
        new("armor", "铠甲", Sky, (c, t) =>
        {
            c.Solid(Svg("M-38 -28 Q-22 -34 -14 -40 Q0 -28 14 -40 Q22 -34 38 -28 L34 -4 L25 -6 V34 Q0 44 -25 34 V-6 L-34 -4 Z"), t, 4);
            c.Line(Svg("M0 -26 V36 M-22 6 Q0 14 22 6"), t.Dark(.4f), 3);
            c.Solid(Circle(0, -8, 9), Brass, 3);
        }),
        new("boots", "战靴", Leather, (c, t) =>
        {
            foreach (var x in new[] { 12f, -14 })
            {
                c.Solid(Svg(Invariant($"M{x - 14} -38 H{x + 10} L{x + 9} 10 Q{x + 30} 12 {x + 28} 32 H{x - 16} Z")), x > 0 ? t.Dark(.12f) : t, 3.5f);
                c.Solid(Box(x - 17, -40, 30, 12, 5), Brass, 3);
            }
        }),
        new("gloves", "手套", Coral, (c, t) =>
        {
            c.Solid(Svg("M-22 -4 Q-24 -34 -12 -34 Q-6 -42 2 -36 Q10 -42 16 -32 Q26 -30 24 -4 L22 12 H-16 L-34 0 Q-40 -12 -30 -14 Z"), t, 4);
            c.Solid(Box(-21, 10, 48, 24, 6), t.Light(.4f), 3.5f);
        }),
        new("ring", "指环", Coral, (c, t) =>
        {
            c.Tube(Circle(0, 13, 25), Brass, 10);
            c.Line(Svg("M-19 2 A25 25 0 0 1 -2 -11"), White.Alpha(.8f), 3);
            c.At(0, -22, .52f, () => Diamond(c, t));
        }),
        new("necklace", "项链", Violet, (c, t) =>
        {
            c.Tube(Svg("M-34 -36 Q-32 10 0 16 Q32 10 34 -36"), Brass, 5);
            c.Solid(Svg("M0 6 Q20 22 13 36 Q0 48 -13 36 Q-20 22 0 6 Z"), t, 3.5f);
            c.Fill(Circle(-5, 28, 4), White.Alpha(.8f));
        }),

        // Tools and machines
        new("hammer", "铁锤", Steel, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Tube(0, -10, 0, 42, Leather.Light(.15f), 8);
            c.Solid(Box(-32, -38, 64, 28, 7), t, 4);
            c.Solid(Box(-32, -38, 13, 28, 5), t.Light(.35f), 3);
        }, 35)),
        new("pickaxe", "矿镐", Steel, (c, t) => c.At(0, 4, 1, () =>
        {
            c.Tube(0, -24, 0, 40, Leather.Light(.15f), 7);
            c.Solid(Svg("M-42 -8 Q-26 -38 0 -38 Q26 -38 42 -8 Q22 -24 0 -23 Q-22 -24 -42 -8 Z"), t, 4);
        }, 30)),
        new("axe", "伐木斧", Coral, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Tube(0, -38, 0, 42, Leather.Light(.15f), 7);
            c.Solid(Svg("M-4 -34 Q18 -34 32 -44 Q44 -20 32 6 Q18 -6 -4 -8 Z"), t, 4);
            c.Line(Svg("M32 -40 Q41 -20 32 2"), White, 3.5f);
        }, 25)),
        new("wrench", "扳手", Steel, (c, t) => c.At(0, 0, 1,
            () => c.Solid(Svg("M-8 40 V-8 Q-22 -16 -20 -34 L-8 -42 V-24 H8 V-42 L20 -34 Q22 -16 8 -8 V40 Q0 48 -8 40 Z"), t, 4), 38)),
        new("gear", "齿轮", Steel, (c, t) => Gear(c, 40, t)),
        new("wheel", "车轮", NavyLight, (c, t) =>
        {
            c.Solid(Circle(0, 0, 41), t, 4);
            c.Solid(Circle(0, 0, 26), Metal, 3);
            for (int i = 0; i < 5; i++) c.Line(0, 0, 22 * Sin(i * 2 * PI / 5), -22 * Cos(i * 2 * PI / 5), Steel.Dark(.3f), 6);
            c.Solid(Circle(0, 0, 8), Brass, 3);
        }),
        new("engine", "引擎", Coral, (c, t) =>
        {
            c.Solid(Box(-38, -4, 76, 36, 7), Steel, 4);
            for (int i = 0; i < 3; i++) c.Solid(Box(-32 + i * 22, -38, 18, 36, 5), t, 3.5f);
            for (int i = 0; i < 3; i++) for (int k = 0; k < 3; k++) c.Line(-28 + i * 22, -28 + k * 8, -19 + i * 22, -28 + k * 8, t.Dark(.4f), 2.5f);
            c.Solid(Circle(-18, 14, 9), Brass, 3);
            c.Solid(Circle(16, 14, 12), Metal, 3);
        }),
        new("car", "跑车", Coral, (c, t) =>
        {
            c.Solid(Svg("M-26 2 Q-20 -24 -4 -24 H10 Q20 -22 30 0 Z"), Glass, 3.5f);
            c.Line(4, -23, 4, 0, t.Ink(), 3.5f);
            c.Solid(Svg("M-44 20 V6 Q-42 -3 -26 -2 H28 Q44 0 45 10 V20 Q44 25 38 25 H-38 Q-44 25 -44 20 Z"), t, 4);
            foreach (var x in new[] { -24f, 25 }) { c.Solid(Circle(x, 23, 13), NavyLight, 3.5f); c.Solid(Circle(x, 23, 5.5f), Metal, 0); }
            c.Fill(Circle(39, 8, 4), Brass.Light(.5f));
        }),
        new("bomb", "炸弹", NavyLight, (c, t) =>
        {
            c.Tube(Curve(14, -24, 24, -36, 36, -32), Leather.Light(.4f), 4);
            c.Solid(Circle(-4, 8, 34), t, 4);
            c.At(10, -20, 1, () => c.Solid(Box(-11, -8, 22, 14, 4), Steel, 3), 35);
            c.Fill(Oval(-17, -6, 8, 6), White.Alpha(.75f));
            c.Fill(Star(38, -33, 13, 8, .45f, 1), Coral);
            c.Fill(Star(38, -33, 8, 8, .45f, 1), Gold.Light(.4f));
        }),
        new("magnet", "磁铁", Coral, (c, t) =>
        {
            const string u = "M-26 -34 V6 A26 26 0 0 0 26 6 V-34";
            c.Tube(Svg(u), t, 21);
            c.Line(Svg("M-32 -14 V5 A32 32 0 0 0 -8 36"), t.Light(.6f), 4);
            c.Solid(Box(-38, -42, 24, 18, 3), White, 3.5f);
            c.Solid(Box(14, -42, 24, 18, 3), White, 3.5f);
        }),
        new("hourglass", "沙漏", Sky, (c, t) =>
        {
            c.Solid(Svg("M-25 -34 H25 Q26 -10 5 0 Q26 10 25 34 H-25 Q-26 10 -5 0 Q-26 -10 -25 -34 Z"), Ice, 3.5f);
            c.Fill(Svg("M-17 -14 H17 Q12 -6 2 -1 V16 Q16 20 18 30 H-18 Q-16 20 -2 16 V-1 Q-12 -6 -17 -14 Z"), Brass);
            foreach (var y in new[] { -40f, 40 }) c.Solid(Box(-33, y - 7, 66, 14, 6), t, 3.5f);
        }),
        new("clock", "加速", Sky, (c, t) =>
        {
            c.Solid(Circle(0, 0, 40), t, 4);
            c.Solid(Circle(0, 0, 30), White, 2.5f);
            c.Line(0, 0, 0, -19, Navy, 6);
            c.Line(0, 0, 13, 8, Navy, 6);
            c.Fill(Circle(0, 0, 4.5f), Coral);
        }),
        new("compass", "罗盘", Brass, (c, t) =>
        {
            c.Solid(Circle(0, 2, 39), t, 4);
            c.Solid(Circle(0, 2, 28), White, 2.5f);
            c.At(0, 2, 1, () => { c.Solid(Poly(1, 0, -25, 8, 0, -8, 0), Coral, 2.5f); c.Solid(Poly(1, 0, 25, 8, 0, -8, 0), Sky, 2.5f); }, 32);
            c.Fill(Circle(0, 2, 4), Brass);
        }),
        new("telescope", "望远镜", Coral, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Box(-44, -9, 26, 18, 4), Brass, 3.5f);
            c.Solid(Box(-22, -13, 34, 26, 4), t, 3.5f);
            c.Solid(Box(8, -17, 32, 34, 5), Brass, 3.5f);
            c.Solid(Box(36, -18, 9, 36, 4), Glass, 3);
        }, -32)),
        new("lantern", "提灯", Amber, (c, t) =>
        {
            c.Line(Svg("M-14 -28 Q0 -50 14 -28"), Leather.Ink(), 5);
            c.Fill(Circle(0, 6, 46), Glow(0, 6, 46, t.Light(.4f).Alpha(.6f), t.Alpha(0)));
            c.Solid(Svg("M-24 -16 H24 L19 28 H-19 Z"), t.Light(.45f), 3.5f);
            c.Solid(Svg("M0 -10 Q14 6 9 17 Q0 26 -9 17 Q-13 6 0 -10 Z"), Coral, 0);
            c.Fill(Oval(0, 14, 5, 8), Gold.Light(.4f));
            c.Solid(Box(-27, -26, 54, 12, 5), Steel.Dark(.2f), 3.5f);
            c.Solid(Box(-24, 26, 48, 12, 5), Steel.Dark(.2f), 3.5f);
        }),
        new("bell", "铃铛", Brass, (c, t) =>
        {
            c.Solid(Circle(0, 31, 10), t.Dark(.2f), 3.5f);
            c.Solid(Svg("M0 -38 Q26 -36 26 0 Q27 16 36 24 H-36 Q-27 16 -26 0 Q-26 -36 0 -38 Z"), t, 4);
            c.Solid(Circle(0, -39, 6), Coral, 3);
        }),
        new("camera", "相机", Coral, (c, t) =>
        {
            c.Solid(Box(-16, -34, 32, 20, 6), t.Dark(.15f), 3.5f);
            c.Solid(Box(-42, -24, 84, 54, 10), t, 4);
            c.Solid(Circle(0, 3, 20), White, 3.5f);
            c.Solid(Circle(0, 3, 13), NavyLight, 2.5f);
            c.Fill(Circle(-5, -2, 4), White.Alpha(.9f));
            c.Fill(Circle(30, -13, 4.5f), Brass);
        }),
        new("horn", "号角", Brass, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Svg("M-38 -8 L14 -14 Q32 -26 38 -34 V34 Q32 26 14 14 L-38 8 Z"), t, 4);
            c.Solid(Oval(38, 0, 8, 34), t.Light(.3f), 3.5f);
            c.Solid(Box(-44, -10, 10, 20, 4), Coral, 3);
        }, -20)),

        // Goods
        new("wood", "木材", Wood, (c, t) =>
        {
            foreach (var (x, y) in new[] { (-15f, 14f), (17, 14), (1, -12) })
            {
                c.Solid(Box(x - 24, y - 14, 44, 28, 13), t, 3.5f);
                c.Solid(Circle(x - 12, y, 14), t.Light(.45f), 3);
                c.Line(Circle(x - 12, y, 7), t.Dark(.15f), 2.5f);
            }
        }),
        new("stone", "石料", Stone, (c, t) =>
        {
            c.Solid(Poly(5, -42, 26, -30, -10, -4, -16, 10, 8, 6, 32), t.Dark(.08f), 3.5f);
            c.Solid(Poly(5, -8, 34, -6, 0, 16, -30, 38, -6, 42, 28), t, 4);
            c.Fill(Poly(2, 0, 2, 16, -22, 22, -4, 8, 8), White.Alpha(.5f));
        }),
        new("ingot", "钢锭", Steel, (c, t) =>
        {
            foreach (var (x, y) in new[] { (-17f, 18f), (20, 16), (1, -8) })
            {
                c.Solid(Poly(3, x - 24, y + 13, x - 17, y - 7, x + 15, y - 7, x + 24, y + 13), t, 3.5f);
                c.Solid(Poly(2, x - 17, y - 7, x - 9, y - 16, x + 9, y - 16, x + 15, y - 7), t.Light(.5f), 3);
            }
        }),
        new("crystal", "晶石", Violet, (c, t) =>
        {
            c.At(-18, 12, .7f, () => Shard(c, t.Dark(.1f)), -26);
            c.At(20, 14, .62f, () => Shard(c, t.Light(.1f)), 28);
            Shard(c, t);
        }),
        new("cloth", "布匹", Rose, (c, t) =>
        {
            c.Solid(Svg("M-34 -22 Q-10 -34 34 -24 V18 Q6 8 -34 24 Z"), t, 4);
            c.Line(Svg("M-30 -8 Q-4 -20 30 -10 M-30 8 Q-4 -4 30 6"), White.Alpha(.7f), 4);
            c.Solid(Oval(-33, 1, 9, 24), t.Light(.3f), 3.5f);
        }),
        new("chest", "宝箱", Wood, Chest),
        new("gift", "礼盒", Coral, (c, t) =>
        {
            c.Solid(Box(-32, -8, 64, 46, 5), t, 4);
            c.Fill(Box(-7, -6, 14, 42), Brass);
            c.Solid(Box(-38, -20, 76, 18, 6), t.Light(.15f), 4);
            c.Fill(Box(-7, -18, 14, 14), Brass);
            c.Solid(Soft(-2, -22, -18, -44, -34, -34, -22, -20), Brass, 3);
            c.Solid(Soft(2, -22, 18, -44, 34, -34, 22, -20), Brass, 3);
        }),
        new("bag", "背包", Leather, (c, t) =>
        {
            c.Tube(Svg("M-14 -26 Q-14 -44 0 -44 Q14 -44 14 -26"), t.Dark(.15f), 4.5f);
            c.Solid(Svg("M-30 -28 H30 Q40 8 36 32 Q34 40 24 40 H-24 Q-34 40 -36 32 Q-40 8 -30 -28 Z"), t, 4);
            c.Solid(Svg("M-33 -26 H33 Q35 0 20 6 H-20 Q-35 0 -33 -26 Z"), t.Light(.22f), 3.5f);
            c.Solid(Box(-9, -4, 18, 20, 5), Brass, 3);
        }),
        new("key", "钥匙", Brass, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Svg("M-5 -8 H5 V40 H19 V30 H13 V24 H19 V14 H5 Z"), t, 4);
            c.Tube(Circle(0, -22, 15), t, 9);
            c.Line(Svg("M-11 -30 A15 15 0 0 1 2 -37"), White, 3);
        }, 35)),
        new("potion", "药剂", Coral, (c, t) =>
        {
            c.Solid(Box(-9, -44, 18, 15, 4), Wood.Light(.2f), 3);
            c.Solid(Svg("M-10 -32 H10 V-12 Q34 -2 32 20 Q28 42 0 42 Q-28 42 -32 20 Q-34 -2 -10 -12 Z"), Ice, 4);
            using var liquid = Svg("M-27 10 Q-12 4 0 9 Q13 14 27 8 Q30 37 0 37 Q-30 37 -27 10 Z");
            c.Fill(liquid, t);
            c.Fill(Circle(-8, 24, 4.5f), t.Light(.6f));
            c.Fill(Circle(8, 19, 3.2f), t.Light(.6f));
            c.Line(Svg("M-22 4 Q-20 -4 -11 -7"), White, 4.5f);
        }),
        new("fruit", "蜜桃", Rose, (c, t) =>
        {
            c.Solid(Svg("M0 -18 Q30 -34 36 -2 Q34 34 0 40 Q-34 34 -36 -2 Q-30 -34 0 -18 Z"), t, 4);
            c.Line(Curve(0, -16, -6, 6, 2, 28), t.Dark(.25f), 3);
            c.Solid(Svg("M2 -18 Q6 -42 34 -40 Q30 -18 2 -18 Z"), Leaf, 3.5f);
        }),
        new("bread", "面包", Rgb(0xE9A352), (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Soft(-42, 4, -36, -18, -10, -24, 22, -22, 42, -4, 36, 18, 6, 24, -28, 22), t, 4);
            foreach (var x in new[] { -20f, 0, 20 }) c.Line(Curve(x - 6, -12, x + 2, -2, x + 4, 10), t.Light(.65f), 6);
        }, -18)),
        new("fish", "鲜鱼", Sky, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Poly(4, 20, 0, 46, -22, 40, 0, 46, 22), t.Dark(.1f), 3.5f);
            c.Solid(Soft(-42, 2, -22, -20, 6, -20, 28, 0, 6, 22, -22, 21), t, 4);
            c.Fill(Soft(-34, 10, -6, 8, 18, 6, 2, 18, -22, 18), White.Alpha(.6f));
            c.Fill(Circle(-25, -4, 6), White);
            c.Fill(Circle(-26, -4, 3.4f), Navy);
            c.Line(Curve(-10, -12, -4, 0, -10, 12), t.Dark(.35f), 3);
        }, -12)),
        new("meat", "烤肉", Rgb(0xE07A4B), (c, t) => c.At(0, 0, 1, () =>
        {
            c.Tube(8, 8, 34, 34, Cream, 9);
            c.Solid(Circle(37, 30, 7), Cream, 3);
            c.Solid(Circle(30, 37, 7), Cream, 3);
            c.Solid(Soft(-38, -10, -26, -36, 4, -34, 20, -10, 14, 14, -12, 20, -32, 12), t, 4);
            c.Line(Curve(-28, -10, -16, -25, 0, -25), White.Alpha(.65f), 5);
        })),
        new("cake", "蛋糕", Rose, (c, t) =>
        {
            c.Solid(Svg("M-36 -2 L30 -18 Q40 -10 38 4 V30 L-36 34 Z"), Rgb(0xFFE2A8), 4);
            c.Fill(Svg("M-34 12 L36 6 V13 L-34 20 Z"), t);
            c.Solid(Svg("M-38 0 L28 -24 Q44 -14 39 0 Q30 8 24 1 Q16 10 8 3 Q-2 12 -10 5 Q-20 14 -38 6 Z"), t.Light(.35f), 3.5f);
            c.Solid(Circle(10, -24, 10), Coral, 3);
        }),
        new("coffee", "咖啡", White, (c, t) =>
        {
            c.Tube(Svg("M26 -4 Q46 -6 42 10 Q38 22 22 20"), t, 6);
            c.Solid(Svg("M-34 -12 H30 Q30 30 10 36 H-14 Q-34 30 -34 -12 Z"), t, 4);
            c.Solid(Oval(-2, -12, 32, 9), Leather.Dark(.2f), 3.5f);
            c.Line(Curve(-12, -26, -6, -33, -12, -42), White.Alpha(.9f), 4.5f);
            c.Line(Curve(6, -26, 12, -33, 6, -42), White.Alpha(.9f), 4.5f);
        }),
        new("egg", "奇蛋", Leaf, (c, t) =>
        {
            using var e = Svg("M0 -42 Q32 -22 32 10 Q30 40 0 41 Q-30 40 -32 10 Q-32 -22 0 -42 Z");
            c.Solid(e, Cream, 4);
            c.Inside(e, () =>
            {
                c.Fill(Circle(-18, 0, 10), t);
                c.Fill(Circle(14, -14, 8), t);
                c.Fill(Circle(10, 20, 12), t);
                c.Fill(Circle(-14, 32, 8), t);
            });
            c.Line(Curve(-20, -10, -14, -22, -7, -29), White, 4.5f);
        }),
        new("flower", "鲜花", Rose, (c, t) =>
        {
            c.Tube(Curve(0, 4, 4, 24, 0, 44), Leaf, 4.5f);
            c.Solid(Svg("M2 32 Q14 14 32 18 Q24 36 2 32 Z"), Leaf, 3);
            for (int i = 0; i < 6; i++) c.At(0, -12, 1, () => c.Solid(Oval(0, -18, 11, 14), t, 3), i * 60);
            c.Solid(Circle(0, -12, 11), Gold, 3);
        }),
        new("leaf", "灵叶", Leaf, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Svg("M0 40 Q-34 20 -26 -12 Q-18 -34 8 -44 Q36 -12 26 14 Q18 34 0 40 Z"), t, 4);
            c.Line(Curve(0, 44, 2, 6, 7, -30), t.Dark(.35f), 3.5f);
            c.Line(Svg("M2 12 L-14 2 M3 0 L17 -9"), t.Dark(.35f), 3);
        }, 20)),
        new("feather", "羽毛", Sky, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Svg("M-4 30 Q-28 4 -12 -28 Q0 -46 10 -46 Q26 -20 20 6 Q14 24 -4 30 Z"), t, 4);
            c.Line(Curve(-8, 46, 0, 10, 8, -32), White, 4);
            c.Line(Svg("M20 0 L8 -2 M-20 4 L-8 6"), t.Ink(), 3);
        }, 24)),
        new("shell", "贝壳", Peach, (c, t) =>
        {
            using var s = Svg("M0 34 Q-46 16 -38 -14 Q-26 -38 0 -38 Q26 -38 38 -14 Q46 16 0 34 Z");
            c.Solid(s, t, 4);
            foreach (var x in new[] { -26f, -13, 0, 13, 26 }) c.Line(0, 32, x, -27 + MathF.Abs(x) * .35f, Rose.Alpha(.6f), 3.5f);
            c.Solid(Box(-12, 28, 24, 12, 5), t.Dark(.08f), 3);
        }),
        new("anchor", "船锚", Royal, (c, t) =>
        {
            const string a = "M0 -18 V38 M-34 10 Q-30 38 0 38 Q30 38 34 10 M-16 -10 H16";
            c.Line(Svg(a), t.Ink(), 17);
            c.Line(Circle(0, -29, 9), t.Ink(), 15);
            c.Line(Svg(a), t, 9.5f);
            c.Line(Circle(0, -29, 9), t, 7.5f);
            c.Line(Svg("M-2 -10 V30"), t.Light(.6f), 3);
        }),
        new("dice", "骰子", Coral, (c, t) =>
        {
            c.Solid(Poly(6, 0, -42, 37, -21, 37, 21, 0, 42, -37, 21, -37, -21), t, 4);
            c.Fill(Poly(5, 0, -37, 31, -20, 0, -2, -31, -20), t.Light(.4f));
            c.Fill(Poly(4, 3, 3, 33, -14, 33, 18, 3, 36), t.Dark(.18f));
            c.Fill(Oval(0, -20, 8, 5), White);
            foreach (var (x, y) in new[] { (-26f, -3f), (-11, 24), (-18, 10) }) c.Fill(Oval(x, y, 4, 5.5f), White);
            foreach (var (x, y) in new[] { (12f, 8f), (25, 15) }) c.Fill(Oval(x, y, 4, 5.5f), White);
        }),
        new("briefcase", "公文包", Leather, (c, t) =>
        {
            c.Tube(Svg("M-15 -20 V-34 H15 V-20"), t.Dark(.2f), 6);
            c.Solid(Box(-42, -22, 84, 58, 9), t, 4);
            c.Line(-40, 4, 40, 4, t.Dark(.4f), 3.5f);
            c.Solid(Box(-9, -4, 18, 16, 4), Brass, 3);
        }),
        new("heart", "心意", Coral, (c, t) => c.Solid(Svg("M0 38 Q-42 8 -40 -14 Q-36 -36 -16 -35 Q-5 -34 0 -22 Q5 -34 16 -35 Q36 -36 40 -14 Q42 8 0 38 Z"), t, 4)),
        new("flame", "火种", Amber, (c, t) =>
        {
            c.Solid(Svg("M2 -46 Q34 -14 31 12 Q28 42 0 42 Q-30 42 -31 12 Q-30 -6 -18 -16 Q-16 -2 -8 -2 Q-14 -26 2 -46 Z"), t, 4);
            c.Fill(Svg("M2 -10 Q18 8 15 22 Q12 36 0 36 Q-14 36 -15 20 Q-12 6 2 -10 Z"), Gold.Light(.4f));
        }),

        // Symbols of the interface
        new("city", "城市", Coral, (c, t) =>
        {
            c.Solid(Box(-40, -6, 32, 42, 4), Sky, 3.5f);
            c.Solid(Box(14, -16, 26, 52, 4), Honey, 3.5f);
            foreach (var (x, y) in new[] { (-34f, 2f), (-34, 15), (29, -8), (29, 6) }) c.Fill(Box(x, y, 6, 8, 1), White);
            c.Solid(Box(-20, -10, 40, 46, 3), Cream, 4);
            c.Solid(Poly(4, -28, -8, 0, -42, 28, -8), t, 4);
            c.Solid(Box(-8, 12, 16, 24, 6), Leather, 3);
        }),
        new("hero", "英雄", Coral, (c, t) =>
        {
            c.Solid(Svg("M-34 40 Q-34 8 0 8 Q34 8 34 40 Z"), t, 4);
            c.Solid(Poly(2, -9, 9, 0, 24, 9, 9), White, 2.5f);
            c.Solid(Circle(0, -13, 24), Rgb(0xFFDCBC), 4);
            c.Solid(Svg("M-25 -10 Q-30 -42 0 -42 Q30 -42 25 -10 Q18 -22 6 -24 Q-12 -20 -25 -10 Z"), Leather.Dark(.2f), 3.5f);
        }),
        new("ship", "出海", Coral, Ship),
        new("gate", "副本", Violet, (c, t) =>
        {
            c.Solid(Svg("M-38 40 V-8 A38 34 0 0 1 38 -8 V40 Z"), Stone, 4);
            using var door = Svg("M-24 40 V-4 A24 22 0 0 1 24 -4 V40 Z");
            c.Fill(door, Glow(0, 12, 34, t.Light(.75f), t, t.Dark(.45f)));
            c.Line(door, Stone.Ink(), 3.5f);
            c.Line(Curve(-10, 18, 2, 6, 11, 16, 0, 26, -6, 18), White.Alpha(.9f), 4);
            foreach (var a in new[] { -60f, -20, 20, 60 }) c.At(0, 0, 1, () => c.Line(0, -39, 0, -29, Stone.Ink().Alpha(.6f), 3), a);
        }),
        new("alliance", "联盟", Sky, (c, t) =>
        {
            c.At(0, 0, 1, () => c.Solid(Poly(2, -5, 30, -5, -34, 0, -44, 5, -34, 5, 30), Metal, 3), 45);
            c.At(0, 0, 1, () => c.Solid(Poly(2, -5, 30, -5, -34, 0, -44, 5, -34, 5, 30), Metal, 3), -45);
            c.Solid(Svg("M0 -28 L28 -20 V6 Q26 28 0 40 Q-26 28 -28 6 V-20 Z"), t, 4);
            c.Solid(Star(0, 4, 16), Brass, 2.5f);
        }),
        new("task", "任务", Honey, (c, t) =>
        {
            c.Solid(Box(-32, -34, 64, 76, 8), t, 4);
            c.Solid(Box(-25, -24, 50, 59, 4), White, 2.5f);
            c.Solid(Box(-14, -43, 28, 16, 6), Steel, 3.5f);
            foreach (var y in new[] { -8f, 8, 24 }) { c.Line(Svg(Invariant($"M-18 {y} l4 4 l7 -8")), Leaf, 4.5f); c.Line(0, y, 17, y, Slate, 4.5f); }
        }),
        new("chat", "聊天", Leaf, (c, t) =>
        {
            c.Solid(Svg("M-40 -8 Q-40 -34 0 -34 Q40 -34 40 -8 Q40 18 4 18 L-20 38 L-16 16 Q-40 12 -40 -8 Z"), t, 4);
            foreach (var x in new[] { -18f, 0, 18 }) c.Fill(Circle(x, -8, 5.5f), White);
        }),
        new("shop", "商店", Coral, (c, t) =>
        {
            c.Solid(Box(-32, -8, 64, 46, 4), Cream, 4);
            c.Solid(Box(-24, 8, 20, 30, 3), Leather, 3);
            c.Solid(Box(3, 8, 22, 17, 3), Glass, 3);
            using var roof = Svg("M-34 -38 H34 L42 -10 A8 8 0 0 1 25.5 -10 A8 8 0 0 1 8.5 -10 A8 8 0 0 1 -8.5 -10 A8 8 0 0 1 -25.5 -10 A8 8 0 0 1 -42 -10 Z");
            c.Fill(roof, t);
            c.Inside(roof, () => { c.Fill(Poly(0, -20, -38, -7, -38, -9, 0, -25, 0), White); c.Fill(Poly(0, 7, -38, 20, -38, 25, 0, 9, 0), White); });
            c.Line(roof, t.Ink(), 4);
        }),
        new("build", "建造", Honey, (c, t) =>
        {
            c.At(4, 6, .82f, () => Named("hammer").Paint(c, Steel));
            c.Solid(Svg("M-44 2 H0 Q4 2 3 -3 H-4 Q-5 -30 -22 -30 Q-40 -30 -41 -3 H-47 Q-48 2 -44 2 Z"), t, 3.5f);
            c.Line(-22, -29, -22, -5, t.Dark(.3f), 4);
        }),
        new("lock", "未解锁", Brass, (c, t) =>
        {
            c.Tube(Svg("M-18 -4 V-18 A18 18 0 0 1 18 -18 V-4"), Metal, 9);
            c.Solid(Box(-30, -8, 60, 46, 10), t, 4);
            c.Fill(Svg("M0 6 a7 7 0 0 1 4 12 l2 10 h-12 l2 -10 a7 7 0 0 1 4 -12 Z"), t.Ink());
        }),
        new("rank", "排行", Honey, (c, t) =>
        {
            c.Solid(Box(-40, 4, 26, 36, 4), Sky, 3.5f);
            c.Solid(Box(14, 12, 26, 28, 4), Coral, 3.5f);
            c.Solid(Box(-14, -12, 28, 52, 4), t, 3.5f);
            c.Solid(Star(0, -29, 15), Brass, 3);
        }),
        new("friends", "好友", Leaf, (c, t) =>
        {
            c.At(16, 4, .74f, () => Named("hero").Paint(c, Sky));
            c.At(-12, 6, .8f, () => Named("hero").Paint(c, t));
        }),
    ];

    static SKColor NavyLight => Rgb(0x4C5A86);
    static SKColor Royal => Rgb(0x4C86EA);
    static SKColor Rose => Rgb(0xF77F9E);
    static SKColor Peach => Rgb(0xFFCFB5);
    static SKColor Ice => Rgb(0xE4F5FF);
    static SKColor Honey => Rgb(0xFFC04A);

    static readonly Dictionary<string, Kind> ByKey = All.ToDictionary(k => k.Key);

    public static Kind Named(string key) => ByKey[key];
    public static bool Knows(string key) => ByKey.ContainsKey(key);

    /// <summary>Draws an icon. A key without a recipe is taken as a picture character of the system's font: "🪁".</summary>
    public static void Draw(SKCanvas c, string key, float x, float y, float size, SKColor? color = null)
    {
        if (ByKey.TryGetValue(key, out var kind)) c.At(x, y, size / 100, () => kind.Paint(c, color ?? kind.Color));
        else c.Picture(key, x, y, size);
    }

    // ---- Recipes that several icons share ----

    static void Coin(SKCanvas c, float x, float y, float r, SKColor t)
    {
        c.Solid(Oval(x, y + r * .14f, r, r), t.Dark(.25f), r * .11f);
        c.Solid(Circle(x, y, r), t, r * .09f);
        c.Line(Circle(x, y, r * .72f), t.Dark(.25f), r * .09f);
        c.Fill(Star(x, y + r * .03f, r * .48f, round: r * .08f), t.Dark(.3f));
        c.Fill(Star(x, y - r * .05f, r * .46f, round: r * .08f), t.Light(.7f));
    }

    static void Diamond(SKCanvas c, SKColor t)
    {
        c.Solid(Poly(3, -24, -32, 24, -32, 44, -6, 0, 42, -44, -6), t, 4);
        c.Fill(Poly(0, -22, -29, 0, -29, -16, -6, -40, -6), t.Light(.65f));
        c.Fill(Poly(0, 0, -29, 22, -29, 40, -6, 16, -6), t.Light(.3f));
        c.Fill(Poly(0, 0, -29, 16, -6, -16, -6), t.Light(.85f));
        c.Fill(Poly(0, -16, -6, 16, -6, 0, 38), t.Light(.45f));
        c.Fill(Poly(0, 16, -6, 40, -6, 0, 38), t.Dark(.18f));
    }

    static void Shard(SKCanvas c, SKColor t)
    {
        c.Solid(Poly(2, 0, -46, 19, -22, 15, 34, 0, 44, -15, 34, -19, -22), t, 4);
        c.Fill(Poly(0, -16, -20, 0, -42, 0, 40, -13, 32), t.Light(.5f).Alpha(.9f));
        c.Fill(Poly(0, 4, -18, 16, -20, 12, 32, 4, 36), t.Dark(.2f).Alpha(.7f));
    }

    static void Book(SKCanvas c, SKColor t) => c.At(0, 0, 1, () =>
    {
        c.Solid(Svg("M-28 -40 H30 V34 Q30 42 22 42 H-26 Q-34 42 -34 34 V-32 Q-34 -40 -28 -40 Z"), t.Dark(.15f), 4);
        c.Solid(Box(-26, 24, 54, 13, 3), Cream, 2.5f);
        c.Solid(Svg("M-28 -40 H30 V24 H-26 Q-34 24 -34 32 V-32 Q-34 -40 -28 -40 Z"), t, 3.5f);
        c.Fill(Box(-24, -40, 5, 64), t.Dark(.25f));
        c.Solid(Star(5, -8, 16), Brass, 2.5f);
    }, -8);

    static void Gear(SKCanvas c, float r, SKColor t)
    {
        var p = Circle(0, 0, r * .78f);
        for (int i = 0; i < 8; i++) p = p.Plus(Box(-r * .17f, -r, r * .34f, r * .5f, 3).With(SKMatrix.CreateRotationDegrees(i * 45)));
        c.Solid(p.Minus(Circle(0, 0, r * .32f)), t, 4);
    }

    static void Chest(SKCanvas c, SKColor t)
    {
        c.Solid(Box(-40, -4, 80, 40, 5), t, 4);
        c.Solid(Svg("M-40 0 V-14 Q-38 -36 -18 -36 H18 Q38 -36 40 -14 V0 Z"), t.Light(.12f), 4);
        foreach (var x in new[] { -27f, 27 }) { c.Solid(Box(x - 6, -35, 12, 35, 2), Brass, 2.5f); c.Solid(Box(x - 6, 0, 12, 36, 2), Brass, 2.5f); }
        c.Line(-40, 0, 40, 0, t.Ink(), 4);
        c.Solid(Box(-11, -9, 22, 22, 6), Brass, 3.5f);
        c.Fill(Circle(0, 0, 4), t.Ink());
        c.Line(0, 1, 0, 7, t.Ink(), 3.5f);
    }

    static void Ship(SKCanvas c, SKColor t)
    {
        c.Tube(0, -44, 0, 14, Leather, 4);
        c.Solid(Svg("M4 -38 Q36 -18 34 8 H4 Z"), White, 3.5f);
        c.Solid(Svg("M-4 -30 Q-28 -12 -28 8 H-4 Z"), t, 3.5f);
        c.Solid(Svg("M-44 12 H44 Q38 38 24 40 H-24 Q-38 36 -44 12 Z"), Wood, 4);
        c.Line(-36, 21, 36, 21, Wood.Light(.5f), 3.5f);
    }
}
