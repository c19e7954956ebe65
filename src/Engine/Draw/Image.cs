using System.Numerics;

namespace Yunfan.Engine;

public enum ImageType { Simple, Sliced, Tiled, Filled }

public enum FillMethod { Horizontal, Vertical, Radial }

/// <summary>A sprite in the node's rectangle. Without a sprite it shows nothing but can still be touched.</summary>
public class Image : Graphic
{
    public Sprite Sprite;
    public ImageType Type;
    public FillMethod Fill;
    /// <summary>How much of a filled image shows, from 0 to 1.</summary>
    public float FillAmount = 1;
    public bool PreserveAspect;
    /// <summary>Fills the rectangle without distortion: what reaches over it is cut off, equally at both sides.</summary>
    public bool Cover;
    public bool FlipX;

    /// <summary>Gives the rectangle the picture's own size.</summary>
    public void SetNativeSize()
    {
        if (Sprite is not null && Box is not null) Box.Size = Sprite.PageSize;
    }

    public override void Draw(Brush brush)
    {
        if (Sprite is not { Texture: { Alive: true } texture } s || Color.A == 0) return;
        var (min, max) = (Box?.Min ?? -s.Pivot * s.Size, Box?.Max ?? (Vector2.One - s.Pivot) * s.Size);
        if (PreserveAspect && s.Width > 0 && s.Height > 0)
        {
            var size = max - min;
            var fit = s.Size * MathF.Min(size.X / s.Size.X, size.Y / s.Size.Y);
            (min, max) = (min + (size - fit) / 2, max - (size - fit) / 2);
        }
        float u0 = s.X, v0 = s.Y, u1 = s.X + s.Width, v1 = s.Y + s.Height;
        if (Cover)
        {
            var (size, pixels) = (max - min, new Vector2(s.Width, s.Height));
            var cut = (pixels - size * MathF.Min(pixels.X / size.X, pixels.Y / size.Y)) / 2;
            (u0, v0, u1, v1) = (u0 + cut.X, v0 + cut.Y, u1 - cut.X, v1 - cut.Y);
        }
        if (FlipX) (u0, u1) = (u1, u0);
        switch (Type)
        {
            case ImageType.Sliced when s.Border != default: DrawSliced(brush, texture, s, min, max); break;
            case ImageType.Tiled: DrawTiled(brush, texture, s, min, max); break;
            case ImageType.Filled: DrawFilled(brush, texture, min, max, u0, v0, u1, v1); break;
            default: brush.Rect(texture, min, max, u0, v0, u1, v1, Color); break;
        }
    }

    void DrawSliced(Brush brush, Texture texture, Sprite s, Vector2 min, Vector2 max)
    {
        var b = s.Border / s.PixelsPerUnit;
        // A rectangle smaller than its own corners shrinks them.
        float fit = MathF.Min(1, MathF.Min((max.X - min.X) / MathF.Max(b.X + b.Z, .01f), (max.Y - min.Y) / MathF.Max(b.Y + b.W, .01f)));
        b *= fit;
        ReadOnlySpan<float> x = [min.X, min.X + b.X, max.X - b.Z, max.X], y = [min.Y, min.Y + b.Y, max.Y - b.W, max.Y];
        ReadOnlySpan<float> u = [s.X, s.X + s.Border.X, s.X + s.Width - s.Border.Z, s.X + s.Width];
        ReadOnlySpan<float> v = [s.Y + s.Height, s.Y + s.Height - s.Border.Y, s.Y + s.Border.W, s.Y];
        for (int i = 0; i < 3; i++)
            for (int k = 0; k < 3; k++)
                if (x[i + 1] > x[i] && y[k + 1] > y[k])
                    brush.Rect(texture, new(x[i], y[k]), new(x[i + 1], y[k + 1]), u[i], v[k + 1], u[i + 1], v[k], Color);
    }

