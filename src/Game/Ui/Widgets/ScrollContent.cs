using System.Numerics;

namespace Yunfan.Game;

/// <summary>Rolls a long text up by itself, until its end is in sight.</summary>
public sealed class ScrollContent : Component
{
    public float speed = 50;

    protected override void OnLateFrame()
    {
        var content = Get<ScrollRect>().Content;
        float left = content.Height - Box.Height - content.AnchoredPosition.Y;
        if (left > 0) content.AnchoredPosition += new Vector2(0, MathF.Min(left, speed * Clock.Delta));
    }
}
