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
    [InConfig("Curve")] public int timeCurveID;
    public int timeType;
    [InConfig("Effect")] public int beginEffectID;
    public int beginEffectRelativeSortingOrder;
    [InConfig("Effect")] public int doneEffectID;
    public int doneEffectRelativeSortingOrder;
}
