namespace Table;

public class TableItemsDao : DaoBase<TableItems>;

/// <summary>The items.</summary>
public class TableItems
{
    public int id;
    public string itemName, desc;
    public int itemType;
    public string itemTypeText;
    public int subType, bagOpenType, rank, starNum, BagSortTag;
    [Refers<TablePerson>] public int heroId;
    [Refers<TableAccessType>] public int[] goToAccess;
    public string redPointType;
    [Refers<TableItems>(KeysIn.Pairs)] public string sellGetItem;
    [Refers<TableItems>(KeysIn.Pairs)] public string resolveGetItem;
    public int[] bagTabTypeList;
    public int needLevel;
    public string typeDesc;
    public string iconId;
    public bool hideHaveNum;
    public int hp, attack, seckill, probability;
    public string manual;
    public int AdddEquipExp;
}
