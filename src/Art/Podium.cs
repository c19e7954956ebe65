namespace Yunfan.Art;

/// <summary>Where the best three of a ranking stand.</summary>
static class Podium
{
    /// <summary>Evening sky with searchlights and a string of pennants, 640 x 290.</summary>
    public static void Stage(SKCanvas c)
    {
        var area = SKRect.Create(0, 0, 640, 290);
        SKColor[] tones = [Coral, Gold, Leaf, Sky, Violet];
        c.Inside(Box(area, 18), () =>
        {
            c.Fill(Box(area, 0), Down(area, Navy, Sky.Dark(.25f), Sky.Light(.2f)));
            foreach (int x in new[] { 120, 320, 520 })
                c.Fill(Poly(0, x - 14, -10, x + 14, -10, x + 105, 290, x - 105, 290), Down(area, White.WithAlpha(80), White.WithAlpha(8)));
            for (int i = 0; i < 26; i++)
                c.Fill(Star(Chance(i, 1) * 640, 40 + Chance(i, 2) * 150, 3 + Chance(i, 3) * 4, 4, .4f, .5f), Gold.Light(.5f));
            for (int i = 0; i < 20; i++)
            {
                float x = 16 + i * 32, y = 2 + 14 * MathF.Abs(MathF.Sin(x / 320 * MathF.PI));
                c.Solid(Poly(2, x - 13, y, x + 13, y, x, y + 24), tones[i % tones.Length], 1.6f);
            }
        });
    }

    /// <summary>A block with a lit top, 184 x 80.</summary>
    public static void Step(SKCanvas c, SKColor metal)
    {
        c.Solid(Box(6, 8, 172, 70, 8), metal.Dark(.22f), 2.6f);
        c.Solid(Box(2, 2, 180, 14, 7), metal.Light(.2f), 2.6f);
    }
}
