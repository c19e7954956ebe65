using System.Numerics;
using Yunfan.Engine;

namespace Yunfan.Tests;

public class AnimatorTests : IDisposable
{
    readonly Stage stage = new();
    readonly Node page, panel;
    readonly Animator animator;
    readonly Ear ear;

    sealed class Ear : Component, IClipListener
    {
        public readonly List<int> Heard = [];
        public void OnAnimation(int number) => Heard.Add(number);
    }

    public AnimatorTests()
    {
        Animator.Library = new();
        Animator.Library.Add("""
            table Page
            clip pageOut 0.4
              . alpha 0:1 0.4:0 Linear
              panel y 0:0 0.4:200 Linear
              panel active 0:1 0.4:0
              event 7 0
              event 5 0.2
              event -1 0.4
            clip later like pageOut
              event 3 0.3
            clip write 1
              panel Label.FontSize 0:20 1:40 Linear
              . Label.FontSize 0:20
            clip spin 1 loop
              panel turn 0:0 1:360 Linear
              event 9 0.5
            """, "test.clips");
        Animator.Library.Finish(e => throw e);
        page = stage.Box("page", 0, 0, 400, 400);
        panel = stage.Box("panel", 10, 20, 100, 100, page);
        ear = page.Add<Ear>();
        animator = page.Add<Animator>();
    }

    public void Dispose()
    {
        Animator.Library = new();
        stage.Dispose();
    }

    string Heard(float seconds, float step = .05f)
    {
        ear.Heard.Clear();
        for (float t = 0; t < seconds - .001f; t += step) Loop.Step(step);
        return string.Join(" ", ear.Heard);
    }

    [Fact]
    public void A_cross_fade_glides_from_the_pose_that_the_last_clip_has_reached()
    {
        animator.Play("pageOut", .5f);
        animator.CrossFade("spin", .2f);
        Assert.Equal(120, panel.Box.AnchoredPosition.Y, .1f);
        while (animator.NormalizedTime < .099f) Loop.Step(.05f);
        Assert.Equal(70, panel.Box.AnchoredPosition.Y, .1f);
        Assert.Equal(18, panel.LocalRotation, .1f);
        Heard(.2f);
        Assert.Equal((20, 1), (panel.Box.AnchoredPosition.Y, page.Get<CanvasGroup>().Alpha));
    }

    [Fact]
    public void A_clip_moves_its_nodes_tells_its_events_and_holds_its_end()
    {
        animator.Play("pageOut", .5f);
        Assert.Equal((.5f, new Vector2(10, 120)), (page.Get<CanvasGroup>().Alpha, panel.Box.AnchoredPosition));
        animator.Play("pageOut");
        Assert.Equal("7 5 -1", Heard(1));
        Assert.Equal((false, true), (panel.Active, animator.NormalizedTime > 2));
        // Another clip lets go of what it leaves alone.
        animator.Play("spin", .25f);
        Assert.Equal((true, 1f, 90f, new Vector2(10, 20)),
            (panel.Active, page.Get<CanvasGroup>().Alpha, panel.LocalRotation, panel.Box.AnchoredPosition));
    }

    [Fact]
    public void A_clip_sets_a_number_of_a_component_and_the_next_one_gives_it_back_unless_code_has_changed_it()
    {
        var label = panel.Add<Label>();
        animator.Play("write", .5f);
        Assert.Equal(30, label.FontSize);
        animator.Play("spin");
        Assert.Equal(new Label().FontSize, label.FontSize);

        animator.Play("write", .5f);
        label.FontSize = 25;
        animator.Play("spin");
        Assert.Equal(25, label.FontSize);
    }

    [Fact]
    public void Backwards_events_come_in_reverse_but_not_the_one_at_the_start()
    {
        animator.Speed = -1;
        animator.Play("pageOut", 1);
        Assert.Equal("5 7", Heard(1));
        Assert.Equal(new Vector2(10, 20), panel.Box.AnchoredPosition);
    }

    [Fact]
    public void Loops_tell_their_events_every_round_and_a_still_clip_none()
    {
        animator.Play("spin");
        Assert.Equal("9 9 9", Heard(2.8f, .4f));
        animator.Speed = 0;
        for (float t = 0; t < 1; t += .1f) animator.Play("pageOut", t);
        Assert.Equal("", Heard(1));
        animator.Speed = 1;
        animator.Play("later");
        Assert.Equal("3", Heard(1));
    }

    [Theory]
    [InlineData("someUIIn", "-3 -2")]
    [InlineData("someUI_hide", "-1")]
    [InlineData("dance", "")]
    public void A_missing_state_ends_at_once_with_what_its_name_promises(string state, string events)
    {
        animator.Play(state);
        Assert.Equal((events, 0f), (Heard(.2f), animator.LengthOf(state)));
    }

    [Fact]
    public void A_hidden_node_forgets_its_clip_and_one_asked_meanwhile_plays_when_it_returns()
    {
        animator.Play("pageOut");
        Loop.Step(.1f);
        page.Active = false;
        page.Active = true;
        Assert.Equal(("", new Vector2(10, 20)), (Heard(1), panel.Box.AnchoredPosition));
        page.Active = false;
        animator.Play("pageOut");
        page.Active = true;
        Assert.Equal("7 5 -1", Heard(1));
    }

    [Fact]
    public void What_only_covers_a_node_holds_its_clip_and_no_event_is_lost_or_told_twice()
    {
        void Cover(bool covers) => Animator.Hold(() => page.Active = !covers);
        animator.Play("pageOut");
        Assert.Equal("7", Heard(.1f));
        var halfway = panel.Box.AnchoredPosition;
        Cover(true);
        Assert.Equal(("", halfway), (Heard(1), panel.Box.AnchoredPosition));
        Cover(false);
        Assert.Equal("5 -1", Heard(1));
        Cover(true);
        Cover(false);
        Assert.Equal(("", false, 0f), (Heard(1), panel.Active, page.Get<CanvasGroup>().Alpha));
        // Closed under the cover and opened again.
        Cover(true);
        page.Active = true;
        Assert.Equal(("", true, 1f), (Heard(1), panel.Active, page.Get<CanvasGroup>().Alpha));
    }

    [Fact]
    public void What_others_move_meanwhile_is_the_nodes_new_place()
    {
        animator.Play("spin");
        Loop.Step(.25f);
        panel.Box.AnchoredPosition = new(50, 0);
        Loop.Step(.25f);
        page.Active = false;
        Assert.Equal((new Vector2(50, 0), 0f), (panel.Box.AnchoredPosition, panel.LocalRotation));
    }

    [Theory]
    [InlineData("clip a 1", "x(1): a table is missing above it")]
    [InlineData("table T\nclip a", "x(2): a length is missing")]
    [InlineData("table T\nclip a 1\n  event 5 2", "x(3): the event 5 lies outside of the clip")]
    [InlineData("table T\nclip a 1\n  panel y 0.5:0 0.2:1", "x(3): '0.5:0' does not stand before the next time")]
    [InlineData("table T\nclip a 1\n  panel Label.Text 0:1", "x(3): a track is 'node part time:value ...'; parts are x, y, scale, "
        + "scalex, scaley, turn, alpha, active and the numbers of components, such as Label.FontSize")]
    [InlineData("table T\nclip a like b", "x(2): there is no clip b")]
    public void A_mistake_is_named_with_file_and_line(string text, string message) =>
        Assert.Equal(message, Assert.Throws<ContentException>(() =>
        {
            var library = new ClipLibrary();
            library.Add(text, "x");
            library.Finish(e => throw e);
        }).Message);
}
