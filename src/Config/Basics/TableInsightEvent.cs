namespace Table;

public class TableInsightEventDao : DaoBase<TableInsightEvent>;

public class TableInsightEvent
{
    public string id, desc, name;
}
