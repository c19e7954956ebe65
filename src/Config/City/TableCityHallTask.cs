namespace Table;

public class TableCityHallTaskDao : DaoBase<TableCityHallTask>;

/// <summary>Not in use.</summary>
public class TableCityHallTask
{
    public int id;
    public string TaskType, TaskName;
}
