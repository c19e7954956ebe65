namespace Yunfan.Art;

/// <summary>Login, main screens and the entries that open features.</summary>
static class HudAtlases
{
    /// <summary>What the moneys of the upper bar show.</summary>
    static readonly (string Name, string Symbol)[] Moneys = [("Coin", "coin"), ("Diamond", "gem"), ("MeiYuan", "coins"), ("Iron", "ingot")];

    public static IEnumerable<Atlas> All() =>
    [
        Background(), Servers(), Main(), Main2(),
        Atlas.Of("MainQuickEnter").Each("Function_{0}", 1, 40, Entry),
        Atlas.Of("OpenFunc").Each("{0}", 1, 90, Entry),
        BuildMenu(),
        Atlas.Of("GetAccess").Family("(.+)", w => Named(w)),
        Atlas.Of("GuideHelp").Each("headPop_head{0}", 0, 12, i =>
            Sprite.Round(200, 200, c => c.At(0, 4, 1.9f, () => Heroes.Bust(c, Heroes.ById(i))))),
        Atlas.Of("StoryDialogUI").Each("head{0}", 0, 12, i => Sprite.Round(240, 240, c => c.At(0, 4, 2.3f, () => Heroes.Bust(c, Heroes.ById(i))))),
        Atlas.Of("Comics").Each("opening_{0}", 1, Comics.Opening.Length, i => Sprite.Boxed(306, 324, Comics.Opening[i - 1]))
            .Add("plane", Sprite.Round(280, 280, c => Items.Draw(c, "plane", 0, 0, 264)) with { Scale = 1.5f }),
        Atlas.Of("Vip").Each("VIP_{0}", 0, 9, i => Lettering.Word(Text(i), 40, Amber, 1))
            .Each("Word{0}", 1, 1, _ => Lettering.Word("VIP", 40, Amber, 1)),
        Atlas.Of("MiscIcon").Each("{0}", 1, 24, (i, about) => Emblems.ById(i, about, 3)),
        Simple(Atlas.Of("Simple100")), Simple(new("Simple100/Simple100Atlas")),
        RoleInfo(),
        Atlas.Of("AdvertisingUI").Each("Icon{0}", 1, 6, i => Emblems.ById(i, family: 6)),
    ];

    static string Text(int n) => n.ToString(CultureInfo.InvariantCulture);

    /// <summary>A feature's sign; its name says which, as far as it is known.</summary>
    static Sprite Entry(int id, string about) => Sprite.Icon(c => Items.Draw(c, Meaning.Symbol(about, id), 0, 0, 94));

    /// <summary>A sign for a name that only content knows.</summary>
    public static Sprite Named(Wish wish)
    {
        int id = 0;
        foreach (var letter in wish.Parts[0]) id = (id * 31 + letter) % 9973;
        return Emblems.ById(id, wish.About);
    }

    /// <summary>
    /// Whole pages: "page" behind full pages, "login", the title, and what the opening happens on. The last ones are as high as the highest
    /// screens.
    /// </summary>
    static Atlas Background()
    {
        var a = Atlas.Of("Background");
        a["page"] = Sprite.Boxed(720, 1280, Backgrounds.Page) with { Scale = 1 };
        a["login"] = Sprite.Boxed(720, 1600, Backgrounds.Login) with { Scale = 1.25f };
        a["harbour"] = Sprite.Boxed(720, 1600, Backgrounds.Harbour) with { Scale = 1.25f };
        a["logo"] = Sprite.Round(600, 380, Backgrounds.Logo);
        a["sea"] = Sprite.Boxed(720, 1600, c => Backgrounds.Sea(c, SKRect.Create(720, 1600), 3)) with { Scale = 1 };
        return a;
    }

    static Atlas Servers()
    {
        var a = Atlas.Of("SelectServerUI");
        foreach (var (name, tone) in new[] { ("normal", Leaf), ("hot", Coral), ("ban", Slate) })
            a["icon_state_" + name] = Sprite.Round(28, 28, c => c.Solid(Circle(0, 0, 10), tone, 2.4f));
        a["tag_new"] = Sprite.Round(56, 32, c => Lettering.Plate(c, "新", Coral, 44, 26));
        return a;
    }

