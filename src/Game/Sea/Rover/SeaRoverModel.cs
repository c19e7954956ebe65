namespace Yunfan.Game;

/// <summary>The fleets of pirates: the one that was last looked at, and the milestones that the player has reached.</summary>
public class SeaRoverModel : Proxy<SeaRoverModel>
{
    /// <summary>Null before the server has spoken.</summary>
    public ClearSeaSideInfoVo pClearSeaSideInfoVo { get; set; }
    public List<ClearSeaSideLandmarkInfoVo> pLandmarkList { get; } = [];

    public static List<TableSeaRoverGrade> Grades => TableDataManager.GetAll<TableSeaRoverGrade>();
    public static bool IsUnlocked(TableSeaRoverGrade grade) => SeaModel.Instance.GetFinishChapterCount() >= grade.condition;
    public static List<TableSeaRoverMilepostGifts> MilepostsOf(int grade) =>
        TableDataManager.GetAll<TableSeaRoverMilepostGifts>().FindAll(row => row.difficulty == grade);

    public override void OnReset()
    {
        pClearSeaSideInfoVo = null;
        pLandmarkList.Clear();
    }

    /// <summary>Null while it is not reached.</summary>
    public ClearSeaSideLandmarkInfoVo GetLandmarkVoById(int id) => pLandmarkList.Find(landmark => landmark.id == id);

    public bool IsRewardWaiting() => pLandmarkList.Exists(static landmark => !landmark.collected);
    public bool IsRewardWaiting(int grade) => MilepostsOf(grade).Exists(row => GetLandmarkVoById(row.id) is { collected: false });
}

public sealed class ClearSeaSideInfoVo(clear_sea_side_info data)
{
    /// <summary>The grade; 0 while the player has chosen none.</summary>
    public int stage_id { get; } = (int)data.StageId;
    public List<ClearSeaSideMonsterVo> monsters { get; } =
        [.. data.Monsters.Select(static m => new ClearSeaSideMonsterVo((int)m.Id, m.IsDead, m.BattleId, m.MonsterId, [.. m.BuffList]))];
    /// <summary>When the fleet is replaced, on the clock of <see cref="TimeHelper.GetTime"/>.</summary>
    public float finish_ts { get; } = TimeHelper.Instance.GetTime() + data.FinishTs / 1000;

    public IEnumerable<ClearSeaSideMonsterVo> Escorts => monsters.Where(static ship => ship.pTable != null && !ship.IsFlagship);

    /// <summary>In percent: each escort that is sunk takes some of it.</summary>
    public int FlagshipStrength => SeaRules.FlagshipStrength(Escorts.Where(static ship => ship.is_dead).Select(static ship => ship.pTable)) / 100;
}

public sealed record ClearSeaSideMonsterVo(int id, bool is_dead, int battle_id, int monster_id, List<int> buff_list)
{
    /// <summary>Null for a ship that the table lacks.</summary>
    public TableSeaRoverShip pTable { get; } = Find(id);

    public bool IsFlagship => pTable?.type == 0;

    static TableSeaRoverShip Find(int id)
    {
        var row = TableDataManager.GetById<TableSeaRoverShip>(id, false);
        if (row == null) ZOLogger.LogError(E_ZOLogType.SeaIsland, "没有找到海盗船配置：id = {0}", id);
        return row;
    }
}

public sealed class ClearSeaSideLandmarkInfoVo(uint landmarkID, bool isCollected = false)
{
    public int id => (int)landmarkID;
    public bool collected { get; set; } = isCollected;
}
