namespace Yunfan.Game;

/// <summary>Turns a cloud slowly and for ever.</summary>
public sealed class RotateCloud : Component
{
    const float DegreesPerSecond = 5;

    protected override void OnFrame() => Node.LocalRotation += DegreesPerSecond * Clock.Delta;
}
