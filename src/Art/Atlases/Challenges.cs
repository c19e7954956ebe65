namespace Yunfan.Art;

/// <summary>The challenges: their hub, the tower, and the places where their foes stand.</summary>
static class ChallengeAtlases
{
    const float SceneWidth = 692, FloorHeight = 130;

    /// <summary>Where the personal bosses live, in the order of the elements.</summary>
    public static readonly Scenery[] Lairs = [Scenery.Forest, Scenery.Snow, Scenery.Dusk, Scenery.Beach, Scenery.Volcano];

    public static IEnumerable<Atlas> All() => [Hub(), Tower(), Places()];

    /// <summary>The ground on which a page shows its foe, as high as on a tall screen.</summary>
    public static Sprite Scene(Scenery scenery, float height, Action<SKCanvas, float, float>? stage = null) =>
        Scenes.Card(SceneWidth, height, (int)scenery, stage, radius: 0, scale: 1.25f);

    static Atlas Hub()
    {
        var a = Atlas.Of("ChallengeHub");
        a["sea"] = Sprite.Round(1500, 1700, c => ChallengeIslands.Sea(c, 1500, 1700)) with { Scale = 1 };
        a["ship"] = Sprite.Round(130, 130, c => c.At(6, 20, .66f, () => Ships.Cutter(c, Coral)));
        foreach (var (name, paint) in ChallengeIslands.All)
            a[name] = Sprite.Boxed(600, 400, c => c.At(300, 326, 1.2f, () => paint(c))) with { Scale = 1.3f };
        return a;
    }

    static Atlas Places()
    {
        var a = Atlas.Of("Challenges");
        a["tower"] = Scene(Scenery.Dusk, 480);
        a["college"] = Scene(Scenery.Forest, 480);
        a["wall"] = Scene(Scenery.Beach, 480, (c, _, _) => Wall(c, 250));
        a["gate"] = Scene(Scenery.Dusk, 460, (c, _, _) => Wall(c, 300));
        a["volcano"] = Sprite.Boxed(Crater.Width, Crater.Height, Crater.Paint) with { Scale = 1.25f };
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

    // ---- The tower ----

    static readonly SKColor TowerBlue = Rgb(0x3560C0);

    static Atlas Tower()
    {
        var a = Atlas.Of("CityClimbTowerUI").Each("floor_{0}", 1, 2, i => Sprite.Round(340, FloorHeight, c => Floor(c, i)) with { Bleeds = true });
        a["top"] = Sprite.Round(440, 400, Top) with { Scale = 1.5f };
        a["foot"] = Sprite.Round(720, 420, Foot) with { Scale = 1.5f, Bleeds = true };
        a["sky"] = Sprite.Boxed(720, 1280, Heaven) with { Scale = .75f };
        return a;
    }

    /// <summary>A wall that is lit from the left.</summary>
    static void Facade(SKCanvas c, SKPath wall, SKColor color)
    {
        var r = wall.Bounds;
        c.Fill(wall, Across(r.Left, 0, r.Right, 0, color.Light(.25f), color, color.Dark(.18f)));
        c.Line(wall, color.Ink(), 3);
    }

    /// <summary>A row of windows around the floor's number. The seed says in which of them the light is on.</summary>
    static void Floor(SKCanvas c, int seed)
    {
        Facade(c, Box(-150, -FloorHeight / 2 - 3, 300, FloorHeight + 6), TowerBlue);
        foreach (var (index, x) in new[] { -138f, -88, 46, 96 }.Index())
        {
            var glass = index == (seed == 1 ? 1 : 3) ? Rgb(0xFFDF82) : Glass;
            c.Fill(Box(x, -52, 42, 88, 4), Across(x, -52, x + 42, 36, glass.Light(.6f), glass));
            c.Line(Box(x, -52, 42, 88, 4), Navy, 2.5f);
            c.Line(x + 10, -18, x + 28, -42, White.Alpha(.7f), 4);
        }
        Facade(c, Box(-160, FloorHeight / 2 - 18, 320, 16, 4), Cream);
        c.Solid(Box(-37, -38, 74, 60, 12), Navy, 3);
    }

    /// <summary>The hall on the roof, in which the next foe waits.</summary>
    static void Top(SKCanvas c)
    {
        c.Fill(Circle(0, 20, 215), Glow(0, 20, 215, Gold.Light(.6f).Alpha(.85f), Gold.Alpha(0)));
        c.Fill(Box(-132, -80, 264, 250), Glow(0, 50, 190, Rgb(0xFFFBE0), Gold));
        foreach (float x in new[] { -146f, 126 }) Facade(c, Box(x, -80, 20, 250), TowerBlue);
        c.Tube(0, -160, 0, -186, Steel, 5);
        c.Solid(Circle(0, -188, 8), Coral, 2.5f);
        Facade(c, Box(-56, -164, 112, 26, 4), Gold);
        Facade(c, Box(-112, -142, 224, 66, 6), Coral);
        Facade(c, Box(-164, -82, 328, 18, 4), Cream);
        foreach (int side in new[] { -1, 1 })
        {
            for (int post = 0; post < 2; post++) c.Tube(side * (166 + post * 20), 124, side * (166 + post * 20), 168, Steel, 5);
            c.Tube(side * 148, 124, side * 188, 124, Steel, 6);
        }
        Facade(c, Poly(4, -198, 166, 198, 166, 198, 182, 156, 199, -156, 199, -198, 182), Cream);
    }

    static void Foot(SKCanvas c)
    {
        c.Fill(Box(-360, -130, 720, 340), Across(0, -130, 0, 210, Shallow, Sea, SeaDeep));
        c.Fill(Oval(0, -10, 336, 112), Foam.Alpha(.7f));
        c.Solid(Oval(0, -22, 314, 104), Sand, 3);
        c.Solid(Oval(0, -42, 268, 80), Grass, 3);
        c.At(-236, -56, 2.2f, () => Nature.Palm(c, 3));
        c.At(244, -50, 1.9f, () => Nature.Palm(c, 8));
        Facade(c, Box(-172, -213, 344, 176), Cream);
        foreach (var (x, width) in new[] { (-150f, 76f), (-48, 48), (0, 48), (74, 76) }) c.Solid(Box(x, -146, width, 108, 4), Glass.Light(.3f), 3);
        Facade(c, Poly(4, -64, -182, 64, -182, 80, -146, -80, -146), Coral);
        Facade(c, Box(-186, -40, 372, 16, 4), Stone.Light(.3f));
        c.At(-168, -12, 1.7f, () => Nature.Bush(c, 5));
        c.At(168, -12, 1.7f, () => Nature.Bush(c, 2));
    }

    static void Heaven(SKCanvas c)
    {
        c.Fill(Box(0, 0, 720, 1280), Across(0, 0, 0, 1280, Rgb(0x3D6FD0), Rgb(0x6CBDF2), Rgb(0xE4F8FF)));
        for (int i = 0; i < 7; i++)
            c.At(i % 2 == 0 ? 90 : 630, 230 + i * 130, 1, () => Nature.Cloud(c, 150 + Chance(5, i) * 90, .55f, i));
    }
}
