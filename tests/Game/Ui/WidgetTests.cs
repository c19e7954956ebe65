namespace Yunfan.Game.Tests;

public class WidgetTests : IDisposable
{
    readonly UiFixture ui = new();

    public void Dispose() => ui.Dispose();

    T Show<T>(string layout) where T : class => ui.Show(layout).GetInChildren<T>(inactive: true);

    // ---- Tabs ----

    [Fact]
    public void Tabs_tell_the_page_of_every_click_and_refuse_closed_ones()
    {
        ui.Row(nameof(ToastTipUI), temporary: true);
        ui.Part(400028, "Toast");
        var tabs = Show<TabSelection>("Tabs size=600,66\n  Tab text=a\n  Tab text=b\n  Tab text=c");
        var told = new List<int>();
        tabs.clickDelegate = told.Add;
        Assert.Equal((true, false, true, false), (tabs.SetTabIndex(1), tabs.SetTabIndex(1), tabs.SetTabIndex(1, true), tabs.SetTabIndex(7)));
        tabs.AddCloseIdString(2, "15级开放");
        Assert.False(tabs.SetTabIndexIgnoreEmptyCheck(2));
        ui.Frames(1);
        foreach (int i in new[] { 2, 1, 0 }) ui.Tap(tabs.GetTabHelper(i).Node);
        Assert.Equal([1, 1, 0], told);
        Assert.True(ui.Pages.isOpenPage(nameof(ToastTipUI)));
        tabs._allowEmptySelect = true;
        ui.Frames(2);   // or both taps would be one
        ui.Tap(tabs.GetTabHelper(0).Node);
        Assert.Equal(-1, told[^1]);
    }

    // ---- Bars ----

    [Fact]
    public void A_bar_runs_three_laps_when_each_starts_the_next()
    {
        var bar = Show<ProgressBar>("Bar width=206 full=200");
        int laps = 0;
        bar.endCallback = () =>
        {
            if (++laps == 3) return;
            bar.SetPercentage(0);
            bar.SetPercentage(1, .2f);
        };
        bar.SetPercentage(1, .2f);
        ui.Run(.3f);
        Assert.Equal(1, laps);
        ui.Run(.5f);
        Assert.Equal((3, false, 200f), (laps, bar.pRunning, bar.GetProgressBarWidth()));
        bar.SetPercentage(.0001f);
        Assert.Equal(20, bar.GetProgressBarWidth(), .1f);
    }

    [Fact]
    public void A_trail_follows_a_hit_after_a_moment()
    {
        var bar = Show<ProgressBarDelay>("""
            node +ProgressBarDelay _maxWidth=100 _defaultBar=now _delayBar=trail
              Bar trail width=106
              Bar now width=106
            """);
        bar.SetPercentage(.8f, 0, 0);
        bar.SetPercentage(.5f, .2f, .3f);
        ui.Run(.1f);
        bar.SetPercentage(.4f, .2f, .3f);
        ui.Run(.1f);
        Assert.Equal((.4f, 80f), (bar.GetPercentage(), bar._delayBar.GetProgressBarWidth()));
        ui.Run(.35f);
        Assert.Equal(40, bar._delayBar.GetProgressBarWidth(), .1f);
    }

