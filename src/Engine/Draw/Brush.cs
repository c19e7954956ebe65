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
    public Graphic Graphic;
    public Texture Texture;
    public Material Material;
    /// <summary>Nothing of it shows outside of this.</summary>
    public Clip Clip;
    /// <summary>What its quads cover.</summary>
    public Clip Bounds;
    public int FirstQuad, Quads;
}

/// <summary>A rectangle in screen pixels from the upper left.</summary>
public readonly record struct Clip(float Left, float Top, float Right, float Bottom)
{
    public static readonly Clip None = new(-1e9f, -1e9f, 1e9f, 1e9f);
    internal static readonly Clip Nothing = new(1e9f, 1e9f, -1e9f, -1e9f);

    public bool Empty => Right <= Left || Bottom <= Top;
    public Clip Cut(Clip o) => new(MathF.Max(Left, o.Left), MathF.Max(Top, o.Top), MathF.Min(Right, o.Right), MathF.Min(Bottom, o.Bottom));
    public Clip Join(Clip o) => new(MathF.Min(Left, o.Left), MathF.Min(Top, o.Top), MathF.Max(Right, o.Right), MathF.Max(Bottom, o.Bottom));
    public bool Contains(float x, float y) => x >= Left && x < Right && y >= Top && y < Bottom;
    public bool Contains(in Clip o) => o.Left >= Left && o.Right <= Right && o.Top >= Top && o.Bottom <= Bottom;
}

/// <summary>What a graphic draws with. Places are in the units of the graphic's node.</summary>
public sealed class Brush
{
    Matrix3x2 toScreen;
    float alpha;
    Vector2 min, max;
    DrawItem item;
    internal readonly List<DrawItem> Items = [];
    internal Vertex[] Vertices = new Vertex[4096];
    internal int VertexCount;

    /// <summary>From the node's units to screen pixels.</summary>
    public Matrix3x2 ToScreen => toScreen;

    /// <summary>The scale of things that are neither enlarged nor shrunk by their nodes.</summary>
    public float PixelsPerUnit => FromWorld.M11;

    /// <summary>From the world's units to screen pixels.</summary>
    public Matrix3x2 FromWorld { get; internal set; }

    /// <summary>What this graphic draws from now on is given in other units.</summary>
    public void Use(in Matrix3x2 toScreen) => this.toScreen = toScreen;

    internal void Clear()
    {
        Items.Clear();
        VertexCount = 0;
    }

    internal void Begin(Graphic graphic, float alpha, in Clip clip)
    {
        (toScreen, this.alpha) = (graphic.Node.Matrix * FromWorld, alpha);
        item = new() { Material = graphic.Material, Clip = clip, Graphic = graphic };
        Restart();
    }

    void Restart()
    {
        (item.FirstQuad, item.Quads) = (VertexCount / 4, 0);
        (min, max) = (new(float.MaxValue), new(float.MinValue));
    }

    /// <summary>A graphic that draws nothing still takes its place when the pointer can hit it.</summary>
    internal void End()
    {
        if (item.Quads == 0 && !item.Graphic.RaycastTarget) return;
        item.Bounds = new(min.X, min.Y, max.X, max.Y);
        Items.Add(item);
    }

    /// <summary>An upright rectangle with a part of a texture, given in pixels from its upper left.</summary>
    public void Rect(Texture texture, Vector2 min, Vector2 max, float u0, float v0, float u1, float v1, Color color) =>
        Quad(texture, min, new(min.X, max.Y), max, new(max.X, min.Y), u0, v0, u1, v1, color, color);

    /// <summary>Four corners: lower left, upper left, upper right, lower right; the colours of the upper and the lower edge.</summary>
    public void Quad(Texture texture, Vector2 a, Vector2 b, Vector2 c, Vector2 d, float u0, float v0, float u1, float v1, Color top, Color bottom)
    {
        if (alpha != 1) (top, bottom) = (top.Alpha(top.A / 255f * alpha), bottom.Alpha(bottom.A / 255f * alpha));
        if (texture is null || (top.A | bottom.A) == 0) return;
        if (!ReferenceEquals(item.Texture, texture))
        {
            if (item.Quads > 0)
            {
                End();
                Restart();
            }
            item.Texture = texture;
        }
        if (VertexCount + 4 > Vertices.Length) Array.Resize(ref Vertices, Vertices.Length * 2);
        float w = 1f / texture.Width, h = 1f / texture.Height;
        (u0, v0, u1, v1) = (u0 * w, v0 * h, u1 * w, v1 * h);
        var quad = Vertices.AsSpan(VertexCount, 4);
        Put(ref quad[0], a, u0, v1, bottom);
        Put(ref quad[1], b, u0, v0, top);
        Put(ref quad[2], c, u1, v0, top);
        Put(ref quad[3], d, u1, v1, bottom);
        VertexCount += 4;
        item.Quads++;
    }

    /// <summary>A triangle with texture places in pixels; it takes the room of a quad.</summary>
    public void Fan(Texture texture, Vector2 a, Vector2 b, Vector2 c, Vector2 ua, Vector2 ub, Vector2 uc, Color color)
    {
        int before = VertexCount;
        Quad(texture, a, b, c, c, 0, 0, 0, 0, color, color);
        if (VertexCount == before) return;
        var size = new Vector2(texture.Width, texture.Height);
        Place(4, ua / size);
        Place(3, ub / size);
        Place(2, uc / size);
        Place(1, uc / size);

        void Place(int fromEnd, Vector2 uv) => (Vertices[VertexCount - fromEnd].U, Vertices[VertexCount - fromEnd].V) = (uv.X, uv.Y);
    }

    void Put(ref Vertex v, Vector2 p, float u, float t, Color color)
    {
        p = Vector2.Transform(p, toScreen);
        (min, max) = (Vector2.Min(min, p), Vector2.Max(max, p));
        (v.X, v.Y, v.U, v.V, v.Color) = (p.X, p.Y, u, t, color);
    }
}
