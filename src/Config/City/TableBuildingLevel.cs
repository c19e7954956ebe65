namespace Table;

public class TableBuildingLevelDao : DaoBase<TableBuildingLevel>;

/// <summary>One row per building and level, with its cost (item and 64-bit amount), bonuses, production and the city hall level it needs.</summary>
public class TableBuildingLevel
{
    public int id, buildLevel;
    public string buildingName;
    public int buildItemId;
    public long buildItemNum;
    public int[] showTopCurrencyList;
    public int buildSkin, secondMoney;
    public string AddDec;
    public float ProfitAdd;
    public int PersonAttackAdd, PersonLifeAdd, AttributeType;
    public string SpecialSkillAddName;
    public float SpecialSkillAddRate;
    public int ProductId;
    public float BaseProduce;
    public int BaseProduceMaxTime, ReBuildCostItem1, ReBuildCostNum1, ReBuildCostItem2, ReBuildCostNum2, UnLockCarID;
    public int NeedCityHallLevel;
}
