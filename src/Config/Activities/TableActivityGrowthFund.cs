namespace Table;

public class TableActivityGrowthFundDao : DaoBase<TableActivityGrowthFund>;

/// <summary>Diamonds for levels, once the fund is bought.</summary>
public class TableActivityGrowthFund
{
    public int id, needLevel, DiamondNum;
}
