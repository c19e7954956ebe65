namespace Yunfan.Game.Tests;

public class ListTests : IDisposable
{
    readonly UiFixture ui = new();
    readonly Dictionary<Node, int> shown = [];

    public void Dispose() => ui.Dispose();

    ExpandTipsCircularScrollView Grid(int columns = 3, string settings = "")
    {
        var list = ui.Show($"List @list size=300,300 columns={columns} gapX=0 gapY=0 {settings}\n  Cell size=100,100 +Image")
            .GetInChildren<ExpandTipsCircularScrollView>();
        list.Init((cell, index) => shown[cell] = index);
        return list;
    }

    IEnumerable<int> InSight(UICircularScrollView list) =>
        list.ScrollRectView.Content.Node.Children.Where(c => c.Active).Select(c => shown[c]).Order();

    [Fact]
    public void Only_entries_in_sight_own_a_node_wherever_the_list_stands()
    {
        var list = Grid();
        list.ShowList(1000);
        Assert.Equal(Enumerable.Range(1, 12), InSight(list));
        Assert.Equal(33400, list.ScrollRectView.Content.Height);

        list.JumpToIndex(600);
        ui.Frames(1);
        Assert.Equal(Enumerable.Range(598, 15), InSight(list));
        list.JumpToIndex(999);
        ui.Frames(1);
        Assert.Equal(1000, InSight(list).Last());
        Assert.True(list.ScrollRectView.Content.Node.ChildCount < 20);

        // Another tab's entries do not roll on with those that were swiped.
        list.ScrollRectView.Velocity = new(0, 5000);
        list.ShowList(500);
        ui.Frames(3);
        Assert.Equal(Enumerable.Range(1, 12), InSight(list));
        list.JumpToIndex(300);
        list.ShowTab(500);
        Assert.Equal(Enumerable.Range(1, 12), InSight(list));

        list.ShowList(4);
        Assert.Equal([1, 2, 3, 4], InSight(list));
        Assert.Equal(0, list.ScrollRectView.Content.AnchoredPosition.Y);
        Assert.Null(list.JumpToIndex(4));
        list.ShowList(0);
        Assert.Empty(InSight(list));
    }

    [Fact]
    public void An_entry_stands_in_its_column_though_its_cell_was_sliding_to_another()
    {
        var list = Grid();
        list.ShowList(1000);
        for (int i = 0; i < 12; i++) list.GetCell(i).Box.SlideToX(list.GetCell(i).Box.AnchoredPosition.X, .2f);
        ui.Frames(1);
        list.JumpToIndex(600);
        ui.Frames(30);
        Assert.All(InSight(list), number => Assert.Equal((number - 1) % 3 * 100 + 50, list.GetCell(number - 1).Box.AnchoredPosition.X));
    }

    [Fact]
    public void The_start_of_a_list_that_runs_sideways_is_its_first_entry()
    {
        var list = ui.Show("SideList @list size=300,100 gapX=0\n  Cell size=100,100 +Image").GetInChildren<ExpandTipsCircularScrollView>();
        list.Init(static (_, _) => { });
        list.ShowList(6);
        // The first answer may come before the page's window has begun to unfold.
        foreach (float scale in new[] { 1, 0 })
        {
            list.Node.LocalScale = new(scale);
            list.JumpToBottom();
            Assert.Equal(-300, list.ScrollRectView.Content.AnchoredPosition.X);
            list.JumpToTop();
            Assert.Equal(0, list.ScrollRectView.Content.AnchoredPosition.X);
        }
    }

    [Fact]
    public void A_cell_that_is_being_taken_away_hears_no_click()
    {
        var list = Grid();
        var clicked = new List<int>();
        list.Init((_, _) => { }, (_, index) => clicked.Add(index));
        list.ShowList(2);
        var cells = new[] { list.GetCell(0), list.GetCell(1) };
        list.ShowList(1);
        foreach (var cell in cells) cell.Get<ButtonScaler>().onClick2(cell.Get<ButtonScaler>());
        Assert.Equal([1], clicked);
    }

