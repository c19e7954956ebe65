namespace Table;

public class TablePersonUnLockDao : DaoBase<TablePersonUnLock>;

/// <summary>When the places of a team open.</summary>
public class TablePersonUnLock
{
    public int id, unLockLevel, unLockGold;
}
