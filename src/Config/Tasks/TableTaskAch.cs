namespace Table;

public class TableTaskAchDao : DaoBase<TableTaskAch>;

/// <summary>Long-term goals.</summary>
public class TableTaskAch
{
    public int id;
    public string title, desc;
    [Refers<TableTaskAchList>] public int achType;
    [Refers<TableItems>(KeysIn.Pairs)] public string awards;
    public int targetNum;
    public string[] attType;
    public string jumpName, icon;
}
