namespace Yunfan.Art;

/// <summary>The town as the backdrop of its own pages.</summary>
public static class Townscapes
{
    static readonly int[] Low = [101, 102, 103, 104, 105, 303], High = [113, 307, 302, 115, 207, 301];

    /// <summary>The square on which the hall stands, 720 x 700. Short screens see only the lower half; the lower edge fades out.</summary>
    public static void Square(SKCanvas c)
    {
        const float Horizon = 420, Shore = 470, Bottom = 700;
        c.Fill(Box(0, 0, 720, Horizon), Across(0, 60, 0, Horizon, Rgb(0x3E9FEA), Rgb(0x9EDDF7), Rgb(0xFFF1CE)));
        Fx.Rays(c, 360, Horizon, 520, Rgb(0xFFF6CC).Alpha(.6f), 16, 6);
        foreach (var (x, y, w, i) in new[] { (100f, 190f, 200f, 1), (610, 150, 170, 2), (670, 330, 190, 3), (40, 372, 150, 4) })
            c.At(x, y, 1, () => Nature.Cloud(c, w, .95f, i));
        c.Fill(Box(0, Horizon, 720, 100), Across(0, Horizon, 0, Shore + 30, Rgb(0xC9F7EC), Rgb(0x54CFDB), Sea));
        c.At(600, Horizon + 14, .42f, () => Nature.Ship(c, Coral), 0, true);

        using var land = Svg($"M-10 {Shore + 30} Q360 {Shore - 40} 730 {Shore + 30} V{Bottom - 30} H-10 Z");
        c.Fill(land.Moved(0, -12), Foam);
        c.Fill(land.Moved(0, -8), Sand);
        c.Fill(land, Across(0, Shore, 0, Bottom, Grass.Light(.2f), Grass, GrassDeep));
        c.Fill(Box(0, Bottom - 31, 720, 31), Across(0, Bottom - 31, 0, Bottom, GrassDeep, GrassDeep.Alpha(0)));
        c.Fill(Oval(360, 568, 250, 76), Soil.Alpha(.5f));
        c.Fill(Oval(360, 563, 246, 74), Glow(360, 563, 250, Cream, Sand));
        foreach (var (x, y, id) in new[] { (128f, 522f, 302), (46, 566, 102), (668, 560, 101) }) c.At(x, y, .8f, () => Buildings.Draw(c, id));
        (float X, float Y, Action<SKCanvas, int> Plant)[] greens =
            [(590, 520, Nature.Tree), (550, 500, Nature.Pine), (104, 590, Nature.Bush), (622, 588, Nature.Flowers)];
        foreach (var (x, y, plant) in greens) c.At(x, y, 1.1f, () => plant(c, (int)x));
    }

    /// <summary>The town at one of its eight sizes, on a card of the sea. Every second size widens the island; the others fill it.</summary>
    public static Sprite Grown(int size) => Scenes.OnSea(420, 280, size, c =>
    {
        int side = (size + 3) / 2, version = (size + 2) / 3;
        var cells = (from x in Enumerable.Range(0, side) from y in Enumerable.Range(0, side) orderby x + y descending select (X: x, Y: y)).ToList();
        c.At(210, 254, 2.7f / (side + .5f), () =>
        {
            Tiles.Island(c, cells);
            var iso = new Iso(c);
            foreach (var (x, y) in cells)
            {
                var foot = iso.At(2 * x + .1f, 2 * y + .1f);
                bool isBuilt = size % 2 == 0 || (x + y) % 2 == 0 || Math.Min(x, y) > 0;
                var kinds = x + y > side - 1 ? High : Low;
                if (isBuilt) c.At(foot.X, foot.Y, .88f, () => Buildings.Draw(c, kinds[(x * 2 + y * 3) % kinds.Length], version));
                else c.At(foot.X, foot.Y - 26, 1.1f, () => (x % 2 == 0 ? Nature.Tree : (Action<SKCanvas, int>)Nature.Palm)(c, x + y));
            }
        });
    });

    /// <summary>What a building stands before on its sheet: light at the left, where it stands, and roofs in the distance.</summary>
    public static Sprite Skyline(SKColor tone) => Sprite.Boxed(640, 130, c =>
    {
        using var card = Box(1.5f, 1.5f, 637, 127, 18);
        c.Inside(card, () =>
        {
            c.Fill(card, Across(0, 0, 640, 130, tone.Light(.3f), tone, tone.Dark(.15f)));
            Fx.Rays(c, 120, 84, 230, tone.Light(.8f).Alpha(.6f), 14, 7);
            for (int i = 0; i < 9; i++)
            {
                float x = 290 + i * 40, top = 104 - i * 5 - Chance(5, i) * 30;
                c.Fill(Poly(2, x, 130, x, top, x + 18, top - i % 2 * 16, x + 36, top, x + 36, 130), tone.Dark(.24f));
                for (float y = top + 10; y < 100; y += 18)
                    foreach (float left in new[] { x + 8, x + 21 }) c.Fill(Box(left, y, 7, 9, 2), tone.Light(.25f));
            }
            c.Fill(Box(0, 112, 640, 20), tone.Dark(.24f));
        });
        c.Line(card, White.Alpha(.7f), 3);
    });
}
