namespace Yunfan.Game;

public static class CellView
{
    /// <summary>The widgets of a list cell, bound once and kept with its node.</summary>
    public static T View<T>(this Node cell) where T : UIViewBase, new()
    {
        var binder = cell.GetOrAdd<UIBinder>();
        if (binder[typeof(T).Name] is T known) return known;
        var view = new T();
        view.InjectBinder(binder);
        binder[typeof(T).Name] = view;
        return view;
    }
}
