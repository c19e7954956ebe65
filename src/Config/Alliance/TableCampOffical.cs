namespace Table;

public class TableCampOfficalDao : DaoBase<TableCampOffical>;

/// <summary>The alliance positions.</summary>
public class TableCampOffical
{
    public int id;
    public string name, img, desc;
    public int addition;
}
