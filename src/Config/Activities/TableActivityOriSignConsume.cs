namespace Table;

public class TableActivityOriSignConsumeDao : DaoBase<TableActivityOriSignConsume>;

/// <summary>The diamond cost of the n-th make-up sign-in, looked up with n (counting from 1).</summary>
public class TableActivityOriSignConsume
{
    public int id, CostDioamondNum;
}
