namespace Table;

public class TableBuildingTypeDao : DaoBase<TableBuildingType>;

/// <summary>One row per building type.</summary>
public class TableBuildingType
{
    public int id;
    public string name, miscDesc, cityBuildingLevelBg;
    public int switchGroup, starShowType;
    public bool isShowStar;
    public int buildingUIItemResID;
    public string buildingEffectIDList;
    public bool isShowName;
}
