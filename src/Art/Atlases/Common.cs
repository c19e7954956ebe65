namespace Yunfan.Art;

/// <summary>The widgets of every page, and the small signs that stand beside names and numbers.</summary>
static class CommonAtlas
{
    public static readonly (string Name, SKColor Color)[] Tones =
        [("amber", Amber), ("leaf", Leaf), ("sky", Sky), ("violet", Violet), ("coral", Coral), ("slate", Slate)];

    /// <summary>What stands for each currency, by the number of its type.</summary>
    static readonly string[] Currencies =
    [
        "gem", "coin", "starfish", "gold_ticket", "skull", "card", "heart", "chart", "medal", "fist", "hammer", "bag_coins", "candy", "bolt", "flag",
        "trophy", "dice", "alliance", "drum", "crown", "clock", "friends", "ingot", "egg", "crate", "book", "gate", "scroll", "island", "orb",
        "badge", "star", "sapling",
    ];

    /// <summary>Plate, colour and sign of the alliances' crests; later ones are made from these.</summary>
    static readonly string[] Crests = ["feather", "anchor", "lantern", "moon", "sun", "bolt", "crown", "flame", "paw", "helm"];

    public static Atlas Make()
    {
        var a = Atlas.Of("Common");
        Plain(a);
        Surfaces(a);
        Buttons(a);
        Titles(a);
        Bars(a);
        Small(a);
        Items(a);
        People(a);
        return a;
    }

    /// <summary>White shapes that take any colour.</summary>
    static void Plain(Atlas a)
    {
        a["white"] = Sprite.Boxed(8, 8, c => c.Clear(White));
        a["circle"] = Sprite.Round(64, 64, c => c.Fill(Circle(0, 0, 32), White));
        a["ring"] = Sprite.Round(64, 64, c => c.Line(Circle(0, 0, 29), White, 5));
        foreach (var r in new[] { 8, 16, 24 })
        {
            float size = r * 2 + 8;
            a["round_" + r] = Sprite.Boxed(size, size, c => c.Fill(Box(0, 0, size, size, r), White)).Stretch(r);
            a["outline_" + r] = Sprite.Boxed(size, size, c => c.Line(Box(1.5f, 1.5f, size - 3, size - 3, r - 1.5f), White, 3)).Stretch(r);
        }
        a["glow"] = Sprite.Round(128, 128, c =>
            c.Fill(Circle(0, 0, 64), Glow(0, 0, 64, White, White.Alpha(.45f), White.Alpha(.12f), White.Alpha(0))));
        a["fade_up"] = Sprite.Boxed(8, 64, c => c.Fill(Box(0, 0, 8, 64), Across(0, 0, 0, 64, White.Alpha(0), White)));
        a["fade_left"] = Sprite.Boxed(128, 8, c =>
            c.Fill(Box(0, 0, 128, 8), Across(0, 0, 128, 0, White.Alpha(.8f), White.Alpha(.5f), White.Alpha(0))));
        // Thick enough to hide the corners of a picture that lies 6 inside it.
        a["frame"] = Sprite.Boxed(56, 56, c =>
        {
            c.Line(Box(5, 5, 46, 46, 15), Cream, 4.5f);
            c.Line(Box(1.75f, 1.75f, 52.5f, 52.5f, 18.25f), Navy, 3.5f);
        }).Stretch(22);
        a["fade_sides"] = Sprite.Boxed(128, 8, c => c.Fill(Box(0, 0, 128, 8), Across(0, 0, 128, 0, White.Alpha(0), White, White, White.Alpha(0))));
        a["shadow"] = Sprite.Boxed(96, 96, c => c.Blur(Box(16, 16, 64, 64, 24), White, 7)).Stretch(44);
        a["rays"] = Sprite.Round(400, 400, c => Fx.Rays(c, 0, 0, 198, White, 14)) with { Scale = 1 };
        a["spark"] = Sprite.Round(64, 64, c => Fx.Spark(c, 0, 0, 28));
    }

    static void Surfaces(Atlas a)
    {
        a["panel"] = Sprite.Boxed(88, 88, c => Ui.Panel(c, SKRect.Create(2, 2, 84, 84), 24, false)).Stretch(32);
        a["well"] = Sprite.Boxed(56, 56, c => Ui.Well(c, SKRect.Create(1, 1, 54, 54))).Stretch(20);
        a["well_white"] = Sprite.Boxed(56, 56, c => Ui.Field(c, SKRect.Create(1.5f, 1.5f, 53, 53))).Stretch(20);
        a["card"] = Sprite.Boxed(56, 60, c => Ui.Card(c, SKRect.Create(1, 1, 54, 54))).Stretch(20, 20, 20, 24);
        a["card_gold"] = Sprite.Boxed(56, 60, c =>
        {
            Ui.Card(c, SKRect.Create(2, 2, 52, 52), 16, Rgb(0xFFF3C9));
            c.Line(Box(2, 2, 52, 52, 16), Amber, 3.5f);
        }).Stretch(20, 20, 20, 24);
        a["plate"] = Sprite.Boxed(56, 56, c => Ui.Glass(c, SKRect.Create(1, 1, 54, 54), 16)).Stretch(20);
        a["plate_gold"] = Sprite.Boxed(56, 56, c =>
        {
            Ui.Glass(c, SKRect.Create(2, 2, 52, 52), 18);
            c.Line(Box(2, 2, 52, 52, 18), Gold.Dark(.1f), 3);
        }).Stretch(22);
        a["bubble"] = Sprite.Boxed(72, 74, c =>
        {
            using var p = Box(3, 3, 66, 54, 18).Plus(Poly(2, 20, 52, 40, 52, 24, 70));
            c.Fill(p.Moved(0, 3), NavyDeep.Alpha(.28f));
            c.Fill(p, White);
            c.Line(p, Rgb(0xC79A62), 3);
        }).Stretch(44, 24, 24, 34);
        a["bubble_pin"] = Sprite.Standing(64, 84, 32, 78, c => Ui.Pin(c, 0, 0, 52));
    }

