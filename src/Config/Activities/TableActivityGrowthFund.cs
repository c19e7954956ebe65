namespace Table;

public class TableActivityGrowthFundDao : DaoBase<TableActivityGrowthFund>;

/// <summary>The growth-fund rewards, in row order.</summary>
public class TableActivityGrowthFund
{
    public int id, needLevel, DiamondNum;
}
