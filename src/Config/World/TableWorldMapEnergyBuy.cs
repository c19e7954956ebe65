namespace Table;

public class TableWorldMapEnergyBuyDao : DaoBase<TableWorldMapEnergyBuy>;

/// <summary>Loaded, no feature of the client reads it.</summary>
public class TableWorldMapEnergyBuy
{
    public int id, costGold, getEnergy;
}
