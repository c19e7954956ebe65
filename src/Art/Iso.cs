namespace Yunfan.Art;

/// <summary>
/// Solid blocks on the city's ground. The front tip of a plot is the origin; x runs up to the right, y up to the left,
/// z straight up, all counted in small grids. Walls are painted flat (40 units a grid, from their upper left corner).
/// </summary>
public sealed class Iso(SKCanvas canvas, float grid = 32)
{
    public const float Flat = 40, Rise = 1.15f;
    public SKCanvas C => canvas;

    public SKPoint At(float x, float y, float z = 0) => new((x - y) * grid, -(x + y) * grid / 2 - z * grid * Rise);

    /// <summary>Paints one flat side, given three of its corners and its size in flat units.</summary>
    public void Side(SKPoint topLeft, SKPoint topRight, SKPoint bottomLeft, float w, float h, SKColor color, Action<float, float>? detail = null)
    {
        canvas.Save();
        canvas.Concat(new SKMatrix((topRight.X - topLeft.X) / w, (bottomLeft.X - topLeft.X) / h, topLeft.X,
            (topRight.Y - topLeft.Y) / w, (bottomLeft.Y - topLeft.Y) / h, topLeft.Y, 0, 0, 1));
        using var face = Box(0, 0, w, h);
        canvas.Fill(face, Across(0, 0, w * .15f, h, color.Light(.1f), color, color.Dark(.1f)));
        detail?.Invoke(w, h);
        canvas.Line(face, color.Ink().Alpha(.5f), 1.2f);
        canvas.Restore();
    }

    /// <summary>The wall that faces the light, along y.</summary>
    public void Left(float x, float y, float z, float d, float h, SKColor color, Action<float, float>? detail = null) =>
        Side(At(x, y + d, z + h), At(x, y, z + h), At(x, y + d, z), d * Flat, h * Flat, color, detail);

    /// <summary>The wall in the shade, along x.</summary>
    public void Right(float x, float y, float z, float w, float h, SKColor color, Action<float, float>? detail = null) =>
        Side(At(x, y, z + h), At(x + w, y, z + h), At(x, y, z), w * Flat, h * Flat, color.Dark(.17f), detail);

    public void Top(float x, float y, float z, float w, float d, SKColor color) =>
        Side(At(x, y + d, z), At(x + w, y + d, z), At(x, y, z), w * Flat, d * Flat, color.Light(.16f));

    public void Block(float x, float y, float z, float w, float d, float h, SKColor color,
        Action<float, float>? left = null, Action<float, float>? right = null)
    {
        Left(x, y, z, d, h, color, left);
        Right(x, y, z, w, h, color, right);
        Top(x, y, z + h, w, d, color);
    }

    /// <summary>A thin slab that stands out on all sides: plinths, floors between storeys, eaves.</summary>
    public void Ledge(float x, float y, float z, float w, float d, SKColor color, float h = .08f, float over = .07f) =>
        Block(x - over, y - over, z, w + 2 * over, d + 2 * over, h, color);

    /// <summary>A flat roof behind a low wall.</summary>
    public void Deck(float x, float y, float z, float w, float d, SKColor wall, SKColor floor)
    {
        const float t = .12f, h = .22f;
        Ledge(x, y, z, w, d, wall, h, .05f);
        Side(At(x + t, y + d - t, z + h), At(x + w - t, y + d - t, z + h), At(x + t, y + t, z + h), (w - 2 * t) * Flat, (d - 2 * t) * Flat, floor,
            (a, b) =>
        {
            canvas.Fill(Box(0, 0, a, 7), NavyDeep.Alpha(.22f));
            canvas.Fill(Box(a - 5, 0, 5, b), NavyDeep.Alpha(.12f));
        });
    }

    void Slope(SKPoint ridgeA, SKPoint ridgeB, SKPoint eaveA, float w, float h, SKColor color) =>
        Side(ridgeA, ridgeB, eaveA, w, h, color, (a, b) => canvas.Inside(Box(0, 0, a, b), () =>
        {
            for (float y = b, row = 0; y > 4; y -= 9, row++)
                for (float x = row % 2 * -5; x < a; x += 10)
                    canvas.Line(Svg($"M{x:0.#} {y - 9:0.#} v4 q5 7 10 0 v-4"), color.Dark(.34f).Alpha(.55f), 1.3f);
            canvas.Fill(Box(0, 0, a, 3.5f), color.Light(.45f).Alpha(.8f));
            canvas.Fill(Box(0, b - 3.5f, a, 3.5f), color.Dark(.3f).Alpha(.8f));
        }));

