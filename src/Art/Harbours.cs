namespace Yunfan.Art;

/// <summary>The home islands of the alliances, and the seas of the trade port's voyages.</summary>
public static class Harbours
{
    record Hour(SKColor High, SKColor Low, SKColor Far, SKColor Near, bool IsNight = false);

    static readonly Hour dawn = new(Rgb(0x6FB4F2), Rgb(0xFFE2B0), Rgb(0xFFE9C8), Rgb(0x2AA9CF));
    static readonly Hour noon = new(Rgb(0x3E9FEA), Rgb(0xD8F6FF), Rgb(0xA8F0E4), Rgb(0x17A0B8));
    static readonly Hour night = new(Rgb(0x232C6B), Rgb(0x8A6FD0), Rgb(0x7C7FD6), Rgb(0x1D4A8C), IsNight: true);
    static readonly Hour sunset = new(Rgb(0xF2708F), Rgb(0xFFD98A), Rgb(0xFFD9A0), Rgb(0xD9735C));

    /// <summary>An alliance's island at its own hour, 720 x 1000, with ships in its colour. Only high screens see the upper 400.</summary>
    public static void Home(SKCanvas c, int alliance)
    {
        var (hour, left, right) = (alliance % 3) switch { 1 => (dawn, 302, 205), 2 => (noon, 204, 114), _ => (night, 301, 115) };
        var tone = Emblems.Tone((alliance - 1) * 3 + 1);
        c.Fill(Box(0, 0, 720, 402), hour.High);
        c.Translate(0, 400);
        SkyAndSea(c, 720, 600, 270, hour, alliance);

        using var shore = Soft(70, 372, 190, 300, 370, 284, 560, 304, 664, 370, 560, 452, 360, 486, 160, 452);
        c.Line(shore.Moved(0, 16), Shallow.Alpha(.55f), 44);
        c.Line(shore.Moved(0, 14), Foam, 12);
        c.Fill(shore.Moved(0, 12), Soil);
        c.Fill(shore, Sand);
        c.At(366, 378, .9f, () => c.Fill(shore.Moved(-366, -382), Across(0, -100, 0, 100, Grass.Light(.15f), Grass, GrassDeep)));

        c.At(252, 330, 1, () => Nature.Tree(c, 2));
        c.At(480, 326, 1, () => Nature.Pine(c, 3));
        c.At(192, 404, .9f, () => Buildings.Draw(c, left));
        c.At(546, 420, .8f, () => Buildings.Draw(c, right));
        c.At(364, 452, .9f, () => Buildings.Draw(c, 201, 2));
        c.At(108, 388, 1.1f, () => Nature.Palm(c, 1));
        c.At(256, 446, 1, () => Nature.Bush(c, 4));
        c.At(462, 452, 1, () => Nature.Flowers(c, 5));
        c.At(88, 474, .95f, () => Ships.Cutter(c, tone));
        c.At(630, 488, 1.05f, () => Ships.Cutter(c, tone), 0, true);
        c.At(660, 286, .4f, () => Ships.Cutter(c, tone), 0, true);
    }

    /// <summary>A voyage, 180 x 180. The higher its rank, the later the hour and the larger its fleet.</summary>
    public static void Voyage(SKCanvas c, int rank)
    {
        using var card = Box(2, 2, 176, 176, 16);
        c.Inside(card, () =>
        {
            SkyAndSea(c, 180, 180, 78, rank switch { 1 => noon, 2 => dawn, 3 => night, _ => sunset }, rank);
            if (rank >= 2) c.At(146, 84, .36f, () => Ships.Trader(c, rank));
            if (rank >= 3) c.At(30, 80, .3f, () => Ships.Trader(c, rank));
            c.At(88, 100, .82f, () => Ships.Trader(c, rank));
            if (rank >= 4) Fx.Sparks(c, 90, 80, 76, 6, rank);
        });
        c.Line(card, Ranks[rank].Dark(.15f), 4);
    }

    /// <summary>The rock of the alliances' beast, 720 x 1000. He stands 130 above the lower edge.</summary>
    public static void BeastRock(SKCanvas c)
    {
        c.Fill(Box(0, 0, 720, 402), night.High);
        c.Translate(0, 400);
        SkyAndSea(c, 720, 600, 330, night, 4, across: .16f);

        using var rock = Soft(130, 470, 220, 420, 370, 408, 520, 424, 596, 470, 520, 516, 360, 530, 200, 514);
        c.Line(rock.Moved(0, 22), Shallow.Alpha(.35f), 44);
        c.Line(rock.Moved(0, 20), Foam, 12);
        c.Solid(rock.Moved(0, 18), Stone.Dark(.45f), 3);
        c.Solid(rock, Stone.Dark(.1f), 3);
    }

