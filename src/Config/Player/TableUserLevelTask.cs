namespace Table;

public class TableUserLevelTaskDao : DaoBase<TableUserLevelTask>;

/// <summary>Walked as a list by the player data model, which groups the rows by level and then by LevelTaskArea.</summary>
public class TableUserLevelTask
{
    public int id;
    public string TaskDesc;
    public int level, LevelTaskArea, TaskMaxValue;
    [Jump] public int jump;
}
