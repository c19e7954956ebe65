namespace Table;

public class TableBusinessCardGetTipDao : DaoBase<TableBusinessCardGetTip>;

/// <summary>Not in use.</summary>
public class TableBusinessCardGetTip
{
    public int id;
    public string AccessTip;
}
