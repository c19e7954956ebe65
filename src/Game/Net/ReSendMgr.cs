using static Yunfan.Game.ReSendDefines;

namespace Yunfan.Game;

/// <summary>Repeats requests that must not get lost, until they are answered or have been sent often enough.</summary>
public class ReSendMgr : Manager<ReSendMgr>, IUpdate
{
    readonly List<ReSendProc> _runningList = [];

    /// <summary>Calls the action at once, then after the first wait, then at each interval, at most the given number of times again.</summary>
    public void CreateReSend(E_ID id, Action action, float firstWait, float interval, int maxTimes)
    {
        if (action == null || id <= E_ID.none || !(firstWait > 0) || !(interval > 0) || maxTimes < 0) return;
        var process = ReSendDone(id, reuse: true);
        if (process == null) _runningList.Add(process = ReSendProc.Get());
        process.SetData(id, action, firstWait, interval, maxTimes);
    }

    /// <summary>Ends a process: its owner has the answer. With the reuse flag its cleared record stays in the list and is returned.</summary>
    public ReSendProc ReSendDone(E_ID id, bool reuse = false)
    {
        var process = Find(id);
        if (process == null) return null;
        process.Done();
        if (reuse)
        {
            process.Clear();
            return process;
        }
        return null;
    }

    public bool IsRunning(E_ID id) => Find(id)?.IsRunning() ?? false;

    public void OnUpdate(float deltaTime)
    {
        float now = TimeHelper.Instance.GetTime();
        for (int i = _runningList.Count - 1; i >= 0; i--)
        {
            var process = _runningList[i];
            process.OnTick(now);
            if (process.IsRunning()) continue;
            _runningList.RemoveAt(i);
            process.Release();
        }
    }

    ReSendProc Find(E_ID id) => _runningList.Find(process => process.pID == id);
}
