namespace Table;

public class TableRichManDispatchDao : DaoBase<TableRichManDispatch>;

/// <summary>Talk texts of the dice board's hero-dispatch event.</summary>
public class TableRichManDispatch
{
    public int id;
    public string desc;
}
