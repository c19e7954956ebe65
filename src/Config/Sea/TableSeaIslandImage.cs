namespace Table;

public class TableSeaIslandImageDao : DaoBase<TableSeaIslandImage>;

/// <summary>The ranges from which an island's floor and buildings are generated, and its event texts.</summary>
public class TableSeaIslandImage
{
    public int id, mapType, mapBasicData;
    public int[] expectMinRectRange, expectMaxRectRange, mapFloorTypeRange, mapBuildingNumber;
    [Refers<TableBuilding>] public int[] mapBuildingTypeRange;
    public int[] mapBuildingLevelRange;
    public int eventPic;
    public string eventTitle, eventDesc;
}
