using SkiaSharp;

namespace Yunfan.Tests;

/// <summary>Pictures of pages side by side, at half their size and with their names.</summary>
static class ContactSheet
{
    const int Rows = 2, Width = 1160, PictureHeight = 640, Gap = 4, Caption = 20;

    /// <summary>Lays these pictures, which are all of one size, on as many sheets as they need: stem-1.jpg, stem-2.jpg, ...</summary>
    public static void Write(List<string> files, string stem)
    {
        var size = SKBitmap.DecodeBounds(files[0]);
        int width = size.Width * PictureHeight / size.Height, columns = Width / width, number = 0;
        foreach (var some in files.Chunk(columns * Rows)) Write(some, columns, width, $"{stem}-{++number}.jpg");
    }

    static void Write(string[] files, int columns, int width, string path)
    {
        int rows = (files.Length + columns - 1) / columns;
        using var sheet = new SKBitmap(columns * (width + Gap), rows * (Caption + PictureHeight));
        using var canvas = new SKCanvas(sheet);
        using var font = new SKFont(SKTypeface.Default, 15);
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        canvas.Clear(SKColors.White);
        foreach (var (index, file) in files.Index())
        {
            int x = index % columns * (width + Gap), y = index / columns * (Caption + PictureHeight) + Caption;
            using var picture = SKImage.FromEncodedData(file);
            canvas.DrawImage(picture, SKRect.Create(x, y, width, PictureHeight), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.DrawText(Path.GetFileNameWithoutExtension(file), x + Gap, y - Gap, SKTextAlign.Left, font, ink);
        }
        using var data = sheet.Encode(SKEncodedImageFormat.Jpeg, 92);
        File.WriteAllBytes(path, data.ToArray());
    }
}
