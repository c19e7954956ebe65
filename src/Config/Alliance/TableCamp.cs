namespace Table;

public class TableCampDao : DaoBase<TableCamp>;

/// <summary>The alliance camps with name, image and text.</summary>
public class TableCamp
{
    public int id;
    public string unionName, unionImg, unionDesc;
}
