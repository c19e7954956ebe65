namespace Table;

public class TableTaskChapterDao : DaoBase<TableTaskChapter>;

/// <summary>One row per task chapter, walked as a list by the task config.</summary>
public class TableTaskChapter
{
    public int chapterID;
    public string nextChapterID, taskIDList, awardList, name, bigIcon;
    public int PersonId;
    public float PersonSize;
    public float[] PersonPos;
}
