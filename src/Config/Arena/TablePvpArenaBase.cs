namespace Table;

public class TablePvpArenaBaseDao : DaoBase<TablePvpArenaBase>;

/// <summary>Arena positions.</summary>
public class TablePvpArenaBase
{
    public int id;
    public string roomName;
    public int moneySpeed;
}
