using SkiaSharp;

namespace Yunfan.Tests;

static class ScreenShot
{
    /// <summary>Saves what the game shows, at this width, as a WebP or else a JPEG: the file's name tells.</summary>
    public static void Save(string file, int width, int quality)
    {
        Pointer.Picture.Take();
        var picture = Pointer.Picture.Paint();
        using var whole = SKImage.FromPixelCopy(new(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul), picture.Pixels);
        using var scaled = new SKBitmap(width, picture.Height * width / picture.Width);
        whole.ScalePixels(scaled.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var data = scaled.Encode(file.EndsWith(".webp") ? SKEncodedImageFormat.Webp : SKEncodedImageFormat.Jpeg, quality);
        Directory.CreateDirectory(Path.GetDirectoryName(file));
        File.WriteAllBytes(file, data.ToArray());
    }
}
