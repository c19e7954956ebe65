namespace Table;

public class TableSeaRoverMilepostGiftsDao : DaoBase<TableSeaRoverMilepostGifts>;

/// <summary>Walked as a list.</summary>
public class TableSeaRoverMilepostGifts
{
    public int id, difficulty;
    public string title, desc;
    [Refers<TableItems>(KeysIn.Pairs)] public string award;
}
