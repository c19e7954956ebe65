namespace Yunfan.Art;

/// <summary>The sea, its islands and chapters, and the world map.</summary>
static class SeaAtlases
{
    public static IEnumerable<Atlas> All() =>
    [
        Islands(), Minimap(), SeaPages(), Chapters(),
        new Atlas("SeaChapterWeather/SeaChapterWeatherAtlas").Family("(.+)", w => Weather(w)),
        Revenue(),
        Options(),
        Atlas.Of("SeaRover").Each("Type_{0}", 1, 6, i => Emblems.ById(i, family: 1))
            .Add("sea", Sprite.Boxed(720, 1600, Harbours.PirateWater) with { Scale = 1 }),
        Rovers(),
        new Atlas("IslandBeauty/IslandBeautyAtlas") { OnMap = true }.Each("IBeauty_{0}", 1, Tiles.Lands.Length * Wilds.PerLand, i =>
            Sprite.Standing(132, 136, 62, 120, c => c.At(0, 0, 2, () => Wilds.Draw(c, (i - 1) / Wilds.PerLand, i - 1))) with { Scale = 1 }),
        Farmland.Homes(), WorldIslands("WorldMapIsland"), WorldIslands("WorldMapIslandBuildIcon"),
        Atlas.Of("WorldMap").Family("(.+)", HudAtlases.Named),
        new Atlas("NWorld/NWorldAtlas")
            .Each("{0}", 1, 24, i => Sprite.Round(160, 150, c =>
                c.At(0, 68, .6f, () => Buildings.Draw(c, Buildings.All[i % Buildings.All.Length].Id)))),
        Double(), FarmWar(),
        Farmland.Radar(),
        Atlas.Of("TradePortUI").Each("bg_{0}", 1, 6, i => Sprite.Boxed(180, 180, c => Harbours.Voyage(c, i))),
        Atlas.Of("BuildPortTradeUI").Each("ship{0}", 1, 6, i => Sprite.Round(180, 140, c => c.At(4, 22, .86f, () => Ships.Trader(c, i)))),
        Sky(),
        Atlas.Of("Looks").Each("CityLook_{0}", 1, 3, i => Sprite.Round(330, 250, c => Looks.City(c, i)))
            .Each("Ship_{0}", 1, 3, i => Sprite.Round(190, 150, c => c.At(8, 24, 1, () => Looks.Ship(c, i))))
            .Each("ShipIcon_{0}", 1, 3, i => Sprite.Icon(c => c.At(4, 14, .54f, () => Looks.Ship(c, i)))),
    ];

    /// <summary>Cells of the islands that others own, and what drifts in the water.</summary>
    static Atlas Islands()
    {
        var a = Atlas.Of("SeaIsland", onMap: true).Each("NPCCell_{0}", 1, Tiles.Lands.Length, i =>
            new(130, 80, 65, 65, c => Tiles.Slab(c, Tiles.Lands[(i - 1) % Tiles.Lands.Length], 12)) { Pivot = new(.5f, 31f / 80) });
        a["drift_fish"] = Sprite.Round(70, 70, c =>
        {
            c.Line(Oval(0, 20, 28, 8), White.Alpha(.85f), 4);
            Items.Draw(c, "fish", 0, -2, 56);
        });
        a["ripple"] = Sprite.Round(140, 80, c =>
            { foreach (var r in new[] { 28f, 46, 64 }) c.Line(Oval(0, 0, r, r * .52f), White.Alpha(.7f - r * .008f), 3); });
        a["rock"] = Sprite.Round(80, 60, c => { c.Line(Oval(0, 14, 32, 10), White.Alpha(.8f), 4); c.At(0, 14, 1, () => Nature.Rock(c, 1)); });
        return a;
    }

