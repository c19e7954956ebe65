using System.Numerics;

namespace Yunfan.Game;

/// <summary>Two fingers make the node larger and smaller.</summary>
public sealed class FingerTouch : Component
{
    const float UnitsPerScale = 100, Smallest = .3f;

    Touch oldTouch1, oldTouch2;

    protected override void OnFrame()
    {
        if (Pointer.TouchCount < 2) return;
        Touch first = Pointer.TouchAt(0), second = Pointer.TouchAt(1);
        if (second.Phase != TouchPhase.Began)
        {
            float grown = Vector2.Distance(first.Position, second.Position) - Vector2.Distance(oldTouch1.Position, oldTouch2.Position);
            var scale = Node.LocalScale + new Vector3(grown / UnitsPerScale);
            if (scale.X > Smallest && scale.Y > Smallest && scale.Z > Smallest) Node.LocalScale = scale;
        }
        (oldTouch1, oldTouch2) = (first, second);
    }
}
