namespace Yunfan.Art;

public enum Scenery { Beach, Forest, Volcano, Snow, Dusk, Reef, Autumn, Graveyard, Desert, Ink }

/// <summary>Large pictures behind the pages.</summary>
public static partial class Backgrounds
{
    /// <summary>Open water from above, with glints.</summary>
    public static void Sea(SKCanvas c, SKRect r, int seed = 0)
    {
        c.Fill(Box(r, 0), Glow(r.MidX, r.MidY, r.Height * .68f, Rgb(0x3CC6D6), Palette.Sea, SeaDeep));
        Ripples(c, r, seed, count: r.Width * r.Height / 9000, alpha: .2f);
    }

    public static void Ripples(SKCanvas c, SKRect r, int seed, float count, float alpha)
    {
        for (int i = 0; i < count; i++)
        {
            float x = r.Left + Chance(seed, i * 3) * r.Width, y = r.Top + Chance(seed, i * 3 + 1) * r.Height, s = .6f + Chance(seed, i * 3 + 2) * .8f;
            c.At(x, y, s, () => c.Line(Svg("M-20 0 q5 -5 10 0 q5 5 10 0 q5 -5 10 0"), White.Alpha(alpha), 2.6f));
        }
    }

    record Mood(SKColor Sky, SKColor Low, SKColor Far, SKColor Ground, SKColor Path, Action<SKCanvas, int> Plant)
    {
        public Action<SKCanvas, int> Undergrowth { get; init; } = Nature.Bush;
    }

    /// <summary>The ground and the plants of one of the sea's lands, under this sky.</summary>
    static Mood OfLand(int land, uint sky, uint low, uint far)
    {
        var (meadow, _, sand, _) = Tiles.Lands[land];
        void Plant(SKCanvas c, int seed) => c.At(0, 0, 1.25f, () => Wilds.Draw(c, land, seed));
        return new(Rgb(sky), Rgb(low), Rgb(far), meadow, sand, Plant) { Undergrowth = (c, seed) => Wilds.Draw(c, land, seed + 3) };
    }

    const int Ashes = 8;

    static Mood Of(Scenery s) => s switch
    {
        Scenery.Beach => new(Rgb(0x53B9F0), Rgb(0xD8F6FF), Rgb(0x7CCBD8), Rgb(0xFAE3AC), Rgb(0xFFF2CF), Nature.Palm),
        Scenery.Forest => new(Rgb(0x6CC7C4), Rgb(0xEAF8CF), Rgb(0x84C79B), Rgb(0x8CCB59), Rgb(0xE8D9A2), Nature.Pine),
        Scenery.Volcano => new(Rgb(0x5B2F5E), Rgb(0xFF9A5C), Rgb(0x7E4160), Rgb(0x8C5A62), Rgb(0xC98970), Nature.Rock)
        { Undergrowth = (c, seed) => Wilds.Draw(c, Ashes, seed) },
        Scenery.Snow => new(Rgb(0x6FA8E8), Rgb(0xF2FAFF), Rgb(0xA9C9EC), Rgb(0xEAF4FC), White, Nature.Pine),
        Scenery.Reef => OfLand(1, sky: 0x4CC4E8, low: 0xFFF0E4, far: 0x8FDCDC),
        Scenery.Autumn => OfLand(2, sky: 0x7FB4D8, low: 0xFFEBC2, far: 0xD9A066),
        Scenery.Graveyard => OfLand(3, sky: 0x46608A, low: 0xC4E4D8, far: 0x6C8C9C),
        Scenery.Desert => OfLand(4, sky: 0x3E9FEA, low: 0xFFF1CE, far: 0xE8AE6C),
        Scenery.Ink => OfLand(5, sky: 0x3B3784, low: 0xE4B4E4, far: 0x7860B0),
        _ => new(Rgb(0x4A4B9E), Rgb(0xFFC58C), Rgb(0x7565A8), Rgb(0x7C86BE), Rgb(0xB9B4DC), Nature.Tree),
    };

