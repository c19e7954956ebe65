namespace Table;

public class TableUserLevelNameDao : DaoBase<TableUserLevelName>;

/// <summary>Titles that badges earn, with what they add.</summary>
public class TableUserLevelName
{
    public int id;
    public string LevelName;
    public int NeedBadgeNum;
    [Refers<TableItems>(KeysIn.Pairs)] public string RewardItems;
    public int MaxExp, IconId;
    [Needed] public int[] TaskGroup;
    public int Badge1AddType;
    public float Badge1AddValue;
    public int Badge2AddType;
    public float Badge2AddValue;
    public int Badge3AddType;
    public float Badge3AddValue;
    public int Badge4AddType;
    public float Badge4AddValue;
}
