namespace Table;

public class TableMunicipalHallLockDao : DaoBase<TableMunicipalHallLock>;

/// <summary>When the member places of a department open.</summary>
public class TableMunicipalHallLock
{
    public int Id, municipaDepartmentId, openPosNum, municipaLeveLimit;
}
