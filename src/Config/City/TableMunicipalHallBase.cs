namespace Table;

public class TableMunicipalHallBaseDao : DaoBase<TableMunicipalHallBase>;

/// <summary>The departments of the municipal hall, one row per department.</summary>
public class TableMunicipalHallBase
{
    public int Id;
    public string name;
    public int levelLimit;
    public string expName;
    [Refers<TablePerson>] public int exclusivePersonId;
    [Refers<TableItems>(KeysIn.Pairs)] public string outPutItem;
    public int itemIconId;
    public string systemIds;
}
