namespace Yunfan.Art;

public static partial class Items
{
    /// <summary>Papers and cards.</summary>
    static Kind[] Papers() =>
    [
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
            c.Dashes(Curve(-22, 4, -6, -6, 8, 8, 24, -4), Coral, 3.5f, 2.5f, 9.5f);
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
        new("puzzle", "拼图", Leaf, (c, t) =>
            c.Solid(Svg("M-32 -20 H-9 A11 11 0 1 1 9 -20 H32 V-2 A11 11 0 1 1 32 16 V36 H-32 V18 A10 10 0 1 0 -32 0 Z"), t, 4)),
        new("contract", "合约", Sky, (c, t) =>
        {
            c.Solid(Poly(4, -28, -40, 14, -40, 30, -24, 30, 40, -28, 40), White, 3.5f);
            c.Solid(Poly(1, 14, -40, 30, -24, 14, -24), Rgb(0xD5DFEE), 3);
            for (int i = 0; i < 3; i++) c.Line(-17, -14 + i * 12, 16, -14 + i * 12, t, 4);
            c.Solid(Circle(14, 26, 9), Coral, 2.5f);
        }),
    ];
}
