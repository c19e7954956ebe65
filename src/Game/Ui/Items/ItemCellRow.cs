namespace Yunfan.Game;

/// <summary>A few items side by side: a price, or what a pack holds.</summary>
public sealed class ItemCellRow : Component
{
    const float PopTime = .2f, PopGap = .08f;

    /// <summary>The cell that is copied for each item.</summary>
    public PropItem template;

    /// <summary>Items that it has not shown just before appear one after another.</summary>
    public bool popsIn;

    readonly List<PropItem> cells = [];
    List<ItemInfo> shown = [];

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
        if (popsIn && !items.Select(Key).SequenceEqual(shown.Select(Key))) PopIn(items.Count);
        shown = items;
    }

    static (int, long) Key(ItemInfo item) => (item.id, item.num);

    void PopIn(int count)
    {
        foreach (var (index, cell) in cells.Take(count).Index())
        {
            cell.Node.KillTweens();
            cell.Node.LocalScale = default;
            cell.Node.ScaleTo(1, PopTime, Ease.OutBack).SetDelay(index * PopGap);
        }
    }
}
