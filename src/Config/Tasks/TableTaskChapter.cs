namespace Table;

public class TableTaskChapterDao : DaoBase<TableTaskChapter>;

/// <summary>The chapters of tasks.</summary>
public class TableTaskChapter
{
    public int chapterID;
    [Refers<TableTaskChapter>] public string nextChapterID;
    [Needed, Refers<TableTaskMain>] public string taskIDList;
    [Refers<TableItems>(KeysIn.Pairs)] public string awardList;
    public string name, bigIcon;
    [Refers<TablePerson>] public int PersonId;
    public float PersonSize;
    public float[] PersonPos;
}
