namespace Yunfan.Art;

/// <summary>Sailing ships on the water, bow to the right, within 200 x 130 around the origin.</summary>
public static class Ships
{
    /// <summary>An open boat with one mast and an oar. Its sail may bear a patch.</summary>
    public static void Dinghy(SKCanvas c, SKColor sail, SKColor patch = default)
    {
        Wake(c, 44);
        c.Tube(-26, 12, -52, 36, Leather, 4);
        c.Line(0, -66, 0, 14, Wood.Ink(), 6.5f);
        c.Solid(Svg("M-5 -50 Q-28 -30 -36 -2 Q-20 4 -5 2 Z"), sail.Light(.3f), 3);
        c.Solid(Svg("M5 -64 Q38 -42 44 -6 Q24 4 5 2 Z"), sail, 3);
        if (patch.Alpha > 0) c.At(22, -20, 1, () => c.Solid(Box(-7, -7, 14, 14, 2), patch, 2), 10);
        Hull(c, Svg("M-46 6 Q0 16 52 0 Q46 28 30 37 H-28 Q-42 28 -46 6 Z"), Wood);
        c.Line(Svg("M-40 17 Q4 25 44 13"), Wood.Light(.5f), 3.5f);
    }

    /// <summary>Two masts, a gilded rail and portholes.</summary>
    public static void Cutter(SKCanvas c, SKColor sail, string? sign = null, SKColor? hull = null)
    {
        Wake(c, 52);
        Masts(c, (-20, -62), (14, -62));
        c.Solid(Svg("M-40 -46 Q-10 -40 -2 -44 Q6 -18 -2 2 Q-20 8 -42 0 Q-32 -22 -40 -46 Z"), White, 3);
        c.Solid(Svg("M-4 -60 Q30 -52 40 -56 Q52 -26 40 0 Q20 8 -6 0 Q6 -30 -4 -60 Z"), sail, 3);
        if (sign != null) Items.Draw(c, sign, 23, -27, 32);
        else c.Solid(Star(22, -27, 12), White, 2);
        Pennant(c, 14, -64, Coral);
        Hull(c, Svg("M-54 -2 Q-46 6 -30 8 H34 Q46 8 62 -6 Q58 26 40 36 H-36 Q-52 26 -54 -2 Z"), hull ?? Wood);
        c.Line(Svg("M-50 12 Q-20 18 54 12"), Gold, 4);
        Portholes(c, 24, -28, -8, 12, 32);
    }

    /// <summary>Three masts with square sails, and a lit cabin in its high stern.</summary>
    public static void Galleon(SKCanvas c, SKColor sail, string? sign = null, SKColor? hull = null)
    {
        Wake(c, 64);
        Masts(c, (-34, -62), (2, -78), (36, -58));
        foreach (var (x, top, wide) in new[] { (-34f, -56f, 13f), (36, -52, 13), (2, -72, 19) })
        {
            Square(c, x, top, wide * .8f, 20, sail.Light(.12f));
            Square(c, x, top + 22, wide, 34, sail);
        }
        if (sign != null) Items.Draw(c, sign, 4, -33, 28);
        else c.Solid(Star(4, -33, 10), White, 2);
        Pennant(c, 2, -80, Coral);
        c.Tube(-66, -26, -70, -38, Brass, 2);
        c.Solid(Circle(-70, -42, 5), Gold.Light(.5f), 2);
        Hull(c, Svg("M-76 -28 L-48 -24 Q-46 -2 -28 2 H32 Q52 0 78 -18 Q66 24 46 37 H-42 Q-66 28 -76 -28 Z"), hull ?? Wood);
        c.Line(Svg("M-66 6 Q-20 16 60 4"), Gold, 4);
        foreach (var x in new[] { -67f, -56 }) c.Solid(Box(x, -18, 8, 12, 3), Gold.Light(.4f), 2);
        Portholes(c, 22, -44, -22, 0, 22, 42);
    }

    /// <summary>A merchant's ship: the dearer its goods, the larger.</summary>
    public static void Trader(SKCanvas c, int rank)
    {
        if (rank <= 2) Dinghy(c, Ranks[rank]);
        else if (rank <= 4) Cutter(c, Ranks[rank]);
        else Galleon(c, Ranks[rank]);
    }

