namespace Table;

public class TableOfficialRefineDao : DaoBase<TableOfficialRefine>;

/// <summary>Cost of one inscription of a briefcase on its refine page.</summary>
public class TableOfficialRefine
{
    public int refineType;
    [Refers<TableItems>] public int refineConsumeId;
    public int refineConsumeNum;
}
