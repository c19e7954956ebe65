namespace Table;

public class TablePersonReadDao : DaoBase<TablePersonRead>;

/// <summary>Study books, one row per book level (bookId).</summary>
public class TablePersonRead
{
    public int bookId;
    public string bookName;
    public int unLockLevel;
    [Refers<TableItems>] public int cunsumeId;
    public int cunsumeNum, readCount, successRate, attack, hp, bookIconId;
}
