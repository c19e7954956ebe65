namespace Yunfan.Game;

/// <summary>A few items side by side: a price, or what a pack holds. When there are more than have room, they are swiped sideways.</summary>
public sealed class ItemCellRow : Component
{
    const float PopTime = .2f, PopGap = .08f;

    /// <summary>In a strip the cells stand closer, so that the first hidden one peeks out. Their frames are a little higher than they are.</summary>
    const float StripGap = 2, FrameMargin = 6;

    /// <summary>The cell that is copied for each item.</summary>
    public PropItem template;

    /// <summary>Items that it has not shown just before appear one after another.</summary>
    public bool popsIn;

    readonly List<PropItem> cells = [];
    List<ItemInfo> shown = [];

    /// <summary>Holds the cells while they are too many for the row; null until then.</summary>
    ScrollRect strip;

    /// <summary>Null hides the row.</summary>
    public void Show(List<ItemInfo> items, ScrollRect list = null)
    {
        Node.Active = items != null;
        template.Node.Active = false;
        items ??= [];
        while (cells.Count < items.Count) cells.Add(template.Node.Copy(Node).Get<PropItem>());
        bool isNew = !items.Select(Key).SequenceEqual(shown.Select(Key));
        if (PutInStrip(IsTooLong(items.Count))) list = strip;
        if (isNew && strip) strip.Content.AnchoredPosition = default;
        for (int i = 0; i < cells.Count; i++)
        {
            cells[i].Node.Active = i < items.Count;
            if (i < items.Count) cells[i].SetData(items[i].id, items[i].num, scrollRect: list);
        }
        if (popsIn && isNew) PopIn(items.Count);
        shown = items;
    }

    bool IsTooLong(int count) =>
        Get<Flow>() is { Direction: Flow.Way.Right, Fit: false, Wrap: false } row && count * (template.Box.Width + row.Gap) - row.Gap > Box.Width + 1;

    /// <summary>Puts the cells into the strip, or back into the row.</summary>
    bool PutInStrip(bool isLong)
    {
        if (isLong && !strip) strip = MakeStrip();
        if (!strip) return false;
        foreach (var cell in cells) cell.Node.Parent = isLong ? strip.Content.Node : Node;
        strip.Node.Active = isLong;
        Get<Flow>().Enabled = !isLong;
        return isLong;
    }

    ScrollRect MakeStrip()
    {
        var view = new Node("Strip", Node);
        view.AddBox().Stretch(0, -FrameMargin, 0, -FrameMargin);
        view.Add<Mask>();
        var content = new Node("Cells", view);
        content.AddBox().Hang(new(0, .5f), default, template.Box.Size);
        var row = content.Add<Flow>();
        (row.Fit, row.Gap) = (true, StripGap);
        var scroll = view.Add<ScrollRect>();
        (scroll.Content, scroll.Vertical) = (content.Box, false);
        return scroll;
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
