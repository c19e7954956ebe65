namespace Yunfan.Art;

// Head: chin at y = 26, crown at -30, around the origin.
public static partial class Heroes
{
    static SKPath Skull() => Soft(-28, -5, -25, -21, 0, -30, 25, -21, 28, -5, 25, 11, 13, 23, 0, 26, -13, 23, -25, 11);

    static SKPath Fringe(Hair hair) => hair switch
    {
        Hair.Short => Svg("M-30 -2 Q-34 -34 0 -36 Q34 -34 30 -2 L26 -12 Q20 -14 17 -19 Q10 -11 1 -13 Q-4 -17 -6 -20 Q-12 -11 -24 -11 Z"),
        Hair.Swept => Svg("M-31 2 Q-36 -34 2 -38 Q36 -34 31 2 Q28 -6 25 -14 Q8 -8 -6 -22 Q-8 -10 -24 -8 Q-29 -4 -31 2 Z"),
        Hair.Parted => Svg("M-32 10 Q-38 -34 0 -37 Q38 -34 32 10 Q27 4 25 -8 Q10 -14 3 -27 Q-8 -12 -25 -7 Q-27 4 -32 10 Z"),
        Hair.Blunt => Svg(
            "M-32 10 Q-38 -36 0 -37 Q38 -36 32 10 Q27 6 26 -6 L17 -4 L14 -9 L9 -4 L1 -5 L-3 -9 L-7 -4 L-16 -4 L-19 -9 L-26 -5 Q-27 6 -32 10 Z"),
        Hair.Curly => Soft(-32, 4, -37, -12, -31, -27, -16, -37, 2, -40, 20, -36, 33, -25, 36, -10, 31, 4, 25, -8, 14, -8, 7, -15, -3, -8, -12, -14,
            -20, -7, -26, -6),
        Hair.Slick => Svg("M-30 0 Q-34 -36 3 -38 Q34 -36 30 0 Q27 -8 24 -16 Q8 -26 -10 -22 Q-22 -18 -25 -8 Z"),
        Hair.Fluffy =>
            Svg("M-31 6 L-36 -6 L-34 -18 L-28 -28 L-14 -38 L-6 -36 L2 -44 L8 -37 L22 -37 L22 -30 L34 -24 L32 -14 L36 -4 L30 5 L26 -9 L18 -2 L14 " +
            "-12 L4 -3 L-1 -13 L-11 -3 L-15 -11 L-25 -4 Z"),
        _ => Svg("M0 0"),
    };

    /// <summary>Hair that falls loose from the whole head.</summary>
    static SKPath Falling(Back back) => back switch
    {
        Back.Long => Svg("M-33 -8 Q-40 30 -34 50 Q-20 44 -16 50 Q0 42 16 50 Q22 44 34 50 Q40 30 33 -8 Z"),
        Back.Bob => Svg("M-34 -10 Q-42 20 -32 30 Q-18 34 0 30 Q18 34 32 30 Q42 20 34 -10 Z"),
        Back.Wild => Poly(3, -32, -20, -46, -16, -38, -2, -48, 10, -36, 16, -38, 32, -20, 28, 20, 28, 38, 32, 36, 16, 48, 10, 38, -2, 46,
            -16, 32, -20),
        _ => new(),
    };

    static void BackHair(SKCanvas c, Look l)
    {
        if (l.Hat is Hat.Knight or Hat.Hood) return;
        var t = l.HairColor.Dark(.1f);
        switch (l.Back)
        {
            case Back.Long or Back.Bob or Back.Wild: c.Solid(Falling(l.Back), t); break;
            case Back.Pony: c.Solid(Svg("M20 -26 Q50 -36 50 -6 Q50 18 38 34 Q36 12 26 2 Z"), t); break;
            case Back.Twin:
                foreach (var f in new[] { false, true })
                    c.At(0, 0, 1, () =>
                    {
                        c.Solid(Svg("M26 -14 Q52 -24 54 6 Q54 28 42 40 Q40 22 28 8 Z"), t);
                        c.Solid(Circle(31, -9, 5), Coral, 2);
                    }, 0, f);
                break;
            case Back.Bun: c.Solid(Circle(0, -41, 14), t); break;
            case Back.Braid:
                c.Solid(Circle(31, 18, 8), t);
                c.Solid(Circle(34, 30, 7.5f), t);
                c.Solid(Circle(35, 42, 7), t);
                c.Solid(Poly(2, 30, 47, 40, 47, 38, 58, 32, 58), Coral, 2);
                break;
        }
    }

