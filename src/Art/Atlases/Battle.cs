namespace Yunfan.Art;

/// <summary>The board, its signs, and what stands behind the fighters.</summary>
static class BattleAtlases
{
    public static IEnumerable<Atlas> All() =>
    [
        Board(),
        Atlas.Of("battle").Each("furiesSkill_icon_{0}", 1, 12, (i, about) => Sprite.Icon(c => Emblems.Skill(c, i + 7, about))),
        new Atlas("MTBG/MTBGAtlas").Each("{0}", 1, 10, i => Scenes.Card(720, 600, i - 1, radius: 0, scale: 1.5f)),
        Numbers(), Boss(),
        Atlas.Of("BossIcon").Each("{0}", 0, 15, i => Sprite.Icon(c => Portrait(c, i)))
            .Family("(.+)", w => Sprite.Icon(c => Portrait(c, Number(w.Parts[0])))),
        Atlas.Of("NWorldMonsterHead").Each("{0}", 0, 30, i => Sprite.Icon(c => Portrait(c, i))),
        Atlas.Of("HuntImg").Each("{0}", 1, 12, i => Sprite.Icon(c => Portrait(c, i + 3))),
        Monsters(),
    ];

    static int Number(string name) => int.TryParse(name, CultureInfo.InvariantCulture, out int id) ? id : name.Sum(l => l) % 97;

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
        a.Each("type_arrow_{0}", 1, 5, i => Sprite.Round(40, 40, c => c.Solid(Poly(4, -12, -14, 14, 0, -12, 14), Elements[i], 3)));
        a.Each("PersonType{0}", 1, 5, i => Sprite.Round(48, 48, c => Ui.Element(c, 0, 0, 42, i)));
        a.Each("PersonRankType{0}", 0, 6, i => Sprite.Boxed(136, 116, c => Ui.CardBack(c, SKRect.Create(1.5f, 1.5f, 133, 113), i)).Stretch(24));
        a["board"] = Sprite.Boxed(80, 80, c =>
        {
            using var p = Box(2, 2, 76, 76, 20);
            c.Fill(p, Down(p.Bounds, Rgb(0x2A3C72), NavyDeep));
            c.Line(p, Rgb(0x7C95D6), 4);
            c.Line(Box(6, 6, 68, 68, 16), NavyDeep, 3);
        }).Stretch(28);
        a["ready"] = Sprite.Boxed(150, 130, c =>
        {
            c.Blur(Box(10, 10, 130, 110, 20).Thick(10), Gold, 5);
            c.Line(Box(10, 10, 130, 110, 20), White, 5);
        }).Stretch(40);
        a["round"] = Sprite.Round(48, 48, c => c.Solid(Circle(0, 0, 20), Coral, 3));
        a["wave"] = Sprite.Boxed(320, 80, c =>
        {
            using var p = Poly(8, 6, -4, 314, -4, 290, 74, 30, 74);
            c.Fill(p, Navy.Alpha(.92f));
            c.Line(p, Gold, 3);
        });
        return a;
    }

    /// <summary>Words that float above the fighters.</summary>
    static Atlas Numbers()
    {
        var a = Atlas.Of("HPChange");
        (string, string, SKColor)[] words =
        [
            ("crit", "暴击", Amber), ("block", "格挡", Sky), ("dodge", "闪避", Leaf), ("immune", "免疫", Violet), ("absorb", "吸收", Sky), ("heal", "治疗", Leaf),
            ("weak", "克制", Coral), ("combo", "连击", Amber), ("rage", "怒气", Coral), ("miss", "未命中", Slate),
        ];
        foreach (var (name, text, tone) in words) a[name] = Lettering.Word(text, 30, tone, 1);
        return a.Family("(.+)", w => Items.Knows(w.Parts[0]) ? Sprite.Icon(c => Items.Draw(c, w.Parts[0], 0, 0, 94)) : null);
    }

    static Atlas Boss()
    {
        var a = Atlas.Of("PersonalBoss");
        (string, SKColor)[] grades = [("SSS", Coral), ("SS", Amber), ("S", Gold), ("A", Violet), ("B", Sky)];
        foreach (var (grade, tone) in grades) a["Font_Grade" + grade] = Lettering.Word(grade, 64, tone, 2);
        a.Each("BgIcon_{0}", 1, 8, i => Scenes.Card(320, 180, i, (c, x, y) => c.At(x, y, .95f, () => Art.Monsters.Draw(c, i + 4))));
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

    /// <summary>Monsters whole, standing at their feet's middle: they are moved around it.</summary>
    static Atlas Monsters() => Atlas.Of("Monster").Each("monster_{0}", 0, Figures.Monsters - 1, Monster);
    public static Sprite Monster(int id) => Sprite.Standing(210, 190, 105, 168, c => Art.Monsters.Draw(c, id));
}
