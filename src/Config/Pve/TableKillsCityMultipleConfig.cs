namespace Table;

public class TableKillsCityMultipleConfigDao : DaoBase<TableKillsCityMultipleConfig>;

/// <summary>One value.</summary>
public class TableKillsCityMultipleConfig
{
    public static int needSingleStage = 6;
}
