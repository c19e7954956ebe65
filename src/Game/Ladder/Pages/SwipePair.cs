namespace Yunfan.Game;

/// <summary>Two sections of a page under a bar of two tabs.</summary>
public sealed class SwipePair : Component
{
    public TabSwipeSelection tab;
    public TabSwipeBase[] pages = [];

    Action onChange;

    public int Index { get; private set; }

    /// <summary>Shows the first section. The callback runs for it, and for each one that comes later.</summary>
    public void Open(Action onChange = null)
    {
        (Index, this.onChange) = (0, onChange);
        foreach (var (index, page) in pages.Index())
        {
            page.OnInit(index, []);
            page.Node.Active = index == 0;
        }
        tab.onIndexChange = OnTabIndexChange;
        tab.SetTabIndex(0);
        onChange?.Invoke();
    }

    void OnTabIndexChange(int index)
    {
        if (index == Index) return;
        pages[index].SwipeIn(pages[Index], isForward: index > Index);
        Index = index;
        onChange?.Invoke();
    }
}
