/*
 * Lists the atlases for activities, shops, prize draws and dungeons, each a name with rules that
 * turn a picture's key into a sprite. All puts the list together and takes some sets from helpers
 * such as Offers, Welfare and Recharge. Numbered pictures are made over a range of numbers, while
 * a catch-all pattern takes the names that are not listed and, in Offers, derives a look from the
 * name itself. Heaps of diamonds in several atlases come from the one Pile.
 */
namespace Yunfan.Art;

/// <summary>Activities, shops, draws and challenges.</summary>
static class EventAtlases
{
    /// <summary>
    /// Both ends of a range count, so a table read by number must cover it: "herald_type{0}" runs
    /// from 1 to 5 and reads Themes[i - 1], which needs five signs, and Elements[i], which needs an
    /// index 5. Each call builds new atlases.
    /// </summary>
    public static IEnumerable<Atlas> All() =>
    [
        // Activities
        Welfare(),
        Atlas.Of("ActivityDiamondReturn").Each("Icon_{0}", 1, 8, i => Pile(2 * i - 1))
            .Each("Tag_{0}", 1, 8, i => Scenes.Banner(600, 170, Emblems.Tone(i + 1), "gem")),
        Atlas.Of("ActivityGiftList").Each("Bar_Level{0}", 1, 4, i => Scenes.Strip(624, 54, Emblems.Tone(i)))
            .Family("(.+)", HudAtlases.Named),
        new Atlas("ActivityGiftList2/GiftList2Atlas").Family("(.+)", w => Scenes.Banner(600, 320, Emblems.Tone(w.Parts[0].Sum(l => l)), w.Parts[0])),
        Offers(Atlas.Of("ActivityHyperMarket")), Offers(Atlas.Of("ActivityNew")),
        Atlas.Of("ActivityIntegral").Each("Num_{0}", 0, 9, i => Lettering.Word(Number(i), 60, Amber, 1)),
        Atlas.Of("ActivityMarket")
            .Each("MonthCard_Bg{0}", 1, 4, i => Scenes.Banner(640, 240, i % 2 == 0 ? Amber : Violet, i % 2 == 0 ? "crown" : "calendar"))
            .Each("MonthCard_Bar{0}", 1, 3, i => Sprite.Boxed(130, 44, c => c.Solid(Box(2, 2, 126, 36, 14), Emblems.Tone(i + 2), 3, .6f))
                .Stretch(20, 16, 20, 18)),
        Atlas.Of("ActivityMonthCard").Each("ico_Frame_{0}", 0, 6, i =>
            Sprite.Boxed(100, 104, c => Ui.Frame(c, SKRect.Create(1.5f, 1.5f, 97, 97), i))),
        Recharge(),
        Atlas.Of("ActivityVIP").Each("Diamond{0}", 1, 8, Pile)
            .Each("v{0}", 0, 15, i => Sprite.Round(110, 60, c => Lettering.Plate(c, "V" + i, Insignia.Metal(i + 1), 96, 46))),
        Atlas.Of("SevenDays"), // its page shows the reward's own icon for whatever is not here
        Atlas.Of("OnLineReward").Each("PointBG_{0}", 1, 5, i => Sprite.Round(110, 112, c => Ui.Plate(c, 0, -2, 98, Emblems.Tone(i).Light(.5f)))),
        Atlas.Of("CollectFragment").Each("1-{0}", 1, 9, TreasureChart.Piece),
        // Shops and draws
        Atlas.Of("MarketCommodity").Each("{0}", 1, 24, (i, about) => Emblems.ById(i, about, 5)).Family("(.+)", HudAtlases.Named),
        Atlas.Of("ExclusiveTenDrawCardUI").Each("egg_{0}", 1, 6, i => Sprite.Round(130, 130, c => Items.Draw(c, "egg", 0, 0, 124, Ranks[i]))),
        Atlas.Of("StockMarketNew").Each("ItemIcon_{0}", 1, 16, (i, about) => Emblems.ById(i, about, 7)),
        // Dungeons
        Atlas.Of("Stage").Each("{0}", 1, 10, i => Scenes.Card(640, 200, i, (c, x, y) => c.At(x + 180, y, .85f, () => Monsters.Draw(c, i + 7))))
            .Family("(.+)", HudAtlases.Named),
        Atlas.Of("BigStage").Each("{0}", 1, 10, i => Scenes.Card(680, 460, i, (c, x, y) => c.At(x, y, 1.6f, () => Monsters.Draw(c, i + 2))))
            .Family("(.+)", HudAtlases.Named),
        Atlas.Of("CityCollegeUI").Each("class_{0}", 1, 8, i =>
            Scenes.Card(300, 200, i + 1, (c, x, y) => c.At(x, y + 30, .9f, () => Buildings.Draw(c, Schools[(i + 7) % Schools.Length]))))
            .Family("(.+)", HudAtlases.Named),
        Atlas.Of("CityCollegeNew").Each("cityBg_{0}", 1, 8, Campus),
        Atlas.Of("KillsCity").Each("herald_type{0}", 1, 5, i => Sprite.Icon(c => Emblems.Draw(c, Plate.Shield, Elements[i], Themes[i - 1])))
            .Family("(.+)", HudAtlases.Named),
        Atlas.Of("RogerLike_Talent").Each("{0}", 1, 32, (i, about) => Sprite.Icon(c => Emblems.Skill(c, i + 11, about))),
        Atlas.Of("RogerLike_UI").Each("talentUI_itemBg_{0}", 1, 6, i => Sprite.Boxed(200, 290, c => Ui.CardBack(c, SKRect.Create(2, 2, 196, 286), i))
            .Stretch(28, 28, 28, 50)),
    ];

