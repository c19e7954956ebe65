namespace Table;

public class TablePersonEquipStrengthenDao : DaoBase<TablePersonEquipStrengthen>;

/// <summary>The strengthening set bonus.</summary>
public class TablePersonEquipStrengthen
{
    public int level;
    public string Attribute;
}
