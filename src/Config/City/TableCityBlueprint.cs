namespace Table;

public class TableCityBlueprintDao : DaoBase<TableCityBlueprint>;

public class TableCityBlueprint
{
    public int id, backGroundResID;
    public float[] offset;
}
