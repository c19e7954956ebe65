using SkiaSharp;
using Yunfan.Art;
using Yunfan.Game;

namespace Yunfan.ContentBuild;

/// <summary>Draws an atlas: pages as PNG, and the list of images on them.</summary>
public static class AtlasDrawer
{
    /// <summary>The game loads and frees whole pages: small ones bring little along that is not shown.</summary>
    const int PageSize = 512;

    /// <summary>Design units on a world unit of the maps.</summary>
    const float UnitsPerWorldUnit = 100;

    /// <summary>The code that decides what an atlas's files hold.</summary>
    static readonly string[] Sources = ["AtlasDrawer.cs", "AtlasPacker.cs", "AtlasData.cs", "Bands.cs"];

    static readonly SKPngEncoderOptions Png = new(SKPngEncoderFilterFlags.Sub | SKPngEncoderFilterFlags.Up, 4);

    public static BundleSource Bundle(Atlas atlas)
    {
        var key = new Fingerprint().AddCode(typeof(Atlas)).Add(atlas.Path).Add(atlas.Fingerprint);
        foreach (var file in Sources) key.AddSource(file);
        var name = atlas.Word.Replace("_Normal/", "").Replace("@", "").Replace('/', '_').ToLowerInvariant();
        return new("atlas_" + name, key.ToString(), () => Draw(atlas))
        {
            Work = atlas.Sprites.Values.Sum(s => (long)s.Pixels.Width * s.Pixels.Height),
        };
    }

    public static IReadOnlyList<Asset> Draw(Atlas atlas)
    {
        var names = atlas.Sprites.Keys.ToArray();
        var sprites = atlas.Sprites.Values.ToArray();
        var cut = names.Where((_, i) => sprites[i].IsCut()).ToList();
        if (cut.Count > 0) throw new InvalidDataException($"{atlas.Word}: the edge of the picture cuts {string.Join(", ", cut)}");
        var packer = new AtlasPacker(PageSize);
        var places = packer.Pack([.. sprites.Select(s => s.Pixels)]);
        var pages = packer.Pages.Select(s => SKSurface.Create(new SKImageInfo(s.Width, s.Height))).ToArray();
        var opaque = new bool[sprites.Length];
        for (int i = 0; i < sprites.Length; i++)
        {
            using var image = sprites[i].Render();
            opaque[i] = IsOpaque(image);
            Paint(pages[places[i].Page].Canvas, image, places[i].X, places[i].Y);
        }

        var files = pages.Select((page, i) => Encode(page, $"Atlas/{atlas.Path}_{i}")).ToArray();
        var data = new AtlasData
        {
            tag = atlas.Word,
            textures = [.. files.Select(bands => bands.Select(band => "Assets/HotUpdateResources/" + band.Path).ToArray())],
            images = [.. names.Select((name, i) => Describe(name, sprites[i], places[i], atlas.OnMap, opaque[i]))],
        };
        foreach (var page in pages) page.Dispose();
        return [new($"Atlas/{atlas.Path}.asset", PackageJson.Write(data)), .. files.SelectMany(bands => bands)];
    }

    /// <summary>The page of a large picture is cut into bands, each of half an ordinary page: so it fits wherever one has lain in memory.</summary>
    static Asset[] Encode(SKSurface page, string path)
    {
        using var pixels = page.PeekPixels();
        double pages = (double)pixels.Width * pixels.Height / (PageSize * PageSize);
        int count = pages <= 1 ? 1 : (int)Math.Ceiling(pages * 2);
        return [.. Engine.Bands.Plan(pixels.Height, count).Select((rows, i) =>
        {
            using var band = pixels.ExtractSubset(SKRectI.Create(0, rows.Top, pixels.Width, rows.Height));
            using var png = band.Encode(Png);
            return new Asset($"{path}_{i}.png", png.ToArray());
        })];
    }

    static bool IsOpaque(SKImage image)
    {
        using var pixels = image.PeekPixels();
        return pixels.ComputeIsOpaque();
    }

    /// <summary>Puts a picture in its place, with its edge pixels repeated around it.</summary>
    static void Paint(SKCanvas page, SKImage image, int x, int y)
    {
        const int m = AtlasPacker.Margin - 1;
        float w = image.Width, h = image.Height;
        (float From, float Size, float To, float Wide)[] columns = [(0, 1, x - m, m), (0, w, x, w), (w - 1, 1, x + w, m)],
            rows = [(0, 1, y - m, m), (0, h, y, h), (h - 1, 1, y + h, m)];
        foreach (var column in columns)
            foreach (var row in rows)
                page.DrawImage(image, SKRect.Create(column.From, row.From, column.Size, row.Size),
                    SKRect.Create(column.To, row.To, column.Wide, row.Wide), new SKSamplingOptions(SKFilterMode.Nearest));
    }

    static AtlasImage Describe(string name, Sprite s, AtlasPacker.Place place, bool onMap, bool opaque)
    {
        int Pixels(float units) => (int)MathF.Round(units * s.Scale);
        return new()
        {
            name = name, page = place.Page, x = place.X, y = place.Y, width = s.Pixels.Width, height = s.Pixels.Height,
            pivotX = s.Pivot.X, pivotY = s.Pivot.Y, pixelsPerUnit = s.Scale * (onMap ? UnitsPerWorldUnit : 1), opaque = opaque,
            border = s.Border == default ? null : [Pixels(s.Border.Left), Pixels(s.Border.Bottom), Pixels(s.Border.Right), Pixels(s.Border.Top)],
        };
    }
}
