using System.Numerics;

namespace Yunfan.Game;

/// <summary>A place on a patrol path, measured from the path's node, and where one looks there, in degrees.</summary>
public sealed class Waypoint : Component
{
    public Vector2 m_position;
    public float m_rotation;
}

/// <summary>The waypoints below its node, in their order. Walkers take their way from the path that was made last.</summary>
public sealed class PatrolPath : Component
{
    List<Waypoint> m_waypoint = [];

    public static PatrolPath Instance { get; private set; }

    public int NumSlots => m_waypoint.Count;

    protected override void OnCreated() => (Instance, m_waypoint) = (this, Node.GetAllInChildren<Waypoint>(inactive: true));

    public Waypoint GetWaypointByIndex(int index) => m_waypoint[index];

    public void GetSlotTransform(int slot, out Vector2 pos, out float rot) => (pos, rot) = (PlaceOf(m_waypoint[slot]), m_waypoint[slot].m_rotation);

    public Vector2 PlaceOf(Waypoint waypoint) => Node.ToWorld(default) + waypoint.m_position;

    /// <summary>So many of them by chance, in the order of the path.</summary>
    public List<Waypoint> GetRandomWayPoints(int count)
    {
        List<Waypoint> kept = [.. m_waypoint];
        while (kept.Count > Math.Max(0, count)) kept.RemoveAt(SharedRandom.Range(0, kept.Count));
        return kept;
    }
}