    /// <summary>The buildings that the college's classes are held in.</summary>
    static readonly int[] Schools = [111, 115, 105, 301, 203, 107, 305, 114, 302, 205];

    /// <summary>The signs of the defence's themes: wealth, management, charm, strategy, and all of them.</summary>
    static readonly string[] Themes = ["coins", "contract", "heart", "map", "crown"];

    /// <summary>Every chapter of the college is taught in another house. A short screen shows only the middle 230 of the height.</summary>
    static Sprite Campus(int chapter) => Scenes.Card(660, 440, chapter * 2 + 4, radius: 0, scale: 1.25f, stage: (c, x, y) =>
    {
        // The two houses higher up in the picture go first, so that the school, which stands
        // lower, covers them where they meet.
        Put(x - 30, y - 112, .62f, 101);
        Put(x + 256, y - 104, .62f, 104);
        // Chapters count from 1 and Schools from 0: chapter 1 gives 10 % 10 = 0, house 111, and
        // chapter 8 gives 17 % 10 = 7, house 114. The remainder keeps higher chapters inside the
        // list.
        int school = Schools[(chapter + Schools.Length - 1) % Schools.Length];
        // Schools with a Size above 2 are drawn at .95 and the smaller ones at 1.3, which evens
        // out the room they take on the card.
        Put(x + 120, y - 14, Buildings.ById(school).Size > 2 ? .95f : 1.3f, school);

        void Put(float left, float top, float scale, int house) => c.At(left, top, scale, () => Buildings.Draw(c, house, 2));
    });

    static string Number(int n) => n.ToString(CultureInfo.InvariantCulture);

    /// <summary>Banners of offers: some for any use, others by the name that the offer gives.</summary>
    static Atlas Offers(Atlas a)
    {
        string[] signs = ["gift", "treasure", "crown", "gold_ticket"];
        for (int i = 0; i < signs.Length; i++) a["bg_" + (i + 1)] = Scenes.Banner(640, 200, Emblems.Tone(i + 2), signs[i]);
        return a.Family("(.+)", w =>
        {
            // The character codes of the name added up, so one name gets the same tone and number
            // each time: "ab" gives 97 + 98 = 195. Names with the same letters in another order
            // share a sum.
            int id = w.Parts[0].Sum(l => l);
            return Scenes.Banner(640, 200, Emblems.Tone(id), Meaning.Symbol(w.About, id));
        });
    }

    /// <summary>
    /// Only "Reward_2" brings its own ground colour; "Reward_1" passes null and leaves the choice
    /// to Ui.Card.
    /// </summary>
    static Atlas Welfare() => Atlas.Of("Activity2022FuliTab")
        .Each("Reward_{0}", 1, 2, i => Sprite.Boxed(110, 130, c => Ui.Card(c, SKRect.Create(2, 2, 106, 122), 16, i == 2 ? Rgb(0xFFE9A8) : null))
            .Stretch(20, 20, 20, 26))
        .Each("BG_cell{0}", 1, 8, i => Sprite.Boxed(150, 100, c => c.Solid(Box(2, 2, 146, 94, 16), Emblems.Tone(i), 3, .6f)))
        .Family("(.+)", HudAtlases.Named);

