namespace Yunfan.Art;

/// <summary>The places where the captain and his heroes are shown. Pages cut them to the height of the screen.</summary>
public static class HeroScenes
{
    /// <summary>720 x 720: open water, on which the captain's page sets his city and his ship.</summary>
    public static void Bay(SKCanvas c) => Water(c, horizon: 186, bottom: 720);

    /// <summary>720 x 640: heroes who have read the notice on the pier. A short screen shows only the lower 420.</summary>
    public static void Pier(SKCanvas c)
    {
        const float Edge = 450;
        Water(c, horizon: 340, bottom: Edge);
        c.At(660, 376, .62f, () => Ships.Cutter(c, Coral), 0, true);
        Planks(c, Edge, 640, Soil);
        c.At(136, 500, 1, () => NoticeBoard(c));
        foreach (var (hero, x, y, turn) in new[] { (12, 312, 496, 4), (3, 560, 496, -4), (10, 436, 510, -3) })
        {
            c.Blur(Oval(x + 6, y, 46, 10), NavyDeep.Alpha(.3f), 4);
            c.At(x, y, 1.3f, () => Heroes.Figure(c, Heroes.All[hero], new(Head: turn, ArmBack: -30)));
        }
    }

    /// <summary>720 x 800: the room where heroes read. A tall screen cuts 60 off each side, a short one 80 off top and bottom.</summary>
    public static void Study(SKCanvas c)
    {
        const float Floor = 590;
        var wall = Rgb(0x5F86B8);
        c.Fill(Box(0, 0, 720, Floor), Glow(380, 300, 520, wall.Light(.45f), wall, wall.Dark(.3f)));
        for (int x = 0; x < 720; x += 60) c.Fill(Box(x, 0, 30, Floor), White.Alpha(.05f));
        c.Solid(Box(-10, Floor - 90, 740, 100), Wood.Dark(.2f), 3, .5f);
        Planks(c, Floor, 800, Soil);
        c.At(360, 226, 1, () => Porthole(c));
        c.At(-14, Floor + 14, 1, () => Bookcase(c, seed: 1));
        c.At(544, Floor + 14, 1, () => Bookcase(c, seed: 2));
        c.Solid(Oval(360, 678, 280, 52), Coral.Dark(.15f), 3, .5f);
        c.Line(Oval(360, 677, 252, 40), Gold, 4);
    }

    /// <summary>588 x 330: a ship's deck with its helm, before which the captain's badge hangs.</summary>
    public static void Deck(SKCanvas c)
    {
        const float Rail = 214;
        c.At(-66, -6, 1, () => Water(c, horizon: 150, bottom: 330));
        Planks(c, Rail + 34, 330, Soil);
        for (float x = 16; x < 588; x += 62) c.Solid(Box(x - 7, Rail, 14, 44, 5), Wood, 2.6f);
        c.Solid(Box(-10, Rail - 12, 608, 16, 7), Wood.Light(.15f), 3);
        c.Solid(Box(-10, Rail + 38, 608, 12, 5), Wood.Dark(.1f), 3);
        foreach (var flip in new[] { false, true })
            c.At(294, 0, 1, () =>
            {
                c.Line(Curve(-294, -12, -210, 60, -128, Rail - 10), Sand.Dark(.35f), 5);
                c.Line(Curve(-294, 70, -250, 130, -196, Rail - 10), Sand.Dark(.35f), 5);
                Items.Draw(c, "lantern", -228, 176, 56);
            }, 0, flip);
        c.Solid(Poly(6, 262, 330, 272, 190, 316, 190, 326, 330), Wood.Dark(.15f), 3);
        Items.Draw(c, "helm", 294, 122, 250);
        c.Fill(Circle(294, 122, 108), Glow(294, 122, 108, Rgb(0xFFF3C0), Rgb(0xFFF3C0), Rgb(0xFFF3C0).Alpha(.7f), Rgb(0xFFF3C0).Alpha(0)));
    }

