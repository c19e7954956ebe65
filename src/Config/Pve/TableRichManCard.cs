namespace Table;

public class TableRichManCardDao : DaoBase<TableRichManCard>;

/// <summary>Chance cards of the dice board, found by the card id that the server sends with a card event.</summary>
public class TableRichManCard
{
    public int id, type;
    public string[] name, img, desc;
}
