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
            if (item.Quads == 0 || item.Clip.Cut(screen).Cut(item.Bounds).Empty) continue;
            var texture = item.Material?.Texture ?? item.Texture;
            if (!texture) continue;
            var clip = item.Clip.Contains(item.Bounds) ? Clip.None : item.Clip;
            var look = Look.Of(item.Material);
            for (int done = 0, part; done < item.Quads; done += part)
            {
                int room = Stride - quads % Stride;
                part = Math.Min(item.Quads - done, room);
                if (Count == 0 || room == Stride || !Same(batches[Count - 1], texture, look, clip))
                {
                    if (Count == batches.Length) Array.Resize(ref batches, Count * 2);
                    batches[Count++] = new() { Texture = texture, TextureVersion = texture.Version, Look = look, Clip = clip, FirstQuad = quads };
                }
                Append(all.Slice((item.FirstQuad + done) * 4, part * 4));
                batches[Count - 1].Quads += part;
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

    static bool Same(in Batch b, Texture texture, in Look look, in Clip clip) =>
        ReferenceEquals(b.Texture, texture) && b.Look == look && b.Clip == clip;

    void Append(ReadOnlySpan<Vertex> corners)
    {
        int start = quads * 4, end = start + corners.Length;
        if (end > vertices.Length) Array.Resize(ref vertices, Math.Max(end, vertices.Length * 2));
        corners.CopyTo(vertices.AsSpan(start));
        quads = end / 4;
    }
}
