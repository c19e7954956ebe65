namespace Table;

public class TableTaskAchListDao : DaoBase<TableTaskAchList>;

/// <summary>The achievement tabs.</summary>
public class TableTaskAchList
{
    public int id;
    public string achName;
}
