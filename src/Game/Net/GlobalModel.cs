namespace Yunfan.Game;

/// <summary>The server's clock as far as the client knows it: the last answer, carried on by the client's own clock.</summary>
public class GlobalModel : Proxy<GlobalModel>
{
    /// <summary>Seconds between two questions for the server's time.</summary>
    public readonly int syncServerTime = 10;

    long _lastServerTick;
    float _lastUpdateServerTickTime;
    long startGameSeverTime;
    TimerManager.Timer m_syncServerTimer;

    /// <summary>When the game server was started, in its own measure: another value after a reconnect means that it was restarted.</summary>
    public long StartServerTime { get; set; }

    public long StartGameSeverTime => startGameSeverTime;

    /// <summary>Functions that the player has looked at since the start; the others are marked as new.</summary>
    public Dictionary<TableOpenFuncEnum, bool> pFuncWatched { get; } = [];

    /// <summary>The server's time in whole seconds.</summary>
    public long CurrentTimeSec => _lastServerTick + (long)(TimeHelper.Instance.GetTime() - _lastUpdateServerTickTime);

    public void SetGameServerStartTime(long time) => startGameSeverTime = time;

    public void SetCurrentTimeSec(long seconds)
    {
        _lastServerTick = seconds;
        _lastUpdateServerTickTime = TimeHelper.Instance.GetTime();
    }

    /// <summary>Keeps the clock in step from now on. A replay brings the recorded answers itself.</summary>
    public void Initialize()
    {
        if (ProtocolRecorderMgr.Instance.pReplayMode) return;
        if (m_syncServerTimer == null)
        {
            m_syncServerTimer = TimerManager.Instance.Every(syncServerTime, OnSyncServerTime);
        }
        GlobalSystem.Instance.SendSyncServerTime();
    }

    void OnSyncServerTime() => GlobalSystem.Instance.SendSyncServerTime();

    public override void OnReset()
    {
        m_syncServerTimer?.Stop();
        m_syncServerTimer = null;
        pFuncWatched.Clear();
    }
}
