namespace Yunfan.Game.Tests;

public class UIManagerTests : IDisposable
{
    readonly UiFixture ui = new();
    UIManager Pages => ui.Pages;

    public UIManagerTests() => Calls.Clear();
    public void Dispose()
    {
        SampleUI.Showing = null;
        ui.Dispose();
    }

    static readonly List<string> Calls = [];

    public class SampleView : UIViewBase
    {
        public ButtonScaler btnGo;
        public Label textName;
        public Node objPart;
        public ExpandTipsCircularScrollView list;
    }

    /// <summary>Notes its slots in the order in which they are called.</summary>
    public class SampleUI : UIPageRelateView<SampleView>
    {
        public static Action<SampleUI> Showing;

        public override void OnShow(object[] args)
        {
            Showing?.Invoke(this);
            Calls.Add($"{ID}.show({string.Join(',', args)}){(UIManager.Instance.isOpenPage(ID) ? " open" : "")}");
        }

        public Action Frame;

        public override void OnFrame() => Frame?.Invoke();
        public void ListenTo(EventId eventType, Action listener) => Listen(eventType, listener);

        public override void OnShowed(object[] args) => Calls.Add($"{ID}.showed({string.Join(',', args)})");
        public override void OnClose() => Calls.Add($"{ID}.close");
        public override void OnMutexed() => Calls.Add($"{ID}.covered");
        public override void OnReleaseMutexed() => Calls.Add($"{ID}.uncovered");
        public override void OnFocus() { base.OnFocus(); Calls.Add($"{ID}.focus"); }
        public override void OnLoseFocus() { base.OnLoseFocus(); Calls.Add($"{ID}.lose"); }
    }

    void Row(string id, int layer = 2, int pile = 0, int pileMutexed = 2, int style = 0, bool keep = false, bool temporary = false) =>
        ui.Row(id, nameof(SampleUI), layer, pile, pileMutexed, style, keep, temporary);

    static string TakeCalls()
    {
        var all = string.Join(' ', Calls);
        Calls.Clear();
        return all;
    }

    SampleUI Open(string id, params object[] args) => (SampleUI)Pages.OpenPage(id, args);

    [Fact]
    public void A_page_without_a_layout_opens_with_all_its_widgets()
    {
        Row("A");
        var page = Open("A", 1);
        Assert.True(page.view.btnGo && page.view.textName && page.view.objPart && page.view.list);
        Assert.Equal("A.show(1) A.showed(1) A.focus", TakeCalls());
        Assert.Same(page, Open("A", 2));
        Pages.ClosePage("A");
        Assert.Equal("A.show(2) open A.close A.lose", TakeCalls());
        Assert.Equal((false, ""), (Pages.isOpenPage("A"), Pages.GetCurrentFocusPageName()));
        Assert.Equal("", ui.TakeErrors());
    }

    [Fact]
    public void A_kept_page_comes_back_as_it_was_and_remembers_its_first_arguments()
    {
        Row("A", style: 1, keep: true);
        var page = Open("A", 1);
        ui.Run(.4f);
        Pages.ClosePage("A");
        ui.Run(.4f);
        Assert.False(page.activeSelf);
        TakeCalls();
        Assert.Same(page, Open("A", 2));
        ui.Run(.4f);
        Assert.Equal("A.show(2) A.focus A.showed(1)", TakeCalls());
    }

    [Fact]
    public void Focus_goes_back_to_the_page_below_but_passing_signs_never_take_it()
    {
        Row("A");
        Row("B");
        Row("Sign", temporary: true);
        Open("A");
        Open("B");
        Open("Sign");
        Assert.Equal("B", Pages.GetCurrentFocusPageName());
        Pages.ClosePage("B");
        Assert.Equal("A", Pages.GetCurrentFocusPageName());
    }

    // Piles in the page layer and in the one above it cover the world below; whichever closes first, all comes back.
    [Theory]
    [InlineData("Low", "High")]
    [InlineData("High", "Low")]
    public void Everything_comes_back_in_whatever_order_covers_close(string first, string second)
    {
        Row("Main", layer: 1);
        Row("Under", pileMutexed: 1);
        Row("Low", pile: 1);
        Row("High", layer: 4, pile: 1);
        var main = Open("Main");
        var under = Open("Under");
        Open("Low");
        Open("High");
        Assert.False(main.activeInHierarchy || under.activeInHierarchy);
        Pages.ClosePage(first);
        Assert.False(main.activeInHierarchy);
        Pages.ClosePage(second);
        Assert.True(main.activeInHierarchy && under.activeInHierarchy);
    }

    [Fact]
    public void A_pile_closes_what_is_not_worth_keeping_below_it()
    {
        Row("Hidden", pileMutexed: 1);
        Row("Closed", pileMutexed: 0);
        Row("Pile", pile: 1);
        var hidden = Open("Hidden");
        Open("Closed");
        var pile = Open("Pile");
        Assert.False(Pages.isOpenPage("Closed") || hidden.activeSelf);
        Assert.Equal(300 + UIPage.Depth_THICKNESS, pile.startDepth);
    }

    [Fact]
    public void An_open_page_that_is_asked_for_comes_up_from_below_a_pile()
    {
        Row("Bag", pile: 1, pileMutexed: 1);
        Row("Shop", pile: 1, pileMutexed: 1);
        var (bag, shop) = (Open("Bag"), Open("Shop"));
        Open("Bag");
        Assert.Equal((true, false, bag), (bag.activeSelf, shop.activeSelf, Pages.GetCurrentFocusPage()));
        Pages.ClosePage("Bag");
        Assert.Equal((true, shop), (shop.activeSelf, Pages.GetCurrentFocusPage()));
    }

