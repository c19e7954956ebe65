namespace Table;

public class TableTaskTitleLevelDao : DaoBase<TableTaskTitleLevel>;

/// <summary>The titles that tasks earn.</summary>
public class TableTaskTitleLevel
{
    public int id;
    public string LevelName;
    public int LevelBadgeNum, MaxStarNum, CurLevelMaxExp;
    [Refers<TableTaskTitleLevelTask>] public int[] TaskIds;
    public int IconId;
    [Refers<TableItems>(KeysIn.Pairs)] public string LevelDayReward;
    public int PersonAttackAdd, PersonLifeAdd;
    public float PersonAttackAddRate, PersonLifeAddRate;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
}
