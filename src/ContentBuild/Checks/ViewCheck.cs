using Table;
using Yunfan.Engine;
using Yunfan.Game;

namespace Yunfan.ContentBuild;

/// <summary>
/// Compares pages with their layouts: every widget that a view has a field for must be there, under its key and of its kind.
/// Pages without a layout of their own get a plain one from the game. That does while a page is being written: they are named.
/// </summary>
public static class ViewCheck
{
    [Rule]
    public static void Run(Content content)
    {
        // What LayoutCheck has reported need not be said again
        var layouts = LayoutCheck.Read(content, []);
        List<string> plain = [];
        foreach (var (page, view) in Pages().OrderBy(p => p.Page.Name, StringComparer.Ordinal))
        {
            if (!layouts.Has(page.Name))
            {
                plain.Add(page.Name);
                continue;
            }
            Node root;
            try { root = layouts.Build(page.Name); }
            catch (ContentException) { continue; }
            var binder = root.GetOrAdd<UIBinder>();
            var missing = UIViewBase.BindingsOf(view)
                .Where(b => !UIViewBase.IsOptional(b.Field) && binder.GetValueByKey(b.Key, b.Field.FieldType) == null)
                .Select(b => $"@{b.Key} ({b.Field.FieldType.Name})").ToList();
            if (missing.Count == 0) continue;
            var problem = $"{view.Name} binds what {page.Name} lacks: {string.Join(", ", missing)}";
            content.Problems.Add(Place(content, page.Name) with { Text = problem });
        }
        if (plain.Count > 0) content.Notes.Add($"Pages without a layout: {string.Join(' ', plain)}");
    }

    [Rule]
    public static void CheckRows(TableSet set)
    {
        var listed = set.Rows<TablePage>().Select(row => row.ObjectCtrl).ToHashSet();
        foreach (var (page, _) in Pages().Where(p => !listed.Contains(p.Page.Name))) set.Report<TablePage>($"{page.Name} cannot open without a row");
    }

    /// <summary>Every page class with the view that it binds.</summary>
    static IEnumerable<(Type Page, Type View)> Pages() =>
        from type in PageClasses.All
        let view = type.GetField("view")?.FieldType
        where view != null
        select (type, view);

    /// <summary>The line on which a page or part begins.</summary>
    public static Problem Place(Content content, string page)
    {
        foreach (var path in TableBuilder.Files(content.Folders.Sources, "layouts", "*.layout", SearchOption.AllDirectories))
        {
            int line = Array.FindIndex(File.ReadAllLines(path), l => l.Split(' ') is ["page" or "part", var name, ..] && name == page);
            if (line >= 0) return new(Path.GetRelativePath(content.Folders.Sources, path).Replace('\\', '/'), line + 1, "");
        }
        return new("layouts", 0, "");
    }
}
