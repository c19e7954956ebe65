namespace Table;

public class TableRankListDao : DaoBase<TableRankList>;

/// <summary>Tabs of the ranking-list page.</summary>
public class TableRankList
{
    public int id;
    public string rankName;
    public int NotSelectIconID, SelectIconID, SORT_TYPE, ItemIconID;
}