    [Theory]
    [InlineData("123456789A", 4, 5, true)]      // one more at the end
    [InlineData("0123456789", 4, 4, false)]
    [InlineData("23456789", 4, 6, false)]
    [InlineData("987654321", 4, 5, true)]      // the order around it is another
    [InlineData("12345678", 9, 7, false)]      // the list's end is nearer now
    public void A_tap_hits_no_entry_that_has_just_come_to_lie_there(string entries, int first, int tapped, bool isHitAtOnce)
    {
        string shown = "123456789";
        var clicked = new List<char>();
        var list = ui.Show("List @list size=300,300 gapY=0\n  Cell size=300,100 +Image").GetInChildren<ExpandTipsCircularScrollView>();
        list.Init((_, _) => { }, (_, index) => clicked.Add(shown[index - 1]));
        Show();
        list.JumpToIndex(first - 1);
        ui.Frames(2);

        shown = entries;
        Show();
        ui.Tap(list.Node);
        ui.Run(.5f);
        Assert.Equal(isHitAtOnce, clicked.Count == 1);
        ui.Tap(list.Node);
        ui.Run(.1f);
        Assert.Equal((char)('0' + tapped), clicked[^1]);

        void Show() => list.ShowList([.. shown.Select(static entry => (long)entry)]);
    }

    [Fact]
    public void Only_a_cell_that_can_be_clicked_gives_way_to_a_touch()
    {
        var list = Grid();
        list.ShowList(2);
        var (plain, own) = (list.GetCell(0).Get<ButtonScaler>(), list.GetCell(1).Get<ButtonScaler>());
        own.onClick = static () => { };
        Assert.Equal([false, true], new[] { plain, own }.Select(GivesWay));
        list.Init((_, _) => { }, (_, _) => { });
        Assert.True(GivesWay(plain));

        bool GivesWay(ButtonScaler cell)
        {
            cell.OnPointerDown(new PointerEvent());
            ui.Frames(20);
            return cell.Node.LocalScale.X < 1;
        }
    }

    [Theory]
    [InlineData(0, 100, 220)]   // room for "nothing here"
    [InlineData(2, 130, 360)]
    [InlineData(5, 120, 700)]
    [InlineData(9, 100, 700)]
    public void A_short_list_grows_its_cells_and_then_shrinks_its_frame(int entries, float cellHeight, float frameHeight)
    {
        var list = ui.Show("""
            node Frame size=300,700
              List stretch=50 gapY=0 +ListFit Grow=30 Frame=Frame Least=120
                Cell size=200,100
            """).GetInChildren<ExpandTipsCircularScrollView>();
        list.Init((_, _) => { });
        list.ShowList(1);
        list.ShowList(entries);
        Assert.Equal(frameHeight, list.Node.Parent.Box.Height);
        if (entries == 0) return;
        Assert.Equal(cellHeight, list.GetCell(0).Box.Height);
        Assert.Equal(cellHeight, list.GetCell(0).LocalPosition.Y - list.GetCell(1).LocalPosition.Y);
    }

    [Theory]
    [InlineData("+ListFit Grow=30", 3, 130)]
    [InlineData("", 9, 100)]
    [InlineData("", 3, 100)]
    public void A_list_follows_its_view_when_that_is_resized(string settings, int entries, float tallCell)
    {
        var list = ui.Show($"node size=300,300\n  List stretch=0 gapY=0 {settings}\n    Cell size=200,100")
            .GetInChildren<ExpandTipsCircularScrollView>();
        list.Init((_, _) => { });
        list.ShowList(entries);
        ui.Frames(2);
        var first = list.GetCell(0);

        list.Node.Parent.Box.Height = 900;
        ui.Frames(1);
        Assert.Same(first, list.GetCell(0));      // it may lie under a finger
        Assert.Equal(tallCell, list.GetCell(entries - 1).Box.Height);

        list.ShowList(entries);
        list.Node.Parent.Box.Height = 300;
        ui.Frames(1);
        Assert.Equal(100, list.GetCell(0).Box.Height);
        Assert.Equal(entries * 100, list.ScrollRectView.Content.Height);      // or it could be dragged out of sight
    }

    [Theory]
    [InlineData(0, 0)]    // room for "nothing here"
    [InlineData(4, 5)]
    [InlineData(10, 2)]
    [InlineData(12, 0)]
    public void Empty_places_follow_the_entries_to_the_end_of_the_view(int entries, int empty)
    {
        var list = Grid(settings: "+EmptyPlaces");
        list.ShowList(1);
        list.ShowList(entries);
        var all = list.ScrollRectView.Content.Node.Children.Where(node => node.Active).ToList();
        Assert.Equal(empty, all.Count(node => node.Name == "EmptyPlace"));
        Assert.Equal(entries + empty, all.DistinctBy(node => node.Box.OffsetMin).Count());
    }