    [Fact]
    public void A_page_that_is_opened_anew_while_it_closes_lies_below_later_ones()
    {
        Row("A");
        Row("B", style: 1);
        Row("C");
        Open("A");
        Open("B");
        var listeners = new EventListeners().On(EventName.EVENT_UIPAGE_FOCUS_CHANGE, () =>
        {
            if (Pages.GetCurrentFocusPageName() == "A") Open("B");
        });
        Pages.ClosePage("B");
        listeners.Clear();
        Assert.True(Open("C").depth > Pages.GetUIPage("B").depth);
    }

    [Fact]
    public void A_page_that_fails_can_be_opened_again()
    {
        Row("A");
        int heard = 0;
        SampleUI.Showing = page =>
        {
            page.ListenTo(new("bell"), () => heard++);
            throw new InvalidOperationException("the page's own mistake");
        };
        Assert.Null(Pages.OpenPage("A"));
        Assert.Contains("the page's own mistake", ui.TakeErrors());
        EventManager.TriggerEvent(new EventId("bell"));
        Assert.Equal(0, heard);
        SampleUI.Showing = null;
        Assert.NotNull(Pages.OpenPage("A"));
        Assert.Single(Pages.GetUILayer(2).StackList);
    }

    [Fact]
    public void A_page_that_ends_itself_leaves_no_trace()
    {
        Row("A");
        Open("A").Close();
        Assert.False(Pages.isOpenPage("A"));
        ui.Frames(1);
        Assert.True(Open("A").activeInHierarchy);
    }

    [Fact]
    public void A_closing_page_takes_no_touches_and_a_list_moves_again_once_its_page_stands()
    {
        Row("A", style: 5);
        SampleUI.Showing = page => page.AddScrollRectPreventSlippery(page.view.list.Node);
        var page = Open("A");
        SampleUI.Showing = null;
        Assert.False(page.view.list.ScrollRectView.Enabled);
        ui.Run(.4f);
        Assert.True(page.view.list.ScrollRectView.Enabled);

        int clicks = 0;
        page.view.btnGo.onClick = () => clicks++;
        ui.Tap(page.view.btnGo.Node);
        ui.Frames(2);
        ui.Press(page.view.btnGo.Node);
        Pages.ClosePage("A");
        ui.Release(page.view.btnGo.Node);
        ui.Tap(page.view.btnGo.Node);
        ui.Run(.1f);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_pop_up_plays_the_clip_with_which_it_begins()
    {
        Row("Boss", style: 1);
        var moments = new List<AnimationDelegate.AnimationType>();
        SampleUI.Showing = page =>
        {
            page.sceneNode.GetOrAdd<AnimationDelegate>().animationDelegateEnum = moments.Add;
            page.sceneNode.GetOrAdd<Animator>().Play("popIn");
        };
        Open("Boss");
        ui.Run(1);
        Assert.Equal([AnimationDelegate.AnimationType.PageIn], moments);
    }

    [Fact]
    public void A_page_that_fades_out_hears_nothing_more_and_gets_no_more_frames()
    {
        Row("A", style: 1);
        Row("B", style: 1);
        int frames = 0;
        var heard = "";
        SampleUI.Showing = page => page.ListenTo(new("bell"), () => heard += page.ID);
        Open("A").Frame = () => Pages.ClosePage("B");
        var b = Open("B");
        b.Frame = () => frames++;
        EventManager.TriggerEvent(new EventId("bell"));
        ui.Frames(2);
        Assert.True(b.activeInHierarchy);
        EventManager.TriggerEvent(new EventId("bell"));
        Assert.Equal(("ABA", 0), (heard, frames));
    }

    [Fact]
    public void A_page_that_is_shown_again_no_longer_hears_for_what_it_showed_before()
    {
        Row("A");
        var heard = "";
        foreach (string hero in new[] { "first", "second" })
        {
            SampleUI.Showing = page => page.ListenTo(new("bell"), () => heard += hero);
            var shown = Open("A");
            if (hero == "first") shown.ListenTo(new("bell"), () => heard += "always ");
        }
        EventManager.TriggerEvent(new EventId("bell"));
        Assert.Equal("always second", heard);
    }

    [Fact]
    public void Orders_of_a_pages_parts_are_packed_from_its_first_one()
    {
        Row("A", layer: 2);
        var page = Open("A");
        var parts = new[] { 5, 5, 7, 10 }.Select(order =>
        {
            var canvas = new Node("part", page.sceneNode).Add<Canvas>();
            (canvas.OverrideSorting, canvas.SortingOrder) = (true, order);
            return canvas;
        }).ToList();
        page.mCanvas.SortingOrder = 0;
        page.uiBinder.MakeData();
        page.startDepth = 300;
        Assert.Equal([301, 301, 302, 303], parts.Select(p => p.SortingOrder));
    }

    [Fact]
    public void Delayed_closes_follow_the_games_own_time()
    {
        Row("A");
        Open("A");
        Pages.ClosePage("A", .5f);
        ui.Run(.4f);
        Assert.True(Pages.isOpenPage("A"));
        ui.Run(.2f);
        Assert.False(Pages.isOpenPage("A"));
    }
}
