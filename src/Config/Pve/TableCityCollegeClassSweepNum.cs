namespace Table;

public class TableCityCollegeClassSweepNumDao : DaoBase<TableCityCollegeClassSweepNum>;

/// <summary>What the day's n-th sweep of the college costs.</summary>
public class TableCityCollegeClassSweepNum
{
    public int Id, sweepCost;
}
