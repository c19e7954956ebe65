namespace Yunfan.Art;

/// <summary>Rankings, arena and ladder.</summary>
static class ContestAtlases
{
    static readonly string[] GradeSigns = ["anchor", "fish", "ship", "crate", "cannon", "flag", "helm", "pearl"];

    public static Atlas[] All() => [Rankings(), Arena(), Ladder(), Grades()];

    static SKColor Metal(int place) => place == 1 ? Gold : place == 2 ? Rgb(0xC3CFE0) : Rgb(0xD99A62);

    /// <summary>The medal of a place from 1 to 3.</summary>
    public static Sprite Medal(int place) => Sprite.Round(72, 76, c =>
    {
        var t = Metal(place);
        foreach (var flip in new[] { false, true })
            c.At(0, 0, 1, () => c.Solid(Poly(2, 2, 4, 20, -2, 28, 34, 16, 30, 8, 36), place == 1 ? Coral : Sky, 2.6f), 0, flip);
        c.Solid(Star(0, -6, 30, 12, .88f, 3), t, 3);
        c.Solid(Circle(0, -6, 20), t.Light(.25f), 2.4f);
        c.Write($"{place}", 0, -6, 28, White, outline: t.Dark(.6f), width: 6);
    });

    static Atlas Rankings()
    {
        string[] kinds = ["ship", "sword", "up", "coins"];
        string[] tabs = ["sword", "ship", "up", "coins", "city", "book", "skull", "anchor", "flag"];
        var a = Atlas.Of("RankingListUI").Each("Rank{0}", 1, 3, Medal);
        a["stage"] = Sprite.Boxed(640, 290, Podium.Stage).Stretch(24, 24, 24, 24);
        a.Each("step{0}", 1, 3, place => Sprite.Boxed(184, 80, c => Podium.Step(c, Metal(place))).Stretch(24, 30, 24, 12));
        a.Each("Icon_{0}", 1, kinds.Length, i => Sprite.Icon(c => Items.Draw(c, kinds[i - 1], 0, 0, 94)));
        // The tabs of the ranking page: first all of them selected, then all in slate.
        a.Each("Type_{0}", 1, 2 * tabs.Length, i =>
            Sprite.Icon(c => Items.Draw(c, tabs[(i - 1) % tabs.Length], 0, 0, 94, i > tabs.Length ? Slate : null)));
        return a.Each("level_{0}", 1, 8, i => Sprite.Icon(c => Insignia.Draw(c, i * 2)));
    }

    static Atlas Arena()
    {
        SKColor[] tones = [Sky, Rgb(0x3FBFA6), Violet, Coral, Amber];
        var a = Atlas.Of("PvpArenaUI").Each("{0}", 1, tones.Length, i => Sprite.Boxed(644, 132, c => Room(c, tones[i - 1])).Stretch(0, 30, 0, 44));
        a["ring"] = Sprite.Boxed(320, 200, Ring);
        a["win"] = Lettering.Word("胜利", 110, Amber);
        a["fail"] = Lettering.Word("失败", 110, Slate);
        return a;
    }

    /// <summary>A card with a pennant for the place at its left.</summary>
    static void Room(SKCanvas c, SKColor tone)
    {
        Ui.Card(c, SKRect.Create(1, 1, 642, 126));
        c.Solid(Poly(5, 14, 2, 126, 2, 126, 116, 70, 100, 14, 116), tone, 2.6f);
    }

    /// <summary>The ring of the arena. The player's champion stands in it.</summary>
    static void Ring(SKCanvas c)
    {
        c.Solid(Poly(6, 50, 138, 270, 138, 304, 176, 16, 176), Rgb(0xE8B878), 3);
        c.Solid(Box(16, 172, 288, 22, 6), Coral, 3);
        foreach (int y in new[] { 104, 122 }) c.Tube(Curve(52, y, 160, y + 6, 268, y), Rgb(0xFFF0C4), 4);
        foreach (int x in new[] { 52, 268 }) c.Solid(Box(x - 7, 88, 14, 56, 6), Coral, 2.6f);
    }

