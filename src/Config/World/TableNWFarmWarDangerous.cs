namespace Table;

public class TableNWFarmWarDangerousDao : DaoBase<TableNWFarmWarDangerous>;

/// <summary>Danger grades of farm wars.</summary>
public class TableNWFarmWarDangerous
{
    public int id;
    public string name;
    public int dangerous;
    public string icon, color, tips;
}
