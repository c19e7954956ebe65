namespace Yunfan.Art;

/// <summary>What grows and lies on the islands of the chapters: six things for each kind of land, standing on the origin.</summary>
public static class Wilds
{
    public const int PerLand = 6;

    delegate void Thing(SKCanvas c, int seed);

    static readonly SKColor Rose = Rgb(0xF77F9E), Ice = Rgb(0xBFE6FF), Ember = Rgb(0xFF7A3C), Bone = Rgb(0xEDE6D6), Ash = Rgb(0x5D5470);

    static readonly Thing[][] ByLand =
    [
        [Nature.Palm, Nature.Palm, Nature.Tree, Nature.Bush, Nature.Flowers, Nature.Rock],
        [Branches(Coral), Branches(Violet), Nature.Palm, Item("shell"), Branches(Amber), Nature.Rock],
        [Mushroom(Coral), Mushroom(Violet), Tree(Amber), Mushroom(Sky), Tree(Coral), Nature.Bush],
        [Branches(Ash), Grave, Item("anchor"), Branches(Bone), Item("barrel"), Grave],
        [Cactus, Cactus, Nature.Palm, Nature.Rock, Crystal(Amber), Cactus],
        [Branches(Navy), Crystal(Rose), Mushroom(Navy), Branches(Shallow), Item("shell"), Nature.Rock],
        [Tree(Rgb(0x2F9460)), Nature.Tree, Nature.Pine, Tree(Rgb(0x7CC84E)), Mushroom(Amber), Nature.Bush],
        [Nature.Pine, Cog(Gold), Crystal(Ice), Nature.Pine, Cog(Steel), Item("crate")],
        [Volcano, Crystal(Ember), Branches(Navy), Volcano, Nature.Rock, Crystal(Coral)],
        [Crystal(Gold), Crystal(Ice), Tree(Rose), Item("star"), Tree(Shallow), Crystal(Violet)],
    ];

    /// <summary>Lands and their things count from 0.</summary>
    public static void Draw(SKCanvas c, int land, int thing) => ByLand[land % ByLand.Length][thing % PerLand](c, land * PerLand + thing);

    static Thing Item(string name) => (c, _) =>
    {
        Nature.Foot(c, 11);
        Items.Draw(c, name, 0, -11, 28);
    };

    static Thing Tree(SKColor leaves) => (c, _) =>
    {
        Nature.Foot(c, 15);
        c.Solid(Svg("M-6 0 Q-2 -8 -3 -22 L3 -22 Q2 -8 7 0 Q0 2 -6 0 Z"), Wood.Dark(.12f), 1.4f);
        c.Solid(Circle(-10, -26, 11).Plus(Circle(10, -27, 11)).Plus(Circle(0, -36, 13)), leaves, 1.6f);
        c.Fill(Circle(-5, -39, 5), leaves.Light(.5f).Alpha(.7f));
    };

    /// <summary>A coral, or a dead tree.</summary>
    static Thing Branches(SKColor tone) => (c, seed) =>
    {
        Nature.Foot(c, 11);
        using var twigs = Svg("M0 -2 L1 -36 M0 -10 Q-13 -12 -13 -28 M-12 -19 L-19 -22 M1 -16 Q13 -18 12 -32 M11 -22 L18 -25");
        c.At(0, 0, 1, () => c.Solid(twigs.Thick(5.5f).Simplify()!, tone, 1.4f), flip: seed % 2 == 0);
    };

    static Thing Mushroom(SKColor cap) => (c, _) =>
    {
        Nature.Foot(c, 12);
        c.Solid(Svg("M-6 0 Q-4 -10 -4 -20 L4 -20 Q4 -10 6 0 Q0 3 -6 0 Z"), Cream, 1.4f);
        c.Solid(Svg("M-19 -18 Q-17 -39 0 -39 Q17 -39 19 -18 Q0 -12 -19 -18 Z"), cap, 1.6f);
        foreach (var (x, y, r) in new[] { (-9f, -26f, 3.6f), (3, -32, 3), (10, -23, 2.8f) }) c.Fill(Circle(x, y, r), Cream);
    };

    static Thing Crystal(SKColor tone) => (c, _) =>
    {
        Nature.Foot(c, 13);
        foreach (var (x, scale, turn) in new[] { (-5f, .62f, -26f), (6, .7f, 22), (0, 1, -3) })
            c.At(x, 0, scale, () =>
            {
                c.Solid(Poly(1, -5, 0, -7, -27, 0, -38, 7, -27, 5, 0), tone, 1.5f);
                c.Fill(Poly(0, -3.5f, -3, -5, -26, 0, -34, 0, -3), White.Alpha(.4f));
            }, turn);
    };

    static Thing Cog(SKColor metal) => (c, _) =>
    {
        Nature.Foot(c, 13);
        c.Solid(Star(0, -15, 18, 8, .74f, 2).Minus(Circle(0, -15, 5)), metal, 1.5f);
        c.Solid(Soft(-15, 0, -8, -5, 2, -4, 14, -3, 15, 2, 0, 4), White, 1.1f);
    };

    static void Cactus(SKCanvas c, int seed)
    {
        Nature.Foot(c, 10);
        using var arms = Svg("M0 -3 L0 -34 M0 -13 Q-12 -12 -12 -25 M0 -19 Q12 -18 12 -30");
        c.At(0, 0, 1, () => c.Solid(arms.Thick(8).Simplify()!, Leaf.Dark(.08f), 1.4f), flip: seed % 2 == 0);
        c.Solid(Circle(0, -38, 3), Rose, 1);
    }

    static void Grave(SKCanvas c, int seed)
    {
        Nature.Foot(c, 11);
        c.At(0, 0, 1, () =>
        {
            c.Solid(Svg("M-10 0 L-10 -17 Q-10 -27 0 -27 Q10 -27 10 -17 L10 0 Q0 3 -10 0 Z"), Stone, 1.5f);
            c.Line(Svg("M-5 -15 q2.5 -3 5 0 q2.5 3 5 0 M-5 -9 q2.5 -3 5 0 q2.5 3 5 0"), Stone.Dark(.4f), 1.6f);
        }, seed % 2 == 0 ? 7 : -6);
    }

    static void Volcano(SKCanvas c, int seed)
    {
        Nature.Foot(c, 18);
        c.Solid(Svg("M-21 0 L-7 -27 L7 -27 L21 0 Q0 6 -21 0 Z"), Ash, 1.5f);
        c.Solid(Svg("M-7 -27 L7 -27 L10 -19 Q6 -22 4 -14 Q1 -11 -1 -19 Q-5 -22 -10 -19 Z"), Ember, 1.1f);
        c.Fill(Circle(2 + seed % 3, -35, 5), Paper.Alpha(.7f));
    }
}
