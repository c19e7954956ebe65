namespace Yunfan.Game.Tests;

public class NumberTextTests
{
    [Theory]
    [InlineData(9999, -1, "f2", "9999")]
    [InlineData(-50000, -1, "f2", "-50000")]
    [InlineData(123456, -1, "f2", "12.34万")]
    [InlineData(123456, 0, "f2", "12.35万")]
    [InlineData(123400, 1, "f2", "12.35万")]
    [InlineData(120000, -1, "f2", "12万")]
    [InlineData(200000, -1, "f1", "20万")]
    [InlineData(101500, 0, "f1", "10.2万")]
    [InlineData(122500, 0, "f1", "12.3万")]
    [InlineData(123456, 0, "f0", "12.3456万")]
    [InlineData(19990, 1, "f1", "2万")]
    [InlineData(19999, 1, "f2", "2万")]
    [InlineData(123456789, -1, "f1", "1.2亿")]
    [InlineData(150000, -1, "xyz", "15万")]
    [InlineData(150000, 2, "f2", "")]
    [InlineData(10_000_000_000_000_000, -1, "f0", "10000兆")]
    [InlineData(100_000_000_000_000_000, -1, "f0", "10京")]
    public void Large_numbers_in_units(long number, int flag, string format, string expected) =>
        Assert.Equal(expected, NumberUtil.NumberToString(number, flag, format));

    [Fact]
    public void Zeros_stay_when_asked_for() => Assert.Equal("12.00万", NumberUtil.NumberToString(120000, -1, "f2", true));

    [Theory]
    [InlineData(999, "999")]
    [InlineData(-500, "-500")]
    [InlineData(999999, "999,999")]
    [InlineData(1234567, "1,235K")]
    [InlineData(9999999, "10,000K")]
    [InlineData(123456789, "123M")]
    [InlineData(1234567890, "1,235M")]
    public void Short_form(long value, string expected) => Assert.Equal(expected, NumberUtil.Numdispose(value));

    [Theory]
    [InlineData(1234, "12.34%")]
    [InlineData(1200, "12%")]
    [InlineData(5, "0.05%")]
    public void Percent(int value, string expected) => Assert.Equal(expected, NumberUtil.PercentToString(value));

    [Fact]
    public void Amounts_against_needs_turn_red_when_they_do_not_suffice()
    {
        Assert.False(NumberUtil.ConsumeToDisplay(out var text, 5, 20000, "f1", "0f0", "f00", "fff"));
        Assert.Equal("<color=#f00>5/</color><color=#fff>2万</color>", text);
        Assert.True(TextUtil.consumeToDisplay(out text, 20000, 20000, "f1", "0f0", "f00", "fff"));
        Assert.Equal("<color=#0f0>2万</color>/<color=#fff>2万</color>", text);
    }

    const long DayHourMinuteSecond = 86400 + 3600 + 60 + 1;

    [Fact]
    public void Count_downs()
    {
        Assert.Equal("1天1时1分", TextUtil.timerFormat(DayHourMinuteSecond));
        Assert.Equal("0分", TextUtil.timerFormat(59));
        Assert.Equal("<color=red>1</color>分<color=red>1</color>秒", TextUtil.timerFormat(61, "red"));
        Assert.Equal("01:01:01", TextUtil.timerFormatEn(DayHourMinuteSecond));
        Assert.Equal("01h 00m 00s", TextUtil.timerFormatEnWithHMS(3600));
        Assert.Equal("08:00:00", TextUtil.timerFormatEnHangup(9 * 3600));
        Assert.Equal("1天", TextUtil.timerFormatTest(DayHourMinuteSecond));
    }

    [Theory]
    [InlineData(59, "59")]
    [InlineData(61, "01:01")]
    [InlineData(3600, "01:00:00")]
    [InlineData(DayHourMinuteSecond, "01:01:01:01")]
    public void Count_down_without_leading_units(long time, string expected) => Assert.Equal(expected, TextUtil.timerFormatNoZero(time));

    [Theory]
    [InlineData(-1000, "即将过期")]
    [InlineData(59_999, "即将过期")]
    [InlineData(60_000, "1分钟后过期")]
    [InlineData(86_400_000, "1天后过期")]
    public void Expiry(long time, string expected) => Assert.Equal(expected, TextUtil.timerFormatPastDue(time));

    [Theory]
    [InlineData(86400, false, "24小时")]
    [InlineData(86401, false, "1天")]
    [InlineData(90000, false, "1天1小时")]
    [InlineData(61, false, "1分钟")]
    [InlineData(61, true, "1分钟1秒")]
    [InlineData(59, false, "59秒")]
    [InlineData(0, true, "")]
    public void Durations_in_words(long second, bool seconds, string expected) => Assert.Equal(expected, Utils.GetSecondText(second, seconds));

    [Theory]
    [InlineData(0, "00:00:00")]
    [InlineData(3725, "01:02:05")]
    [InlineData(86400, "24:00:00")]
    [InlineData(86401, "1天0小时")]
    public void Durations_by_the_clock(long second, string expected) => Assert.Equal(expected, TimeHelper.FormatTimeDurationBySecond(second));

    [Fact]
    public void Stamps_are_shown_in_the_servers_zone() => Assert.Equal("1970-1-1 08:00:00", Utils.NormalizeTimpstamp1(0));
}