    static Atlas Main()
    {
        var a = Atlas.Of("MainUINew");
        foreach (var (name, _) in Moneys)
        {
            a[$"Money_{name}Bottom"] = Sprite.Boxed(158, 44, c => Ui.Capsule(c, SKRect.Create(14, 5, 142, 34)));
            a[$"Money_{name}Add"] = Sprite.Round(36, 36, c => Ui.Plus(c, 0, -1, 15));
        }
        (string, string)[] tabs = [("city", "city"), ("hero", "hero"), ("sea", "ship"), ("dungeon", "gate"), ("alliance", "alliance")];
        foreach (var (name, symbol) in tabs) a["nav_" + name] = Sprite.Icon(c => Items.Draw(c, symbol, 0, 0, 96));
        a["level"] = Sprite.Round(48, 48, c => { c.Solid(Ngon(0, 0, 21, 6, 4), Amber.Dark(.05f), 3); });
        a["power"] = Sprite.Round(44, 44, c => Items.Draw(c, "power", 0, 0, 44));
        a["player"] = Sprite.Boxed(60, 80, c => Ui.Glass(c, SKRect.Create(1, 1, 58, 78), 16)).Stretch(20);
        a["income"] = Sprite.Boxed(40, 32, c => c.Fill(Box(0, 0, 40, 32, 16), Leaf.Dark(.45f).Alpha(.8f))).Stretch(17, 14, 17, 14);
        return a;
    }

    static Atlas Main2() => Atlas.Of("MainUINew2")
        .Each("btn_Hotsale{0}", 1, 8, i => Sprite.Icon(c =>
        {
            Ui.Plate(c, 0, -2, 88, Emblems.Tone(i).Light(.6f));
            Items.Draw(c, new[] { "gift", "gold_ticket", "treasure", "bag_coins", "card", "crown", "egg", "gem" }[(i + 7) % 8], 0, -4, 66);
        }))
        .Each("level_{0}", 1, 20, i => Sprite.Icon(c => Insignia.Draw(c, i)));

    /// <summary>The building list's tabs and signs.</summary>
    static Atlas BuildMenu()
    {
        var a = Atlas.Of("BuildMenu");
        (string, string)[] tabs =
        [
            ("business", "shop"), ("factory", "gear"), ("decoration", "flower"), ("scenery", "island"), ("landmark", "city"), ("road", "road"),
            ("all", "build"),
        ];
        foreach (var (name, symbol) in tabs) a["tab_" + name] = Sprite.Icon(c => Items.Draw(c, symbol, 0, 0, 92));
        a["view"] = Sprite.Boxed(200, 142, c =>
        {
            using var view = Box(1, 1, 198, 140, 13);
            c.Fill(view, Glow(100, 50, 130, Rgb(0xE8F9FF), Rgb(0xA8DFF3)));
            c.Inside(view, () => c.Fill(Oval(100, 148, 130, 50), Grass));
        }).Stretch(20);
        a["size"] = Sprite.Boxed(48, 26, c => c.Solid(Box(1.5f, 1.5f, 45, 23, 9), Sky, 2)).Stretch(14, 12, 14, 12);
        // The ground of a building's level on the map, by the building's type.
        var tones = new[] { Amber, Sky, Leaf, Leaf, Violet };
        return a.Each("level_{0}", 1, tones.Length, type => Sprite.Boxed(32, 32, c => c.Solid(Circle(16, 16, 14), tones[type - 1], 2)));
    }

    static Atlas Simple(Atlas a)
    {
        a["just_white"] = Sprite.Boxed(100, 100, c => c.Clear(White)) with { Scale = 1 };
        a["just_black"] = Sprite.Boxed(100, 100, c => c.Clear(SKColors.Black)) with { Scale = 1 };
        return a;
    }

    /// <summary>Signs of a player's figures.</summary>
    static Atlas RoleInfo()
    {
        var a = Atlas.Of("RoleInfoNew2UI").Family("(.+)", Named);
        (string, string)[] signs = [("power", "power"), ("hp", "heart"), ("attack", "fist"), ("income", "coins"), ("fame", "crown"),
            ("heroes", "friends"), ("camp", "alliance")];
        foreach (var (name, symbol) in signs) a["icon_" + name] = Sprite.Icon(c => Items.Draw(c, symbol, 0, 0, 94));
        return a;
    }
}
