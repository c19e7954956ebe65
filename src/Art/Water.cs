namespace Yunfan.Art;

/// <summary>Pieces of open water that join themselves on every side.</summary>
public static class Water
{
    /// <summary>The net that the sun draws on the ground of shallow water: bright where the borders of scattered cells lie.</summary>
    public static void Light(SKCanvas c, float size, int seed = 5)
    {
        const int pixels = 256, cells = 5;
        using var picture = new SKBitmap(new SKImageInfo(pixels, pixels, SKColorType.Rgba8888, SKAlphaType.Premul));
        for (int y = 0; y < pixels; y++)
            for (int x = 0; x < pixels; x++)
            {
                // Lines that bend look like water, straight ones like glass.
                float u = x * cells / (float)pixels + .16f * MathF.Sin(y * 4 * MathF.PI / pixels),
                    v = y * cells / (float)pixels + .16f * MathF.Sin(x * 4 * MathF.PI / pixels);
                var (nearest, second) = Distances(u, v);
                float edge = MathF.Pow(Math.Clamp(1 - (second - nearest) * 2.1f, 0, 1), 3.2f);
                picture.SetPixel(x, y, White.Alpha(edge * .85f + .06f * (1 - nearest)));
            }
        using var image = SKImage.FromBitmap(picture);
        c.DrawImage(image, SKRect.Create(size, size), new SKSamplingOptions(SKFilterMode.Linear));

        (float, float) Distances(float u, float v)
        {
            float nearest = 9, second = 9;
            for (int i = (int)MathF.Floor(u) - 1, right = i + 3; i < right; i++)
                for (int k = (int)MathF.Floor(v) - 1, top = k + 3; k < top; k++)
                {
                    int cell = (i + cells) % cells + (k + cells) % cells * cells;
                    float d = MathF.Sqrt(Square(i + Chance(seed, cell * 2) - u) + Square(k + Chance(seed, cell * 2 + 1) - v));
                    (nearest, second) = d < nearest ? (d, nearest) : (nearest, MathF.Min(second, d));
                }
            return (nearest, second);
        }

        static float Square(float n) => n * n;
    }
}
