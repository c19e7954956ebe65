namespace Yunfan.Art;

public static partial class Items
{
    /// <summary>Arms and armour.</summary>
    static Kind[] Arms() =>
    [
        new("sword", "长剑", Sky, (c, t) => c.At(0, 0, 1, () =>
        {
            c.Solid(Poly(2, -8, 14, -8, -34, 0, -47, 8, -34, 8, 14), Metal.Light(.25f), 3.5f);
            c.Fill(Poly(0, 0, -42, 7, -33, 7, 12, 0, 12), Metal.Dark(.2f).Alpha(.6f));
            c.Solid(Box(-6, 17, 12, 22, 4), Leather, 3);
            c.Solid(Box(-21, 10, 42, 11, 5), Brass, 3.5f);
            c.Solid(Circle(0, 42, 7), t, 3);
        }, 40)),
        new("power", "战力", Coral, (c, t) =>
        {
            foreach (bool flip in new[] { true, false }) c.At(0, 0, .98f, () => Named("sword").Paint(c, t), 0, flip);
        }),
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
                c.Solid(Svg($"M{x - 14} -38 H{x + 10} L{x + 9} 10 Q{x + 30} 12 {x + 28} 32 H{x - 16} Z"), x > 0 ? t.Dark(.12f) : t, 3.5f);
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
    ];
}
