namespace Table;

public class TableBuildingStarNewDao : DaoBase<TableBuildingStarNew>;

/// <summary>One row per decoration building and star, with its star-up cost and hero bonuses.</summary>
public class TableBuildingStarNew
{
    public int id, buildStar;
    public string buildingName;
    public int buildCostItemId, buildCostItemNum, PersonAttack, PersonLife;
    public float PersonAttackRate, PersonLifeRate;
    public int AttributeType;
    public string DestroyItemList;
}
