namespace Table;

public class TableCityNpcDao : DaoBase<TableCityNpc>;

/// <summary>The walkers and vehicles of the city's roads.</summary>
public class TableCityNpc
{
    public int id;
    public string name;
    public float speed, frameInterval;
    public int flipbookCount;
    public float nextFlipPerDis;
    [Refers<TableResource>] public int resID;
    public float scale, refugeeOnBoardScale, refugeeMoveToHomeScale;
}
