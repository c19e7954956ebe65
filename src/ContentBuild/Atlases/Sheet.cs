using SkiaSharp;
using Yunfan.Art;

namespace Yunfan.ContentBuild;

/// <summary>A labelled picture of everything in some atlases, to choose from and to judge by.</summary>
public static class Sheet
{
    const int Width = 1600, Gap = 14, Label = 22, Heading = 44, Largest = 330;

    public static void Write(IEnumerable<Atlas> atlases, string path)
    {
        var headings = new List<(string Text, float Y)>();
        var places = new List<(string Name, Sprite Sprite, SKRect Place)>();
        float y = Gap;
        foreach (var atlas in atlases)
        {
            headings.Add(($"{atlas.Word}: {atlas.Sprites.Count}", y + Heading / 2f));
            y += Heading;
            float x = Gap, row = 0;
            foreach (var (name, sprite) in atlas.Sprites)
            {
                var scale = Math.Min(1, Largest / Math.Max(sprite.Width, sprite.Height));
                float w = sprite.Width * scale, h = sprite.Height * scale, wide = Math.Max(w, Draw.TextWidth(name, 14, false));
                if (x + wide + Gap > Width) (x, y, row) = (Gap, y + row + Label + Gap, 0);
                places.Add((name, sprite, SKRect.Create(x + (wide - w) / 2, y, w, h)));
                x += wide + Gap;
                row = Math.Max(row, h);
            }
            y += row + Label + Gap;
        }

        using var surface = SKSurface.Create(new SKImageInfo(Width, (int)y));
        var c = surface.Canvas;
        c.Clear(Palette.Rgb(0x7FB2C9));
        foreach (var (text, middle) in headings) c.Write(text, Gap, middle, 24, Palette.White, SKTextAlign.Left, Palette.Navy);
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
