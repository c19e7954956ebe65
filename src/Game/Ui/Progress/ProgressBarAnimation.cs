namespace Yunfan.Game;

/// <summary>A bar that is as wide as its frame when full.</summary>
public sealed class ProgressBarAnimation : Component
{
    public Node frame, bar;

    float _initWidth = -1;
    Tween _seq;

    public Action endCallback;

    protected override void OnCreated() => Init();

    /// <summary>Reads the full width, once.</summary>
    public void Init()
    {
        if (_initWidth <= 0 && frame) _initWidth = frame.Box.Width;
    }

    public System.Numerics.Vector2 CalSize(float progress) => new(_initWidth * progress, bar ? bar.Box.SizeDelta.Y : 0);
    public float GetPercentage() => bar && _initWidth > 0 ? Math.Clamp(bar.Box.Width / _initWidth, 0, 1) : 0;

    public void SetPercentage(float value, float totalTime = 0, float endDelay = 0)
    {
        if (!bar) return;
        Init();
        _seq?.Kill();
        _seq = null;
        var size = CalSize(Math.Clamp(value, 0, 1));
        if (totalTime == 0) bar.Box.SizeDelta = size;
        else _seq = Tween.Sequence().Append(bar.Box.SizeTo(size, totalTime)).Wait(endDelay).OnComplete(() =>
        {
            _seq = null;
            endCallback?.Invoke();
        });
    }

    protected override void OnDisposed() => _seq?.Kill();
}
