namespace Yunfan.Art;

/// <summary>Land, roads and buildings of the city.</summary>
static class CityAtlases
{
    /// <summary>Buildings by skin and version, their shadows, and decorations.</summary>
    public static Atlas Buildings() => Atlas.Of("Build_Light", onMap: true)
        .Family(@"build_(\d+)_(\d)", a => Building(Int(a[0]), Int(a[1])));

    /// <summary>Shores and roads. Their origin is the cell's lowest small grid, a quarter above the lower tip.</summary>
    public static Atlas Borders()
    {
        var atlas = Atlas.Of("TileBorder_Light", onMap: true)
            .Each("1_{0}", Enumerable.Range(0, Tiles.ShoreMasks.Length), i => Floor(130, 66, c =>
            {
                if (i == 0) Tiles.Meadow(c);
                else Tiles.Shore(c, Tiles.ShoreMasks[i]);
            }));
        for (int kind = 0; kind < 5; kind++)
            for (int joins = 0; joins < 16; joins++)
            {
                bool[] on = [(joins & 8) > 0, (joins & 4) > 0, (joins & 2) > 0, (joins & 1) > 0];
                int k = kind;
                atlas[$"road_{kind}_{string.Concat(on.Select(b => b ? '1' : '0'))}"] =
                    new(64, 32, 32, 32, c => Tiles.Road(c, k, on[0], on[1], on[2], on[3]));
            }
        return atlas;
    }

    public static Atlas Floors() => Atlas.Of("MapFloor", onMap: true)
        .Each("grid_floor_{0}", [1, 2], i => new(64, 32, 32, 32, c => Tiles.Mark(c, i == 1)));

    static Sprite Floor(float w, float h, Action<SKCanvas> paint) => new(w, h, w / 2, h - 1, paint) { Pivot = new(.5f, .25f) };

    /// <summary>A building stands with its plot's front tip in the middle of the lower edge.</summary>
    static Sprite Building(int id, int version)
    {
        float w = Art.Buildings.ById(id).Size * 64 + 56, h = Art.Buildings.ById(id).Size * 32 + 150 + version * 40;
        return new(w, h, w / 2, h, c => Art.Buildings.Draw(c, id, version)) { Pivot = new(.5f, 0) };
    }

    static int Int(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
