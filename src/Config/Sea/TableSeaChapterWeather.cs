namespace Table;

public class TableSeaChapterWeatherDao : DaoBase<TableSeaChapterWeather>;

/// <summary>One row per chapter weather, naming its buffs.</summary>
public class TableSeaChapterWeather
{
    public int id;
    public string name, icon, desc;
    [Refers<TableSeaChapterWeatherBuff>] public int[] weatherBuff;
    [Refers<TableResource>] public int waterResID;
}
