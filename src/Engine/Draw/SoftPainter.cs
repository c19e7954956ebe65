using SkiaSharp;

namespace Yunfan.Engine;

/// <summary>Paints pictures without a GPU, for tests and for tours that run without a display.</summary>
public static class SoftPainter
{
    const int MostHalved = 4;

    /// <summary>The textures of the last picture, whole and in halves of halves: the next one mostly shows the same.</summary>
    static readonly Dictionary<(Texture Texture, uint Version, int Level), SKImage> images = [];

    public static void Save(this Picture picture, string path) => picture.Paint().Save(path);

    /// <summary>The whole screen as a texture.</summary>
    public static unsafe Texture Paint(this Picture picture, Color? background = null)
    {
        var result = new Texture(Screen.Width, Screen.Height);
        fixed (byte* p = result.Pixels)
        {
            using var bitmap = new SKBitmap();
            bitmap.InstallPixels(new(result.Width, result.Height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)p);
            using var canvas = new SKCanvas(bitmap);
            canvas.Clear(Of(background ?? Screen.Background));
            var batches = new Batches();
            batches.Fill(picture);
            KeepOnlyImagesOf(batches);
            for (int i = 0; i < batches.Count; i++) Paint(canvas, batches[i], batches.Vertices);
            canvas.Flush();
        }
        return result;
    }

    static void Paint(SKCanvas canvas, in Batch batch, ReadOnlySpan<Vertex> all)
    {
        var corners = all.Slice(batch.FirstQuad * 4, batch.Quads * 4);
        for (int from = 0, to; from < corners.Length; from = to)
        {
            int level = LevelOf(batch.Texture, corners[from..]);
            for (to = from + 4; to < corners.Length && LevelOf(batch.Texture, corners[to..]) == level;) to += 4;
            Paint(canvas, batch, corners[from..to], level);
        }
    }

    /// <summary>How often the texture is halved before this quad shows it. A GPU chooses that itself; Skia does not for vertices.</summary>
    static int LevelOf(Texture t, ReadOnlySpan<Vertex> quad)
    {
        if (t.Exact) return 0;
        var (a, b, c) = (quad[0], quad[1], quad[2]);
        float texels = MathF.Abs((b.U - a.U) * (c.V - a.V) - (c.U - a.U) * (b.V - a.V)) * t.Width * t.Height;
        float pixels = MathF.Abs((b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y));
        return pixels < 1 || texels <= pixels ? 0 : Math.Min((int)(MathF.Log2(texels / pixels) / 2), MostHalved);
    }

    static void Paint(SKCanvas canvas, in Batch batch, ReadOnlySpan<Vertex> corners, int level)
    {
        var t = batch.Texture;
        SKPoint[] places = new SKPoint[corners.Length], uvs = new SKPoint[corners.Length];
        var colors = new SKColor[corners.Length];
        var triangles = new ushort[corners.Length / 4 * 6];
        for (int i = 0; i < triangles.Length; i++) triangles[i] = (ushort)(i / 6 * 4 + Batches.Triangles[i % 6]);
        for (int i = 0; i < corners.Length; i++)
        {
            var v = corners[i];
            (places[i], uvs[i], colors[i]) = (new(v.X, v.Y), new(v.U * t.Width, v.V * t.Height), Of(v.Color));
        }
        var edge = t.Repeat ? SKShaderTileMode.Repeat : SKShaderTileMode.Clamp;
        var image = ImageOf(t, level);
        var size = SKMatrix.CreateScale(t.Width / (float)image.Width, t.Height / (float)image.Height);
        using var shader = image.ToShader(edge, edge, new SKSamplingOptions(SKFilterMode.Linear), size);
        using var filter = FilterOf(batch.Look);
        using var paint = new SKPaint { Shader = shader, ColorFilter = filter };
        if (batch.Look.Additive) paint.BlendMode = SKBlendMode.Plus;
        using var quads = SKVertices.CreateCopy(SKVertexMode.Triangles, places, uvs, colors, triangles);
        canvas.Save();
        var c = batch.Clip;
        if (c != Clip.None) canvas.ClipRect(new(MathF.Round(c.Left), MathF.Round(c.Top), MathF.Round(c.Right), MathF.Round(c.Bottom)));
        canvas.DrawVertices(quads, SKBlendMode.Modulate, paint);
        canvas.Restore();
    }

    static void KeepOnlyImagesOf(Batches batches)
    {
        var needed = Enumerable.Range(0, batches.Count).Select(i => (batches[i].Texture, batches[i].TextureVersion)).ToHashSet();
        foreach (var (key, image) in images)
            if (!needed.Contains((key.Texture, key.Version)) && images.Remove(key)) image.Dispose();
    }

    static SKImage ImageOf(Texture t, int level)
    {
        if (images.TryGetValue((t, t.Version, level), out var image)) return image;
        return images[(t, t.Version, level)] = level == 0 ? Whole(t) : Half(ImageOf(t, level - 1));
    }

    static SKImage Whole(Texture t)
    {
        using var pixels = t.Open();
        return SKImage.FromPixelCopy(new(t.Width, t.Height, SKColorType.Rgba8888, SKAlphaType.Premul), pixels.Span);
    }

    static SKImage Half(SKImage image)
    {
        using var half = new SKBitmap(image.Info.WithSize(Math.Max(1, image.Width / 2), Math.Max(1, image.Height / 2)));
        image.ScalePixels(half.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear));
        return SKImage.FromBitmap(half);
    }

    static SKColorFilter FilterOf(Look m)
    {
        if (m is { Gray: 0, Alpha: 1, Flash.A: 0 }) return null;
        float g = m.Gray, c = 1 - g, f = m.Flash.A / 255f, s = 1 - f, r = .299f * g * s, n = .587f * g * s, b = .114f * g * s;
        return SKColorFilter.CreateColorMatrix([
            r + c * s, n, b, 0, m.Flash.R / 255f * f,
            r, n + c * s, b, 0, m.Flash.G / 255f * f,
            r, n, b + c * s, 0, m.Flash.B / 255f * f,
            0, 0, 0, m.Alpha, 0]);
    }

    static SKColor Of(Color c) => new(c.R, c.G, c.B, c.A);
}
