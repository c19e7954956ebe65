using SkiaSharp;
using Yunfan.Art;
using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.ContentBuild;

/// <summary>Plays effects and shows each at moments between its beginning and its end, to judge them by.</summary>
static class EffectSheet
{
    const int Cell = 300, Columns = 8, Rows = 8;

    public static int Write(Folders folders, string word)
    {
        var library = Load(folders);
        Engine.Screen.Resize(Cell, Cell);
        var root = new Node("Stage", Scene.Keep);
        var camera = new Node("Camera", Scene.Keep).Add<Camera>();
        (camera.Root, camera.OrthographicSize) = (root, 220);

        var folder = Directory.CreateDirectory(Path.Combine(folders.Root, "artifacts", "sheets", "effects")).FullName;
        var names = library.Templates.Where(t => t.Contains(word, StringComparison.OrdinalIgnoreCase) && IsEffect(library, t)).ToList();
        foreach (var (page, chunk) in names.Chunk(Rows).Index())
        {
            using var surface = SKSurface.Create(new SKImageInfo(Cell * Columns, Cell * chunk.Length));
            foreach (var (row, name) in chunk.Index())
            {
                var effect = library.Build(name);
                effect.SetParent(root);
                float length = effect.Get<UIEffectCtrl>().pDurationTime is > 0 and var d ? d : 2;
                for (int column = 0; column < Columns; column++)
                {
                    for (float t = 0; t < length / Columns; t += 1 / 60f)
                    {
                        // What leaves a trail has to move.
                        if (effect.GetInChildren<Trail>() != null)
                            effect.LocalPosition = new(150 * MathF.Sin((float)Clock.Now * 5), 120 * MathF.Cos((float)Clock.Now * 5), 0);
                        Loop.Step(1 / 60f);
                    }
                    Pointer.Picture.Take();
                    Paint(surface.Canvas, Pointer.Picture.Paint(Engine.Color.Parse("#2B5E86")), column * Cell, row * Cell);
                }
                surface.Canvas.Write(name, 10, row * Cell + 20, 22, Palette.Cream, SKTextAlign.Left);
                effect.Destroy();
                Loop.Step(0);
            }
            using var png = surface.Snapshot().Encode();
            using var file = File.Create(Path.Combine(folder, $"{page + 1}.png"));
            png.SaveTo(file);
        }
        return 0;
    }

    static bool IsEffect(LayoutLibrary library, string name)
    {
        try { return library.Build(name).Get<UIEffectCtrl>() != null; }
        catch (ContentException e)
        {
            Console.Error.WriteLine(e.Message);
            return false;
        }
    }

    static LayoutLibrary Load(Folders folders)
    {
        LayoutNames.Add();
        var atlases = Atlases.All().ToDictionary(a => a.Word);
        var drawn = new Dictionary<string, Engine.Sprite>();
        Engine.Sprite.Find = name =>
        {
            if (drawn.TryGetValue(name, out var known)) return known;
            if (name.Split('/') is not [var word, var picture] || !atlases.TryGetValue(word, out var atlas) || !atlas.Want(picture)) return null;
            using var image = atlas.Sprites[picture].Render();
            using var png = image.Encode();
            return drawn[name] = Engine.Sprite.Of(Engine.Texture.Decode(png.AsSpan(), name), atlas.Sprites[picture].Scale);
        };
        var library = new LayoutLibrary();
        foreach (var file in TableBuilder.Files(folders.Sources, "layouts", "*.layout", SearchOption.AllDirectories))
            library.Add(File.ReadAllText(file), Path.GetRelativePath(folders.Sources, file));
        library.Add(Figures.Templates(), nameof(Figures));
        foreach (var file in TableBuilder.Files(folders.Sources, "clips", "*" + ClipLibrary.Extension))
            Animator.Library.Add(File.ReadAllText(file), file);
        Animator.Library.Finish(e => Console.Error.WriteLine(e.Message));
        return library;
    }

    static void Paint(SKCanvas canvas, Engine.Texture picture, int x, int y)
    {
        var info = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var image = SKImage.FromPixelCopy(info, picture.Pixels);
        canvas.DrawImage(image, x, y, SKSamplingOptions.Default);
    }
}
