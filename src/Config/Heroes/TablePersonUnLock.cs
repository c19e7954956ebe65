namespace Table;

public class TablePersonUnLockDao : DaoBase<TablePersonUnLock>;

/// <summary>Unlocking of the positions of the battle team.</summary>
public class TablePersonUnLock
{
    public int id, unLockLevel, unLockGold;
}
