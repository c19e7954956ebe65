namespace Yunfan.Art;

public static partial class Items
{
    /// <summary>Materials, food and finds.</summary>
    static Kind[] Goods() =>
    [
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
        new("whetstone", "磨石", Stone, (c, t) =>
        {
            c.Solid(Poly(4, -24, 0, 24, 0, 40, 40, -40, 40), Rgb(0xC98B57), 3.5f);
            c.Solid(Circle(0, -6, 34), t, 4);
            c.Line(Circle(0, -6, 23), t.Light(.5f), 3);
            c.Solid(Circle(0, -6, 9), Gold, 3);
            Fx.Spark(c, 32, -32, 12);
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
        new("chest_open", "开启的宝箱", Wood, (c, t) =>
        {
            c.Solid(Svg("M-38 -10 L-32 -38 Q-30 -44 -22 -44 H22 Q30 -44 32 -38 L38 -10 Z"), t.Dark(.2f), 4);
            c.Fill(Svg("M-31 -12 L-27 -34 H27 L31 -12 Z"), t.Dark(.5f));
            c.Fill(Oval(0, -8, 34, 12), Glow(0, -8, 34, Gold.Light(.6f), Gold.Alpha(0)));
            c.Solid(Box(-40, -6, 80, 42, 5), t, 4);
            foreach (var x in new[] { -27f, 27 }) c.Solid(Box(x - 6, -6, 12, 42, 2), Brass, 2.5f);
            c.Solid(Box(-10, -8, 20, 16, 5), Brass, 3.5f);
        }),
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
        new("anchor", "船锚", Sky, (c, t) =>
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
        new("heart", "心意", Coral, (c, t) =>
            c.Solid(Svg("M0 38 Q-42 8 -40 -14 Q-36 -36 -16 -35 Q-5 -34 0 -22 Q5 -34 16 -35 Q36 -36 40 -14 Q42 8 0 38 Z"), t, 4)),
        new("flame", "火种", Amber, (c, t) =>
        {
            c.Solid(Svg("M2 -46 Q34 -14 31 12 Q28 42 0 42 Q-30 42 -31 12 Q-30 -6 -18 -16 Q-16 -2 -8 -2 Q-14 -26 2 -46 Z"), t, 4);
            c.Fill(Svg("M2 -10 Q18 8 15 22 Q12 36 0 36 Q-14 36 -15 20 Q-12 6 2 -10 Z"), Gold.Light(.4f));
        }),
        new("soul", "英魂", Sky, Soul),
        new("winged_soul", "英魂", Sky, WingedSoul),
        new("crowned_soul", "英魂", Sky, (c, t) =>
        {
            WingedSoul(c, t);
            c.At(0, -22, .5f, () => Named("crown").Paint(c, Brass), -8);
        }),
    ];

    /// <summary>A flame with a face.</summary>
    static void Soul(SKCanvas c, SKColor t)
    {
        c.Solid(Svg("M6 -42 Q4 -24 20 -12 Q32 0 30 16 Q27 42 0 42 Q-28 42 -30 16 Q-31 0 -20 -12 Q-18 -4 -12 -4 Q-16 -28 6 -42 Z"), t, 4);
        c.Fill(Oval(0, 19, 21, 17), t.Light(.85f));
        foreach (int x in new[] { -9, 9 }) c.Fill(Oval(x, 16, 3.2f, 5), t.Ink());
        c.Line(Svg("M-4 25 Q0 29 4 25"), t.Ink(), 2.4f);
    }

    static void WingedSoul(SKCanvas c, SKColor t)
    {
        foreach (bool left in new[] { false, true })
            c.At(0, 0, 1, () => c.Solid(Svg("M20 2 Q34 -6 47 -22 Q50 -4 42 4 Q48 8 38 18 Q40 26 22 30 Z"), Cream, 3), 0, left);
        c.At(0, 4, .9f, () => Soul(c, t));
    }
}
