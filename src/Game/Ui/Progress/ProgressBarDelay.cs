namespace Yunfan.Game;

/// <summary>A bar of health: a hit takes from it at once, and a trail follows after a moment.</summary>
public sealed class ProgressBarDelay : Component
{
    public float _minWidth, _maxWidth = 200;
    /// <summary>The value, the next layer of a bar with several, and the trail.</summary>
    public ProgressBar _defaultBar, _nextBar, _delayBar;

    Tween _seqDelaying;
    bool prepared;

    IEnumerable<ProgressBar> Bars => new[] { _defaultBar, _nextBar, _delayBar }.Where(b => b);

    protected override void OnCreated() => Prepare();

    void Prepare()
    {
        if (prepared) return;
        prepared = true;
        foreach (var bar in Bars) (bar.minWidth, bar.maxWidth) = (_minWidth, _maxWidth);
        if (!_nextBar) return;
        _nextBar.SetPercentage(1);
        _nextBar.SetBarColor("");
    }

    public float GetPercentage() => _defaultBar ? _defaultBar.pValue : 0;
    public bool IsDelayBarRunning() => _delayBar && _delayBar.pRunning;

    /// <summary>The trail waits or runs, and will call back.</summary>
    public bool IsMoving => _seqDelaying != null || IsDelayBarRunning();

    /// <summary>Called when the trail has arrived.</summary>
    public void SetEndCallback(Action callback)
    {
        if (_delayBar) _delayBar.endCallback = callback;
    }

    public void SetBarColor(string nextColor, string defaultColor)
    {
        Prepare();
        if (_nextBar) _nextBar.SetBarColor(nextColor);
        if (_defaultBar) _defaultBar.SetBarColor(defaultColor);
    }

    public void SetPercentage(float value, float totalTime, float delayTime)
    {
        Prepare();
        if (value > GetPercentage())
        {
            StopWaiting();
            if (_defaultBar) _defaultBar.SetPercentage(value, totalTime);
            if (!_delayBar) return;
            _delayBar.SetPercentage(0);
            _delayBar.SetPercentage(value, totalTime);
            return;
        }
        if (!IsDelayBarRunning() && delayTime > 0 && _seqDelaying == null)
            _seqDelaying = Tween.Call(delayTime, () =>
            {
                _seqDelaying = null;
                SetPercentage(GetPercentage(), totalTime, 0);
            }, unscaled: true).SetOwner(this);
        if (delayTime == 0) StopWaiting();
        if (_defaultBar) _defaultBar.SetPercentage(value);
        if (_seqDelaying == null && _delayBar) _delayBar.SetPercentage(value, totalTime);
    }

    void StopWaiting()
    {
        _seqDelaying?.Kill();
        _seqDelaying = null;
    }

    public void Clear()
    {
        StopWaiting();
        foreach (var bar in Bars) bar.Clear();
    }

    protected override void OnDisposed() => StopWaiting();
}
