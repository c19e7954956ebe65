using System.Numerics;
using System.Runtime.InteropServices;

namespace Yunfan.Engine;

/// <summary>A corner of a quad: screen pixels from the upper left, a place in the texture, a colour.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector2 place, float u, float v, Color color)
{
    public float X = place.X, Y = place.Y, U = u, V = v;
    public Color Color = color;

    internal static Vertex Lerp(in Vertex a, in Vertex b, float t) =>
        new(Vector2.Lerp(new(a.X, a.Y), new(b.X, b.Y), t), float.Lerp(a.U, b.U, t), float.Lerp(a.V, b.V, t), Color.Lerp(a.Color, b.Color, t));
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

    internal static Clip Around(ReadOnlySpan<Vertex> corners)
    {
        var around = Nothing;
        foreach (var corner in corners) around = around.Join(new(corner.X, corner.Y, corner.X, corner.Y));
        return around;
    }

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
    // The item behind the last finished one is being drawn.
    DrawItem[] items = new DrawItem[1024];
    Vertex[] vertices = new Vertex[4096];
    int vertexCount;

    internal int ItemCount { get; private set; }
    internal ref DrawItem Item(int i) => ref items[i];
    internal Span<Vertex> Vertices => vertices.AsSpan(0, vertexCount);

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
        // A smaller frame leaves items behind its last one, and their graphics would be kept after they are destroyed.
        Array.Clear(items, 0, Math.Min(ItemCount + 1, items.Length));
        ItemCount = vertexCount = 0;
    }

    internal void Begin(Graphic graphic, float alpha, in Clip clip)
    {
        (toScreen, this.alpha) = (graphic.Node.Matrix * FromWorld, alpha);
        Begin(graphic, graphic.Material, clip);
    }

    void Begin(Graphic graphic, Material material, in Clip clip)
    {
        if (ItemCount == items.Length) Array.Resize(ref items, ItemCount * 2);
        ref var item = ref items[ItemCount];
        (item.Graphic, item.Texture, item.Material, item.Clip) = (graphic, null, material, clip);
        (item.FirstQuad, item.Quads) = (vertexCount / 4, 0);
        (min, max) = (new(float.MaxValue), new(float.MinValue));
    }

    /// <summary>A graphic that draws nothing still takes its place when the pointer can hit it.</summary>
    internal void End()
    {
        ref var item = ref items[ItemCount];
        if (item.Quads == 0 && !item.Graphic.RaycastTarget) return;
        item.Bounds = new(min.X, min.Y, max.X, max.Y);
        ItemCount++;
    }

    /// <summary>An upright rectangle with a part of a texture, given in pixels from its upper left.</summary>
    public void Rect(Texture texture, Vector2 min, Vector2 max, float u0, float v0, float u1, float v1, Color color) =>
        Quad(texture, min, new(min.X, max.Y), max, new(max.X, min.Y), u0, v0, u1, v1, color, color);

    /// <summary>Four corners: lower left, upper left, upper right, lower right; the colours of the upper and the lower edge.</summary>
    public void Quad(Texture texture, Vector2 a, Vector2 b, Vector2 c, Vector2 d, float u0, float v0, float u1, float v1, Color top, Color bottom)
    {
        if (alpha != 1) (top, bottom) = (top.Alpha(top.A / 255f * alpha), bottom.Alpha(bottom.A / 255f * alpha));
        if (texture is null || (top.A | bottom.A) == 0) return;
        ref var item = ref items[ItemCount];
        if (!ReferenceEquals(item.Texture, texture))
        {
            if (item.Quads > 0)
            {
                End();
                Begin(item.Graphic, item.Material, item.Clip);
                item = ref items[ItemCount];
            }
            item.Texture = texture;
        }
        if (vertexCount + 4 > vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);
        float w = 1f / texture.Width, h = 1f / texture.Height;
        (u0, v0, u1, v1) = (u0 * w, v0 * h, u1 * w, v1 * h);
        (a, b) = (Vector2.Transform(a, toScreen), Vector2.Transform(b, toScreen));
        (c, d) = (Vector2.Transform(c, toScreen), Vector2.Transform(d, toScreen));
        var quad = vertices.AsSpan(vertexCount, 4);
        quad[0] = new(a, u0, v1, bottom);
        quad[1] = new(b, u0, v0, top);
        quad[2] = new(c, u1, v0, top);
        quad[3] = new(d, u1, v1, bottom);
        min = Vector2.MinNative(min, Vector2.MinNative(Vector2.MinNative(a, b), Vector2.MinNative(c, d)));
        max = Vector2.MaxNative(max, Vector2.MaxNative(Vector2.MaxNative(a, b), Vector2.MaxNative(c, d)));
        vertexCount += 4;
        item.Quads++;
    }

    /// <summary>A triangle with texture places in pixels; it takes the room of a quad.</summary>
    public void Fan(Texture texture, Vector2 a, Vector2 b, Vector2 c, Vector2 ua, Vector2 ub, Vector2 uc, Color color)
    {
        int before = vertexCount;
        Quad(texture, a, b, c, c, 0, 0, 0, 0, color, color);
        if (vertexCount == before) return;
        var size = new Vector2(texture.Width, texture.Height);
        Place(4, ua / size);
        Place(3, ub / size);
        Place(2, uc / size);
        Place(1, uc / size);

        void Place(int fromEnd, Vector2 uv) => (vertices[vertexCount - fromEnd].U, vertices[vertexCount - fromEnd].V) = (uv.X, uv.Y);
    }
}
