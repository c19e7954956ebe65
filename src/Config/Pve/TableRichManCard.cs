namespace Table;

public class TableRichManCardDao : DaoBase<TableRichManCard>;

/// <summary>Chance cards of the dice board: one lucky, the others with a choice of mishaps.</summary>
public class TableRichManCard
{
    public int id, type;
    [Needed] public string[] name, img, desc;
}
