namespace Table;

public class TableUserLevelNewDao : DaoBase<TableUserLevelNew>;

/// <summary>What each level of the player asks for, allows and gives.</summary>
public class TableUserLevelNew
{
    public int id, CurLevelMaxExp, CurLevelMaxMakeMoney;
    [Refers<TableItems>(KeysIn.Pairs)] public string LevelDayReward;
    [Refers<TableItems>(KeysIn.Pairs)] public string UpLevelReward;
    [Refers<TableOpenFunc>] public int[] OpenFuncID;
    public int carNum;
    public static readonly List<int> BuildingLimitIndex = [3, 4, 5];
    [Columns(7, 8, 9)] public int[] BuildingLimit = new int[3];
    public int GetBuildingLimit(int key) => BuildingLimitIndex.Pick(BuildingLimit, key);
}
