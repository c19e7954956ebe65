namespace Yunfan.Art;

/// <summary>A whole island town, for pictures that show one.</summary>
public static class Town
{
    /// <summary>What stands where: building, its front grid, version.</summary>
    static readonly (int Id, int X, int Y, int Version)[] Plots =
    [
        (201, 8, 8, 1), (114, 3, 3, 1), (102, 0, 4, 2), (104, 4, 0, 2), (308, 0, 0, 1),
        (106, 14, 14, 1), (302, 18, 16, 1), (113, 16, 18, 1), (107, 3, 7, 1), (108, 7, 3, 1),
        (111, 10, 14, 1), (303, 8, 14, 1), (110, 14, 10, 1), (307, 14, 8, 1),
    ];

    static readonly (float X, float Y, Action<SKCanvas, int> Plant)[] Greens =
    [
        (2.5f, 5.4f, Nature.Tree), (2.6f, 3.5f, Nature.Bush), (5.4f, 2.5f, Nature.Tree), (3.5f, 2.5f, Nature.Flowers), (1.4f, 7.5f, Nature.Palm),
            (7.5f, 1.4f, Nature.Palm),
        (3.4f, 10.5f, Nature.Tree), (4.6f, 10.6f, Nature.Bush), (5.4f, 11.5f, Nature.Pine), (10.5f, 3.4f, Nature.Pine), (10.6f, 4.6f, Nature.Tree),
            (11.5f, 5.4f, Nature.Bush),
        (7.5f, 12.5f, Nature.Tree), (12.5f, 7.5f, Nature.Tree), (7.5f, 10.5f, Nature.Flowers), (10.5f, 7.5f, Nature.Flowers),
            (12.5f, 12.5f, Nature.Pine), (7.4f, 7.4f, Nature.Flowers),
        (9.4f, 16.5f, Nature.Palm), (16.5f, 9.4f, Nature.Palm), (12.5f, 17.5f, Nature.Tree), (17.5f, 12.5f, Nature.Tree), (18.7f, 14.6f, Nature.Pine),
            (18.6f, 18.6f, Nature.Tree), (14.6f, 18.6f, Nature.Pine), (15.5f, 18.9f, Nature.Bush),
    ];

    /// <summary>The town with its lowest cell's front tip at the origin; a larger rounding makes a softer coast.</summary>
    public static void Draw(SKCanvas c, float round = .34f)
    {
        var cells = new List<(int, int)>();
        for (int x = 0; x < 10; x++) for (int y = 0; y < 10; y++) if (Math.Abs(x - y) <= 3) cells.Add((x, y));
        cells.AddRange([(2, 6), (3, 7), (5, 1), (6, 2), (8, 4)]);
        Tiles.Island(c, cells, round: round);
        var iso = new Iso(c);
        bool IsRoad(int x, int y) => Math.Abs(x / 2 - y / 2) <= 3 && x is >= 0 and < 20 && y is >= 0 and < 20 && (x is 6 or 13 || y is 6 or 13);
        for (int y = 19; y >= 0; y--)
            for (int x = 19; x >= 0; x--)
                if (IsRoad(x, y))
                {
                    var p = iso.At(x, y);
                    c.At(p.X, p.Y, 1, () => Tiles.Road(c, 1, IsRoad(x, y + 1), IsRoad(x - 1, y), IsRoad(x + 1, y), IsRoad(x, y - 1)));
                }

        var things = new List<(float Depth, float X, float Y, Action Paint)>();
        foreach (var (id, x, y, version) in Plots) things.Add((x + y + Buildings.ById(id).Size, x, y, () => Buildings.Draw(c, id, version)));
        foreach (var (x, y, plant) in Greens) things.Add((x + y, x, y, () => plant(c, (int)(x * 7 + y * 3))));
        foreach (var (x, y) in new[] { (5.6f, 5.9f), (7.3f, 5.7f), (12.7f, 14.4f), (5.6f, 12.6f), (12.5f, 5.7f), (14.3f, 7.3f) })
            things.Add((x + y, x, y, () => Nature.Lamp(c)));
        SKColor[] paint = [Coral, Gold, Sky, Leaf, White];
        (float X, float Y, bool Down)[] cars = [(6.3f, 9.5f, false), (9.5f, 6.3f, true), (13.3f, 15.2f, false), (10.2f, 13.3f, true),
            (6.3f, 3.2f, false), (2.4f, 6.3f, true)];
        for (int i = 0; i < cars.Length; i++)
        {
            var (car, n) = (cars[i], i);
            things.Add((car.X + car.Y, car.X, car.Y, () => c.At(0, 0, 1, () => Nature.Car(c, paint[n % 5]), 0, !car.Down)));
        }
        (float X, float Y, int Hero)[] people = [(7.2f, 8.6f, 1), (5.4f, 6.4f, 11), (9.4f, 7.2f, 8), (12.4f, 9.4f, 2), (2.2f, 2.5f, 12),
            (7.3f, 13.6f, 25), (13.7f, 7.4f, 9)];
        foreach (var (x, y, hero) in people) things.Add((x + y, x, y, () => c.At(0, 0, .2f, () => Heroes.Figure(c, Heroes.All[hero]))));
        foreach (var thing in things.OrderByDescending(t => t.Depth))
        {
            var p = iso.At(thing.X, thing.Y);
            c.At(p.X, p.Y, 1, thing.Paint);
        }
    }
}
