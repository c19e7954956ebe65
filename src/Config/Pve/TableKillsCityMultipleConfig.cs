namespace Table;

public class TableKillsCityMultipleConfigDao : DaoBase<TableKillsCityMultipleConfig>;

/// <summary>When teams may defend the city.</summary>
public class TableKillsCityMultipleConfig
{
    public static int needSingleStage = 6;
}
