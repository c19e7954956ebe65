namespace Table;

public class TableMarketCardPoolDetailsDao : DaoBase<TableMarketCardPoolDetails>;

/// <summary>The details page of a draw pool.</summary>
public class TableMarketCardPoolDetails
{
    public int id;
    public string[] name;
    [Needed] public float[] probably;
    [Refers<TablePerson>] public int URPersionId;
    [Refers<TablePerson>] public int[] SSRPersionIdList;
}
