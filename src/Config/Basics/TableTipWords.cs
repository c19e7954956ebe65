namespace Table;

public class TableTipWordsDao : DaoBase<TableTipWords>;

public class TableTipWords
{
    public int id;
    public string notes, TipText;
}
