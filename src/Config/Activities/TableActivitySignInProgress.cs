namespace Table;

public class TableActivitySignInProgressDao : DaoBase<TableActivitySignInProgress>;

/// <summary>The sign-in progress rewards.</summary>
[SharedKey]
public class TableActivitySignInProgress
{
    public int id;
    public string Des;
    [Refers<TableItems>(KeysIn.First)] public int[] Item1;
    [Refers<TableItems>(KeysIn.First)] public int[] Item2;
    [Refers<TableItems>(KeysIn.First)] public int[] Item3;
    public string DoubleTip;
    public int NeedVipLevel;
}
