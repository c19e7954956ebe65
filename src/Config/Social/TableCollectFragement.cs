namespace Table;

public class TableCollectFragementDao : DaoBase<TableCollectFragement>;

/// <summary>The chips of the chip collection (also shown in chat and on the dice board's chip page), each with its item.</summary>
public class TableCollectFragement
{
    public int id;
    [Refers<TableItems>] public int ItemID;
}
