namespace Yunfan.Game;

/// <summary>Shows the player a tip when a reply that a feature expects doesn't come in time.</summary>
public class NetHelper : Singleton_Object<NetHelper>
{
    readonly Dictionary<int, (string Text, Action Callback)> _cmdTipsDic = [];
    /// <summary>Latest first. A deadline outlives its tip: it then passes without effect.</summary>
    readonly List<(float Time, int Cmd)> _timeList = [];
    float _localTime;
    bool _running = true;

    public void OnInit()
    {
        _localTime = 0;
        _running = true;
    }

    public void OnDeInit()
    {
        Clear();
        _running = false;
    }

    public void Clear()
    {
        _timeList.Clear();
        _cmdTipsDic.Clear();
    }

    public void AddWaitTip(int cmd, float seconds, string text, Action callback)
    {
        if (!(seconds > 0) || string.IsNullOrEmpty(text) && callback == null) return;
        float deadline = _localTime + seconds;
        int place = _timeList.FindIndex(entry => entry.Time <= deadline);
        _timeList.Insert(place < 0 ? _timeList.Count : place, (deadline, cmd));
        _cmdTipsDic[cmd] = (text, callback);
    }

    public void OnRecvMsg(int cmd) => _cmdTipsDic.Remove(cmd);

    public void OnUpdate(float deltaTime)
    {
        if (!_running) return;
        _localTime += deltaTime;
        while (_timeList.Count > 0 && _timeList[^1] is var (time, cmd) && time <= _localTime)
        {
            _timeList.RemoveAt(_timeList.Count - 1);
            if (!_cmdTipsDic.Remove(cmd, out var tip)) continue;      // gone before the callback, which may arm it again
            if (!string.IsNullOrEmpty(tip.Text)) TipsUIManager.Instance.Show(tip.Text);
            tip.Callback?.Invoke();
        }
    }
}
