namespace Yunfan.Game;

/// <summary>Scales what stands on a node whose height stretches. Give the node no width, and hang its children on its pivot.</summary>
public sealed class ScaleWithHeight : Component
{
    /// <summary>The height at which the scale is 1.</summary>
    public float Height = 100;
    /// <summary>1 follows the height fully; less grows slower, for what must not become too wide.</summary>
    public float Power = .85f;

    protected override void OnActivated() => OnSizeChanged();

    protected override void OnSizeChanged()
    {
        float scale = MathF.Pow(MathF.Max(Box.Height, 0) / Height, Power);
        Node.LocalScale = new(scale, scale, 1);
    }
}
