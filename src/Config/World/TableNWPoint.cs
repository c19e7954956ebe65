namespace Table;

public class TableNWPointDao : DaoBase<TableNWPoint>;

/// <summary>Named positions of the world map.</summary>
public class TableNWPoint
{
    public int id;
    public string cellCoord;
    [Refers<TableResource>] public int resID;
    public string name;
    public int moveType;
    public string areaName;
}
