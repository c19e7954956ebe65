namespace Yunfan.Game;

// Levels, and what depends on them: limits of buildings, ranks, badges.
public partial class UserDataModel
{
    /// <summary>How many rows above the player's own the page of levels shows, and how many rows at least.</summary>
    public int thanMySelf = 3, initCount = 6;
    public readonly List<RoleDetailsVo> roleDetailsList = [];
    /// <summary>The tasks of each rank by area.</summary>
    public readonly Dictionary<int, Dictionary<int, List<TableUserLevelTask>>> NameLevelTaskDic = [];

    /// <summary>A new level waits to be celebrated; the old one is the one before the first that waits.</summary>
    public bool isOpenCityUpLevelPage;
    public int oldLevel;

    public int Level => playerOnlineVo.level;
    public int Exp { get => playerOnlineVo.exp; set => playerOnlineVo.exp = value; }

    public void SetLevel(int level)
    {
        int old = playerOnlineVo.level;
        if (level == old) return;
        playerOnlineVo.level = level;
        EventManager.TriggerEvent(EventName.EVENT_CITY_LEVEL_CHANGE, old, level);
    }

    void InitLevels()
    {
        NameLevelTaskDic.Clear();
        foreach (var row in TableDataManager.GetAll<TableUserLevelTask>() ?? [])
        {
            if (!NameLevelTaskDic.TryGetValue(row.level, out var areas)) NameLevelTaskDic[row.level] = areas = [];
            if (!areas.TryGetValue(row.LevelTaskArea, out var tasks)) areas[row.LevelTaskArea] = tasks = [];
            tasks.Add(row);
        }
    }

    public TableUserLevelNew GetExpTab(int level) => TableDataManager.GetById<TableUserLevelNew>(level);

    /// <summary>There is another level, and experience and income suffice for it.</summary>
    public bool IsReadyForNextLevel => TableDataManager.GetById<TableUserLevelNew>(Level + 1, false) != null
        && GetExpTab(Level) is { } row && Exp >= row.CurLevelMaxExp && GetBusiness >= row.CurLevelMaxMakeMoney;

    /// <summary>The level's reward of today is not taken yet. The first level has none.</summary>
    public bool IsDayRewardWaiting => Level > 1 && !IsGetReward && OpenFuncSystem.Instance.GetFuncOpen(TableOpenFuncEnum.RoleInfo);

    // ---- Buildings ----

    public static bool IsBuildingHaveLimitNum(int buildType) => TableUserLevelNew.BuildingLimitIndex.Contains(buildType);
    public int GetBuildingLimitNum(int buildType) => GetBuildingLimitNum(buildType, Level);
    public static int GetBuildingLimitNum(int buildType, int level) =>
        GetBuildingLimitNum(buildType, TableDataManager.GetById<TableUserLevelNew>(level));
    public static int GetBuildingLimitNum(int buildType, TableUserLevelNew row) => row?.GetBuildingLimit(buildType) ?? 0;

    /// <summary>The next level that allows more buildings of a type; null when none does.</summary>
    public int? LevelForMoreBuildings(int buildType) =>
        TableDataManager.GetAll<TableUserLevelNew>().Find(row => GetBuildingLimitNum(buildType, row) > GetBuildingLimitNum(buildType))?.id;

    // ---- Experience ----

    /// <summary>
    /// Where the player stands after so much more experience, or stood before it with a negative offset. False when there is no such level.
    /// </summary>
    public bool GetLevelExpByOffset(int curLevel, int curExp, int expOffset, out int curExpMax, out int dstLevel, out int dstExp, out int dstExpMax)
    {
        (curExpMax, dstLevel, dstExp, dstExpMax) = (0, curLevel, 0, 0);
        if (GetExpTab(curLevel) is not { } row) return false;
        curExpMax = dstExpMax = row.CurLevelMaxExp;
        dstExp = Math.Clamp(curExp, 0, Math.Max(0, curExpMax - 1)) + expOffset;
        while (dstExp < 0 && dstLevel > 1 && MaxExp(dstLevel - 1) is { } below)
        {
            dstExpMax = below;
            dstExp += below;
            dstLevel--;
        }
        while (dstExp >= dstExpMax && MaxExp(dstLevel + 1) is { } above)
        {
            dstExp -= dstExpMax;
            dstExpMax = above;
            dstLevel++;
        }
        // Below the first level there is nothing, above the last one only a full bar.
        dstExp = Math.Clamp(dstExp, 0, dstExpMax);
        return true;
    }

    static int? MaxExp(int level) => TableDataManager.GetById<TableUserLevelNew>(level, false)?.CurLevelMaxExp;

    // ---- Ranks ----

    public List<TableUserLevelTask> GetLevelTaskLis(int tasklevel, int key) => NameLevelTaskDic.GetValueOrDefault(tasklevel)?.GetValueOrDefault(key);

    /// <summary>One task of an area, counted from 1; beyond the last one that one.</summary>
    public TableUserLevelTask GetLevelTaskTab(int tasklevel, int taskArea, int index) =>
        GetLevelTaskLis(tasklevel, taskArea) is { } tasks ? tasks[Math.Min(index, tasks.Count) - 1] : null;

    /// <summary>A badge of the player's rank is earned and not yet taken.</summary>
    public bool IsHaveCanGetBadge()
    {
        var tasks = TaskModel.Instance;
        return (RankOf(Level)?.TaskGroup ?? []).Any(group => !tasks.GetLevelTaskGroupGetState(group)
            && GetLevelTaskLis(Level, group) is { } list && list.All(t => tasks.GetTaskVo(t.id) is { isFinish: true }));
    }

    static TableUserLevelName RankOf(int level) => TableDataManager.GetById<TableUserLevelName>(level, false);

    /// <summary>What the badges of all ranks so far add to one kind of bonus.</summary>
    public float CaluNameLevelAddValue(int addType) => BadgeRules.Percent((BadgeBonus)addType, Level, TaskModel.Instance.GetLevelTaskGroupGetState);

    /// <summary>Levels beyond the last rank keep its name.</summary>
    public string GetLevelName(int level) => RankAt(level)?.LevelName ?? "";

    /// <summary>Levels beyond the table keep its last rank.</summary>
    public static TableUserLevelName RankAt(int level) => RankOf(Math.Max(1, Math.Min(level, TableDataManager.GetAll<TableUserLevelName>().Count)));

    /// <summary>Every fifth level, the highest first: those that the player has, and a few to look forward to.</summary>
    public void SetDetailsData()
    {
        roleDetailsList.Clear();
        int future = 0;
        foreach (var row in TableDataManager.GetAll<TableUserLevelNew>().Where(r => r.id % 5 == 0))
        {
            if (row.id > Level && ++future > thanMySelf && roleDetailsList.Count >= initCount) break;
            roleDetailsList.Add(new(row.id, row));
        }
        roleDetailsList.Reverse();
    }
}
