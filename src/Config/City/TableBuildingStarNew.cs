namespace Table;

public class TableBuildingStarNewDao : DaoBase<TableBuildingStarNew>;

/// <summary>One row per decoration building and star, with its star-up cost and hero bonuses.</summary>
[SharedKey]
public class TableBuildingStarNew
{
    [Refers<TableBuilding>] public int id;
    public int buildStar;
    public string buildingName;
    [Refers<TableItems>] public int buildCostItemId;
    public int buildCostItemNum, PersonAttack, PersonLife;
    public float PersonAttackRate, PersonLifeRate;
    public int AttributeType;
    [Refers<TableItems>(KeysIn.Pairs)] public string DestroyItemList;
}
