using static Yunfan.Game.RoadLaneDefines;

namespace Yunfan.Game;

/// <summary>Finds the streets in a set of road grids: which way each grid's street runs, how broad it is and how long.</summary>
public static class RoadLaneHelper
{
    const int MaxConflictPasses = 5;

    /// <summary>Fills the lanes of all roads. Grids from this number on are not open yet: streets end before them.</summary>
    public static void ExpandRoadLane(Dictionary<Vector2Int, RoadLaneDataVo> roads, int openGrids)
    {
        if (roads == null || openGrids <= 0) return;
        foreach (var road in roads.Values) road.ResetLanes();
        var open = roads.Where(r => r.Value.pGridID < openGrids).ToList();

        foreach (var (at, road) in open)
        {
            bool Same(RoadLaneDataVo r) => r.pGridID < openGrids && r.pRoadID == road.pRoadID;
            int alongX = Run(roads, at, Along(E_RoadDir.x), Same).Count, alongY = Run(roads, at, Along(E_RoadDir.y), Same).Count;
            road.pRoadDir = alongX > alongY ? E_RoadDir.x : alongY > alongX ? E_RoadDir.y : E_RoadDir.same;
        }
        for (int pass = 0; pass < MaxConflictPasses && MarkCrossings(roads, open); pass++) { }

        foreach (var (at, road) in open)
        {
            if (road.pRoadLaneCount > 0 || road.pRoadDir is not (E_RoadDir.x or E_RoadDir.y)) continue;
            var across = Run(roads, at, Across(road.pRoadDir), r => r.pRoadID == road.pRoadID && r.pRoadDir == road.pRoadDir);
            for (int i = 0; i < across.Count; i++) (across[i].Road.pRoadLaneCount, across[i].Road.pRoadLaneIndex) = (across.Count, i);
        }
        foreach (var (at, road) in open)
        {
            if (road.pRoadLaneCount < 2 || road.pRoadLineCount > 0) continue;
            var line = Run(roads, at, Along(road.pRoadDir), r => r.pRoadID == road.pRoadID && r.pRoadDir == road.pRoadDir
                && r.pRoadLaneCount == road.pRoadLaneCount && r.pRoadLaneIndex == road.pRoadLaneIndex);
            var firstLane = Across(road.pRoadDir) * -road.pRoadLaneIndex;
            for (int i = 0; i < line.Count; i++)
                for (int lane = 0; lane < road.pRoadLaneCount; lane++)
                    if (roads.TryGetValue(line[i].At + firstLane + Across(road.pRoadDir) * lane, out var r))
                        (r.pRoadLineCount, r.pRoadLineIndex) = (line.Count, i);
        }
    }

    static Vector2Int Along(E_RoadDir dir) => dir == E_RoadDir.x ? new(1, 0) : new(0, 1);
    static Vector2Int Across(E_RoadDir dir) => dir == E_RoadDir.x ? new(0, 1) : new(1, 0);

    /// <summary>The unbroken row of such grids through this one, the lowest first.</summary>
    static List<(Vector2Int At, RoadLaneDataVo Road)> Run(Dictionary<Vector2Int, RoadLaneDataVo> roads, Vector2Int at, Vector2Int step,
        Func<RoadLaneDataVo, bool> goesOn)
    {
        while (roads.TryGetValue(at - step, out var before) && goesOn(before)) at -= step;
        var run = new List<(Vector2Int, RoadLaneDataVo)>();
        for (; roads.TryGetValue(at, out var road) && goesOn(road); at += step) run.Add((at, road));
        return run;
    }

    /// <summary>What lies in the way of a street, and runs another way or nowhere, is a crossing. True when a new one was found.</summary>
    static bool MarkCrossings(Dictionary<Vector2Int, RoadLaneDataVo> roads, List<KeyValuePair<Vector2Int, RoadLaneDataVo>> open)
    {
        bool found = false;
        foreach (var dir in new[] { E_RoadDir.y, E_RoadDir.x })
            foreach (var (from, road) in open)
            {
                if (road.pRoadDir != dir) continue;
                foreach (var step in new[] { Along(dir), -Along(dir) })
                    for (var at = from + step; roads.TryGetValue(at, out var next) && next.pRoadID == road.pRoadID
                        && next.pRoadDir != E_RoadDir.none && next.pRoadDir != dir; at += step)
                    {
                        found |= next.pRoadDir != E_RoadDir.conflict;
                        next.pRoadDir = E_RoadDir.conflict;
                    }
            }
        return found;
    }
}
