namespace Table;

public class TableCityClimbTowerDao : DaoBase<TableCityClimbTower>;

/// <summary>The floors of the climbing tower.</summary>
public class TableCityClimbTower
{
    public int Id;
    public string awardList, sweepAwardList, sectionAwardList;
    public int sweepMaxNum, sweepCostGoldNum, fightId, fightNum;
    public long fightPower;
    public string MonsterDesc;
}
