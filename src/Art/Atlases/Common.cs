namespace Yunfan.Art;

/// <summary>The widgets of every page, and the small signs that stand beside numbers.</summary>
static class CommonAtlas
{
    public static readonly (string Name, SKColor Color)[] Tones =
        [("amber", Amber), ("leaf", Leaf), ("sky", Sky), ("violet", Violet), ("coral", Coral), ("slate", Slate)];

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
        return a;
    }

    /// <summary>White shapes that take any colour.</summary>
    static void Plain(Atlas a)
    {
        a["white"] = Sprite.Boxed(8, 8, c => c.Clear(White));
        a["circle"] = Sprite.Round(64, 64, c => c.Fill(Circle(0, 0, 32), White));
        a["ring"] = Sprite.Round(64, 64, c => c.Line(Circle(0, 0, 29), White, 5));
        a.Each("round_{0}", [8, 16, 24], r => Sprite.Boxed(r * 2 + 8, r * 2 + 8, c => c.Fill(Box(0, 0, r * 2 + 8, r * 2 + 8, r), White)).Stretch(r));
        a.Each("outline_{0}", [8, 16, 24], r => Sprite.Boxed(r * 2 + 8, r * 2 + 8,
            c => c.Line(Box(1.5f, 1.5f, r * 2 + 5, r * 2 + 5, r - 1.5f), White, 3)).Stretch(r));
        a["glow"] = Sprite.Round(128, 128, c => c.Fill(Circle(0, 0, 64), Glow(0, 0, 64, White, White.Alpha(.45f), White.Alpha(.12f), White.Alpha(0))));
        a["fade_up"] = Sprite.Boxed(8, 64, c => c.Fill(Box(0, 0, 8, 64), Across(0, 0, 0, 64, White.Alpha(0), White)));
        a["fade_sides"] = Sprite.Boxed(128, 8, c => c.Fill(Box(0, 0, 128, 8), Across(0, 0, 128, 0, White.Alpha(0), White, White, White.Alpha(0))));
        a["shadow"] = Sprite.Boxed(96, 96, c => c.Blur(Box(16, 16, 64, 64, 24), White, 7)).Stretch(44);
        a["rays"] = Sprite.Round(400, 400, c => Fx.Rays(c, 0, 0, 198, White, 14)) with { Scale = 1 };
        a["dash"] = Sprite.Boxed(24, 4, c => c.Fill(Box(2, 0, 14, 4, 2), White));
    }

    static void Surfaces(Atlas a)
    {
        a["panel"] = Sprite.Boxed(88, 88, c => Ui.Panel(c, SKRect.Create(2, 2, 84, 84), 24, false)).Stretch(32);
        a["well"] = Sprite.Boxed(56, 56, c => Ui.Well(c, SKRect.Create(1, 1, 54, 54))).Stretch(20);
        a["well_white"] = Sprite.Boxed(56, 56, c => Ui.Field(c, SKRect.Create(1.5f, 1.5f, 53, 53), "")).Stretch(20);
        a["card"] = Sprite.Boxed(56, 60, c => Ui.Card(c, SKRect.Create(1, 1, 54, 54))).Stretch(20, 20, 20, 24);
        a["card_gold"] = Sprite.Boxed(56, 60, c =>
        {
            Ui.Card(c, SKRect.Create(2, 2, 52, 52), 16, Rgb(0xFFF3C9));
            c.Line(Box(2, 2, 52, 52, 16), Amber, 3.5f);
        }).Stretch(20, 20, 20, 24);
        a["plate"] = Sprite.Boxed(56, 56, c => Plate(c, SKRect.Create(1, 1, 54, 54), 16)).Stretch(20);
        a["bubble"] = Sprite.Boxed(72, 74, c =>
        {
            using var p = Box(3, 3, 66, 54, 18).Plus(Poly(2, 20, 52, 40, 52, 24, 70));
            c.Fill(p.Moved(0, 3), NavyDeep.Alpha(.28f));
            c.Fill(p, White);
            c.Line(p, Rgb(0xC79A62), 3);
        }).Stretch(44, 24, 24, 34);
    }

    /// <summary>A dark translucent ground for text that stands on pictures.</summary>
    static void Plate(SKCanvas c, SKRect r, float radius)
    {
        using var p = Box(r, radius);
        c.Fill(p, NavyDeep.Alpha(.72f));
        c.Line(p, White.Alpha(.28f), 2);
    }

    static void Buttons(Atlas a)
    {
        foreach (var (name, tone) in Tones)
        {
            var state = name == "slate" ? State.Disabled : State.Normal;
            a["btn_" + name] = Sprite.Boxed(96, 76, c => Ui.Button(c, SKRect.Create(2, 2, 92, 68), "", tone, state)).Stretch(30, 32, 30, 36);
            a["btn_small_" + name] = Sprite.Boxed(72, 58, c => Ui.Button(c, SKRect.Create(2, 2, 68, 50), "", tone, state)).Stretch(24, 22, 24, 28);
        }
        (string, Action<SKCanvas, float, float>)[] knobs =
        [
            ("back", Ui.Back), ("close", Ui.Close), ("next", (c, x, y) => Ui.Next(c, x, y)), ("prev", (c, x, y) => Ui.Next(c, x, y, true)),
            ("plus", (c, x, y) => Ui.Plus(c, x, y, 24)), ("minus", (c, x, y) => Ui.Minus(c, x, y, 24)),
        ];
        foreach (var (name, paint) in knobs) a["knob_" + name] = Sprite.Round(60, 64, c => paint(c, 0, -2));
    }

    static void Titles(Atlas a)
    {
        foreach (var (name, tone) in Tones)
            a["ribbon_" + name] = Sprite.Boxed(240, 76, c => Ui.Ribbon(c, 120, 36, 172, "", tone)).Stretch(70, 0, 70, 0);
        a["tab_on"] = Sprite.Boxed(72, 64, c => Ui.Tab(c, SKRect.Create(2, 2, 68, 64), true)).Stretch(24, 24, 24, 8);
        a["tab_off"] = Sprite.Boxed(72, 54, c => Ui.Tab(c, SKRect.Create(2, 2, 68, 54), false)).Stretch(24, 24, 24, 8);
        a["header"] = Sprite.Boxed(720, 112, c => Ui.Bar(c)) with { Scale = 1.5f };
        a["nav"] = Sprite.Boxed(32, 112, c => Ui.Foot(c, 32)).Stretch(8, 0, 8, 0);
        a["nav_on"] = Sprite.Boxed(144, 136, c => Ui.FootTab(c, SKRect.Create(2, 2, 140, 136)));
    }

    static void Bars(Atlas a)
    {
        a["bar"] = Sprite.Boxed(48, 26, c => Ui.Track(c, SKRect.Create(1, 1, 46, 24))).Stretch(14, 12, 14, 12);
        foreach (var (name, tone) in Tones)
            a["bar_" + name] = Sprite.Boxed(40, 20, c => Ui.Filling(c, SKRect.Create(0, 0, 40, 20), tone)).Stretch(12, 9, 12, 9);
    }

    static void Small(Atlas a)
    {
        a["point"] = Sprite.Round(24, 24, c => Ui.Badge(c, 0, 0));
        a["badge"] = Sprite.Round(36, 32, c => Ui.Badge(c, 0, 0, 1, "")).Stretch(15, 14, 15, 14);
        a["pill"] = Sprite.Boxed(48, 36, c => Ui.Capsule(c, SKRect.Create(1, 1, 46, 34))).Stretch(18, 16, 18, 16);
        a["toast"] = Sprite.Boxed(200, 52, c => Ui.Notice(c, SKRect.Create(0, 0, 200, 52))).Stretch(60, 0, 60, 0);
        a["star_on"] = Sprite.Round(52, 52, c => Ui.Stars(c, 0, 1, 1, 1, 42));
        a["star_off"] = Sprite.Round(52, 52, c => Ui.Stars(c, 0, 1, 0, 1, 42));
        a["check_on"] = Sprite.Round(40, 40, c => Ui.Check(c, 0, 0, true));
        a["check_off"] = Sprite.Round(40, 40, c => Ui.Check(c, 0, 0, false));
        a["switch_on"] = Sprite.Round(80, 40, c => Ui.Switch(c, -38, 0, true));
        a["switch_off"] = Sprite.Round(80, 40, c => Ui.Switch(c, -38, 0, false));
        a["entry"] = Sprite.Round(84, 88, c => Ui.Plate(c, 0, -2, 76));
        a["entry_gold"] = Sprite.Round(104, 108, c => Ui.Plate(c, 0, -2, 96, Rgb(0xFFD778)));
        a.Each("element_{0}", Enumerable.Range(1, 5), i => Sprite.Round(44, 44, c => Ui.Element(c, 0, 0, 38, i)));
    }

    static void Items(Atlas a)
    {
        a.Each("Ico_Frame_{0}", Enumerable.Range(0, 7), i => Sprite.Boxed(100, 104, c => Ui.Frame(c, SKRect.Create(1.5f, 1.5f, 97, 97), i)));
        a.Family(@"icon_(.+)", k => Art.Items.Knows(k[0]) ? Sprite.Icon(c => Art.Items.Draw(c, k[0], 0, 0, 96)) : null);
    }
}
