using System.Numerics;

namespace Yunfan.Game;

/// <summary>A bar whose width follows a value from 0 to 1. Anything above 0 shows at least <see cref="minWidth"/>.</summary>
public sealed class ProgressBar : Component
{
    public float minWidth, maxWidth = 200;
    public Node bar;

    Tween _seq;

    /// <summary>After a fill that took time. It may start the next one: a level-up bar runs through several laps.</summary>
    public Action endCallback;

    public bool pRunning { get; private set; }
    /// <summary>The last value set, not the one that a running fill shows.</summary>
    public float pValue { get; private set; }
    public Vector2 BarSizeDelta => CalSize(pValue);

    public void SetMinWidth(float value) => minWidth = value;
    public void SetMaxWidth(float value) => maxWidth = value;
    public float GetProgressBarWidth() => bar ? bar.Box.Width : 0;

    public void CheckMinMaxVal()
    {
        if (minWidth > maxWidth) (minWidth, maxWidth) = (maxWidth, minWidth);
    }

    public Vector2 CalSize(float progress)
    {
        CheckMinMaxVal();
        if (!bar) return default;
        return new(progress == 0 ? 0 : MathF.Max(minWidth + (maxWidth - minWidth) * progress, 0), MathF.Max(bar.Box.SizeDelta.Y, 0));
    }

    /// <summary>Shows the value at once, or goes there in time and calls back after a further delay.</summary>
    public void SetPercentage(float value, float totalTime = 0, float endDelay = 0)
    {
        Clear();
        pValue = Math.Clamp(value, 0, 1);
        if (!bar) return;
        if (totalTime == 0)
        {
            bar.Box.SizeDelta = CalSize(pValue);
            return;
        }
        pRunning = true;
        _seq = Tween.Sequence().Append(bar.Box.SizeTo(CalSize(pValue), totalTime)).Wait(endDelay).OnComplete(() =>
        {
            // Free first: the callback may start the next lap.
            (pRunning, _seq) = (false, null);
            endCallback?.Invoke();
        });
    }

    /// <summary>Colours the bar; an empty text hides it.</summary>
    public void SetBarColor(string color)
    {
        if (!bar) return;
        bar.Active = !string.IsNullOrEmpty(color);
        if (bar.Get<Image>() is { } image && Color.TryParse(color, out var parsed)) image.Color = parsed;
    }

    /// <summary>Stops a running fill where it stands; nobody is called back.</summary>
    public void Clear()
    {
        _seq?.Kill();
        (pRunning, _seq) = (false, null);
    }

    protected override void OnDisposed() => Clear();
}