    public static void Head(SKCanvas c, Look l)
    {
        var skin = Skins[l.Skin];
        if (l.Hat == Hat.Hood) c.Solid(Svg("M-38 30 Q-48 -46 0 -48 Q48 -46 38 30 Q20 38 0 36 Q-20 38 -38 30 Z"), l.Cloth.Dark(.12f));
        foreach (var x in new[] { -28f, 28 }) { c.Solid(Oval(x, 3, 5.5f, 7), skin, 2.4f); }
        using var skull = Skull();
        c.Solid(skull, skin, 2.8f, .3f);
        c.Rim(skull, 3, 4, Coral.Alpha(.22f));
        using var fringe = Fringe(l.Hair);
        c.Inside(skull, () =>
        {
            c.Fill(fringe.Moved(1, 4.5f), skin.Dark(.24f).Alpha(.55f));
            foreach (var x in new[] { -16f, 20 }) c.Fill(Oval(x, 13, 6, 3.6f), Coral.Alpha(.32f));
        });
        Features(c, l, skin);
        if (l.Hair != Hair.Bald && l.Hat != Hat.Knight)
        {
            c.Solid(fringe, l.HairColor, 2.8f);
            c.Inside(fringe, () => c.Line(Svg("M-22 -20 Q-4 -32 18 -24"), l.HairColor.Light(.65f).Alpha(.75f), 4.5f));
        }
        Cover(c, l);
    }

    static void Features(SKCanvas c, Look l, SKColor skin)
    {
        var eye = l.Eyes ?? Rgb(0x8F5636);
        var dark = Rgb(0x2E2440);
        for (int side = 0; side < 2; side++)
        {
            float x = side == 0 ? -10.5f : 14, y = 4, brow = side == 0 ? 1 : -1;
            if (l.Extra == Extra.Patch && side == 0) continue;
            if (l.Face == Face.Wink && side == 1) { c.Line(Svg($"M{x - 6} {y + 1} Q{x} {y - 6} {x + 6} {y + 1}"), dark, 3); }
            else
            {
                float h = l.Face == Face.Fierce ? 7 : 8.4f;
                using var ball = Oval(x, y, 6, h);
                c.Fill(ball, Across(0, y - h, 0, y + h, dark, eye.Dark(.05f), eye.Light(.42f)));
                c.Line(ball, dark.Alpha(.5f), 1.3f);
                c.Line(Svg($"M{x - 6.4f} {y - 3 + (l.Face == Face.Fierce ? brow * -1.5f : 0)} Q{x} {y - h - 3} {x + 6.4f} " +
                    $"{y - 3 + (l.Face == Face.Fierce ? brow * 1.5f : 0)}"), dark, 2.6f);
                c.Fill(Circle(x - 1.9f, y - 3.2f, 2.3f), White);
                c.Fill(Circle(x + 2.2f, y + 3.2f, 1.2f), White.Alpha(.85f));
            }
            float tilt = l.Face switch { Face.Fierce => 3.4f, Face.Shy => -2.2f, _ => 0 };
            c.Line(x - 5, y - 12.5f - tilt * brow * .5f, x + 5, y - 12.5f + tilt * brow * .5f, l.HairColor.Dark(.45f), 2.6f);
        }
        c.Line(Svg("M1.5 9.5 q1.5 1.5 3 0"), skin.Dark(.4f), 1.8f);
        switch (l.Face)
        {
            case Face.Happy or Face.Wink:
                c.Fill(Svg("M-4 14 Q2 15.5 8 14 Q7 21.5 2 21.5 Q-3 21.5 -4 14 Z"), Rgb(0x9C3445));
                c.Fill(Oval(2, 20, 3, 1.7f), Rgb(0xFF9A92));
                break;
            case Face.Fierce: c.Line(Svg("M-4 18 Q2 14.5 8 17"), dark, 2.2f); break;
            case Face.Shy: c.Line(Svg("M0 16.5 Q2 18.5 4.5 16.5"), dark, 2); break;
            default: c.Line(Svg("M-3 16 Q2 19.5 7 16"), dark, 2.2f); break;
        }
        switch (l.Extra)
        {
            case Extra.Glasses:
                foreach (var x in new[] { -11f, 14.5f })
                {
                    c.Fill(Circle(x, 4, 9.5f), White.Alpha(.22f));
                    c.Line(Circle(x, 4, 9.5f), Gold.Dark(.4f), 2.4f);
                }
                c.Line(-1.5f, 3, 5, 3, Gold.Dark(.4f), 2.4f);
                break;
            case Extra.Beard:
                c.Solid(Svg("M-26 4 Q-24 12 -14 12 Q-6 8 2 12 Q10 8 17 12 Q25 12 26 4 Q30 32 2 38 Q-28 32 -26 4 Z"), l.HairColor, 2.4f);
                c.Fill(Svg("M-4 17 Q2 18.5 8 17 Q7 22 2 22 Q-3 22 -4 17 Z"), Rgb(0x9C3445));
                break;
            case Extra.Moustache:
                c.Solid(Svg("M2 12 Q-6 8 -13 16 Q-17 16 -19 13 Q-17 22 -8 20 Q0 20 2 16 Q4 20 12 20 Q21 22 23 13 Q21 16 17 16 Q10 8 2 12 Z"),
                    l.HairColor, 1.8f);
                break;
            case Extra.Patch:
                c.Line(-29, -4, 12, -18, dark, 3);
                c.Solid(Svg("M-20 -5 Q-10 -9 -2 -4 Q-2 12 -11 13 Q-20 10 -20 -5 Z"), Rgb(0x3A3350), 1.5f);
                break;
            case Extra.Scar: c.Line(Svg("M-19 10 L-11 17 M-17 15 L-13 11"), skin.Dark(.45f), 2); break;
            case Extra.Freckles:
                foreach (var (x, y) in new[] { (-17f, 11f), (-13, 13.5f), (-9, 11.5f), (15, 12), (19, 14), (22, 11.5f) })
                    c.Fill(Circle(x, y, 1.1f), skin.Dark(.42f));
                break;
        }
    }