    /// <summary>A saddle roof whose ridge runs along x (or along y).</summary>
    public void Gable(float x, float y, float z, float w, float d, float rise, SKColor roof, SKColor wall, bool alongX = true, float over = .16f,
        Action<SKPoint>? front = null)
    {
        float drop = rise * over * 2 / (alongX ? d : w);
        if (alongX)
        {
            Poly3(roof.Dark(.3f), At(x - over, y + d / 2, z + rise), At(x + w + over, y + d / 2, z + rise), At(x + w + over, y + d + over, z - drop),
                At(x - over, y + d + over, z - drop));
            Poly3(wall, At(x, y + d, z), At(x, y, z), At(x, y + d / 2, z + rise));
            front?.Invoke(At(x, y + d / 2, z + rise * .4f));
            float len = w + 2 * over, run = Sqrt(d * d / 4 + rise * rise) + over;
            Slope(At(x - over, y + d / 2, z + rise), At(x + w + over, y + d / 2, z + rise), At(x - over, y - over, z - drop), len * Flat, run * Flat,
                roof.Dark(.1f));
            Poly3(roof.Light(.1f), At(x - over, y + d / 2, z + rise + .1f), At(x - over, y + d / 2, z + rise), At(x - over, y + d + over, z - drop),
                At(x - over, y + d + over, z - drop + .1f));
            Poly3(roof.Light(.2f), At(x - over, y + d / 2, z + rise + .1f), At(x - over, y + d / 2, z + rise), At(x - over, y - over, z - drop),
                At(x - over, y - over, z - drop + .1f));
        }
        else
        {
            Poly3(roof.Dark(.3f), At(x + w / 2, y - over, z + rise), At(x + w / 2, y + d + over, z + rise), At(x + w + over, y + d + over, z - drop),
                At(x + w + over, y - over, z - drop));
            Poly3(wall.Dark(.17f), At(x, y, z), At(x + w, y, z), At(x + w / 2, y, z + rise));
            front?.Invoke(At(x + w / 2, y, z + rise * .4f));
            float len = d + 2 * over, run = Sqrt(w * w / 4 + rise * rise) + over;
            Slope(At(x + w / 2, y + d + over, z + rise), At(x + w / 2, y - over, z + rise), At(x - over, y + d + over, z - drop), len * Flat,
                run * Flat, roof.Light(.06f));
            Poly3(roof.Dark(.05f), At(x + w / 2, y - over, z + rise + .1f), At(x + w / 2, y - over, z + rise), At(x + w + over, y - over, z - drop),
                At(x + w + over, y - over, z - drop + .1f));
            Poly3(roof.Light(.16f), At(x + w / 2, y - over, z + rise + .1f), At(x + w / 2, y - over, z + rise), At(x - over, y - over, z - drop),
                At(x - over, y - over, z - drop + .1f));
        }
    }

    /// <summary>A four-sided roof that ends in a point, or in a flat top when it is cut.</summary>
    public void Hip(float x, float y, float z, float w, float d, float rise, SKColor roof, float over = .16f, float cut = 0)
    {
        x -= over;
        y -= over;
        w += 2 * over;
        d += 2 * over;
        float i = MathF.Min(w, d) / 2 * (1 - cut);
        SKPoint a = At(x, y, z), l = At(x, y + d, z), r = At(x + w, y, z), b = At(x + w, y + d, z);
        SKPoint a2 = At(x + i, y + i, z + rise), l2 = At(x + i, y + d - i, z + rise), r2 = At(x + w - i, y + i, z + rise),
            b2 = At(x + w - i, y + d - i, z + rise);
        Poly3(roof.Dark(.05f), l, b, b2, l2);
        Poly3(roof.Dark(.3f), b, r, r2, b2);
        Tiles(roof.Light(.1f), l, a, a2, l2);
        Tiles(roof.Dark(.14f), a, r, r2, a2);
        Poly3(roof.Light(.2f), a2, r2, b2, l2);
        canvas.Line(a.X, a.Y, a2.X, a2.Y, roof.Light(.5f), 1.6f);
    }

