namespace Table;

public class TableCityCollegeChapterDao : DaoBase<TableCityCollegeChapter>;

/// <summary>The chapters of the city college.</summary>
public class TableCityCollegeChapter
{
    public int Id, levelLimit, starLimit, allStar, bgIconId;
}
