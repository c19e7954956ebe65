namespace Table;

public class TableSeaRoverMilepostGiftsDao : DaoBase<TableSeaRoverMilepostGifts>;

/// <summary>Presents for ships that were sunk.</summary>
public class TableSeaRoverMilepostGifts
{
    public int id, difficulty;
    public string title, desc;
    [Refers<TableItems>(KeysIn.Pairs)] public string award;
}