    /// <summary>720 x 1600: the pirates' den at the horizon on a bright night, and the open water on which their fleet lies.</summary>
    public static void PirateWater(SKCanvas c)
    {
        const float Horizon = 520;
        SkyAndSea(c, 720, 1600, Horizon, night, 7, across: .92f, high: .82f);
        foreach (var (x, y, w) in new[] { (60f, 250f, 220f), (420, 330, 170), (690, 420, 200) })
            c.At(x, y, 1, () => Nature.Cloud(c, w, .28f, (int)x));

        using var skull = Soft(26, Horizon + 4, 44, 470, 88, 410, 150, 382, 220, 388, 272, 426, 292, 482, 340, Horizon + 4, 180, Horizon + 12);
        var rock = Stone.Dark(.5f);
        c.Solid(skull, rock, 3.5f);
        var fire = Rgb(0xFFB347);
        foreach (var (x, turn) in new[] { (132f, 8f), (212, -8) })
            c.At(x, 450, 1, () => c.Fill(Oval(0, 0, 23, 17), Glow(0, 3, 24, fire.Light(.5f), fire, rock.Dark(.55f))), turn);
        c.Fill(Poly(3, 172, 466, 182, 486, 162, 486), rock.Dark(.6f));
        using var gate = Svg($"M128 {Horizon + 6} V506 Q172 482 216 506 V{Horizon + 6} Z");
        c.Fill(gate, Across(0, 490, 0, Horizon, rock.Dark(.6f), fire));
        foreach (var x in new[] { 150f, 172, 194 }) c.Line(x, 494, x, Horizon + 4, rock.Dark(.5f), 5);
        c.At(300, Horizon + 2, .9f, () => Nature.Palm(c, 3));
        c.At(40, Horizon + 4, .7f, () => Nature.Palm(c, 5), 0, true);
        c.Fill(Oval(180, Horizon + 14, 200, 10), Foam.Alpha(.5f));

        // The moon's way over the water
        for (int i = 0; i < 26; i++)
        {
            float x = 662 + (Chance(10, i) - .5f) * 14, y = Horizon + 9 + i * 12 + i * i * .45f, half = (18 + i * .8f) * (.6f + Chance(9, i) * .6f);
            c.Fill(Oval(x, y, half, 2.2f + i * .07f), Rgb(0xFFF3C0).Alpha(.6f - i * .021f));
        }
    }

    static void SkyAndSea(SKCanvas c, float w, float h, float horizon, Hour hour, int seed, float across = .8f, float high = .5f)
    {
        c.Fill(Box(0, 0, w, horizon), Across(0, 0, 0, horizon, hour.High, hour.Low));
        var (x, y) = (w * across, horizon * high);
        if (hour.IsNight)
        {
            for (int i = 0; i < w / 20; i++)
                c.Fill(Star(Chance(seed, i) * w, Chance(seed, i + 50) * horizon * .85f, 3 + Chance(seed, i + 99) * 4, 4, .4f, 0), Rgb(0xFFF3C0));
            Moon(c, x, y, w * .06f);
        }
        else
        {
            Fx.Rays(c, x, y, w * .6f, Rgb(0xFFF6CC).Alpha(.55f), 14, 6);
            c.Fill(Circle(x, y, w * .05f), Rgb(0xFFF8DA));
            foreach (var (i, place) in new[] { .12f, .5f, .96f }.Index())
                c.At(place * w, horizon * (.75f - .2f * (i * 2 % 3)), 1, () => Nature.Cloud(c, w * .24f, .9f, seed + i));
        }

        c.Fill(Box(0, horizon, w, h - horizon), Across(0, horizon, 0, h, hour.Far, Mix(hour.Far, hour.Near, .75f), hour.Near));
        for (int i = 0; i < w / 22; i++)
            c.At(Chance(seed, i + 200) * w, horizon + 10 + Chance(seed, i + 300) * (h - horizon), .5f + Chance(seed, i) * .6f,
                () => c.Line(Svg("M-20 0 q5 -5 10 0 q5 5 10 0 q5 -5 10 0"), White.Alpha(.35f), 2.6f));
    }

    static void Moon(SKCanvas c, float x, float y, float r)
    {
        var light = Rgb(0xFFF8DA);
        c.Fill(Circle(x, y, r * 3.4f), Glow(x, y, r * 3.4f, light.Alpha(.5f), light.Alpha(0)));
        c.Fill(Circle(x, y, r), light);
        foreach (var (right, down, size) in new[] { (-.35f, -.3f, .24f), (.34f, .02f, .3f), (-.18f, .48f, .17f) })
            c.Fill(Circle(x + right * r, y + down * r, size * r), light.Dark(.1f));
    }
}
