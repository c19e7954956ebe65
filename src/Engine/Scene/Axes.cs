using System.Numerics;

namespace Yunfan.Engine;

/// <summary>
/// A vector's parts by their axis: 0 across, 1 up. <see cref="Vector2"/>'s own indexer does the same, but whatever method uses it cannot be
/// compiled before the game runs, and the first list of a session would wait for a dozen of them.
/// </summary>
public static class Axes
{
    public static float Along(this Vector2 vector, int axis) => axis == 0 ? vector.X : vector.Y;

    public static Vector2 With(this Vector2 vector, int axis, float value) => axis == 0 ? vector with { X = value } : vector with { Y = value };
}