    /// <summary>A place with sky, hills and open ground from two fifths down: battles, stages, story pages.</summary>
    public static void Place(SKCanvas c, SKRect r, Scenery scenery, int seed = 0)
    {
        var m = Of(scenery);
        float w = r.Width, h = r.Height, x0 = r.Left, horizon = r.Top + h * .42f;
        c.Save();
        c.ClipRect(r);
        c.Fill(Box(r, 0), Across(0, r.Top, 0, horizon, m.Sky, m.Low));
        Fx.Rays(c, x0 + w * .74f, r.Top + h * .16f, w * .42f, Rgb(0xFFF6C8).Alpha(.5f), 9, 8);
        c.Fill(Circle(x0 + w * .74f, r.Top + h * .16f, w * .055f), Rgb(0xFFF8DA));
        for (int i = 0; i < 4; i++)
            c.At(x0 + w * (.08f + i * .29f + Chance(seed, i) * .08f), r.Top + h * (.1f + Chance(seed, i + 7) * .14f), 1,
                () => Nature.Cloud(c, w * (.17f + Chance(seed, i + 3) * .1f), .85f, seed + i));

        void Hills(float baseY, float high, SKColor color, int n, int salt)
        {
            using var b = new SKPathBuilder();
            b.MoveTo(x0 - 20, r.Bottom);
            b.LineTo(x0 - 20, baseY);
            float step = (w + 40) / n;
            for (int i = 0; i < n; i++)
                b.QuadTo(x0 - 20 + step * (i + .5f), baseY - high * (1 + Chance(seed, salt + i)), x0 - 20 + step * (i + 1),
                    baseY - (i == n - 1 ? 0 : high * .25f * Chance(seed, salt + i + 40)));
            b.LineTo(x0 + w + 20, r.Bottom);
            using var p = b.Detach();
            c.Fill(p, Across(0, baseY - high * 1.2f, 0, baseY + 10, color.Light(.25f), color));
        }
        Hills(horizon, h * .14f, Mix(m.Far, m.Low, .35f), 3, 10);
        if (scenery == Scenery.Beach)
            c.Fill(Box(x0, horizon - h * .07f, w, h * .1f), Across(0, horizon - h * .07f, 0, horizon, Rgb(0x3FB8D8), Shallow));
        else Hills(horizon + 4, h * .08f, m.Far, 4, 20);

        c.Fill(Box(x0, horizon, w, r.Bottom - horizon), Across(0, horizon, 0, r.Bottom, m.Ground.Light(.15f), m.Ground, m.Ground.Dark(.12f)));
        c.Fill(Box(x0, horizon, w, 5), m.Ground.Light(.5f));
        for (int i = 0; i < 9; i++)
            c.At(x0 + w * (i * .92f + Chance(seed, i + 30) * 1.3f) / 8, horizon + h * .02f, 1 + Chance(seed, i + 60) * .75f,
                () => (Chance(seed, i + 80) < .7f ? m.Plant : m.Undergrowth)(c, seed + i));
        using var stage = Oval(r.MidX, horizon + (r.Bottom - horizon) * .52f, w * .47f, (r.Bottom - horizon) * .36f);
        c.Fill(stage.Moved(0, 7), m.Ground.Dark(.22f).Alpha(.5f));
        c.Fill(stage, Glow(r.MidX, stage.Bounds.MidY, w * .5f, m.Path, Mix(m.Path, m.Ground, .5f)));
        for (int i = 0; i < 16; i++)
        {
            float x = x0 + Chance(seed, i + 100) * w, y = horizon + 20 + Chance(seed, i + 130) * (r.Bottom - horizon - 30);
            c.Fill(Oval(x, y, 5 + Chance(seed, i) * 9, 2.4f), m.Ground.Dark(.2f).Alpha(.45f));
        }
        for (int side = 0; side < 2; side++)
            for (int i = 0; i < 2; i++)
                c.At(x0 + (side == 0 ? 18 + i * 44 : w - 18 - i * 44), horizon + (r.Bottom - horizon) * (.36f - i * .2f), 1.75f - i * .4f,
                    () => (i == 0 ? m.Plant : m.Undergrowth)(c, seed + side * 5 + i));
        c.Restore();
    }
}
