using System.Numerics;

namespace Yunfan.Game;

/// <summary>Lets a figure stroll to a place, in a time of its own. It takes no other errand on the way.</summary>
public sealed class RefugeeWalkHelper(LCCarnivalNPCItem item, RandomHelper random)
{
    const float ShortestTime = 3, LongestTime = 6;

    Tween _seq;

    public bool IsRun() => _seq is { Running: true };

    public void Run(Vector2 destination)
    {
        if (!IsRun()) _seq = item.Node.MoveToWorld(new(destination, 0), random.RangeFloat(ShortestTime, LongestTime), Ease.Linear).SetUnscaled();
    }
}
