namespace Table;

public class TableSeaChapterChestDao : DaoBase<TableSeaChapterChest>;

/// <summary>The reward chests of the chapters, one row per chest.</summary>
public class TableSeaChapterChest
{
    public int chapter, chestIndex, doneTimes;
    public string previewAwardList;
}
