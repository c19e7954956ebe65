namespace Table;

public class TableOpenFuncDao : DaoBase<TableOpenFunc>;

/// <summary>Functions that open as the player progresses.</summary>
public class TableOpenFunc
{
    public int id;
    public string zhushi;
    public int lv, stageId, personLevel;
    public string tips;
    [Refers<TableGuideHelp>] public int guideId;
}
