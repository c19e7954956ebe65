using Table;

namespace Yunfan.ContentBuild;

/// <summary>
/// Every path of the resource table leads to an asset of the package, or to a layout by its name. Layouts belong to features that
/// may still be in the making, so the missing ones are only told.
/// </summary>
public static class ResourceCheck
{
    /// <summary>Pages open without a layout, too.</summary>
    const string Pages = "UI/";

    [Rule]
    public static void Run(Content content)
    {
        var assets = content.Files.SelectMany(f => f.Files).Concat(content.Tables.Assets).Select(a => a.Path).ToHashSet();
        assets.UnionWith(SoundBundles.Paths);
        assets.UnionWith(content.Atlases.Select(a => $"Atlas/{a.Path}.asset"));
        var layouts = LayoutCheck.Read(content, []);
        var table = content.Tables.Tables.First(t => t.Row == typeof(TableResource));
        var unmade = new SortedSet<string>(StringComparer.Ordinal);
        for (int i = 0; i < table.Models.Count; i++)
        {
            var path = ((TableResource)table.Models[i]).path;
            if (assets.Contains(path) || content.Pictures.Want(path, content) || layouts.Has(Path.GetFileNameWithoutExtension(path))
                || path.StartsWith(Pages, StringComparison.Ordinal)) continue;
            if (Path.HasExtension(path)) content.Problems.Add(new(table.File, table.Line(i), $"nothing is at {path}"));
            else unmade.Add(path);
        }
        if (unmade.Count > 0) content.Notes.Add($"{unmade.Count} templates of the resource table have no layout yet: {string.Join(' ', unmade)}");
    }
}
