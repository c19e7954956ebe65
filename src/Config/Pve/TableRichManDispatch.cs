namespace Table;

public class TableRichManDispatchDao : DaoBase<TableRichManDispatch>;

/// <summary>What an errand on the dice board is about.</summary>
public class TableRichManDispatch
{
    public int id;
    public string desc;
}