    // ---- Stars ----

    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "light 1")]
    [InlineData(5, "light 5")]
    [InlineData(6, "red 1")]
    [InlineData(10, "red 5")]
    [InlineData(11, "crown 1")]
    [InlineData(15, "crown 5")]
    [InlineData(16, "")]
    public void A_heros_stars_change_their_colour_every_five_levels(int level, string expected)
    {
        var stars = Show<MiscStars>("Stars");
        stars.SetPersonStar(level);
        (string, List<Image>)[] rows = [("light", stars.light_stars), ("red", stars.red_stars), ("crown", stars.crown_stars)];
        var lit = rows.Select(r => (r.Item1, Count: r.Item2.Count(s => s.Node.Active))).Where(r => r.Count > 0);
        Assert.Equal(expected, string.Join(' ', lit.Select(r => $"{r.Item1} {r.Count}")));
    }

    [Fact]
    public void A_row_of_more_or_fewer_stars_than_it_was_made_for_stands_in_the_middle_and_is_no_wider()
    {
        var row = Show<MiscStars>("Stars");
        (int Lit, float Left, float Right) Show(int stars, int places)
        {
            row.SetMaxStar(places);
            row.SetStar(stars);
            var shown = row.dark_stars.FindAll(static star => star.Node.Active).ConvertAll(static star => star.Box);
            return (row.light_stars.Count(static star => star.Node.Active && star.Enabled),
                shown[0].AnchoredPosition.X - shown[0].Width / 2, shown[^1].AnchoredPosition.X + shown[^1].Width / 2);
        }

        var (five, nine, two) = (Show(4, 5), Show(7, 9), Show(1, 2));
        Assert.Equal((4, 7, 1), (five.Lit, nine.Lit, two.Lit));
        Assert.InRange(nine.Right, five.Right * .9f, five.Right);
        Assert.InRange(two.Right, five.Right * .3f, five.Right * .5f);
        Assert.All([five, nine, two], static row => Assert.Equal(0, row.Left + row.Right, .01f));
        Assert.Equal(five, Show(4, 5));
    }

    // ---- Texts ----

    [Theory]
    [InlineData(TextDance.TextType.Normal, 12345, "12345")]
    [InlineData(TextDance.TextType.English, 1234567, "1,234,567")]
    [InlineData(TextDance.TextType.Chinese, 864000, "86.4万")]
    [InlineData(TextDance.TextType.BattleTimer, 3725, "1小时2分钟5秒")]
    [InlineData(TextDance.TextType.BattleTimer, 3600, "1小时")]
    [InlineData(TextDance.TextType.BattleTimer, 0, "")]
    public void Numbers_have_their_forms(TextDance.TextType type, long number, string expected) =>
        Assert.Equal(expected, TextDance.Format(number, type));

    [Fact]
    public void A_number_rolls_to_its_end_through_values_beyond_thirty_two_bits()
    {
        var number = Show<TextDance>("node size=300,40 +Label +TextDance");
        number.Init(5_000_000_000);
        number.SetNum(9_000_000_000, 1, .3f);
        ui.Run(.2f);
        Assert.Equal(5_000_000_000, number.m_current);
        ui.Run(.6f);
        Assert.InRange(number.m_current, 6_500_000_000, 7_500_000_000);
        ui.Run(.6f);
        Assert.Equal((9_000_000_000, "9000000000"), (number.m_current, number.m_text.Text));
    }

    [Theory]
    [InlineData("你好[99999999999#x]", "你好[99999999999#x]")]
    [InlineData("[-2147483648#x]", "[-2147483648#x]")]
    [InlineData("[5#没有]", "[5#没有]")]
    [InlineData("[-1#更多]", "<color=white>[更多]</color>")]
    [InlineData("去 [-2#商店] 吧$#00ff00|equip", "去 <color=#00ff00>[商店]</color> 吧")]
    [InlineData("[-2#商店]$不是颜色", "<color=white>[商店]</color>")]
    public void What_players_write_never_breaks_a_label(string raw, string shown)
    {
        var label = Show<EmojiText>("node size=500,60 +EmojiText");
        label.SetText(raw);
        Assert.Equal(shown, label.Text);
    }

    [Fact]
    public void A_link_in_a_text_can_be_touched()
    {
        var label = Show<EmojiText>("node size=500,60 +EmojiText Align=MiddleLeft FontSize=30");
        string touched = "";
        label.OnHrefClick = (text, id, parameter) => touched = $"{text}|{id}|{parameter}";
        label.SetText("去[-2#商店]吧$#00ff00|equip");
        ui.Frames(2);
        ui.Tap(label.Node);
        Assert.Equal("", touched);
        Pointer.Press(Camera.PixelOf(label.Node) + new System.Numerics.Vector2(-170, 0));
        ui.Frames(1);
        Pointer.Release(Camera.PixelOf(label.Node) + new System.Numerics.Vector2(-170, 0));
        ui.Frames(1);
        Assert.Equal("|2|equip", touched);
    }

    // ---- Joystick, drags, counts ----

    [Fact]
    public void The_escape_key_that_leaves_a_text_field_does_not_end_the_game()
    {
        var field = Show<TextInput>("TextField hint=a");
        Focus.Take(field);
        Keys.Press(Key.Escape);
        GlobalManager.Instance.OnUpdate(0);
        ui.Frames(1);
        Assert.Equal((false, false), (field.IsFocused, App.Quitting));
    }

    [Fact]
    public void A_joystick_reports_direction_and_strength_and_ends_once()
    {
        var joy = Show<UIJoy>("node size=600,600 +Image +UIJoy _tsfPanel=Panel _tsfCenterPoint=Knob _strengthCurve=0,0,0,0,1,.5,0,0\n"
            + "  node Panel size=200,200\n    node Knob size=60,60");
        var ends = 0;
        joy.onTouchEnd = _ => ends++;
        ui.Frames(1);
        ui.Press(joy.Node);
        var middle = Camera.PixelOf(joy.Node);
        Pointer.Move(middle + new System.Numerics.Vector2(150, 0));
        ui.Frames(2);
        // A second finger neither steers nor lets go.
        Pointer.Press(middle, finger: 1);
        ui.Frames(1);
        Pointer.Move(middle + new System.Numerics.Vector2(-150, 0), finger: 1);
        ui.Frames(2);
        Pointer.Release(middle, finger: 1);
        ui.Frames(1);
        Assert.Equal(0, ends);
        Assert.Equal((1f, .5f, 100f), (joy.pJoyData.pDirection.X, joy.pJoyData.pStrength, joy._tsfCenterPoint.Box.AnchoredPosition.X));
        ui.Release(joy.Node);
        joy.ForceEnd();
        Assert.Equal((1, 0f), (ends, joy._tsfCenterPoint.Box.AnchoredPosition.X));
    }

    [Fact]
    public void A_thing_that_is_let_go_returns_home()
    {
        var item = Show<UIItemDragCtrl>("node size=100,100 at=100,100 +Image +UIItemDragCtrl");
        bool home = false;
        item.onGoHome = () => home = true;
        ui.Frames(1);
        var place = item.Node.Position;
        ui.Drag(item.Node, new(120, 60), steps: 3);
        Assert.True(item.IsGoHoming() && item.Node.Position != place);
        ui.Run(.3f);
        Assert.Equal((true, place), (home, item.Node.Position));
    }

    [Fact]
    public void A_thing_that_two_fingers_have_taken_returns_home()
    {
        var item = Show<UIItemDragCtrl>("node size=100,100 at=100,100 +Image +UIItemDragCtrl");
        var place = item.Node.Position;
        for (int finger = 0; finger < 2; finger++)
        {
            item.ControlBegin(null, default);
            item.ControlDrag(new(0, 60));
        }
        item.ForceEndDrag();
        ui.Run(.3f);
        Assert.Equal(place, item.Node.Position);
    }

    [Fact]
    public void A_thing_goes_home_on_a_page_that_has_moved_meanwhile()
    {
        var item = Show<UIItemDragCtrl>("node size=100,100 at=100,100 +Image +UIItemDragCtrl");
        var place = item.Node.LocalPosition;
        item.ControlBegin(null, default);
        item.ControlDrag(new(0, 60));
        item.Node.Parent.Box.AnchoredPosition = new(0, 160);
        item.ForceEndDrag();
        ui.Run(.3f);
        Assert.Equal(place, item.Node.LocalPosition);
    }

    [Fact]
    public void A_row_places_a_child_that_replaces_one_of_its_size()
    {
        var row = ui.Show("Row size=600,80\n  node First size=200,80\n  node Second size=200,80").GetInChildren<Flow>().Node;
        var (first, second) = (row.Find("First"), row.Find("Second"));
        second.Active = false;
        ui.Frames(1);
        (first.Active, second.Active) = (false, true);
        ui.Frames(1);
        Assert.Equal(0, second.LocalPosition.X);

        var template = second.Copy(row.Parent);
        template.Box.AnchoredPosition = default;
        for (int i = 0; i < 2; i++)
        {
            row.DestroyChildren();
            var copy = template.Copy(row);
            ui.Frames(1);
            Assert.Equal(0, copy.LocalPosition.X);
        }
    }

    [Fact]
    public void A_row_makes_room_for_a_longer_text_in_the_same_frame()
    {
        var row = ui.Show("""
            Row size=600,80 align=Start gap=8
              Row size=1,40 gap=0 +Flow Fit=yes
                node Words size=40,30 +TextStretch
              node Next size=50,50
            """);
        var (words, next) = (row.FindDeep("Words"), row.FindDeep("Next"));
        ui.Frames(1);
        words.Get<TextStretch>().Text = "比以前长得多的一行字";
        ui.Frames(1);
        Assert.Equal(words.Box.Width + 8 + next.Box.Width / 2, next.Box.AnchoredPosition.X);
    }

    [Fact]
    public void A_tall_node_follows_the_screen_and_its_copy_does_not_grow_again()
    {
        var (width, height) = (Screen.Width, Screen.Height);
        Screen.Resize(720, 1440);
        var tall = ui.Show("node hang=top size=600,300 +Tall Grow=200 Drop=40").GetInChildren<Tall>();
        var copy = tall.Node.Copy(tall.Node.Parent);
        ui.Frames(1);
        Assert.All([tall.Box, copy.Box], box => Assert.Equal((400, -20), (box.Height, box.AnchoredPosition.Y)));

        Screen.Resize(1280, 720);
        ui.Frames(1);
        Assert.Equal((300, 0), (tall.Box.Height, tall.Box.AnchoredPosition.Y));
        Screen.Resize(width, height);
    }

    // ---- Pictures ----

    [Fact]
    public void A_clip_takes_the_colours_out_of_a_picture()
    {
        Animator.Library.Add("table Test\nclip fadeToGrey 0.1\n  . ShaderValueAssisCtrl._val1 0:0 0.1:1", "test.clips");
        Animator.Library.Finish(e => throw e);
        var picture = Show<Image>("node size=50,50 +Image +Animator +ShaderValueAssisCtrl _individualMaterial=yes _name1=_Gray");
        picture.Get<Animator>().Play("fadeToGrey");
        ui.Run(.2f);
        Assert.Equal(1, picture.Material.Gray);
    }

    [Fact]
    public void A_picture_bounces_when_the_button_below_it_is_clicked()
    {
        var picture = Show<ImageScale>("node size=100,100 +ButtonScaler\n  node size=50,50 +Image +ImageScale").Node;
        ui.Frames(1);
        ui.Tap(picture);
        Assert.InRange(picture.LocalScale.X, 1.05f, 1.3f);
        ui.Run(.2f);
        Assert.Equal(1, picture.LocalScale.X);
    }
}
