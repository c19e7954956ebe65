namespace Yunfan.Art;

/// <summary>Land, roads, buildings and passers-by of the city.</summary>
static class CityAtlases
{
    const int FirstCar = 104;
    static readonly SKColor[] CarPaints = [Coral, Gold, Sky, Leaf, White];

    public static IEnumerable<Atlas> All() => [Buildings(), Borders(), Floors(), People(), Actions(1), Actions(2)];

    /// <summary>Buildings by skin and version, their shadows, and decorations by the grids that they cover.</summary>
    static Atlas Buildings()
    {
        var a = Atlas.Of("Build_Light", onMap: true)
            .Family(@"build_25_(\d+)", w => Building(201, 2, c => Art.Buildings.DrawHall(c, w.Id)))
            .Family(@"build_(\d+)_(\d)", w => Building(w.Id, w.Second, c => Art.Buildings.Draw(c, w.Id, w.Second)))
            .Family(@"beauty_(\d+)_(\d)x", w => Beauty(w.Id, w.Second));
        foreach (var plan in Art.Buildings.All)
            for (int version = 1; version < 4; version++) a.Want($"build_{plan.Id}_{version}");
        a.Want("build_25_1");
        for (int i = 1; i <= Decor.Plots; i++) a.Want($"beauty_{i}_{(i % 4 == 0 ? 2 : 1)}x");
        for (int i = 0; i < Decor.Plants; i++) a.Want($"beauty_{Decor.FirstPlant + i}_1x");
        return a;
    }

    /// <summary>Shores and roads. Their origin is the cell's lowest small grid, a quarter above the lower tip.</summary>
    static Atlas Borders()
    {
        var a = Atlas.Of("TileBorder_Light", onMap: true);
        a.Family(@"(\d+)_(\d+)", w =>
        {
            var land = Tiles.Lands[(w.Id + Tiles.Lands.Length - 1) % Tiles.Lands.Length];
            int shape = w.Second;
            if (shape > Tiles.ShoreMasks.Length) return null;
            // The last number is open water: nothing to see, but never a white tile either
            return Cell(c =>
            {
                if (shape == 0) Tiles.Meadow(c, land: land);
                else if (shape < Tiles.ShoreMasks.Length) Tiles.Shore(c, Tiles.ShoreMasks[shape], land: land);
            });
        });
        for (int tile = 1; tile <= Tiles.Lands.Length; tile++)
            for (int shape = 0; shape <= Tiles.ShoreMasks.Length; shape++) a.Want($"{tile}_{shape}");
        // Wide streets: number of lanes, then the piece. Kerb right and left, dashes right, left and in the middle
        (string, bool, bool, bool, bool, bool)[] lanes =
        [
            ("1_1", true, true, false, false, true), ("1_2", false, false, false, false, false),
            ("2_1", true, false, false, false, false), ("2_2", false, true, false, false, false), ("2_3", false, true, true, false, false),
            ("2_4", true, false, false, true, false), ("3_1", false, false, false, false, false), ("3_2", false, false, true, true, false),
        ];
        foreach (var (name, kr, kl, dr, dl, dm) in lanes) a["roadLane_" + name] = new(66, 34, 33, 33, c => Tiles.Lane(c, kr, kl, dr, dl, dm));
        for (int kind = 0; kind < 5; kind++)
            for (int joins = 0; joins < 16; joins++)
            {
                bool[] on = [(joins & 8) > 0, (joins & 4) > 0, (joins & 2) > 0, (joins & 1) > 0];
                int k = kind;
                a[$"road_{kind}_{string.Concat(on.Select(b => b ? '1' : '0'))}"] =
                    new(66, 34, 33, 33, c => Tiles.Road(c, k, on[0], on[1], on[2], on[3]));
            }
        return a;
    }

    static Atlas Floors() => Atlas.Of("MapFloor", onMap: true)
        .Each("grid_floor_{0}", 1, 2, i => new(64, 32, 32, 32, c => Tiles.Mark(c, i == 1 ? .9f : .78f)));

    /// <summary>
    /// Passers-by, four steps each: "{who}-1-{step}" walks up to the right, "{who}-2-{step}" down to the left. From 104 on they are cars.
    /// </summary>
    static Atlas People()
    {
        var a = Atlas.Of("CityMapNPC_Light", onMap: true).Family(@"(\d+)-([12])-(\d+)", w =>
        {
            int step = int.Parse(w.Parts[2], CultureInfo.InvariantCulture);
            if (w.Id >= FirstCar)
                return Sprite.Standing(60, 48, 28, 36, c => Nature.Car(c, CarPaints[(w.Id - FirstCar) % CarPaints.Length], w.Second == 1));
            return Sprite.Standing(56, 76, 28, 70, c => c.At(0, 0, .34f, () => Heroes.Walker(c, Heroes.ById(w.Id), w.Second == 1, step)));
        });
        for (int who = 1; who < 13; who++)
            for (int way = 1; way < 3; way++)
                for (int step = 1; step < 5; step++) a.Want($"{who}-{way}-{step}");
        for (int i = 0; i < CarPaints.Length; i++)
            for (int way = 1; way < 3; way++) a.Want($"{FirstCar + i}-{way}-1");
        return a;
    }

    /// <summary>How a building goes up: scaffolding, dust and sparks, played in order.</summary>
    static Atlas Actions(int id)
    {
        var a = Atlas.Of("BuildAction_" + id, onMap: true);
        for (int i = 0; i < 8; i++)
        {
            int frame = i;
            a[$"{id}_{i + 1:00}"] = Sprite.Standing(220, 220, 110, 170, c => Fx.Building(c, id, frame, 8)) with { Scale = 1.5f };
        }
        return a;
    }

    /// <summary>A cell's piece, a hair larger than the cell so that no gap shows between neighbours.</summary>
    public static Sprite Cell(Action<SKCanvas> paint) => new(130, 66, 65, 65, paint) { Pivot = new(.5f, 17f / 66) };

    /// <summary>A building stands with its plot's front tip in the middle of the lower edge.</summary>
    static Sprite Building(int id, int version, Action<SKCanvas> paint)
    {
        float w = Art.Buildings.ById(id).Size * 64 + 56, h = Art.Buildings.ById(id).Size * 32 + 150 + version * 40;
        return new(w, h, w / 2, h, paint) { Pivot = new(.5f, 0) };
    }

    static Sprite Beauty(int id, int span) =>
        new(span * 64 + 30, span * 32 + 80, span * 32 + 15, span * 32 + 80, c => Decor.Draw(c, id, span)) { Pivot = new(.5f, 0) };
}