    static void Buttons(Atlas a)
    {
        foreach (var (name, tone) in Tones)
        {
            var state = name == "slate" ? State.Disabled : State.Normal;
            a["btn_" + name] = Sprite.Boxed(96, 76, c => Ui.Button(c, SKRect.Create(2, 2, 92, 68), tone, state)).Stretch(30, 32, 30, 36);
            a["btn_small_" + name] = Sprite.Boxed(72, 58, c => Ui.Button(c, SKRect.Create(2, 2, 68, 50), tone, state)).Stretch(24, 22, 24, 28);
        }
        // Pages that change a button's face ask for these
        foreach (var (name, tone) in new[] { ("Btn_Blue2_106x77", Sky), ("Btn_Green_106x77", Leaf), ("Btn_Yellow_106x77", Amber) })
            a[name] = Sprite.Boxed(106, 77, c => Ui.Button(c, SKRect.Create(2, 2, 102, 69), tone)).Stretch(30, 32, 30, 36);
        foreach (var (name, tone) in new[] { ("Btn_Green_106x94", Leaf), ("Btn_Yellow_106x94", Amber) })
            a[name] = Sprite.Boxed(106, 94, c => Ui.Button(c, SKRect.Create(2, 2, 102, 86), tone)).Stretch(34, 38, 34, 44);

        (string, Action<SKCanvas, float, float>)[] knobs =
        [
            ("back", Ui.Back), ("close", Ui.Close), ("next", (c, x, y) => Ui.Next(c, x, y)), ("prev", (c, x, y) => Ui.Next(c, x, y, true)),
            ("plus", (c, x, y) => Ui.Plus(c, x, y, 24)), ("minus", (c, x, y) => Ui.Minus(c, x, y, 24)), ("help", Ui.Help), ("blank", Ui.Blank),
        ];
        foreach (var (name, paint) in knobs) a["knob_" + name] = Sprite.Round(60, 64, c => paint(c, 0, -2));
        foreach (var (name, turn) in new[] { ("up", 0), ("right", 90), ("down", 180), ("left", 270) })
            a["arrow_" + name] = Sprite.Round(36, 36, c => c.At(0, 0, 1, () =>
            {
                c.Line(Svg("M-10 6 L0 -6 L10 6"), NavyDeep, 11);
                c.Line(Svg("M-10 6 L0 -6 L10 6"), White, 6);
            }, turn));
        a["becomes"] = Sprite.Round(36, 36, c => c.Solid(Poly(2, -15, -5, 0, -5, 0, -14, 16, 0, 0, 14, 0, 5, -15, 5), Leaf, 2.4f));
    }

    static void Titles(Atlas a)
    {
        foreach (var (name, tone) in Tones)
            a["ribbon_" + name] = Sprite.Boxed(240, 76, c => Ui.Ribbon(c, 120, 36, 172, tone)).Stretch(70, 0, 70, 0);
        a["tab_on"] = Sprite.Boxed(72, 64, c => Ui.Tab(c, SKRect.Create(2, 2, 68, 64), true)).Stretch(24, 24, 24, 8);
        a["tab_off"] = Sprite.Boxed(72, 54, c => Ui.Tab(c, SKRect.Create(2, 2, 68, 54), false)).Stretch(24, 24, 24, 8);
        a["header"] = Sprite.Boxed(720, 112, Ui.Bar) with { Scale = 1.5f, Bleeds = true };
        a["nav"] = Sprite.Boxed(32, 112, c => Ui.Foot(c, 32)).Stretch(8, 0, 8, 0);
        a["nav_on"] = Sprite.Boxed(144, 136, c => Ui.FootTab(c, SKRect.Create(2, 2, 140, 136)));
        a["line"] = Sprite.Boxed(200, 12, c =>
        {
            c.Fill(Box(0, 5, 200, 2, 1), Across(0, 0, 200, 0, PaperLine.Alpha(0), PaperLine, PaperLine, PaperLine.Alpha(0)));
            c.Fill(Ngon(100, 6, 6, 4, 1), Rgb(0xD9B06C));
        }).Stretch(60, 0, 60, 0);
    }

