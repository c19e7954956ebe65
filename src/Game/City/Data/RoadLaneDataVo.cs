namespace Yunfan.Game;

public static class RoadLaneDefines
{
    /// <summary>Along which axis of the grid a road runs; "same" is a square that runs nowhere, "conflict" a crossing.</summary>
    public enum E_RoadDir { none, same, x, y, conflict }
}

/// <summary>The road on one grid, and its place in a broad street, where lanes are drawn.</summary>
public class RoadLaneDataVo : IPoolRecord
{
    public int pGridID, pRoadID;
    public RoadLaneDefines.E_RoadDir pRoadDir;
    /// <summary>How many grids the street is wide, and which of them this is.</summary>
    public int pRoadLaneCount, pRoadLaneIndex;
    /// <summary>How many grids it runs straight on, and which of them this is; only of streets with two lanes or more.</summary>
    public int pRoadLineCount, pRoadLineIndex;

    public static RoadLaneDataVo Get() => CommonPoolHelper.Instance.Get<RoadLaneDataVo>();

    public void Release()
    {
        (pGridID, pRoadID) = (0, 0);
        ResetLanes();
        CommonPoolHelper.Instance.Release(this);
    }

    public void ResetLanes() =>
        (pRoadDir, pRoadLaneCount, pRoadLaneIndex, pRoadLineCount, pRoadLineIndex) = (RoadLaneDefines.E_RoadDir.none, 0, 0, 0, 0);

    /// <summary>
    /// The picture, which may have to be mirrored. Streets of four lanes and more repeat the pattern of two; an odd width ends with three.
    /// </summary>
    public string GetRoadResID(out bool flip)
    {
        if (pRoadLaneCount < 4) return GetRoadLaneName(pRoadDir, pRoadLaneIndex, pRoadLaneCount, pRoadLineIndex, pRoadLineCount, out flip);
        bool lastThree = pRoadLaneCount % 2 == 1 && pRoadLaneCount - pRoadLaneIndex <= 3;
        return GetRoadLaneName(pRoadDir, pRoadLaneIndex % 2, lastThree ? 3 : 2, pRoadLineIndex, pRoadLineCount, out flip);
    }

    public static string GetRoadLaneName(RoadLaneDefines.E_RoadDir dir, int laneIndex, int laneCount, int lineIndex, int lineCount, out bool flip)
    {
        const string plain = "roadLane_1_2";
        bool straight = dir is RoadLaneDefines.E_RoadDir.x or RoadLaneDefines.E_RoadDir.y, odd = lineIndex % 2 == 1,
            last = lineIndex == lineCount - 1;
        var name = !straight ? plain : (laneCount, laneIndex) switch
        {
            (0 or 1, _) => "roadLane_1_1",
            (2, 1) when odd => "roadLane_2_1",
            (2, 0) when odd => "roadLane_2_2",
            (2, 1) when !last => "roadLane_2_4",
            (2, 0) when !last => "roadLane_2_3",
            (3, 1) when odd => "roadLane_3_1",
            (3, 1) when !last => "roadLane_3_2",
            _ => plain,
        };
        flip = dir == RoadLaneDefines.E_RoadDir.x && name != plain;
        return name;
    }
}
