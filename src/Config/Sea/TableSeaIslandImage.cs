namespace Table;

public class TableSeaIslandImageDao : DaoBase<TableSeaIslandImage>;

/// <summary>The ranges from which an island's floor and buildings are generated, and its event texts.</summary>
public class TableSeaIslandImage
{
    public int id, mapType, mapBasicData;
    public int[] expectMinRectRange, expectMaxRectRange, mapFloorTypeRange;
    /// <summary>Buildings that every island of this look has.</summary>
    [Refers<TableBuilding>] public int[] mapBuildingNumber;
    public int[] mapBuildingTypeRange, mapBuildingLevelRange;
    public int eventPic;
    public string eventTitle, eventDesc;
    /// <summary>The kind of land: floor, shore and decorations.</summary>
    public int landID;
}
