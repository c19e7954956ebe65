namespace Yunfan.Game;

/// <summary>
/// Makes a gesture of a list with one axis: it tells how far its content is pulled, and whether far or fast enough. Then the content goes home.
/// </summary>
public sealed class MainUISwipeCloseCtrl : Component
{
    const float FarEnough = .5f, AtLeast = .05f, FastEnough = 400, HomeTime = .2f;

    /// <summary>A pull beyond this part counts when it is let go.</summary>
    public float _endValue = .3f;

    public event Action<float> onValueChange;
    public event Action onBeginDrag, onEndDrag;
    /// <summary>Whether the pull counts, and how far it was.</summary>
    public event Action<bool, float> onSwipeEnd;

    ScrollRect scroll;
    bool _bDraging, _bNormalizedNegative, completed;
    float told;

    int Axis => scroll.Horizontal ? 0 : 1;

    /// <summary>From 0, where the content is at home, to 1.</summary>
    public float GetNormalizedPosition => _bNormalizedNegative ? 1 - scroll.NormalizedPosition.Along(Axis) : scroll.NormalizedPosition.Along(Axis);

    protected override void OnFirstFrame()
    {
        scroll = Get<ScrollRect>();
        _bNormalizedNegative = GetNormalizedPosition > .9f;
    }

    protected override void OnFrame()
    {
        float way = GetNormalizedPosition;
        if (way != told) onValueChange?.Invoke(told = way);
        if (scroll.IsDragged != _bDraging)
        {
            _bDraging = scroll.IsDragged;
            if (_bDraging) Begin();
            else End(way);
        }
        else if (_bDraging && !completed && way > FarEnough) Complete(way);
    }

    void Begin()
    {
        completed = false;
        onBeginDrag?.Invoke();
    }

    void End(float way)
    {
        bool fast = way > AtLeast && MathF.Abs(scroll.Velocity.Along(Axis)) > FastEnough;
        // What counted on the way has only followed the finger since.
        if (completed) scroll.Content.AnchoredPosition = default;
        else if (way > _endValue || fast) Complete(way);
        else scroll.Lead(default, HomeTime, () => onSwipeEnd?.Invoke(false, 0));
        scroll.Velocity = default;
        onEndDrag?.Invoke();
    }

    void Complete(float way)
    {
        completed = true;
        scroll.Content.AnchoredPosition = default;
        onSwipeEnd?.Invoke(true, way);
    }
}
