using System.Numerics;
using Yunfan.Engine;

namespace Yunfan.Tests;

public class WidgetTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    static void Type(string text)
    {
        Keys.Type(text);
        Loop.Step(.01f);
    }

    static void Strike(Key key, bool control = false)
    {
        Keys.Control = control;
        Keys.Press(key);
        Loop.Step(.01f);
        Keys.Release(key);
        Keys.Control = false;
    }

    [Theory]
    [InlineData(2)]
    [InlineData(200)]
    public void A_picture_has_the_same_size_on_a_page_whether_drawn_for_pages_or_for_maps(float pixelsPerUnit)
    {
        var image = stage.Box("picture", 0, 0, 10, 10).Add<Image>();
        image.Sprite = new() { Width = 120, Height = 80, PixelsPerUnit = pixelsPerUnit };
        image.SetNativeSize();
        Assert.Equal(new Vector2(60, 40), image.Box.Size);
    }

    [Fact]
    public void What_the_input_method_composes_shows_at_the_caret_and_is_no_text_yet()
    {
        var field = stage.Box("field", 0, 0, 300, 50).Add<TextInput>();
        field.Label = stage.Box("text", 0, 0, 300, 50, field.Node).Add<Label>();
        Stage.Tap(0, 0);
        Type("云岛");
        Strike(Key.Left);
        Keys.Composing = "fan";
        Strike(Key.Backspace);
        Assert.Equal(("云岛", "云fan岛"), (field.Text, field.Label.Text));
        Type("帆");
        Assert.Equal(("云帆岛", "云帆岛"), (field.Text, field.Label.Text));
    }

    [Fact]
    public void A_button_takes_in_what_is_still_being_composed()
    {
        var field = stage.Box("field", 0, 0, 300, 50).Add<TextInput>();
        field.Label = stage.Box("text", 0, 0, 300, 50, field.Node).Add<Label>();
        string sent = null;
        stage.Box("send", 300, 0, 100, 50).Add<Button>().Clicked += () => sent = field.Text;
        Stage.Tap(0, 0);
        Type("云");
        Keys.Composing = "fan";
        Stage.Tap(300, 0);
        Assert.Equal(("云fan", "云fan", ""), (sent, field.Label.Text, Keys.Composing));
    }

    [Fact]
    public void A_button_in_a_list_clicks_or_lets_the_list_move()
    {
        int clicks = 0;
        var list = stage.Box("list", 0, 0, 300, 400);
        var content = stage.Box("content", 0, 0, 300, 1000, list);
        list.Add<ScrollRect>().Content = content.Box.Hang(new(.5f, 1), default, new(300, 1000));
        var button = stage.Box("button", 0, 400, 200, 100, content).Add<Button>();
        button.Clicked += () => clicks++;
        Stage.Tap(0, 100);
        Assert.Equal(1, clicks);
        Stage.Press(0, 100);
        Stage.Drag(0, 100, 0, 180);
        Stage.Release(0, 180);
        Assert.Equal(1, clicks);
        Assert.True(content.Box.AnchoredPosition.Y > 60);
        Stage.Wait(1);
        Assert.Equal(Vector3.One, button.Node.LocalScale);
        button.Interactable = false;
        button.Clicked = () => clicks = 100;
        Stage.Tap(0, 100);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_slider_follows_the_finger_in_its_steps()
    {
        var slider = stage.Box("slider", 0, 0, 200, 40).Add<Slider>();
        slider.WholeNumbers = true;
        slider.Max = 10;
        var told = new List<float>();
        slider.ValueChanged += told.Add;
        Stage.Press(-100, 0);
        Stage.Drag(-100, 0, -45, 0, 2);
        Stage.Release(300, 0);
        slider.Set(4);
        Assert.Equal((4, "1,10"), (slider.Value, string.Join(",", told)));
    }

    [Fact]
    public void A_tap_into_a_text_longer_than_its_field_puts_the_caret_where_it_was_touched()
    {
        var field = stage.Box("field", 0, 0, 300, 40).Add<TextInput>();
        field.Label = stage.Box("text", 0, 0, 300, 40, field.Node).Add<Label>();
        field.Label.Align = TextAlign.MiddleLeft;
        field.Text = new('岛', 40);
        Stage.Tap(-140, 0);
        Type("云");
        Assert.Equal(0, field.Text.IndexOf('云'));
    }

    [Fact]
    public void Text_is_typed_pasted_and_cut_to_its_limit()
    {
        var field = stage.Box("field", 0, 0, 300, 40);
        var input = field.Add<TextInput>();
        input.Label = stage.Box("label", 0, 0, 300, 40, field).Add<Label>();
        input.Placeholder = stage.Box("hint", 0, 0, 300, 40, field);
        input.CharacterLimit = 6;
        string ended = null;
        input.EndEdit += text => ended = text;
        Type("x");
        Assert.Equal("", input.Text);   // it has no focus yet
        Stage.Tap(0, 0);
        Assert.False(input.Placeholder.Active);
        Type("云帆🙂");
        Strike(Key.Left);
        Type("a");
        Assert.Equal("云帆a🙂", input.Text);
        Strike(Key.End);
        Strike(Key.Backspace);
        Assert.Equal("云帆a", input.Label.Text);
        Clipboard.Text = "12\n34🙂";
        Strike(Key.V, control: true);
        Assert.Equal("云帆a123", input.Text);
        Strike(Key.A, control: true);
        Strike(Key.C, control: true);
        Strike(Key.V, control: true);
        Assert.Equal("云帆a123", input.Text);
        Strike(Key.A, control: true);
        Type("名");
        Stage.Tap(300, 300);
        Assert.Equal(("名", "名", false), (input.Text, ended, input.IsFocused));
        input.Text = "岛\n主";      // a page's button pastes so
        Assert.Equal("岛主", input.Label.Text);
    }
}
