namespace Yunfan.Art;

public static partial class Items
{
    /// <summary>Ships' goods and what the sea gives.</summary>
    static Kind[] Sea() =>
    [
        new("helm", "船舵", Leather, (c, t) =>
        {
            for (int i = 0; i < 4; i++) c.At(0, 0, 1, () => c.Tube(0, -42, 0, 42, t.Light(.15f), 6), i * 45);
            c.Tube(Circle(0, 0, 26), t, 10);
            c.Solid(Circle(0, 0, 11), Brass, 3.5f);
        }),
        new("cannon", "火炮", NavyLight, (c, t) =>
        {
            c.At(0, -4, 1, () => { c.Solid(Box(-34, -15, 66, 30, 8), t, 4); c.Solid(Box(24, -19, 18, 38, 5), t.Light(.2f), 4); }, -18);
            c.Solid(Poly(3, -34, 12, 18, 12, 28, 34, -40, 34), Leather, 4);
            foreach (var x in new[] { -24f, 14 }) { c.Solid(Circle(x, 32, 12), t.Light(.15f), 3.5f); c.Solid(Circle(x, 32, 4), Brass, 0); }
        }),
        new("barrel", "木桶", Leather, (c, t) =>
        {
            c.Solid(Svg("M-26 -36 Q0 -44 26 -36 Q40 0 26 36 Q0 44 -26 36 Q-40 0 -26 -36 Z"), t, 4);
            c.Line(Svg("M-10 -38 Q-16 0 -10 39 M10 -38 Q16 0 10 39"), t.Dark(.35f), 3);
            foreach (var y in new[] { -20f, 18 }) c.Line(Svg($"M-32 {y} Q0 {y + 8} 32 {y}"), Steel.Dark(.2f), 7);
        }),
        new("crate", "货箱", Wood, (c, t) =>
        {
            c.Solid(Box(-38, -34, 76, 72, 5), t, 4);
            c.Fill(Box(-28, -24, 56, 52, 2), t.Dark(.28f));
            c.Tube(-26, 26, 26, -22, t.Light(.15f), 8);
            c.Line(Box(-32, -28, 64, 60, 3), t.Light(.2f), 9);
            c.Line(Box(-38, -34, 76, 72, 5), t.Ink(), 4);
        }),
        new("rope", "缆绳", Sand.Dark(.2f), (c, t) =>
        {
            foreach (var y in new[] { 18f, 4, -10 }) c.Tube(Oval(0, y, 32, 13), t, 9);
            c.Tube(Curve(30, -8, 40, -24, 26, -38), t, 8);
        }),
        new("pearl", "珍珠", Ice, (c, t) =>
        {
            using var lid = Svg("M-36 4 Q-46 -20 -32 -34 Q-24 -44 -14 -38 Q-8 -48 2 -41 Q12 -48 19 -37 Q32 -42 36 -28 Q44 -16 36 4 Z");
            c.Solid(lid, Rose.Light(.3f), 4);
            foreach (var x in new[] { -22f, -8, 6, 20 }) c.Line(x * .6f, 2, x * 1.15f, -30, Rose.Dark(.05f).Alpha(.7f), 3.5f);
            c.Solid(Svg("M-40 6 Q0 -14 40 6 Q34 38 0 40 Q-34 38 -40 6 Z"), Rose, 4);
            c.Fill(Svg("M-33 8 Q0 -7 33 8 Q0 26 -33 8 Z"), Rose.Dark(.4f));
            c.Solid(Circle(0, 2, 15), t, 3.5f);
            c.Fill(Circle(-5, -4, 4.5f), White);
        }),
        new("coral", "珊瑚", Coral, (c, t) =>
            c.Tube(Svg("M0 42 V-8 M0 20 Q-24 16 -24 -14 M0 6 Q24 4 24 -24 M-24 -2 Q-38 -6 -38 -24 M24 -10 Q38 -14 38 -30 M0 -4 Q-6 -20 0 -40"),
                t, 10)),
        new("starfish", "海星", Amber, (c, t) =>
        {
            c.Solid(Star(0, 3, 46, round: 14, inner: .46f), t, 4);
            for (int i = 0; i < 5; i++)
                c.At(0, 3, 1, () => { c.Fill(Circle(0, -12, 3.5f), t.Light(.6f)); c.Fill(Circle(0, -23, 2.8f), t.Light(.6f)); }, i * 72);
        }),
        new("crab", "螃蟹", Coral, (c, t) =>
        {
            foreach (var f in new[] { false, true })
                c.At(0, 0, 1, () =>
                {
                    c.Tube(Svg("M20 14 Q38 12 42 28 M18 20 Q32 22 34 36"), t, 5);
                    c.Tube(Svg("M22 4 Q40 -4 34 -20"), t, 7);
                    c.Solid(Svg("M24 -20 Q20 -42 38 -44 L35 -32 L46 -36 Q48 -20 34 -16 Z"), t, 3.5f);
                }, 0, f);
            c.Solid(Oval(0, 14, 28, 21), t, 4);
            foreach (var x in new[] { -10f, 10 }) { c.Solid(Circle(x, -8, 8), White, 3); c.Fill(Circle(x, -8, 4), NavyDeep); }
            c.Line(Svg("M-8 18 Q0 25 8 18"), t.Ink(), 3.5f);
        }),
        new("lure", "鱼饵", Coral, (c, t) =>
        {
            c.Line(Curve(-10, -44, 4, -30, 0, -18), White, 3);
            c.Solid(Circle(0, -2, 18), t, 4);
            c.Fill(Svg("M-17 0 A17 17 0 0 0 17 0 Z"), White);
            c.Tube(Svg("M0 18 V28 Q0 42 14 40 Q24 36 20 24"), Metal, 4.5f);
        }),
        new("net", "渔网", Leaf, (c, t) =>
        {
            using var bag = Svg("M-34 -20 Q-30 40 0 42 Q30 40 34 -20 Z");
            c.Fill(bag, Ice.Alpha(.5f));
            c.Inside(bag, () =>
            {
                for (int i = -8; i < 9; i++)
                    foreach (int lean in new[] { 70, -70 }) c.Line(i * 13, -40, i * 13 + lean, 50, t.Dark(.1f), 3.5f);
            });
            c.Line(bag, t.Ink(), 4);
            c.Tube(Oval(0, -20, 35, 10), Leather, 6);
            c.Tube(30, -26, 44, -44, Leather, 6);
        }),
        new("oil", "油桶", Sky, (c, t) =>
        {
            c.Solid(Box(-28, -32, 56, 72, 8), t, 4);
            foreach (var y in new[] { -10f, 16 }) c.Line(-28, y, 28, y, t.Dark(.35f), 5);
            c.Solid(Oval(0, -32, 28, 9), t.Light(.3f), 4);
            c.Solid(Svg("M0 -8 Q16 8 11 18 Q0 27 -11 18 Q-16 8 0 -8 Z"), Brass, 3);
        }),
        new("bottle", "漂流瓶", Leaf, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Box(-8, -46, 16, 14, 4), Wood.Light(.2f), 3);
            c.Solid(Svg("M-9 -34 H9 V-18 Q24 -10 24 4 V34 Q24 42 16 42 H-16 Q-24 42 -24 34 V4 Q-24 -10 -9 -18 Z"), t.Light(.55f), 4);
            c.Solid(Box(-11, -2, 22, 34, 4), Cream, 2.5f);
            c.Line(Svg("M-18 2 V30"), White, 4);
        }, 24)),
        new("plane", "水上飞机", Coral, (c, t) => c.At(0, 0, 1, () =>
        {
            foreach (var x in new[] { -14f, 14 }) c.Line(x, 8, x, 24, NavyLight, 4);
            c.Solid(Svg("M-30 24 H28 Q38 24 34 30 Q30 36 20 36 H-22 Q-34 34 -30 24 Z"), White, 3.5f);
            c.Solid(Poly(3, -46, -26, -32, -26, -24, -4, -40, -2), t.Dark(.1f), 3.5f);
            c.Solid(Svg("M-44 -2 Q-20 -20 14 -18 Q38 -14 40 -2 Q38 12 14 12 Q-20 12 -44 -2 Z"), t, 4);
            c.Solid(Svg("M4 -17 Q22 -18 28 -6 H4 Z"), Glass, 3);
            c.Solid(Box(-18, -32, 46, 10, 5), Cream, 3.5f);
            c.Line(-6, -22, -6, -12, NavyLight, 3.5f);
            c.Fill(Oval(44, -2, 3, 20), Ice.Alpha(.8f));
            c.Solid(Circle(42, -2, 5), Brass, 2.6f);
        }, -6)),
        new("island", "岛屿", Leaf, (c, t) =>
        {
            c.Solid(Oval(0, 26, 44, 15), Shallow, 0);
            c.Solid(Oval(0, 20, 36, 15), Palette.Sand, 4);
            c.Solid(Oval(0, 14, 27, 10), t, 0);
            c.At(2, 16, .9f, () => Nature.Palm(c, 1));
        }),
        new("treasure", "珍宝", Brass, (c, t) =>
        {
            c.Solid(Svg("M-36 -12 Q-40 -42 0 -42 Q40 -42 36 -12 Z"), Leather.Dark(.1f), 4);
            foreach (var (x, y) in new[] { (-22f, -4f), (-6, -12), (10, -10), (24, -3), (0, -2) }) Coin(c, x, y, 12, t);
            c.At(-12, -16, .3f, () => Diamond(c, Coral));
            c.Solid(Box(-38, 2, 76, 36, 5), Leather, 4);
            c.Solid(Box(-10, -2, 20, 20, 5), t, 3.5f);
        }),
        new("wave", "海浪", Sky, (c, t) =>
        {
            c.Solid(Svg("M-44 38 Q-42 -30 6 -38 Q38 -40 42 -12 Q26 -22 14 -10 Q4 10 24 20 Q36 24 44 16 V38 Z"), t, 4);
            c.Solid(Svg("M-24 -22 Q-10 -38 8 -39 Q40 -40 43 -10 Q34 -4 30 -14 Q22 -8 18 -18 Q8 -12 4 -22 Q-6 -16 -10 -24 Q-18 -16 -24 -22 Z"),
                Ice, 3);
            c.Line(Svg("M-28 28 Q-26 4 -14 -6 M-12 30 Q-12 16 -6 8"), t.Light(.6f), 4);
        }),
    ];
}
