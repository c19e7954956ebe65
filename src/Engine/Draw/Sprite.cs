using System.Numerics;

namespace Yunfan.Engine;

/// <summary>A part of a texture with a place to hang it by.</summary>
public sealed class Sprite
{
    public Texture Texture { get; init; }
    public string Name { get; init; } = "";
    /// <summary>In pixels from the texture's upper left corner.</summary>
    public float X { get; init; }
    public float Y { get; init; }
    public float Width { get; init; }
    public float Height { get; init; }
    /// <summary>As parts of the picture; (0, 0) is its lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);
    public float PixelsPerUnit { get; init; } = 1;
    /// <summary>What is not stretched, in pixels: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>Nothing shows through it anywhere.</summary>
    public bool Opaque { get; init; }

    /// <summary>The size in units.</summary>
    public Vector2 Size => new(Width / PixelsPerUnit, Height / PixelsPerUnit);

    /// <summary>A unit of a map is as long as this many units of a page.</summary>
    const float MapUnit = 100;

    /// <summary>The size on a page. Pictures of maps have so many pixels a unit that it must be one of the map.</summary>
    public Vector2 PageSize =>
        new Vector2(Width, Height) * (PixelsPerUnit < MapUnit ? 1 : MapUnit) / PixelsPerUnit;

    public static Sprite Of(Texture texture, float pixelsPerUnit = 1) =>
        texture == null ? null
            : new() { Texture = texture, Name = texture.Name, Width = texture.Width, Height = texture.Height, PixelsPerUnit = pixelsPerUnit };

    /// <summary>The same picture with another place to hang it by; nothing is copied.</summary>
    public Sprite WithPivot(Vector2 pivot) => new()
    {
        Texture = Texture, Name = Name, X = X, Y = Y, Width = Width, Height = Height, Pivot = pivot, PixelsPerUnit = PixelsPerUnit, Border = Border,
    };

    /// <summary>How opaque the picture is at a point, given in parts of it from the lower left; 0 outside.</summary>
    public float AlphaAt(Vector2 part)
    {
        if (part.X is < 0 or >= 1 || part.Y is < 0 or >= 1 || Texture == null) return 0;
        int x = (int)(X + part.X * Width), y = (int)(Y + (1 - part.Y) * Height);
        return Texture.AlphaAt(Math.Clamp(x, 0, Texture.Width - 1), Math.Clamp(y, 0, Texture.Height - 1)) / 255f;
    }

    /// <summary>How far up something is drawn, as a part of its height: there is some sky above every roof. It samples the pixels.</summary>
    public float FilledHeight()
    {
        const int Rows = 100, Columns = 20;
        int row = Rows;
        while (row > 0 && !Enumerable.Range(1, Columns - 1).Any(x => AlphaAt(new((float)x / Columns, (row - .5f) / Rows)) > .5f)) row--;
        return (float)row / Rows;
    }

    /// <summary>Finds a sprite by "Atlas/name". The game's asset service sets it.</summary>
    public static Func<string, Sprite> Find = _ => null;
}
