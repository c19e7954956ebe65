namespace Yunfan.Game;

/// <summary>Two panels below a bar of two tabs: the one that is chosen pushes the other out sideways.</summary>
public sealed class SwipingTabs : Component
{
    public TabSwipeBase first, second;

    int current;

    /// <summary>Starts on the first tab. The callback hears of changes only.</summary>
    public void Init(Action<int> onChange)
    {
        current = 0;
        first.OnInit(0, null);
        second.OnInit(1, null);
        (first.Node.Active, second.Node.Active) = (true, false);
        var tabs = Get<TabSelection>();
        tabs.SetTabIndex(current);
        tabs.clickDelegate = tab =>
        {
            if (tab == current) return;
            current = tab;
            if (tab == 0) first.SwipeIn(second, isForward: false);
            else second.SwipeIn(first, isForward: true);
            onChange(tab);
        };
    }
}
