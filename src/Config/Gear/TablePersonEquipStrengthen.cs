namespace Table;

public class TablePersonEquipStrengthenDao : DaoBase<TablePersonEquipStrengthen>;

/// <summary>The strengthening set bonus.</summary>
public class TablePersonEquipStrengthen
{
    public int level;
    [Refers<TablePersonAttributeType>(KeysIn.Pairs)] public string Attribute;
}
