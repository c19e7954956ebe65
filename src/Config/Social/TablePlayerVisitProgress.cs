namespace Table;

public class TablePlayerVisitProgressDao : DaoBase<TablePlayerVisitProgress>;

/// <summary>Presents for visits to other cities.</summary>
public class TablePlayerVisitProgress
{
    public int id, NeedNum;
}
