namespace Yunfan.Game;

/// <summary>A chapter of tasks and what it gives in the end.</summary>
public class TaskChapterConfigVo(TableTaskChapter row)
{
    public readonly int pChapterID = row.chapterID;
    public readonly string pName = row.name, pBigIcon = row.bigIcon;
    public readonly int[] pTaskIDList =
        [.. (row.taskIDList ?? "").Split('|').Select(static id => StrParser.ParseDecInt(id, 0)).Where(static id => id > 0)];
    public readonly List<ItemInfo> pAwardList = StrParser.ItemsOf(row.awardList);

    /// <summary>The hero on the chapter's page.</summary>
    public readonly int personid = row.PersonId;
    public readonly float personSize = row.PersonSize;
    public readonly float[] personPos = row.PersonPos;
    public readonly TablePerson tabPerson = row.PersonId == 0 ? null : TableDataManager.GetById<TablePerson>(row.PersonId);
}

/// <summary>A chest for the points of the day or week; it opens at its score.</summary>
public class TaskScoreConfigVo(int score, string awards)
{
    public int Score => score;
    public readonly List<ItemInfo> pAwardList = StrParser.ItemsOf(awards);
}
