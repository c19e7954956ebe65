namespace Yunfan.Game.Tests;

public class ChatTextTests
{
    [Theory]
    [InlineData("0123456789", "0123456789")]
    [InlineData("0123456789a", "0123456789...")]
    [InlineData("0123456789[1#a]xyz", "0123456789[1#a]...")]
    [InlineData("01234567[1#abcdefgh]", "01234567[1...")]
    [InlineData("<color=#ff0000>红色</color>的船", "红色的船")]
    [InlineData("等到[-101068#宝匣][#1]$#2C77C8|equip", "等到[宝匣][#1]")]
    public void A_line_is_short_and_cuts_no_picture_in_half(string line, string shown) => Assert.Equal(shown, MainUIChatWidgetCtrl.SetChatText(line));
}
