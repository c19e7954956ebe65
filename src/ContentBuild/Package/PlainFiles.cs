using System.Text;
using Yunfan.Art;

namespace Yunfan.ContentBuild;

/// <summary>Files that are packed as they are, one bundle for each folder: those of content/, and some that the build writes itself.</summary>
public static class PlainFiles
{
    /// <summary>A folder of content/, and where its files stand below the asset root.</summary>
    static readonly (string Folder, string Assets)[] Folders =
    [
        ("layouts", "Layout"), ("clips", "Clip"), ("materials", "Material"), ("maps", "ScriptableObject"),
    ];

    /// <summary>All of them by their bundle.</summary>
    public static IEnumerable<(string Folder, List<Asset> Files)> Read(string sources)
    {
        foreach (var (folder, assets) in Folders)
        {
            var root = Path.Combine(sources, folder);
            var files = TableBuilder.Files(sources, folder, "*", SearchOption.AllDirectories)
                .Select(f => new Asset($"{assets}/{Path.GetRelativePath(root, f).Replace('\\', '/')}", File.ReadAllBytes(f))).ToList();
            if (folder == "layouts") files.Add(new("Layout/figures/figures.layout", Encoding.UTF8.GetBytes(Figures.Templates())));
            if (files.Count > 0) yield return (folder, files);
        }
    }
}
