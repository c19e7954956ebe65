namespace Yunfan.Art;

/// <summary>
/// One picture of an atlas: its size in design units, where the recipe's own origin lies (from the upper left corner), and
/// the recipe.
/// </summary>
public sealed record Sprite(float Width, float Height, float X, float Y, Action<SKCanvas> Paint)
{
    /// <summary>The point that stands on the map or turns, as parts of the picture from its lower left corner.</summary>
    public SKPoint Pivot { get; init; } = new(.5f, .5f);

    /// <summary>Units at the left, top, right and bottom that keep their size when the picture is stretched.</summary>
    public SKRect Border { get; init; }

    /// <summary>Pixels that are drawn for each unit.</summary>
    public float Scale { get; init; } = 2;

    /// <summary>A picture painted from its upper left corner.</summary>
    public static Sprite Boxed(float width, float height, Action<SKCanvas> paint) => new(width, height, 0, 0, paint);

    /// <summary>A picture painted around its middle.</summary>
    public static Sprite Round(float width, float height, Action<SKCanvas> paint) => new(width, height, width / 2, height / 2, paint);

    /// <summary>An icon: 100 x 100 around its middle.</summary>
    public static Sprite Icon(Action<SKCanvas> paint) => Round(100, 100, paint);

    /// <summary>A picture whose recipe paints around the point that stands on the map.</summary>
    public static Sprite Standing(float width, float height, float x, float y, Action<SKCanvas> paint) =>
        new(width, height, x, y, paint) { Pivot = new(x / width, 1 - y / height) };

    public Sprite Stretch(float left, float top, float right, float bottom) => this with { Border = new(left, top, right, bottom) };
    public Sprite Stretch(float all) => Stretch(all, all, all, all);

    public SKSizeI Pixels => new((int)Ceiling(Width * Scale), (int)Ceiling(Height * Scale));

    public SKImage Render()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Pixels.Width, Pixels.Height));
        surface.Canvas.Scale(Scale);
        surface.Canvas.Translate(X, Y);
        Paint(surface.Canvas);
        return surface.Snapshot();
    }
}
