namespace Yunfan.Game.Tests;

public class TextRollTests
{
    [Fact]
    public void Only_the_characters_that_differ_roll()
    {
        var roll = new TextRoll { textStableStr = new(), textAStr = new(), textBStr = new(), animatorCtrl = new() };
        roll.SetStr("98.5万");
        roll.SetWillStr("198.7万", .5f, true);
        Assert.Equal("<color=#fff0> </color>98.<color=#fff0>5</color>万", roll.textStableStr.Text);
        Assert.Equal("1<color=#fff0>98.</color>7<color=#fff0>万</color>", roll.textAStr.Text);
        Assert.Equal(" <color=#fff0>98.</color>5<color=#fff0>万</color>", roll.textBStr.Text);
        Assert.Equal(("textRollAFlat", 2), (roll.animatorCtrl.State, roll.animatorCtrl.Speed));
        roll.SetWillStr("198.8万", 1, false);
        Assert.Equal("<color=#fff0>198.</color>8<color=#fff0>万</color>", roll.textBStr.Text);
    }
}
