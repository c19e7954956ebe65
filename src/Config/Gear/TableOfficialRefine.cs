namespace Table;

public class TableOfficialRefineDao : DaoBase<TableOfficialRefine>;

/// <summary>Cost of one inscription of a briefcase on its refine page.</summary>
public class TableOfficialRefine
{
    public int refineType, refineConsumeId, refineConsumeNum;
}
