using SkiaSharp;
using Yunfan.Art;

namespace Yunfan.ContentBuild;

/// <summary>What the game needs before it can open its content: it lies beside the bundles as it is.</summary>
static class LooseFiles
{
    public static void Write(Folders folders)
    {
        foreach (var file in Directory.GetFiles(folders.Sources))
            File.Copy(file, Path.Combine(folders.Output, Path.GetFileName(file)), overwrite: true);
        var cover = Path.Combine(folders.Output, "start.png");
        if (File.Exists(cover) && File.GetLastWriteTimeUtc(cover) > File.GetLastWriteTimeUtc(typeof(Draw).Assembly.Location)) return;
        using var surface = SKSurface.Create(new SKImageInfo(720, 1280));
        Backgrounds.Sea(surface.Canvas, SKRect.Create(720, 1280));
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(cover, png.ToArray());
    }
}
