namespace Table;

public class TableSeaChapterDao : DaoBase<TableSeaChapter>;

/// <summary>The sea chapters, one row per chapter in chapter order.</summary>
public class TableSeaChapter
{
    public int id, bigChapterID;
    public string title1, title2, revenueAward;
    public int picID, weather, listItemPicID;
    public string listItemPicOffset;
    public int listItemLineID;
    public string listItemCenterOffset;
    public int listItemHeight;
}
