namespace Table;

public class TableLoginDao : DaoBase<TableLogin>;

/// <summary>What the notice at login offers.</summary>
public class TableLogin
{
    public int id;
    public string Notice;
    [Refers<TableItems>(KeysIn.Pairs)] public string Gift1;
    [Refers<TableItems>(KeysIn.Pairs)] public string Gift2;
    public int GiftNum;
    public string Tip, PrivacyPolicy, UserPolicy;
}
