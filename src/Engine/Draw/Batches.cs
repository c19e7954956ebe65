namespace Yunfan.Engine;

/// <summary>Triangles that are painted in one go.</summary>
public struct Batch
{
    public Texture Texture;
    public Material Material;
    /// <summary><see cref="Clip.None"/> when nothing needs to be cut off.</summary>
    public Clip Clip;
    public int FirstVertex, VertexCount;
}

/// <summary>A picture made ready for painting: what cannot be seen is left out, and neighbours with the same look are joined.</summary>
public sealed class Batches
{
    Batch[] batches = new Batch[64];
    Vertex[] vertices = new Vertex[6144];
    int vertexCount;

    public int Count { get; private set; }
    public ref readonly Batch this[int i] => ref batches[i];
    /// <summary>Three for each triangle.</summary>
    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, vertexCount);

    public void Fill(Picture picture)
    {
        (Count, vertexCount) = (0, 0);
        var screen = new Clip(0, 0, Screen.Width, Screen.Height);
        var all = picture.Vertices;
        for (int i = 0; i < picture.Count; i++)
        {
            ref readonly var item = ref picture[i];
            if (item.Quads == 0 || item.Clip.Cut(screen).Cut(item.Bounds).Empty) continue;
            var texture = item.Material?.Texture ?? item.Texture;
            if (!texture) continue;
            var clip = item.Clip.Contains(item.Bounds) ? Clip.None : item.Clip;
            if (Count == 0 || !Same(batches[Count - 1], texture, item.Material, clip))
            {
                if (Count == batches.Length) Array.Resize(ref batches, Count * 2);
                batches[Count++] = new() { Texture = texture, Material = item.Material, Clip = clip, FirstVertex = vertexCount };
            }
            Append(all.Slice(item.FirstQuad * 4, item.Quads * 4));
            batches[Count - 1].VertexCount = vertexCount - batches[Count - 1].FirstVertex;
        }
    }

    static bool Same(in Batch b, Texture texture, Material material, in Clip clip) =>
        ReferenceEquals(b.Texture, texture) && ReferenceEquals(b.Material, material) && b.Clip == clip;

    void Append(ReadOnlySpan<Vertex> corners)
    {
        int wanted = vertexCount + corners.Length / 4 * 6;
        if (wanted > vertices.Length) Array.Resize(ref vertices, Math.Max(wanted, vertices.Length * 2));
        var to = vertices.AsSpan(vertexCount);
        for (int from = 0, at = 0; from < corners.Length; from += 4, at += 6)
        {
            var quad = corners.Slice(from, 4);
            var six = to.Slice(at, 6);
            six[0] = quad[0];
            six[1] = quad[1];
            six[2] = quad[2];
            six[3] = quad[0];
            six[4] = quad[2];
            six[5] = quad[3];
        }
        vertexCount = wanted;
    }
}
