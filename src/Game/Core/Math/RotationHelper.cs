namespace Yunfan.Game;

public static class RotationHelper
{
    /// <summary>Folds an angle into 0 to 360. Full turns backwards end at 360, forwards at 0; 360 itself stays.</summary>
    public static float StandardDegree(float degree) =>
        degree > 360 ? degree % 360 : degree < 0 ? degree % 360 + 360 : degree;

    /// <summary>The nearest of eight directions, clockwise from 0 for straight up, and how far the angle is off it.</summary>
    public static void CalEightRotation(float degree, out int dir, out float degreeOffset)
    {
        (dir, degreeOffset) = (0, 0);
        if (!float.IsFinite(degree)) return;
        float d = StandardDegree(degree);
        int eighth = (int)MathF.Floor((d + 22.5f) / 45);
        dir = (10 - eighth) % 8;
        degreeOffset = d - eighth * 45;
    }
}
