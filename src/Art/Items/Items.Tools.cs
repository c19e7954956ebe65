namespace Yunfan.Art;

public static partial class Items
{
    /// <summary>Tools and machines.</summary>
    static Kind[] Tools() =>
    [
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
        new("shovel", "铲子", Steel, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Tube(Svg("M0 6 V-38 M-11 -40 H11"), Leather.Light(.15f), 7);
            c.Solid(Svg("M-19 2 H19 V22 Q17 38 0 46 Q-17 38 -19 22 Z"), t, 4);
        }, 35)),
        new("drop", "水滴", Palette.Sky, (c, t) =>
        {
            c.Solid(Svg("M0 -42 Q32 -4 32 14 A32 30 0 0 1 -32 14 Q-32 -4 0 -42 Z"), t, 4);
            c.Line(Svg("M-19 12 Q-19 27 -6 31"), White.Alpha(.8f), 5);
        }),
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
    ];
}
