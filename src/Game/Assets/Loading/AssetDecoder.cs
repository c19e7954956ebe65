namespace Yunfan.Game;

/// <summary>A text file of the content.</summary>
public sealed class TextAsset(string fileName, byte[] content)
{
    string decoded;

    public string name => fileName;
    public byte[] bytes => content;
    public string text => decoded ??= System.Text.Encoding.UTF8.GetString(content);
}

/// <summary>From the bytes of a bundle's entry to the object that was asked for. Features add the types of their own data.</summary>
public static class AssetDecoder
{
    /// <summary>All pictures are drawn at two pixels a design unit.</summary>
    const float PicturePixelsPerUnit = 2;

    static readonly Dictionary<Type, Func<string, byte[], object>> types = new()
    {
        [typeof(TextAsset)] = static (name, bytes) => new TextAsset(name, bytes),
        [typeof(Texture)] = Picture,
        [typeof(Sprite)] = static (name, bytes) => Sprite.Of(Picture(name, bytes), PicturePixelsPerUnit),
        [typeof(AudioClip)] = static (_, bytes) => new AudioClip(bytes),
        [typeof(Material)] = MaterialReader.Read,
        [typeof(WidgetAtlas)] = static (name, bytes) => new WidgetAtlas(PackageJson.Read<AtlasData>(bytes)),
    };

    static Texture Picture(string name, byte[] bytes) =>
        Texture.OfFile(() => bytes, name) ?? throw new InvalidDataException($"{name} is no picture");

    public static void Add<T>(Func<string, byte[], T> decode) where T : class => types[typeof(T)] = decode;

    public static object Decode(Type type, string name, byte[] bytes) =>
        types.TryGetValue(type, out var decode) ? decode(name, bytes) : throw new InvalidDataException($"nothing reads a {type.Name}");
}
