namespace Yunfan.Engine;

public record struct CurveKey(
    float Time, float Value, float InTangent = 0, float OutTangent = 0, float InWeight = 1 / 3f, float OutWeight = 1 / 3f, int WeightedMode = 0);

/// <summary>A value over time: cubic between its keys, the end values beyond them.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    public CurveKey[] Keys { get; set; } = keys;

    public float At(float time)
    {
        if (Keys.Length == 0) return 0;
        if (time <= Keys[0].Time) return Keys[0].Value;
        if (time >= Keys[^1].Time) return Keys[^1].Value;
        int i = 1;
        while (Keys[i].Time <= time) i++;
        CurveKey a = Keys[i - 1], b = Keys[i];
        float span = b.Time - a.Time;
        if (float.IsInfinity(a.OutTangent) || float.IsInfinity(b.InTangent)) return a.Value;
        float outWeight = (a.WeightedMode & 2) != 0 ? a.OutWeight : 1 / 3f, inWeight = (b.WeightedMode & 1) != 0 ? b.InWeight : 1 / 3f;
        float x = (time - a.Time) / span, t = x;
        // With plain weights time runs evenly along the piece; otherwise look for the place that has this time.
        if (outWeight != 1 / 3f || inWeight != 1 / 3f)
        {
            float low = 0, high = 1;
            for (int step = 0; step < 24; step++)
            {
                t = (low + high) / 2;
                if (Bezier(0, outWeight, 1 - inWeight, 1, t) < x) low = t;
                else high = t;
            }
        }
        return Bezier(a.Value, a.Value + a.OutTangent * span * outWeight, b.Value - b.InTangent * span * inWeight, b.Value, t);
    }

    static float Bezier(float a, float b, float c, float d, float t)
    {
        float s = 1 - t;
        return s * s * s * a + 3 * s * s * t * b + 3 * s * t * t * c + t * t * t * d;
    }
}
