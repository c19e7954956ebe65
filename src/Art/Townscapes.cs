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
        c.At(600, Horizon + 14, .42f, () => Ships.Cutter(c, Coral), 0, true);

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

    /// <summary>720 x 1600: the whole town is up at night, under fireworks, and cheers at the lower edge.</summary>
    public static void Festival(SKCanvas c)
    {
        const float Ground = 1150;
        c.Fill(Box(0, 0, 720, 1600), Across(0, 0, 0, Ground, NavyDeep, Rgb(0x3B2F7E), Rgb(0x8A5FC8), Rgb(0xF2A0B8)));
        for (int i = 0; i < 60; i++)
            c.Fill(Star(Chance(31, i) * 720, Chance(32, i) * 760, 2 + Chance(33, i) * 4, 4, .4f, 0), Rgb(0xFFF3C0).Alpha(.8f));
        (float X, float Y, float Radius, SKColor Tone)[] fireworks =
            [(110, 300, 120, Coral), (618, 250, 140, Gold), (90, 720, 90, Sky), (640, 690, 100, Leaf), (330, 150, 80, Violet)];
        foreach (var (x, y, radius, tone) in fireworks) Firework(c, x, y, radius, tone);

        (float X, float Y, int Building)[] skyline =
            [(30, 1110, 113), (690, 1116, 207), (170, 1118, 302), (556, 1124, 307), (300, 1112, 301), (430, 1116, 115)];
        foreach (var (x, y, building) in skyline) c.At(x, y, 1.15f, () => Buildings.Draw(c, building));
        c.Fill(Box(0, Ground - 70, 720, 520), Across(0, Ground - 70, 0, 1600, Rgb(0xE9C48C), Rgb(0xB57FA0), Rgb(0x5A3F86)));
        foreach (var flip in new[] { false, true })
            c.At(360, 0, 1, () =>
            {
                c.Line(Curve(-370, 930, -190, 1010, 0, 1020), Cream, 4);
                for (int i = 0; i < 7; i++)
                    c.At(-340 + i * 52, 950 + 70 * MathF.Sin((i + .6f) / 7 * PI / 2), 1,
                        () => c.Solid(Poly(2, -15, 0, 15, 0, 0, 30), Emblems.Tone(i), 2.4f));
            }, 0, flip);
        for (int i = 0; i < 15; i++)
        {
            bool isBack = i < 8;
            float x = isBack ? 10 + i * 100 : -500 + i * 66 + (i - 8) * 56, y = isBack ? 1288 : 1424;
            var cheer = new Pose(Head: i % 3 * 4 - 4, ArmFront: 96, ArmBack: -110, Lift: i * 7 % 3 * 6);
            c.At(x, y, isBack ? 1.15f : 1.55f, () => Heroes.Figure(c, Heroes.All[i], cheer));
        }
        for (int i = 0; i < 70; i++)
            c.At(Chance(41, i) * 720, 820 + Chance(42, i) * 560, 1, () => c.Fill(Box(-4, -3, 9, 6, 1), Emblems.Tone(i)), i * 40);
    }

    static void Firework(SKCanvas c, float x, float y, float r, SKColor tone)
    {
        c.Fill(Circle(x, y, r), Glow(x, y, r, tone.Alpha(.45f), tone.Alpha(0)));
        for (int i = 0; i < 16; i++)
            c.At(x, y, 1, () =>
            {
                c.Line(r * .3f, 0, r * .8f, 0, (i % 2 == 0 ? tone : tone.Light(.6f)).Alpha(.9f), 5);
                c.Fill(Circle(r * .92f, 0, 5), White);
            }, i * 22.5f);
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
