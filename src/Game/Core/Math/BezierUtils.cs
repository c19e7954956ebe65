using System.Numerics;

namespace Yunfan.Game;

/// <summary>Curves with one control point, along which items and coins fly.</summary>
public static class BezierUtils
{
    public static Vector3 CalculateCubicBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2) =>
        (1 - t) * (1 - t) * p0 + 2 * (1 - t) * t * p1 + t * t * p2;

    /// <summary>Evenly timed points of the curve, without its beginning but with its end.</summary>
    public static Vector3[] GetBeizerList(int segmentNum, Vector3 startPoint, Vector3 controlPoint, Vector3 endPoint)
    {
        var points = new Vector3[segmentNum];
        for (int i = 1; i <= segmentNum; i++) points[i - 1] = CalculateCubicBezierPoint(i / (float)segmentNum, startPoint, controlPoint, endPoint);
        return points;
    }

    /// <summary>
    /// A control point beside the way, for a pleasant arc: so far along it, and so far to its side. A negative distance bends the other way.
    /// The side lies in the plane of the screen, or of the ground.
    /// </summary>
    public static Vector3 CalculateCtrlPos(Vector3 beginPos, Vector3 endPos, float lineRatio, float ctrlDis, bool xyAxis)
    {
        var way = endPos - beginPos;
        var side = xyAxis
            ? way.X == 0 || way.Y == 0 ? new(way.Y, way.X, way.Z) : new Vector3(1, -way.X / way.Y, way.Z)
            : way.X == 0 || way.Z == 0 ? new(way.Z, way.Y, way.X) : new Vector3(1, way.Y, -way.X / way.Z);
        var middle = beginPos + way * lineRatio;
        return side == default ? middle : middle + Vector3.Normalize(side) * ctrlDis;
    }
}
