namespace Table;

public class TablePersonEquipItemTypeDao : DaoBase<TablePersonEquipItemType>;

/// <summary>The places for gear, by their number.</summary>
public class TablePersonEquipItemType
{
    public int id;
    public string name;
    public int detailsSortTag;
}
