namespace Table;

public class TableEventQuestionDao : DaoBase<TableEventQuestion>;

/// <summary>Not in use.</summary>
public class TableEventQuestion
{
    public int id, answer;
    public string reward;
    public int[] opt;
    public string[] optDes;
    public string question;
}
