namespace Yunfan.Art;

public static partial class Items
{
    /// <summary>What buttons and notices say without words.</summary>
    static Kind[] Symbols() =>
    [
        new("info", "说明", Sky, (c, t) => Disc(c, t, "M0 -2 V19 M0 -20 V-19")),
        new("help", "帮助", Violet, (c, t) => Disc(c, t, "M-13 -9 Q-11 -23 2 -22 Q16 -20 13 -6 Q10 2 1 5 V8 M1 21 V22")),
        new("warn", "注意", Coral, (c, t) => Disc(c, t, "M0 -22 V5 M0 20 V21")),
        new("tick", "完成", Leaf, (c, t) => Disc(c, t, "M-18 1 L-5 15 L19 -13")),
        new("cross", "取消", Coral, (c, t) => Disc(c, t, "M-14 -14 L14 14 M14 -14 L-14 14")),
        new("hand", "点这里", Peach, (c, t) =>
        {
            c.Solid(Box(-12, 32, 48, 18, 6), Sky, 4);
            c.Solid(Svg("M-10 38 C-26 32 -37 16 -40 5 C-41 -4 -31 -6 -26 1 L-20 9 L-20 -36 C-20 -49 -4 -49 -4 -36 L-4 -8 "
                + "C-1 -15 11 -14 12 -6 C15 -12 26 -10 27 -2 C31 -6 40 -3 40 5 L40 18 C40 30 37 35 33 38 Z"), t, 4);
            c.Line(Svg("M-4 -8 V6 M12 -5 V7 M27 -1 V9"), t.Dark(.3f), 3.4f);
        }),
        new("search", "查找", Sky, (c, t) =>
        {
            c.Tube(14, 14, 36, 36, Leather, 11);
            c.Tube(Circle(-8, -8, 26), t, 8);
            c.Fill(Circle(-8, -8, 22), Ice);
            c.Line(Svg("M-22 -10 Q-20 -22 -8 -24"), White, 5);
        }),
        new("refresh", "刷新", Leaf, (c, t) =>
        {
            using var ring = Svg("M-29 6 A30 30 0 0 1 16 -25 M29 -6 A30 30 0 0 1 -16 25");
            c.Tube(ring, t, 11);
            c.Solid(Poly(3, 8, -42, 36, -28, 12, -8), t, 4);
            c.Solid(Poly(3, -8, 42, -36, 28, -12, 8), t, 4);
            c.Line(ring, t, 10);
        }),
        new("up", "提升", Leaf, (c, t) =>
        {
            c.Solid(Poly(4, 0, -43, 38, -5, 18, -5, 18, 12, -18, 12, -18, -5, -38, -5), t, 4);
            c.Solid(Box(-18, 20, 36, 17, 4), t, 4);
        }),
        new("down", "下降", Coral, (c, t) => c.Solid(Poly(4, 0, 42, 36, 4, 16, 4, 16, -38, -16, -38, -16, 4, -36, 4), t, 4)),
        new("play", "播放", Leaf, (c, t) => c.Solid(Poly(8, -26, -38, 38, 0, -26, 38), t, 4)),
        new("pause", "暂停", Sky, (c, t) => { c.Solid(Box(-30, -36, 22, 72, 6), t, 4); c.Solid(Box(8, -36, 22, 72, 6), t, 4); }),
        new("fast", "加速", Amber, (c, t) => { c.Solid(Poly(6, -42, -32, 4, 0, -42, 32), t, 4); c.Solid(Poly(6, -2, -32, 44, 0, -2, 32), t, 4); }),
        new("skip", "跳过", Sky, (c, t) => { c.Solid(Poly(6, -36, -34, 16, 0, -36, 34), t, 4); c.Solid(Box(18, -34, 14, 68, 5), t, 4); }),
        new("sound", "声音", Sky, (c, t) =>
        {
            c.Solid(Poly(4, -42, -14, -22, -14, 4, -36, 4, 36, -22, 14, -42, 14), t, 4);
            c.Tube(Svg("M16 -16 Q26 0 16 16 M28 -28 Q46 0 28 28"), t, 5);
        }),
        new("mute", "静音", Slate, (c, t) =>
        {
            c.Solid(Poly(4, -42, -14, -22, -14, 4, -36, 4, 36, -22, 14, -42, 14), t, 4);
            c.Tube(Svg("M16 -12 L40 12 M40 -12 L16 12"), Coral, 6);
        }),
        new("music", "音乐", Violet, (c, t) =>
        {
            c.Tube(Svg("M-18 26 V-30 L28 -38 V16"), t, 7);
            c.Solid(Poly(2, -20, -34, 31, -43, 31, -28, -20, -18), t, 3);
            c.At(-27, 28, 1, () => c.Solid(Oval(0, 0, 14, 11), t, 4), -18);
            c.At(19, 19, 1, () => c.Solid(Oval(0, 0, 14, 11), t, 4), -18);
        }),
        new("eye", "显示", Sky, (c, t) =>
        {
            c.Solid(Svg("M-44 0 Q0 -46 44 0 Q0 46 -44 0 Z"), White, 4);
            c.Solid(Circle(0, 0, 18), t, 3);
            c.Fill(Circle(0, 0, 8), NavyDeep);
            c.Fill(Circle(-6, -7, 5), White);
        }),
        new("trash", "删除", Coral, (c, t) =>
        {
            c.Solid(Poly(3, -28, -16, 28, -16, 23, 42, -23, 42), t, 4);
            foreach (var x in new[] { -12f, 0, 12 }) c.Line(x, -4, x * .86f, 30, t.Dark(.35f), 4);
            c.Solid(Box(-36, -30, 72, 13, 5), t.Light(.15f), 4);
            c.Tube(Svg("M-10 -32 V-42 H10 V-32"), t, 4);
        }),
        new("pen", "书写", Amber, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Box(-10, -44, 20, 14, 5), Rose, 3.5f);
            c.Solid(Box(-10, -32, 20, 50, 1), t, 3.5f);
            c.Line(-3, -28, -3, 14, White.Alpha(.7f), 4);
            c.Solid(Poly(1, -10, 18, 10, 18, 0, 44), Cream, 3.5f);
            c.Fill(Poly(0, -4, 33, 4, 33, 0, 43), NavyDeep);
        }, 40)),
        new("calendar", "日历", Coral, (c, t) =>
        {
            c.Solid(Box(-38, -32, 76, 72, 9), White, 4);
            c.Solid(Svg("M-38 -12 V-23 Q-38 -32 -29 -32 H29 Q38 -32 38 -23 V-12 Z"), t, 3.5f);
            foreach (var x in new[] { -18f, 18 }) c.Tube(x, -40, x, -27, Metal, 4);
            for (int i = 0; i < 6; i++) c.Fill(Box(-28 + i % 3 * 21, -2 + i / 3 * 18, 14, 12, 3), i == 4 ? Gold : PaperLine);
        }),
        new("chart", "走势", Leaf, (c, t) =>
        {
            for (int i = 0; i < 3; i++) c.Solid(Box(-38 + i * 27, 14 - i * 15, 21, 26 + i * 15, 4), i == 2 ? t : t.Light(.3f - i * .15f), 3.5f);
            c.Tube(Svg("M-34 -6 L-10 -22 L4 -16 L28 -38"), Coral, 5);
            c.Solid(Poly(2, 20, -44, 36, -44, 34, -28), Coral, 2.5f);
        }),
        new("target", "目标", Coral, (c, t) =>
        {
            foreach (var (r, on) in new[] { (41f, true), (30, false), (19, true), (8, false) })
                c.Solid(Circle(0, 0, r), on ? t : White, r > 40 ? 4 : 0);
            c.Tube(8, -8, 36, -36, Leather, 4);
            c.Solid(Poly(1, 32, -46, 46, -32, 36, -28, 28, -36), Sky, 2.5f);
        }),
        new("pin", "位置", Coral, (c, t) =>
        {
            c.Solid(Svg("M0 44 Q-32 6 -32 -12 A32 32 0 0 1 32 -12 Q32 6 0 44 Z"), t, 4);
            c.Solid(Circle(0, -13, 13), White, 3);
        }),
        new("globe", "世界", Sky, (c, t) =>
        {
            c.Solid(Circle(0, 0, 41), t, 4);
            c.Inside(Circle(0, 0, 39), () =>
            {
                c.Fill(Soft(-34, -24, -12, -38, 6, -26, -2, -10, 6, 2, -12, 16, -24, 0, -38, -4), Leaf);
                c.Fill(Soft(12, 8, 30, -4, 44, 8, 30, 30, 14, 34), Leaf);
                c.Fill(Oval(-16, -20, 9, 5), White.Alpha(.6f));
            });
        }),
        new("link", "同盟", Steel, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Tube(Box(-42, -13, 46, 26, 13), t, 8);
            c.Tube(Box(-4, -13, 46, 26, 13), t.Light(.3f), 8);
        }, -40)),
        new("bulb", "提示", Gold, (c, t) =>
        {
            c.Fill(Circle(0, -8, 46), Glow(0, -8, 46, t.Alpha(.55f), t.Alpha(0)));
            c.Solid(Svg("M-14 22 Q-14 10 -22 2 A29 29 0 1 1 22 2 Q14 10 14 22 Z"), t.Light(.25f), 4);
            c.Line(Svg("M-7 18 L-10 -6 L0 2 L10 -6 L7 18"), Amber, 4);
            c.Solid(Box(-13, 22, 26, 18, 6), Steel, 3.5f);
        }),
        new("sun", "晴天", Gold, (c, t) => { c.Solid(Star(0, 0, 45, 10, .72f, 3), Amber, 4); c.Solid(Circle(0, 0, 26), t, 3); }),
        new("moon", "夜晚", Gold, (c, t) =>
        {
            c.Solid(Svg("M14 -41 A41 41 0 1 0 40 16 A34 34 0 0 1 14 -41 Z"), t, 4);
            c.Fill(Star(24, -14, 10, 4, .35f, 1), White);
        }),
        new("cloud", "多云", White, (c, t) => Fluff(c, t)),
        new("rain", "下雨", Sky, (c, t) =>
        {
            c.At(0, -12, .86f, () => Fluff(c, White));
            foreach (var (x, y) in new[] { (-24f, 26f), (-2, 32), (20, 26) })
                c.Solid(Svg($"M{x} {y - 10} Q{x + 9} {y + 4} {x} {y + 10} Q{x - 9} {y + 4} {x} {y - 10} Z"), t, 3);
        }),
        new("storm", "雷雨", Gold, (c, t) =>
        {
            c.At(0, -12, .86f, () => Fluff(c, Slate));
            c.Solid(Poly(2, 6, 6, -14, 28, -1, 28, -8, 46, 17, 20, 4, 20, 12, 6), t, 3.5f);
        }),
        new("wind", "大风", Ice, (c, t) =>
            c.Tube(Svg("M-42 -14 H12 A13 13 0 1 0 0 -30 M-42 4 H26 A13 13 0 1 1 14 22 M-30 22 H-6 A9 9 0 1 1 -12 36"), t, 7)),
        new("snow", "飘雪", Sky, (c, t) =>
        {
            foreach (var (color, width) in new[] { (t.Ink(), 12f), (t.Light(.6f), 6.5f) })
                for (int i = 0; i < 3; i++)
                    c.At(0, 0, 1, () => c.Line(Svg("M0 -42 V42 M-12 -36 L0 -25 L12 -36 M-12 36 L0 25 L12 36"), color, width), i * 60);
        }),
        new("fog", "迷雾", Ice, (c, t) => c.Tube(Svg("M-34 -26 H30 M-42 -9 H20 M32 -9 H40 M-40 8 H-30 M-18 8 H42 M-32 25 H28"), t, 8)),
        new("fist", "力量", Peach, (c, t) =>
        {
            c.Solid(Box(-20, 16, 42, 28, 6), Coral, 4);
            c.Solid(Box(-32, -30, 62, 52, 16), t, 4);
            for (int i = 0; i < 4; i++) c.Solid(Box(-34 + i * 16, -34, 17, 34, 8), t, 3.5f);
            c.Solid(Svg("M-34 4 Q-36 -8 -24 -8 H2 Q12 -6 8 4 Q2 10 -8 8 L-12 22 Q-32 20 -34 4 Z"), t, 3.5f);
        }),
        new("heal", "治疗", Leaf, (c, t) =>
            c.Solid(Poly(5, -14, -40, 14, -40, 14, -14, 40, -14, 40, 14, 14, 14, 14, 40, -14, 40, -14, 14, -40, 14, -40, -14, -14, -14), t, 4)),
        new("burst", "暴击", Coral, (c, t) => { c.Solid(Star(0, 0, 46, 9, .56f, 2), t, 4); c.Solid(Star(0, 0, 25, 9, .56f, 2), Gold, 3); }),
        new("speed", "迅捷", Sky, (c, t) =>
        {
            foreach (var (x, y) in new[] { (-44f, -12f), (-40, 4), (-46, 20) }) c.Line(x, y, x + 20, y, White, 5);
            c.Solid(Svg("M-16 -36 H10 L9 4 Q34 8 38 28 H-18 Z"), t, 4);
            c.Solid(Svg("M-10 -16 Q-34 -24 -40 -42 Q-16 -40 -4 -28 Z"), White, 3);
        }),
        new("swap", "交换", Violet, (c, t) =>
        {
            c.Solid(Poly(3, -40, -22, 10, -22, 10, -38, 42, -14, 10, 6, 10, -8, -40, -8), t, 4);
            c.Solid(Poly(3, 40, 22, -10, 22, -10, 40, -42, 14, -10, -4, -10, 8, 40, 8), Sky, 4);
        }),
        new("list", "列表", Sky, (c, t) =>
        {
            for (int i = 0; i < 3; i++) { c.Solid(Circle(-32, -26 + i * 26, 8), Amber, 3.5f); c.Solid(Box(-16, -34 + i * 26, 58, 16, 6), t, 3.5f); }
        }),
        new("box", "收纳", Amber, (c, t) =>
        {
            c.Solid(Box(-36, -14, 72, 54, 5), t, 4);
            c.Solid(Box(-42, -34, 84, 22, 5), t.Light(.2f), 4);
            c.Solid(Box(-14, -2, 28, 12, 5), White, 3.5f);
        }),
        new("door", "离开", Leather, (c, t) =>
        {
            c.Solid(Box(-34, -42, 52, 84, 4), NavyLight, 4);
            c.Solid(Poly(2, -34, -42, -2, -30, -2, 44, -34, 40), t, 4);
            c.Solid(Circle(-9, 6, 4), Brass, 2);
            c.Solid(Poly(3, 2, -7, 22, -7, 22, -20, 45, 1, 22, 22, 22, 9, 2, 9), Leaf, 3.5f);
        }),
        new("phone", "客服", Sky, (c, t) =>
        {
            c.Tube(Svg("M-32 6 Q-36 -38 0 -38 Q36 -38 32 6"), t, 8);
            foreach (var x in new[] { -34f, 34 }) c.Solid(Box(x - 9, -4, 18, 32, 8), t, 4);
            c.Tube(Svg("M34 28 Q30 40 10 40"), Metal, 4);
            c.Solid(Oval(4, 40, 9, 6), Coral, 3);
        }),
    ];

    /// <summary>A white sign on a coloured disc.</summary>
    static void Disc(SKCanvas c, SKColor t, string sign)
    {
        c.Solid(Circle(0, 0, 41), t, 4);
        using var line = Svg(sign);
        c.Line(line, t.Dark(.5f), 14);
        c.Line(line, White, 9);
    }

    static void Fluff(SKCanvas c, SKColor t)
    {
        using var p = Circle(-20, 6, 19).Plus(Circle(2, -8, 25)).Plus(Circle(25, 7, 17)).Plus(Box(-26, 4, 56, 21, 10));
        c.Solid(p, t, 4);
    }
}