    /// <summary>Ships, clouds and plants of the open map.</summary>
    static Atlas Sky()
    {
        var a = Atlas.Of("Scenery", onMap: true);
        a["wave"] = Sprite.Boxed(128, 128, c =>
        {
            foreach (var (x, y) in new[] { (34f, 36f), (98, 98) })
                c.At(x, y, 1, () => c.Line(Svg("M-20 0 q5 -5 10 0 q5 5 10 0 q5 -5 10 0"), White.Alpha(.3f), 2.6f));
        });
        a["light"] = Sprite.Boxed(128, 128, c => Water.Light(c, 128));
        a.Each("cloud_{0}", 1, 6, i => Sprite.Round(320, 180, c => Nature.Cloud(c, 260, .94f, i)) with { Scale = 1 });
        a.Each("ship_{0}", 1, 6, i => Sprite.Round(190, 150, c => c.At(6, 24, .9f, () => Ships.Trader(c, i))));
        return a.Family(@"flowers_(\d+)", w => Sprite.Standing(50, 52, 25, 42, c => Nature.Flowers(c, w.Id)))
            .Family(@"rock_(\d+)", w => Sprite.Standing(58, 60, 29, 50, c => Nature.Rock(c, w.Id)));
    }

    static Atlas Minimap()
    {
        var a = Atlas.Of("SeaUIMiniMap").Family("(.+)", HudAtlases.Named);
        (string, SKColor, SKPath)[] marks =
        [
            ("self", White, Circle(0, 0, 10)), ("arrow", Gold, Poly(2, 14, 0, -2, -10, -2, 10)), ("enemy", Coral, Circle(0, 0, 10)),
            ("boss", Violet, Star(0, 0, 14, 6, .6f, 1)), ("treasure", Gold, Box(-9, -7, 18, 14, 3)), ("drift", Grass, Circle(0, 0, 8)),
            ("helper", Palette.Sky, Ngon(0, 0, 11, 4, 2)),
        ];
        a["chart"] = Sprite.Round(176, 180, c =>
        {
            c.Solid(Box(-85, -87, 170, 170, 26), Gold, 2.6f);
            using var water = Box(-77, -79, 154, 154, 19);
            c.Fill(water, Glow(0, -2, 110, Palette.Sea.Light(.25f), SeaDeep));
            c.Inside(water, () =>
            {
                for (int at = -51; at < 60; at += 51) c.Line(Svg($"M{at} -80 V80 M-80 {at - 2} H80"), White.Alpha(.14f), 1.5f);
            });
            c.Line(water, Gold.Ink(), 2.4f);
        });
        foreach (var (name, tone, shape) in marks) a["point_" + name] = Sprite.Round(32, 32, c => c.Solid(shape, tone, 2.4f));
        return a;
    }

    static Atlas SeaPages()
    {
        var a = Atlas.Of("SeaUINew");
        foreach (var name in new[] { "map", "telescope", "compass", "treasure", "helm", "cannon", "fish", "anchor", "island", "skull" })
            a["icon_" + name] = Sprite.Icon(c => Items.Draw(c, name, 0, 0, 94));
        a["plate"] = Sprite.Boxed(64, 96, c =>
        {
            Ui.Glass(c, SKRect.Create(2, 2, 60, 92), 20);
            c.Line(Box(2, 2, 60, 92, 20), Gold, 3);
        }).Stretch(24);
        // Marks of the progress strip: early and later islands, a reward, and a beaten island.
        SKColor[] marks = [Navy.Light(.25f), Navy.Light(.25f), Violet, Leaf];
        a.Each("Icon_{0}", 1, marks.Length, i => Sprite.Round(30, 30, c => c.Solid(Circle(0, 0, 13), marks[i - 1], 2)));
        a["pointer"] = Sprite.Round(130, 130, c =>
        {
            c.Solid(Circle(0, 0, 42).Plus(Poly(3, -22, 32, 22, 32, 0, 62)), Amber, 3);
            c.Fill(Circle(0, 0, 35), White);
        });
        a["joy_ring"] = Sprite.Round(210, 210, c =>
        {
            c.Fill(Circle(0, 0, 100), NavyDeep.Alpha(.25f));
            c.Line(Circle(0, 0, 100), White.Alpha(.75f), 5);
            for (int i = 0; i < 4; i++) c.At(0, 0, 1, () => c.Fill(Poly(2, 0, -88, 11, -74, -11, -74), White.Alpha(.75f)), i * 90);
        });
        a["joy_stick"] = Sprite.Icon(c => Items.Draw(c, "helm", 0, 0, 96));
        a["bubble"] = Sprite.Icon(c =>
        {
            c.Fill(Circle(0, 0, 46), Glow(-12, -14, 62, White, Foam, Shallow));
            c.Line(Circle(0, 0, 46), White, 4);
        });
        a["whirl"] = Sprite.Round(200, 200, c =>
        {
            c.Fill(Circle(0, 0, 98), Glow(0, 0, 98, NavyDeep, Violet.Dark(.2f), Violet.Alpha(.8f), Violet.Alpha(0)));
            using var arm = Svg("M4 -6 Q30 -44 74 -22 Q90 -12 94 6 Q70 -34 4 -6 Z");
            for (int i = 0; i < 6; i++) c.At(0, 0, 1, () => c.Fill(arm, (i % 2 == 0 ? White : Shallow).Alpha(.85f)), i * 60);
        });
        return a;
    }

