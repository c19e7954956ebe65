namespace Yunfan.Art;

/// <summary>
/// The ground: land with its shore, roads and placement marks. A shore piece is the land of its eight neighbours, cut to one
/// cell, so pieces always join. Cell (x, y) has its front tip at (w/2 * (x - y), -w/4 * (x + y)).
/// </summary>
public static class Tiles
{
    /// <summary>The colours of a kind of land: what grows, its darker side, the beach and the earth below.</summary>
    public sealed record Land(SKColor Top, SKColor Deep, SKColor Beach, SKColor Earth);

    /// <summary>Kinds of land by tile number from 1, one for each chapter of the sea. The first is the player's own.</summary>
    public static readonly Land[] Lands =
    [
        new(Grass, GrassDeep, Sand, Soil),
        new(Rgb(0xFFC2AE), Rgb(0xE98C84), Rgb(0xFFF1DC), Rgb(0xD28A78)),      // coral
        new(Rgb(0xE9B857), Rgb(0xC07B36), Sand, Rgb(0xA8683F)),               // autumn
        new(Rgb(0x8FB5A8), Rgb(0x5C857F), Rgb(0xCFD6CC), Rgb(0x66708A)),      // ghosts
        new(Rgb(0xF7D58A), Rgb(0xDDA750), Rgb(0xFFEEC4), Rgb(0xC98B57)),      // desert
        new(Rgb(0xB79BE0), Rgb(0x8468BC), Rgb(0xE4D8F0), Rgb(0x64548F)),      // ink
        new(Rgb(0x5DB86A), Rgb(0x35875A), Rgb(0xDCCB92), Rgb(0x8A6240)),      // old forest
        new(Rgb(0xF2F8FF), Rgb(0xB9D2EC), Rgb(0xDDEBFA), Rgb(0x8FA6C6)),      // snow
        new(Rgb(0x8C8297), Rgb(0x5D5470), Rgb(0xC3B5B0), Rgb(0x6A4A55)),      // ashes
        new(Rgb(0x7C9BE8), Rgb(0x5468BE), Rgb(0xE2E4FF), Rgb(0x4A4C94)),      // starlight
    ];

    const float Side = 100; // one cell's edge while shapes are made flat

    /// <summary>From flat cell units to the screen, for cells w wide.</summary>
    static SKMatrix Lay(float w) => new(w / 2 / Side, -w / 2 / Side, 0, -w / 4 / Side, -w / 4 / Side, 0, 0, 0, 1);

    public static SKPath Diamond(float w) => Box(0, 0, Side, Side).With(Lay(w));

    /// <summary>
    /// An island: shallow water, foam, beach and meadow around the given cells. Inner corners are rounded by the given part
    /// of a cell; up to a third of a cell, shore pieces give the same picture.
    /// </summary>
    public static void Island(SKCanvas c, IReadOnlyCollection<(int X, int Y)> cells, float w = 128, float round = .34f, Land? land = null)
    {
        land ??= Lands[0];
        var coast = new Coast(cells, w, round, land);
        coast.Water(c);
        coast.Ground(c);
        foreach (var (x, y) in cells) Floor(c, land, x, y, w);
        coast.Edge(c);
    }

    /// <summary>The rings around a group of cells, from the open water inwards.</summary>
    sealed class Coast
    {
        readonly float step;
        readonly Land tone;
        readonly SKPath beach, meadow, far, near;

        public Coast(IReadOnlyCollection<(int X, int Y)> cells, float w, float round, Land land)
        {
            (step, tone) = (w / 128, land);
            using var all = new SKPathBuilder();
            foreach (var (x, y) in cells) all.AddRect(SKRect.Create(x * Side - .5f, y * Side - .5f, Side + 1, Side + 1), SKPathDirection.Clockwise);
            using var squares = all.Detach();
            var core = squares.Simplify() ?? squares;
            SKPath Grown(float by)
            {
                var wide = core.Plus(core.Thick((by + round) * 2 * Side));
                return wide.Minus(wide.Thick(round * 2 * Side)).With(Lay(w));
            }
            (far, near, beach, meadow) = (Grown(.86f), Grown(.66f), Grown(.3f), Grown(.1f));
        }

        public void Water(SKCanvas c)
        {
            c.Blur(far, Shallow.Alpha(.3f), 3.4f * step);
            c.Blur(near, Shallow.Alpha(.45f), 2.6f * step);
            // Soft, because the pieces of a cape's tip know too little of each other to meet exactly
            c.Blur(beach.Moved(0, 8 * step).Thick(12 * step), Foam.Alpha(.6f), 3.4f * step);
        }

