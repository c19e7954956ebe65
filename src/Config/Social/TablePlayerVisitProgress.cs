namespace Table;

public class TablePlayerVisitProgressDao : DaoBase<TablePlayerVisitProgress>;

/// <summary>Progress rewards of visits.</summary>
public class TablePlayerVisitProgress
{
    public int id, NeedNum;
}
