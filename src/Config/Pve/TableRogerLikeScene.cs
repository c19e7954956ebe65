namespace Table;

public class TableRogerLikeSceneDao : DaoBase<TableRogerLikeScene>;

/// <summary>Two fixed rows of the roguelike dungeon.</summary>
public class TableRogerLikeScene
{
    public int id;
    public string awards1, awards2, awards3, awards4;
}
