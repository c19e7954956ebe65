/*
 * Builds the atlases for heroes: portraits, card fronts and backs, rank marks, skills, gear, page
 * grounds and the loose pieces of every figure. All gathers them, adds one atlas for each hero id,
 * and hands many sets to helpers such as Marks, Skills and GearAtlas. Shapes that several sets
 * need are kept in one place: Head serves heroes and secretaries, and SkillFrame serves two
 * atlases. Colour mostly follows rank through the Ranks table, read directly or through Tone,
 * which wraps the number.
 */
namespace Yunfan.Art;

/// <summary>Heroes: heads, cards, ranks, skills and gear.</summary>
static class HeroAtlases
{
    /// <summary>
    /// Keys count from 1, so "Aptitude_1" is N and "Aptitude_5" is UR. The colour is read from
    /// Ranks at the key's own number, without the step down.
    /// </summary>
    static readonly string[] Aptitudes = ["N", "R", "SR", "SSR", "UR"];

    /// <summary>The sign of an attribute is that of the first of these words in its name.</summary>
    static readonly (string Word, string Sign)[] AttributeSigns =
    [
        ("生命", "heart"), ("抗", "shield"), ("减", "shield"), ("暴击", "target"), ("暴伤", "burst"), ("伤", "fist"), ("怒", "bolt"),
        ("免", "feather"), ("控", "star"), ("疗", "heal"), ("速", "speed"), ("", "sword"),
    ];

    /// <summary>
    /// The position plus one is the element's number, so 绿 is 1 and 红 is 5. Another order would put
    /// other signs on the gems.
    /// </summary>
    static readonly string[] GemColours = ["绿", "蓝", "紫", "橙", "红"];

    /// <summary>
    /// Item names in the order of the slots: "slot_1" shows the hat and "slot_6" the badge.
    /// </summary>
    static readonly string[] Gear = ["captain_hat", "captain_pants", "necklace", "armor", "boots", "badge"];

    /// <summary>
    /// Some sets share a painter and only start further along: secretary 1 has the head of hero 31,
    /// and equipment skill 1 is painted as skill 21. "rank_{0}" passes twice its number but at
    /// least 1, so 0, 1 and 10 become 1, 2 and 20. The heads are in two atlases, of which the
    /// second sets their scale to 1.
    /// </summary>
    public static IEnumerable<Atlas> All() =>
    [
        new Atlas("PersonIcon/PersonIcon").Each("PersonIcon{0}", 0, 60, Head),
        Atlas.Of("PersonIcon").Each("{0}", 0, 60, i => Head(i) with { Scale = 1 }),
        Atlas.Of("HeadFrame").Each("HeadFrame_{0}", 0, 16, i => Sprite.Round(132, 132, c => HeadFrames.Draw(c, i))),
        Atlas.Of("PersonUI").Each("PersonRankType{0}", 0, 6, i => Sprite.Boxed(158, 236, c => Ui.CardBack(c, SKRect.Create(1.5f, 1.5f, 155, 233), i)))
            .Each("mask{0}", 0, 6, i => Sprite.Boxed(158, 236, c => Ui.CardFront(c, SKRect.Create(1.5f, 1.5f, 155, 233), i))),
        Marks(), BigMarks(), Skills(), SkillGrounds(), GearAtlas(),
        Atlas.Of("PersonEquipSkill").Each("EquipSkill_{0}", 1, 24, (i, about) => Sprite.Icon(c => Emblems.Skill(c, i + 20, about))),
        Atlas.Of("PersonPropIcon").Each("Icon_Property{0}", 0, 16, (_, about) => Attribute(about ?? "")),
        Atlas.Of("PersonSquad").Each("tab_{0}", 1, 6, i => Emblems.ById(i, family: 5)),
        Functions(),
        Atlas.Of("HeroesListUI").Each("card_{0}", 0, 6, i => Sprite.Boxed(158, 236, c => Ui.CardBack(c, SKRect.Create(1.5f, 1.5f, 155, 233), i))),
        new Atlas("_Normal/Heroes/HeroesAtlas").Each("bg_{0}", 0, 6, Stage)
            .Each("podium_{0}", 0, 6, i => Sprite.Round(520, 150, c => HeroScenes.Podium(c, Tone(i))) with { Scale = 1.25f }),
        Scene("RoleInfoUI", 720, HeroScenes.Bay), Scene("TalentCenterUI", 640, HeroScenes.Pier), Scene("PersonStudyUI", 800, HeroScenes.Study),
        Atlas.Of("BookIcon").Each("book{0}", 1, 12, Book),
        new Atlas("SecretaryIcon/SecretaryIcon").Each("SecretaryIcon{0}", 1, 12, i => Head(i + 30)),
        Atlas.Of("SecretarySkill").Each("{0}", 1, 12, (i, about) => Sprite.Icon(c => Emblems.Skill(c, i + 40, about))),
        Atlas.Of("OfficialUI").Each("rank_{0}", 0, 10, i => Sprite.Icon(c => Insignia.Draw(c, Math.Max(1, i * 2)))),
        .. Enumerable.Range(0, Figures.Heroes).Select(Figure),
        Atlas.Of("TrainDuelUI").Each("Icon_{0}", 1, Strengths.Length, i => Sprite.Icon(c => Items.Draw(c, Strengths[i - 1], 0, 0, 94))),
    ];

