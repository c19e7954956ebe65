namespace Table;

public class TableMunicipalHallPropLevelDao : DaoBase<TableMunicipalHallPropLevel>;

/// <summary>Levels of the department functions, one row per function and level.</summary>
public class TableMunicipalHallPropLevel
{
    public int id, systemId, munIcipalHllLevel;
    public string systemName, desc;
    public int systemNameParam, condition, curBonus, btnType;
    [Jump] public int jumpId;
}
