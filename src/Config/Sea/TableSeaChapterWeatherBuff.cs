namespace Table;

public class TableSeaChapterWeatherBuffDao : DaoBase<TableSeaChapterWeatherBuff>;

/// <summary>The buffs that weatherBuff names.</summary>
public class TableSeaChapterWeatherBuff
{
    public int id;
    public string name, icon, desc;
}
