namespace Table;

public class TableFlyDao : DaoBase<TableFly>;

/// <summary>One step of a scripted flight of a flying item or effect.</summary>
[SharedKey]
public class TableFly
{
    public int id;
    public string name;
    public bool isAppend;
    public float durTime;
    public int flyConfigType;
    public string flyConfigParam, ctrlPos, lineRatioRandomList, ctrlDisRandomList;
    public int timeCurveID, timeType, beginEffectID, beginEffectRelativeSortingOrder, doneEffectID;
    public int doneEffectRelativeSortingOrder;
}
