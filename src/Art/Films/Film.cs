namespace Yunfan.Art;

/// <summary>
/// A short film, 720 x 1600 units: every screen shows its whole width, a short one only the middle 1280 of its height. <see cref="Open"/> paints
/// once what moves through the film, and gives the painter of any moment; moments may be painted side by side.
/// </summary>
/// <param name="Quality">Of its WebP, up to 100: what keeps the file below 4 MB.</param>
public sealed record Film(string Name, float Seconds, int Quality, Func<Action<SKCanvas, float>> Open)
{
    public const int Width = 540, Height = 1200, FramesPerSecond = 30;
    public const float Scale = .75f;
    internal const float Wide = Width / Scale, High = Height / Scale;

    public static readonly Film[] All = [new("dawn.webp", 8, 70, DawnFilm.Open), new("flight.webp", 8, 36, FlightFilm.Open)];

    /// <summary>From 0 to 1 between two moments, without a jerk at either.</summary>
    internal static float Between(float from, float to, float t)
    {
        float part = Math.Clamp((t - from) / (to - from), 0, 1);
        return part * part * part * (part * (part * 6 - 15) + 10);
    }

    /// <summary>From 0 to 1 at full speed from the first moment on, coming to rest at the last.</summary>
    internal static float Slowing(float from, float to, float t) => 1 - Pow(1 - Math.Clamp((t - from) / (to - from), 0, 1), 2.6f);
}

/// <summary>
/// Something that moves through a film: painted once around its middle, then shown at any place, size and light.
/// </summary>
/// <param name="largest">The largest size in which it is shown.</param>
sealed class Layer(float width, float height, Action<SKCanvas> paint, float largest = 1)
{
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    readonly SKImage image = (Sprite.Round(width, height, paint) with { Scale = Film.Scale * largest }).Render();

    /// <param name="tint">Colours the picture as much as it is opaque: distance, or the light of the hour.</param>
    /// <param name="high">Its height by its width; a reflection stands on its head.</param>
    public void Show(SKCanvas c, float x, float y, float scale = 1, float alpha = 1, float turn = 0, SKColor tint = default, float high = 1)
    {
        if (alpha <= 0) return;
        using var light = tint.Alpha == 0 ? null : SKColorFilter.CreateBlendMode(tint, SKBlendMode.SrcATop);
        using var look = new SKPaint { Color = White.Alpha(alpha), ColorFilter = light };
        c.Save();
        c.Translate(x, y);
        c.RotateDegrees(turn);
        c.Scale(scale, scale * high);
        c.DrawImage(image, SKRect.Create(-width / 2, -height / 2, width, height), Smooth, look);
        c.Restore();
    }

    /// <summary>A soft bank of fog, 900 x 420.</summary>
    public static Layer Fog(SKColor tone) => new(900, 420, c =>
    {
        for (int i = 0; i < 12; i++)
            c.Blur(Oval((Chance(21, i) - .5f) * 520, (Chance(22, i) - .5f) * 110, 90 + Chance(23, i) * 110, 36 + Chance(24, i) * 40),
                tone.Alpha(.34f), 30);
    }, .3f);

    public static Layer[] Clouds(float largest = 1) => [.. Enumerable.Range(1, 5).Select(i =>
        new Layer(440, 210, c => c.At(0, 44, 1, () => Nature.Cloud(c, 380, 1, i)), largest))];
}
