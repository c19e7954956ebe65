namespace Table;

public class TableTipWordsDao : DaoBase<TableTipWords>;

/// <summary>Help texts by number.</summary>
public class TableTipWords
{
    public int id;
    public string notes, TipText;
}
