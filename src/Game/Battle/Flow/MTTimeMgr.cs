namespace Yunfan.Game;

/// <summary>The clock of a turn against another player. It runs in real time, and stands while actions play.</summary>
public sealed class MTTimeMgr
{
    /// <summary>Seconds that playback may go on after the server has begun the player's turn.</summary>
    const float TEMP_UNLOCKTIME_OVERTIME = 5;

    /// <summary>Seconds that a turn may run over before the client asks for the battle again.</summary>
    const float TEMP_WAITING_OVERTIME = 10;
    const float NoGrace = -1;

    bool _bRunning, _bPause;
    float _remainTime, _serverUnlockTime = NoGrace;

    public E_PvpFightTurn pRealFightTurn { get; private set; } = E_PvpFightTurn.none;

    /// <summary>Below 0 while a turn runs over.</summary>
    public float GetRemainTime() => _remainTime;
    public void SetRemainTime(float seconds) => _remainTime = seconds;
    public void SetRealFightTurn(E_PvpFightTurn turn) => pRealFightTurn = turn;

    public void TimeWillReady(float seconds, bool bSelfTurn)
    {
        (_bRunning, _bPause, _remainTime, _serverUnlockTime) = (true, true, seconds, NoGrace);
        pRealFightTurn = bSelfTurn ? E_PvpFightTurn.self : E_PvpFightTurn.enemy;
    }

    public void GameEnd()
    {
        (_bRunning, _bPause, _remainTime, _serverUnlockTime) = (false, false, 0, NoGrace);
        pRealFightTurn = E_PvpFightTurn.none;
    }

    public void TimeStart() => _bPause = false;
    public void RecvTimeUnlock() => _serverUnlockTime = TEMP_UNLOCKTIME_OVERTIME;
    public void OnActionBegin() => (_bPause, _serverUnlockTime) = (true, NoGrace);
    public void OnActionAllEnd() => _bPause = false;

    public void Tick(float realDeltaTime)
    {
        if (!_bRunning) return;
        if (!_bPause) _remainTime -= realDeltaTime;
        if (_remainTime < -TEMP_WAITING_OVERTIME)
        {
            _remainTime = 0;
            OnEnemyTurnButStillWaiting();
        }
        if (_serverUnlockTime < 0) return;
        _serverUnlockTime -= realDeltaTime;
        if (_serverUnlockTime < 0 && _bPause) OnSelfTurnUnlocklButStillAction();
    }

    static void OnEnemyTurnButStillWaiting()
    {
        if (NetManager.Instance.GetNetStatus() != NetStatus.NETSTATUS_CONNECTED) return;
        BattleLog.Info("敌方回合 倒计时时间超时，请求重连");
        MTSystem.Instance.SendReEnter(MTMgr.Instance.pFightType);
    }

    static void OnSelfTurnUnlocklButStillAction()
    {
        BattleLog.Info("轮到己方操作 但还没有播放完毕, 加速");
        GlobalManager.SetTimeScale(MTConfig.Instance.pBasicConfig.pTimeInfo.pActionTimeServerAcc);
    }
}
