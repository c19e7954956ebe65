using System.Numerics;

namespace Yunfan.Game;

// A rectangle with weight, which drifts and turns on the water.
public sealed partial class Sea3DIslandCtrl
{
    /// <summary>Islands touch while the gap between them is no wider.</summary>
    public const float Skin = .05f;

    public bool IsPhysEnable { get; private set; } = true;
    public Vector2 Velocity { get; private set; }
    /// <summary>Radians a second, counter-clockwise.</summary>
    public float Spin { get; private set; }

    public float Mass => data.Info.pMass;
    float Inertia => Mass * (2 * Reach).LengthSquared() / 12;

    Vector2 Middle => (itemList[0].Node.ToWorld(default) + itemList[^1].Node.ToWorld(default)) / 2;
    /// <summary>From the middle to the edges.</summary>
    Vector2 Reach => (Step * data.side - data.Info.pCellSpace) / 2;
    Vector2 Along => Vector2.TransformNormal(Vector2.UnitX, Node.Matrix);
    Vector2 Across => Vector2.TransformNormal(Vector2.UnitY, Node.Matrix);

    public void SetPhysEnable(bool on) => (IsPhysEnable, Velocity, Spin) = (on, default, 0);

    public void AddForce(Vector2 force, float seconds) => Velocity += IsPhysEnable ? force / Mass * seconds : default;

    protected override void OnFrame()
    {
        Velocity /= 1 + data.Info.pDrag * Clock.Delta;
        Spin /= 1 + data.Info.pAngularDrag * Clock.Delta;
        var middle = Middle;
        Node.LocalRotation += float.RadiansToDegrees(Spin * Clock.Delta);
        Move(middle - Middle + Velocity * Clock.Delta);
    }

    public void Move(Vector2 way) => Node.LocalPosition += way.AsVector3();

    // ---- Meeting another island ----

    /// <summary>How deep the two lie in each other, below 0 for a gap. The normal is the other one's shortest way out.</summary>
    public float Overlap(Sea3DIslandCtrl other, out Vector2 normal)
    {
        var apart = other.Middle - Middle;
        (float least, normal) = (float.MaxValue, default);
        foreach (var axis in (ReadOnlySpan<Vector2>)[Along, Across, other.Along, other.Across])
        {
            float depth = ReachTo(axis) + other.ReachTo(axis) - MathF.Abs(Vector2.Dot(apart, axis));
            if (depth < least) (least, normal) = (depth, Vector2.Dot(apart, axis) < 0 ? -axis : axis);
        }
        return least;
    }

    float ReachTo(Vector2 axis) => Reach.X * MathF.Abs(Vector2.Dot(Along, axis)) + Reach.Y * MathF.Abs(Vector2.Dot(Across, axis));

    /// <summary>In the middle of all corners that touch the other island.</summary>
    public Vector2 MeetingPlace(Sea3DIslandCtrl other)
    {
        Vector2[] touching = [.. Corners().Where(other.Touches), .. other.Corners().Where(Touches)];
        return touching.Aggregate(Vector2.Zero, (sum, corner) => sum + corner / touching.Length);
    }

    Vector2[] Corners()
    {
        Vector2 middle = Middle, x = Along * Reach.X, y = Across * Reach.Y;
        return [middle - x - y, middle + x - y, middle + x + y, middle - x + y];
    }

    bool Touches(Vector2 place)
    {
        var from = place - Middle;
        return MathF.Abs(Vector2.Dot(from, Along)) <= Reach.X + Skin && MathF.Abs(Vector2.Dot(from, Across)) <= Reach.Y + Skin;
    }

    public Vector2 VelocityAt(Vector2 place) => Velocity + Spin * new Vector2(Middle.Y - place.Y, place.X - Middle.X);

    /// <summary>How much faster the place moves in the direction when it is struck there with a force of 1 for a second.</summary>
    public float YieldAt(Vector2 place, Vector2 direction)
    {
        float lever = Vector2.Cross(place - Middle, direction);
        return 1 / Mass + lever * lever / Inertia;
    }

    public void Strike(Vector2 place, Vector2 impulse)
    {
        Velocity += impulse / Mass;
        Spin += Vector2.Cross(place - Middle, impulse) / Inertia;
    }
}
