namespace Table;

public class TablePersonEquipMainAttributeDao : DaoBase<TablePersonEquipMainAttribute>;

/// <summary>Main attributes of each gear item by gear level.</summary>
[SharedKey]
public class TablePersonEquipMainAttribute
{
    [Refers<TablePersonEquip>] public int id;
    public int level;
    [Refers<TablePersonAttributeType>(KeysIn.Pairs)] public string MainAttributeType;
}
