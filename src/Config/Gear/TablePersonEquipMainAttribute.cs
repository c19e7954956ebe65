namespace Table;

public class TablePersonEquipMainAttributeDao : DaoBase<TablePersonEquipMainAttribute>;

/// <summary>Main attributes of each gear item by gear level.</summary>
[SharedKey]
public class TablePersonEquipMainAttribute
{
    public int id, level;
    public string MainAttributeType;
}