    /// <summary>What sits on the head, over the hair.</summary>
    static void Cover(SKCanvas c, Look l)
    {
        var t = l.Cloth;
        switch (l.Hat)
        {
            case Hat.Captain:
                c.Solid(Svg("M-42 -16 Q-40 -50 0 -52 Q40 -50 42 -16 Q22 -30 0 -30 Q-22 -30 -42 -16 Z"), t, 3);
                c.Line(Svg("M-41 -18 Q-22 -32 0 -32 Q22 -32 41 -18"), Gold, 4);
                c.Solid(Circle(0, -42, 7), Gold, 2);
                c.Fill(Star(0, -42, 4.5f), White);
                break;
            case Hat.Chef:
                c.Solid(Soft(-24, -34, -34, -46, -28, -62, -10, -62, 2, -70, 16, -62, 32, -60, 34, -44, 24, -34), White, 3);
                c.Solid(Svg("M-27 -40 Q0 -46 27 -40 L29 -22 Q0 -32 -29 -22 Z"), White.Dark(.05f), 3);
                break;
            case Hat.Builder:
                c.Solid(Svg("M-33 -16 Q-34 -48 0 -49 Q34 -48 33 -16 Z"), t, 3);
                c.Solid(Svg("M-7 -50 H7 V-18 H-7 Z"), t.Light(.35f), 2.4f);
                c.Solid(Svg("M-41 -14 Q0 -28 41 -14 Q42 -7 36 -8 Q0 -19 -36 -8 Q-42 -7 -41 -14 Z"), t, 3);
                break;
            case Hat.Top:
                c.Solid(Svg("M-22 -28 L-24 -66 Q0 -72 24 -66 L22 -28 Z"), t, 3);
                c.Fill(Svg("M-22.5 -42 Q0 -47 22.5 -42 L22 -30 Q0 -35 -22 -30 Z"), Coral);
                c.Solid(Svg("M-42 -24 Q0 -40 42 -24 Q40 -16 34 -18 Q0 -29 -34 -18 Q-40 -16 -42 -24 Z"), t, 3);
                break;
            case Hat.Witch:
                c.Solid(Svg("M-24 -28 Q-14 -62 14 -80 Q34 -82 36 -66 Q26 -72 20 -62 Q20 -44 26 -28 Z"), t, 3);
                c.Fill(Svg("M-25 -30 Q0 -40 25 -30 L23 -40 Q0 -50 -21 -40 Z"), Gold);
                c.Solid(Svg("M-50 -18 Q0 -46 50 -18 Q46 -8 38 -12 Q0 -30 -38 -12 Q-46 -8 -50 -18 Z"), t, 3);
                c.Solid(Star(2, -37, 7), White, 1.6f);
                break;
            case Hat.Beret:
                c.Solid(Soft(-34, -18, -38, -32, -16, -48, 14, -50, 40, -38, 36, -22, 0, -30), t, 3);
                c.Line(4, -49, 7, -56, t.Ink(), 4);
                break;
            case Hat.Band:
                c.Solid(Svg("M-31 -14 Q0 -28 31 -14 L31 -6 Q0 -19 -31 -6 Z"), t, 2.6f);
                c.Solid(Poly(2, 29, -13, 50, -22, 48, -6, 31, -6), t.Dark(.1f), 2.4f);
                break;
            case Hat.Crown: c.At(0, -36, .62f, () => Items.Named("crown").Paint(c, Gold)); break;
            case Hat.Goggles:
                c.Line(Svg("M-32 -14 Q0 -30 32 -14"), Rgb(0x6B4A3A), 7);
                foreach (var x in new[] { -13f, 13 })
                {
                    c.Solid(Circle(x, -22, 11), Gold, 2.6f);
                    c.Solid(Circle(x, -22, 7), Glass, 1.5f);
                    c.Fill(Circle(x - 2.5f, -24.5f, 2), White);
                }
                break;
            case Hat.Ears:
                foreach (var f in new[] { false, true })
                    c.At(0, 0, 1, () =>
                    {
                        c.Solid(Poly(6, 12, -32, 30, -56, 35, -22), l.HairColor, 3);
                        c.Fill(Poly(4, 19, -33, 28, -46, 31, -26), Rgb(0xFFB9C8));
                    }, 0, f);
                break;
            case Hat.Flower:
                c.At(22, -24, .3f, () =>
                {
                    for (int i = 0; i < 6; i++) c.At(0, 0, 1, () => c.Solid(Oval(0, -24, 15, 19), i % 2 == 0 ? Rgb(0xFF8FB4) : White, 6), i * 60);
                    c.Solid(Circle(0, 0, 14), Gold, 6);
                });
                break;
            case Hat.Straw:
                c.Solid(Svg("M-26 -24 Q-26 -54 0 -55 Q26 -54 26 -24 Z"), Rgb(0xFFD98A), 3);
                c.Fill(Svg("M-27 -32 Q0 -44 27 -32 L27 -25 Q0 -36 -27 -25 Z"), Coral);
                c.Solid(Svg("M-50 -16 Q0 -42 50 -16 Q46 -8 38 -10 Q0 -27 -38 -10 Q-46 -8 -50 -16 Z"), Rgb(0xFFD98A), 3);
                break;
            case Hat.Bandana:
                c.Solid(Svg("M-32 -8 Q-36 -42 0 -44 Q36 -42 32 -8 Q0 -24 -32 -8 Z"), t, 3);
                c.Solid(Poly(3, 30, -14, 50, -18, 44, -2, 32, -6), t, 2.6f);
                foreach (var (x, y) in new[] { (-16f, -28f), (2, -35), (18, -27) }) c.Fill(Circle(x, y, 3), White);
                break;
            case Hat.Phones:
                c.Line(Svg("M-33 0 Q-38 -42 0 -43 Q38 -42 33 0"), Navy, 7);
                c.Line(Svg("M-33 0 Q-38 -42 0 -43 Q38 -42 33 0"), White, 3);
                foreach (var x in new[] { -33f, 33 }) c.Solid(Box(x - 7, -8, 14, 23, 7), Coral, 2.8f);
                break;
            case Hat.Knight:
                c.Solid(Soft(0, -40, 6, -62, 26, -66, 40, -50, 26, -40), Coral, 3);
                c.Solid(Svg("M-35 22 V-8 Q-34 -46 0 -46 Q34 -46 35 -8 V22 Q28 30 24 24 V-4 Q12 -12 2 -12 Q-10 -12 -22 -4 V24 Q-28 30 -35 22 Z"),
                    Rgb(0xCBD8EA), 3);
                c.Solid(Svg("M-28 -8 Q2 -22 32 -8 L30 -15 Q2 -29 -27 -15 Z"), Gold, 2);
                break;
            case Hat.Halo: c.Line(Oval(0, -46, 22, 6.5f), Gold.Dark(.45f), 7); c.Line(Oval(0, -46, 22, 6.5f), Gold.Light(.3f), 4); break;
            case Hat.Hood:
                c.Line(Svg("M-31 24 Q-40 -40 0 -41 Q40 -40 31 24"), t.Light(.15f), 8);
                c.Line(Svg("M-27 22 Q-36 -36 0 -37 Q36 -36 27 22"), t.Ink(), 2);
                break;
        }
    }

    /// <summary>Head and shoulders in a 100 x 100 picture around the origin: the hero's icon.</summary>
    public static void Bust(SKCanvas c, Look l)
    {
        bool isWideAtRight = l.Back == Back.Pony || l.Hat is Hat.Band or Hat.Bandana;
        float tall = l.Hat switch
        {
            Hat.Witch => 17,
            _ when l.Back == Back.Twin => 17,
            Hat.Chef or Hat.Top or Hat.Knight => 14,
            Hat.Crown or Hat.Straw => 12,
            _ when l.Back is Back.Bun or Back.Wild || isWideAtRight => 10,
            Hat.Halo or Hat.Ears or Hat.Beret => 8,
            Hat.None or Hat.Flower => 0,
            _ => 5
        };
        // The shoulders end in a curve, so that the head also fits round places.
        c.Cut(Box(-60, -60, 120, 70).Plus(Oval(0, 6, 49, 43)), () => c.At(isWideAtRight ? -3 : 0, 4 + tall, 1.13f - tall * .016f, () =>
        {
            BackHair(c, l);
            c.At(0, 46, 1.15f, () => Torso(c, l));
            Head(c, l);
        }));
    }
}
