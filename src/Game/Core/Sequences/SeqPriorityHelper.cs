namespace Yunfan.Game;

/// <summary>
/// Keeps timed entries of which one at a time is active: of those that have begun, the one with the highest priority, and among equals
/// the latest. An entry is told when it becomes active and when it stops being so.
/// </summary>
public class SeqPriorityHelper
{
    sealed class Entry(int priority, float addTime, float beginTime, float endTime, Action<bool> callback)
    {
        public readonly (int Priority, float AddTime) Rank = (priority, addTime);
        public readonly float BeginTime = beginTime, EndTime = endTime;

        public void Tell(bool active)
        {
            if (callback != null) Guard.Run(this, callback, active);
        }
    }

    readonly List<Entry> _seqList = [];
    readonly List<Entry> _willAddSeqQueue = [];
    Entry _curSeq;
    float _localTime = -1;

    /// <summary>A negative duration has no end. A duration of 0 calls back at once, with true and with false.</summary>
    public void AddSeq(int priority, float delayTime, float durTime, Action<bool> callback)
    {
        if (durTime == 0)
        {
            callback?.Invoke(true);
            callback?.Invoke(false);
            return;
        }
        _localTime = Math.Max(_localTime, 0);
        float begin = _localTime + Math.Max(delayTime, 0);
        _willAddSeqQueue.Add(new(priority, _localTime, begin, durTime > 0 ? begin + durTime : float.PositiveInfinity, callback));
    }

    public void OnTick(float deltaTime, float totalTime = 0)
    {
        if (_localTime < 0) return;
        _seqList.AddRange(_willAddSeqQueue);
        _willAddSeqQueue.Clear();
        for (int i = _seqList.Count - 1; i >= 0; i--)
            if (_localTime >= _seqList[i].EndTime) _seqList.RemoveAt(i);

        var former = _curSeq;
        var choice = _seqList.Contains(former) ? former : null;
        for (int i = _seqList.Count - 1; i >= 0; i--)
        {
            var e = _seqList[i];
            if (_localTime >= e.BeginTime && (choice == null || e.Rank.CompareTo(choice.Rank) > 0)) choice = e;
        }
        if (choice != former)
        {
            _curSeq = choice;
            choice?.Tell(true);
            former?.Tell(false);
        }
        // One of them may have cleared the scheduler.
        if (_localTime >= 0) _localTime += deltaTime;
    }

    /// <summary>Forgets everything. The active entry is not told.</summary>
    public void Clear()
    {
        _localTime = -1;
        _curSeq = null;
        _seqList.Clear();
        _willAddSeqQueue.Clear();
    }
}
