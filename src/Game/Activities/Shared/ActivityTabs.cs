namespace Yunfan.Game;

/// <summary>
/// A bar of tabs with an <see cref="ActivityArea"/> for each. It keeps buttons, red points and the shown area up to date, also when an
/// activity ends or begins under the player's eyes. It is an area itself, so tabs can hold tabs.
/// </summary>
public sealed class ActivityTabs : ActivityArea
{
    const float LookEvery = 1, SlideTime = .15f, SlideGap = .05f;

    /// <summary>Shows in place of an area that cannot.</summary>
    public Node nothing;

    /// <summary>The rows of a chosen tab slide in.</summary>
    public bool slidesIn;

    bool isStale;
    float sinceLook;
    ActivityArea shown;

    /// <summary>The chosen tab. Set it before <see cref="Open"/>.</summary>
    public int Current { get; set; }

    public TabSelection Bar => field ??= Node.Children.First(child => child.Get<TabSelection>()).Get<TabSelection>();

    /// <summary>They stand below its child "Areas", in the order of the tabs.</summary>
    public List<ActivityArea> Areas => field ??= [.. Node.Find("Areas").Children.Select(child => child.Get<ActivityArea>())];

    public override bool HasRedPoint => Areas.Exists(area => area.HasRedPoint);

    protected override void Listen()
    {
        listeners.On(EventName.EVNET_UPDATE_ACTIVITY_INFO, _ => Show()).On(EventName.EVENT_RED_POINT_UPDATE, _ => Show())
            .On(EventName.EVENT_UPDATE_DAYACTIVITY_INFO, Show).On(EventName.EVENT_UPDATE_NEW_LIMITACTIVITY, Show)
            .On(EventName.EVENT_UPDATE_DIAMONDISLAND, Show).On(EventName.EVENT_UPDATE_ACTIVITYRANKDATA, Show)
            .On(EventName.EVENT_LEVEL_UPDATE_ACTIVITY, Show).On(EventName.EVENT_USERDATA_COMBATPOWER, Show);
        if (shown) Show();
    }

    /// <summary>Shows the chosen tab, or else the first one that can be shown.</summary>
    public override void Open()
    {
        Bar.clickDelegate = Select;
        if (Areas.ElementAtOrDefault(Current) is not { Refusal: null }) Current = Math.Max(0, Areas.FindIndex(area => area.Refusal == null));
        Switch();
    }

    /// <summary>The same for a tab that the player was led to.</summary>
    public void Open(int tab)
    {
        Choose(tab);
        Open();
    }

    /// <summary>The tab to open with. Of one that is not there the player hears why.</summary>
    public void Choose(int tab)
    {
        if (Areas.ElementAtOrDefault(tab)?.Refusal is { } why) TipsUIManager.Instance.Show(why);
        Current = tab;
    }

    /// <summary>Records come in bursts: the areas are drawn once, in the next frame.</summary>
    public override void Show() => isStale = true;

    void Select(int tab)
    {
        if (Areas[tab].Refusal is { } why)
        {
            TipsUIManager.Instance.Show(why);
            Bar.SetTabIndex(Current);
        }
        else if (tab != Current)
        {
            Current = tab;
            Switch();
        }
    }

    void Switch()
    {
        shown = Areas[Current].Refusal == null ? Areas[Current] : null;
        Bar.SetTabIndex(Current);
        foreach (var area in Areas) area.Node.Active = area == shown;
        if (nothing) nothing.Active = shown == null;
        ShowTabs();
        shown?.Open();
        OfferAnalytics.TabShown(shown);
        if (slidesIn && shown != null) SlideIn(shown.Node.GetInChildren<ExpandTipsCircularScrollView>());
    }

    void ShowTabs()
    {
        foreach (var (index, area) in Areas.Index())
        {
            var tab = Bar.GetTabHelper(index);
            tab.Node.Active = area.IsOffered;
            tab.pointRed.Active = area.HasRedPoint;
        }
    }

    protected override void OnFrame()
    {
        sinceLook += Clock.Delta;
        if (!isStale && sinceLook < LookEvery) return;
        bool canShow = Areas[Current].Refusal == null;
        if (canShow != (shown != null)) Switch();
        else ShowTabs();
        if (isStale) shown?.Show();
        (isStale, sinceLook) = (false, 0);
    }

    static void SlideIn(ExpandTipsCircularScrollView list)
    {
        var cells = Enumerable.Range(0, list.GetCount()).Select(list.GetCell).Where(cell => cell);
        foreach (var (index, cell) in cells.Index())
        {
            var home = cell.Box.AnchoredPosition;
            cell.Box.AnchoredPosition = home with { X = home.X - cell.Box.Width };
            Tween.Sequence().Wait(index * SlideGap).Append(cell.Box.SlideToX(home.X, SlideTime)).SetOwner(cell);
        }
    }
}

public class ActivityTabPageView : UIViewBase
{
    public ButtonScaler btn_close;
    public ActivityTabs tabs;
}

/// <summary>A page that is a set of tabs: its layout says which. Its first argument, if there is one, is the tab to begin with.</summary>
public abstract class ActivityTabPage<T> : UIPageRelateView<T> where T : ActivityTabPageView, new()
{
    /// <summary>The tab to begin with when no argument names one.</summary>
    protected virtual int FirstTab => view.tabs.Current;

    public override void OnShow(object[] args)
    {
        CloseBy(view.btn_close);
        view.tabs.Current = FirstTab;
        if (args is [int tab, ..]) view.tabs.Open(tab);
        else view.tabs.Open();
    }
}
