using System.Numerics;
using System.Runtime.InteropServices;

namespace Yunfan.Engine;

/// <summary>A corner of a quad: screen pixels from the upper left, a place in the texture, a colour.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public float X, Y, U, V;
    public Color Color;
}

/// <summary>Quads of one graphic that share texture, material and clip.</summary>
public struct DrawItem
{
    public long Key;
    public float Depth;
    public int Sequence;
    public Texture Texture;
    public Material Material;
    public Clip Clip;
    public int FirstQuad, Quads;
    public Graphic Graphic;
}

/// <summary>A rectangle in screen pixels from the upper left.</summary>
public readonly record struct Clip(float Left, float Top, float Right, float Bottom)
{
    public static readonly Clip None = new(-1e9f, -1e9f, 1e9f, 1e9f);
    public bool Empty => Right <= Left || Bottom <= Top;
    public Clip Cut(Clip o) => new(MathF.Max(Left, o.Left), MathF.Max(Top, o.Top), MathF.Min(Right, o.Right), MathF.Min(Bottom, o.Bottom));
    public bool Contains(float x, float y) => x >= Left && x < Right && y >= Top && y < Bottom;
}

/// <summary>What a graphic draws with. Places are in the units of the graphic's node.</summary>
public sealed class Brush
{
    Matrix3x2 toScreen;
    float alpha;
    Clip clip;
    DrawItem item;
    internal readonly List<DrawItem> Items = [];
    internal Vertex[] Vertices = new Vertex[4096];
    internal int VertexCount;

    internal void Clear()
    {
        Items.Clear();
        VertexCount = 0;
    }

    internal void Begin(Graphic graphic, in Matrix3x2 toScreen, float alpha, Clip clip, long key, float depth)
    {
        (this.toScreen, this.alpha, this.clip) = (toScreen, alpha, clip);
        item = new() { Key = key, Depth = depth, Material = graphic.Material, Clip = clip, Graphic = graphic, FirstQuad = VertexCount / 4 };
    }

    /// <summary>A graphic that draws nothing still takes its place when the pointer can hit it.</summary>
    internal void End()
    {
        if (item.Quads == 0 && !item.Graphic.RaycastTarget) return;
        item.Sequence = Items.Count;
        Items.Add(item);
        item.Quads = 0;
    }

    /// <summary>An upright rectangle with a part of a texture, given in pixels from its upper left.</summary>
    public void Rect(Texture texture, Vector2 min, Vector2 max, float u0, float v0, float u1, float v1, Color color) =>
        Quad(texture, min, new(min.X, max.Y), max, new(max.X, min.Y), u0, v0, u1, v1, color, color);

    /// <summary>Four corners: lower left, upper left, upper right, lower right; the colours of the upper and the lower edge.</summary>
    public void Quad(Texture texture, Vector2 a, Vector2 b, Vector2 c, Vector2 d, float u0, float v0, float u1, float v1, Color top, Color bottom)
    {
        if (texture == null) return;
        if (item.Quads > 0 && !ReferenceEquals(item.Texture, texture))
        {
            var next = item;
            End();
            item = next with { FirstQuad = VertexCount / 4, Quads = 0 };
        }
        item.Texture = texture;
        if (VertexCount + 4 > Vertices.Length) Array.Resize(ref Vertices, Vertices.Length * 2);
        float w = 1f / texture.Width, h = 1f / texture.Height;
        (top, bottom) = (top.Alpha(top.A / 255f * alpha), bottom.Alpha(bottom.A / 255f * alpha));
        Put(a, u0 * w, v1 * h, bottom);
        Put(b, u0 * w, v0 * h, top);
        Put(c, u1 * w, v0 * h, top);
        Put(d, u1 * w, v1 * h, bottom);
        item.Quads++;
    }

    /// <summary>A triangle with texture places in pixels; it takes the room of a quad.</summary>
    public void Fan(Texture texture, Vector2 a, Vector2 b, Vector2 c, Vector2 ua, Vector2 ub, Vector2 uc, Color color)
    {
        Quad(texture, a, b, c, c, 0, 0, 0, 0, color, color);
        var size = new Vector2(texture.Width, texture.Height);
        Place(4, ua / size);
        Place(3, ub / size);
        Place(2, uc / size);
        Place(1, uc / size);

        void Place(int fromEnd, Vector2 uv) => (Vertices[VertexCount - fromEnd].U, Vertices[VertexCount - fromEnd].V) = (uv.X, uv.Y);
    }

    void Put(Vector2 p, float u, float v, Color color)
    {
        var at = Vector2.Transform(p, toScreen);
        Vertices[VertexCount++] = new() { X = at.X, Y = at.Y, U = u, V = v, Color = color };
    }
}
