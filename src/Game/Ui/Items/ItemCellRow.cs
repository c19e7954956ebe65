namespace Yunfan.Game;

/// <summary>A few items side by side: a price, or what a pack holds.</summary>
public sealed class ItemCellRow : Component
{
    /// <summary>The cell that is copied for each item.</summary>
    public PropItem template;

    readonly List<PropItem> cells = [];

    /// <summary>Null hides the row.</summary>
    public void Show(List<ItemInfo> items, ScrollRect list = null)
    {
        Node.Active = items != null;
        template.Node.Active = false;
        items ??= [];
        while (cells.Count < items.Count) cells.Add(template.Node.Copy(Node).Get<PropItem>());
        for (int i = 0; i < cells.Count; i++)
        {
            cells[i].Node.Active = i < items.Count;
            if (i < items.Count) cells[i].SetData(items[i].id, items[i].num, scrollRect: list);
        }
    }
}
