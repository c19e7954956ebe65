namespace Table;

public class TablePersonEquipStrengthenDao : DaoBase<TablePersonEquipStrengthen>;

/// <summary>What a whole set of levelled gear adds.</summary>
public class TablePersonEquipStrengthen
{
    public int level;
    [Refers<TablePersonAttributeType>(KeysIn.Pairs)] public string Attribute;
}
