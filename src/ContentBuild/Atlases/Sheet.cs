using SkiaSharp;
using Yunfan.Art;

namespace Yunfan.ContentBuild;

/// <summary>A labelled picture of everything in an atlas, to choose from and to judge by.</summary>
public static class Sheet
{
    const int Width = 1600, Gap = 14, Label = 22;

    public static void Write(Atlas atlas, string path)
    {
        var places = new List<(string Name, Sprite Sprite, SKRect Place)>();
        float x = Gap, y = Gap, row = 0;
        foreach (var (name, sprite) in atlas.Sprites)
        {
            var scale = Math.Min(1, Math.Min(500 / sprite.Width, 500 / sprite.Height));
            float w = Math.Max(sprite.Width * scale, Yunfan.Art.Draw.TextWidth(name, 14, false)), h = sprite.Height * scale;
            if (x + w + Gap > Width) (x, y, row) = (Gap, y + row + Label + Gap, 0);
            places.Add((name, sprite, SKRect.Create(x + (w - sprite.Width * scale) / 2, y, sprite.Width * scale, h)));
            x += w + Gap;
            row = Math.Max(row, h);
        }

        using var surface = SKSurface.Create(new SKImageInfo(Width, (int)(y + row + Label + Gap)));
        var c = surface.Canvas;
        c.Clear(Palette.Rgb(0x7FB2C9));
        foreach (var (name, sprite, place) in places)
        {
            using var image = sprite.Render();
            c.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            c.Write(name, place.MidX, place.Bottom + Label / 2f + 2, 14, Palette.NavyDeep, bold: false);
        }
        using var png = surface.Snapshot().Encode();
        using var file = File.Create(path);
        png.SaveTo(file);
    }
}
