namespace Table;

public class TableBusinessCardGetTipDao : DaoBase<TableBusinessCardGetTip>;

public class TableBusinessCardGetTip
{
    public int id;
    public string AccessTip;
}
