namespace Yunfan.Art;

/// <summary>The board, its signs, and what stands behind the fighters.</summary>
static class BattleAtlases
{
    public static IEnumerable<Atlas> All() =>
    [
        Board(),
        Atlas.Of("battle").Each("furiesSkill_icon_{0}", 1, 12, (i, about) => Sprite.Icon(c => Emblems.Skill(c, i + 7, about))),
        new Atlas("MTBG/MTBGAtlas").Each("{0}", 1, 10, i => Scenery(i - 1)),
        Numbers(), Boss(),
        Atlas.Of("BossIcon").Each("{0}", 0, 15, i => Sprite.Icon(c => Portrait(c, i)))
            .Family("(.+)", w => Sprite.Icon(c => Portrait(c, Number(w.Parts[0])))),
        Atlas.Of("NWorldMonsterHead").Each("{0}", 0, 30, i => Sprite.Icon(c => Afloat(c, i))),
        Atlas.Of("HuntImg").Each("{0}", 1, 12, i => Sprite.Icon(c => Portrait(c, i + 3))),
        Monsters(),
    ];

    static int Number(string name) => int.TryParse(name, CultureInfo.InvariantCulture, out int id) ? id : name.Sum(l => l) % 97;

    /// <summary>Where the monsters stand.</summary>
    static Sprite Scenery(int number) =>
        Sprite.Boxed(720, 620, c => Backgrounds.Place(c, SKRect.Create(720, 620), (Scenery)(number % 10), number + 5)) with { Scale = 1.5f };

    static Atlas Board()
    {
        var a = Atlas.Of("MatchThreeUI");
        for (int kind = 0; kind < 6; kind++)
            for (int element = 1; element < 6; element++)
            {
                var (special, e) = ((Special)kind, element);
                a[$"e_{kind}_{element}"] = Sprite.Icon(c => Gems.Draw(c, e, special));
            }
        a.Each("bg_frame_{0}", 0, 1, i => Sprite.Boxed(100, 100, c => Gems.Cell(c, SKRect.Create(100, 100), i == 1)));
        a.Each("type_arrow_{0}", 1, 5, i =>
            Sprite.Round(40, 40, c => c.Solid(Poly(2, -17, -5, 1, -5, 1, -14, 18, 0, 1, 14, 1, 5, -17, 5), Elements[i], 2)));
        a.Each("PersonType{0}", 1, 5, i => Sprite.Round(48, 48, c => Ui.Element(c, 0, 0, 42, i)));
        a.Each("PersonRankType{0}", 0, 5, i => Sprite.Boxed(136, 118, c => HeroGround(c, i == 0 ? Slate : Elements[i])));
        a["board"] = Sprite.Boxed(80, 80, c =>
        {
            using var p = Box(2, 2, 76, 76, 20);
            c.Fill(p, Down(p.Bounds, Rgb(0x2A3C72), NavyDeep));
            c.Line(p, Rgb(0x7C95D6), 4);
            c.Line(Box(6, 6, 68, 68, 16), NavyDeep, 3);
        }).Stretch(28);
        return Controls(a);
    }

    static void HeroGround(SKCanvas c, SKColor tone)
    {
        using var p = Box(2, 2, 132, 114, 18);
        c.Fill(p, Down(p.Bounds, tone.Light(.5f), tone, tone.Dark(.3f)));
        c.Line(p, tone.Dark(.5f), 3.5f);
    }

