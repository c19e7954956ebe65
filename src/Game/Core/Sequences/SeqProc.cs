namespace Yunfan.Game;

/// <summary>One sequence of a <see cref="SeqParallelHelper"/>.</summary>
sealed class SeqProc(object handleObj, int id, float delay, float duration, SeqParallelHelper.OnHandleDelegate onTick)
{
    readonly List<SeqProc> early = [];
    float time, step;

    public readonly List<SeqProc> Children = [];
    public int ID => id;
    public E_SeqState State { get; private set; } = E_SeqState.waiting;

    /// <summary>It starts before its parent ends, and waits no more once it has started.</summary>
    public bool IsEarly => delay < 0;

    float Lead => -delay;
    float EndTime => Math.Max(delay, 0) + duration;

    public void AddChild(SeqProc child)
    {
        Children.Add(child);
        AwaitEarly(child);
    }

    // The child with the longest lead stands first.
    void AwaitEarly(SeqProc child)
    {
        if (child.IsEarly) early.Insert(early.FindIndex(c => c.Lead < child.Lead) is >= 0 and var i ? i : early.Count, child);
    }

    /// <summary>Leaves the waiting state; false when it has done so before.</summary>
    public bool Begin()
    {
        if (State != E_SeqState.waiting) return false;
        State = StateNow();
        return true;
    }

    E_SeqState StateNow() => time < delay ? E_SeqState.delay : time < EndTime ? E_SeqState.running : E_SeqState.end;

    public void Pause()
    {
        if (State is E_SeqState.delay or E_SeqState.running) State = E_SeqState.pause;
    }

    public void Resume()
    {
        if (State == E_SeqState.pause) State = StateNow();
    }

    public void Advance(float deltaTime)
    {
        if (State is E_SeqState.pause or E_SeqState.end) return;
        time += deltaTime;
        step = deltaTime;
        State = StateNow();
        Report();
    }

    public void End()
    {
        State = E_SeqState.end;
        step = EndTime - time;
        time = EndTime;
        Report();
    }

    public void Rewind()
    {
        State = E_SeqState.waiting;
        (time, step) = (0, 0);
        early.Clear();
        Children.ForEach(AwaitEarly);
    }

    /// <summary>Hands over the early children whose time has come.</summary>
    public void TakeEarlyChildren(List<SeqProc> due)
    {
        while (early.Count > 0 && early[0].Lead > EndTime - time)
        {
            due.Add(early[0]);
            early.RemoveAt(0);
        }
    }

    void Report()
    {
        float running = time <= 0 ? 0 : time - Math.Max(delay, 0);
        float progress = duration > 0 ? Math.Clamp(running / duration, 0, 1) : State == E_SeqState.delay ? 0 : 1;
        try { onTick?.Invoke(new(handleObj, id, State, running, step, progress)); }
        catch (Exception e) { Log.Error(e, $"sequence {id}"); }
    }
}
