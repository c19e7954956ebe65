namespace Yunfan.Engine;

/// <summary>Quads that are painted in one go.</summary>
public struct Batch
{
    public Texture Texture;
    public Material Material;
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
        for (int i = 0; i < picture.Count; i++)
        {
            ref readonly var item = ref picture[i];
            if (item.Quads == 0 || item.Clip.Cut(screen).Cut(item.Bounds).Empty) continue;
            var texture = item.Material?.Texture ?? item.Texture;
            if (!texture) continue;
            var clip = item.Clip.Contains(item.Bounds) ? Clip.None : item.Clip;
            for (int done = 0, part; done < item.Quads; done += part)
            {
                int room = Stride - quads % Stride;
                part = Math.Min(item.Quads - done, room);
                if (Count == 0 || room == Stride || !Same(batches[Count - 1], texture, item.Material, clip))
                {
                    if (Count == batches.Length) Array.Resize(ref batches, Count * 2);
                    batches[Count++] = new() { Texture = texture, Material = item.Material, Clip = clip, FirstQuad = quads };
                }
                Append(all.Slice((item.FirstQuad + done) * 4, part * 4));
                batches[Count - 1].Quads += part;
            }
        }
    }

    static bool Same(in Batch b, Texture texture, Material material, in Clip clip) =>
        ReferenceEquals(b.Texture, texture) && ReferenceEquals(b.Material, material) && b.Clip == clip;

    void Append(ReadOnlySpan<Vertex> corners)
    {
        int start = quads * 4, end = start + corners.Length;
        if (end > vertices.Length) Array.Resize(ref vertices, Math.Max(end, vertices.Length * 2));
        corners.CopyTo(vertices.AsSpan(start));
        quads = end / 4;
    }
}
