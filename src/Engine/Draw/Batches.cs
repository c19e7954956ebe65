using System.Runtime.InteropServices;

namespace Yunfan.Engine;

/// <summary>Quads that are painted in one go.</summary>
public record struct Batch
{
    public Texture Texture;
    public uint TextureVersion;
    public Look Look;
    /// <summary><see cref="Clip.None"/> when nothing needs to be cut off.</summary>
    public Clip Clip;
    public int FirstQuad, Quads;
}

/// <summary>A picture made ready for painting: what cannot be seen is left out, and neighbours with the same look are joined.</summary>
public sealed class Batches
{
    /// <summary>No batch crosses a multiple of this, so that corners can be counted with 16 bits.</summary>
    public const int Stride = 65536 / 4;

    /// <summary>The corners that make a quad's two triangles.</summary>
    public static ReadOnlySpan<byte> Triangles => [0, 1, 2, 0, 2, 3];

    Batch[] batches = new Batch[64];
    Vertex[] vertices = new Vertex[4096];
    int quads;

    public int Count { get; private set; }
    public ref readonly Batch this[int i] => ref batches[i];
    /// <summary>Four for each quad.</summary>
    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, quads * 4);

    public void Fill(Picture picture)
    {
        Count = quads = 0;
        var screen = new Clip(0, 0, Screen.Width, Screen.Height);
        var all = picture.Vertices;
        for (int i = FirstInSight(picture); i < picture.Count; i++)
        {
            ref readonly var item = ref picture[i];
            var sight = item.Clip.Cut(screen);
            if (item.Quads == 0 || sight.Cut(item.Bounds).Empty) continue;
            var texture = item.Material?.Texture ?? item.Texture;
            if (!texture) continue;
            var kind = new Batch { Texture = texture, Look = Look.Of(item.Material), Clip = item.Clip.Contains(item.Bounds) ? Clip.None : item.Clip };
            var corners = all.Slice(item.FirstQuad * 4, item.Quads * 4);
            if (texture.Bands is { } bands) AddInBands(kind, corners, bands, sight);
            else Add(kind, corners);
        }
    }

    void Add(in Batch kind, ReadOnlySpan<Vertex> corners)
    {
        for (int part; corners.Length > 0; corners = corners[(part * 4)..])
        {
            int room = Stride - quads % Stride;
            part = Math.Min(corners.Length / 4, room);
            if (Count == 0 || room == Stride || !Same(batches[Count - 1], kind))
            {
                if (Count == batches.Length) Array.Resize(ref batches, Count * 2);
                batches[Count++] = kind with { TextureVersion = kind.Texture.Version, FirstQuad = quads };
            }
            Append(corners[..(part * 4)]);
            batches[Count - 1].Quads += part;
        }
    }

    void AddInBands(Batch kind, ReadOnlySpan<Vertex> corners, Bands bands, in Clip sight)
    {
        Span<Vertex> piece = stackalloc Vertex[Bands.MostCorners];
        for (int band = 0; band < bands.Count; band++)
        {
            kind.Texture = bands[band];
            if (!kind.Texture) continue;
            for (int first = 0; first < corners.Length; first += 4)
                for (int second = first + 1; second <= first + 2; second++)
                {
                    int count = bands.Cut(band, [corners[first], corners[second], corners[second + 1]], piece);
                    if (sight.Cut(Clip.Around(piece[..count])).Empty) continue;
                    for (int i = 1; i < count - 1; i += 2) Add(kind, [piece[0], piece[i], piece[i + 1], piece[Math.Min(i + 2, count - 1)]]);
                }
        }
    }

    /// <summary>Whether painting this would give the very pixels of the other.</summary>
    public bool LooksLike(Batches other) => batches.AsSpan(0, Count).SequenceEqual(other.batches.AsSpan(0, other.Count))
        && MemoryMarshal.AsBytes(Vertices).SequenceEqual(MemoryMarshal.AsBytes(other.Vertices));

    /// <summary>The ground of a full page hides all that lies below it, such as the city with its moving sea.</summary>
    static int FirstInSight(Picture picture)
    {
        var screen = new Clip(.5f, .5f, Screen.Width - .5f, Screen.Height - .5f);
        for (int i = picture.Count - 1; i > 0; i--)
        {
            ref readonly var item = ref picture[i];
            if (item is not { Quads: 1, Material: null, Graphic: Image { Sprite.Opaque: true } }) continue;
            var corners = picture.Vertices.Slice(item.FirstQuad * 4, 4);
            bool upright = corners[0].X == corners[1].X && corners[1].Y == corners[2].Y && corners[2].X == corners[3].X;
            if (upright && corners[0].Color.A == 255 && item.Bounds.Cut(item.Clip).Contains(screen)) return i;
        }
        return 0;
    }

    static bool Same(in Batch a, in Batch b) => ReferenceEquals(a.Texture, b.Texture) && a.Look == b.Look && a.Clip == b.Clip;

    void Append(ReadOnlySpan<Vertex> corners)
    {
        int start = quads * 4, end = start + corners.Length;
        if (end > vertices.Length) Array.Resize(ref vertices, Math.Max(end, vertices.Length * 2));
        corners.CopyTo(vertices.AsSpan(start));
        quads = end / 4;
    }
}
