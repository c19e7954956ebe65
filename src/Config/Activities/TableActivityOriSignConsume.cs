namespace Table;

public class TableActivityOriSignConsumeDao : DaoBase<TableActivityOriSignConsume>;

/// <summary>What the n-th make-up sign-in costs. There are as many as rows.</summary>
public class TableActivityOriSignConsume
{
    public int id, CostDioamondNum;
}