    /// <summary>The rows of the strength guide, in their order.</summary>
    static string[] Strengths =>
        ["up", "star", "book", "car", "armor", "bag", "hero", "flower", "alliance", "coins", "shop", "medal", "city", "flag"];

    /// <summary>The ground of one page, alone in its atlas: no other page has to load it.</summary>
    static Atlas Scene(string page, float height, Action<SKCanvas> paint) =>
        Atlas.Of(page).Add("scene", Sprite.Boxed(720, height, paint) with { Scale = 1 });

    /// <summary>A hero taken apart at his joints. The templates of figures put him together again.</summary>
    static Atlas Figure(int id)
    {
        // A piece is painted in its own coordinates, and its sprite's origin is set to minus the
        // frame's left and top: a frame that starts at (-30, -40) has its origin 30 from the left
        // and 40 from the top. A changed frame therefore does not move the joint. The smile is
        // added as one more piece.
        var a = Atlas.Of("Hero_" + id);
        foreach (var piece in Heroes.Pieces.Append(Heroes.Smile))
            a[piece.Name] = Sprite.Standing(piece.Frame.Width, piece.Frame.Height, -piece.Frame.Left, -piece.Frame.Top, c =>
                piece.Paint(c, Heroes.ById(id))) with
            { Scale = 3, Bleeds = true };
        return a;
    }

    /// <summary>An attribute that holds for gems of one colour bears that element's sign too.</summary>
    static Sprite Attribute(string name) => Sprite.Round(48, 48, c =>
    {
        // The first word in the table that the name contains decides, so the table's order is part
        // of the rule: 减 and 暴伤 stand before 伤, and a name with 减伤 gets the shield, not the fist.
        Items.Draw(c, AttributeSigns.First(sign => name.Contains(sign.Word)).Sign, 0, 0, 46);
        // FindIndex gives -1 when the name starts with none of the colours, and adding one turns
        // that into 0, for no element. A name that starts with 蓝 gives 1 + 1 = 2.
        int element = Array.FindIndex(GemColours, name.StartsWith) + 1;
        if (element > 0) Ui.Element(c, 10, 10, 24, element);
    });

    static Sprite Head(int id) => Sprite.Icon(c => Heroes.Bust(c, Heroes.ById(id)));