    [Theory]
    [InlineData(0, 300, false)]   // "nothing here" speaks for an empty list
    [InlineData(2, 300, true)]
    [InlineData(7, 200, false)]
    [InlineData(9, 100, false)]
    public void A_banner_takes_the_room_that_its_list_leaves(int entries, float bannerHeight, bool endShows)
    {
        var list = ui.Show("""
            node size=300,900
              node Head hang=top size=300,100
              node End hang=bottom
              List stretch=0,0,0,100 gapY=0 +ListFit Banner=Head BannerGrow=200 End=End
                Cell size=200,100
            """).GetInChildren<ExpandTipsCircularScrollView>();
        var fit = list.Get<ListFit>();
        list.Init((_, _) => { });
        list.ShowList(1);
        list.ShowList(entries);
        Assert.Equal((bannerHeight, 900 - bannerHeight, endShows), (fit.Banner.Height, list.Box.Height, fit.End.Node.Active));

        list.Node.Active = false;
        Assert.False(fit.End.Node.Active);
        list.Node.Active = true;
        Assert.Equal(endShows, fit.End.Node.Active);
    }

    [Theory]
    [InlineData(6, 9)]    // a full last row still gets an empty one
    [InlineData(7, 9)]
    [InlineData(40, 42)]
    public void A_full_list_ends_with_a_whole_row(int entries, int cells)
    {
        var list = Grid();
        list.ShowFullList(entries);
        Assert.Equal(cells, list.GetCount());
    }

    [Theory]
    [InlineData(3, 0, 1)]
    [InlineData(60, 0, 0)]
    [InlineData(60, 50, 1)]
    public void A_list_that_rests_on_entries_turns_to_the_next_after_a_flick_or_a_long_drag(int steps, float threshold, int entry)
    {
        var list = ui.Show("SideList @list size=300,300 gapX=0\n  Cell size=300,300 +Image").GetInChildren<ExpandTipsCircularScrollView>();
        (list.bAbsorb, list.scrollThreshold) = (true, threshold);
        list.Init((_, _) => { });
        list.ShowList(5);
        ui.Frames(1);
        var indexes = new List<int>();
        list.onIndexChange = indexes.Add;
        int arrivals = 0;
        list.JumpToIndex(0, 0, () => arrivals++);
        ui.Drag(list.Node, new(-80, 0), steps);
        ui.Run(.5f);
        Assert.Equal((entry, -300f * entry, 1), (list.GetIndex(), list.ScrollRectView.Content.AnchoredPosition.X, arrivals));
        Assert.Equal(entry, indexes.Sum());
    }

    [Fact]
    public void Who_drags_a_list_that_scrolls_by_itself_has_it_at_once()
    {
        var list = Grid();
        list.ShowList(300);
        bool calledBack = false;
        list.JumpToIndex(299, 1, () => calledBack = true);
        ui.Run(.1f);
        ui.Drag(list.Node, new(0, 60));
        Assert.True(calledBack);
        float place = list.ScrollRectView.Content.AnchoredPosition.Y;
        ui.Run(1);
        Assert.InRange(list.ScrollRectView.Content.AnchoredPosition.Y, place, place + 200);
    }

    // ---- Unlike entries ----

    FreeAppendScrollView Mixed()
    {
        AssetSystem.Layouts.AddOnce("part TestRow hang=left-top size=300,100 +Image\n  node btnExpand size=50,50 +Image +ButtonScaler");
        AssetSystem.Layouts.AddOnce("part TestHalf hang=left-top size=150,60 +Image");
        ui.Part(1, "TestRow");
        ui.Part(2, "TestHalf");
        var list = ui.Show("node size=300,400 +Image +Mask +ScrollRect Content=Content Horizontal=no +FreeAppendScrollView\n  node Content stretch=0")
            .GetInChildren<FreeAppendScrollView>();
        list.Init((node, resource, index) => shown[node] = index);
        return list;
    }

