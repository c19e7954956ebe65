using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Pictures that lie together on textures, found by name whatever the case. An atlas and its sprites stay for good, and are small:
/// the pixels of a page are in memory only while it is being painted.
/// </summary>
public sealed class WidgetAtlas
{
    readonly AtlasData data;
    readonly Dictionary<string, int> nameToIndex = new(StringComparer.OrdinalIgnoreCase);
    readonly Sprite[] made;
    readonly Texture[] pages;

    public WidgetAtlas(AtlasData data)
    {
        this.data = data;
        (made, pages) = (new Sprite[data.images.Length], new Texture[data.textures.Length]);
        for (int i = 0; i < data.images.Length; i++) nameToIndex[data.images[i].name] = i;
    }

    public string tag => data.tag;
    public int GetSpriteCount() => data.images.Length;
    public Sprite GetSprite(string name) => name != null && nameToIndex.TryGetValue(name, out int i) ? At(i) : null;

    /// <summary>All pictures in their order.</summary>
    public IEnumerable<Sprite> sprites => Enumerable.Range(0, made.Length).Select(At).Where(s => s != null);

    Sprite At(int index)
    {
        if (made[index] is { } known) return known;
        var i = data.images[index];
        if ((pages[i.page] ??= LoadPage(data.textures[i.page])) is not { } page) return null;
        return made[index] = new Sprite
        {
            Texture = page, Name = i.name, X = i.x, Y = i.y, Width = i.width, Height = i.height,
            Pivot = new(i.pivotX, i.pivotY), PixelsPerUnit = i.pixelsPerUnit, Opaque = i.opaque,
            Border = i.border is { Length: 4 } b ? new Vector4(b[0], b[1], b[2], b[3]) : default,
        };
    }

    static Texture LoadPage(string[] paths)
    {
        Texture[] bands = [.. paths.Select(LoadForGood)];
        return bands.Contains(null) ? null : bands is [var whole] ? whole : new(new Bands(bands));
    }

    static Texture LoadForGood(string path)
    {
        var request = Assets.LoadAsset(path, typeof(Texture));
        request.Retain();
        return request.asset as Texture;
    }
}