    /// <summary>600 x 240: an office of the city's hall with its clerk and its sign. The left side is free for words.</summary>
    public static void Office(SKCanvas c, SKColor tone, string sign, int clerk)
    {
        const float Counter = 176;
        c.Fill(Box(0, 0, 600, 240), Glow(460, 70, 420, tone.Light(.75f), tone.Light(.4f), tone));
        for (int x = 0; x < 600; x += 48) c.Fill(Box(x, 0, 24, 240), White.Alpha(.1f));
        c.At(-20, Counter + 6, .44f, () => Bookcase(c, seed: clerk));
        c.At(86, Counter + 6, .44f, () => Bookcase(c, seed: clerk + 1));
        c.Solid(Circle(536, 62, 46), Cream, 4);
        Items.Draw(c, sign, 536, 62, 66);
        c.At(432, Counter + 46, 1.5f, () => Heroes.Figure(c, Heroes.ById(clerk), new(Head: 3, ArmBack: -60)));
        c.Solid(Box(-10, Counter, 620, 80, 4), Wood, 3.5f);
        c.Solid(Box(-10, Counter - 12, 620, 18, 6), Wood.Light(.25f), 3);
        foreach (var (name, x, size) in new[] { ("scroll", 350f, 50f), (sign, 520, 58), ("bell", 572, 40) })
            Items.Draw(c, name, x, Counter - 12 - size * .32f, size);
    }

    /// <summary>Around the origin within 520 x 130: the round stage of a hero's colour. His feet stand at the origin.</summary>
    public static void Podium(SKCanvas c, SKColor tone)
    {
        c.Blur(Oval(0, 22, 236, 40), tone.Dark(.6f).Alpha(.5f), 6);
        c.Solid(Oval(0, 14, 226, 46), tone.Dark(.3f), 3.5f, .6f);
        c.Solid(Oval(0, -2, 226, 44), Gold, 3.5f, .6f);
        c.Fill(Oval(0, -3, 206, 36), Glow(0, -4, 210, White, tone.Light(.6f), tone.Light(.15f)));
        c.Line(Oval(0, -3, 206, 36), tone.Dark(.35f), 2.5f);
        c.Line(Oval(0, -3, 150, 24), White.Alpha(.7f), 2.5f);
    }

    /// <summary>640 x 300, clear: what a tall screen adds to the sky over the mounts' quay.</summary>
    public static void HighSky(SKCanvas c)
    {
        c.At(110, 236, 1, () => Nature.Cloud(c, 190, .9f, 2));
        c.At(540, 176, 1, () => Nature.Cloud(c, 150, .9f, 5));
        Gulls(c, 330, 170);
    }

    static void Water(SKCanvas c, float horizon, float bottom)
    {
        c.Fill(Box(0, 0, 720, horizon), Across(0, 0, 0, horizon, Rgb(0x3E9FEA), Rgb(0x9EDDF7), Rgb(0xFFF1CE)));
        Fx.Rays(c, 590, horizon - 86, 420, Rgb(0xFFF6CC).Alpha(.6f), 14, 6);
        c.Fill(Circle(590, horizon - 86, 36), Rgb(0xFFF8DA));
        foreach (var (x, high, width) in new[] { (90, 76, 190), (400, 170, 170), (690, 40, 150), (130, 240, 150) })
            c.At(x, horizon - high, 1, () => Nature.Cloud(c, width, .95f, x));
        Gulls(c, 240, horizon - 110);
        foreach (var (x, width, high) in new[] { (50, 130, 34), (170, 60, 16), (620, 120, 26) })
            c.Fill(Oval(x, horizon, width, high), Across(0, horizon - high, 0, horizon, Rgb(0x7CC3C0), Rgb(0xA9E3D2)));
        c.Fill(Box(0, horizon, 720, bottom - horizon), Across(0, horizon, 0, horizon + 420, Rgb(0xA5EFE4), Rgb(0x45C6D8), Sea, SeaDeep));
        for (int i = 0; i < (bottom - horizon) / 12; i++)
            c.At(Chance(6, i) * 720, horizon + 14 + i * 12, .5f + i / 36f,
                () => c.Line(Svg("M-20 0 q5 -5 10 0 q5 5 10 0 q5 -5 10 0"), White.Alpha(.4f), 2.6f));
    }

