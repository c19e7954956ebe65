namespace Yunfan.Art;

public static partial class Items
{
    /// <summary>Places and features, as the interface shows them.</summary>
    static Kind[] Places() =>
    [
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
        new("road", "修路", Steel, (c, t) =>
        {
            c.Solid(Box(-44, -30, 88, 68, 16), Grass, 3.5f);
            c.Solid(Poly(4, -14, -38, 14, -38, 38, 42, -38, 42), t.Dark(.15f), 4);
            foreach (var (y, length) in new[] { (-30f, 10f), (-10, 15), (15, 20) }) c.Fill(Box(-length / 6, y, length / 3, length, 2), White);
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
            foreach (var y in new[] { -8f, 8, 24 }) { c.Line(Svg($"M-18 {y} l4 4 l7 -8"), Leaf, 4.5f); c.Line(0, y, 17, y, Slate, 4.5f); }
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
            using var roof = Svg(
                "M-34 -38 H34 L42 -10 A8 8 0 0 1 25.5 -10 A8 8 0 0 1 8.5 -10 A8 8 0 0 1 -8.5 -10 A8 8 0 0 1 -25.5 -10 A8 8 0 0 1 -42 -10 Z");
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
}
