namespace Table;

public class TableSceneDao : DaoBase<TableScene>;

/// <summary>Not in use.</summary>
public class TableScene
{
    public int id;
    public string mapName;
    public int bgm;
}
