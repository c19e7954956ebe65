namespace Table;

public class TableEventQuestionDao : DaoBase<TableEventQuestion>;

/// <summary>No feature reads it.</summary>
public class TableEventQuestion
{
    public int id, answer;
    public string reward;
    public int[] opt;
    public string[] optDes;
    public string question;
}
