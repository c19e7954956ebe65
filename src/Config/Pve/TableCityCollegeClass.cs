namespace Table;

public class TableCityCollegeClassDao : DaoBase<TableCityCollegeClass>;

/// <summary>The classes (stages) of the city college.</summary>
public class TableCityCollegeClass
{
    public int Id;
    [Refers<TableCityCollegeChapter>] public int rank;
    public string name;
    [Refers<TableItems>(KeysIn.Pairs)] public string awardList;
    [Refers<TableItems>(KeysIn.Pairs)] public string sweepAwardList;
    [Refers<TableItems>(KeysIn.Pairs)] public string starAwardList;
    public long recommendPower;
    public int sweepMaxNum, sweepCostGoldNum;
    [Refers<TableMTNewDungeon>] public int fightId;
    public int fightNum;
    public string fightTypeMinNum, fightTypeMaxNum, bossDesc;
}
