namespace Yunfan.Game;

/// <summary>Turns its node, clockwise when positive.</summary>
public sealed class Spin : Component
{
    public float DegreesPerSecond = 240;

    protected override void OnFrame() => Node.LocalRotation = (Node.LocalRotation - DegreesPerSecond * Clock.RealDelta) % 360;
}
