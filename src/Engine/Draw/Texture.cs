using SkiaSharp;

namespace Yunfan.Engine;

/// <summary>A picture in memory. Whoever paints it keeps his own copy for the graphics card and looks at <see cref="Version"/>.</summary>
public sealed class Texture : EngineObject
{
    int firstChanged, endChanged;

    /// <summary>Pixels as RGBA, 8 bits each, colours multiplied with alpha, upper row first.</summary>
    public byte[] Pixels { get; private set; }
    public int Width { get; }
    public int Height { get; }
    public string Name = "";
    /// <summary>Grows when pixels change.</summary>
    public uint Version { get; private set; } = 1;
    /// <summary>Repeats beyond its edges.</summary>
    public bool Repeat;

    /// <summary>Keeps its pixels apart when shown at its own size: letters, not pictures.</summary>
    internal bool Exact { get; init; }
    /// <summary>The graphics card's name for its copy, and the <see cref="Version"/> it holds.</summary>
    internal uint Card, CardVersion;

    public static readonly Texture White = new(4, 4, Enumerable.Repeat((byte)255, 64).ToArray()) { Name = "white" };

    public Texture(int width, int height, byte[] pixels = null)
    {
        (Width, Height) = (width, height);
        Pixels = pixels ?? new byte[width * height * 4];
    }

    /// <summary>Reads a PNG, JPEG or WebP, or the first frame of a GIF; none when it is no picture, or one with more pixels than this.</summary>
    public static Texture Decode(ReadOnlySpan<byte> file, string name = "", long most = long.MaxValue)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || (long)codec.Info.Width * codec.Info.Height > most) return null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = new byte[info.BytesSize];
        unsafe
        {
            fixed (byte* p = pixels)
                if (codec.GetPixels(info, (nint)p) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput)) return null;
        }
        return new(info.Width, info.Height, pixels) { Name = name };
    }

    public Color At(int x, int y)
    {
        var p = Pixels.AsSpan((y * Width + x) * 4, 4);
        return new(p[0], p[1], p[2], p[3]);
    }

    /// <summary>Writes a PNG file.</summary>
    public unsafe void Save(string path)
    {
        fixed (byte* p = Pixels)
        {
            using var pixels = new SKPixmap(new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)p);
            using var file = pixels.Encode(SKEncodedImageFormat.Png, 100);
            File.WriteAllBytes(path, file.ToArray());
        }
    }

    /// <summary>Tells the painter that pixels have changed, in all rows or only in these.</summary>
    public void Changed(int firstRow = 0, int endRow = int.MaxValue)
    {
        Version++;
        (firstChanged, endChanged) = (Math.Min(firstChanged, firstRow), Math.Max(endChanged, Math.Min(endRow, Height)));
    }

    /// <summary>The rows that have changed since the last call.</summary>
    internal (int First, int End) TakeChanges()
    {
        var rows = (firstChanged, endChanged);
        (firstChanged, endChanged) = (Height, 0);
        return rows;
    }

    public void Destroy() => Alive = false;
}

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
    public System.Numerics.Vector2 Pivot { get; init; } = new(.5f);
    public float PixelsPerUnit { get; init; } = 1;
    /// <summary>What is not stretched, in pixels: left, bottom, right, top.</summary>
    public System.Numerics.Vector4 Border { get; init; }

    /// <summary>The size in units.</summary>
    public System.Numerics.Vector2 Size => new(Width / PixelsPerUnit, Height / PixelsPerUnit);

    /// <summary>A unit of a map is as long as this many units of a page.</summary>
    const float MapUnit = 100;

    /// <summary>The size on a page. Pictures of maps have so many pixels a unit that it must be one of the map.</summary>
    public System.Numerics.Vector2 PageSize =>
        new System.Numerics.Vector2(Width, Height) * (PixelsPerUnit < MapUnit ? 1 : MapUnit) / PixelsPerUnit;

    public static Sprite Of(Texture texture, float pixelsPerUnit = 1) =>
        texture == null ? null
            : new() { Texture = texture, Name = texture.Name, Width = texture.Width, Height = texture.Height, PixelsPerUnit = pixelsPerUnit };

    /// <summary>The same picture with another place to hang it by; nothing is copied.</summary>
    public Sprite WithPivot(System.Numerics.Vector2 pivot) => new()
    {
        Texture = Texture, Name = Name, X = X, Y = Y, Width = Width, Height = Height, Pivot = pivot, PixelsPerUnit = PixelsPerUnit, Border = Border,
    };

    /// <summary>How opaque the picture is at a point, given in parts of it from the lower left; 0 outside.</summary>
    public float AlphaAt(System.Numerics.Vector2 part)
    {
        if (part.X is < 0 or >= 1 || part.Y is < 0 or >= 1 || Texture == null) return 0;
        int x = (int)(X + part.X * Width), y = (int)(Y + (1 - part.Y) * Height);
        return Texture.Pixels[(Math.Clamp(y, 0, Texture.Height - 1) * Texture.Width + Math.Clamp(x, 0, Texture.Width - 1)) * 4 + 3] / 255f;
    }

    /// <summary>Finds a sprite by "Atlas/name". The game's asset service sets it.</summary>
    public static Func<string, Sprite> Find = _ => null;
}
