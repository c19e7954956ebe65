namespace Yunfan.Art;

/// <summary>The banners of the activities. Each has its own place, colour and host, who stands at the right among what it gives.</summary>
static class ActivityAtlas
{
    const int Captain = 0, Farmer = 1, Smith = 2, Witch = 3, Archer = 4, Egret = 5, Flame = 6, Scholar = 7, Cook = 8, Lark = 9, Baron = 11;
    const int Knight = 14, Princess = 15, Merchant = 19, Gunner = 22, Singer = 23, Snowball = 26, Sparkler = 27, General = 29;
    const float Width = 640, Height = 220;

    public static Atlas Make()
    {
        var a = Atlas.Of("ActivityBanner");
        a["signIn"] = Hosted(Scenery.Beach, Sky, Farmer, ["calendar", "sun", "gift"], height: 150);
        a["dayCharge"] = Hosted(Scenery.Dusk, Coral, Cook, ["cake", "gem", "bag_coins"]);
        a["chargeDays"] = Hosted(Scenery.Volcano, Coral, Flame, ["flame", "gift", "ticket"]);
        a["fund"] = Hosted(Scenery.Forest, Leaf, Baron, ["sapling", "gem", "treasure"]);
        a["islandPass"] = Hosted(Scenery.Beach, SeaDeep, Captain, ["island", "compass", "anchor"]);
        a["recruitPass"] = Hosted(Scenery.Forest, Amber, Archer, ["scroll", "horn", "flag"]);
        a["elitePass"] = Hosted(Scenery.Snow, Violet, Knight, ["shield", "medal", "sword"]);
        a["chargeTotal"] = Hosted(Scenery.Dusk, Violet, Princess, ["treasure", "crown", "gem"]);
        a["limited"] = Hosted(Scenery.Volcano, Amber, Gunner, ["hourglass", "gift", "barrel"]);
        a["oneYuan"] = Hosted(Scenery.Snow, Sky, Snowball, ["coin", "up", "gem"]);
        a["ranking"] = Hosted(Scenery.Beach, Amber, Lark, ["trophy", "medal", "flag"]);
        a["feast"] = Hosted(Scenery.Dusk, Coral, Sparkler, ["drum", "firework", "balloon"], width: 692, height: 300);
        a["points"] = Hosted(Scenery.Forest, Violet, Singer, ["medal", "balloon", "candy"], width: 692, height: 250);
        a["contestSea"] = Hosted(Scenery.Beach, SeaDeep, Egret, ["helm", "telescope", "flag"], height: 180);
        a["contestTeam"] = Hosted(Scenery.Volcano, Coral, General, ["shield", "sword", "fist"], height: 180);
        a["contestMoney"] = Hosted(Scenery.Dusk, Amber, Merchant, ["bag_coins", "coins", "chart"], height: 180);
        a["online"] = Hosted(Scenery.Forest, Leaf, Scholar, ["tea", "hourglass", "gift"], width: 580, height: 150);
        a["gold"] = Hosted(Scenery.Dusk, Violet, Witch, ["coins", "coin", "orb"], width: 580, height: 190);
        a["pass"] = Hosted(Scenery.Snow, Amber, Smith, ["chest_open", "key", "gem"], width: 560, height: 170);

        // Grounds on which a page puts a hero or an item itself.
        a["firstCharge"] = Stage(Scenery.Dusk, Coral, 600, 440);
        a["sevenDays"] = Stage(Scenery.Beach, Sky, 600, 290);
        a["dayFirst"] = Stage(Scenery.Forest, Leaf, 560, 260);
        a["boss"] = Scenes.Card(Width, 520, (int)Scenery.Volcano, (c, x, y) => Fx.Rays(c, x, y - 130, 360, Gold.Alpha(.4f), 16), scale: 1);
        foreach (var (index, (scenery, tone)) in new[] { (Scenery.Beach, Sky), (Scenery.Dusk, Violet), (Scenery.Volcano, Amber) }.Index())
            a[$"vip{index + 1}"] = Stage(scenery, tone, Width, 380);

        a["card1"] = Scenes.Banner(Width, 270, Sky, "calendar", scale: 1.5f);
        a["card2"] = Scenes.Banner(Width, 270, Amber, "crown", scale: 1.5f);
        a["island"] = Island();
        return a;
    }

    /// <summary>A place whose left side is darkened for words.</summary>
    static Sprite Stage(Scenery scenery, SKColor tone, float w, float h, Action<SKCanvas>? paint = null) =>
        Scenes.Card(w, h, (int)scenery, (c, _, _) =>
        {
            c.Fill(Box(0, 0, w, h), Across(w * .34f, 0, w * .78f, 0, tone.Dark(.35f), tone.Dark(.2f).Alpha(0)));
            Fx.Rays(c, w - 140, h * .5f, h * 1.1f, Gold.Light(.7f).Alpha(.55f), 14, 7);
            paint?.Invoke(c);
        });

    static Sprite Hosted(Scenery scenery, SKColor tone, int hero, string[] things, float width = Width, float height = Height) =>
        Stage(scenery, tone, width, height, c =>
        {
            float size = Min(height, 230), x = width - 128;
            Items.Draw(c, things[1], x - size * .42f, size * .28f, size * .27f);
            Items.Draw(c, things[2], x + 92, size * .3f, size * .22f);
            c.At(x, size * .97f, size / 176, () => Heroes.Figure(c, Heroes.ById(hero), new(Head: -3, ArmBack: -40)));
            Items.Draw(c, things[0], x - size * .44f, size * .75f, size * .38f);
            Fx.Sparks(c, x, size * .45f, size * .55f, 5, hero);
        });

    static Sprite Island() => Sprite.Boxed(Width, 360, c =>
    {
        using var edge = Box(1.5f, 1.5f, Width - 3, 357, 18);
        c.Inside(edge, () =>
        {
            c.Fill(edge, Across(0, 0, Width, 360, SeaDeep.Dark(.35f), SeaDeep, Sea));
            Fx.Rays(c, 490, 130, 300, Foam.Alpha(.35f), 14, 5);
            c.Fill(Oval(490, 206, 150, 44), Shallow.Alpha(.7f));
            c.Solid(Oval(490, 196, 124, 34), Sand, 3);
            c.At(580, 196, .9f, () => Nature.Palm(c, 2));
            foreach (var (x, y, size) in new[] { (490f, 124f, 140f), (420, 172, 70), (546, 180, 56) }) Items.Draw(c, "gem", x, y, size);
            Fx.Sparks(c, 490, 120, 110, 6, 3);
        });
        c.Line(edge, White.Alpha(.7f), 3);
    });
}
