using System.Numerics;

namespace Yunfan.Engine;

static class MotionPath
{
    /// <summary>The place at a part of the way, the same time for each piece between two points.</summary>
    public static Vector3 At(Vector3[] p, float t, bool soft)
    {
        if (p.Length == 1) return p[0];
        float at = Math.Clamp(t, 0, 1) * (p.Length - 1);
        int i = Math.Min((int)at, p.Length - 2);
        t = at - i;
        if (!soft) return Vector3.Lerp(p[i], p[i + 1], t);
        Vector3 a = p[Math.Max(i - 1, 0)], b = p[i], c = p[i + 1], d = p[Math.Min(i + 2, p.Length - 1)];
        return .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }

    /// <summary>An offset that changes direction this many times and ends at zero.</summary>
    public static Vector3 Shake(float t, float strength, float times, bool fade)
    {
        if (t is <= 0 or >= 1) return default;
        float angle = t * MathF.Max(times, 1) * 2 * MathF.PI;
        return new Vector3(MathF.Sin(angle), MathF.Sin(angle * 1.3f + 1) * .8f, 0) * strength * (fade ? 1 - t : 1);
    }
}
