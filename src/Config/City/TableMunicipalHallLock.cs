namespace Table;

public class TableMunicipalHallLockDao : DaoBase<TableMunicipalHallLock>;

/// <summary>When the member places of a department open.</summary>
public class TableMunicipalHallLock
{
    public int Id;
    [Refers<TableMunicipalHallBase>] public int municipaDepartmentId;
    public int openPosNum, municipaLeveLimit;
}