    static void Gulls(SKCanvas c, float x, float y)
    {
        foreach (var (right, down, size) in new[] { (0, 0, 1), (52, -22, .8f), (84, 12, .6f) })
            c.At(x + right, y + down, size, () => c.Line(Svg("M-20 -2 Q-9 -13 0 2 Q9 -13 20 -2"), White, 4));
    }

    /// <summary>Planks run across and grow wider towards the feet.</summary>
    public static void Planks(SKCanvas c, float top, float bottom, SKColor wood)
    {
        c.Fill(Box(0, top, 720, bottom - top), Across(0, top, 0, bottom, wood.Light(.25f), wood, wood.Dark(.15f)));
        for (float y = top, high = 34; y < bottom; y += high, high *= 1.16f)
        {
            c.Fill(Box(0, y, 720, 3), wood.Light(.45f));
            c.Fill(Box(0, y + high - 4, 720, 4), wood.Dark(.4f));
            c.Fill(Box(Chance(8, (int)y) * 720, y, 4, high), wood.Dark(.3f));
        }
    }

    /// <summary>It stands at the origin, with the portraits of those who are wanted.</summary>
    static void NoticeBoard(SKCanvas c)
    {
        foreach (int x in new[] { -78, 78 }) c.Solid(Box(x - 9, -190, 18, 192, 5), Wood.Dark(.15f), 3);
        c.Solid(Box(-100, -176, 200, 126, 10), Wood, 3.5f);
        c.Solid(Poly(6, -118, -172, -92, -212, 92, -212, 118, -172), Coral, 3.5f);
        foreach (var (hero, x, turn) in new[] { (0, -46, -5), (6, 46, 4) })
            c.At(x, -112, 1, () =>
            {
                c.Solid(Box(-38, -48, 76, 96, 4), Cream, 2, .4f);
                c.At(0, -8, .58f, () => Heroes.Bust(c, Heroes.All[hero]));
                c.Line(-22, 34, 22, 34, TextSoft, 4);
                c.Solid(Circle(0, -46, 5), Coral, 2);
            }, turn);
    }

    static void Porthole(SKCanvas c)
    {
        using var glass = Circle(0, 0, 104);
        c.Solid(Circle(0, 0, 122), Gold, 4);
        c.Inside(glass, () =>
        {
            c.Fill(glass, Down(glass.Bounds, Sky, Glass.Light(.6f), Cream));
            c.At(-40, -36, 1, () => Nature.Cloud(c, 120));
            c.Fill(Box(-104, 34, 208, 80), Across(0, 34, 0, 104, Shallow, Sea));
            c.At(38, 28, .5f, () => Ships.Cutter(c, Coral));
        });
        c.Line(glass, Gold.Ink(), 4);
        for (int i = 0; i < 10; i++) c.At(0, 0, 1, () => c.Fill(Circle(0, -113, 4), Gold.Dark(.4f)), i * 36);
    }

    /// <summary>190 wide, with its lower left corner at the origin.</summary>
    static void Bookcase(SKCanvas c, int seed)
    {
        const int Shelves = 5, Step = 96;
        c.Solid(Box(0, -Shelves * Step - 18, 190, Shelves * Step + 18, 8), Wood.Dark(.1f), 3.5f, .6f);
        for (int shelf = 0; shelf < Shelves; shelf++)
        {
            float foot = -16 - shelf * Step;
            c.Fill(Box(14, foot - 82, 162, 82, 4), Wood.Dark(.55f));
            for (int i = 0; i < 7; i++)
            {
                float chance = Chance(seed * 9 + shelf, i), x = 17 + i * 22.5f, high = 54 + chance * 22;
                var cover = Mix(Emblems.Tone((int)(chance * 97)), Wood.Dark(.25f), .5f);
                c.Solid(Box(x, foot - high, 21, high, 3), cover, 2, .5f);
                c.Fill(Box(x + 3, foot - high + 12, 15, 5), Cream.Alpha(.45f));
            }
        }
    }
}
