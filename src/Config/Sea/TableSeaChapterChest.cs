namespace Table;

public class TableSeaChapterChestDao : DaoBase<TableSeaChapterChest>;

/// <summary>The reward chests of the chapters, one row per chest.</summary>
[SharedKey]
public class TableSeaChapterChest
{
    [Refers<TableSeaChapter>] public int chapter;
    public int chestIndex, doneTimes;
    [Refers<TableItems>(KeysIn.Pairs)] public string previewAwardList;
}
