namespace Yunfan.Game.Tests;

public class ZOLoggerTests
{
    [Fact]
    public void The_latest_lines_stay_with_their_prefix()
    {
        for (int i = 0; i < 20; i++) ZOLogger.Log(E_ZOLogType.others, $"line {i}");
        ZOLogger.Log(E_ZOLogType.gameStage, "{0} as it stands");
        ZOLogger.LogError(E_ZOLogType.others, "{0:f2} filled", 1.5f);
        var lines = ZOLogger.GetLogQueue().Split("\r\n");
        Assert.Equal((22, "line 1"), (lines.Length, lines[0]));
        Assert.Equal(["<color=#07FCFF>[游戏Stage]</color>::{0} as it stands", "1.50 filled", ""], lines[^3..]);
    }
}
