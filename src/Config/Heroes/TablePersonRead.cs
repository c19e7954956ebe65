namespace Table;

public class TablePersonReadDao : DaoBase<TablePersonRead>;

/// <summary>The books that heroes study.</summary>
public class TablePersonRead
{
    public int bookId;
    public string bookName;
    public int unLockLevel;
    [Refers<TableItems>] public int cunsumeId;
    public int cunsumeNum, readCount, successRate, attack, hp, bookIconId;
}
