using static Yunfan.Game.ReSendDefines;

namespace Yunfan.Game;

/// <summary>One action that is repeated until its owner has its answer.</summary>
public class ReSendProc
{
    static readonly ObjectPool<ReSendProc> _objectPool = new();

    Action _resendCallback;
    float _resendTimeInterval;
    int _maxTimes;
    int _reSendTimes;
    float _nextResendTime;
    E_ResendState _state;

    public E_ID pID { get; private set; }

    public static ReSendProc Get() => _objectPool.Get();

    public void Release()
    {
        Clear();
        _objectPool.Release(this);
    }

    public void Clear()
    {
        (pID, _resendCallback, _resendTimeInterval, _maxTimes) = (E_ID.none, null, 0, 0);
        (_reSendTimes, _nextResendTime, _state) = (0, 0, E_ResendState.none);
    }

    public bool IsRunning() => _state == E_ResendState.running;

    public void SetData(E_ID id, Action callback, float firstWait, float interval, int maxTimes)
    {
        (pID, _resendCallback, _resendTimeInterval, _maxTimes) = (id, callback, interval, maxTimes);
        callback();
        _reSendTimes = 0;
        _nextResendTime = TimeHelper.Instance.GetTime() + firstWait;
        _state = maxTimes > 0 ? E_ResendState.running : E_ResendState.none;
    }

    public void OnTick(float now)
    {
        if (!IsRunning()) return;
        if (now >= _nextResendTime)
        {
            _resendCallback();
            if (!IsRunning()) return;      // the action itself has ended it
            _reSendTimes++;
            _nextResendTime = now + _resendTimeInterval;
            EventManager.TriggerEvent(EventName.EVENT_RESEND_CALL, pID, _reSendTimes == 1);
        }
        if (_reSendTimes >= _maxTimes) Done();
    }

    public void Done()
    {
        if (!IsRunning()) return;
        _state = E_ResendState.done;
        EventManager.TriggerEvent(EventName.EVENT_RESEND_DONE, pID, _reSendTimes > 0);
    }
}
