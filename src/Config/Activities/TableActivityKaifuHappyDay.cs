namespace Table;

public class TableActivityKaifuHappyDayDao : DaoBase<TableActivityKaifuHappyDay>;

/// <summary>The days of the opening-days carnival, one row per day tab (row 1 for the first tab).</summary>
public class TableActivityKaifuHappyDay
{
    public int id;
    public string Tag1Des, Tag2Des, Tag3Des, Tag4Des;
    [Refers<TableActivityKaifuHappy>] public int[] ActivityIdLis;
}
