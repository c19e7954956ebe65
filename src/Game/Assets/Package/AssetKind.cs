namespace Yunfan.Game;

/// <summary>What a bundle's entry holds, and so how it is read.</summary>
public static class AssetKind
{
    public const string Atlas = "atlas", Texture = "texture", Text = "text", Sound = "sound", Mould = "mould", Scene = "scene",
        Material = "material", Shader = "shader", Data = "data", Manifest = "manifest";

    /// <summary>The kind that a file of this name has; atlases and the manifest are data objects with a kind of their own.</summary>
    public static string Of(string fileName) => Path.GetExtension(fileName) switch
    {
        ".png" => Texture,
        ".wav" or ".qoa" or ".ogg" => Sound,
        ".mould" => Mould,
        ".scene" => Scene,
        ".mat" => Material,
        ".shader" => Shader,
        ".asset" => fileName == "Manifest.asset" ? Manifest : fileName.EndsWith("Atlas.asset", StringComparison.Ordinal) ? Atlas : Data,
        _ => Text,
    };
}
