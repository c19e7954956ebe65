namespace Table;

public class TableUnionConfigDao : DaoBase<TableUnionConfig>;

/// <summary>Limits and prices of the alliance.</summary>
public class TableUnionConfig
{
    public static int UnionNameLength = 6;
    public static int CreateUnionCost = 988;
    public static int DayMaxDonate = 5500;
    public static int DayRequestHelpCount = 3;
    public static int DayRequestHelpGiftsCount = 10;
    public static int DaySupportFreeCount = 3;
    public static int DaySupportGoldCount = 0;
    public static int DaySupportGoldCost = 20;
    public static int DaySupportGet = 200;
    public static int ZiJinDayLimit = 5000;
}
