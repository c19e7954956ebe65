namespace Table;

public class TableBuildingEffectDao : DaoBase<TableBuildingEffect>;

/// <summary>The visual effects on buildings and the city stages in which each shows.</summary>
public class TableBuildingEffect
{
    public int id;
    [Refers<TableResource>] public int resID;
    public int basicPosType;
    public float[] pos;
    public float scale;
    public int sortingOrder;
    public bool justShowWhenFocusMainUI, isLCStageMainCity, isLCStageBuildingBag, isLCStageBuildingMove;
}