        public void Ground(SKCanvas c)
        {
            using var wet = beach.Moved(0, 8 * step);
            c.Line(wet, Foam.Alpha(.85f), 4.4f * step);
            c.Fill(wet, tone.Earth);
            c.Fill(beach.Moved(0, 4 * step), tone.Earth.Light(.2f));
            c.Fill(beach, tone.Beach);
            c.Rim(beach, 0, -2.5f * step, White.Alpha(.7f));
            c.Fill(meadow.Moved(0, 3.5f * step), tone.Deep.Dark(.18f));
            c.Fill(meadow, tone.Top);
        }

        public void Edge(SKCanvas c) => c.Rim(meadow, -2 * step, -2 * step, tone.Top.Light(.5f).Alpha(.8f));
    }

    /// <summary>One meadow cell: a breath of light and a few blades of grass.</summary>
    static void Floor(SKCanvas c, Land land, int x, int y, float w)
    {
        c.Save();
        var lay = Lay(w);
        c.Concat(in lay);
        c.Translate(x * Side, y * Side);
        int seed = x * 31 + y * 57 + 7;
        if ((x + y) % 2 == 0) c.Fill(Box(-2, -2, Side + 4, Side + 4), land.Top.Light(.2f).Alpha(.5f));
        for (int i = 0; i < 4; i++)
        {
            float a = 12 + Chance(seed, i) * 76, b = 12 + Chance(seed, i + 20) * 76;
            c.Line(Svg($"M{a} {b} l3 9 M{a} {b} l9 3"), land.Deep.Alpha(.5f), 2.6f);
        }
        c.Restore();
    }

    /// <summary>A floor piece: one whole meadow cell.</summary>
    public static void Meadow(SKCanvas c, int x = 0, int y = 0, float w = 128, Land? land = null) => c.Cut(Diamond(w).Thick(1).Plus(Diamond(w)), () =>
    {
        land ??= Lands[0];
        c.Fill(Diamond(w).Thick(2), land.Top);
        c.Fill(Diamond(w), land.Top);
        c.At(-(x - y) * w / 2, (x + y) * w / 4, 1, () => Floor(c, land, x, y, w));
    });

    /// <summary>A cell that has broken loose, with the earth below it.</summary>
    public static void Slab(SKCanvas c, Land land, float depth, float w = 128)
    {
        foreach (int side in new[] { -1, 1 })
            c.Fill(Poly(0, side * w / 2, -w / 4, 0, -2, 0, depth, side * w / 2, depth - w / 4), side < 0 ? land.Earth : land.Earth.Dark(.17f));
        Meadow(c, w: w, land: land);
    }

    /// <summary>
    /// The shore piece of a water cell. Bits of land around it, from 1: up-left, up, up-right, right, down-right, down, down-left, left.
    /// </summary>
    public static void Shore(SKCanvas c, int landAround, float w = 128, Land? land = null)
    {
        (int, int)[] steps = [(-1, 1), (0, 1), (1, 1), (1, 0), (1, -1), (0, -1), (-1, -1), (-1, 0)];
        var cells = steps.Where((_, i) => (landAround >> i & 1) == 1).ToList();
        if (cells.Count == 0) return;
        land ??= Lands[0];
        // The meadow of the floor pieces reaches to the beach
        var coast = new Coast(cells, w, .34f, land with { Top = Mix(land.Top, land.Top.Light(.2f), .5f) });
        // Clear water meets its neighbour exactly; solid ground overlaps it by a hair
        c.Save();
        using var cell = Diamond(w);
        c.ClipPath(cell, SKClipOperation.Intersect, false);
        coast.Water(c);
        c.Restore();
        c.Cut(cell.Plus(cell.Thick(1)), () => { coast.Ground(c); coast.Edge(c); });
    }

    /// <summary>Which land bits to draw for border shapes 1 to 46.</summary>
    public static readonly byte[] ShoreMasks =
        [0, 7, 4, 28, 16, 112, 64, 193, 1, 65, 119, 20, 5, 221, 80, 29, 209, 197, 92, 113, 23, 71, 116, 68, 17, 199, 31, 124, 241, 87, 93, 117, 213,
         21, 84, 81, 69, 245, 215, 95, 125, 85, 247, 223, 127, 253, 255];