    /// <summary>Chapters as islands on the chart, the lines between them, clouds over what is unknown.</summary>
    static Atlas Chapters() => new Atlas("SeaChapter/SeaChapterAtlas")
        .Each("SeaChapter_{0}", 1, Tiles.Lands.Length, i => Sprite.Round(420, 290, c => ChapterIsland(c, i - 1)) with { Scale = 1.5f })
        .Each("title_{0}", 1, Tiles.Lands.Length, ChapterBanner)
        .Each("MapLine_{0}", 1, 4, i => Sprite.Round(220, 150, c =>
        {
            float bend = i % 2 == 0 ? 56 : -56;
            // Up to the right, or up to the left.
            float side = i < 3 ? 1 : -1;
            c.Dashes(Curve(side * -94, 60, side * -30, bend * .4f + 20, side * 30, bend * .4f - 20, side * 94, -60), White.Alpha(.9f), 8, 0, 17);
        }))
        .Each("randomCloud_{0}", 1, 6, i => Sprite.Round(320, 190, c => Nature.Cloud(c, 270, .95f, i + 20)) with { Scale = 1 });

    static Sprite ChapterBanner(int chapter) => Scenes.OnSea(640, 170, chapter, c =>
    {
        c.At(350, 92, .72f, () => ChapterIsland(c, chapter - 1));
        c.At(130, 122, .62f, () => Ships.Cutter(c, Emblems.Tone(chapter)));
    });

    /// <summary>A chapter's land with what grows there. Its front stays free for the boss.</summary>
    static void ChapterIsland(SKCanvas c, int land) => c.At(0, 92, .75f, () =>
    {
        (int X, int Y)[] cells = [(2, 2), (1, 2), (2, 1), (0, 2), (2, 0), (1, 1), (0, 1), (1, 0), (0, 0)];
        Tiles.Island(c, cells, land: Tiles.Lands[land % Tiles.Lands.Length]);
        for (int i = 0; i < 5; i++)
            c.At((cells[i].X - cells[i].Y) * 64, -(cells[i].X + cells[i].Y) * 32 - 30, 2.1f, () => Wilds.Draw(c, land, i));
    });

    /// <summary>A small island with its own plants and one landmark.</summary>
    static void Island(SKCanvas c, int id)
    {
        (int, int)[][] shapes = [[(0, 0), (1, 0), (0, 1), (1, 1)], [(0, 0), (1, 0), (2, 0), (1, 1)], [(0, 0), (0, 1), (1, 1)],
            [(0, 0), (1, 0), (1, 1), (0, 1), (2, 1)]];
        var cells = shapes[id % shapes.Length];
        c.At(id % shapes.Length == 1 ? -24 : 0, 76, .62f, () =>
        {
            Tiles.Island(c, cells);
            var iso = new Iso(c);
            foreach (var (x, y) in cells.Reverse())
            {
                var p = iso.At(2 * x + 1, 2 * y + 1);
                int kind = (id * 5 + x * 3 + y * 7) % 6;
                if ((x, y) == cells[0]) c.At(p.X, p.Y + 26, 1.05f, () => Buildings.Draw(c, new[] { 301, 302, 307, 115, 309, 204, 303, 205 }[id % 8]));
                else c.At(p.X, p.Y, 1.5f, () => (kind < 2 ? Nature.Palm : kind < 4 ? Nature.Tree : (Action<SKCanvas, int>)Nature.Pine)(c, id + kind));
            }
        });
    }

