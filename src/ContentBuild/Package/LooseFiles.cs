using SkiaSharp;
using Yunfan.Art;
using Yunfan.Engine;

namespace Yunfan.ContentBuild;

/// <summary>What lies beside the bundles as it is: what the game needs before it can open them, and its films, which play from their files.</summary>
static class LooseFiles
{
    const string LoginPage = "LoginNewUI";

    public static void Write(Content content)
    {
        var folders = content.Folders;
        foreach (var file in TableBuilder.Files(folders.Sources, "", "*"))
            File.Copy(file, Path.Combine(folders.Output, Path.GetFileName(file)), overwrite: true);
        Paint(Path.Combine(folders.Output, "start.png"), 900, 2000, canvas => PaintStart(canvas, content),
            Path.Combine(folders.Sources, "layouts", "login", LoginPage + ".layout"));
        Paint(Path.Combine(folders.Output, "icon.png"), 128, 128, canvas => Items.Draw(canvas, "island", 64, 64, 124));
        foreach (var film in Film.All)
            if (Path.Combine(folders.Output, film.Name) is var path && !IsMade(path)) FilmWriter.Write(film, path);
    }

    /// <summary>How the login page looks before its clouds and its ship begin to move, for the moments until it can open.</summary>
    static void PaintStart(SKCanvas canvas, Content content)
    {
        canvas.Scale(1.25f);
        canvas.Translate(360, 800);
        var page = LayoutCheck.Read(content, []).Build(LoginPage);
        foreach (var part in page.Children.Where(static part => part.Name is "Back" or "Cover" or "Logo"))
            foreach (var image in part.GetAllInChildren<Image>())
                if (image.Sprite is { } sprite) PaintImage(canvas, image.Node, content.Sprite(sprite.Name));
    }

    static void PaintImage(SKCanvas canvas, Node node, Art.Sprite sprite)
    {
        float scale = Math.Min(node.Box.Width / sprite.Width, node.Box.Height / sprite.Height);
        canvas.At(node.Middle.X, -node.Middle.Y, scale, () =>
        {
            canvas.Translate(sprite.X - sprite.Width / 2, sprite.Y - sprite.Height / 2);
            sprite.Paint(canvas);
        }, -node.WorldRotation);
    }

    static bool IsMade(string path, params string[] sources) => File.Exists(path) && sources.Append(typeof(Draw).Assembly.Location)
        .All(source => File.GetLastWriteTimeUtc(path) > File.GetLastWriteTimeUtc(source));

    static void Paint(string path, int width, int height, Action<SKCanvas> paint, params string[] sources)
    {
        if (IsMade(path, sources)) return;
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        paint(surface.Canvas);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 90);
        // Half a picture, left by a full disk, would count as made.
        File.WriteAllBytes(path + ".new", png.ToArray());
        File.Move(path + ".new", path, overwrite: true);
    }
}
