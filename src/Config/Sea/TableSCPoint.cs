namespace Table;

public class TableSCPointDao : DaoBase<TableSCPoint>;

/// <summary>Points of the sea map.</summary>
public class TableSCPoint
{
    public int id;
    public string cellCoord;
    [Refers<TableResource>] public int resId;
    public string name;
    public int eventBindingChapter;
    [Refers<TableItems>(KeysIn.Pairs)] public string gifts;
}
