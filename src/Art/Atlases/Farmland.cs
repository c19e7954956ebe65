/*
 * Paints the ground, crops and towns of the world map's homes in one atlas and the parts of a
 * radar in another. A crop picture is one small painter, such as Sprout, that Crop repeats nine
 * times, and Town sets buildings and trees on an island. Plots are slanted diamonds, and Floor's
 * furrows and Crop's plants follow the same grid, so the two have to change together. Radar's
 * globe and beam are separate pictures of nearly the same radius.
 */
namespace Yunfan.Art;

/// <summary>The homes of the world map with their plots and crops, and the radar that finds them.</summary>
static class Farmland
{
    /// <summary>A plot's width; a town stands on three by three of them.</summary>
    const float Plot = 200;
    /// <summary>
    /// These numbers are part of the picture names: seeds 101081 to 101086 and towns 270001 to
    /// 270003. Taking the first one away gives the index of the crop or the look of the town.
    /// </summary>
    const int FirstSeed = 101081, FirstTown = 270001;

    /// <summary>
    /// The order is that of the seeds, so a crop put in the middle moves the later ones to other
    /// seeds. Homes takes its range from the length.
    /// </summary>
    static readonly string[] crops = ["wheat", "corn", "carrot", "pumpkin", "apple", "grape"];

    /// <summary>Crops and towns hang by the middle of their lower edge, floors by their middle.</summary>
    public static Atlas Homes()
    {
        var a = Atlas.Of("NWIslandCell", onMap: true);
        a["floor"] = Sprite.Round(236, 160, Floor);
        a["floor_next"] = Sprite.Round(200, 104, NextFloor);
        a["bonus"] = Sprite.Round(220, 120, Bonus);
        a["tile_plant_grow_1"] = Crop(Sprout);
        a["tile_plant_discard_3"] = Crop(Stubble);
        a.Each("tile_plant_{0}_2", FirstSeed, FirstSeed + crops.Length - 1, seed => Crop(c =>
        {
            Sprout(c);
            Items.Draw(c, crops[seed - FirstSeed], 0, -19, 40);
        }));
        // The town's origin lies at (330, 400), which leaves 40 of the canvas below it.
        return a.Each("city_{0}", FirstTown, FirstTown + 2,
            id => Sprite.Standing(660, 440, 330, 400, c => Town(c, id - FirstTown)) with { Scale = 1.5f });
    }

    static void Floor(SKCanvas c)
    {
        c.Blur(Poly(14, -108, 10, 0, -46, 108, 10, 0, 68), Shallow.Alpha(.8f), 4);
        c.Line(Poly(12, -100, 10, 0, -40, 100, 10, 0, 62), Foam.Alpha(.9f), 5);
        // The soil reaches down to 59 and the grass painted over it only to 49, which leaves a
        // strip 10 high as the plot's front edge.
        c.Solid(Poly(10, -96, -2, 0, -30, 96, -2, 96, 11, 0, 59, -96, 11), Soil.Dark(.15f), 2);
        c.Solid(Poly(10, -98, 0, 0, -49, 98, 0, 0, 49), Grass, 2);
        c.Solid(Poly(8, -80, 0, 0, -40, 80, 0, 0, 40), Soil.Light(.05f), 1.6f, .5f);
        // The first furrow runs from (-50, 3) to (6, -25), and each next one lies 22 to the right
        // and 11 down, the spacing of Crop's rows.
        for (int row = -1; row <= 1; row++)
            c.Line(-28 + row * 22, 14 + row * 11, 28 + row * 22, -14 + row * 11, Soil.Dark(.22f), 7);
    }

    static void NextFloor(SKCanvas c)
    {
        using var shape = Poly(12, -92, 0, 0, -46, 92, 0, 0, 46);
        c.Fill(shape, White.Alpha(.36f));      // what is paler takes no touch
        c.Dashes(shape, White, 4, 13, 11);
        c.Line(-20, 0, 20, 0, White, 8);
        c.Line(0, -14, 0, 14, White, 8);
    }

    static void Bonus(SKCanvas c)
    {
        // The same diamond as in NextFloor, so both pictures mark the same ground.
        using var rim = Poly(10, -92, 0, 0, -46, 92, 0, 0, 46);
        c.Blur(rim.Thick(12), Gold, 4);
        c.Line(rim, Gold.Light(.6f), 4);
    }

    /// <summary>Three rows of three plants, the far ones first.</summary>
    static Sprite Crop(Action<SKCanvas> plant) => Sprite.Standing(Plot, 124, Plot / 2, 124, c =>
    {
        // Counting down paints from back to front: the first plant stands at (0, -70) and the last
        // at (0, -26), so near plants cover those behind them.
        for (int y = 1; y >= -1; y--)
            for (int x = 1; x >= -1; x--) c.At((x - y) * 22, -48 - (x + y) * 11, 1, () => plant(c));
    });

    /// <summary>
    /// The root is at (0, 0), because Crop moves the origin to each plant's foot.
    /// </summary>
    static void Sprout(SKCanvas c) => c.Solid(Svg("M0 0 Q-4 -18 -15 -15 Q-14 -3 0 0 Q3 -22 16 -19 Q16 -4 0 0 Z"), Leaf, 1.6f, .5f);

