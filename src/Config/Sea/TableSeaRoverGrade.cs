namespace Table;

public class TableSeaRoverGradeDao : DaoBase<TableSeaRoverGrade>;

/// <summary>Walked as a list.</summary>
public class TableSeaRoverGrade
{
    public int id;
    public string desc;
    public int condition;
}
