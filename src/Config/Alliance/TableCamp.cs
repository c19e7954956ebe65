namespace Table;

public class TableCampDao : DaoBase<TableCamp>;

/// <summary>The three alliances.</summary>
public class TableCamp
{
    public int id;
    public string unionName, unionImg, unionDesc;
}
