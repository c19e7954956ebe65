namespace Yunfan.Art;

/// <summary>The world map and the pages of its targets.</summary>
static class WorldAtlases
{
    public static IEnumerable<Atlas> All() => [Places(), Pages()];

    static Atlas Places() => Atlas.Of("WorldPlaces", onMap: true)
        .Family(@"WorldPlace_(\d+)", w => Place(w.Id))
        .Each("Reef_{0}", 1, 6, kind => Sprite.Standing(120, 96, 60, 60, c => WorldPlaces.Reef(c, kind)))
        .Each("Ship_1_{0}", 0, 4, course => Ship(1, course))
        .Each("Ship_2_{0}", 0, 4, course => Ship(2, course))
        .Each("Ship_3_{0}", 0, 4, course => Ship(3, course))
        .Add("course", Sprite.Round(12, 24, c => c.Line(Svg("M-4 2 L0 -2.5 L4 2"), White, 2.8f)))
        .Add("shield", Sprite.Standing(220, 150, 110, 104, c =>
        {
            using var dome = Svg("M-104 0 C-104 -134 104 -134 104 0 A104 42 0 0 1 -104 0 Z");
            c.Fill(dome, Glow(0, -10, 110, Glass.Alpha(.05f), Glass.Alpha(.12f), White.Alpha(.5f)));
            c.Line(dome, White.Alpha(.8f), 1.6f);
            c.Line(Curve(-80, -40, -62, -68, -34, -84), White.Alpha(.8f), 3.5f);
        }));

    static Sprite Ship(int id, int course) => Sprite.Standing(132, 98, 66, 72, c => c.At(0, -16, .56f, () => MarchShips.Draw(c, id, course)));

    /// <summary>The shallows of the largest places reach past the picture's sides: they fade out there.</summary>
    static Sprite Place(int kind) => Sprite.Standing(294, 238, 147, 142, c =>
    {
        WorldPlaces.Place(c, kind);
        foreach (int side in new[] { -1, 1 })
        {
            using var eraser = new SKPaint { BlendMode = SKBlendMode.DstOut };
            eraser.Shader = Across(side * 122, 0, side * 147, 0, White.Alpha(0), White);
            c.DrawRect(-147, -142, 294, 238, eraser);
        }
    });

    static Atlas Pages()
    {
        var a = Atlas.Of("NWorldMap");
        a["beastRock"] = Sprite.Boxed(720, 1000, Harbours.BeastRock) with { Scale = 1.25f };
        a["ripples"] = Sprite.Boxed(400, 240, c => Backgrounds.Ripples(c, SKRect.Create(400, 240), seed: 3, count: 20, alpha: .4f));
        foreach (var (suffix, tone) in new[] { ("g", Amber), ("z", Violet), ("d", Palette.Sky) })
        {
            a["resUI_pageBg_" + suffix] = Sprite.Boxed(120, 64, c => QualityTab(c, tone)).Stretch(28, 24, 28, 12);
            a["resUI_titleBg_" + suffix] = Sprite.Boxed(240, 76, c => Ui.Ribbon(c, 120, 36, 172, tone)).Stretch(70, 0, 70, 0);
        }
        a["chart"] = Sprite.Boxed(720, 1500, Chart) with { Scale = 1 };
        return a;
    }

    /// <summary>A tab that is not selected, with a mark in the colour of its mines.</summary>
    static void QualityTab(SKCanvas c, SKColor tone)
    {
        Ui.Tab(c, SKRect.Create(2, 2, 116, 62), false);
        c.Solid(Circle(18, 22, 8), tone, 2.4f);
    }

    /// <summary>Open water between the alliances' mines: shoals, reefs and the courses that fleets sail.</summary>
    static void Chart(SKCanvas c)
    {
        c.Fill(Box(0, 0, 720, 1500), Across(0, 0, 0, 1500, Palette.Sea.Light(.12f), Palette.Sea, SeaDeep));
        for (int row = 0; row < 5; row++)
            foreach (int side in new[] { 180, 540 })
                c.Blur(Oval(side, 360 + row * 246, 170, 84), Shallow.Alpha(.55f), 26);
        Backgrounds.Ripples(c, SKRect.Create(720, 1500), seed: 5, count: 90, alpha: .3f);
        c.Dashes(Curve(360, -20, 330, 300, 392, 560, 326, 820, 396, 1080, 350, 1300, 366, 1520), White.Alpha(.5f), 6, 0, 17);
        for (int kind = 1; kind < 4; kind++) c.At(366 - kind % 2 * 20, 365 + kind * 215, .8f, () => WorldPlaces.Reef(c, kind));
    }
}
