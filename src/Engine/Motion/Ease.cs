namespace Yunfan.Engine;

public enum Ease
{
    Default, Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InOutCubic, InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint, InExpo, OutExpo, InOutExpo, InBack, OutBack, InOutBack, InBounce, OutBounce, InOutBounce, InElastic, OutElastic,
}

public static class Easing
{
    const float Back = 1.70158f;

    /// <summary>Progress from 0 to 1 on the curve of this name; back and elastic ones go beyond.</summary>
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.Default or Ease.OutQuad => Out(t, static x => x * x),
        Ease.InQuad => t * t,
        Ease.InOutQuad => InOut(t, static x => x * x),
        Ease.InSine => Sine(t),
        Ease.OutSine => Out(t, Sine),
        Ease.InOutSine => InOut(t, Sine),
        Ease.InCubic => t * t * t,
        Ease.OutCubic => Out(t, static x => x * x * x),
        Ease.InOutCubic => InOut(t, static x => x * x * x),
        Ease.InQuart => t * t * t * t,
        Ease.OutQuart => Out(t, static x => x * x * x * x),
        Ease.InOutQuart => InOut(t, static x => x * x * x * x),
        Ease.InQuint => t * t * t * t * t,
        Ease.OutQuint => Out(t, static x => x * x * x * x * x),
        Ease.InOutQuint => InOut(t, static x => x * x * x * x * x),
        Ease.InExpo => Expo(t),
        Ease.OutExpo => Out(t, Expo),
        Ease.InOutExpo => InOut(t, Expo),
        Ease.InBack => InBack(t),
        Ease.OutBack => Out(t, InBack),
        Ease.InOutBack => InOut(t, InBack),
        Ease.InBounce => Bounce(t),
        Ease.OutBounce => Out(t, Bounce),
        Ease.InOutBounce => InOut(t, Bounce),
        Ease.InElastic => Elastic(t),
        Ease.OutElastic => Out(t, Elastic),
        _ => t,
    };

    static float Out(float t, Func<float, float> into) => 1 - into(1 - t);
    static float InOut(float t, Func<float, float> into) => t < .5f ? into(t * 2) / 2 : 1 - into(2 - t * 2) / 2;
    static float Sine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);
    static float Expo(float t) => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1));
    static float InBack(float t) => t * t * ((Back + 1) * t - Back);
    static float Elastic(float t) => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * 2 * MathF.PI / .3f);

    static float Bounce(float t)
    {
        t = 1 - t;
        float fall = t switch
        {
            < 1 / 2.75f => 7.5625f * t * t,
            < 2 / 2.75f => 7.5625f * (t -= 1.5f / 2.75f) * t + .75f,
            < 2.5f / 2.75f => 7.5625f * (t -= 2.25f / 2.75f) * t + .9375f,
            _ => 7.5625f * (t -= 2.625f / 2.75f) * t + .984375f,
        };
        return 1 - fall;
    }
}
