using System.Numerics;

namespace Yunfan.Game;

/// <summary>Lets a node float on a small circle around its place, from a point of its own.</summary>
public sealed class BubbleFloatAnim : Component
{
    /// <summary>How far it floats to the side and up.</summary>
    public Vector3 offset = new(10, 10, 0);
    /// <summary>Seconds for a turn.</summary>
    public float frequency = 12;
    public bool playAwake = true;

    Vector3 originPosition;
    float tick;
    bool animate;

    protected override void OnCreated()
    {
        if (MathF.Abs(frequency) < 1e-5f) frequency = 1;
        (originPosition, tick, animate) = (Node.LocalPosition, SharedRandom.Range(0, MathF.Tau), playAwake);
    }

    protected override void OnActivated() => OnPlayer();
    protected override void OnDeactivated() => Stop();

    public void OnPlayer() => (Node.LocalPosition, animate) = (originPosition, true);
    public void Stop() => (Node.LocalPosition, animate) = (originPosition, false);

    protected override void OnFrame()
    {
        if (!animate) return;
        tick += Clock.Delta * MathF.Tau / frequency;
        Node.LocalPosition = originPosition + new Vector3(MathF.Cos(tick) * offset.X, MathF.Sin(tick) * offset.Y, 0);
    }
}
