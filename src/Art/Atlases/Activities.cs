namespace Yunfan.Art;

/// <summary>What the layouts make banners of: the places, and the large signs of the cards.</summary>
static class ActivityAtlases
{
    public static Atlas[] All() => [Places(), Signs()];

    static Atlas Places()
    {
        var a = Atlas.Of("Places")
            .Family("([a-z]+)", w => Enum.TryParse<Scenery>(w.Parts[0], ignoreCase: true, out var scenery) ? Place(scenery) : null);
        a["islet"] = new(420, 280, 210, 212, Backgrounds.Islet) { Scale = 1.5f };
        return a;
    }

    /// <summary>Its horizon lies in the middle, which is all that a low banner shows.</summary>
    static Sprite Place(Scenery scenery) =>
        Sprite.Boxed(680, 440, c => Backgrounds.Place(c, SKRect.Create(680, 540), scenery, (int)scenery)) with { Scale = 1.25f };

    static Atlas Signs()
    {
        var a = Atlas.Of("ActivityCard");
        a["calendar"] = Sign("calendar");
        a["crown"] = Sign("crown");
        a["island"] = Sprite.Round(310, 240, Island) with { Scale = 1.5f };
        return a;
    }

    static Sprite Sign(string symbol) => Sprite.Round(260, 260, c =>
    {
        Items.Draw(c, symbol, 0, 0, 220);
        Fx.Sparks(c, 0, 0, 115, 5, symbol.Length);
    }) with
    { Scale = 1.5f };

    static void Island(SKCanvas c)
    {
        c.Fill(Oval(0, 70, 150, 44), Shallow.Alpha(.7f));
        c.Solid(Oval(0, 60, 124, 34), Sand, 3);
        c.At(90, 60, .9f, () => Nature.Palm(c, 2));
        foreach (var (x, y, size) in new[] { (0f, -12f, 140f), (-70, 36, 70), (56, 44, 56) }) Items.Draw(c, "gem", x, y, size);
        Fx.Sparks(c, 0, -10, 100, 6, 3);
    }
}