    /// <summary>Pirates, each as its name says: serpent, anchor, flying fish, turtle, a plain thief; then the three flagships.</summary>
    public static void Pirate(SKCanvas c, int ship)
    {
        switch (ship)
        {
            case 1:
                c.Tube(Curve(-46, 8, -72, 4, -80, -16, -70, -28), Serpent, 9);
                Cutter(c, Serpent.Dark(.2f), "skull", Serpent);
                c.Tube(Curve(52, 8, 74, -2, 66, -24, 76, -36), Serpent, 11);
                c.Solid(Svg("M64 -44 Q78 -56 98 -40 Q92 -28 74 -28 Q62 -32 64 -44 Z"), Serpent, 3);
                c.Fill(Circle(79, -41, 3.4f), Gold);
                c.Fill(Circle(80, -41, 1.6f), NavyDeep);
                break;
            case 2:
                Cutter(c, Violet.Dark(.25f), "skull", Steel);
                Items.Draw(c, "anchor", 68, 8, 50, Steel.Dark(.3f));
                break;
            case 3:
                c.Solid(Svg("M-30 14 Q-62 -14 -92 -14 Q-76 2 -82 18 Q-56 28 -28 24 Z"), Sky, 3);
                Dinghy(c, Amber.Dark(.1f));
                Items.Draw(c, "skull", 19, -22, 24);
                c.Solid(Svg("M44 6 Q58 -8 80 4 Q74 22 46 26 Z"), Sky, 3);
                c.Fill(Circle(66, 5, 3), NavyDeep);
                c.Solid(Svg("M20 16 Q4 22 -26 50 Q16 52 34 28 Z"), Sky.Light(.35f), 3);
                break;
            case 4:
                c.Solid(Svg("M46 20 Q58 -14 82 -8 Q98 0 86 16 Q74 26 50 34 Z"), Shell.Light(.3f), 3);
                c.Fill(Circle(78, 1, 3.2f), NavyDeep);
                Wake(c, 56);
                Masts(c, (-4, -72));
                c.Solid(Svg("M-30 -66 Q0 -58 26 -66 Q34 -48 26 -30 Q0 -24 -30 -30 Q-22 -48 -30 -66 Z"), Coral, 3);
                Items.Draw(c, "skull", 1, -47, 26);
                using (var shell = Svg("M-58 14 Q-50 -26 -2 -28 Q46 -26 56 14 Z"))
                {
                    c.Solid(shell, Shell, 3.2f);
                    c.Inside(shell, () =>
                    {
                        foreach (var x in new[] { -36f, -2, 32 }) c.Line(Ngon(x, -6, 16, 6), Shell.Dark(.4f), 3);
                    });
                }
                Hull(c, Svg("M-62 10 H60 Q56 32 38 38 H-38 Q-58 32 -62 10 Z"), Wood);
                c.Line(-54, 20, 52, 20, Gold, 4);
                break;
            case 6: Galleon(c, Navy, "skull", Wood.Dark(.35f)); break;
            case 7:
                Galleon(c, Coral.Dark(.35f), hull: Wood.Dark(.25f));
                c.Solid(Circle(4, -33, 11), Coral.Light(.25f), 2.4f);
                c.Fill(Circle(9, -36, 8), Coral.Dark(.35f));
                break;
            case 8:
                foreach (var (x, far) in new[] { (-70f, -93f), (60, 92) })
                    c.Tube(Curve(x, 34, far, 26, far, 2, far * .88f, -10), Violet.Light(.15f), 9);
                Galleon(c, Violet.Dark(.4f), "crown", Violet.Dark(.55f));
                break;
            default: Dinghy(c, Slate.Dark(.4f)); Items.Draw(c, "skull", 19, -22, 24); break;
        }
    }

    static readonly SKColor Leather = Rgb(0xB5764A), Brass = Rgb(0xFFC544), Serpent = Rgb(0x3FA98C), Shell = Rgb(0x8FA84E);

    static void Wake(SKCanvas c, float half)
    {
        foreach (var (x, w) in new[] { (-half, 30f), (-half - 14, 18) }) c.Line(Curve(x - w, 34, x, 28, x + w, 36), White.Alpha(.7f), 4);
        c.Line(Oval(0, 33, half, 10), White.Alpha(.85f), 5);
        c.Blur(Oval(4, 38, half - 2, 10), SeaDeep.Alpha(.5f), 4);
    }

    static void Masts(SKCanvas c, params (float X, float Top)[] masts)
    {
        foreach (var (x, top) in masts) c.Line(x, top, x, 14, Wood.Ink(), 6.5f);
    }

    static void Square(SKCanvas c, float x, float top, float half, float high, SKColor sail)
    {
        float bottom = top + high, middle = top + high / 2;
        c.Solid(Svg($"M{x - half} {top} H{x + half} Q{x + half + 9} {middle} {x + half} {bottom} Q{x} {bottom - 6} {x - half} {bottom} " +
            $"Q{x - half + 9} {middle} {x - half} {top} Z"), sail, 2.6f);
    }

    static void Pennant(SKCanvas c, float x, float y, SKColor tone) =>
        c.Solid(Svg("M0 0 q10 -8 20 -3 q-6 5 -4 10 q-8 -3 -16 3 Z").Moved(x, y), tone, 2);

    static void Hull(SKCanvas c, SKPath side, SKColor wood) => c.Solid(side, wood, 3.2f);

    static void Portholes(SKCanvas c, float y, params float[] places)
    {
        foreach (var x in places) { c.Fill(Circle(x, y, 4.4f), Wood.Ink()); c.Fill(Circle(x, y, 2.6f), Gold.Light(.4f)); }
    }
}
