namespace Yunfan.Engine;

/// <summary>Chooses a number by a knob on a track, from left to right.</summary>
public sealed class Slider : Component, IPointerDown, IDrag, IPointerUp
{
    float value, min, max = 1;

    /// <summary>Stands on the track where the value is.</summary>
    public Box Knob;
    /// <summary>Covers the track up to the value.</summary>
    public Box Fill;
    public bool Interactable = true;
    public bool WholeNumbers;

    public Action<float> ValueChanged;

    public float Min { get => min; set { min = value; Value = this.value; Place(); } }
    public float Max { get => max; set { max = value; Value = this.value; Place(); } }

    public float Value
    {
        get => value;
        set
        {
            if (!Set(value)) return;
            ValueChanged.Raise(this, this.value);
        }
    }

    /// <summary>Changes the value without telling anybody.</summary>
    public bool Set(float to)
    {
        to = Math.Clamp(WholeNumbers ? MathF.Round(to) : to, min, MathF.Max(min, max));
        if (to == value) return false;
        value = to;
        Place();
        return true;
    }

    protected override void OnActivated() => Place();

    public void OnPointerDown(PointerEvent e) => OnDrag(e);
    public void OnPointerUp(PointerEvent e) => OnDrag(e);

    public void OnDrag(PointerEvent e)
    {
        if (!Interactable || (Knob?.Node.Parent?.Box ?? Box) is not { Width: > 0 } track) return;
        Value = min + (max - min) * Math.Clamp((track.Node.ToLocal(e.In(Node)).X - track.Min.X) / track.Width, 0, 1);
    }

    void Place()
    {
        float part = max > min ? (value - min) / (max - min) : 0;
        if (Knob is not null)
        {
            (Knob.AnchorMin, Knob.AnchorMax) = (Knob.AnchorMin with { X = part }, Knob.AnchorMax with { X = part });
            Knob.AnchoredPosition = Knob.AnchoredPosition with { X = 0 };
        }
        if (Fill is null) return;
        (Fill.AnchorMin, Fill.AnchorMax) = (new(0, Fill.AnchorMin.Y), Fill.AnchorMax with { X = part });
        (Fill.AnchoredPosition, Fill.SizeDelta) = (Fill.AnchoredPosition with { X = 0 }, Fill.SizeDelta with { X = 0 });
    }
}
