namespace Table;

public class TableSeaRoverGradeDao : DaoBase<TableSeaRoverGrade>;

/// <summary>The three fleets of pirates, by difficulty.</summary>
public class TableSeaRoverGrade
{
    public int id;
    public string desc;
    public int condition;
}
