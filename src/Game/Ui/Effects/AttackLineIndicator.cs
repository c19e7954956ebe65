using System.Numerics;

namespace Yunfan.Game;

/// <summary>
/// Leads a line straight ahead from its node, and lets the edges of what stands in its way throw it back. The line is on the same node or on
/// one above.
/// </summary>
public sealed class AttackLineIndicator : Component
{
    const float Gap = .1f;

    /// <summary>Degrees clockwise from straight up.</summary>
    public float m_Angle;
    public float m_MaxDistance = 10;
    /// <summary>How often it is thrown back; after that it ends where it hits.</summary>
    public int m_NumIterations;
    public Box[] obstacles = [];

    protected override void OnFrame()
    {
        Vector2 point = Node.ToWorld(default), way = new(MathKvo.Sin(m_Angle), MathKvo.Cos(m_Angle));
        List<Vector2> points = [point];
        float left = m_MaxDistance;
        while (points.Count <= m_NumIterations + 1)
        {
            var (distance, normal) = Cast(point, way);
            if (distance >= left)
            {
                points.Add(point + way * left);
                break;
            }
            points.Add(point + way * distance);
            (point, way, left) = (points[^1] + normal * Gap, Vector2.Reflect(way, normal), left - distance);
        }
        Node.GetInParents<Line>().Points = [.. points];
    }

    /// <summary>How far it is to the nearest edge, and the direction in which that edge looks at us.</summary>
    (float Distance, Vector2 Normal) Cast(Vector2 from, Vector2 way)
    {
        (float Distance, Vector2 Normal) nearest = (float.MaxValue, default);
        foreach (var box in obstacles)
        {
            var corners = box.Corners();
            for (int i = 0; i < corners.Length; i++)
            {
                Vector2 a = corners[i], edge = corners[(i + 1) % corners.Length] - a;
                float across = Cross(way, edge), distance = Cross(a - from, edge) / across, along = Cross(a - from, way) / across;
                if (distance <= 0 || distance >= nearest.Distance || along is < 0 or > 1 || across == 0) continue;
                var normal = Vector2.Normalize(new(edge.Y, -edge.X));
                nearest = (distance, Vector2.Dot(normal, way) < 0 ? normal : -normal);
            }
        }
        return nearest;

        static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
    }
}