    [Fact]
    public void Rows_take_what_belongs_together()
    {
        var list = Mixed();
        list.Append(2, 0, rowTotal: 2);
        list.Append(2, 1, rowTotal: 2);
        list.AppendNothing(0, 100);
        list.Append(1, 2);
        list.ShowList();
        var places = Enumerable.Range(0, 4).Select(i => list.GetCell(0, i)?.Box.AnchoredPosition).Select(p => p is { } at ? $"{at.X},{at.Y}" : "-");
        Assert.Equal("0,0 150,0 - 0,-160", string.Join(' ', places));
        Assert.Equal(260, list.ScrollRectView.Content.Height);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void What_covers_what_does_not_depend_on_the_way_scrolled(bool laterBelow)
    {
        var list = Mixed();
        list.AsLastSibling(laterBelow);
        for (int i = 0; i < 20; i++)
        {
            list.Append(1, i);
            list.Append(2, i, layer: 1);
        }
        list.ShowList();
        list.JumpToIndex(0, 12);
        list.JumpToIndex(0, 1);
        var order = list.ScrollRectView.Content.Node.Children.Where(cell => cell.Active).Select(cell => cell.Name).ToList();
        Assert.Equal(laterBelow ? order.OrderDescending() : order.Order(), order);
    }

    [Fact]
    public void Even_the_last_entry_is_led_to_the_top_when_it_opens()
    {
        var list = Mixed();
        for (int i = 0; i < 4; i++) list.Append(1, i).SetExpandSize(300, 200, .2f).SetFocusWhenExpand(true);
        list.ShowList();
        ui.Frames(1);
        ui.Tap(list.GetCell(0, 3).Find("btnExpand"));
        ui.Run(1);
        Assert.Equal(300, list.ScrollRectView.Content.AnchoredPosition.Y, .5);
    }

    [Fact]
    public void Who_drags_a_list_while_an_entry_opens_has_it_at_once()
    {
        var list = Mixed();
        for (int i = 0; i < 9; i++) list.Append(1, i).SetExpandSize(300, 200, .3f).SetFocusWhenExpand(true);
        list.ShowList();
        ui.Frames(1);
        ui.Tap(list.GetCell(0, 3).Find("btnExpand"));
        ui.Run(.1f);
        ui.Drag(list.Node, new(0, -60));
        ui.Run(1);
        Assert.InRange(list.ScrollRectView.Content.AnchoredPosition.Y, 0, 200);
    }

    [Fact]
    public void A_list_tells_of_a_drag_that_began_on_its_button()
    {
        var list = Grid(settings: "+ReBuildScrollRect");
        list.ShowList(30);
        ui.Frames(1);
        List<bool> told = [];
        EventManager.AddEventListener(EventName.Event_REBUILD_END_DRAG, told.Add);
        ui.Drag(list.GetCell(4), new(0, 60));
        Assert.Equal([true, false], told);
    }

    [Fact]
    public void Opening_one_entry_closes_the_other()
    {
        var list = Mixed();
        var told = new List<string>();
        list.Init((_, _, _) => { }, null, (_, _, index, open) => told.Add($"{index} {open}"),
            (_, _, index, open) => told.Add($"{index} {open} done"));
        for (int i = 0; i < 3; i++) list.Append(1, i).SetExpandSize(300, 200, .2f);
        list.ShowList();
        ui.Frames(1);
        foreach (int i in new[] { 0, 1 })
        {
            ui.Tap(list.GetCell(0, i).Find("btnExpand"));
            ui.Run(.4f);
        }
        Assert.Equal("0 True|0 True done|1 True|0 False|1 True done", string.Join('|', told));
        Assert.Equal((400, -100f), (list.ScrollRectView.Content.Height, list.GetCell(0, 1).Box.AnchoredPosition.Y));
    }

    // ---- Fans ----

    [Fact]
    public void Cards_stand_as_a_fan_and_one_of_them_can_be_taken()
    {
        var fan = new CircleItemAnimHelper();
        fan.SetNormalAnimInfo(600, new(100, 150), 0, default, new(-30, 30), CircleItemAnimHelper.E_ExpandType.Center);
        fan.SetSmallAnimInfo(new(-10, 10), CircleItemAnimHelper.E_ExpandType.Top, new(.5f));
        var cards = Enumerable.Range(0, 4).Select(i => new Node("card" + i, ui.Pages.mPageRoot)).ToArray();
        foreach (var card in cards) fan.AddItem(card, -1, true);
        Assert.Equal("24 8 -8 -24", Settled());
        Assert.Equal(cards[1], fan.HoldingItem(1));
        Assert.Null(fan.HoldingItem(0));
        Settled();
        Assert.Equal(.5f, cards[0].LocalScale.X);
        Assert.Equal(cards[1], fan.CancelHolding());
        Assert.Equal("24 8 -8 -24", Settled());
        fan.AddItem(new Node("card4", ui.Pages.mPageRoot), -1, true);
        Assert.Equal("30 15 0 -15", Settled());

        string Settled()
        {
            for (int i = 0; i < 120; i++) fan.Tick(1 / 60f);
            return string.Join(' ', cards.Select(c => MathF.Round(c.LocalRotation)));
        }
    }
}

static class LayoutLibraryExtensions
{
    public static void AddOnce(this LayoutLibrary library, string part)
    {
        if (!library.Has(part.Split(' ')[1])) library.Add(part, "test");
    }
}
