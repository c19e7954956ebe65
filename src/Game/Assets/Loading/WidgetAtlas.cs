using System.Numerics;

namespace Yunfan.Game;

/// <summary>Pictures that lie together on textures, found by name whatever the case.</summary>
public sealed class WidgetAtlas(AtlasData data)
{
    readonly Dictionary<string, int> nameToIndex = new(StringComparer.OrdinalIgnoreCase);

    public string tag => data.tag;
    public List<Sprite> sprites { get; } = [];

    /// <summary>Gets the texture pages. They stay as long as the atlas, which stays for good.</summary>
    internal void LoadTextures()
    {
        if (sprites.Count > 0) return;
        var pages = Array.ConvertAll(data.textures, path =>
        {
            var request = Assets.LoadAsset(path, typeof(Texture), AssetsLife.Auto);
            request.Retain();
            return request.asset as Texture;
        });
        foreach (var i in data.images)
        {
            var page = pages[i.page];
            if (page == null) continue;
            nameToIndex[i.name] = sprites.Count;
            sprites.Add(new Sprite
            {
                Texture = page, Name = i.name, X = i.x, Y = i.y, Width = i.width, Height = i.height,
                Pivot = new(i.pivotX, i.pivotY), PixelsPerUnit = i.pixelsPerUnit,
                Border = i.border is { Length: 4 } b ? new Vector4(b[0], b[1], b[2], b[3]) : default,
            });
        }
    }

    public Sprite GetSprite(string name) => name != null && nameToIndex.TryGetValue(name, out int i) ? sprites[i] : null;
    public int GetSpriteCount() => sprites.Count;
}