    /// <summary>What marks a hero card: aptitude, corners and border of the highest ones, style, material.</summary>
    static Atlas Marks()
    {
        var a = Atlas.Of("PersonUI2");
        // The clamp changes nothing for keys 1 to 5; it keeps both lookups within their bounds
        // should the range be widened.
        a.Each("Aptitude_{0}", 1, 5, i => Lettering.Word(Aptitudes[Math.Clamp(i, 1, 5) - 1], 30, Ranks[Math.Clamp(i, 1, 5)], 2, rim: 2.5f));
        a.Each("URAngle_{0}", 0, 6, i => Sprite.Boxed(44, 44, c =>
        {
            // Number 0 takes Slate in place of Ranks[0], here and in "URBox_{0}", so a corner and
            // a border of the same number match.
            c.Solid(Svg("M2 42 V14 Q2 2 14 2 H42 Q30 8 28 16 Q16 16 16 28 Q8 30 2 42 Z"), i == 0 ? Slate : Ranks[i].Light(.3f), 2.6f);
            c.Solid(Ngon(13, 13, 8, 4, 1.5f), White, 2);
        }));
        a.Each("URBox_{0}", 0, 6, i => Sprite.Boxed(72, 72, c =>
        {
            var t = i == 0 ? Slate : Ranks[i];
            // Three strokes on one outline, 9, 5 and 2 wide. Each narrower one leaves part of the
            // last in sight on both sides, 2 of the dark rim and 1.5 of the gold, so they must be
            // painted from wide to narrow.
            c.Line(Box(5, 5, 62, 62, 16), t.Dark(.5f), 9);
            c.Line(Box(5, 5, 62, 62, 16), Gold.Light(.35f), 5);
            c.Line(Box(5, 5, 62, 62, 16), t.Light(.4f), 2);
        }).Stretch(28));
        a.Each("upStarMaterial_{0}", 1, 6, i => Sprite.Icon(c =>
        {
            c.Solid(Circle(0, 0, 44), Ranks[i], 4);
            c.At(0, 4, .72f, () => Items.Draw(c, "hero", 0, 0, 92, Ranks[i]));
            Items.Draw(c, "star", 26, -26, 40);
        }));
        a.Each("BG_personStyle_{0}", 1, 6, i => Sprite.Boxed(120, 40, c => c.Solid(Box(2, 2, 116, 34, 12), Emblems.Tone(i), 3, .6f))
            .Stretch(20, 12, 20, 14));
        return a.Each("BG_skill_erengy_{0}", 1, 3, i => Sprite.Round(48, 48, c =>
        {
            c.Solid(Circle(0, 0, 21), i == 1 ? Leaf : i == 2 ? Amber : Coral, 3);
            Items.Draw(c, "bolt", 0, 0, 32, White);
        }));
    }

    /// <summary>
    /// The same words and colours as in Marks, at size 120 instead of 30. A change to the ranks has
    /// to fit both.
    /// </summary>
    static Atlas BigMarks() => Atlas.Of("PersonNewPersonUI")
        .Each("Aptitude_big_{0}", 1, 5, i => Lettering.Word(Aptitudes[Math.Clamp(i, 1, 5) - 1], 120, Ranks[Math.Clamp(i, 1, 5)]));

    static Atlas Skills() => Atlas.Of("PersonSkill")
        .Each("skill_{0}", 1, 60, (i, about) => Sprite.Icon(c => Emblems.Skill(c, i, about)))
        .Each("buff_{0}", 1, 24, (i, about) => Sprite.Round(48, 48, c =>
        {
            // A box of 45 in a picture of 48 leaves 1.5 on each side for its outline.
            c.Solid(Box(-22.5f, -22.5f, 45, 45, 10), Emblems.Tone(i).Light(.75f), 2, .4f);
            Items.Draw(c, Meaning.Symbol(about, i), 0, 0, 38);
        }));

    /// <summary>
    /// "BG_SkillType{0}" runs up to 8, further than the 0 to 6 of the other rank pictures, so its
    /// colour goes through Tone and not straight to Ranks.
    /// </summary>
    static Atlas SkillGrounds() => Atlas.Of("PersonSkillBgIcon")
        .Each("skillTypeBg_{0}", 0, 6, SkillFrame)
        .Each("BG_Level_{0}", 0, 6, i => Sprite.Round(60, 32, c => Lettering.Plate(c, "", Tone(i), 54, 26)).Stretch(12, 10, 12, 10))
        .Each("BG_SkillType{0}", 0, 8, i => Sprite.Boxed(88, 32, c => c.Solid(Box(2, 2, 84, 28, 9), Tone(i).Dark(.1f), 2.6f, .5f))
            .Stretch(14, 10, 14, 10));

    /// <summary>
    /// The remainder starts again at rank 0 after the last colour, so a high number gives a colour
    /// and not an exception. The rank is expected to be zero or more.
    /// </summary>
    static SKColor Tone(int rank) => Ranks[rank % Ranks.Length];

    /// <summary>The frame that holds a skill's picture.</summary>
    static Sprite SkillFrame(int rank) => Sprite.Boxed(112, 112, c =>
    {
        using var p = Box(2, 2, 108, 108, 20);
        c.Fill(p, Down(p.Bounds, Tone(rank).Light(.35f), Tone(rank).Dark(.2f)));
        c.Line(Box(6, 6, 100, 100, 17), White.Alpha(.6f), 2);
        c.Line(p, Tone(rank).Dark(.6f), 3);
    });

