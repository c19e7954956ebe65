namespace Yunfan.Game;

/// <summary>
/// An action that is written as a list of steps: <see cref="Steps"/> does something, then yields the condition that it waits for. Its
/// <c>finally</c> blocks run also when the action is cut off.
/// </summary>
public abstract class MTActionStepsVo(fight_record head) : MTActionBasicVo(head)
{
    IEnumerator<Func<bool>> _steps;
    Func<bool> _waitsFor;
    float _readingTime;

    protected abstract IEnumerable<Func<bool>> Steps();

    public override void Play()
    {
        base.Play();
        _steps = Steps().GetEnumerator();
        IsEnd();
    }

    public override bool IsEnd()
    {
        while (_waitsFor == null || _waitsFor())
        {
            if (_steps?.MoveNext() != true) return true;
            _waitsFor = _steps.Current;
        }
        return false;
    }

    public override float GetMaxActionRunningTime() => base.GetMaxActionRunningTime() + _readingTime;

    public override void Release()
    {
        _steps?.Dispose();
        base.Release();
    }

    /// <summary>Waits on the battle's clock, which speed-up drives faster.</summary>
    protected static Func<bool> Seconds(float seconds)
    {
        double end = TimeHelper.GetTimeWithTimeScale() + seconds;
        return () => TimeHelper.GetTimeWithTimeScale() >= end;
    }

    /// <summary>Waits until a page has closed. The time that the player spends on it does not count against the action.</summary>
    protected Func<bool> Closed(string page) => () =>
    {
        _readingTime += Clock.Delta;
        return !UIManager.Instance.isOpenPage(page);
    };
}
