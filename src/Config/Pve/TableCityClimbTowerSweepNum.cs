namespace Table;

public class TableCityClimbTowerSweepNumDao : DaoBase<TableCityClimbTowerSweepNum>;

/// <summary>The tower's model turns the row list into a map from Id to sweepCost.</summary>
public class TableCityClimbTowerSweepNum
{
    public int Id, sweepCost;
}
