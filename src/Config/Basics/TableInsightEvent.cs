namespace Table;

public class TableInsightEventDao : DaoBase<TableInsightEvent>;

/// <summary>Not in use.</summary>
public class TableInsightEvent
{
    public string id, desc, name;
}