    static Sprite Weather(Wish w)
    {
        string[] kinds = ["sun", "cloud", "rain", "storm", "fog", "wind", "snow", "moon"];
        int id = w.Parts[0].Sum(l => l);
        string kind = new[] { w.Parts[0], Meaning.Find(w.About) }.FirstOrDefault(kinds.Contains) ?? kinds[id % kinds.Length];
        return Sprite.Icon(c => Items.Draw(c, kind, 0, 0, 94));
    }

    static Atlas Revenue()
    {
        var a = Atlas.Of("SeaChapterRevenue")
            .Each("MistCloud_{0}", 1, 4, i => Sprite.Round(300, 170, c => Nature.Cloud(c, 250, .8f, i + 40)) with { Scale = 1 });
        a["banner"] = Scenes.Banner(588, 140, Amber, "treasure", scale: 1.5f);
        string[] boxes = ["coin", "bag_coins", "treasure"];
        for (int i = 0; i < boxes.Length; i++)
        {
            var box = boxes[i];
            a["BoxReward_" + (i + 1)] = Sprite.Round(130, 130, c => Items.Draw(c, box, 0, 0, 122));
        }
        return a;
    }

    static Atlas Options()
    {
        var a = Atlas.Of("SeaChapterEvent");
        a["lair"] = Scenes.Card(580, 320, (int)Scenery.Volcano, scale: 1.25f);
        a["mist"] = Scenes.OnSea(528, 250, 4, c =>
        {
            c.At(264, 124, .95f, () => ChapterIsland(c, 6));
            foreach (var (x, y, w) in new[] { (90f, 200f, 260f), (450, 110, 240), (400, 236, 280), (70, 60, 180) })
                c.At(x, y, 1, () => Nature.Cloud(c, w, .9f, (int)x));
        });
        a["opr_icon_1"] = Scenes.Card(420, 220, 0, (c, x, y) => Items.Draw(c, "treasure", x, y - 56, 130));
        a["opr_icon_2"] = Scenes.Card(420, 220, 4, (c, x, y) => c.At(x, y, .95f, () => Monsters.Draw(c, 15)));
        a["opr_icon_3"] = Scenes.Card(420, 220, 1, (c, x, y) => c.At(x, y, .95f, () => Monsters.Draw(c, 5)));
        return a;
    }

    static Atlas Rovers() => Atlas.Of("SeaRoverShip")
        .Each("Ship_{0}", 1, 8, i => Sprite.Round(220, 180, c => c.At(0, 32, 1.08f, () => Ships.Pirate(c, i))))
        .Each("Icon_{0}", 1, 8, i => Sprite.Icon(c => c.At(0, 12, .48f, () => Ships.Pirate(c, i))))
        .Each("Skill_{0}", 1, 16, (i, about) => Sprite.Icon(c => Emblems.Skill(c, i + 33, about)));

    static Atlas WorldIslands(string word) => Atlas.Of(word)
        .Each("{0}", 1, 12, i => Sprite.Round(300, 230, c => Island(c, i + 5)) with { Scale = 1.5f })
        .Family("(.+)", HudAtlases.Named);

    static Atlas Double()
    {
        var a = Atlas.Of("NWorldDouble").Family("(.+)", HudAtlases.Named);
        a["Btn_resing_double_l"] = Sprite.Round(88, 92, c => { Ui.Plate(c, 0, -2, 80, Rgb(0xFFD778)); Items.Draw(c, "oil", 0, -4, 56); });
        a["Btn_resing_double_d"] = Sprite.Round(88, 92, c => { Ui.Plate(c, 0, -2, 80, Slate.Light(.5f)); Items.Draw(c, "oil", 0, -4, 56, Slate); });
        return a;
    }

    static Atlas FarmWar() => Atlas.Of("NWorldFarmWar")
        .Each("dangerous_{0}", 1, 5, i =>
            Sprite.Icon(c => Emblems.Draw(c, Plate.Rhombus, new[] { Leaf, Palette.Sky, Amber, Coral, Violet }[(i + 4) % 5], "skull")))
        .Family("(.+)", HudAtlases.Named);
}