    /// <summary>What stands around the board: bars, buttons and the marks of an aim.</summary>
    static Atlas Controls(Atlas a)
    {
        a["deck"] = Sprite.Boxed(8, 684, c =>
        {
            c.Fill(Box(-4, 0, 16, 690), Across(0, 0, 0, 684, Rgb(0x3C5596), NavyDeep));
            c.Fill(Box(-4, 0, 16, 5), Gold);
            c.Fill(Box(-4, 5, 16, 3), White.Alpha(.2f));
        });
        a["wave"] = Sprite.Boxed(320, 78, c =>
        {
            using var p = Poly(14, -4, -20, 324, -20, 290, 74, 30, 74);
            c.Fill(p, NavyDeep.Alpha(.8f));
            c.Line(p, Gold, 3);
        });
        (string, SKColor)[] tones = [("sky", Sky), ("leaf", Leaf), ("violet", Violet), ("slate", Slate)];
        foreach (var (name, tone) in tones)
            a["knob_" + name] = Sprite.Boxed(72, 76, c =>
            {
                c.Fill(Circle(36, 40, 34), NavyDeep.Alpha(.35f));
                c.Fill(Circle(36, 36, 34), White);
                c.Solid(Circle(36, 36, 30), tone, 0);
            });
        a["elements"] = Sprite.Round(64, 64, c =>
        {
            c.Fill(Circle(0, 0, 30), White);
            c.Fill(Circle(0, 0, 27), Navy);
            for (int i = 1; i <= 5; i++) c.Solid(Circle(16 * Sin(i * 2 * PI / 5), -16 * Cos(i * 2 * PI / 5), 8), Elements[i], 1.5f);
        });
        a["bar_white"] = Sprite.Boxed(24, 16, c => c.Fill(Box(0, 0, 24, 16, 8), Across(0, 0, 0, 16, White, White, Rgb(0xC4C4C4)))).Stretch(7);
        a["round"] = Sprite.Round(48, 48, c => c.Solid(Circle(0, 0, 20), Coral, 3));
        a["round_navy"] = Sprite.Round(48, 48, c => c.Solid(Circle(0, 0, 20), Navy, 3));
        a["star"] = Sprite.Round(124, 124, c => c.Solid(Star(0, 4, 60, round: 7), Gold, 4));
        a["star_off"] = Sprite.Round(124, 124, c => c.Solid(Star(0, 4, 60, round: 7), Slate.Dark(.2f), 4));
        a["aim"] = Sprite.Round(76, 76, c =>
        {
            using var p = Circle(0, 0, 25).Thick(5).Plus(Svg("M0 -34 V-16 M0 34 V16 M-34 0 H-16 M34 0 H16").Thick(5));
            c.Line(p, NavyDeep, 4);
            c.Fill(p, White);
        });
        a["ready"] = Sprite.Boxed(150, 130, c => Shine(c, Box(14, 14, 122, 102, 20))).Stretch(40);
        a["ready_cross"] = Sprite.Boxed(324, 324, c => Shine(c, Box(112, 14, 100, 296, 14).Plus(Box(14, 112, 296, 100, 14))));
        return a;
    }

    static void Shine(SKCanvas c, SKPath outline)
    {
        c.Blur(outline.Thick(11), Gold, 4);
        c.Line(outline, Rgb(0xFFF8D0), 5);
    }

    /// <summary>Signs before the numbers that float above the fighters.</summary>
    static Atlas Numbers() => Atlas.Of("HPChange")
        .Family("(.+)", w => Items.Knows(w.Parts[0]) ? Sprite.Icon(c => Items.Draw(c, w.Parts[0], 0, 0, 94)) : null);

    static Atlas Boss()
    {
        var a = Atlas.Of("PersonalBoss");
        (string, SKColor)[] grades = [("SSS", Coral), ("SS", Amber), ("S", Gold), ("A", Violet), ("B", Sky)];
        foreach (var (grade, tone) in grades) a["Font_Grade" + grade] = Lettering.Word(grade, 64, tone, 2);
        var lairs = ChallengeAtlases.Lairs;
        a.Each("Lair_{0}", 1, lairs.Length, i => ChallengeAtlases.Scene(lairs[i - 1], 440));
        a.Each("BgIcon_{0}", 1, lairs.Length, i => Scenes.Card(320, 180, (int)lairs[i - 1]));
        return a.Family("(.+)", HudAtlases.Named);
    }

    /// <summary>A monster's face, for lists.</summary>
    public static void Portrait(SKCanvas c, int id)
    {
        using var p = Box(-48, -48, 96, 96, 16);
        var t = Emblems.Tone(id);
        c.Fill(p, Glow(0, 0, 70, t.Light(.75f), t.Light(.2f)));
        c.Inside(p, () => c.At(0, 50, .78f, () => Art.Monsters.Draw(c, id)));
        c.Line(p, t.Dark(.55f), 3);
    }

    /// <summary>A monster on a raft, for pictures of the sea.</summary>
    static void Afloat(SKCanvas c, int id)
    {
        c.Line(Oval(0, 34, 42, 11), White.Alpha(.85f), 4);
        c.At(0, 18, .42f, () => Wreck.Raft(c, Wood));
        c.At(0, 22, .4f, () => Art.Monsters.Draw(c, id));
    }

    /// <summary>Monsters whole, standing at their feet's middle: they are moved around it.</summary>
    static Atlas Monsters() => Atlas.Of("Monster").Each("monster_{0}", 0, Figures.Monsters - 1, Monster);
    public static Sprite Monster(int id) => Sprite.Standing(210, 190, 105, 168, c => Art.Monsters.Draw(c, id));
}
