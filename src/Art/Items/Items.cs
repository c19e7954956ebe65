namespace Yunfan.Art;

/// <summary>
/// Small objects: item icons, symbols of the interface, goods on roofs. Each is drawn around the origin within 100 x 100,
/// and takes a colour, so one recipe serves a whole family of ids.
/// </summary>
public static partial class Items
{
    public record Kind(string Key, string Name, SKColor Color, Action<SKCanvas, SKColor> Paint);

    static readonly SKColor Metal = Rgb(0xC9D6E8), Leather = Rgb(0xB5764A), Brass = Rgb(0xFFC544);

    public static readonly Kind[] All = [.. Tokens(), .. Papers(), .. Arms(), .. Gear(), .. Tools(), .. Goods(), .. Places(), .. Symbols(),
        .. Sea(), .. Food(), .. Charms()];

    /// <summary>Those that stand for features and commands.</summary>
    public static readonly Kind[] Signs = [.. Places(), .. Symbols()];

    static SKColor NavyLight => Rgb(0x4C5A86);
    static SKColor Royal => Rgb(0x4C86EA);
    static SKColor Rose => Rgb(0xF77F9E);
    static SKColor Peach => Rgb(0xFFCFB5);
    static SKColor Ice => Rgb(0xE4F5FF);
    static SKColor Honey => Rgb(0xFFC04A);
    static SKColor Teal => Rgb(0x2FB3A8);

    static readonly Dictionary<string, Kind> ByKey = All.ToDictionary(k => k.Key);

    public static Kind Named(string key) => ByKey[key];
    public static bool Knows(string key) => ByKey.ContainsKey(key);

    public static void Draw(SKCanvas c, string key, float x, float y, float size, SKColor? color = null)
    {
        var kind = Named(key);
        c.At(x, y, size / 100, () => kind.Paint(c, color ?? kind.Color));
    }

    // ---- Recipes that several icons share ----

    static void Coin(SKCanvas c, float x, float y, float r, SKColor t)
    {
        c.Solid(Oval(x, y + r * .14f, r, r), t.Dark(.25f), r * .11f);
        c.Solid(Circle(x, y, r), t, r * .09f);
        c.Line(Circle(x, y, r * .72f), t.Dark(.25f), r * .09f);
        c.Fill(Star(x, y + r * .03f, r * .48f, round: r * .08f), t.Dark(.3f));
        c.Fill(Star(x, y - r * .05f, r * .46f, round: r * .08f), t.Light(.7f));
    }

    static void Diamond(SKCanvas c, SKColor t)
    {
        c.Solid(Poly(3, -24, -32, 24, -32, 44, -6, 0, 42, -44, -6), t, 4);
        c.Fill(Poly(0, -22, -29, 0, -29, -16, -6, -40, -6), t.Light(.65f));
        c.Fill(Poly(0, 0, -29, 22, -29, 40, -6, 16, -6), t.Light(.3f));
        c.Fill(Poly(0, 0, -29, 16, -6, -16, -6), t.Light(.85f));
        c.Fill(Poly(0, -16, -6, 16, -6, 0, 38), t.Light(.45f));
        c.Fill(Poly(0, 16, -6, 40, -6, 0, 38), t.Dark(.18f));
    }

    static void Shard(SKCanvas c, SKColor t)
    {
        c.Solid(Poly(2, 0, -46, 19, -22, 15, 34, 0, 44, -15, 34, -19, -22), t, 4);
        c.Fill(Poly(0, -16, -20, 0, -42, 0, 40, -13, 32), t.Light(.5f).Alpha(.9f));
        c.Fill(Poly(0, 4, -18, 16, -20, 12, 32, 4, 36), t.Dark(.2f).Alpha(.7f));
    }

    static void Book(SKCanvas c, SKColor t) => c.At(0, 0, 1, () =>
    {
        c.Solid(Svg("M-28 -40 H30 V34 Q30 42 22 42 H-26 Q-34 42 -34 34 V-32 Q-34 -40 -28 -40 Z"), t.Dark(.15f), 4);
        c.Solid(Box(-26, 24, 54, 13, 3), Cream, 2.5f);
        c.Solid(Svg("M-28 -40 H30 V24 H-26 Q-34 24 -34 32 V-32 Q-34 -40 -28 -40 Z"), t, 3.5f);
        c.Fill(Box(-24, -40, 5, 64), t.Dark(.25f));
        c.Solid(Star(5, -8, 16), Brass, 2.5f);
    }, -8);

    static void Gear(SKCanvas c, float r, SKColor t)
    {
        var p = Circle(0, 0, r * .78f);
        for (int i = 0; i < 8; i++) p = p.Plus(Box(-r * .17f, -r, r * .34f, r * .5f, 3).With(SKMatrix.CreateRotationDegrees(i * 45)));
        c.Solid(p.Minus(Circle(0, 0, r * .32f)), t, 4);
    }

    static void Chest(SKCanvas c, SKColor t)
    {
        c.Solid(Box(-40, -4, 80, 40, 5), t, 4);
        c.Solid(Svg("M-40 0 V-14 Q-38 -36 -18 -36 H18 Q38 -36 40 -14 V0 Z"), t.Light(.12f), 4);
        foreach (var x in new[] { -27f, 27 }) { c.Solid(Box(x - 6, -35, 12, 35, 2), Brass, 2.5f); c.Solid(Box(x - 6, 0, 12, 36, 2), Brass, 2.5f); }
        c.Line(-40, 0, 40, 0, t.Ink(), 4);
        c.Solid(Box(-11, -9, 22, 22, 6), Brass, 3.5f);
        c.Fill(Circle(0, 0, 4), t.Ink());
        c.Line(0, 1, 0, 7, t.Ink(), 3.5f);
    }

    static void Ship(SKCanvas c, SKColor t)
    {
        c.Tube(0, -44, 0, 14, Leather, 4);
        c.Solid(Svg("M4 -38 Q36 -18 34 8 H4 Z"), White, 3.5f);
        c.Solid(Svg("M-4 -30 Q-28 -12 -28 8 H-4 Z"), t, 3.5f);
        c.Solid(Svg("M-44 12 H44 Q38 38 24 40 H-24 Q-38 36 -44 12 Z"), Wood, 4);
        c.Line(-36, 21, 36, 21, Wood.Light(.5f), 3.5f);
    }
}