    void Tiles(SKColor color, SKPoint e1, SKPoint e2, SKPoint r2, SKPoint r1)
    {
        Poly3(color, e1, e2, r2, r1);
        for (int i = 1; i < 6; i++)
        {
            float t = i / 6f;
            canvas.Line(e1.X + (r1.X - e1.X) * t, e1.Y + (r1.Y - e1.Y) * t, e2.X + (r2.X - e2.X) * t, e2.Y + (r2.Y - e2.Y) * t,
                color.Dark(.3f).Alpha(.45f), 1.2f);
        }
    }

    /// <summary>Any flat polygon in screen points.</summary>
    public void Poly3(SKColor color, params ReadOnlySpan<SKPoint> p)
    {
        var xy = new float[p.Length * 2];
        for (int i = 0; i < p.Length; i++) (xy[2 * i], xy[2 * i + 1]) = (p[i].X, p[i].Y);
        using var path = Poly(0, xy);
        canvas.Fill(path, color);
        canvas.Line(path, color.Ink().Alpha(.5f), 1);
    }

    float Wide(float r) => r * grid * 1.4142f;

    /// <summary>An upright drum, or a cone's stump when the top radius differs.</summary>
    public void Drum(float x, float y, float z, float r, float h, SKColor color, float topR = -1, SKColor? cap = null)
    {
        topR = topR < 0 ? r : topR;
        SKPoint b = At(x, y, z), t = At(x, y, z + h);
        float rb = Wide(r), rt = Wide(topR);
        using var body = Svg(
            $"M{t.X - rt} {t.Y} L{b.X - rb} {b.Y} A{rb} {rb / 2} 0 0 0 {b.X + rb} {b.Y} L{t.X + rt} {t.Y} A{rt + .01f} {rt / 2 + .01f} " +
            $"0 0 1 {t.X - rt} {t.Y} Z");
        canvas.Fill(body, Across(b.X - rb, 0, b.X + rb, 0, color.Light(.12f), color.Light(.2f), color, color.Dark(.26f)));
        canvas.Line(body, color.Ink().Alpha(.5f), 1.1f);
        if (topR <= 0) return;
        using var lid = Oval(t.X, t.Y, rt, rt / 2);
        canvas.Fill(lid, (cap ?? color).Light(.2f));
        canvas.Line(lid, color.Ink().Alpha(.5f), 1.1f);
    }

    public void Cone(float x, float y, float z, float r, float h, SKColor color) => Drum(x, y, z, r, h, color, 0);

    public void Dome(float x, float y, float z, float r, SKColor color, float height = 1)
    {
        var p = At(x, y, z);
        float w = Wide(r), h = w * height;
        using var shell = Svg(
            $"M{p.X - w} {p.Y} C{p.X - w} {p.Y - h * 1.25f} {p.X + w} {p.Y - h * 1.25f} {p.X + w} {p.Y} A{w} {w / 2} 0 0 1 {p.X - w} {p.Y} Z");
        canvas.Fill(shell, Glow(p.X - w * .4f, p.Y - h * .6f, w * 1.7f, color.Light(.5f), color, color.Dark(.32f)));
        canvas.Line(shell, color.Ink().Alpha(.5f), 1.1f);
        for (int i = -1; i <= 1; i++)
            canvas.Line(Svg($"M{p.X + i * w * .45f} {p.Y + w * .46f} Q{p.X + i * w * .6f} {p.Y - h * .6f} {p.X} {p.Y - h * .93f}"),
                color.Dark(.3f).Alpha(.35f), 1.2f);
    }

    /// <summary>The soft shadow of a plot, thrown to the lower right.</summary>
    public void Shadow(float x, float y, float w, float d, float h)
    {
        SKPoint a = At(x, y), r = At(x + w, y), b = At(x + w, y + d), l = At(x, y + d);
        float s = h * grid * .42f;
        canvas.Blur(Poly(0, l.X, l.Y, a.X, a.Y, a.X + s, a.Y + s * .22f, r.X + s, r.Y + s * .22f, b.X + s, b.Y + s * .22f, b.X, b.Y),
            NavyDeep.Alpha(.26f), 3);
    }
}
