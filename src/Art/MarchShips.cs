namespace Yunfan.Art;

/// <summary>
/// The ships in which teams travel, as the map shows them on their courses: 0 sails up, 1 up to the right, 2 to the right, 3 down to the
/// right and 4 down. To the left they are mirrored. They lie around the same origin as those of <see cref="Looks"/>.
/// </summary>
public static class MarchShips
{
    const int Up = 0, Right = 2, Down = 4;

    public static void Draw(SKCanvas c, int id, int course)
    {
        if (course is Up or Down) FromTheEnd(c, id, course == Up);
        else if (course == Right) Looks.Ship(c, id);
        else
        {
            // The masts stay upright, and the hull lies along its course.
            c.Save();
            c.Concat(new SKMatrix { ScaleX = .84f, SkewY = course < Right ? -.3f : .3f, ScaleY = 1, Persp2 = 1 });
            if (id % 3 == 1) FarSide(c, course < Right, -46, 6, 52, 0);
            if (id % 3 == 2) FarSide(c, course < Right, -54, -2, 62, -6);
            Looks.Ship(c, id);
            c.Restore();
        }
    }

    /// <summary>What shows behind the near rail, which runs from the stern to the bow: the deck, and the stern of a ship that sails away.</summary>
    static void FarSide(SKCanvas c, bool isLeaving, float sternX, float sternY, float bowX, float bowY)
    {
        float aside = isLeaving ? -15 : 15;
        c.Solid(Poly(3, sternX, sternY, sternX + aside, sternY - 17, bowX * .5f + aside * .6f, bowY - 11, bowX, bowY, 0, 20), Wood.Dark(.35f), 3);
        if (isLeaving) c.Solid(Poly(3, sternX, sternY, sternX + aside, sternY - 17, sternX + aside + 8, 14, -30, 37), Wood.Dark(.15f), 3);
    }

    static void FromTheEnd(SKCanvas c, int id, bool isStern)
    {
        if (id % 3 == 1) Dinghy(c, isStern);
        else if (id % 3 == 2) Cutter(c, isStern);
        else Whale(c, isStern);
    }

    /// <summary>The water that a bow throws aside, or that a stern leaves behind.</summary>
    static void Wake(SKCanvas c, float half, bool isStern)
    {
        c.Blur(Oval(0, 36, half, 12), SeaDeep.Alpha(.5f), 4);
        c.Line(Oval(0, 32, half, 11), White.Alpha(.85f), 5);
        foreach (int side in new[] { -1, 1 })
            c.Line(isStern ? Curve(side * half * .5f, 44, side * half * .7f, 54, side * half * 1.05f, 62)
                : Curve(side * half * .9f, 40, side * half * 1.2f, 32, side * half * 1.35f, 20), White.Alpha(.7f), 4);
    }

    static void Dinghy(SKCanvas c, bool isStern)
    {
        Wake(c, 30, isStern);
        c.Line(0, -66, 0, 14, Wood.Ink(), 6.5f);
        c.Solid(Svg("M-4 -50 Q-26 -32 -30 -4 Q-16 4 -4 2 Z"), Cream.Light(.3f), 3);
        c.Solid(Svg("M4 -64 Q32 -42 36 -6 Q20 4 4 2 Z"), Cream, 3);
        c.At(19, -20, 1, () => c.Solid(Box(-7, -7, 14, 14, 2), Coral, 2), 10);
        if (isStern)
        {
            c.Solid(Svg("M-27 4 Q0 10 27 4 Q26 26 14 38 H-14 Q-26 26 -27 4 Z"), Wood, 3.2f);
            c.Line(Curve(-22, 15, 0, 19, 22, 15), Wood.Light(.5f), 3.5f);
        }
        else
        {
            c.Solid(Svg("M-27 4 Q0 12 27 4 Q24 28 0 44 Q-24 28 -27 4 Z"), Wood, 3.2f);
            c.Line(Curve(-22, 14, 0, 22, 22, 14), Wood.Light(.5f), 3.5f);
            c.Line(0, 12, 0, 42, Wood.Ink(), 3);
        }
    }

    static void Cutter(SKCanvas c, bool isStern)
    {
        Wake(c, 36, isStern);
        c.Line(0, -66, 0, 14, Wood.Ink(), 6.5f);
        using var main = Svg("M-30 -58 Q0 -50 30 -58 Q42 -28 30 0 Q0 10 -30 0 Q-42 -28 -30 -58 Z");
        using var aft = Svg("M-21 -44 Q0 -38 21 -44 Q30 -20 21 4 Q0 12 -21 4 Q-30 -20 -21 -44 Z");
        c.Solid(main, Coral, 3);
        if (isStern) c.Solid(aft, White, 3);
        else c.Solid(Star(0, -27, 13), White, 2);
        c.Solid(Svg("M0 -68 q10 -8 20 -3 q-6 5 -4 10 q-8 -3 -16 3 Z"), Coral, 2);
        if (isStern)
        {
            c.Solid(Svg("M-33 -4 Q0 6 33 -4 Q32 24 18 38 H-18 Q-32 24 -33 -4 Z"), Wood, 3.2f);
            foreach (int x in new[] { -14, 0, 14 }) c.Solid(Box(x - 4.5f, 14, 9, 11, 3), Gold.Light(.4f), 2);
        }
        else
        {
            c.Solid(Svg("M-33 -4 Q0 8 33 -4 Q30 26 0 46 Q-30 26 -33 -4 Z"), Wood, 3.2f);
            c.Line(0, 10, 0, 44, Wood.Ink(), 3);
        }
        c.Line(Curve(-30, 4, 0, isStern ? 10 : 13, 30, 4), Gold, 4);
    }

    static void Whale(SKCanvas c, bool isStern)
    {
        Wake(c, 42, isStern);
        using var body = Svg("M-38 14 Q-36 -20 0 -21 Q36 -20 38 14 Q34 41 0 41 Q-34 41 -38 14 Z");
        if (!isStern) House(c);
        c.Solid(body, Looks.Royal, 3.4f);
        if (isStern)
        {
            House(c);
            c.Solid(Svg("M-7 36 Q-6 20 -10 12 Q-32 14 -40 -4 Q-16 -10 0 6 Q16 -10 40 -4 Q32 14 10 12 Q6 20 7 36 Z"), Looks.Royal, 3.2f);
            return;
        }
        c.Inside(body, () => c.Fill(Svg("M-40 22 Q0 10 40 22 V50 H-40 Z"), Rgb(0xE8F4FF)));
        c.Line(body, Looks.Royal.Ink(), 3.4f);
        foreach (int side in new[] { -1, 1 })
        {
            c.Fill(Circle(side * 25, 5, 4.5f), NavyDeep);
            c.Fill(Circle(side * 25 - 1, 3.5f, 1.6f), White);
        }
    }

    /// <summary>The cabin on the whale's back.</summary>
    static void House(SKCanvas c)
    {
        c.Solid(Box(-19, -44, 38, 28, 4), Cream, 3);
        c.Solid(Poly(3, -25, -42, 25, -42, 12, -62, -12, -62), Coral, 3);
        foreach (int x in new[] { -9, 9 }) c.Solid(Box(x - 5.5f, -36, 11, 11, 3), Glass, 2);
    }
}
