using System.Numerics;

namespace Yunfan.Game;

/// <summary>The place of a thing on a circle, or on a spiral, by its angle in degrees.</summary>
public sealed class OneCircleItemHelper
{
    float _baseDegree, _radius, _degree, _spiralStaticGainDis, _spiralOneLoopGainDis;
    Vector2 _basePos;

    /// <summary>A point of the circle, and the angle that belongs to it.</summary>
    public void SetBaseInfo(float baseDegree, Vector2 basePos) => (_baseDegree, _basePos) = (baseDegree, basePos);
    public void SetRadius(float radius) => _radius = radius;
    public void SetAngle(float degree) => _degree = degree;
    public float GetAngle() => _degree;
    /// <summary>Further from the middle, always and with every turn.</summary>
    public void SetSpiralStaticGainDis(float distance) => _spiralStaticGainDis = distance;
    public void SetSpiralOneLoopGainDis(float distance) => _spiralOneLoopGainDis = distance;

    public Vector2 GetPos()
    {
        var center = _basePos - _radius * Unit(_baseDegree);
        return center + (_radius + _spiralStaticGainDis + _degree / 360 * _spiralOneLoopGainDis) * Unit(_degree);
    }

    // 0 degrees is upwards.
    static Vector2 Unit(float degree)
    {
        float angle = (degree + 90) * MathF.PI / 180;
        return new(MathF.Cos(angle), MathF.Sin(angle));
    }
}
