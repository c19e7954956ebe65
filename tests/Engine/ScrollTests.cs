using System.Numerics;
using Yunfan.Engine;

namespace Yunfan.Tests;

public class ScrollTests : IDisposable
{
    readonly Stage stage = new();
    readonly ScrollRect scroll;
    readonly Box content;
    int changes;

    public ScrollTests()
    {
        var view = stage.Box("list", 0, 0, 200, 400);
        scroll = view.Add<ScrollRect>();
        scroll.Horizontal = false;
        content = stage.Box("content", 0, 0, 200, 1000, view).Box.Hang(new(0, 1), default, new(200, 1000));
        scroll.Content = content;
        scroll.ValueChanged += _ => changes++;
        Loop.Step(.01f);
        changes = 0;
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(ScrollMovement.Elastic)]
    [InlineData(ScrollMovement.Clamped)]
    public void A_drag_moves_the_content_and_its_ends_hold(ScrollMovement movement)
    {
        scroll.Movement = movement;
        Stage.Press(0, 0);
        Stage.Drag(0, 0, 0, 100);
        Stage.Wait(.1f);
        Assert.InRange(content.AnchoredPosition.Y, 90, 100);   // the threshold may stay behind
        Stage.Drag(0, 100, 0, -300);
        Stage.Wait(.1f);
        if (movement == ScrollMovement.Clamped) Assert.Equal(0, content.AnchoredPosition.Y, .1f);
        else Assert.InRange(content.AnchoredPosition.Y, -200, -50);
        Stage.Release(0, -300);
        Stage.Wait(1);
        Assert.Equal(0, content.AnchoredPosition.Y, .1f);
        changes = 0;
        Stage.Wait(.1f);
        Assert.Equal(0, changes);
    }

    [Fact]
    public void The_content_keeps_to_a_finger_that_comes_while_the_window_grows()
    {
        scroll.Node.LocalScale = new(.25f);
        scroll.Node.ScaleTo(1, .3f);
        Loop.Step(.01f);
        Stage.Press(0, -45);
        Stage.Drag(0, -45, 0, -30, frames: 1);
        Stage.Wait(.5f);
        float grown = content.AnchoredPosition.Y;
        Stage.Drag(0, -30, 0, -10);
        Stage.Wait(.1f);
        Assert.Equal(grown + 20, content.AnchoredPosition.Y, .1f);

        scroll.Node.ScaleTo(.9f, .3f);
        Stage.Drag(0, -10, 0, 50);
        Stage.Wait(.1f);
        Assert.InRange(content.AnchoredPosition.Y, grown + 80, grown + 90);      // it does not wait until the window stands
    }

    [Fact]
    public void A_flick_glides_on_and_a_press_stops_it()
    {
        Stage.Press(0, -100);
        Stage.Drag(0, -100, 0, 0, 5);
        Stage.Release(0, 0);
        float released = content.AnchoredPosition.Y;
        Stage.Wait(.1f);
        float later = content.AnchoredPosition.Y;
        Assert.InRange(later, released + 50, 600);
        var button = content.Node.Add<Button>();
        Stage.Press(0, 0);
        later = content.AnchoredPosition.Y;
        Stage.Wait(.2f);
        Assert.Equal(later, content.AnchoredPosition.Y);

        // The button below the finger was not meant, but the next tap means it.
        Assert.True(button.WasStray);
        Stage.Release(0, 0);
        Stage.Tap(0, 0);
        Assert.False(button.WasStray);
    }

    sealed class Button : Component, IPointerDown
    {
        public bool WasStray;
        public void OnPointerDown(PointerEvent e) => WasStray = e.IsStray;
    }

    [Fact]
    public void Listeners_hear_of_every_move_and_of_none_at_rest()
    {
        content.SlideTo(new(0, 600), .1f);
        Stage.Wait(.2f);
        Assert.Equal(0, scroll.VerticalNormalizedPosition, .001f);
        Assert.InRange(changes, 5, 8);
        changes = 0;
        scroll.VerticalNormalizedPosition = .5f;
        Stage.Wait(.1f);
        Assert.Equal((300, 1), (content.AnchoredPosition.Y, changes));
        Pointer.Turn(1, Stage.Pixel(0, 0));
        Loop.Step(.01f);
        Assert.Equal(200, content.AnchoredPosition.Y);
    }

    [Fact]
    public void A_list_that_is_turned_over_stays_where_it_was()
    {
        scroll.Node.LocalScale = new(0, 1, 1);
        Stage.Wait(.2f);
        scroll.Node.LocalScale = Vector3.One;
        Stage.Wait(.2f);
        Assert.Equal(0, content.AnchoredPosition.Y);
    }