    static void Bars(Atlas a)
    {
        a["bar"] = Sprite.Boxed(48, 26, c => Ui.Track(c, SKRect.Create(1, 1, 46, 24))).Stretch(14, 12, 14, 12);
        foreach (var (name, tone) in Tones)
            a["bar_" + name] = Sprite.Boxed(40, 20, c => Ui.Filling(c, SKRect.Create(0, 0, 40, 20), tone)).Stretch(12, 9, 12, 9);
    }

    static void Small(Atlas a)
    {
        a["point"] = Sprite.Round(24, 24, c => Ui.Badge(c, 20));
        a["badge"] = Sprite.Round(36, 32, c => Ui.Badge(c, 28)).Stretch(15, 14, 15, 14);
        a["pill"] = Sprite.Boxed(48, 36, c => Ui.Capsule(c, SKRect.Create(1, 1, 46, 34))).Stretch(18, 16, 18, 16);
        a["toast"] = Sprite.Boxed(200, 52, c => Ui.Notice(c, SKRect.Create(0, 0, 200, 52))).Stretch(60, 0, 60, 0);
        a["star_on"] = Sprite.Round(52, 52, c => Ui.RankStar(c, true));
        a["star_off"] = Sprite.Round(52, 52, c => Ui.RankStar(c, false));
        // A hero's stars change their colour every five levels.
        a["star_red"] = Sprite.Round(52, 52, c => c.Solid(Star(0, 1, 21.8f, round: 3.4f), Coral, 3.4f));
        a["star_crown"] = Sprite.Round(52, 52, c => Art.Items.Draw(c, "crown", 0, 0, 52));
        a["check_on"] = Sprite.Round(40, 40, c => Ui.Check(c, 0, 0, true));
        a["check_off"] = Sprite.Round(40, 40, c => Ui.Check(c, 0, 0, false));
        a["switch_on"] = Sprite.Round(80, 40, c => Ui.Switch(c, -38, 0, true));
        a["switch_off"] = Sprite.Round(80, 40, c => Ui.Switch(c, -38, 0, false));
        a["entry"] = Sprite.Round(84, 88, c => Ui.Plate(c, 0, -2, 76));
        a["entry_gold"] = Sprite.Round(104, 108, c => Ui.Plate(c, 0, -2, 96, Rgb(0xFFD778)));
        a["tag_new"] = Sprite.Round(64, 34, c => Lettering.Plate(c, "新", Coral, 44, 28));
        a["box_1"] = Sprite.Icon(c => Art.Items.Draw(c, "chest", 0, 0, 92));
        a["box_2"] = Sprite.Icon(c => Art.Items.Draw(c, "chest_open", 0, 0, 92));
    }

    static void Items(Atlas a)
    {
        a.Each("Ico_Frame_{0}", 0, 6, i => Sprite.Boxed(100, 104, c => Ui.Frame(c, SKRect.Create(1.5f, 1.5f, 97, 97), i)));
        a.Each("Ico_Frame_{0}_n", 0, 6, i => Sprite.Boxed(100, 100, c => Ui.Field(c, i)));
        for (int i = 0; i < Currencies.Length; i++)
        {
            var symbol = Currencies[i];
            a["currency" + (7000 + i)] = Sprite.Icon(c => Art.Items.Draw(c, symbol, 0, 0, 96));
        }
        a.Family("icon_([a-z_]+)", w => Art.Items.Knows(w.Parts[0]) ? Sprite.Icon(c => Art.Items.Draw(c, w.Parts[0], 0, 0, 96)) : null);
        a["icon_coin.3fb6d8"] = Sprite.Icon(c => Art.Items.Draw(c, "coin", 0, 0, 96, Rgb(0x3FB6D8)));
        foreach (var kind in Art.Items.Signs) a.Want("icon_" + kind.Key);
    }

    static void People(Atlas a)
    {
        a.Each("PersonType{0}", 1, 5, i => Sprite.Round(48, 48, c => Ui.Element(c, 0, 0, 42, i)));
        a.Each("PersonTypeBg{0}", 1, 5, i => Sprite.Round(60, 60, c =>
        {
            c.Fill(Circle(0, 0, 29), Elements[i].Dark(.5f));
            c.Fill(Circle(0, 0, 26), Down(SKRect.Create(-26, -26, 52, 52), Elements[i].Light(.5f), Elements[i]));
        }));
        a.Each("icon_camp_{0}", 1, 8, i => Sprite.Icon(c => Crest(c, i)));
        a.Each("icon_campBig_{0}", 1, 8, i => Sprite.Round(200, 200, c => c.At(0, 0, 2, () => Crest(c, i))));
        a.Each("camp_R{0}", 1, 6, i => Sprite.Icon(c => Insignia.Draw(c, i * 3 - 2, Plate.Hexagon)));
    }

    static void Crest(SKCanvas c, int id)
    {
        int i = Math.Max(0, id - 1);
        Emblems.Draw(c, i % 2 == 0 ? Plate.Shield : Plate.Hexagon, Emblems.Tone(i * 3 + 1), Crests[i % Crests.Length], 58);
    }
}
