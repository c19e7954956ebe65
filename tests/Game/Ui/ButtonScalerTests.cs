namespace Yunfan.Game.Tests;

public class ButtonScalerTests : IDisposable
{
    readonly UiFixture ui = new();
    readonly ButtonScaler button;
    readonly List<string> heard = [];

    public ButtonScalerTests()
    {
        button = ui.Show("node size=200,80 +Image +ButtonScaler").GetInChildren<ButtonScaler>();
        button.onClickEvent += () => heard.Add("event");
        button.onClick = () => heard.Add("click");
        button.onUp = () => heard.Add("up");
        ui.Frames(1);
    }

    public void Dispose() => ui.Dispose();

    [Fact]
    public void A_click_comes_in_the_second_frame_even_when_the_button_is_gone()
    {
        ui.Press(button.Node);
        ui.Release(button.Node);
        Assert.Equal(["event"], heard);
        button.Node.Destroy();
        ui.Frames(1);
        Assert.Equal(["event"], heard);
        ui.Frames(1);
        Assert.Equal(["event", "click", "up"], heard);
    }

    [Fact]
    public void A_click_does_what_the_button_did_when_it_was_pressed_unless_that_was_taken_away()
    {
        ui.Press(button.Node);
        button.onClick = () => heard.Add("another row's click");
        ui.Release(button.Node);
        ui.Frames(2);
        Assert.Equal(["event", "click", "up"], heard);

        ui.Run(1);
        heard.Clear();
        ui.Press(button.Node);
        button.onClick = null;
        ui.Release(button.Node);
        ui.Frames(2);
        Assert.Equal(["event", "up"], heard);
    }

    [Fact]
    public void A_press_that_the_window_loses_clicks_nothing()
    {
        ui.Press(button.Node);
        Pointer.Cancel();
        ui.Frames(4);
        Assert.Equal(["up"], heard);
        ui.Tap(button.Node);
        ui.Frames(3);
        Assert.Equal(["up", "event", "click", "up"], heard);
    }

    [Fact]
    public void A_drag_that_begins_on_a_button_moves_its_list_and_clicks_nothing()
    {
        var list = ui.Show("""
            List @list size=600,600 at=0,-300
              Cell size=600,100 +Image
            """).GetInChildren<ExpandTipsCircularScrollView>();
        var clicked = new List<int>();
        list.Init((_, _) => { }, (_, index) => clicked.Add(index));
        list.ShowList(50);
        ui.Frames(2);
        ui.Drag(list.GetCell(2), new(0, 250));
        ui.Frames(3);
        Assert.Empty(clicked);
        Assert.True(list.GetIndex() >= 2, $"the list stands at {list.GetIndex()}");
        ui.Run(2);
        int first = list.GetIndex() + 2;
        ui.Tap(list.GetCell(first));
        ui.Frames(3);
        Assert.Equal([first + 1], clicked);
    }

    [Fact]
    public void A_button_rests_after_a_click_and_answers_a_long_press_once()
    {
        ui.Tap(button.Node);
        ui.Run(.2f);
        ui.Tap(button.Node);
        ui.Run(.4f);
        ui.Tap(button.Node);
        ui.Frames(3);
        Assert.Equal(2, heard.Count(h => h == "click"));

        heard.Clear();
        button.onLongPress = () => heard.Add("long");
        ui.Press(button.Node);
        ui.Run(.9f);
        Assert.Empty(heard);
        ui.Run(1.5f);
        ui.Release(button.Node);
        ui.Frames(3);
        Assert.Equal(["long", "up"], heard);
    }

    [Fact]
    public void The_mouses_second_button_neither_clicks_nor_holds()
    {
        button.onLongPress = () => heard.Add("long");
        var place = Camera.PixelOf(button.Node);
        foreach (float seconds in new[] { .05f, 1.5f })
        {
            Pointer.Press(place, Pointer.SecondButton);
            ui.Run(seconds);
            Pointer.Release(place, Pointer.SecondButton);
            ui.Frames(3);
        }
        Assert.Empty(heard);
    }

    [Fact]
    public void A_tap_between_two_others_makes_no_double_tap_of_them()
    {
        var other = ui.Show("node size=200,80 at=0,200 +Image +ButtonScaler").GetInChildren<ButtonScaler>().Node;
        foreach (var node in new[] { button.Node, other, button.Node })
        {
            ui.Tap(node);
            ui.Run(.1f);
        }
        Assert.Equal(2, heard.Count(h => h == "click"));
    }

    [Fact]
    public void Every_fast_tap_counts_where_the_layout_says_so()
    {
        button.Node.Add<FastTaps>();
        for (int tap = 0; tap < 8; tap++)
        {
            ui.Tap(button.Node);
            ui.Run(.12f);
        }
        Assert.Equal(8, heard.Count(h => h == "click"));

        // In a slow window the second half of a double tap sees nothing yet of what the first does.
        heard.Clear();
        ui.Tap(button.Node);
        ui.Tap(button.Node);
        ui.Frames(3);
        Assert.Single(heard, "click");
    }

    [Theory, InlineData(1, 2), InlineData(0, 5)]
    public void A_page_can_name_the_rest_of_its_tabs_though_they_take_fast_taps(float rest, int clicks)
    {
        var tabs = ui.Show("""
            node size=200,80 at=0,200 +TabSelection
              node stretch=0 +Image +ButtonScaler +FastTaps +TabHelper
            """).GetInChildren<TabSelection>();
        tabs.clickDelegate = _ => heard.Add("tab");
        tabs.SetButtonCheckCDCallback(() => rest);
        for (int tap = 0; tap < 5; tap++)
        {
            ui.Tap(tabs.GetTabHelper(0).Node);
            ui.Run(.3f);
        }
        Assert.Equal(clicks, heard.Count);
    }

    [Fact]
    public void A_tap_after_a_hitch_is_no_long_press()
    {
        button.onLongPress = () => heard.Add("long");
        Pointer.Press(Camera.PixelOf(button.Node));
        Loop.Step(1.5f);
        ui.Release(button.Node);
        ui.Frames(3);
        Assert.Equal(["event", "click", "up"], heard);
    }
}
