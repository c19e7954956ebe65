namespace Yunfan.ContentBuild;

/// <summary>Sources that are packed as they are, one bundle for each folder.</summary>
public static class PlainFiles
{
    /// <summary>A folder of content/, and where its files stand below the asset root.</summary>
    static readonly (string Folder, string Assets)[] Folders =
    [
        ("layouts", "Layout"), ("clips", "Clip"), ("scenes", "Scene"), ("shaders", "Shader"), ("maps", "ScriptableObject"), ("sounds", "Sound"),
    ];

    public static IEnumerable<BundleSource> Bundles(string sources)
    {
        foreach (var (folder, assets) in Folders)
        {
            var root = Path.Combine(sources, folder);
            if (!Directory.Exists(root)) continue;
            var files = Directory.GetFiles(root, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
                .Select(f => new Asset($"{assets}/{Path.GetRelativePath(root, f).Replace('\\', '/')}", File.ReadAllBytes(f))).ToList();
            if (files.Count > 0) yield return BundleSource.Of(folder, files);
        }
    }
}
