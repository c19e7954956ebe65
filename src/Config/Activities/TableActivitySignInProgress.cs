namespace Table;

public class TableActivitySignInProgressDao : DaoBase<TableActivitySignInProgress>;

/// <summary>The sign-in progress rewards.</summary>
[SharedKey]
public class TableActivitySignInProgress
{
    public int id;
    public string Des;
    public int[] Item1, Item2, Item3;
    public string DoubleTip;
    public int NeedVipLevel;
}
