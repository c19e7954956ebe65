namespace Table;

public class TableCityBlueprintDao : DaoBase<TableCityBlueprint>;

/// <summary>Not in use.</summary>
public class TableCityBlueprint
{
    public int id, backGroundResID;
    public float[] offset;
}