    static void Stubble(SKCanvas c) => c.Tube(Svg("M0 0 Q-2 -20 11 -13 M0 0 Q0 -14 -11 -7"), Sand.Dark(.3f), 3);

    /// <summary>Low enough to leave the plots behind it in sight.</summary>
    static void Town(SKCanvas c, int look)
    {
        (int Building, float X, float Y, float Size)[][] towns =
        [
            [(301, 3.7f, 3.7f, .9f), (101, 1, 4.4f, 1.25f), (205, 4.4f, 1, .9f), (101, 1.2f, 1.2f, 1.35f)],
            [(305, 3.7f, 3.7f, .9f), (103, 1, 4.4f, 1.2f), (303, 4.4f, 1, 1.2f), (308, 1.2f, 1.2f, .95f)],
            [(307, 3.7f, 3.7f, 1.1f), (115, 1, 4.4f, 1.3f), (302, 4.4f, 1, 1.15f), (309, 1.2f, 1.2f, 1.35f)],
        ];
        (int X, int Y)[] land = [.. from x in Enumerable.Range(0, 4) from y in Enumerable.Range(0, 4) select (x, y)];
        c.At(0, -22, 1, () =>
        {
            Tiles.Island(c, land);
            var iso = new Iso(c);
            void Stand(float x, float y, float size, Action paint) => c.At(iso.At(x, y).X, iso.At(x, y).Y, size, paint);

            Stand(4, 7.2f, 1.1f, () => Nature.Tree(c, look + 1));
            Stand(7.2f, 4, 1.1f, () => Nature.Pine(c, look + 2));
            // The remainder lets looks past the last list start over. Houses come after the tree
            // and the pine but before the palms, flowers and bush, and whatever is painted later
            // covers what is there.
            foreach (var (building, x, y, size) in towns[look % towns.Length]) Stand(x, y, size, () => Buildings.Draw(c, building));
            Stand(.6f, 7.2f, 1.1f, () => Nature.Palm(c, look + 3));
            Stand(7.2f, .6f, 1.1f, () => Nature.Palm(c, look + 4));
            Stand(.5f, 3.6f, 1, () => Nature.Flowers(c, look));
            Stand(3.6f, .5f, 1, () => Nature.Bush(c, look));
        });
    }

    public static Atlas Radar()
    {
        // Entry 0 colours "level_1". The range follows the length, so another colour here adds
        // another bar.
        SKColor[] grades = [Leaf, Palette.Sky, Amber, Coral];
        var a = Atlas.Of("NWorld_Rob").Each("level_{0}", 1, grades.Length, i =>
            Sprite.Boxed(72, 34, c => c.Solid(Box(2, 2, 68, 30, 15), grades[i - 1], 2)).Stretch(18, 0, 18, 0));
        a["globe"] = Sprite.Round(660, 660, Globe) with { Scale = 1.5f };
        a["sweep"] = Sprite.Round(620, 620, c =>
        {
            // Clear for the first .72 of the turn, then denser up to .6 at its end. The gradient
            // starts and ends on the positive x axis, so the line drawn there forms the beam's
            // bright edge.
            using var beam = SKShader.CreateSweepGradient(default, [Shallow.Alpha(0), Shallow.Alpha(0), Shallow.Alpha(.6f)], [0, .72f, 1]);
            c.Fill(Circle(0, 0, 304), beam);
            c.Line(0, 0, 302, 0, Foam.Alpha(.8f), 3);
        }) with
        { Scale = 1 };
        return a;
    }

    static void Globe(SKCanvas c)
    {
        c.Solid(Circle(0, 0, 324), Gold, 3);
        using var water = Circle(0, 0, 306);
        c.Fill(water, Glow(-70, -90, 420, Palette.Sea, SeaDeep, Navy));
        c.Inside(water, () =>
        {
            for (int i = 0; i < 14; i++)
            {
                // A turn of 2.4 radians is about 137.5 degrees and spreads the islands in a
                // spiral. The reach grows from 70 to 70 + 16.5 * 13 = 284.5, so their origins stay
                // inside the water's radius of 306.
                float turn = i * 2.4f, reach = 70 + 16.5f * i;
                (int, int)[] cells = i % 3 == 0 ? [(0, 0), (1, 0), (0, 1)] : i % 3 == 1 ? [(0, 0), (1, 0)] : [(0, 0)];
                c.At(reach * Cos(turn), reach * Sin(turn), .3f, () => Tiles.Island(c, cells));
            }
            for (int r = 100; r < 306; r += 100) c.Line(Circle(0, 0, r), Foam.Alpha(.3f), 2);
            c.Line(Svg("M-306 0 H306 M0 -306 V306"), Foam.Alpha(.3f), 2);
        });
        c.Line(water, Gold.Ink(), 3);
        // Twenty-four marks 15 degrees apart fill the circle. They lie from 311 to 319, on the
        // gold ring between 306 and 324.
        for (int i = 0; i < 24; i++) c.At(0, 0, 1, () => c.Line(0, -319, 0, -311, Gold.Dark(.4f), 3), i * 15);
    }
}
