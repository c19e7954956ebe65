namespace Table;

public class TableCityCollegeClassSweepNumDao : DaoBase<TableCityCollegeClassSweepNum>;

/// <summary>The college's model turns the row list into a map from Id to sweepCost.</summary>
public class TableCityCollegeClassSweepNum
{
    public int Id, sweepCost;
}
