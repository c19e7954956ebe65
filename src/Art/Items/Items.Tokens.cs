namespace Yunfan.Art;

public static partial class Items
{
    /// <summary>Money, tokens and prizes.</summary>
    static Kind[] Tokens() =>
    [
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
    ];
}
