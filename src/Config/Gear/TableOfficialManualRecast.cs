namespace Table;

public class TableOfficialManualRecastDao : DaoBase<TableOfficialManualRecast>;

/// <summary>Cost of recasting a career manual, by the manual's quality.</summary>
public class TableOfficialManualRecast
{
    public int rank;
    [Refers<TableItems>] public int recastConsumeItemId;
    public int recastConsumeNum;
}
