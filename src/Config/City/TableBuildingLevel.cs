namespace Table;

public class TableBuildingLevelDao : DaoBase<TableBuildingLevel>;

/// <summary>What each level of a building costs and gives. The first row stands in for every missing one.</summary>
[SharedKey]
public class TableBuildingLevel
{
    [Refers<TableBuilding>] public int id;
    public int buildLevel;
    public string buildingName;
    [Refers<TableItems>] public int buildItemId;
    public long buildItemNum;
    [Refers<TableItems>] public int[] showTopCurrencyList;
    public int buildSkin;
    public int secondMoney;
    public string AddDec;
    public float ProfitAdd;
    public int PersonAttackAdd, PersonLifeAdd, AttributeType;
    public string SpecialSkillAddName;
    public float SpecialSkillAddRate;
    [Refers<TableItems>] public int ProductId;
    public float BaseProduce;
    public int BaseProduceMaxTime;
    [Refers<TableItems>] public int ReBuildCostItem1;
    public int ReBuildCostNum1;
    [Refers<TableItems>] public int ReBuildCostItem2;
    public int ReBuildCostNum2;
    [Refers<TableRide>] public int UnLockCarID;
    public int NeedCityHallLevel;
}
