namespace Table;

public class TableBuildingBuildDao : DaoBase<TableBuildingBuild>;

/// <summary>Not in use.</summary>
public class TableBuildingBuild
{
    public static int BusinessLimitNum = 10;
    public static int HouseLimitNum = 5;
}
