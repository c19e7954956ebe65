namespace Yunfan.Game;

/// <summary>Arithmetic with the rounding and signs that the features expect. Angles are in degrees.</summary>
public static class MathKvo
{
    /// <summary>Away from zero.</summary>
    public static int CeilBig(float value) => (int)(value > 0 ? MathF.Ceiling(value) : MathF.Floor(value));

    /// <summary>1 above zero, otherwise -1.</summary>
    public static int GetSymbol(float value) => value > 0 ? 1 : -1;
    public static int GetSymbol(int value) => value > 0 ? 1 : -1;
    public static int GetSymbol(long value) => value > 0 ? 1 : -1;
    public static string GetSymbolString(long value) => value < 0 ? "-" : "+";

    public static float Sin(float angle) => MathF.Sin(float.DegreesToRadians(angle));
    public static float Cos(float angle) => MathF.Cos(float.DegreesToRadians(angle));
    public static float Tan(float angle) => MathF.Tan(float.DegreesToRadians(angle));

    /// <summary>Turns toward the target the shorter way, by at most the given angle.</summary>
    public static float MoveTowardsAngle(float current, float target, float maxDelta)
    {
        float way = (target - current) % 360;
        if (way > 180) way -= 360;
        else if (way < -180) way += 360;
        return Math.Abs(way) <= maxDelta ? target : current + Math.Sign(way) * maxDelta;
    }

    /// <summary>From 1 to n, both included.</summary>
    public static int rand(int n) => n < 1 ? 1 : SharedRandom.Range(0, n) + 1;

    /// <summary>The index of an entry, drawn by weight; -1 when all weights are 0.</summary>
    public static int RandomByWeight(int[] weights)
    {
        int rest = rand(weights.Sum());
        return Array.FindIndex(weights, weight => (rest -= weight) <= 0 && weight > 0);
    }

    /// <summary>Follows a target like a spring that never swings beyond it. Keep the velocity from frame to frame.</summary>
    public static float SmoothDamp(float value, float target, ref float velocity, float smoothTime, float dt)
    {
        float pull = 2 / MathF.Max(smoothTime, .0001f), fade = MathF.Exp(-pull * dt);
        float away = value - target, drift = (velocity + pull * away) * dt;
        velocity = (velocity - pull * drift) * fade;
        return target + (away + drift) * fade;
    }
}
