namespace Table;

public class TableSceneDao : DaoBase<TableScene>;

/// <summary>Scenes by id for the scene loader CWSceneManager.</summary>
public class TableScene
{
    public int id;
    public string mapName;
    public int bgm;
}
