namespace Table;

public class TableCityClimbTowerSweepNumDao : DaoBase<TableCityClimbTowerSweepNum>;

/// <summary>What the day's n-th sweep of the tower costs.</summary>
public class TableCityClimbTowerSweepNum
{
    public int Id, sweepCost;
}