    [Fact]
    public void Short_content_springs_back_to_the_side_of_its_pivot()
    {
        content.Height = 100;
        Stage.Press(0, 150);
        Stage.Drag(0, 150, 0, 50);
        Stage.Release(0, 50);
        Stage.Wait(1);
        Assert.Equal(0, content.AnchoredPosition.Y, .1f);
    }

    [Fact]
    public void A_list_in_a_list_moves_its_own_way_only()
    {
        var row = stage.Box("row", 0, -50, 200, 100, content.Node);
        var inner = stage.Box("inner", 0, 0, 600, 100, row).Box.Hang(new(0, .5f), default, new(600, 100));
        var side = row.Add<ScrollRect>();
        (side.Content, side.Vertical) = (inner, false);
        row.Box.Hang(new(.5f, 1), new(0, -50), new(200, 100));
        Stage.Press(0, 100);
        Stage.Drag(0, 100, 0, 180);
        Stage.Release(0, 180);
        Assert.True(content.AnchoredPosition.Y > 60 && inner.AnchoredPosition.X == 0);
        Stage.Wait(2);
        scroll.VerticalNormalizedPosition = 1;
        Loop.Step(.01f);
        Stage.Press(50, 100);
        Stage.Drag(50, 100, -40, 100);
        Stage.Release(-40, 100);
        Assert.True(inner.AnchoredPosition.X < -60 && content.AnchoredPosition.Y == 0);
    }

    [Fact]
    public void A_second_finger_on_a_list_in_a_list_leaves_the_first_its_drag()
    {
        var row = stage.Box("row", 0, 0, 200, 100, content.Node);
        row.Box.Hang(new(.5f, 1), new(0, -50), new(200, 100));
        var inner = row.Add<ScrollRect>();
        (inner.Content, inner.Vertical) = (stage.Box("inner", 0, 0, 600, 100, row).Box, false);
        Stage.Press(0, 100);
        Stage.Drag(0, 100, 0, 130);
        Stage.Press(50, 130, finger: 1);
        Stage.Drag(50, 130, 0, 130, finger: 1);
        Stage.Release(0, 130, finger: 1);
        Stage.Drag(0, 130, 0, 200);
        Stage.Release(0, 200);
        Assert.True(content.AnchoredPosition.Y > 80 && !scroll.IsDragged, $"{content.AnchoredPosition.Y} {scroll.IsDragged}");
    }

    [Fact]
    public void A_list_can_be_dragged_again_when_the_cell_is_gone_on_which_the_last_drag_began()
    {
        var row = stage.Box("row", 0, 0, 200, 1000, content.Node);
        row.Add<ScrollRect>().Content = stage.Box("inner", 0, 0, 200, 100, row).Box;
        Stage.Press(0, 0, finger: Pointer.SecondButton);
        Stage.Drag(0, 0, 0, 50, finger: Pointer.SecondButton);
        row.Destroy();
        Stage.Wait(.1f);
        Stage.Release(0, 50, finger: Pointer.SecondButton);
        float before = content.AnchoredPosition.Y;
        Stage.Press(0, 0);
        Stage.Drag(0, 0, 0, 100);
        Stage.Release(0, 100);
        Assert.True(content.AnchoredPosition.Y > before + 80);
    }

    [Theory]
    [InlineData(false, false, 300, 100)]   // its content stands still
    [InlineData(true, false, 300, 100)]
    [InlineData(true, true, 300, 100)]
    [InlineData(true, true, 300, 0)]       // it has more to show
    public void The_wheel_turns_the_list_around_one_that_cannot_go_up_and_down(bool horizontal, bool vertical, float width, float expected)
    {
        var row = stage.Box("row", 0, -50, 200, 100, content.Node);
        row.Box.Hang(new(.5f, 1), new(0, -50), new(200, 100));
        var inner = row.Add<ScrollRect>();
        (inner.Horizontal, inner.Vertical) = (horizontal, vertical);
        inner.Content = stage.Box("inner", 0, 0, width, 100, row).Box.Hang(new(0, 1), default, new(width, expected == 0 ? 300 : 100));
        Loop.Step(.01f);
        Pointer.Turn(-1, Stage.Pixel(0, 150));
        Loop.Step(.01f);
        Assert.Equal((expected, 0), (content.AnchoredPosition.Y, inner.Content.AnchoredPosition.X));
    }
}
