using System.Numerics;

namespace Yunfan.Game;

/// <summary>Finds out what the player's island touches, other islands or the rim of the sea, and tells its engine.</summary>
public sealed class IslandContacts
{
    readonly List<Vector2> _normals = [];

    public void Check(LCCityCtrl city, List<LCCityCtrl> islands, Node rim)
    {
        var engine = city.Get<SeaIslandEngine>();
        // By index: a contact may be the end of an island.
        for (int i = 0; i < islands.Count; i++)
        {
            FindOverlaps(city, islands[i]);
            Report(engine, islands[i].Node);
        }
        FindRim(city.GetWorldPos());
        Report(engine, rim);
    }

    void Report(SeaIslandEngine engine, Node other)
    {
        if (_normals.Count == 0) engine.EndContact(other);
        else engine.BeginContact(other, _normals);
        _normals.Clear();
    }

    void FindRim(Vector2 place)
    {
        var range = SeaConfig.Basic.pSeaRangeInfo.pMaxMapRange;
        var inside = Vector2.Clamp(place, new(range.X, range.Z), new(range.Y, range.W));
        if (inside != place) _normals.Add((inside - place).Unit());
    }

    void FindOverlaps(LCCityCtrl city, LCCityCtrl island)
    {
        // Generous: an island's middle is the mean of its cells, not the middle of its bounds.
        var reach = city.GetCitySize() + island.GetCitySize();
        var apart = Vector2.Abs(city.GetWorldPos() - island.GetWorldPos());
        if (apart.X > reach.X || apart.Y > reach.Y || island.IsBombPlayed()) return;
        var (own, others) = (CollidersOf(city), CollidersOf(island));
        for (int i = 0; i < own.Count; i++)
        {
            if (!own[i].Node.ActiveInScene) continue;
            for (int k = 0; k < others.Count; k++)
                if (others[k].Node.ActiveInScene && own[i].Overlaps(others[k], out var normal)) _normals.Add(normal);
        }
    }

    static IReadOnlyList<LCCellFloorCollider> CollidersOf(LCCityCtrl city) => city.GetModule<LCModuleCellFloorCollider>().GetColliderList();
}
