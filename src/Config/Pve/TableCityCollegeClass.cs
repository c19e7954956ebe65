namespace Table;

public class TableCityCollegeClassDao : DaoBase<TableCityCollegeClass>;

/// <summary>The classes (stages) of the city college.</summary>
public class TableCityCollegeClass
{
    public int Id, rank;
    public string name, awardList, sweepAwardList, starAwardList;
    public long recommendPower;
    public int sweepMaxNum, sweepCostGoldNum, fightId, fightNum;
    public string fightTypeMinNum, fightTypeMaxNum, bossDesc;
}
