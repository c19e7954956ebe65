namespace Yunfan.Art;

/// <summary>Light, numbers and sparks. Drawn over everything else, and animated by scale and fading alone.</summary>
public static class Fx
{
    public static void Rays(SKCanvas c, float x, float y, float r, SKColor color, int n = 12, float turn = 0)
    {
        for (int i = 0; i < n; i++)
            c.At(x, y, 1, () => c.Fill(Poly(0, 0, 0, -r * .13f, -r, r * .13f, -r), Across(0, 0, 0, -r, color.Alpha(.55f), color.Alpha(0))),
                turn + i * 360f / n);
        c.Fill(Circle(x, y, r * .7f), Glow(x, y, r * .7f, color.Light(.5f).Alpha(.8f), color.Alpha(0)));
    }

    public static void Spark(SKCanvas c, float x, float y, float r, SKColor? color = null)
    {
        var t = color ?? White;
        c.Fill(Circle(x, y, r * 1.1f), Glow(x, y, r * 1.1f, t.Alpha(.7f), t.Alpha(0)));
        c.Fill(Star(x, y, r, 4, .2f, 0), White);
    }

    public static void Sparks(SKCanvas c, float x, float y, float spread, int n, int seed, SKColor? color = null)
    {
        for (int i = 0; i < n; i++)
        {
            float a = Chance(seed, i) * 2 * PI, d = spread * (.45f + Chance(seed, i + 50) * .6f);
            Spark(c, x + d * Cos(a), y + d * Sin(a), 5 + Chance(seed, i + 90) * 9, color);
        }
    }

    /// <summary>
    /// One of the pictures of a building site: planks and dust (1), or sparks that swirl upwards (2). They go round and round for as long as
    /// it is built, so the scaffolding stands, and the last picture leads to the first.
    /// </summary>
    public static void Building(SKCanvas c, int kind, int frame, int frames)
    {
        float t = (frame + .5f) / frames;
        if (kind == 1)
        {
            const float high = 100;
            foreach (var (x, y) in new[] { (0f, -38f), (-66, -6), (66, -6), (0, 26) }) c.Tube(x, y, x, y - high, Wood, 3.4f);
            for (float z = 22; z < high; z += 26)
                c.Solid(Poly(1, -70, -8 - z, 0, 25 - z, 70, -8 - z, 70, -15 - z, 0, 18 - z, -70, -15 - z), Wood.Light(.3f), 1.6f);
        }
        for (int i = 0; i < 9; i++)
        {
            float a = i * 2.4f + (kind == 1 ? 0 : t * 2 * PI), rise = (t + i * .13f) % 1, r = 70 - rise * (kind == 1 ? 0 : 40);
            float x = r * Cos(a), y = r * .5f * Sin(a) - rise * (kind == 1 ? 30 : 130) - 10;
            if (kind == 1) Puff(c, x, y + 16, 12 + rise * 20, .9f * (1 - rise));
            else Spark(c, x, y, 5 + 10 * (1 - rise), i % 2 == 0 ? Gold : Sky);
        }
    }

    /// <summary>A soft ball of dust.</summary>
    static void Puff(SKCanvas c, float x, float y, float r, float alpha)
    {
        var dust = Rgb(0xFFF3DC);
        c.Fill(Circle(x, y, r), Glow(x - r * .2f, y - r * .25f, r * 1.2f, dust.Alpha(alpha), dust.Alpha(alpha * .8f), dust.Alpha(0)));
    }
}
