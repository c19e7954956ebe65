using System.Numerics;

namespace Yunfan.Engine;

public enum BarDirection { LeftToRight, RightToLeft, BottomToTop, TopToBottom }

/// <summary>A handle on a track. It shows how much of a list is in view and where, and can be dragged.</summary>
public sealed class Scrollbar : Component, IPointerDown, IDrag, IPointerUp
{
    /// <summary>The handle; its anchors are led along the track, which is its parent.</summary>
    public Box Handle;
    public BarDirection Direction = BarDirection.BottomToTop;
    /// <summary>The list that it moves.</summary>
    public ScrollRect Scroll;

    float value, part = .2f;

    /// <summary>Where the handle stands, from 0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value == this.value) return;
            this.value = value;
            Place();
            ValueChanged.Raise(this, value);
        }
    }

    /// <summary>The handle's part of the track.</summary>
    public float Part { get => part; set { part = Math.Clamp(value, .08f, 1); Place(); } }

    public Action<float> ValueChanged;

    bool Vertical => Direction is BarDirection.BottomToTop or BarDirection.TopToBottom;
    bool Reversed => Direction is BarDirection.RightToLeft or BarDirection.TopToBottom;

    protected override void OnActivated() => Place();

    /// <summary>Shows where a list stands.</summary>
    internal void Follow(float value, float part)
    {
        this.value = Math.Clamp(value, 0, 1);
        Part = part;
    }

    void Place()
    {
        if (Handle is null) return;
        float from = (Reversed ? 1 - value : value) * (1 - part);
        (Handle.AnchorMin, Handle.AnchorMax) = Vertical
            ? (new Vector2(0, from), new Vector2(1, from + part))
            : (new Vector2(from, 0), new Vector2(from + part, 1));
        (Handle.AnchoredPosition, Handle.SizeDelta) = (default, default);
    }

    public void OnPointerDown(PointerEvent e) => OnDrag(e);
    public void OnPointerUp(PointerEvent e) => OnDrag(e);

    public void OnDrag(PointerEvent e)
    {
        if (Handle?.Node.Parent?.Box is not { } track || part >= 1) return;
        var at = (track.Node.ToLocal(e.In(Node)) - track.Min) / track.Size;
        float along = ((Vertical ? at.Y : at.X) - part / 2) / (1 - part);
        Value = Reversed ? 1 - along : along;
        if (!Scroll) return;
        if (Vertical) Scroll.VerticalNormalizedPosition = value;
        else Scroll.HorizontalNormalizedPosition = value;
    }
}
