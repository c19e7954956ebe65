using System.Numerics;
using Yunfan.Engine;

namespace Yunfan.Tests;

public class PointerTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<string> heard = [];

    public void Dispose() => stage.Dispose();

    class Ear : Component
    {
        public List<string> Heard;
        protected void Say(string what) => Heard.Add($"{Node.Name} {what}");
    }

    sealed class ClickEar : Ear, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
    {
        public void OnPointerDown(PointerEvent e) => Say("down");
        public void OnPointerUp(PointerEvent e) => Say("up");
        public void OnPointerClick(PointerEvent e) => Say("click");
        public void OnPointerEnter(PointerEvent e) => Say("enter");
        public void OnPointerExit(PointerEvent e) => Say("exit");
    }

    sealed class DragEar : Ear, IBeginDrag, IDrag, IEndDrag
    {
        public void OnBeginDrag(PointerEvent e) => Say("begin");
        public void OnDrag(PointerEvent e) => Say($"drag {e.Delta.X:0}");
        public void OnEndDrag(PointerEvent e) => Say($"end {e.Delta.X:0}");
    }

    sealed class Hole : Component, IRaycastFilter
    {
        public bool TakesPointer(Vector2 pixel) => false;
    }

    void Listen<T>(Node node) where T : Ear, new() => node.Add<T>().Heard = heard;

    string Said()
    {
        var text = string.Join(", ", heard);
        heard.Clear();
        return text;
    }

    [Fact]
    public void A_tap_goes_to_the_nearest_listener_above_the_topmost_graphic()
    {
        var button = stage.Box("button", 0, 0, 100, 100);
        Listen<ClickEar>(button);
        stage.Box("icon", 0, 0, 50, 50, button);
        var lower = stage.Box("lower", 0, 0, 300, 300);
        lower.SetFirst();
        Listen<ClickEar>(lower);
        Stage.Tap(0, 0);
        Assert.Equal("button enter, button down, button up, button click", Said());
        Stage.Press(0, 0);
        Stage.Release(120, 0);
        Assert.Equal("button down, button exit, lower enter, button up", Said());
    }

    sealed class StrayEar : Ear, IPointerDown
    {
        public void OnPointerDown(PointerEvent e) => Say(e.IsStray ? "stray" : "meant");
    }

    [Fact]
    public void The_second_half_of_a_double_tap_strays_when_the_first_has_opened_something()
    {
        var (door, page) = (stage.Box("door", 0, 0, 100, 100), stage.Box("page", 0, 0, 300, 300));
        Listen<StrayEar>(door);
        Listen<StrayEar>(page);
        page.Active = false;
        Stage.Tap(0, 0);
        Stage.Tap(0, 0);
        page.Active = true;
        Stage.Tap(0, 0);
        Stage.Tap(0, 0);
        Assert.Equal("door meant, door meant, page stray, page meant", Said());
        page.Active = false;
        Stage.Tap(40, 0);
        Assert.Equal("door meant", Said());
        page.Active = true;
        Loop.Step(.5f);
        Stage.Tap(40, 0);
        Assert.Equal("page meant", Said());
    }

    [Fact]
    public void Who_misses_a_button_by_a_hair_means_the_next_tap()
    {
        var (door, other) = (stage.Box("door", 0, 0, 100, 100), stage.Box("other", 0, 0, 100, 100));
        Listen<StrayEar>(door);
        Listen<StrayEar>(other);
        other.Active = false;
        Stage.Tap(55, 0);
        Stage.Tap(45, 0);
        Assert.Equal("door meant", Said());
        // What closes takes no tap any more, but hides what is below it for a moment.
        door.Active = false;
        Stage.Tap(45, 0);
        other.Active = true;
        Stage.Tap(45, 0);
        Assert.Equal("other stray", Said());
    }

    [Fact]
    public void What_refuses_the_pointer_lets_it_through()
    {
        Listen<ClickEar>(stage.Box("button", 0, 0, 100, 100));
        var glass = stage.Box("glass", 0, 0, 300, 300);
        Listen<ClickEar>(glass);
        glass.Add<Hole>();
        Stage.Tap(0, 0);
        Assert.Contains("button click", Said());
        var group = stage.Root.Find("button").Add<CanvasGroup>();
        group.Interactable = false;
        Stage.Tap(0, 0);
        Assert.DoesNotContain("click", Said());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void What_is_shrunk_to_nothing_takes_no_taps_meant_for_others(float height)
    {
        Listen<ClickEar>(stage.Box("button", 0, 0, 100, 100));
        var card = stage.Box("card", 200, 0, 100, 100);
        Listen<ClickEar>(card);
        card.LocalScale = new(0, height, 1);
        Stage.Tap(0, 0);
        Assert.Contains("button click", Said());
    }

    [Fact]
    public void A_drag_ends_the_press_of_the_button_on_which_it_began()
    {
        var list = stage.Box("list", 0, 0, 300, 300);
        Listen<DragEar>(list);
        Listen<ClickEar>(stage.Box("button", 0, 0, 100, 100, list));
        Stage.Press(0, 0);
        Stage.Drag(0, 0, 5, 0, 1);
        Stage.Drag(5, 0, 35, 0, 1);
        Stage.Drag(35, 0, 45, 0, 1);
        Stage.Release(45, 0);
        Assert.Equal("button enter, button down, button up, list begin, list drag 30, list end 10", Said());
    }

    [Fact]
    public void What_the_window_loses_with_the_focus_is_let_go_without_a_click()
    {
        Listen<DragEar>(stage.Box("list", 0, 300, 300, 300));
        Listen<ClickEar>(stage.Box("button", 0, 0, 100, 100));
        Stage.Press(0, 300);
        Stage.Drag(0, 300, 30, 300, 2);
        Lose();
        Stage.Drag(30, 300, 0, 0, 2);
        Assert.Equal("list begin, list drag 15, list end 15", Said());

        Stage.Press(0, 0);
        Lose();
        Stage.Release(0, 0);
        Assert.Equal("button enter, button down, button up", Said());
        Stage.Tap(0, 0);
        Assert.Equal("button down, button up, button click", Said());

        static void Lose()
        {
            Pointer.Cancel();
            Loop.Step(1 / 60f);
        }
    }

    [Fact]
    public void A_release_brings_the_last_movement_unless_the_finger_rested()
    {
        Listen<DragEar>(stage.Box("list", 0, 0, 700, 300));
        Stage.Press(0, 0);
        Stage.Drag(0, 0, 60, 0, 3);
        Stage.Wait(.05f);
        Stage.Release(60, 0);
        Assert.Equal("list begin, list drag 20, list drag 20, list drag 20, list end 0", Said());
    }

    [Fact]
    public void A_lifted_finger_counts_until_the_next_frame()
    {
        var counts = new List<int>();
        stage.Box("button", 0, 0, 100, 100).Add<Counter>().Counts = counts;
        Stage.Press(0, 0);
        Stage.Press(300, 0, 1);
        Assert.Equal((2, 0, 1), (Pointer.TouchCount, Pointer.TouchAt(0).Finger, Pointer.TouchAt(1).Finger));
        Stage.Release(300, 0, 1);
        Stage.Release(0, 0);
        Assert.Equal([1], counts);
        Loop.Step(.01f);
        Assert.Equal(0, Pointer.TouchCount);
        Stage.Press(0, 0, Pointer.SecondButton);
        Assert.Equal(2, Pointer.TouchCount);
    }

    sealed class Counter : Component, IPointerDown, IPointerUp
    {
        public List<int> Counts;
        public void OnPointerDown(PointerEvent e) { }
        public void OnPointerUp(PointerEvent e) => Counts.Add(Pointer.TouchCount);
    }

    [Fact]
    public void A_page_that_appears_under_the_finger_takes_no_click_from_a_press_before_it()
    {
        Listen<ClickEar>(stage.Box("button", 0, 0, 100, 100));
        Stage.Press(0, 0);
        Listen<ClickEar>(stage.Box("page", 0, 0, 700, 700));
        Stage.Release(0, 0);
        Assert.DoesNotContain("click", Said());
        Assert.True(Pointer.OverInterface());
    }
}
