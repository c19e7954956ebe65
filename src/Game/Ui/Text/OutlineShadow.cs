using System.Numerics;

namespace Yunfan.Game;

/// <summary>Gives the label on its node an outline and a shadow.</summary>
public sealed class OutlineShadow : Component
{
    const float kMaxEffectDistance = 600;

    Color outline = Color.Black.Alpha(.5f), shadow = Color.Black.Alpha(.5f);
    Vector2 outlineDistance = new(1, -1), shadowDistance = new(0, -2);

    public Color outlineEffectColor { get => outline; set { outline = value; Apply(); } }
    public Color shadowEffectColor { get => shadow; set { shadow = value; Apply(); } }
    public Vector2 outlineEffectDistance { get => outlineDistance; set { outlineDistance = DistanceLimit(value); Apply(); } }
    public Vector2 shadowEffectDistance { get => shadowDistance; set { shadowDistance = DistanceLimit(value); Apply(); } }

    static Vector2 DistanceLimit(Vector2 way) => Vector2.Clamp(way, new(-kMaxEffectDistance), new(kMaxEffectDistance));

    protected override void OnCreated() => Apply();

    void Apply()
    {
        if (Get<Label>() is not { } label) return;
        // The outline goes around the letters, so both sides of it count.
        (label.OutlineColor, label.OutlineWidth) = (outline, 2 * MathF.Max(MathF.Abs(outlineDistance.X), MathF.Abs(outlineDistance.Y)));
        (label.ShadowColor, label.ShadowOffset) = (shadowDistance == default ? Color.Clear : shadow, shadowDistance);
    }
}