    /// <summary>
    /// 1 + i % 5 stays between 1 and 5, so rank 0 is left out: pictures 1 to 8 take ranks 2, 3, 4,
    /// 5, 1, 2, 3 and 4. The "Activity{0}" signs go round too, with number 4 at the gift.
    /// </summary>
    static Atlas Recharge() => Atlas.Of("ActivityRecharge")
        .Each("Recharge_{0}", 1, 8, i => Sprite.Boxed(316, 240, c => DiamondGround(c, Ranks[1 + i % 5])).Stretch(24) with { Scale = 1 })
        .Each("Diamond{0}", 1, 8, Pile)
        .Each("Activity{0}", 1, 8, i =>
            Sprite.Round(140, 140, c => Items.Draw(c, new[] { "gift", "treasure", "bag_coins", "chest" }[i % 4], 0, 0, 132)));

    /// <summary>Lit at the left, where the diamonds lie.</summary>
    static void DiamondGround(SKCanvas c, SKColor tone)
    {
        using var edge = Box(2, 2, 312, 236, 18);
        // The glow and the rays share the centre (84, 130) and have to be moved together. The
        // border is stroked after the rays, so it lies over their cut ends.
        c.Fill(edge, Glow(84, 130, 260, tone.Light(.8f), tone, tone.Dark(.25f)));
        c.Inside(edge, () => Fx.Rays(c, 84, 130, 260, White.Alpha(.35f), 14, 7));
        c.Line(edge, tone.Ink(), 3.5f);
        c.Line(Box(5.5f, 5.5f, 305, 229, 15), White.Alpha(.55f), 2);
    }

    /// <summary>More diamonds the higher the number; the largest heaps come in a chest.</summary>
    static Sprite Pile(int n) => Sprite.Round(150, 140, c => c.At(0, n > 6 ? 6 : 0, n > 6 ? .84f : 1, () => Pile(c, Math.Clamp(n, 1, 8))));

    /// <summary>
    /// The overload that makes the sprite clamps count to 1 to 8. "ActivityDiamondReturn" asks for
    /// 2 * i - 1, so its icons 1 to 4 show the heaps 1, 3, 5 and 7, and icons 5 to 8 all get the
    /// heap of 8.
    /// </summary>
    static void Pile(SKCanvas c, int count)
    {
        // Gems in each row from the bottom up. They add up to count as far as 6; heaps 7 and 8
        // hold five and six gems in a chest.
        int[] rows = count switch { 1 => [1], 2 => [2], 3 => [2, 1], 4 => [3, 1], 5 => [3, 2], 6 => [3, 2, 1], 7 => [3, 2], _ => [3, 2, 1] };
        // The lowest row moves down as rows are added, which keeps the heap near the middle: foot
        // is 4 for one row, 18 for two and 32 for three.
        float size = count == 1 ? 108 : count == 2 ? 76 : 58, foot = count > 6 ? -6 : rows.Length * 14 - 10;
        if (count > 6) c.At(0, 28, 1.25f, () => Items.Draw(c, "chest_open", 0, 0, 96));
        // The top row is painted first, so each lower row overlaps the one above. A row is centred
        // by its own length: three gems of size 58 lie at about -36, 0 and 36.
        for (int row = rows.Length - 1; row >= 0; row--)
            for (int i = 0; i < rows[row]; i++) Items.Draw(c, "gem", (i - (rows[row] - 1) / 2f) * size * .62f, foot - row * size * .46f, size);
        if (count <= 6) return;
        // The chest's front covers the lowest gems
        c.Save();
        // Only the part below y = 21 is painted again. This second chest needs the same place and
        // scale as the first, or its front would not fit its back.
        c.ClipRect(SKRect.Create(-75, 21, 150, 60));
        c.At(0, 28, 1.25f, () => Items.Draw(c, "chest_open", 0, 0, 96));
        c.Restore();
    }
}
