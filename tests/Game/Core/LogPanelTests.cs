namespace Yunfan.Game.Tests;

public sealed class LogPanelTests : IDisposable
{
    readonly UiFixture ui = Fresh();
    DateTime now = new(2026, 1, 1);

    public LogPanelTests()
    {
        Clock.WallClock = () => now;
        Pass(0);
        _ = LogModel.Instance;
        Log.Info("first");
    }

    static UiFixture Fresh()
    {
        GameMain.Reset();
        return new();
    }

    public void Dispose() => ui.Dispose();

    void Pass(double seconds)
    {
        now = now.AddSeconds(seconds);
        TimeHelper.Tick(0);
    }

    static string Records() => string.Join(" ", LogModel.Instance.GetAllLogList().Select(r => $"{r.pMessage}x{r.pCount}"));

    [Fact]
    public void Repeats_within_ten_seconds_are_counted()
    {
        Log.Error("a");
        Pass(10);
        Log.Error("a");
        Log.Warn("a");
        Assert.Equal("firstx1 ax2 ax1", Records());
        Pass(10.5);
        Log.Error("a");
        Pass(2);
        Log.Error("a");
        Assert.Equal("firstx1 ax3 ax1 ax1", Records());
        Assert.Equal(2, LogModel.Instance.GetLogCountByLogType(LogLevel.Error));
    }

    [Fact]
    public void A_message_belongs_to_the_component_that_logged_last()
    {
        ZOLogger.Log(E_ZOLogType.sound, "playing");
        Log.Error("no such file");
        Log.Error("other");
        Assert.Equal([E_ZOLogType.sound, E_ZOLogType.others], LogModel.Instance.GetAllLogList().Skip(1).Select(r => r.pZOLogType));
    }

    [Theory]
    [InlineData("x at A.B (y)", "x at <color=#7C34FF>A.B </color>(y)")]
    [InlineData("stop at once", "stop at <color=#7C34FF>once</color>")]
    [InlineData("plain", "plain")]
    public void Method_names_are_coloured(string message, string expected) =>
        Assert.Equal(expected, new LogDataVo(0, message, "", LogLevel.Error).pMessage);

    [Fact]
    public void Open_brackets_are_closed() => Assert.Equal(
        "f<color=#7A73FF>(a<color=#7A73FF>(b)</color>)</color>", new LogDataVo(0, "", "f(a(b)", LogLevel.Log).pStackTrace);

    [Fact]
    public void The_panel_shows_an_error_with_its_count()
    {
        ui.Row(nameof(LogManager), layer: 4);
        for (int i = 0; i < 40; i++) Log.Info($"line {i}");
        Log.Error("the island sank");
        Log.Error("the island sank");
        LogManager.ShowPanel();
        var page = (LogManager)UIManager.Instance._pagesDic[nameof(LogManager)];
        ui.Frames(2);
        Assert.Equal("(2) <color=#FF0000>the island sank</color>", LastLine());

        ui.Tap(page.view.btnLogTypeError.Node);
        ui.Frames(20);
        Assert.Equal("line 39", LastLine());
        page.view.inputFilter.Text = "LINE 1";
        ui.Tap(page.view.btnFilter.Node);
        ui.Frames(20);
        Assert.Equal(11, page.view.list.GetCount());

        ui.Tap(page.view.list.GetCell(2));
        ui.Frames(20);
        Assert.True(page.view.objDetail.Active);
        Assert.Equal("line 11", page.view.detailList.GetCell(0).View<LogPanelListItem>().text.Text);
        Assert.Equal("", ui.TakeErrors().Replace("the island sank", "").Trim());

        string LastLine() => page.view.list.GetCell(page.view.list.GetCount() - 1).View<LogPanelListItem>().text.Text;
    }
}
