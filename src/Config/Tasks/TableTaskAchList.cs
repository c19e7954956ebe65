namespace Table;

public class TableTaskAchListDao : DaoBase<TableTaskAchList>;

/// <summary>The tabs of long-term goals.</summary>
public class TableTaskAchList
{
    public int id;
    public string achName;
}
