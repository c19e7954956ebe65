namespace Yunfan.Art;

// Figure: feet at the origin, about 170 high; every piece is drawn around its own joint.
public static partial class Heroes
{
    /// <summary>The trunk, neck at y = -21, hips at 18.</summary>
    public static void Torso(SKCanvas c, Look l)
    {
        var t = l.Cloth;
        using var trunk = l.Dress switch
        {
            Dress.Gown => Svg("M-13 -20 Q0 -15 13 -20 Q18 -10 14 0 Q26 16 32 34 Q0 44 -32 34 Q-26 16 -14 0 Q-18 -10 -13 -20 Z"),
            Dress.Robe => Svg("M-15 -20 Q0 -14 15 -20 Q21 -8 19 4 L25 36 Q0 44 -25 36 L-19 4 Q-21 -8 -15 -20 Z"),
            Dress.Coat => Svg("M-16 -20 Q0 -14 16 -20 Q22 -8 18 6 L22 28 Q0 34 -22 28 L-18 6 Q-22 -8 -16 -20 Z"),
            _ => Svg("M-16 -20 Q0 -14 16 -20 Q21 -8 18 6 L18 20 Q0 27 -18 20 L-18 6 Q-21 -8 -16 -20 Z"),
        };
        c.Solid(trunk, t, 2.8f);
        c.Inside(trunk, () =>
        {
            switch (l.Dress)
            {
                case Dress.Coat:
                    c.Fill(Poly(0, -6, -22, 6, -22, 4, 34, -4, 34), White);
                    c.Line(Svg("M-8 -20 L-4 34 M8 -20 L4 34"), Gold, 3.4f);
                    c.Solid(Box(-24, 4, 48, 7), Rgb(0x7A4E36), 1.8f);
                    c.Solid(Box(-5, 3, 10, 9, 2), Gold, 1.6f);
                    break;
                case Dress.Robe:
                    c.Line(Svg("M-10 -22 L2 6 L14 -22"), Gold, 4);
                    c.Line(Svg("M2 6 V44"), Gold, 3.4f);
                    c.Line(Svg("M-30 33 Q0 42 30 33"), Gold, 4.5f);
                    break;
                case Dress.Armor:
                    c.Solid(Svg("M-17 -16 Q0 -6 17 -16 Q17 2 0 8 Q-17 2 -17 -16 Z"), Rgb(0xCBD8EA), 2.2f);
                    c.Solid(Circle(0, -4, 5), Gold, 1.8f);
                    c.Solid(Box(-22, 9, 44, 6), Gold, 1.8f);
                    break;
                case Dress.Apron:
                    c.Solid(Svg("M-11 -10 H11 V2 H16 V30 H-16 V2 H-11 Z"), Cream, 2.2f);
                    c.Line(-11, -10, -15, -22, Cream, 4);
                    c.Line(11, -10, 15, -22, Cream, 4);
                    c.Line(Box(-8, 8, 16, 10, 3), Leatherish, 1.8f);
                    break;
                case Dress.Suit:
                    c.Fill(Poly(0, -10, -22, 10, -22, 0, 4), White);
                    c.Solid(Poly(1, -3, -16, 3, -16, 4, 0, 0, 6, -4, 0), Coral, 1.4f);
                    foreach (var y in new[] { 9f, 16 }) c.Fill(Circle(0, y, 2), Gold);
                    break;
                case Dress.Tunic:
                    c.Line(Svg("M-9 -22 L0 -8 L9 -22"), White, 4);
                    c.Solid(Box(-22, 5, 44, 7), Rgb(0x7A4E36), 1.8f);
                    c.Solid(Box(-5, 4, 10, 9, 2), Gold, 1.6f);
                    break;
                case Dress.Gown:
                    c.Fill(Svg("M-34 26 q5.5 7 11 0 q5.5 7 11 0 q5.5 7 11 0 q5.5 7 11 0 q5.5 7 11 0 q5.5 7 11 0 V50 H-34 Z"), White.Alpha(.85f));
                    c.Solid(Box(-16, -3, 32, 6), Gold, 1.6f);
                    break;
            }
        });
        if (l.Dress is Dress.Robe or Dress.Armor or Dress.Coat)
            c.Solid(Svg("M-13 -22 Q0 -12 13 -22 L10 -14 Q0 -7 -10 -14 Z"), l.Dress == Dress.Robe ? Gold : Coral, 2);
    }

