namespace Table;

public class TableCityClimbTowerDao : DaoBase<TableCityClimbTower>;

/// <summary>The floors of the tower.</summary>
public class TableCityClimbTower
{
    public int Id;
    [Refers<TableItems>(KeysIn.Pairs)] public string awardList;
    [Refers<TableItems>(KeysIn.Pairs)] public string sweepAwardList;
    [Refers<TableItems>(KeysIn.Pairs)] public string sectionAwardList;
    public int sweepMaxNum, sweepCostGoldNum;
    [Refers<TableMTNewDungeon>] public int fightId;
    public int fightNum;
    public long fightPower;
    public string MonsterDesc;
}
