namespace Table;

public class TableSeaChapterWeatherBuffDao : DaoBase<TableSeaChapterWeatherBuff>;

/// <summary>What a weather does to heroes and monsters.</summary>
public class TableSeaChapterWeatherBuff
{
    public int id;
    public string name, icon, desc;
}
