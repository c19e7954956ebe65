namespace Table;

public class TableNWCropsDao : DaoBase<TableNWCrops>;

/// <summary>Seeds and other farm items of the alliance farms on the world map.</summary>
public class TableNWCrops
{
    [Refers<TableItems>] public int id;
    public string name;
    public int canBuy;
    public string canBuyDesc;
    public bool isShowBag;
    public int GrowthTime, MatureTime, ProudceTime, MinusGrowthTime, TotalCycleCount, PerCycleTime;
}
