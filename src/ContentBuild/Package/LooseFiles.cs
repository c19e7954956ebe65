using SkiaSharp;
using Yunfan.Art;

namespace Yunfan.ContentBuild;

/// <summary>What lies beside the bundles as it is: what the game needs before it can open them, and its films, which play from their files.</summary>
static class LooseFiles
{
    public static void Write(Folders folders)
    {
        foreach (var file in Directory.GetFiles(folders.Sources))
            File.Copy(file, Path.Combine(folders.Output, Path.GetFileName(file)), overwrite: true);
        Paint(Path.Combine(folders.Output, "start.png"), 900, 2000, canvas => canvas.At(0, 0, 1.25f, () => Backgrounds.Start(canvas)));
        Paint(Path.Combine(folders.Output, "icon.png"), 128, 128, canvas => Items.Draw(canvas, "island", 64, 64, 124));
        foreach (var film in Film.All)
            if (Path.Combine(folders.Output, film.Name) is var path && !IsMade(path)) FilmWriter.Write(film, path);
    }

    static bool IsMade(string path) =>
        File.Exists(path) && File.GetLastWriteTimeUtc(path) > File.GetLastWriteTimeUtc(typeof(Draw).Assembly.Location);

    static void Paint(string path, int width, int height, Action<SKCanvas> paint)
    {
        if (IsMade(path)) return;
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        paint(surface.Canvas);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 90);
        File.WriteAllBytes(path, png.ToArray());
    }
}
