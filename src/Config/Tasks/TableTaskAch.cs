namespace Table;

public class TableTaskAchDao : DaoBase<TableTaskAch>;

/// <summary>One row per achievement.</summary>
public class TableTaskAch
{
    public int id;
    public string title, desc;
    public int achType;
    public string awards;
    public int targetNum;
    public string[] attType;
    public string jumpName, icon;
}