    void DrawTiled(Brush brush, Texture texture, Sprite s, Vector2 min, Vector2 max)
    {
        var step = s.Size;
        if (step.X < 1e-4f || step.Y < 1e-4f) return;
        for (float y = max.Y; y > min.Y; y -= step.Y)
            for (float x = min.X; x < max.X; x += step.X)
            {
                float w = MathF.Min(step.X, max.X - x), h = MathF.Min(step.Y, y - min.Y);
                brush.Rect(texture, new(x, y - h), new(x + w, y), s.X, s.Y, s.X + s.Width * w / step.X, s.Y + s.Height * h / step.Y, Color);
            }
    }

    void DrawFilled(Brush brush, Texture texture, Vector2 min, Vector2 max, float u0, float v0, float u1, float v1)
    {
        float part = Math.Clamp(FillAmount, 0, 1);
        if (part == 0) return;
        if (Fill == FillMethod.Radial) { DrawPie(brush, texture, min, max, u0, v0, u1, v1, part); return; }
        if (Fill == FillMethod.Horizontal) (max.X, u1) = (min.X + (max.X - min.X) * part, u0 + (u1 - u0) * part);
        else (max.Y, v0) = (min.Y + (max.Y - min.Y) * part, v1 - (v1 - v0) * part);
        brush.Rect(texture, min, max, u0, v0, u1, v1, Color);
    }

    // A pie from the top: a triangle up to each corner of the rectangle that it passes, and one to its end.
    void DrawPie(Brush brush, Texture texture, Vector2 min, Vector2 max, float u0, float v0, float u1, float v1, float part)
    {
        Vector2 mid = (min + max) / 2, half = (max - min) / 2;
        float end = 2 * MathF.PI * part;
        var before = Edge(0);
        for (float corner = MathF.PI / 4; corner < end; corner += MathF.PI / 2) Slice(Edge(corner));
        Slice(Edge(end));

        void Slice(Vector2 next)
        {
            brush.Fan(texture, mid, before, next, UV(mid), UV(before), UV(next), Color);
            before = next;
        }

        Vector2 Edge(float angle)
        {
            var d = new Vector2(MathF.Sin(angle), MathF.Cos(angle));
            return mid + d * half / MathF.Max(MathF.Abs(d.X), MathF.Abs(d.Y));
        }

        Vector2 UV(Vector2 p) => new(u0 + (u1 - u0) * (p.X - min.X) / (max.X - min.X), v1 + (v0 - v1) * (p.Y - min.Y) / (max.Y - min.Y));
    }
}

/// <summary>A whole texture, or a part of it, in the node's rectangle.</summary>
public class RawImage : Graphic
{
    public Texture Texture;
    /// <summary>Place and size of the part, as parts of the texture from its lower left; above 1 it repeats.</summary>
    public Vector4 UvRect = new(0, 0, 1, 1);

    public override void Draw(Brush brush)
    {
        if (!Texture || Box is null || Color.A == 0) return;
        float w = Texture.Width, h = Texture.Height;
        brush.Rect(Texture, Box.Min, Box.Max, UvRect.X * w, (1 - UvRect.Y - UvRect.W) * h, (UvRect.X + UvRect.Z) * w, (1 - UvRect.Y) * h, Color);
    }
}

/// <summary>A sprite in the world, hung by its pivot. It sorts by layer, order and then by height: the lower one covers.</summary>
public sealed class SpriteRenderer : Graphic, ISorted
{
    public Sprite Sprite;
    public bool FlipX;
    public string SortingLayer { get; set; } = "Default";
    public int SortingOrder { get; set; }

    /// <summary>Whether a <see cref="SpriteMask"/> can hide it.</summary>
    public bool Masked = true;

    public override float Depth => Node.Matrix.M32;

    public override void Draw(Brush brush)
    {
        if (Sprite is not { Texture.Alive: true } s || Color.A == 0) return;
        Vector2 min = -s.Pivot * s.Size, max = min + s.Size;
        if (FlipX) (min.X, max.X) = (max.X, min.X);
        brush.Rect(s.Texture, min, max, s.X, s.Y, s.X + s.Width, s.Y + s.Height, Color);
    }

    public override bool Hit(Vector2 local) => Sprite is { } s && s.AlphaAt((FlipX ? local with { X = -local.X } : local) / s.Size + s.Pivot) > .3f;
}
