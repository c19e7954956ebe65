namespace Yunfan.Art;

public static partial class Backgrounds
{
    /// <summary>The quiet ground of full pages: sea blue with a pattern of waves.</summary>
    public static void Page(SKCanvas c)
    {
        c.Fill(Box(0, 0, 720, 1280), Across(0, 0, 0, 1280, Rgb(0x79C6DC), Rgb(0x4B93C4), Rgb(0x3A6BA8)));
        for (int y = 0; y < 28; y++)
            for (int x = 0; x < 10; x++)
                c.At(x * 80 + y % 2 * 40, y * 46, 1, () => c.Line(Svg("M-20 4 Q0 -16 20 4 M-11 5 Q0 -6 11 5"), White.Alpha(.08f), 4));
    }

    /// <summary>The first page: the island between sea and beach, and four of its people. High screens see more sky and more sand.</summary>
    public static void Login(SKCanvas c)
    {
        c.Translate(0, 160);
        c.Fill(Box(0, -160, 720, 1600), Across(0, 0, 0, 400, Rgb(0x3E9FEA), Rgb(0x9EDDF7), Rgb(0xFFF1CE)));
        Fx.Rays(c, 360, 330, 640, Rgb(0xFFF6CC).Alpha(.6f), 16, 6);
        foreach (var (x, y, w, i) in new[] { (70f, 96f, 210f, 1), (560, 60, 190, 2), (30, 330, 190, 3), (700, 330, 210, 4), (262, 50, 120, 5),
            (150, -70, 170, 6), (470, -110, 200, 7) })
            c.At(x, y, 1, () => Nature.Cloud(c, w, .95f, i));
        c.Fill(Box(0, 392, 720, 888), Across(0, 392, 0, 1280, Rgb(0xC9F7EC), Rgb(0x54CFDB), Palette.Sea, SeaDeep));
        foreach (var (x, w, h) in new[] { (60f, 120f, 34f), (640, 150, 44), (560, 70, 22) })
            c.Fill(Svg($"M{x - w} 394 Q{x - w * .4f} {394 - h * 1.5f} {x} {394 - h} Q{x + w * .5f} {394 - h * 1.2f} {x + w} 394 Z"),
                Across(0, 340, 0, 394, Rgb(0x7CC3C0), Rgb(0xA9E3D2)));
        for (int i = 0; i < 40; i++)
            c.At(Chance(3, i) * 720, 420 + Chance(4, i) * 640, .5f + i / 40f,
                () => c.Line(Svg("M-20 0 q5 -5 10 0 q5 5 10 0 q5 -5 10 0"), White.Alpha(.35f), 2.6f));
        c.At(360, 888, .74f, () => Town.Draw(c, 2.4f));
        c.At(70, 836, .95f, () => Ships.Cutter(c, Coral));
        c.At(664, 800, .72f, () => Ships.Cutter(c, Sky), 0, true);

        using var beach = Svg("M-10 1440 V1010 Q120 944 300 970 Q480 930 730 1000 V1440 Z");
        c.Line(beach.Moved(0, -5), Foam, 12);
        c.Fill(beach, Across(0, 950, 0, 1280, Sand.Light(.3f), Sand, Rgb(0xE8B877)));
        c.At(48, 1030, 2.2f, () => Nature.Palm(c, 1));
        c.At(690, 1036, 2, () => Nature.Palm(c, 4), 0, true);
        c.At(122, 1040, 1.3f, () => Heroes.Figure(c, Heroes.All[3], new(Head: 4, ArmBack: -18)));
        c.At(604, 1040, 1.3f, () => Heroes.Figure(c, Heroes.All[10], new(Head: -4, ArmBack: -30)));
        c.At(280, 1062, 1.46f, () => Heroes.Figure(c, Heroes.All[1], new(Head: 3)));
        c.At(448, 1066, 1.5f, () => Heroes.Figure(c, Heroes.All[0], new(Head: -3, ArmBack: -40)));
    }

