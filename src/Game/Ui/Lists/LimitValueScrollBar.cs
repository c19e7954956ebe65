namespace Yunfan.Game;

/// <summary>Beside a scroll bar: holds its value within a range.</summary>
public sealed class LimitValueScrollBar : Component
{
    public float _MinValue, _MaxValue = 1;

    public void SetValueRange(float min, float max) => (_MinValue, _MaxValue) = (min, max);

    protected override void OnLateFrame()
    {
        if (Get<Scrollbar>() is { } bar && (bar.Value < _MinValue || bar.Value > _MaxValue)) bar.Value = Math.Clamp(bar.Value, _MinValue, _MaxValue);
    }
}