    static SKColor Leatherish => Rgb(0xC9A46E);

    /// <summary>An arm that hangs from its shoulder at the origin; the hand is at y = 27.</summary>
    public static void Arm(SKCanvas c, Look l, bool front)
    {
        c.Solid(Circle(0, 26, 6.5f), Skins[l.Skin], 2.6f);
        c.Solid(Svg("M-7 -3 Q0 -9 7 -3 L8 20 Q0 25 -8 20 Z"), front ? l.Cloth : l.Cloth.Dark(.12f), 2.6f);
        c.Solid(Box(-8.5f, 15, 17, 6, 3), l.Dress == Dress.Armor ? Rgb(0xCBD8EA) : White, 2);
        if (l.Dress == Dress.Armor) c.Solid(Soft(-11, 2, -9, -8, 0, -11, 9, -8, 11, 2, 0, 5), Rgb(0xCBD8EA), 2.4f);
    }

    /// <summary>A leg that hangs from the hip at the origin; the sole is at y = 32.</summary>
    public static void Leg(SKCanvas c, Look l, bool front)
    {
        var cloth = l.Dress is Dress.Suit or Dress.Armor ? l.Cloth.Dark(.3f) : Rgb(0x5A5272);
        c.Solid(Box(-7.5f, -6, 15, 28, 5), front ? cloth : cloth.Dark(.15f), 2.6f);
        c.Solid(Svg("M-9 14 H9 V24 Q17 26 16 33 H-10 Z"), Rgb(0x8A5A3C).Light(front ? .08f : 0), 2.6f);
    }

    /// <summary>
    /// One piece of a figure: its joint's place over the feet, its angle at rest, the room that it needs around the joint for
    /// every look, and its picture.
    /// </summary>
    public record Piece(string Name, float X, float Y, float Turn, SKRect Frame, Action<SKCanvas, Look> Paint);

    /// <summary>The face of a hero who cheers. It lies on his head and covers his everyday face.</summary>
    public static readonly Piece Smile = new("smile", 0, -95, 0, new(-32, -22, 34, 30), (c, l) => Head(c, l with { Face = Face.Happy }));

    /// <summary>All pieces of a figure, from back to front.</summary>
    public static readonly Piece[] Pieces =
    [
        new("legBack", 10, -32, 0, new(-15, -11, 20, 37), (c, l) => Leg(c, l, false)),
        new("legFront", -9, -32, 0, new(-15, -11, 20, 37), (c, l) => Leg(c, l, true)),
        new("hair", 0, -95, 0, new(-60, -60, 60, 62), BackHair),
        new("cape", 0, -51, 0, new(-42, -24, 31, 50), Cape),
        new("armBack", 18, -63, -22, new(-16, -16, 15, 36), (c, l) => Arm(c, l, false)),
        new("body", 0, -51, 0, new(-38, -27, 37, 45), Torso),
        new("head", 0, -95, 0, new(-56, -86, 55, 43), Head),
        new("weapon", -33, -41, 0, new(-57, -71, 31, 28), Held),
        new("armFront", -18, -63, 34, new(-16, -16, 15, 36), (c, l) => Arm(c, l, true)),
    ];

    /// <summary>A whole figure. All above the hips leans with the body; the weapon stays in the hand, upright.</summary>
    public static void Figure(SKCanvas c, Look l, Pose p = default)
    {
        const float hips = -34;
        c.Blur(Oval(0, 1, 38, 9), NavyDeep.Alpha(.35f), 4);
        foreach (var piece in Pieces)
        {
            float turn = piece.Turn + piece.Name switch
            {
                "head" => p.Head,
                "hair" => p.Head / 2,
                "armFront" => p.ArmFront,
                "armBack" => p.ArmBack,
                "legFront" => p.LegFront,
                "legBack" => p.LegBack,
                _ => 0,
            };
            var joint = piece.Name == "weapon" ? Hand(p.ArmFront) : new(piece.X, piece.Y);
            c.At(0, hips - p.Lift, 1, () => c.At(joint.X, joint.Y - hips, 1, () => piece.Paint(c, l), turn), piece.Y < hips ? p.Body : 0);
        }
    }

