namespace Table;

public class TableCityHallTaskDao : DaoBase<TableCityHallTask>;

public class TableCityHallTask
{
    public int id;
    public string TaskType, TaskName;
}
