namespace Yunfan.Game;

/// <summary>
/// Runs a tree of timed sequences. Siblings run side by side; a child starts when its parent ends, or with a negative delay so long
/// before. Its owner sets <see cref="onTick"/>, adds the sequences, plays it and ticks it every frame.
/// </summary>
public class SeqParallelHelper : IPoolRecord
{
    public delegate void OnHandleDelegate(SeqHandleInfo info);

    /// <summary>Hears of every step of the sequences that are added from now on.</summary>
    public OnHandleDelegate onTick;

    readonly List<SeqProc> _rootSeqList = [];
    readonly Dictionary<int, SeqProc> _allSeqDic = [];
    readonly List<SeqProc> _currentRunningSeqList = [];
    readonly List<SeqProc> _willRunningSeqList = [];
    readonly List<SeqProc> tickList = [];
    bool _bRunning, _bVirgin = true;

    // A callback may stop or release the runner, which may then serve somebody else before the tick is over.
    // The tick ends as soon as this number has changed.
    int generation;

    public static SeqParallelHelper Get() => CommonPoolHelper.Instance.Get<SeqParallelHelper>();

    public void Release()
    {
        Clear();
        CommonPoolHelper.Instance.Release(this);
    }

    /// <summary>Adds a sequence below its parent, or with parent 0 as a root. Ids count from 1 and stay taken until <see cref="Clear"/>.</summary>
    public void AddSeq(object handleObj, int parentSeqID, int seqID, float delayTime, float durTime)
    {
        SeqProc parent = null;
        if (parentSeqID < 0) throw Error($"父序列ID【{parentSeqID}】应该 大于等于 0");
        if (parentSeqID > 0 && !_allSeqDic.TryGetValue(parentSeqID, out parent)) throw Error($"父序列ID【{parentSeqID}】未找到");
        if (seqID < 1) throw Error($"序列ID【{seqID}】应该大于 0");
        if (_allSeqDic.ContainsKey(seqID)) throw Error($"序列ID【{seqID}】已存在");
        if (durTime < 0) throw Error($"持续时间【{durTime}】应该大于等于 0");

        var seq = new SeqProc(handleObj, seqID, delayTime, durTime, onTick);
        if (parent != null) parent.AddChild(seq);
        else _rootSeqList.Add(seq);
        _allSeqDic.Add(seqID, seq);

        static ArgumentException Error(string message) => new("[序列并行辅助] " + message);
    }

    public void Play() => _bRunning = true;
    public void Pause() => _bRunning = false;

    public void PauseSeq(int seqID) => _allSeqDic.GetValueOrDefault(seqID)?.Pause();
    public void ResumeSeq(int seqID) => _allSeqDic.GetValueOrDefault(seqID)?.Resume();

    /// <summary>Ends the sequence now. What follows it starts with the next tick, unless it had not started itself.</summary>
    public void FastEndSeq(int seqID) => _allSeqDic.GetValueOrDefault(seqID)?.End();

    /// <summary>Ends the sequence now, and with it all that would follow.</summary>
    public void KillSeq(int seqID)
    {
        if (!_allSeqDic.TryGetValue(seqID, out var seq)) return;
        _currentRunningSeqList.Remove(seq);
        seq.End();
    }

    /// <summary>Starts a waiting sequence now, whatever its parent does.</summary>
    public void FastRunSeq(int seqID)
    {
        if (_allSeqDic.TryGetValue(seqID, out var seq)) Start(seq, 0);
    }

    public void GetCurrentRunningSeq(List<(int, E_SeqState)> list)
    {
        list?.Clear();
        list?.AddRange(_currentRunningSeqList.Select(seq => (seq.ID, seq.State)));
    }

    /// <summary>Rewinds: the next <see cref="Play"/> runs everything once more.</summary>
    public void Stop()
    {
        Halt();
        foreach (var seq in _allSeqDic.Values) seq.Rewind();
    }

    public void Clear()
    {
        Halt();
        _rootSeqList.Clear();
        _allSeqDic.Clear();
    }

    void Halt()
    {
        generation++;
        _bRunning = false;
        _bVirgin = true;
        _currentRunningSeqList.Clear();
        _willRunningSeqList.Clear();
    }

    public void Tick(float deltaTime)
    {
        if (!_bRunning) return;
        int started = generation;
        if (_bVirgin && _currentRunningSeqList.Count == 0)
        {
            _bVirgin = false;
            foreach (var root in _rootSeqList)
                if (root.Begin()) _currentRunningSeqList.Add(root);
        }
        _willRunningSeqList.Clear();
        tickList.Clear();
        tickList.AddRange(_currentRunningSeqList);
        for (int i = tickList.Count - 1; i >= 0; i--)
        {
            var seq = tickList[i];
            if (!_currentRunningSeqList.Contains(seq)) continue;    // killed by a callback of this tick
            seq.Advance(deltaTime);
            if (generation != started) return;
            if (!_currentRunningSeqList.Contains(seq)) continue;    // and by its own
            seq.TakeEarlyChildren(_willRunningSeqList);
            if (seq.State != E_SeqState.end) continue;
            foreach (var child in seq.Children)
                if (!child.IsEarly) _willRunningSeqList.Add(child);
            _currentRunningSeqList.Remove(seq);
            seq.End();
            if (generation != started) return;
        }
        for (int i = 0; i < _willRunningSeqList.Count; i++)
        {
            Start(_willRunningSeqList[i], deltaTime);
            if (generation != started) return;
        }
    }

    void Start(SeqProc seq, float deltaTime)
    {
        if (!seq.Begin()) return;
        _currentRunningSeqList.Add(seq);
        seq.Advance(deltaTime);
    }
}
