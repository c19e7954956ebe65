namespace Yunfan.Art;

/// <summary>The market: banners of draws and shops, the packs that are torn open, and the scenes of egg machine, crystal ball and prophet.</summary>
static class MarketAtlases
{
    /// <summary>The looks of the heroes who stand in these pictures.</summary>
    const int Featured = 29, Captain = 0, Merchant = 19, Singer = 18, Knight = 14, Seer = 23, Witch = 3, Smith = 2, Shadow = 17;

    public static IEnumerable<Atlas> All() =>
    [
        Pictures(),
        Atlas.Of("MarketUINew").Each("BG_Activity_person_{0}", 1, 4, HeroBanner).Each("BG_Activity_Scenery_{0}", 1, 4, DecorationBanner),
        new Atlas("ShopBg/ShopBg").Each("Bg_ShopBg_{0}", 1, 5, ShopBanner),
        Atlas.Of("Prophet").Each("Pedestal_Middle{0}", 0, 5, i => Sprite.Round(300, 120, c => MarketScenes.AltarTop(c, i))),
        .. Enumerable.Range(1, 3).Select(Pack),
    ];

    static Atlas Pictures()
    {
        var a = Atlas.Of("Market");
        a["stage"] = Page(c => MarketScenes.Night(c, Navy, stars: 60));
        a["observatory"] = Page(MarketScenes.Observatory);
        a["temple"] = Page(MarketScenes.Temple);
        a["fair"] = Page(MarketScenes.Fair);
        a["envelope"] = Sprite.Round(460, 460, c => Items.Draw(c, "letter", 0, 0, 440)) with { Scale = 1.5f };
        a["ten"] = Strip(Amber, c => Fan(c, 92, 78));
        a["strip_rose"] = Strip(Ranks[6], null);
        a["strip_leaf"] = Strip(Leaf.Dark(.1f), null);
        a["strip_violet"] = Strip(Violet, null);
        a["machine"] = Sprite.Round(520, 780, MarketScenes.EggMachine);
        a["machine_glass"] = Sprite.Round(420, 420, c => MarketScenes.Gloss(c, 200));
        a["machine_lid"] = Sprite.Round(240, 110, MarketScenes.EggMachineLid);
        a["machine_collar"] = Sprite.Round(316, 56, MarketScenes.EggMachineCollar);
        a["lever"] = Sprite.Round(110, 110, MarketScenes.Lever);
        a.Each("capsule_{0}", 1, 6, i => Sprite.Round(80, 80, c => MarketScenes.Capsule(c, Ranks[i])));
        a["ball"] = Sprite.Round(280, 280, MarketScenes.CrystalBall);
        a["ball_stand"] = Sprite.Round(280, 130, MarketScenes.BallStand);
        a["runes"] = Sprite.Round(560, 560, MarketScenes.RuneRing) with { Scale = 1.5f };
        a["altar"] = Sprite.Round(440, 240, MarketScenes.Altar);
        a["seer"] = Sprite.Standing(420, 520, 210, 500, c => c.At(0, 0, 2.1f, () => Heroes.Figure(c, Heroes.ById(Seer), new(ArmBack: -50))));
        a.Each("gem_{0}", 1, 5, i => Sprite.Icon(c => Gems.Draw(c, i)));
        return a;
    }

    /// <summary>As high as the highest screen; the middle 1280 are seen on all.</summary>
    static Sprite Page(Action<SKCanvas> paint) => Sprite.Round(720, 1600, paint) with { Scale = 1 };

    static void Ground(SKCanvas c, float w, float h, SKColor tone, SKPoint light, Action paint)
    {
        using var edge = Box(2, 2, w - 4, h - 4, 20);
        c.Inside(edge, () =>
        {
            c.Fill(edge, Across(0, 0, w * .4f, h, tone.Light(.3f), tone, tone.Dark(.3f)));
            Fx.Rays(c, light.X, light.Y, Max(w, h) * .7f, tone.Light(.8f).Alpha(.5f), 14, 7);
            paint();
        });
        c.Line(edge, tone.Ink(), 4);
        c.Line(Box(6, 6, w - 12, h - 12, 17), White.Alpha(.55f), 2);
    }

    static Sprite Strip(SKColor tone, Action<SKCanvas>? paint) =>
        Sprite.Boxed(692, 140, c => Ground(c, 692, 140, tone, new(86, 70), () => paint?.Invoke(c)));

    static void Fan(SKCanvas c, float x, float y)
    {
        foreach (var (turn, pack) in new[] { (-22, 2), (22, 3), (0, 1) }) c.At(x + turn * 1.5f, y - 8, .66f, () => WholePack(c, pack), turn);
    }

