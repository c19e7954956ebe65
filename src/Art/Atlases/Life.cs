namespace Yunfan.Art;

/// <summary>Pages of buildings, alliance, tasks and ranks.</summary>
static class LifeAtlases
{
    // Finance, schools, works, shipping, safety and trade come first.
    static readonly string[] Departments =
    [
        "coins", "book", "hammer", "ship", "shield", "crate", "wheat", "medal", "wheel", "flower", "heart", "music", "bulb", "sapling", "drum",
        "globe",
    ];

    public static IEnumerable<Atlas> All() =>
    [
        // Buildings
        Buttons(),
        Express(), Accelerate(),
        Atlas.Of("BuildingUI2022").Each("Buildinfo_{0}", 1, 6, i => Townscapes.Skyline(Ranks[i])).Family("(.+)", HudAtlases.Named),
        BuildingList(),
        Atlas.Of("BuildingUpLevelAttribute")
            .Each("{0}", 1, 24, (i, about) => Sprite.Icon(c => Items.Draw(c, Meaning.Symbol(about, i + 4), 0, 0, 94))),
        Atlas.Of("BuildLevelUp").Each("{0}", 0, 9, i => Lettering.Word(Number(i), 72, Gold, 1)),
        NewBuilding(), BuildingBag(),
        Atlas.Of("MunicipalHallUI").Each("itemIcon_{0}", 1, 16, (i, about) => Sprite.Icon(c =>
            Emblems.Draw(c, Plate.Gate, Emblems.Tone(i), Meaning.Find(about) ?? Departments[(i + 15) % Departments.Length])))
            .Add("square", Sprite.Boxed(720, 700, Townscapes.Square) with { Scale = 1.25f })
            .Each("office_{0}", 1, 6, i =>
                Sprite.Boxed(600, 240, c => HeroScenes.Office(c, Emblems.Tone(i), Departments[i - 1], i * 4)) with { Scale = 1.5f }),
        Atlas.Of("TownHall").Each("level_{0}", 1, 20, i => Sprite.Icon(c => Insignia.Draw(c, i, Plate.Gate))),
        Atlas.Of("CityStarDetailUI").Each("City_{0}", 1, 8, Townscapes.Grown),
        Atlas.Of("CityLevelUI").Add("festival", Sprite.Boxed(720, 1600, Townscapes.Festival) with { Scale = 1 }),
        Atlas.Of("CityResearch").Each("ChapterIcon_{0}", 1, 12, (i, about) => Emblems.ById(i, about, 4)),
        Atlas.Of("CityBuff").Each("buff_{0}", 1, 24, (i, about) => Emblems.ById(i, about, 2)),
        Atlas.Of("CityHallTraffic").Each("TrafficCar{0}", 1, 12, i => Sprite.Icon(c => Rides.Draw(c, i))),
        Atlas.Of("CityHallFindPerson").Each("{0}", 1, 12, i => Sprite.Icon(c => Heroes.Bust(c, Heroes.ById(i + 12))))
            .Family("(.+)", HudAtlases.Named),
        Puzzle(),
        // Alliance
        Alliance(),
        Atlas.Of("CampScienceIcon").Each("icon_{0}", 1, AllianceSkills.Length, i => Sprite.Icon(c => Items.Draw(c, AllianceSkills[i - 1], 0, 0, 88))),
        // Tasks and titles
        Tasks(),
        TaskLists(),
        Atlas.Of("TaskChapter").Each("{0}", 1, Chapters.Length, ChapterCard).Family("(.+)", HudAtlases.Named),
        Titles(),
        Atlas.Of("Nobility").Each("Icon_Peerages{0}", 1, 16, i => Sprite.Icon(c => Insignia.Draw(c, i, Plate.Flower))),
        Strength(),
        // Ranks
        Atlas.Of("RankList").Each("tab{0}", 1, 12, (i, about) => Emblems.ById(i, about, 6)),
        Atlas.Of("auction").Each("Rank{0}", 1, 3, ContestAtlases.Medal).Family("(.+)", HudAtlases.Named),
    ];

