namespace Yunfan.Art;

/// <summary>The pictures of the opening story, 306 x 324 each.</summary>
public static class Comics
{
    const float W = 306, H = 324;

    public static readonly Action<SKCanvas>[] Opening = [Letter, Tower, Suitcase, Departure];

    static void Water(SKCanvas c, float top, int seed)
    {
        c.Fill(Box(0, top, W, H - top), Across(0, top, 0, H, Rgb(0xC9F7EC), Rgb(0x54CFDB), Sea, SeaDeep));
        for (int i = 0; i < 12; i++)
            c.At(Chance(seed, i) * W, top + 14 + Chance(seed, i + 30) * (H - top - 20), .7f + Chance(seed, i + 60) * .6f,
                () => c.Line(Svg("M-20 0 q5 -5 10 0 q5 5 10 0 q5 -5 10 0"), White.Alpha(.5f), 2.6f));
    }

    static void Sky(SKCanvas c, SKColor high, SKColor low, float sunX, float sunY)
    {
        c.Fill(Box(0, 0, W, H), Across(0, 0, 0, H * .62f, high, low));
        Fx.Rays(c, sunX, sunY, 260, Rgb(0xFFF6CC).Alpha(.6f), 14, 6);
        c.Fill(Circle(sunX, sunY, 24), Rgb(0xFFF8DA));
    }

    /// <summary>A gull brings a letter over the sea.</summary>
    static void Letter(SKCanvas c)
    {
        Sky(c, Rgb(0x53B9F0), Rgb(0xFFE9C4), 250, 70);
        c.At(60, 66, 1, () => Nature.Cloud(c, 110, .95f, 3));
        Water(c, 216, 4);
        c.At(248, 276, .36f, () => Tiles.Island(c, [(0, 0), (1, 0), (0, 1)]));
        c.At(246, 262, .6f, () => Nature.Palm(c, 2));
        c.At(150, 146, 1, () =>
        {
            Nature.Gull(c, 1);
            c.At(56, 20, .62f, () => Items.Draw(c, "letter", 0, 0, 100), 8);
        }, -6);
    }

    /// <summary>The island's clock has stopped, and everybody waits.</summary>
    static void Tower(SKCanvas c)
    {
        Backgrounds.Place(c, SKRect.Create(W, H), Scenery.Beach, 2);
        c.At(160, 272, 1.5f, () => Buildings.Draw(c, 307));
        c.At(64, 300, .82f, () => Heroes.Figure(c, Heroes.All[1], new(Head: 8)));
        c.At(258, 302, .82f, () => Heroes.Figure(c, Heroes.All[2], new(Head: -8)));
        c.At(160, 316, .76f, () => Heroes.Figure(c, Heroes.All[8], new(ArmFront: 80)));
    }

    /// <summary>A bag is packed below the window.</summary>
    static void Suitcase(SKCanvas c)
    {
        c.Fill(Box(0, 0, W, H), Across(0, 0, 0, H, Rgb(0xFFE9C8), Rgb(0xF3C993)));
        for (int i = 0; i < 7; i++) c.Fill(Box(i * 50, 0, 22, 232), White.Alpha(.22f));
        using var window = Box(96, 26, 128, 128, 60);
        c.Inside(window, () =>
        {
            c.Fill(window, Across(0, 26, 0, 154, Rgb(0x53B9F0), Rgb(0xD8F6FF)));
            c.Fill(Box(90, 112, 140, 50), Across(0, 112, 0, 154, Shallow, Sea));
            c.At(170, 116, .42f, () => Ships.Cutter(c, Coral));
            c.At(128, 62, 1, () => Nature.Cloud(c, 60, .95f, 2));
        });
        c.Line(window, Wood.Dark(.2f), 9);
        c.Line(160, 28, 160, 152, Wood.Dark(.2f), 5);
        c.Solid(Poly(3, 20, 232, 300, 232, 330, 340, -10, 340), Wood, 4);
        c.Line(10, 262, 312, 262, Wood.Dark(.25f), 3);
        c.Fill(Oval(160, 288, 96, 14), NavyDeep.Alpha(.25f));
        Items.Draw(c, "briefcase", 160, 226, 130);
        c.At(70, 264, .8f, () => Items.Draw(c, "map", 0, 0, 100), -10);
        Items.Draw(c, "lantern", 246, 226, 74);
        Items.Draw(c, "compass", 258, 282, 56);
    }

    /// <summary>The seaplane takes off at dawn.</summary>
    static void Departure(SKCanvas c)
    {
        Sky(c, Rgb(0x6A77D8), Rgb(0xFFC58C), 160, 176);
        c.At(56, 60, 1, () => Nature.Cloud(c, 120, .9f, 5));
        c.At(276, 96, 1, () => Nature.Cloud(c, 100, .9f, 6));
        Water(c, 190, 9);
        c.Fill(Oval(160, 204, 60, 8), Rgb(0xFFF3C4).Alpha(.8f));
        foreach (var (x, y, length) in new[] { (20f, 268f, 96f), (52, 286, 120), (10, 302, 80) })
            c.Line(x, y, x + length, y - 6, White.Alpha(.75f), 5);
        c.At(172, 206, 2, () => Items.Draw(c, "plane", 0, 0, 100), -8);
    }
}