    static Atlas Grades() => Atlas.Of("PvpRankIcon").Each("rank_{0}", 1, GradeSigns.Length, grade =>
        Sprite.Round(220, 220, c => c.At(0, 4, 1.9f, () => Insignia.Draw(c, grade * 3, sign: GradeSigns[grade - 1]))));

    static Atlas Ladder()
    {
        var a = Atlas.Of("PvpRankUI").Each("Rank{0}", 1, 3, Medal);
        a["rankcell"] = Sprite.Boxed(56, 60, c => Ui.Card(c, SKRect.Create(1, 1, 54, 54))).Stretch(20, 20, 20, 24);
        a["rankcell2"] = Sprite.Boxed(56, 60, c => Ui.Card(c, SKRect.Create(1, 1, 54, 54), 16, Rgb(0xFFF0C4))).Stretch(20, 20, 20, 24);
        a["flag"] = Sprite.Boxed(560, 680, Flag) with { Scale = 1.5f };
        a["radar"] = Sprite.Round(560, 560, Radar) with { Scale = 1.5f };
        a["sweep"] = Sprite.Round(500, 500, Sweep) with { Scale = 1 };
        a["blip"] = Sprite.Round(64, 64, c =>
        {
            c.Fill(Circle(0, 0, 32), Glow(0, 0, 32, Gold, Gold.Alpha(0)));
            c.Solid(Circle(0, 0, 9), Gold.Light(.5f), 2);
        });
        a["versus"] = Lettering.Word("VS", 130, Amber);
        return a;
    }

    /// <summary>A banner on a pole, on which the player's grade hangs.</summary>
    static void Flag(SKCanvas c)
    {
        using var cloth = Poly(14, 40, 24, 520, 24, 520, 600, 280, 668, 40, 600);
        c.Blur(cloth.Moved(0, 8), Navy.Alpha(.4f), 5);
        c.Solid(cloth, Navy.Light(.12f), 4);
        c.Inside(cloth, () => c.Fill(Circle(280, 250, 260), Glow(280, 250, 260, Sky.Alpha(.75f), Sky.Alpha(0))));
        c.Line(Poly(10, 58, 24, 502, 24, 502, 586, 280, 648, 58, 586), Gold, 4);
        c.Tube(20, 22, 540, 22, Rgb(0xC98B57), 18);
        foreach (int x in new[] { 20, 540 }) c.Solid(Circle(x, 22, 17), Gold, 3);
    }

    /// <summary>The sea seen from the crow's nest, in a ring of brass.</summary>
    static void Radar(SKCanvas c)
    {
        c.Solid(Circle(0, 0, 274), Gold, 4);
        c.Fill(Circle(0, 0, 252), Glow(0, 0, 252, Rgb(0x1FA3C4), Rgb(0x12709F), Navy));
        var line = Rgb(0x63DCD6).Alpha(.55f);
        foreach (int radius in new[] { 62, 124, 186, 250 }) c.Line(Circle(0, 0, radius), line, 2);
        for (int i = 0; i < 36; i++) c.At(0, 0, 1, () => c.Line(0, i % 9 == 0 ? 0 : 236, 0, 250, line, 2), i * 10);
        for (int i = 0; i < 8; i++) c.At(0, 0, 1, () => c.Solid(Circle(0, 263, 5), Gold.Light(.5f), 1.5f), i * 45);
    }

    /// <summary>Its bright edge points to the right, and it fades away counter-clockwise from there.</summary>
    static void Sweep(SKCanvas c)
    {
        var light = Rgb(0x9FFFF0);
        c.Fill(Circle(0, 0, 248), SKShader.CreateSweepGradient(default, [light.Alpha(0), light.Alpha(0), light.Alpha(.7f)], [0, .75f, 1]));
        c.Line(0, 0, 247, 0, light, 3);
    }
}