    static string Number(int n) => n.ToString(CultureInfo.InvariantCulture);

    /// <summary>Commands of a building, as round plates with their signs.</summary>
    static Atlas Buttons()
    {
        var a = Atlas.Of("BuildBtn").Family("btn_(.+)", w => Items.Knows(w.Parts[0]) ? Plate(w.Parts[0]) : null);
        (string, string)[] commands =
        [
            ("levelup", "up"), ("info", "info"), ("move", "swap"), ("enter", "door"), ("speed", "clock"), ("store", "box"), ("sell", "coins"),
            ("flip", "refresh"), ("collect", "bag_coins"), ("work", "hero"),
        ];
        foreach (var (name, symbol) in commands) a["btn_" + name] = Plate(symbol);
        return a;

        static Sprite Plate(string symbol) => Sprite.Round(88, 92, c => { Ui.Plate(c, 0, -2, 80); Items.Draw(c, symbol, 0, -3, 54); });
    }

    static Atlas Express()
    {
        string[] goods = ["crate", "letter", "gift", "barrel", "flower", "cake", "fish", "book", "gem", "bag_coins", "teddy", "wheat"];
        return Atlas.Of("BuildExpressIcon")
            .Each("{0}", 1, 12, i => Sprite.Icon(c => Items.Draw(c, goods[(i + 11) % 12], 0, 0, 94)))
            .Family(@"(\d+)-\d+", w => Sprite.Round(200, 200, c => Items.Draw(c, goods[(w.Id + 11) % 12], 0, 0, 190)));
    }

    /// <summary>The carnival's pictures.</summary>
    static Atlas Accelerate()
    {
        var a = Atlas.Of("BuildingAccelerate");
        foreach (var name in new[] { "balloon", "firework", "mask", "drum", "candy", "icecream" })
            a[name] = Sprite.Round(140, 140, c => Items.Draw(c, name, 0, 0, 132));
        a["dial"] = new(440, 290, 220, 214, Dial) { Scale = 1.5f };
        a["needle"] = Sprite.Round(60, 260, c =>
        {
            c.Solid(Poly(4, -13, 0, 0, -124, 13, 0), Coral, 3);
            c.Solid(Circle(0, 0, 23), Gold, 3.5f);
        });
        a["banner"] = Scenes.Banner(640, 180, Violet, "firework");
        return a.Each("{0}", 0, 9, i => Lettering.Word(Number(i), 84, Coral, 1)).Family("(.+)", HudAtlases.Named);
    }

    /// <summary>How merry the carnival is: four fields around the needle's axis. Angles run clockwise from the top.</summary>
    static void Dial(SKCanvas c)
    {
        (float From, float To, SKColor Tone, string Sign)[] fields =
            [(-104, -36, Sky, "candy"), (-36, 20, Leaf, "balloon"), (20, 65, Amber, "drum"), (65, 104, Violet, "firework")];
        c.Solid(Slice(-107, 107, 208), Gold, 4);
        foreach (var (from, to, tone, sign) in fields)
        {
            c.Solid(Slice(from, to, 194), tone.Light(.25f), 3);
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians((from + to) / 2));
            Items.Draw(c, sign, sin * 148, -cos * 148, 68);
        }
        c.Solid(Slice(-107, 107, 100), Cream, 3);

