namespace Table;

public class TableSceneDao : DaoBase<TableScene>;

/// <summary>Scenes by number, each with its music. Nothing loads one so far.</summary>
public class TableScene
{
    public int id;
    public string mapName;
    public int bgm;
}
