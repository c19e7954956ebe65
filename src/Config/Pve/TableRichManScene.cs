namespace Table;

public class TableRichManSceneDao : DaoBase<TableRichManScene>;

/// <summary>Board scenes of the dice board.</summary>
public class TableRichManScene
{
    public int id;
    public string name, scene;
    public int rewardCoin;
    [Needed] public string[] grids;
}
