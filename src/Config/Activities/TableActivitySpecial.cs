namespace Table;

public class TableActivitySpecialDao : DaoBase<TableActivitySpecial>;

public class TableActivitySpecial
{
    public int id;
    public string specialName;
}
