using System.Diagnostics;
using System.Numerics;
using Raylib_cs;
using Yunfan.Engine;
using Color = Raylib_cs.Color;
using Texture = Yunfan.Engine.Texture;

namespace Yunfan.Bench;

/// <summary>A quad as the graphics library itself draws it: what any layer above it is measured by.</summary>
readonly record struct BareQuad(Texture Texture, Rectangle From, Rectangle To, Color Color)
{
    public static void Copy(Picture picture, List<BareQuad> quads)
    {
        for (int i = 0; i < picture.Count; i++)
        {
            var item = picture[i];
            for (int q = item.FirstQuad; q < item.FirstQuad + item.Quads; q++)
            {
                Vertex a = picture.Vertices[q * 4 + 1], b = picture.Vertices[q * 4 + 3];
                float w = item.Texture.Width, h = item.Texture.Height;
                quads.Add(new(item.Texture, new(a.U * w, a.V * h, (b.U - a.U) * w, (b.V - a.V) * h), new(a.X, a.Y, b.X - a.X, b.Y - a.Y),
                    new(a.Color.R, a.Color.G, a.Color.B, a.Color.A)));
            }
        }
    }

    public static List<double> Draw(List<BareQuad> quads, int warmUp, int frames)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.InitWindow(720, 1280, "bare");
        Raylib.SetTargetFPS(60);
        var textures = quads.Select(q => q.Texture).Distinct().ToDictionary(t => t, Load);
        var all = quads.Select(q => (textures[q.Texture], q.From, q.To, q.Color)).ToArray();
        var times = new List<double>(frames);
        for (int frame = 0; frame < warmUp + frames; frame++)
        {
            long start = Stopwatch.GetTimestamp();
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Color.Black);
            foreach (var (texture, from, to, color) in all) Raylib.DrawTexturePro(texture, from, to, Vector2.Zero, 0, color);
            Rlgl.DrawRenderBatchActive();
            if (frame >= warmUp) times.Add(Stopwatch.GetElapsedTime(start).TotalSeconds);
            Raylib.EndDrawing();
        }
        Raylib.CloseWindow();
        return times;
    }

    static unsafe Texture2D Load(Texture t)
    {
        using var opened = t.Open();
        fixed (byte* pixels = opened.Span)
            return Raylib.LoadTextureFromImage(new()
            { Data = pixels, Width = t.Width, Height = t.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 });
    }
}
