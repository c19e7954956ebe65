using SkiaSharp;

namespace Yunfan.Engine;

/// <summary>
/// A picture. One that is drawn at run time holds its pixels; one of the content holds only the way to its file, which is decoded whenever a
/// painter needs a copy. Painters keep their copies while they use them, and look at <see cref="Version"/>.
/// </summary>
public sealed class Texture : EngineObject
{
    /// <summary>A file's alpha is remembered for one pixel in so many, across and down.</summary>
    const int AlphaStep = 2;

    readonly Func<byte[]> readFile;
    byte[] alphas;
    int firstChanged, endChanged;

    /// <summary>RGBA, 8 bits each, colours multiplied with alpha, upper row first. Null for a texture of a file: <see cref="Open"/> it.</summary>
    public byte[] Pixels { get; }
    public int Width { get; }
    public int Height { get; }
    public string Name = "";
    /// <summary>Grows when pixels change.</summary>
    public uint Version { get; private set; } = 1;
    /// <summary>Repeats beyond its edges.</summary>
    public bool Repeat;

    /// <summary>What painters draw in its place; null for a texture of one piece.</summary>
    internal Bands Bands { get; }

    /// <summary>Has no mipmaps: letters stay sharp at their own size, and a film changes too often to make them.</summary>
    internal bool Exact { get; init; }

    public static readonly Texture White = new(4, 4, Enumerable.Repeat((byte)255, 64).ToArray()) { Name = "white" };

    public Texture(int width, int height, byte[] pixels = null)
    {
        (Width, Height) = (width, height);
        Pixels = pixels ?? new byte[width * height * 4];
    }

    public Texture(Bands bands) => (Width, Height, Bands, Name) = (bands.Width, bands.Height, bands, bands[0].Name);

    Texture(int width, int height, Func<byte[]> readFile) => (Width, Height, this.readFile) = (width, height, readFile);

    /// <summary>A texture that reads its picture file anew for every use, on any thread; null when the file is no picture.</summary>
    /// <param name="head">The file's first bytes, which tell its size; without them the whole file is read for that.</param>
    public static Texture OfFile(Func<byte[]> read, string name, byte[] head = null) =>
        SKBitmap.DecodeBounds(head ?? read()) is { Width: > 0 } size ? new(size.Width, size.Height, read) { Name = name } : null;

    /// <summary>Reads a PNG, JPEG or WebP, or the first frame of a GIF; null when it is no picture, or one with more pixels than this.</summary>
    public static Texture Decode(ReadOnlySpan<byte> file, string name = "", long most = long.MaxValue)
    {
        var size = SKBitmap.DecodeBounds(file);
        if (size.Width <= 0 || (long)size.Width * size.Height > most) return null;
        var texture = new Texture(size.Width, size.Height) { Name = name };
        return TexturePixels.Decode(file, size.Width, size.Height, texture.Pixels) ? texture : null;
    }

    /// <summary>The pixels, for as long as they are needed: dispose of them.</summary>
    public TexturePixels Open() => Pixels is null ? new(this) : new(Pixels);

    /// <summary>
    /// Writes the pixels into this place, on any thread. Where a file cannot be read the picture stays clear, and the game goes on.
    /// </summary>
    internal void CopyTo(Span<byte> into)
    {
        try
        {
            if (Pixels is not null) Pixels.CopyTo(into);
            else if (Bands is not null) Bands.CopyTo(into);
            else if (!TexturePixels.Decode(readFile(), Width, Height, into))
                throw new InvalidDataException("A picture file has changed or is damaged");
        }
        catch (Exception e) when (e is IOException or InvalidDataException or ObjectDisposedException)
        {
            into.Clear();
            MainThread.Post(() => Log.Error(e, nameof(TexturePixels)));
        }
    }

    public byte AlphaAt(int x, int y)
    {
        if (Pixels is not null) return Pixels[(y * Width + x) * 4 + 3];
        if (Bands is not null) return Bands.AlphaAt(x, y);
        int columns = (Width + AlphaStep - 1) / AlphaStep;
        alphas ??= ReadAlphas(columns, (Height + AlphaStep - 1) / AlphaStep);
        return alphas[y / AlphaStep * columns + x / AlphaStep];
    }

    byte[] ReadAlphas(int columns, int rows)
    {
        using var opened = Open();
        var pixels = opened.Span;
        var read = new byte[columns * rows];
        for (int y = 0, at = 0; y < rows; y++)
            for (int alpha = y * Width * AlphaStep * 4 + 3, x = 0; x < columns; x++, alpha += AlphaStep * 4) read[at++] = pixels[alpha];
        return read;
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
