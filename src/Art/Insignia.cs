namespace Yunfan.Art;

/// <summary>
/// Signs of rank. Every level adds something: better metal, then laurels, wings and a crown; between those steps stars count
/// the levels.
/// </summary>
public static class Insignia
{
    static readonly SKColor[] Metals =
        [Rgb(0xC98A5B), Rgb(0xB9C6DA), Rgb(0xFFC544), Rgb(0x3FBFA6), Rgb(0x4C9BF5), Rgb(0xA56BF4), Rgb(0xF2545B), Rgb(0xFF7CC0)];

    public static SKColor Metal(int level) => Metals[Math.Clamp((level - 1) / 3, 0, Metals.Length - 1)];

    /// <summary>The sign of a level from 1 up. It bears stars, or the item that is named.</summary>
    public static void Draw(SKCanvas c, int level, Plate plate = Plate.Shield, string? sign = null)
    {
        int tier = Math.Clamp((level - 1) / 3, 0, Metals.Length - 1), stars = sign == null ? (level - 1) % 3 + 1 : 0;
        var metal = Metals[tier];
        if (tier >= 3) foreach (var flip in new[] { false, true }) c.At(0, 0, .85f, () => Wing(c, metal.Light(.35f)), 0, flip);
        if (tier is 1 or 2 or >= 5) foreach (var flip in new[] { false, true }) c.At(0, 4, .88f, () => Laurel(c), 0, flip);
        c.At(0, 3, tier >= 1 ? .72f : .88f, () =>
        {
            using var outer = Emblems.Shape(plate);
            using var inner = outer.With(SKMatrix.CreateScale(.8f, .8f));
            c.Solid(outer, metal, 4);
            c.Fill(inner, Down(inner.Bounds, metal.Dark(.3f), metal.Dark(.5f)));
            c.Rim(inner, 0, 3, metal.Light(.4f).Alpha(.5f));
            if (sign != null) Items.Draw(c, sign, 0, -2, 58);
            for (int i = 0; i < stars; i++)
            {
                float x = (i - (stars - 1) / 2f) * 24, y = stars == 3 && i == 1 ? -13 : stars == 3 ? 9 : 0;
                c.Solid(Star(x, y, stars == 1 ? 24 : 15, round: 3), Gold.Light(.2f), 2.5f);
            }
        });
        if (tier >= 4) c.At(0, -34, .32f, () => Items.Named("crown").Paint(c, tier >= 6 ? Gold : metal.Light(.3f)));
    }

    static void Wing(SKCanvas c, SKColor t)
    {
        for (int i = 2; i >= 0; i--)
            c.At(18, 4 + i * 8, 1, () => c.Solid(Svg("M0 6 Q10 -16 34 -22 Q30 2 4 14 Z"), t.Dark(i * .06f), 2.6f), i * 16 - 12);
    }

    static void Laurel(SKCanvas c)
    {
        c.Line(Svg("M0 42 Q38 34 38 -6"), Leaf.Ink(), 4);
        for (int i = 0; i < 5; i++)
        {
            float a = (80 - i * 24) * PI / 180;
            c.At(38 * Cos(a) + 1, 38 * Sin(a) + 2, 1, () => c.Solid(Oval(0, 0, 5, 9.5f), Leaf, 2.4f), 30 - i * 22);
        }
    }
}
