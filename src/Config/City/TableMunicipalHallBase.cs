namespace Table;

public class TableMunicipalHallBaseDao : DaoBase<TableMunicipalHallBase>;

/// <summary>The departments of the municipal hall, one row per department.</summary>
public class TableMunicipalHallBase
{
    public int Id;
    public string name;
    public int levelLimit;
    public string expName;
    public int exclusivePersonId;
    public string outPutItem;
    public int itemIconId;
    public string systemIds;
}
