namespace Yunfan.Art;

/// <summary>The life tree in its three ages, the glade where it stands, and its halo.</summary>
public static class LifeTree
{
    /// <summary>Within 560 x 500, with its roots at the middle of the lower edge. It blossoms at age 2 and bears golden fruit at 3.</summary>
    public static void Draw(SKCanvas c, int age)
    {
        c.Blur(Oval(286, 472, 150, 18), NavyDeep.Alpha(.3f), 6);
        c.At(280, 478, .76f + age * .08f, () =>
        {
            if (age == 3) c.Blur(Oval(0, -290, 250, 160), Gold.Light(.4f).Alpha(.8f), 12);
            Crown(c, GrassDeep.Dark(.22f), [(-190, -230, 72), (190, -230, 72), (-120, -200, 62), (120, -200, 62), (0, -250, 110)]);
            Trunk(c);
            Crown(c, GrassDeep, [(-178, -286, 78), (178, -286, 78), (-92, -268, 66), (96, -270, 66), (0, -300, 78)]);
            Crown(c, Grass, [(-112, -360, 80), (110, -362, 80), (0, -390, 82), (-40, -326, 54), (46, -330, 54)]);
            for (int i = 0; i < 34; i++) Adorn(c, age, i);
            if (age > 1)
                foreach (int x in new[] { -176, 168 }) Lantern(c, x, -176);
        });
    }

    static void Trunk(SKCanvas c)
    {
        var bark = Rgb(0xB27A48);
        using var trunk = Svg("M-128 0 Q-66 -14 -52 -70 Q-42 -150 -70 -184 L-140 -236 L-116 -256 L-28 -204 L-16 -280 H20 L30 -202 "
            + "L120 -258 L140 -234 L68 -180 Q42 -146 54 -70 Q68 -14 132 0 Q90 10 52 -6 Q30 14 0 10 Q-30 14 -50 -6 Q-86 10 -128 0 Z");
        c.Solid(trunk, bark, 5);
        c.Line(Svg("M-30 -180 Q-20 -150 -30 -120 M28 -170 Q20 -140 30 -112 M-48 -46 Q-54 -26 -72 -14 M50 -46 Q56 -26 76 -14"), bark.Dark(.35f), 4);
        c.Blur(Circle(0, -136, 24), Foam, 8);
        c.Solid(Svg("M0 -160 Q20 -136 14 -124 Q0 -108 -14 -124 Q-20 -136 0 -160 Z"), Shallow, 3);
    }

    static void Crown(SKCanvas c, SKColor green, (float X, float Y, float R)[] puffs)
    {
        var shape = puffs.Select(static puff => Star(puff.X, puff.Y, puff.R * 1.08f, 9, .84f, 16, puff.X)).Aggregate(static (a, b) => a.Plus(b));
        c.Solid(shape, green, 4.5f);
        foreach (var (x, y, r) in puffs) c.Fill(Oval(x - r * .22f, y - r * .42f, r * .44f, r * .2f), green.Light(.4f).Alpha(.55f));
    }

    /// <summary>Leaves, blossoms and fruit, spread over the crown like the seeds of a sunflower.</summary>
    static void Adorn(SKCanvas c, int age, int i)
    {
        float angle = i * 2.39996f, reach = MathF.Sqrt((i + .5f) / 34);
        float x = MathF.Cos(angle) * reach * 218, y = -322 + MathF.Sin(angle) * reach * 104;
        if (age == 3 && i % 3 == 0) Items.Draw(c, "apple", x, y, 40, Gold);
        else if (age > 1 && i % 2 == 0)
        {
            c.Solid(Star(x, y, 14, 5, .62f, 5, i * 20), Rgb(0xFFC4D8), 2);
            c.Fill(Circle(x, y, 3.5f), Gold);
        }
        else c.At(x, y, 1, () => c.Fill(Svg("M0 -11 Q9 0 0 11 Q-9 0 0 -11 Z"), Grass.Light(.5f)), i * 47);
    }

    static void Lantern(SKCanvas c, float x, float y)
    {
        c.Line(x, y - 4, x, y + 22, Wood.Dark(.4f), 3);
        c.Blur(Circle(x, y + 44, 26), Gold.Alpha(.8f), 9);
        Items.Draw(c, "lantern", x, y + 44, 54);
    }

    /// <summary>720 x 720, with 320 more of sky above it for tall screens: a hill over the sea, by day or by night.</summary>
    public static void Glade(SKCanvas c, bool isNight)
    {
        SKColor Lit(SKColor color) => isNight ? Mix(color, Rgb(0x23306E), .62f) : color;
        using var sky = Box(0, 0, 720, 720);
        using var tallSky = Box(0, -320, 720, 1040);
        c.Fill(tallSky, isNight ? Down(sky.Bounds, NavyDeep, Rgb(0x2F5FA0)) : Down(sky.Bounds, Sky, Glass.Light(.5f), Cream));
        if (isNight)
            for (int i = 0; i < 76; i++) c.Fill(Star(Chance(3, i) * 720, Chance(4, i) * 780 - 320, 2 + i % 4, 4, .4f, 0), White.Alpha(.8f));
        else
        {
            Fx.Rays(c, 360, 280, 520, White.Alpha(.3f), 14);
            foreach (var (x, y) in new[] { (560, -130), (70, 190), (640, 400), (90, 430) })
                c.Fill(Oval(x, y, 76, 18).Plus(Circle(x - 16, y - 16, 28)).Plus(Circle(x + 22, y - 12, 22)), White.Alpha(.85f));
        }
        c.Fill(Box(0, 480, 720, 240), Lit(Sea.Light(.15f)));
        for (int i = 0; i < 10; i++) c.Line(Svg($"M{i * 78 - 10} {496 + i % 3 * 16} q10 -7 20 0 t20 0"), Lit(Foam).Alpha(.7f), 2.5f);
        c.Solid(Oval(360, 760, 560, 240), Lit(GrassDeep), 4);
        c.Solid(Oval(360, 730, 400, 190), Lit(Grass), 3);
        for (int i = 0; i < 22; i++)
        {
            float x = 20 + Chance(7, i) * 680, y = 600 + Chance(8, i) * 80;
            c.Fill(Star(x, y, 7, 5, .6f, 3), Lit(i % 3 == 0 ? Rgb(0xFFC4D8) : White));
            c.Fill(Circle(x, y, 2), Lit(Gold));
        }
    }

    /// <summary>Around the origin within 420 x 420: a wreath of leaves and dew drops in a green light.</summary>
    public static void Halo(SKCanvas c)
    {
        c.Fill(Circle(0, 0, 208), Glow(0, 0, 208, Foam.Alpha(.95f), Shallow.Alpha(.5f), Shallow.Alpha(0)));
        c.Tube(Circle(0, 0, 150), Gold, 9);
        c.Line(Circle(0, 0, 124), White.Alpha(.7f), 2.5f);
        for (int i = 0; i < 12; i++)
            c.At(0, 0, 1, () =>
            {
                c.Solid(Svg("M14 -150 Q30 -186 62 -164 Q46 -136 14 -150 Z"), Grass, 2.6f);
                c.Solid(Circle(0, -150, 12), Shallow.Light(.4f), 2.6f);
                c.Fill(Circle(-4, -154, 3.5f), White);
            }, i * 30);
    }
}
