using SkiaSharp;
using Yunfan.Art;

namespace Yunfan.ContentBuild;

/// <summary>
/// Pictures that code loads by the number of a resource and not from an atlas: "Picture/Looks/Ship_1.png" is the picture Ship_1 of
/// the atlas Looks as a file of its own.
/// </summary>
public sealed class Pictures
{
    const string Folder = "Picture/", Extension = ".png";

    readonly SortedDictionary<string, Sprite> wanted = new(StringComparer.Ordinal);

    /// <summary>Whether the path is such a picture and can be drawn; it will be, then.</summary>
    public bool Want(string path, Content content)
    {
        if (!path.StartsWith(Folder, StringComparison.Ordinal) || !path.EndsWith(Extension, StringComparison.Ordinal)) return false;
        var picture = path[Folder.Length..^Extension.Length];
        if (!content.Want(picture)) return false;
        wanted[path] = content.Sprite(picture);
        return true;
    }

    public BundleSource Bundle()
    {
        var key = new Fingerprint().AddCode(typeof(Sprite));
        foreach (var path in wanted.Keys) key.Add(path);
        return new("pictures", key.ToString(), () => [.. wanted.Select(p => new Asset(p.Key, Png(p.Value)))]);
    }

    static byte[] Png(Sprite sprite)
    {
        using var image = sprite.Render();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