    /// <summary>A short screen shows only its middle 380.</summary>
    static Sprite HeroBanner(int round) => Scenes.Card(680, 540, round + 3, (c, _, _) =>
    {
        Fx.Rays(c, 480, 250, 380, Gold.Light(.6f).Alpha(.75f), 16, round * 5);
        Shade(c, 680, 540, Violet);
        c.At(322, 372, 1, () => Heroes.Figure(c, Heroes.ById(Singer), new(Head: 4)));
        c.At(602, 372, 1, () => Heroes.Figure(c, Heroes.ById(Witch), new(Head: -4)), flip: true);
        c.At(476, 378, 1.75f, () => Heroes.Figure(c, Heroes.ById(Featured), new(Head: -3, ArmFront: 100, ArmBack: -40)));
    }, radius: 0, scale: 1.25f);

    static Sprite DecorationBanner(int round) => Scenes.Card(692, 280, round - 1, (c, _, _) =>
    {
        Shade(c, 692, 280, Sky);
        c.At(570, 250, .95f, () => Buildings.Draw(c, round % 2 == 1 ? 306 : 309));
    }, radius: 0);

    static Sprite ShopBanner(int number) => Scenes.Card(692, 220, number + 5, (c, _, _) =>
    {
        (int Hero, SKColor Tone)[] keepers = [(Smith, Leaf), (Knight, Coral), (Captain, Sky), (Shadow, Violet), (Merchant, Amber)];
        var keeper = keepers[(number - 1) % keepers.Length];
        Shade(c, 692, 220, keeper.Tone);
        c.At(616, 226, 1.25f, () => Heroes.Figure(c, Heroes.ById(keeper.Hero), new(Head: -3, ArmBack: -30)));
    }, radius: 0);

    /// <summary>Tones the left side and the foot, where words and buttons stand.</summary>
    static void Shade(SKCanvas c, float w, float h, SKColor tone)
    {
        c.Fill(Box(0, 0, w, h), Across(0, 0, w * .65f, 0, tone.Alpha(.8f), tone.Alpha(0)));
        c.Fill(Box(0, h - 110, w, 110), Across(0, h - 110, 0, h, tone.Dark(.3f).Alpha(0), tone.Dark(.3f).Alpha(.5f)));
    }

    // ---- Packs ----

    /// <summary>A pack of cards and its torn parts, small and large.</summary>
    static Atlas Pack(int id)
    {
        var a = Atlas.Of("MarketUIDrawCard_" + id);
        foreach (var (size, scale) in new[] { ("small", 1.5f), ("big", 3.6f) })
        {
            Sprite Part(float edge) =>
                Sprite.Round(120 * scale, 160 * scale, c => c.At(0, 0, scale, () => c.Inside(Torn(edge), () => WholePack(c, id))));
            a[size + "Bag_full"] = Sprite.Round(120 * scale, 160 * scale, c => c.At(0, 0, scale, () => WholePack(c, id)));
            a[size + "Bag_split_body"] = Part(80);
            a[size + "Bag_split_side1"] = Part(-80);
        }
        return a;
    }

    const float TearHeight = -52;

    /// <summary>All between the ragged line of the tear and this edge of the picture.</summary>
    static SKPath Torn(float edge)
    {
        var teeth = Enumerable.Range(0, 21).SelectMany(i => new[] { -60 + i * 6f, TearHeight + (i % 2 == 0 ? -1.5f : 1.5f) });
        return Poly(0, [.. teeth, 60, edge, -60, edge]);
    }

    static void WholePack(SKCanvas c, int id)
    {
        var (tone, sign) = id switch { 1 => (Violet, "anchor"), 2 => (Leaf, "flower"), _ => (Coral, "crown") };
        using var foil = Box(-52, -74, 104, 148, 5);
        c.Solid(foil, tone, 0);
        c.Inside(foil, () =>
        {
            Fx.Rays(c, 0, 4, 84, tone.Light(.8f).Alpha(.55f), 16);
            c.Fill(Poly(0, -52, 22, 20, -74, 38, -74, -52, 46), White.Alpha(.14f));
            foreach (float top in new[] { -74f, 62 })
            {
                c.Fill(Box(-52, top, 104, 12), Across(0, top, 0, top + 12, Gold.Light(.4f), Gold.Dark(.12f)));
                for (float x = -49; x < 52; x += 4.5f) c.Line(x, top + 1, x, top + 11, Gold.Dark(.35f).Alpha(.55f), .9f);
            }
        });
        for (float x = -46; x < 46; x += 8) c.Line(x, TearHeight, x + 4, TearHeight, White.Alpha(.9f), 1.3f);
        c.Solid(Star(0, 4, 40, 12, .84f, 2), Gold, 1.6f);
        c.Solid(Circle(0, 4, 28), tone.Dark(.35f), 1.6f);
        Items.Draw(c, sign, 0, 4, 42, id == 1 ? Cream : null);
        foreach (var (x, y, r) in new[] { (-37f, -34f, 7f), (38, 46, 6), (36, -38, 4) }) Fx.Spark(c, x, y, r);
        c.Line(foil, tone.Ink(), 2.4f);
    }
}