    // ---- Roads: one small grid each, w wide ----

    static readonly SKColor[] Surface = [Slate, Rgb(0x8C96AE), Rgb(0xE6CFA4), Rgb(0xD98B6A), Rgb(0xC9965F)];

    /// <summary>A piece of road 1 to 4 (street, flagstones, brick, planks) that joins its neighbours where told.</summary>
    public static void Road(SKCanvas c, int kind, bool upLeft, bool downLeft, bool upRight, bool downRight, float w = 64)
    {
        c.Save();
        var lay = Lay(w);
        c.Concat(in lay);
        // A road runs on a little under its neighbour; what would mark its end lies farther out and is cut off
        c.ClipRect(SKRect.Create(-2, -2, Side + 4, Side + 4));
        const float a = 14, b = Side - a, arm = 70;
        SKPath Shape(float g)
        {
            var p = Box(a - g, a - g, b - a + 2 * g, b - a + 2 * g, 20);
            if (upLeft) p = p.Plus(Box(a - g, 50, b - a + 2 * g, arm));
            if (downRight) p = p.Plus(Box(a - g, 50 - arm, b - a + 2 * g, arm));
            if (upRight) p = p.Plus(Box(50, a - g, arm, b - a + 2 * g));
            if (downLeft) p = p.Plus(Box(50 - arm, a - g, arm, b - a + 2 * g));
            return p;
        }
        var color = Surface[kind];
        using var road = Shape(0);
        c.Fill(Shape(9), kind == 4 ? Wood.Dark(.2f) : Rgb(0xF3E7D0));
        c.Fill(road, color);
        c.Inside(road, () =>
        {
            switch (kind)
            {
                case 1:
                    bool alongY = upLeft || downRight, alongX = upRight || downLeft;
                    if (alongX && !alongY) for (int i = 0; i < 2; i++) c.Fill(Box(12 + i * 50, 46, 26, 8, 2), White.Alpha(.85f));
                    if (alongY && !alongX) for (int i = 0; i < 2; i++) c.Fill(Box(46, 12 + i * 50, 8, 26, 2), White.Alpha(.85f));
                    break;
                case 4:
                    for (float i = 0; i < Side; i += 14) c.Line(0, i, Side, i, Wood.Dark(.25f).Alpha(.7f), 2.5f);
                    break;
                default:
                    for (int i = 0; i < 5; i++)
                        for (int k = -1; k < 5; k++)
                        {
                            float t = Chance(kind * 7 + i * 5 + k);
                            c.Fill(Box(k * 25 + i % 2 * 12 + 1.5f, i * 20 + 1.5f, 22, 17, 4),
                                t < .5f ? color.Light(.1f + t * .3f) : color.Dark((t - .5f) * .2f));
                        }
                    break;
            }
        });
        c.Rim(road, 4, 4, NavyDeep.Alpha(.16f));
        c.Restore();
    }

    /// <summary>
    /// A grid of a street with lanes that runs up to the left. Kerbs stand on the given sides, dashes part it from the next lane.
    /// </summary>
    public static void Lane(SKCanvas c, bool kerbRight, bool kerbLeft, bool dashRight, bool dashLeft, bool dashMiddle, float w = 64)
    {
        c.Save();
        var lay = Lay(w);
        c.Concat(in lay);
        c.Fill(Box(-1.5f, -1.5f, Side + 3, Side + 3), Surface[1]);
        var (kerb, dash) = (Rgb(0xF3E7D0), White.Alpha(.85f));
        if (kerbLeft) c.Fill(Box(-1.5f, -1.5f, 11, Side + 3), kerb);
        if (kerbRight) c.Fill(Box(Side - 9.5f, -1.5f, 11, Side + 3), kerb);
        if (dashLeft) c.Fill(Box(-1.5f, 22, 6, 56), dash);
        if (dashRight) c.Fill(Box(Side - 4.5f, 22, 6, 56), dash);
        if (dashMiddle) foreach (var y in new[] { 12f, 62 }) c.Fill(Box(46, y, 8, 26, 2), dash);
        c.Restore();
    }

    /// <summary>The mark on a grid while something is placed. It is white: the game gives it the colour of what lies there.</summary>
    public static void Mark(SKCanvas c, float strength)
    {
        using var d = Box(6, 6, Side - 12, Side - 12, 14).With(Lay(64));
        c.Fill(d, White.Alpha(strength));
        c.Line(d, White, 1.6f);
    }
}
