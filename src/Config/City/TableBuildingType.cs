namespace Table;

public class TableBuildingTypeDao : DaoBase<TableBuildingType>;

/// <summary>The five kinds of buildings.</summary>
public class TableBuildingType
{
    public int id;
    public string name, miscDesc, cityBuildingLevelBg;
    public int switchGroup, starShowType;
    public bool isShowStar;
    [Refers<TableResource>] public int buildingUIItemResID;
    [Refers<TableBuildingEffect>] public string buildingEffectIDList;
    public bool isShowName;
}