    /// <summary>One of four steps of a walk through the streets, seen from the front or from behind.</summary>
    public static void Walker(SKCanvas c, Look l, bool fromBehind, int step)
    {
        float swing = step % 2 == 0 ? 0 : step % 4 == 1 ? 1 : -1, lift = step % 2 == 0 ? 2 : 0;
        c.Fill(Oval(0, 1, 30, 8), NavyDeep.Alpha(.3f));
        c.At(0, -lift, 1, () =>
        {
            // From behind, the hair falls over all else
            foreach (var piece in Pieces.OrderBy(p => fromBehind && p.Name == "head"))
            {
                if (fromBehind && piece.Name == "head") c.At(0, -51, 1, () => Cape(c, l));
                if (piece.Name == "weapon" || fromBehind && piece.Name is "hair" or "cape") continue;
                float turn = piece.Name switch
                {
                    "legFront" => swing * 20,
                    "legBack" => swing * -20,
                    "armFront" => 14 - swing * 24,
                    "armBack" => -14 + swing * 24,
                    _ => 0,
                };
                c.At(piece.X, piece.Y, 1, () => { if (fromBehind && piece.Name == "head") Nape(c, l); else piece.Paint(c, l); }, turn);
            }
        }, 0, fromBehind);
    }

    /// <summary>The head from behind: hair, or what covers it.</summary>
    static void Nape(SKCanvas c, Look l)
    {
        bool isLoose = l.Back is Back.Long or Back.Bob or Back.Wild && l.Hat is not (Hat.Knight or Hat.Hood);
        using var hair = isLoose ? Skull().Plus(Falling(l.Back)) : Skull();
        c.Solid(hair, l.Hair == Hair.Bald ? Skins[l.Skin] : l.HairColor, 2.8f);
        if (!isLoose) BackHair(c, l);
        if (l.Hair != Hair.Bald)
            c.Line(Svg("M-12 -14 Q-14 6 -10 18 M2 -16 Q0 8 2 20 M15 -14 Q17 6 13 18"), l.HairColor.Dark(.2f), 2.5f);
        if (isLoose && l.Back == Back.Long) c.Line(Svg("M-21 22 Q-22 32 -19 40 M-4 28 V38 M18 22 Q20 32 17 40"), l.HairColor.Dark(.2f), 2.5f);
        Cover(c, l);
    }

    /// <summary>Where the front hand is when its arm is turned.</summary>
    static SKPoint Hand(float arm)
    {
        var a = (34 + arm) * PI / 180;
        return new(-18 - 27 * Sin(a), -63 + 27 * Cos(a));
    }

    static void Cape(SKCanvas c, Look l)
    {
        if (l.Dress is not (Dress.Armor or Dress.Coat)) return;
        c.Solid(Svg("M-16 -18 Q-34 16 -36 42 Q-10 50 26 40 Q28 12 16 -18 Z"), (l.Dress == Dress.Armor ? Coral : l.Cloth).Dark(.2f), 2.8f);
    }

    /// <summary>What the hand at the origin holds: long things by their grip, pointing up and outwards, others upright.</summary>
    static void Held(SKCanvas c, Look l)
    {
        var kind = Items.Named(l.Weapon);
        if (l.Weapon is "sword" or "staff" or "hammer" or "axe" or "wrench" or "pickaxe" or "flag")
            c.At(0, 0, .82f, () => c.At(16, -22, 1, () => kind.Paint(c, kind.Color)), -62);
        else c.At(0, 0, .6f, () => c.At(-6, -8, 1, () => kind.Paint(c, kind.Color)), l.Weapon == "bow" ? 32 : 0);
    }
}
