namespace Table;

public class TablePersonEquipItemTypeDao : DaoBase<TablePersonEquipItemType>;

/// <summary>The gear slots, one row per value of the gear-slot enum EquipItemType (Equip_Hat 0, Equip_Pants 1, Equip_Jew 2, Equip_Clothes 3, Equip_Shoes 4, Equip_Parts 5).</summary>
public class TablePersonEquipItemType
{
    public int id;
    public string name;
    public int detailsSortTag;
}
