using System.Numerics;

namespace Yunfan.Game;

public static class PlaneHelper
{
    /// <summary>The line in which two planes meet: one of its points, on a coordinate plane where possible, and its direction.</summary>
    public static bool CalculatePlanePlaneCrossLine(Plane plane1, Plane plane2, out Vector3 linePoint, out Vector3 lineDir)
    {
        linePoint = default;
        var (a, b) = (plane1.Normal, plane2.Normal);
        lineDir = Vector3.Cross(a, b);
        float d1 = plane1.D, d2 = plane2.D;
        // The line crosses the plane x = 0 unless it runs along it, and so on; the first coordinate that can be 0 is.
        if (lineDir.X != 0) linePoint = new(0, (a.Z * d2 - b.Z * d1) / lineDir.X, (b.Y * d1 - a.Y * d2) / lineDir.X);
        else if (lineDir.Y != 0) linePoint = new((b.Z * d1 - a.Z * d2) / lineDir.Y, 0, (a.X * d2 - b.X * d1) / lineDir.Y);
        else if (lineDir.Z != 0) linePoint = new((a.Y * d2 - b.Y * d1) / lineDir.Z, (b.X * d1 - a.X * d2) / lineDir.Z, 0);
        else return false;
        return true;
    }
}
