namespace Yunfan.Art;

public static partial class Items
{
    /// <summary>What fields and kitchens give.</summary>
    static Kind[] Food() =>
    [
        new("wheat", "麦穗", Honey, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Tube(0, -10, 0, 44, Leaf, 4);
            for (int i = 0; i < 4; i++)
                foreach (var f in new[] { false, true })
                    c.At(0, -20 + i * 11, 1, () => c.At(9, 0, 1, () => c.Solid(Oval(0, -4, 6.5f, 11), t, 3), 32), 0, f);
            c.Solid(Oval(0, -36, 7, 11), t, 3);
        }, 14)),
        new("corn", "玉米", Gold, (c, t) => c.At(0, 0, 1, () =>
        {
            using var cob = Svg("M0 -44 Q22 -32 20 8 Q14 34 0 36 Q-14 34 -20 8 Q-22 -32 0 -44 Z");
            c.Solid(cob, t, 4);
            c.Inside(cob, () =>
            {
                for (int i = 0; i < 6; i++)
                    for (int k = -2; k < 3; k++) c.Line(Circle(k * 9, -32 + i * 12, 4.5f), t.Dark(.25f), 2);
            });
            c.Solid(Svg("M0 42 Q-34 28 -26 -8 Q-8 10 0 42 Z"), Leaf, 3.5f);
            c.Solid(Svg("M0 42 Q34 28 26 -8 Q8 10 0 42 Z"), Leaf.Dark(.1f), 3.5f);
        }, 16)),
        new("carrot", "萝卜", Amber, (c, t) => c.At(0, 0, 1, () =>
        {
            foreach (var a in new[] { -28f, 0, 28 }) c.At(0, -20, 1, () => c.Solid(Svg("M0 2 Q-10 -14 0 -26 Q10 -14 0 2 Z"), Leaf, 3), a);
            c.Solid(Svg("M-20 -14 Q0 -26 20 -14 Q18 18 0 44 Q-18 18 -20 -14 Z"), t, 4);
            c.Line(Svg("M-16 -2 H-6 M15 6 H5 M-10 18 H-3"), t.Dark(.3f), 3);
        }, 26)),
        new("pumpkin", "南瓜", Amber, (c, t) =>
        {
            c.Tube(Curve(2, -18, 2, -30, 10, -38), Leaf.Dark(.1f), 7);
            foreach (var x in new[] { -24f, 24 }) c.Solid(Oval(x, 10, 18, 26), t.Dark(.08f), 4);
            foreach (var x in new[] { -10f, 10 }) c.Solid(Oval(x, 10, 17, 29), t, 4);
        }),
        new("apple", "苹果", Coral, (c, t) =>
        {
            c.Tube(Curve(0, -18, 2, -30, 8, -40), Leather, 4.5f);
            c.Solid(Svg("M0 -20 Q36 -34 38 2 Q36 40 12 40 Q0 36 -12 40 Q-36 40 -38 2 Q-36 -34 0 -20 Z"), t, 4);
            c.Solid(Svg("M6 -26 Q14 -44 34 -38 Q26 -20 6 -26 Z"), Leaf, 3);
            c.Line(Curve(-26, -2, -22, -12, -14, -15), White, 5);
        }),
        new("grape", "葡萄", Violet, (c, t) =>
        {
            c.Tube(Curve(0, -24, 2, -34, 12, -42), Leather, 4);
            foreach (var (x, y) in new[] { (-20f, -12f), (0, -15), (20, -12), (-11, 4), (11, 4), (0, 20) })
            {
                c.Solid(Circle(x, y + 2, 12.5f), t, 3.5f);
                c.Fill(Circle(x - 4, y - 2, 3), White.Alpha(.8f));
            }
            c.Solid(Svg("M0 -24 Q-8 -42 -28 -36 Q-24 -20 0 -24 Z"), Leaf, 3);
        }),
        new("milk", "牛奶", White, (c, t) =>
        {
            c.Solid(Svg("M-13 -30 H13 V-16 Q26 -8 26 8 V34 Q26 42 18 42 H-18 Q-26 42 -26 34 V8 Q-26 -8 -13 -16 Z"), t, 4);
            c.Solid(Box(-17, -42, 34, 14, 5), Sky, 3.5f);
            c.Solid(Box(-26, 6, 52, 22, 2), Sky, 3);
            c.Fill(Circle(0, 17, 7), White);
        }),
        new("tea", "清茶", Teal, (c, t) =>
        {
            c.Tube(Svg("M-30 -6 Q-48 -4 -40 12 Q-34 20 -24 18"), t, 5);
            c.Solid(Svg("M26 2 L44 -14 L40 6 L26 20 Z"), t, 3.5f);
            c.Solid(Oval(0, 10, 31, 27), t, 4);
            c.Solid(Svg("M-17 -14 Q0 -22 17 -14 Q0 -6 -17 -14 Z"), t.Light(.35f), 3.5f);
            c.Solid(Circle(0, -24, 7), Brass, 3.5f);
            c.Fill(Svg("M0 2 Q14 10 4 26 Q-12 20 0 2 Z"), White.Alpha(.75f));
        }),
        new("dumpling", "点心", Cream, (c, t) =>
        {
            foreach (var (x, y) in new[] { (0f, -16f), (-20, -4), (20, -4) })
            {
                c.Solid(Svg($"M{x - 19} {y + 12} Q{x - 20} {y - 12} {x} {y - 18} Q{x + 20} {y - 12} {x + 19} {y + 12} Z"), White, 3.5f);
                c.Line(Svg($"M{x} {y - 16} V{y - 4} M{x - 7} {y - 13} L{x - 9} {y - 3} M{x + 7} {y - 13} L{x + 9} {y - 3}"),
                    t.Dark(.2f), 2.5f);
            }
            c.Solid(Box(-42, 4, 84, 34, 9), Leather.Light(.25f), 4);
            c.Line(-40, 20, 40, 20, Leather.Dark(.15f), 4);
            foreach (var x in new[] { -24f, 0, 24 }) c.Line(x, 8, x, 34, Leather.Dark(.1f), 2.5f);
        }),
        new("noodle", "汤面", Coral, (c, t) =>
        {
            c.Tube(-6, -12, 30, -44, Leather, 4);
            c.Tube(4, -10, 40, -38, Leather, 4);
            c.Solid(Oval(0, -6, 40, 12), Honey.Light(.35f), 4);
            c.Line(Svg("M-28 -8 Q-18 0 -8 -8 Q2 0 12 -8 Q20 -1 28 -7"), Honey.Dark(.15f), 4);
            c.Solid(Svg("M-41 -4 Q0 14 41 -4 Q38 30 16 38 H-16 Q-38 30 -41 -4 Z"), t, 4);
            c.Line(Svg("M-30 14 Q0 26 30 14"), White, 4);
        }),
        new("honey", "蜂蜜", Honey, (c, t) =>
        {
            c.Solid(Svg("M-24 -24 H24 Q36 -6 34 20 Q32 40 20 42 H-20 Q-32 40 -34 20 Q-36 -6 -24 -24 Z"), t, 4);
            c.Solid(Svg("M-30 -36 H30 V-20 Q20 -18 18 -8 Q12 4 8 -8 Q4 -20 -8 -18 Q-12 2 -18 -10 Q-20 -20 -30 -20 Z"), Cream, 4);
            c.Solid(Box(-14, 6, 28, 20, 5), White, 3);
        }),
        new("candy", "糖果", Rose, (c, t) => c.At(0, 0, 1, () =>
        {
            foreach (var f in new[] { false, true }) c.At(0, 0, 1, () => c.Solid(Poly(3, 20, 0, 46, -19, 40, 0, 46, 19), t.Light(.2f), 3.5f), 0, f);
            c.Solid(Circle(0, 0, 25), t, 4);
            c.Inside(Circle(0, 0, 23), () => { foreach (var x in new[] { -14f, 4, 22 }) c.Line(x - 14, 26, x + 10, -26, White.Alpha(.85f), 7); });
        }, -28)),
        new("icecream", "冰点", Rose, (c, t) =>
        {
            c.Solid(Poly(4, -21, 0, 21, 0, 0, 46), Honey, 4);
            c.Line(Svg("M-12 4 L6 28 M12 4 L-6 28"), Honey.Dark(.25f), 3);
            c.Solid(Soft(-27, 2, -30, -12, -18, -34, 0, -40, 18, -34, 30, -12, 27, 2, 14, 6, 0, 2, -14, 6), t, 4);
            c.Solid(Circle(2, -42, 6), Coral, 3);
            c.Line(Curve(-18, -14, -14, -24, -6, -28), White, 5);
        }),
    ];
}
