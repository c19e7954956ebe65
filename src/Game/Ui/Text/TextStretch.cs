using System.Numerics;

namespace Yunfan.Game;

/// <summary>A text that takes the room it needs, and can take a frame with it.</summary>
public sealed class TextStretch : Label
{
    public bool ui_bSelfWidthStretch = true, ui_bSelfHeightStretch;
    /// <summary>Ranges are the least and the greatest length.</summary>
    public Vector2 ui_selfWidthRange = new(0, 999999), ui_selfHeightRange = new(0, 999999);

    public Node ui_tsfOther;
    public bool ui_bOtherWidthStretch = true, ui_bOtherHeightStretch;
    public float ui_otherWidthOffset, ui_otherHeightOffset;
    public Vector2 ui_otherWidthRange = new(0, 999999), ui_otherHeightRange = new(0, 999999);

    string fitted;
    Vector2 fittedInto;

    /// <summary>Sets the text and takes the room for it at once. A text set otherwise gets its room in the same frame.</summary>
    public void SetText(string text)
    {
        Text = text;
        Fit();
    }

    protected override void OnLateFrame()
    {
        if (Text != fitted || Box.Size != fittedInto) Fit();
    }

    void Fit()
    {
        var size = Box.Size;
        if (ui_bSelfWidthStretch) Box.Width = size.X = Within(PreferredWidth, ui_selfWidthRange);
        if (ui_bSelfHeightStretch) Box.Height = size.Y = Within(PreferredHeight, ui_selfHeightRange);
        bool isResized = Box.Size != fittedInto;
        (fitted, fittedInto) = (Text, Box.Size);
        if (isResized) Flow.MakeRoomFor(Node);
        if (!ui_tsfOther) return;
        var other = ui_tsfOther.Box;
        if (ui_bSelfWidthStretch && ui_bOtherWidthStretch) other.Width = Within(PreferredWidth + ui_otherWidthOffset, ui_otherWidthRange);
        if (ui_bSelfHeightStretch && ui_bOtherHeightStretch) other.Height = Within(PreferredHeight + ui_otherHeightOffset, ui_otherHeightRange);
    }

    static float Within(float value, Vector2 range) => MathF.Max(range.X, MathF.Min(value, range.Y));
}
