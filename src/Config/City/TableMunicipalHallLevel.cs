namespace Table;

public class TableMunicipalHallLevelDao : DaoBase<TableMunicipalHallLevel>;

/// <summary>The levels of the municipal hall (city hall), one row per level.</summary>
public class TableMunicipalHallLevel
{
    public int level, maxStayIn;
    [Needed, Refers<TableItems>(KeysIn.Pairs)] public string items;
    [Refers<TableItems>(KeysIn.Pairs)] public string costItemInfo;
}
