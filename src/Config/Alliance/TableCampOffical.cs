namespace Table;

public class TableCampOfficalDao : DaoBase<TableCampOffical>;

/// <summary>The seats of an alliance; the first is the leader's.</summary>
public class TableCampOffical
{
    public int id;
    public string name, img, desc;
    public int addition;
}
