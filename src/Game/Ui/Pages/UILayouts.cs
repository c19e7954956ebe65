namespace Yunfan.Game;

/// <summary>
/// Builds the layouts of pages and parts. What the content has no layout for gets a plain one, made from the fields of its view class,
/// so that everything opens from the first day.
/// </summary>
public static class UILayouts
{
    /// <summary>The layout of a resource, or the one of the given name when the table does not know the resource.</summary>
    public static Node Build(int resourceID, string name, Type view = null)
    {
        var path = resourceID > 0 ? AssetPoolHelper.GetResourceNameByResID(resourceID) : "";
        return Build(path == "" ? name : path, view);
    }

    public static Node Build(string name, Type view = null)
    {
        var library = AssetSystem.Layouts;
        if (!library.Has(name))
        {
            if (view == null) return null;
            library.Add(PlainLayout.Write(name, view), name + " (made from its fields)");
        }
        return library.Build(name);
    }
}