    /// <summary>The island's pier on a bright morning: here new mayors step ashore.</summary>
    public static void Harbour(SKCanvas c)
    {
        const float Horizon = 700, Pier = 1130, Bottom = 1600;
        c.Fill(Box(0, 0, 720, Horizon), Across(0, 100, 0, Horizon, Rgb(0x3E9FEA), Rgb(0x9EDDF7), Rgb(0xFFF1CE)));
        Fx.Rays(c, 560, 470, 700, Rgb(0xFFF6CC).Alpha(.6f), 16, 6);
        c.Fill(Circle(560, 470, 52), Rgb(0xFFF8DA));
        foreach (var (x, y, w, i) in new[] { (90f, 120f, 210f, 1), (600, 230, 190, 2), (120, 400, 230, 3), (650, 610, 180, 4), (400, 60, 150, 5) })
            c.At(x, y, 1, () => Nature.Cloud(c, w, .95f, i));
        c.Fill(Box(0, Horizon, 720, Bottom), Across(0, Horizon, 0, Pier, Rgb(0xC9F7EC), Rgb(0x54CFDB), Palette.Sea));
        for (int i = 0; i < 30; i++)
            c.At(Chance(6, i) * 720, Horizon + 30 + Chance(7, i) * 400, .5f + i / 30f,
                () => c.Line(Svg("M-20 0 q5 -5 10 0 q5 5 10 0 q5 -5 10 0"), White.Alpha(.4f), 2.6f));
        c.At(606, 920, .26f, () => Town.Draw(c, 2.4f));
        c.At(584, 1094, 1.5f, () => Ships.Cutter(c, Coral), 0, true);

        HeroScenes.Planks(c, Pier, Bottom, Soil);
        foreach (float x in new[] { 46f, 674 })
        {
            c.Solid(Box(x - 20, Pier - 70, 40, 116, 10), Soil.Dark(.1f), 4);
            c.Solid(Box(x - 24, Pier - 20, 48, 20, 8), Sand, 3);
        }
    }

    /// <summary>What an empty list shows: an islet with its only inhabitant, 420 x 280 around the sand. Its soft edges suit any ground.</summary>
    public static void Islet(SKCanvas c)
    {
        const float Horizon = -6;
        using var air = Circle(-118, -66, 62).Plus(Circle(-52, -120, 78)).Plus(Circle(46, -128, 72)).Plus(Circle(122, -72, 66))
            .Plus(Box(-180, -72, 364, 76, 34));
        c.Fill(air, Across(0, -200, 0, Horizon, Rgb(0x8FD8F6), Rgb(0xD9F5FF)));
        c.Save();
        c.ClipPath(air, SKClipOperation.Intersect, true);
        Fx.Rays(c, 96, -128, 170, Rgb(0xFFF6C8).Alpha(.7f), 10, 8);
        c.Fill(Circle(96, -128, 21), Rgb(0xFFF3B8));
        c.Restore();
        c.At(-136, -118, 1, () => Nature.Cloud(c, 104, .95f, 2));
        c.At(158, -64, 1, () => Nature.Cloud(c, 84, .95f, 5));

        using var sea = Oval(0, 18, 204, 42);
        c.Fill(sea, Across(0, Horizon - 18, 0, 60, Rgb(0xA6EFE9), Rgb(0x4FC6D8), Palette.Sea));
        foreach (var (x, y, s) in new[] { (-152f, 14f, .8f), (-104, 40, .9f), (118, 42, .9f), (162, 18, .8f), (20, 50, .7f) })
            c.At(x, y, s, () => c.Line(Svg("M-20 0 q5 -5 10 0 q5 5 10 0 q5 -5 10 0"), White.Alpha(.75f), 3));

        c.Fill(Oval(0, 16, 134, 25), Foam.Alpha(.9f));
        c.Solid(Oval(0, 9, 124, 23), Sand, 2.4f);
        using var meadow = Soft(-92, 2, -70, -12, -20, -15, 34, -14, 76, -10, 90, 2, 40, 9, -40, 9);
        c.Solid(meadow, Grass, 1.8f);
        c.At(66, -2, 2.9f, () => Nature.Palm(c, 3));
        c.At(-80, -1, 1.1f, () => Nature.Bush(c, 4));
        c.At(94, 12, 1, () => Nature.Rock(c, 3));
        c.At(30, 8, 1, () => Nature.Flowers(c, 6));
        c.At(-20, 6, 1, () => Monsters.Draw(c, 0, Shallow));
    }

    /// <summary>The game's name around the origin.</summary>
    public static void Logo(SKCanvas c)
    {
        c.At(0, -112, .96f, () => Items.Named("ship").Paint(c, Coral));
        const string name = "云帆岛纪";
        for (int i = 0; i < 4; i++)
        {
            float px = -189 + i * 126, py = i is 1 or 2 ? 2 : 14;
            c.Write(name[i..(i + 1)], px, py, 128, White, outline: Rgb(0x1D3F7E), width: 26);
        }
        for (int i = 0; i < 4; i++)
        {
            float px = -189 + i * 126, py = i is 1 or 2 ? 2 : 14;
            c.Write(name[i..(i + 1)], px, py, 128, White, outline: Rgb(0x3FA7F0), width: 10);
            c.Write(name[i..(i + 1)], px, py - 2, 128, Rgb(0xFFFBE0), below: Rgb(0xFFB82E));
        }
        Fx.Spark(c, -238, -40, 26);
        Fx.Spark(c, 236, 52, 22);
        Fx.Spark(c, 66, -46, 16);
        Ui.Ribbon(c, 0, 104, 330, Coral);
        c.Write("一座岛 一群人 一片海", 0, 98, 25, White, outline: Coral.Dark(.55f), width: 5);
    }
}
