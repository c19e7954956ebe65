namespace Yunfan.Art;

/// <summary>The dice board: its ground, its pieces, its cards and its cities.</summary>
static class DiceAtlases
{
    public static IEnumerable<Atlas> All() =>
    [
        Board(),
        Backlog(),
        Atlas.Of("RichMan_Boss").Each("person_bg_{0}", 1, 5, i =>
            Sprite.Boxed(158, 200, c => Ui.CardBack(c, SKRect.Create(1.5f, 1.5f, 155, 197), i)))
            .Each("person_mask_{0}", 1, 5, i => Sprite.Boxed(158, 200, c => Ui.CardFront(c, SKRect.Create(1.5f, 1.5f, 155, 197), i))),
        Atlas.Of("RichMan_Box").Each("CardB_{0}", 1, 6, i => Sprite.Boxed(180, 250, c => CardBack(c, Ranks[i])))
            .Each("CardF_{0}", 1, 6, i => Sprite.Boxed(180, 250, c => Ui.CardBack(c, SKRect.Create(2, 2, 176, 246), i)))
            .Each("{0}", 1, 2, i => Sprite.Icon(c => Items.Draw(c, i == 1 ? "chest" : "chest_open", 0, 0, 96)) with { Scale = 5 }),
        DiceCards(),
        new Atlas("RichMan_City/RichMan_CityAtlas").Family("(.+)", w => Town(w.Parts[0])),
    ];

    /// <summary>Ground and squares are white: each city and each kind of square gives them its colour.</summary>
    static Atlas Board()
    {
        var a = Atlas.Of("Dice").Each("face_{0}", 1, 6, number => Sprite.Round(64, 64, c => DicePieces.Face(c, number)));
        a["land"] = Sprite.Round(400, 560, DicePieces.Land);
        a["square"] = Sprite.Round(100, 100, DicePieces.Square);
        a["rich_god"] = Sprite.Standing(200, 240, 100, 200, DicePieces.RichGod) with { Scale = 3 };
        a["poor_god"] = Sprite.Standing(200, 240, 100, 200, DicePieces.PoorGod) with { Scale = 3 };
        a["cage"] = Sprite.Standing(180, 250, 90, 220, DicePieces.Cage);
        a["quay"] = Scenes.Card(588, 210, (int)Scenery.Beach);
        a["street"] = Scenes.Card(588, 370, (int)Scenery.Dusk, (c, x, y) =>
        {
            c.At(x - 210, y, 1.1f, () => Buildings.Draw(c, 307));
            c.At(x + 210, y, 1.1f, () => Buildings.Draw(c, 113));
        });
        return a;
    }

    static Atlas Backlog()
    {
        var a = Atlas.Of("RichMan").Family("(.+)", HudAtlases.Named);
        (string, string)[] icons =
            [("icon_orderForm", "contract"), ("icon_discount", "gold_ticket"), ("icon_dispatch", "hero"), ("icon_searsay", "chart")];
        foreach (var (name, symbol) in icons) a[name] = Sprite.Icon(c => Items.Draw(c, symbol, 0, 0, 94));
        return a;
    }

    static void CardBack(SKCanvas c, SKColor tone)
    {
        c.Solid(Box(2, 2, 176, 246, 18), tone, 4);
        c.Line(Box(14, 14, 152, 222, 12), Gold.Light(.3f), 3);
        c.Fill(Ngon(90, 125, 58, 4, 8), tone.Dark(.25f));
        Items.Draw(c, "dice", 90, 125, 72);
    }

    /// <summary>Luck and mishap, with what each card shows.</summary>
    static Atlas DiceCards()
    {
        var a = Atlas.Of("RichMan_Card").Family("(.+)", w => Mishap(w));
        a["back"] = Sprite.Boxed(180, 250, c => CardBack(c, Palette.Sky)) with { Scale = 3 };
        foreach (var (kind, tone, symbol) in new[] { ("luck", Amber, "star"), ("bad", Violet, "storm") })
        {
            a["card_bg_" + kind] = Sprite.Boxed(260, 360, c => Ui.CardBack(c, SKRect.Create(2, 2, 256, 356), kind == "luck" ? 4 : 3));
            a["card_iconBg_" + kind] = Sprite.Round(72, 72, c => c.Solid(Circle(0, 0, 32), tone, 3));
            a["card_icon_" + kind] = Sprite.Round(60, 60, c => Items.Draw(c, symbol, 0, 0, 56));
            a["card_flag_" + kind] = Sprite.Boxed(240, 76, c => Ui.Ribbon(c, 120, 36, 172, tone)).Stretch(70, 0, 70, 0);
            a["card_descBg_" + kind] = Sprite.Boxed(120, 60, c => c.Fill(Box(0, 0, 120, 60, 14), tone.Light(.75f))).Stretch(20);
            a["card_eff_" + kind] = Sprite.Round(400, 400, c => Fx.Rays(c, 0, 0, 195, tone, 14)) with { Scale = 1 };
        }
        foreach (var (name, symbol) in new[] { ("img_1_6", "bag_coins"), ("img_1_5", "ticket"), ("img_1_0", "gift") })
            a[name] = Sprite.Round(160, 160, c => Items.Draw(c, symbol, 0, 0, 150));
        return a;
    }

    static Sprite Mishap(Wish w) => Items.Knows(w.Parts[0]) ? Sprite.Round(160, 160, c => Items.Draw(c, w.Parts[0], 0, 0, 150)) : HudAtlases.Named(w);

    /// <summary>A city's card: its landmark between two of its houses.</summary>
    static Sprite Town(string name)
    {
        var (scenery, landmark, house) = name switch
        {
            "orange" => (Scenery.Beach, 301, 102),
            "windmill" => (Scenery.Forest, 302, 101),
            "glass" => (Scenery.Beach, 305, 103),
            "lantern" => (Scenery.Dusk, 114, 104),
            "cloud" => (Scenery.Beach, 306, 113),
            "snow" => (Scenery.Snow, 108, 101),
            "whale" => (Scenery.Volcano, 309, 105),
            _ => (Scenery.Dusk, 115, 307),
        };
        return Scenes.Card(400, 480, (int)scenery, radius: 26, stage: (c, x, y) =>
        {
            foreach (int side in new[] { -128, 128 }) c.At(x + side, y - 20, 1, () => Buildings.Draw(c, house, side < 0 ? 1 : 2));
            c.At(x, y + 40, 3.4f / Max(Buildings.ById(landmark).Size, 2), () => Buildings.Draw(c, landmark));
        });
    }
}