        static SKPath Slice(float from, float to, float radius)
        {
            using var slice = new SKPathBuilder();
            slice.MoveTo(0, 0);
            slice.ArcTo(new SKRect(-radius, -radius, radius, radius), from - 90, to - from, false);
            slice.Close();
            return slice.Detach();
        }
    }

    static Atlas BuildingList()
    {
        (SKColor, string)[] kinds = [(Leaf, "flower"), (Sky, "island"), (Amber, "city")];
        var a = Atlas.Of("BuildingUINew");
        for (int i = 0; i < 3; i++)
        {
            var (tone, symbol) = kinds[i];
            a["ItemBg_" + (i + 1)] = Scenes.Banner(680, 140, tone, symbol);
            a["Icon_" + (i + 1)] = Sprite.Icon(c => Items.Draw(c, symbol, 0, 0, 94));
        }
        return a;
    }

    static Atlas NewBuilding() => Atlas.Of("LCNewBuildingUI")
        .Each("BG_BuildFeature{0}", 0, 6, i => Sprite.Round(120, 120, c => c.At(0, 0, 1.15f, () => Emblems.Draw(c, Plate.Flower, Ranks[i], "city"))))
        .Each("BG_NewBuild{0}", 0, 7, i => Sprite.Boxed(440, 80, c => Ui.Ribbon(c, 220, 38, 372, Ranks[Math.Max(0, i - 1) % 7]))
            .Stretch(80, 0, 80, 0));

    static Atlas BuildingBag()
    {
        var a = Atlas.Of("LCBuildingBag")
            .Each("BG_ItemStar{0}", 0, 6, i =>
                Sprite.Boxed(100, 34, c => c.Fill(Box(0, 0, 100, 34, 10),
                    Across(0, 0, 0, 34, Ranks[i].Dark(.4f).Alpha(0), Ranks[i].Dark(.5f).Alpha(.85f)))));
        a["btn_confirm"] = Sprite.Round(84, 88, c => { c.Fill(Circle(0, 2, 38), NavyDeep.Alpha(.35f)); Items.Draw(c, "tick", 0, -2, 80); });
        a["btn_cancel"] = Sprite.Round(84, 88, c => { c.Fill(Circle(0, 2, 38), NavyDeep.Alpha(.35f)); Items.Draw(c, "cross", 0, -2, 80); });
        return a;
    }

    /// <summary>Picture puzzles of nine pieces each: "{picture}_{piece}".</summary>
    static Atlas Puzzle()
    {
        var a = Atlas.Of("CityHallPinTu")
            .Each("{0}", 1, 4, i => Scenes.Card(420, 420, i, (c, x, y) => c.At(x, y + 20, 2, () => Heroes.Figure(c, Heroes.ById(i * 3))), 0, 1));
        return a.Family(@"(\d+)_(\d)", w => Sprite.Boxed(140, 140, c => c.At(-(w.Second - 1) % 3 * 140, -(w.Second - 1) / 3 * 140, 1, () =>
        {
            Backgrounds.Place(c, SKRect.Create(420, 420), (Scenery)(w.Id % 5), w.Id);
            c.At(210, 348, 2, () => Heroes.Figure(c, Heroes.ById(w.Id * 3)));
        })) with
        { Scale = 1 });
    }

    static string[] AllianceSkills => ["sword", "shield", "drum", "wheat", "crystal", "lantern"];

    static Atlas Alliance()
    {
        var a = Atlas.Of("Camp")
            .Each("home_{0}", 1, 3, i => Sprite.Boxed(720, 1000, c => Harbours.Home(c, i)) with { Scale = 1.25f })
            .Each("gifts_icon_{0}", 1, 2, i => Sprite.Icon(c => Items.Draw(c, i == 1 ? "treasure" : "gift", 0, 0, 94)))
            .Each("science_item_bg_left_{0}", 0, 6, i => Sprite.Boxed(110, 110, c => Ui.Frame(c, SKRect.Create(2, 2, 106, 104), i)));
        a["donate_node_0"] = Sprite.Round(36, 36, c => c.Solid(Circle(0, 0, 14), Slate, 3));
        a["donate_node_1"] = Sprite.Round(36, 36, c => { c.Solid(Circle(0, 0, 14), Leaf, 3); c.Line(Svg("M-6 0 l4 5 l8 -9"), White, 4); });
        a["box_0"] = Sprite.Icon(c => Items.Draw(c, "chest", 0, 0, 92));
        a["box_1"] = Sprite.Icon(c => Items.Draw(c, "chest_open", 0, 0, 92));
        return a;
    }

    /// <summary>Tasks name any icon; another name shows what the task is about.</summary>
    static Atlas Tasks()
    {
        var a = Atlas.Of("TaskUI").Family("(.+)", w =>
        {
            var symbol = Items.Knows(w.Parts[0]) ? w.Parts[0] : Meaning.Symbol(w.About, w.Parts[0].Sum(l => l));
            return Sprite.Icon(c => Items.Draw(c, symbol, 0, 0, 94));
        });
        foreach (var kind in Items.Signs) a.Want(kind.Key);
        return a;
    }

    static Atlas TaskLists() => Atlas.Of("TaskAchUI")
        .Each("img_tab_{0}", 1, 10, (i, about) => Emblems.ById(i, about))
        .Each("img_type_{0}", 1, 24, (i, about) => Emblems.ById(i, about, 4));

    /// <summary>Each chapter of tasks: where it plays, who leads through it, and what the player builds in it.</summary>
    static readonly (Scenery Place, int Hero, int Building)[] Chapters =
        [(Scenery.Beach, 0, 103), (Scenery.Forest, 1, 303), (Scenery.Dusk, 23, 105)];

    static Sprite ChapterCard(int chapter)
    {
        var (place, hero, building) = Chapters[chapter - 1];
        return Scenes.Card(600, 220, (int)place, (c, x, y) =>
        {
            c.At(x + 150, y + 14, .72f, () => Buildings.Draw(c, building));
            c.At(x - 60, y + 10, .95f, () => Heroes.Figure(c, Heroes.ById(hero)));
        });
    }

    /// <summary>What the captain's seven titles are known by, from the first day on board to the legend.</summary>
    static readonly string[] CaptainSigns = ["rope", "anchor", "helm", "telescope", "captain_hat", "flag", "compass"];

    static void CaptainBadge(SKCanvas c, int title) => Insignia.Draw(c, title * 3, Plate.Disc, CaptainSigns[title - 1]);

    /// <summary>Titles that players earn: those of the city by level, those of the captain from 101 on.</summary>
    static Atlas Titles() => Atlas.Of("Achievement")
        .Each("LevelBigIcon_10{0}", 1, CaptainSigns.Length, i =>
            Sprite.Round(220, 220, c => c.At(0, 0, 2.1f, () => CaptainBadge(c, i))) with { Scale = 1.5f })
        .Each("LevelSmallIcon_10{0}", 1, CaptainSigns.Length, i => Sprite.Icon(c => CaptainBadge(c, i)))
        .Each("LevelBigIcon_{0}", 1, 24, i =>
            Sprite.Round(220, 220, c => c.At(0, 0, 2.1f, () => Insignia.Draw(c, i, Plate.Flower))) with { Scale = 1.5f })
        .Each("LevelSmallIcon_{0}", 1, 24, i => Sprite.Icon(c => Insignia.Draw(c, i, Plate.Flower)))
        .Add("deck", Sprite.Boxed(588, 330, HeroScenes.Deck) with { Scale = 1.5f })
        .Each("ShenFen_Tag{0}", 1, 3, i => Sprite.Boxed(110, 38, c => c.Solid(Box(2, 2, 106, 32, 12), i == 1 ? Leaf : i == 2 ? Amber : Slate, 3, .6f))
            .Stretch(18, 14, 18, 16));

    static Atlas Strength()
    {
        var a = new Atlas("_Normal/@Nobility/phyAtlas");
        a["bar_y"] = Sprite.Boxed(40, 20, c => Ui.Filling(c, SKRect.Create(0, 0, 40, 20), Amber)).Stretch(12, 9, 12, 9);
        return a;
    }
}
