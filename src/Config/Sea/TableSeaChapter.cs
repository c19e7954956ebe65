namespace Table;

public class TableSeaChapterDao : DaoBase<TableSeaChapter>;

/// <summary>The sea chapters, one row per chapter in chapter order.</summary>
public class TableSeaChapter
{
    public int id, bigChapterID;
    public string title1, title2;
    [Refers<TableItems>(KeysIn.Pairs)] public string revenueAward;
    public int picID;
    [Refers<TableSeaChapterWeather>] public int weather;
    public int listItemPicID;
    public string listItemPicOffset;
    public int listItemLineID;
    public string listItemCenterOffset;
    public int listItemHeight;
}
