using System.Diagnostics;

namespace Yunfan.Game;

/// <summary>Asks the server for its time, and tells it on the way which mode the player is in.</summary>
public class GlobalSystem : Proxy<GlobalSystem>
{
    int _stage;
    long sentAt;

    public override void OnInit() => Handle<sm_sync_time>(GAME.G_SMSyncServerTime, OnTime, "同步服务器时间");

    void OnTime(sm_sync_time answer)
    {
        GlobalModel.Instance.SetCurrentTimeSec(answer.Servertime / 1000);
        NetManager.Instance.SetWebSocketLatency((int)Stopwatch.GetElapsedTime(sentAt).TotalMilliseconds);
        MainUI.NotePresence();
    }

    public void SendSyncServerTime()
    {
        sentAt = Stopwatch.GetTimestamp();
        Send(GAME.G_CMSyncServerTime,
            new cm_sync_time { Servertime = GlobalModel.Instance.CurrentTimeSec * 1000, Item = _stage }, onlyNow: true);
    }

    public void SetStage(int stage)
    {
        _stage = stage;
        ZOLogger.Log(E_ZOLogType.reportSystem, "切换系统使用统计阶段：{0}", (ESystemStage)stage);
    }
}
