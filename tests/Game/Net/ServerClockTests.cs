using ProtocPacket;

namespace Yunfan.Game.Tests;

/// <summary>The server's time in the client, and what goes to the server by itself.</summary>
public sealed class ServerClockTests : IDisposable
{
    readonly List<string> sent = [];
    DateTime now = new(2026, 1, 1);

    public ServerClockTests()
    {
        GameMain.Reset();
        Clock.WallClock = () => now;
        ZOLogger.Sink = (_, line) =>
        {
            if (line.Contains("FFFB00")) sent.Add(line[(line.IndexOf('{'))..line.LastIndexOf('<')]);
        };
        GlobalSystem.Instance.OnInit();
        Pass(0);
    }

    public void Dispose()
    {
        ZOLogger.Sink = null;
        Clock.WallClock = () => DateTime.UtcNow;
        GameMain.Reset();
    }

    void Pass(double seconds)
    {
        now = now.AddSeconds(seconds);
        TimeHelper.Tick((float)seconds);
        Clock.Step((float)seconds);
        TimerManager.Instance.OnUpdate((float)seconds);
    }

    [Fact]
    public void Answers_anchor_the_clock_and_questions_go_out_every_ten_seconds()
    {
        Assert.Equal(0, GlobalModel.Instance.CurrentTimeSec);
        Pass(1.5);
        Assert.Equal(1, GlobalModel.Instance.CurrentTimeSec);
        ProtocolHandler.GetInstance().MockRecvMsg(GAME.G_SMSyncServerTime, new sm_sync_time { Servertime = 1_700_000_000_999 });
        Pass(2.9);
        Assert.Equal(1_700_000_002, GlobalModel.Instance.CurrentTimeSec);

        GlobalModel.Instance.Initialize();
        GlobalModel.Instance.Initialize();                   // entered twice: asked twice, but one timer
        GlobalSystem.Instance.SetStage((int)ESystemStage.CrossRealmPVP);
        for (int i = 0; i < 21; i++) Pass(1);
        Assert.Equal(4, sent.Count(line => line.Contains("servertime")));
        Assert.Contains("1005", sent[^1]);
        GlobalModel.Instance.OnReset();
        Pass(60);
        Assert.Equal(4, sent.Count(line => line.Contains("servertime")));
    }
}
