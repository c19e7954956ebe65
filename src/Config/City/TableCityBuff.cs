namespace Table;

public class TableCityBuffDao : DaoBase<TableCityBuff>;

/// <summary>The buffs shown in the sea chapters' buff list and tip.</summary>
public class TableCityBuff
{
    public int id;
    public string name, desc, descInSeaGet;
    public int iconID, personType;
}
