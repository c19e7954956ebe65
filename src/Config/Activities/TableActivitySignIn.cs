namespace Table;

public class TableActivitySignInDao : DaoBase<TableActivitySignIn>;

/// <summary>The sign-in days with their items and the VIP level that doubles them.</summary>
[SharedKey]
public class TableActivitySignIn
{
    public int id, DayNum;
    public string Des;
    [Needed, Refers<TableItems>(KeysIn.First)] public int[] Item;
    public string DoubleTip;
    public int NeedVipLevel;
}
