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

    /// <summary>The drawing goes on beyond its picture, which meets another one there.</summary>
    public bool Bleeds { get; init; }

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

    /// <summary>
    /// Whether the drawing is cut off straight: it goes on beyond an edge that it does not fill. Soft shadows and lights may.
    /// </summary>
    public bool IsCut()
    {
        if (Bleeds || Border != default) return false;
        const int beyond = 2;
        int width = (int)Width, height = (int)Height;
        using var surface = SKSurface.Create(new SKImageInfo(width + 2 * beyond, height + 2 * beyond));
        surface.Canvas.Translate(X + beyond, Y + beyond);
        Paint(surface.Canvas);
        using var pixels = surface.PeekPixels();
        return IsCutAt(height, y => (0, y), y => (-beyond, y)) || IsCutAt(height, y => (width - 1, y), y => (width + beyond - 1, y))
            || IsCutAt(width, x => (x, 0), x => (x, -beyond)) || IsCutAt(width, x => (x, height - 1), x => (x, height + beyond - 1));

        bool IsCutAt(int length, Func<int, (int X, int Y)> edge, Func<int, (int X, int Y)> outside)
        {
            var solid = Enumerable.Range(0, length).Where(i => IsSolid(edge(i))).ToList();
            return solid.Count < length * .9f && solid.Count(i => IsSolid(outside(i))) > 2;
        }

        bool IsSolid((int X, int Y) at) => pixels.GetPixelColor(at.X + beyond, at.Y + beyond).Alpha > 160;
    }

    public SKImage Render()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Pixels.Width, Pixels.Height));
        surface.Canvas.Scale(Scale);
        surface.Canvas.Translate(X, Y);
        Paint(surface.Canvas);
        return surface.Snapshot();
    }
}
