namespace Table;

public class TableRichManCityDao : DaoBase<TableRichManCity>;

/// <summary>Chapters of the dice board, shown as city cards on the entry page.</summary>
public class TableRichManCity
{
    public int id;
    public string name, img;
    public long fight;
    public int needLevel, costNum;
    public long cost, wipeCost;
    [Refers<TableItems>(KeysIn.Pairs)] public string awards;
    [Refers<TableRichManScene>] public int sceneId;
}
