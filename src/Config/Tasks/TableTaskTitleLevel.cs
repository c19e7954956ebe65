namespace Table;

public class TableTaskTitleLevelDao : DaoBase<TableTaskTitleLevel>;

/// <summary>One row per title level, read by id.</summary>
public class TableTaskTitleLevel
{
    public int id;
    public string LevelName;
    public int LevelBadgeNum, MaxStarNum, CurLevelMaxExp;
    public int[] TaskIds;
    public int IconId;
    public string LevelDayReward;
    public int PersonAttackAdd, PersonLifeAdd;
    public float PersonAttackAddRate, PersonLifeAddRate;
    public string RewardItems;
}
