namespace Yunfan.Art;

/// <summary>The challenges: their hub, the lighthouse, and the places where their foes stand.</summary>
static class ChallengeAtlases
{
    const float SceneWidth = 692, FloorHeight = 130;

    /// <summary>Where the personal bosses live, in the order of the elements.</summary>
    public static readonly Scenery[] Lairs = [Scenery.Forest, Scenery.Snow, Scenery.Dusk, Scenery.Beach, Scenery.Volcano];

    public static IEnumerable<Atlas> All() => [Hub(), Lighthouse(), Places()];

    /// <summary>The ground on which a page shows its foe.</summary>
    public static Sprite Scene(Scenery scenery, float height, Action<SKCanvas, float, float>? stage = null) =>
        Scenes.Card(SceneWidth, height, (int)scenery, stage, radius: 22);

    static Atlas Hub()
    {
        var a = Atlas.Of("ChallengeHub");
        a["sea"] = Sprite.Round(1500, 1700, c => ChallengeIslands.Sea(c, 1500, 1700)) with { Scale = 1 };
        a["ship"] = Sprite.Round(130, 130, c => c.At(0, 40, .9f, () => Nature.Ship(c, Coral)));
        foreach (var (name, paint) in ChallengeIslands.All)
            a[name] = Sprite.Boxed(480, 400, c => c.At(240, 326, 1.2f, () => paint(c))) with { Scale = 1.5f };
        return a;
    }

    static Atlas Places()
    {
        var a = Atlas.Of("Challenges");
        a["tower"] = Scene(Scenery.Dusk, 380);
        a["college"] = Scene(Scenery.Forest, 380);
        a["wall"] = Scene(Scenery.Beach, 380, (c, _, _) => Wall(c, 190));
        a["gate"] = Scene(Scenery.Dusk, 250, (c, _, _) => Wall(c, 190));
        a["volcano"] = Scene(Scenery.Volcano, 600);
        return a;
    }

    /// <summary>The city's wall with its gate, standing on this line.</summary>
    static void Wall(SKCanvas c, float foot)
    {
        var stone = Stone.Light(.2f);
        for (float x = 4; x < SceneWidth; x += 46) c.Solid(Box(x, foot - 86, 28, 24, 3), stone, 2);
        c.Solid(Box(-6, foot - 70, SceneWidth + 12, 70), stone, 2);
        for (int row = 0; row < 3; row++)
            for (float x = row % 2 * -24; x < SceneWidth; x += 48) c.Line(Box(x, foot - 69 + row * 23, 48, 23), stone.Dark(.2f).Alpha(.5f), 1.5f);
        foreach (float x in new[] { 430f, 610 })
        {
            c.Solid(Box(x - 28, foot - 120, 56, 124, 4), stone, 2);
            c.Solid(Poly(4, x - 38, foot - 118, x, foot - 172, x + 38, foot - 118), Sky, 2);
            c.Solid(Box(x - 9, foot - 98, 18, 30, 9), Gold, 2);
        }
        c.Solid(Svg($"M486 {foot} v-30 a34 34 0 0 1 68 0 v30 Z"), Wood.Dark(.15f), 2.4f);
    }

    // ---- The lighthouse ----

    static Atlas Lighthouse()
    {
        var a = Atlas.Of("CityClimbTowerUI").Each("floor_{0}", 1, 2, i => Sprite.Round(340, FloorHeight, c => Floor(c, i == 1 ? Coral : Cream)));
        a["top"] = Sprite.Round(440, 400, Top) with { Scale = 1.5f };
        a["foot"] = Sprite.Round(720, 420, Foot) with { Scale = 1.5f };
        a["sky"] = Sprite.Boxed(720, 1280, Heaven) with { Scale = .75f };
        return a;
    }

    /// <summary>A round wall, lit from the left.</summary>
    static void Round(SKCanvas c, SKPath wall, SKColor color)
    {
        var r = wall.Bounds;
        c.Fill(wall, Across(r.Left, 0, r.Right, 0, color, color.Light(.35f), color, color.Dark(.12f), color.Dark(.3f)));
        c.Line(wall, color.Ink(), 3);
    }

    static void Floor(SKCanvas c, SKColor color)
    {
        Round(c, Box(-150, -FloorHeight / 2 - 3, 300, FloorHeight + 6), color);
        Round(c, Box(-164, FloorHeight / 2 - 18, 328, 16, 7), Stone.Light(.3f));
        foreach (float x in new[] { -98f, 98 })
        {
            c.Solid(Svg($"M{x - 19} 26 V-16 a19 19 0 0 1 38 0 V26 Z"), Rgb(0xFFDF82), 3);
            c.Line(x, -34, x, 25, Wood.Dark(.2f), 3);
            c.Line(x - 18, -4, x + 18, -4, Wood.Dark(.2f), 3);
        }
        c.Solid(Circle(0, -8, 36), Navy, 3);
    }

    /// <summary>The lamp room, in which the next foe waits.</summary>
    static void Top(SKCanvas c)
    {
        c.Fill(Circle(0, 20, 215), Glow(0, 20, 215, Gold.Light(.6f).Alpha(.85f), Gold.Alpha(0)));
        c.Fill(Box(-132, -80, 264, 250), Glow(0, 50, 190, Rgb(0xFFFBE0), Gold));
        foreach (float x in new[] { -136f, 136 }) c.Tube(x, -80, x, 168, Navy, 10);
        Round(c, Svg("M-172 -76 Q-110 -104 -70 -146 Q0 -196 70 -146 Q110 -104 172 -76 Q0 -58 -172 -76 Z"), Coral);
        c.Solid(Circle(0, -180, 14), Gold, 3);
        foreach (int side in new[] { -1, 1 })
        {
            for (int post = 0; post < 3; post++) c.Tube(side * (150 + post * 20), 124, side * (150 + post * 20), 168, Steel, 5);
            c.Tube(side * 138, 124, side * 192, 124, Steel, 6);
        }
        Round(c, Poly(6, -202, 166, 202, 166, 202, 182, 156, 199, -156, 199, -202, 182), Navy.Light(.2f));
    }

    static void Foot(SKCanvas c)
    {
        c.Fill(Box(-360, -130, 720, 340), Across(0, -130, 0, 210, Shallow, Sea, SeaDeep));
        c.Fill(Oval(0, -10, 336, 112), Foam.Alpha(.7f));
        c.Solid(Oval(0, -22, 314, 104), Sand, 3);
        c.Solid(Oval(0, -42, 268, 80), Grass, 3);
        c.At(-236, -56, 2.2f, () => Nature.Palm(c, 3));
        c.At(244, -50, 1.9f, () => Nature.Palm(c, 8));
        Round(c, Svg("M-160 -213 H160 L180 -50 Q0 -10 -180 -50 Z"), Stone.Light(.25f));
        c.Solid(Svg("M-44 -32 V-110 a44 44 0 0 1 88 0 V-32 Z"), Sky.Dark(.1f), 3);
        c.Solid(Circle(24, -84, 5), Gold, 2);
        Nature.Rock(c, -170, -22, 1.6f);
        c.At(168, -22, 1.7f, () => Nature.Bush(c, 2));
    }

    static void Heaven(SKCanvas c)
    {
        c.Fill(Box(0, 0, 720, 1280), Across(0, 0, 0, 1280, Rgb(0x3D6FD0), Rgb(0x6CBDF2), Rgb(0xE4F8FF)));
        for (int i = 0; i < 7; i++)
            c.At(i % 2 == 0 ? 90 : 630, 230 + i * 130, 1, () => Nature.Cloud(c, 150 + Chance(5, i) * 90, .55f, i));
    }
}
