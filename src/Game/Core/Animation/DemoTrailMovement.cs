using System.Numerics;

namespace Yunfan.Game;

/// <summary>For whoever tunes a trail: leads its node around a circle, once in two seconds.</summary>
public sealed class DemoTrailMovement : Component
{
    const float Radius = 3;

    Vector3 start;
    float time;

    protected override void OnFirstFrame() => start = Node.Position;

    protected override void OnFrame()
    {
        var (sin, cos) = float.SinCosPi(time);
        Node.Position = start + Radius * new Vector3(sin, cos, 0);
        time += Clock.Delta;
    }
}
