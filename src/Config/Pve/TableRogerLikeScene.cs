namespace Table;

public class TableRogerLikeSceneDao : DaoBase<TableRogerLikeScene>;

/// <summary>How strong foes of the maze are (row 0), and what it promises (row 1).</summary>
public class TableRogerLikeScene
{
    public int id;
    public string awards1, awards2, awards3, awards4;
}
