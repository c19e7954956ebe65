using System.Numerics;

namespace Yunfan.Game;

/// <summary>The line through two points, and the segment between them.</summary>
public class LinearFunctionHelper
{
    Vector2 from, way;

    public float pXMin { get; private set; }
    public float pXMax { get; private set; }
    public float pYMin { get; private set; }
    public float pYMax { get; private set; }

    public void SetData(Vector2 point1, Vector2 point2)
    {
        (from, way) = (point1, point2 - point1);
        (pXMin, pXMax) = (Math.Min(point1.X, point2.X), Math.Max(point1.X, point2.X));
        (pYMin, pYMax) = (Math.Min(point1.Y, point2.Y), Math.Max(point1.Y, point2.Y));
    }

    /// <summary>On a vertical line every height belongs to the one x: its lower end is given, and likewise for a level line.</summary>
    public float EvaluateYByX(float x) => way.X == 0 ? pYMin : from.Y + (x - from.X) * way.Y / way.X;
    public float EvaluateXByY(float y) => way.Y == 0 ? pXMin : from.X + (y - from.Y) * way.X / way.Y;

    /// <summary>The distance to the whole line, or to the segment only.</summary>
    public float GetDisByPoint(Vector2 point, bool segment)
    {
        float length = way.LengthSquared();
        if (length == 0) return Vector2.Distance(point, from);
        float share = Vector2.Dot(point - from, way) / length;
        return Vector2.Distance(point, from + way * (segment ? Math.Clamp(share, 0, 1) : share));
    }

    /// <summary>Where two lines in space meet. For lines that pass each other it is the point of the first that is nearest to the second.</summary>
    public static bool CalculateLineCrossPoint(out Vector3 crossPoint, Vector3 point1, Vector3 dir1, Vector3 point2, Vector3 dir2)
    {
        const float FarApart = 100_000;
        crossPoint = default;
        var between = point2 - point1;
        var normal = Vector3.Cross(dir1, dir2);
        if (Vector3.Dot(dir1, dir2) == 1 || normal.LengthSquared() == 0 || Math.Abs(Vector3.Dot(between, normal)) >= FarApart) return false;
        crossPoint = point1 + dir1 * (Vector3.Dot(Vector3.Cross(between, dir2), normal) / normal.LengthSquared());
        return true;
    }
}
