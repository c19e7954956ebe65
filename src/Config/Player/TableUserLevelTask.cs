namespace Table;

public class TableUserLevelTaskDao : DaoBase<TableUserLevelTask>;

/// <summary>What raises the player's level, by level and field.</summary>
public class TableUserLevelTask
{
    public int id;
    public string TaskDesc;
    public int level, LevelTaskArea, TaskMaxValue;
    [Jump] public int jump;
}
