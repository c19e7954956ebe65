namespace Yunfan.Game;

/// <summary>
/// The layouts of pages and parts, from the content's .layout files. A page or cell whose view class has no layout yet gets a plain
/// one made from the view's fields, so that everything opens from the first day.
/// </summary>
public static class UILayouts
{
    public const string Extension = ".layout";

    static LayoutLibrary library = new();

    public static LayoutLibrary Library => library;

    static UILayouts() => ComponentTypes.Add(typeof(UILayouts).Assembly);

    /// <summary>Reads all layouts below a folder, in place of those that were there.</summary>
    public static void Load(string folder)
    {
        var read = new LayoutLibrary();
        foreach (var file in Directory.GetFiles(folder, "*" + Extension, SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            read.Add(File.ReadAllText(file), System.IO.Path.GetRelativePath(folder, file));
        library = read;
    }

    /// <summary>The layout of a resource: its path's last name, or the given name for a resource that the table does not know.</summary>
    public static Node Build(int resourceID, string name, Type view = null)
    {
        if (resourceID > 0 && TableDataManager.GetById<TableResource>(resourceID, false)?.path is { Length: > 0 } path) name = path[(path.LastIndexOf('/') + 1)..];
        return Build(name, view);
    }

    public static Node Build(string name, Type view = null)
    {
        if (library.Has(name)) return library.Build(name);
        if (view == null) return null;
        library.Add(PlainLayout.Write(name, view), name + " (made from its fields)");
        return library.Build(name);
    }
}
