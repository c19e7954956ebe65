using System.Numerics;

namespace Yunfan.Engine;

public enum TextAlign { UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight, LowerLeft, LowerCenter, LowerRight }

/// <summary>
/// Text in the node's rectangle. It knows the marks <c>&lt;color=#RRGGBB&gt;</c>, <c>&lt;size=n&gt;</c>, <c>&lt;b&gt;</c>,
/// <c>&lt;i&gt;</c> and <c>&lt;quad ...&gt;</c> (an inline blank for pictures). Glyphs are drawn when they are first needed.
/// </summary>
public class Label : Graphic
{
    public string Text = "";
    public float FontSize = 22;
    public bool Bold = true;
    public TextAlign Align = TextAlign.MiddleCenter;
    public bool RichText = true;
    /// <summary>Breaks lines at the rectangle's edge; otherwise text runs on.</summary>
    public bool Wrap;
    /// <summary>Leaves out lines that don't fit.</summary>
    public bool CutVertical;
    /// <summary>Makes the text smaller until it fits, down to this size; 0 leaves it.</summary>
    public float ShrinkTo;
    public float LineSpacing = 1.25f;

    public Color OutlineColor = Color.Clear;
    public float OutlineWidth;
    public Color ShadowColor = Color.Clear;
    public Vector2 ShadowOffset = new(0, -2);
    /// <summary>The colour at the foot of the letters; clear leaves the whole letter in one colour.</summary>
    public Color BottomColor = Color.Clear;

    /// <summary>The room that the text would take without wrapping, and its height when wrapped into the rectangle.</summary>
    public float PreferredWidth => TextLayout.Of(this, float.MaxValue).Width;
    public float PreferredHeight => TextLayout.Of(this, Wrap && Box is not null ? Box.Width : float.MaxValue).Height;

    public override void Draw(Brush brush) => TextLayout.Draw(this, brush);
}
