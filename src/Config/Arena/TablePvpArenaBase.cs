namespace Table;

public class TablePvpArenaBaseDao : DaoBase<TablePvpArenaBase>;

/// <summary>The rooms of the arena, the best one first, and what they earn.</summary>
public class TablePvpArenaBase
{
    public int id;
    public string roomName;
    public int moneySpeed;
}
