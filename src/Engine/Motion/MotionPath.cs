using System.Numerics;

namespace Yunfan.Engine;

static class MotionPath
{
    /// <summary>The place at a part of the way, the same time for each piece between two points.</summary>
    public static Vector3 At(Vector3[] p, float t)
    {
        if (p.Length == 1) return p[0];
        float at = Math.Clamp(t, 0, 1) * (p.Length - 1);
        int i = Math.Min((int)at, p.Length - 2);
        return Vector3.Lerp(p[i], p[i + 1], at - i);
    }

    /// <summary>An offset that changes direction this many times and ends at zero.</summary>
    public static Vector3 Shake(float t, float strength, float times)
    {
        if (t is <= 0 or >= 1) return default;
        float angle = t * MathF.Max(times, 1) * 2 * MathF.PI;
        return new Vector3(MathF.Sin(angle), MathF.Sin(angle * 1.3f + 1) * .8f, 0) * strength;
    }
}