    static Atlas GearAtlas()
    {
        var a = Atlas.Of("PersonEquip2022")
            .Each("BG_EquipTitle_{0}", 1, 6, i => Sprite.Boxed(560, 150, c =>
            {
                using var p = Box(2, 2, 556, 146, 20);
                c.Fill(p, Across(0, 0, 560, 0, Ranks[i].Dark(.1f), Ranks[i], Ranks[i].Light(.35f)));
                // The rays reach 420 from (100, 75), far beyond the plate's height of 146, so they
                // are clipped to its outline. The border follows and covers the cut.
                c.Inside(p, () => Fx.Rays(c, 100, 75, 420, White.Alpha(.35f), 16));
                c.Line(p, Ranks[i].Dark(.55f), 3);
            }).Stretch(40))
            .Each("skillTypeBg_{0}", 0, 6, SkillFrame);
        a["unlocked"] = Sprite.Icon(c =>
        {
            // The bow ends in the air at (15, -31), which makes the lock look open. It is painted
            // before the body, which then hides its left foot.
            c.Tube(Svg("M-18 -4 V-26 A17 17 0 0 1 15 -31"), Slate.Light(.5f), 9);
            c.Solid(Box(-30, -8, 60, 46, 10), Slate.Light(.35f), 4);
            c.Fill(Circle(0, 14, 7), Slate.Ink());
        });
        for (int i = 0; i < Gear.Length; i++)
        {
            // A copy for the painter below to capture. The loop has a single i for all its rounds,
            // so a painter that read Gear[i] after the loop would find i at 6, past the end.
            var slot = Gear[i];
            a["slot_" + (i + 1)] = Sprite.Boxed(100, 100, c =>
            {
                Ui.Frame(c, SKRect.Create(1.5f, 1.5f, 97, 97), 0);
                // The layer fades the finished item as a whole; fading each part by itself would
                // let overlaps show through. Restore is what puts the layer on the canvas, so it
                // has to follow.
                c.SaveLayer(new SKPaint { Color = White.Alpha(.35f) });
                Items.Draw(c, slot, 50, 41, 60, Slate);
                c.Restore();
            });
        }
        return a;
    }

    /// <summary>Style signs and slot grounds of the hero page.</summary>
    static Atlas Functions()
    {
        // The index (i - 1 + 6) % 6 turns keys 1 to 6 into 0 to 5, so "PType2_1" bears the sword
        // and "PType2_6" the target.
        string[] styles = ["sword", "shield", "staff", "heal", "bow", "target"];
        return Atlas.Of("PersonFunctionUI2022")
            .Each("PType2_{0}", 1, 6, i => Sprite.Icon(c =>
                Emblems.Draw(c, Plate.Hexagon, Emblems.Tone(i), styles[(i - 1 + styles.Length) % styles.Length])))
            .Each("SpecialEquipBG_{0}", 0, 6, i => Sprite.Boxed(120, 120, c => Ui.Frame(c, SKRect.Create(2, 2, 116, 114), i)));
    }

    /// <summary>The pool of light that a hero stands in on his own page.</summary>
    static Sprite Stage(int rank) => Sprite.Boxed(480, 420, c =>
    {
        var t = Tone(rank);
        using var frame = Box(2, 2, 476, 416, 18);
        c.Cut(frame, () =>
        {
            // The glow and the rays share the centre (240, 230) and have to be moved together. The
            // tones darken outwards, so the light gathers behind the hero.
            c.Fill(frame, Glow(240, 230, 330, t.Light(.7f), t.Light(.15f), t.Dark(.12f), t.Dark(.45f)));
            Fx.Rays(c, 240, 230, 400, t.Light(.85f).Alpha(.7f), 14, 5);
        });
        // Stroked after Cut has ended, so that the clip does not take the outer half of the
        // border.
        c.Line(frame, t.Ink(), 3);
    }).Stretch(20) with
    { Scale = 1 };

    static Sprite Book(int id) => Sprite.Icon(c =>
    {
        Items.Draw(c, "book", 0, 0, 96, Emblems.Tone(id));
        // The disc clears a spot on the cover, in a lighter tone of the book, so that the sign
        // stands out.
        c.Fill(Circle(5, -8, 20), Emblems.Tone(id).Light(.1f));
        // Steps of five give neighbouring books signs that lie apart in the list, and the
        // remainder brings a product such as 12 * 5 = 60 back inside it, whatever its length.
        Items.Draw(c, Emblems.Symbols[id * 5 % Emblems.Symbols.Length], 5, -8, 38);
    });
}
